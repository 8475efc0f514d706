// Cards at the partner bank.
import { payCards } from './bank'
import type { Service } from './reply'

export const BankService: Service = { ...payCards }
