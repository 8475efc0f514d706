// The guides to the meters. Their contents stay Chinese.
export const lang = {
  单相键盘表: 'Single-phase keypad meter',
  三相直接式键盘表: 'Three-phase keypad meter, direct',
  三相互感式键盘表: 'Three-phase keypad meter with transformers',
}
