import type { Shots } from './index'

export const shots: Shots = {
  keyboardmanual: [
    {},
    { name: 'single-phase', tap: ['单相键盘表'] },
    { name: 'three-phase', tap: ['三相直接式键盘表'] },
    { name: 'transformers', tap: ['三相互感式键盘表'] },
  ],
}
