import { wiring } from './figures.ts'
import { button, field, marked, screen, tick, words } from './screens.ts'

/** The figures of this app's manual and of the answers in its help centre, by folder and file. */
export const appManual: Record<string, string> = {
  'help/image1.png': wiring(690, 300, ['A进', 'A出', 'B进', 'B出', 'C进', 'C出', 'N进', 'N出'], false),
  'app/image1.png': screen(500, 900, '登录', [
    marked('A', field('账号')),
    field('密码'),
    marked('B', tick('记住密码')),
    button('登 录'),
    marked('C', words('Wi-Fi电表网络配置', { centred: true })),
  ]),
}
