// The manual of this app. Always in Chinese.
import type { Block } from '@/app/common/components/document'
import { pictureFolderApp } from '@/app/features/documents/pictureFolders'

export default [
  { heading: '1 登录' },
  {
    marked: [
      ['A：', '输入账号和密码，点“登录”。'],
      ['B：', '登录前勾选“记住密码”，下次打开时账号和密码已经填好；再点一次取消勾选。'],
      ['C：', '还没有登录，也可以点“Wi-Fi电表网络配置”，先让电表连上WiFi。'],
    ],
  },
  { figures: [{ src: `${pictureFolderApp}/image1.png`, width: 500, height: 900, caption: '图1-1', alt: '登录页' }] },
] satisfies readonly Block[]
