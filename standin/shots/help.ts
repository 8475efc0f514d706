import type { Shots } from './index'

export const shots: Shots = {
  ioshelp: [{}, { name: 'questions', tap: ['常见问题'] }, { name: 'answers', tap: ['常见问题', '三相GPRS表'] }],
  help: [{}, { name: 'questions', tap: ['常见问题', 'WiFi表'] }],
}
