/*
 * Gives the methods of the leases module the names under which requests call them. No logic or
 * state is kept here.
 */
import { activeAgreement, agreementHistory, answerQuestion, defer, questions, renew, roomDetail } from './leases'
import type { Service } from './reply'

export const RentalAgreementService: Service = {
  queryRoomDetail: roomDetail,
  queryActiveAgreement: activeAgreement,
  queryRentalAgreementByRoom: agreementHistory,
  forRenewalRentalAgreement: renew,
  deferredPayment: defer,
  queryUnconfirmedMessage: questions,
  confirmedMessage: answerQuestion,
}
