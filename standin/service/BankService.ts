// Cards at the partner bank.
import { payCards } from './bank'
import { receivingAccount } from './receivingAccount'
import type { Service } from './reply'

export const BankService: Service = { ...payCards, ...receivingAccount }
