/*
 * Joins the payment card and receiving account methods into one service.
 */
import { payCardMethods } from './bank'
import { receivingAccountMethods } from './receivingAccount'
import type { Service } from './reply'

/**
 * A name present in both groups would resolve to the receiving account's method.
 */
export const BankService: Service = { ...payCardMethods, ...receivingAccountMethods }
