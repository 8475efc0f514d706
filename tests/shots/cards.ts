// Cards, and where the user's money arrives.
import type { Shots } from './index'

export const shots: Shots = {
  bankcard: [{}],
}
