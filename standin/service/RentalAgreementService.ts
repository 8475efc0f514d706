// Rental agreements, and how a room and its tenant stand.
import { activeAgreement, agreementsOf, answerQuestion, defer, questions, renew, roomDetail } from './leases'
import type { Service } from './reply'

export const RentalAgreementService: Service = {
  queryRoomDetail: roomDetail,
  queryActiveAgreement: activeAgreement,
  queryRentalAgreementByRoom: agreementsOf,
  forRenewalRentalAgreement: renew,
  deferredPayment: defer,
  queryUnconfirmedMessage: questions,
  confirmedMessage: answerQuestion,
}
