// How each screen is opened for its picture (`npm run shots`). A screen that isn't listed is opened without parameters.
import type { ScreenName } from '@/app/routes'

export interface Shot {
  /** "{origin}" stands for the address of the stand-ins. */
  params?: Record<string, unknown>
  /** Left in the phone's storage before. */
  stored?: Record<string, string>
  /** Tapped before the picture is taken, one after the other: texts or labels. */
  tap?: string[]
  /** Only for this role. */
  role?: 21 | 22
  /** Tells pictures of one screen apart. */
  name?: string
}

export const shots: Partial<Record<ScreenName, Shot[]>> = {
  verificationAccount: [{ params: { reqaccountid: 'tenant', requestid: '1' } }],
  resetPassword: [{ params: { reqaccountid: 'tenant', requestid: '1', requestcode: '1' } }],
  agree: [{}, { name: 'dealer', stored: { menutype: '20' } }],
  informationdetail: [{ params: { type: 'agreement', value: 101 } }],
  noticeads: [{ params: { cn_url: '{origin}/shop' } }, { name: 'unreachable', params: { cn_url: 'http://127.0.0.1:9/shop' } }],
  home: [
    { name: 'dashboard', stored: { homeindex: '0' } },
    { name: 'meters', stored: { homeindex: '1' } },
    { name: 'water', stored: { homeindex: '2' } },
    { name: 'me', stored: { homeindex: '3' } },
    { name: 'me-download', stored: { homeindex: '3' }, tap: ['二维码下载'] },
    { name: 'me-support', stored: { homeindex: '3' }, tap: ['智能客服'] },
  ],
  detail: [
    { name: 'wifi', params: { pointid: 1046 } },
    { name: 'wifi-offline', role: 21, params: { pointid: 1054 } },
    { name: 'gprs-low', params: { pointid: 1047 } },
    { name: 'gprs-empty', role: 21, params: { pointid: 1056 } },
    { name: 'three-phase', role: 21, params: { pointid: 1051 } },
    { name: 'long-name', role: 21, params: { pointid: 1058 } },
    { name: 'nb', role: 21, params: { pointid: 1052 } },
    { name: 'unknown', role: 21, params: { pointid: 1053 } },
    { name: 'keypad-fixed-mode', role: 21, params: { pointid: 1067 } },
    { name: 'apportion', role: 21, params: { pointid: 1068, type: 9 } },
    { name: 'menu', role: 21, params: { pointid: 1051 }, tap: ['\ue62a'] },
    { name: 'power-limit', role: 21, params: { pointid: 1051 }, tap: ['\ue62a', '功率门限'] },
    { name: 'clear', role: 21, params: { pointid: 1051 }, tap: ['\ue62a', '清电量'] },
    { name: 'delete', role: 21, params: { pointid: 1051 }, tap: ['\ue62a', '删除电表'] },
    { name: 'relay', params: { pointid: 1046 }, tap: ['断 电'] },
  ],
  openpay: [
    { name: 'fees', params: { pointid: 1046 }, tap: ['100元'] },
    { name: 'virtual', params: { pointid: 1048 }, role: 21 },
    { name: 'long-name', params: { pointid: 1058 }, role: 21 },
    { name: 'popup', params: { pointid: 1046 }, tap: ['100元', '立即缴费'] },
    { name: 'confirm', params: { pointid: 1048 }, tap: ['50元', '虚拟充值'], role: 21 },
    { name: 'tokens', params: { pointid: 1048 }, tap: ['5000元', '虚拟充值', '确定'], role: 21 },
  ],
  waterpay: [{ params: { pointid: 1070 }, tap: ['50元'] }],
  pay: [{ params: { pointid: 1046 }, tap: ['50元'] }],
  openeditmeter: [
    { params: { pointid: 1064, type: 1 } },
    { name: 'apportion', params: { pointid: 1068, type: 9 } },
    { name: 'cities', params: { pointid: 1058, type: 1 }, stored: { abroadVersion: '1' }, tap: ['广东省/深圳市'] },
    { name: 'districts', params: { pointid: 1058, type: 1 }, stored: { abroadVersion: '1' }, tap: ['广东省/深圳市/龙岗区'] },
    { name: 'abroad', params: { pointid: 1067, type: 1 }, stored: { abroadVersion: '2' } },
  ],
  editmeter: [{ params: { pointid: 1052, type: 1 } }],
  iossearch: [
    { name: 'keypad', params: { pointid: 1050 } },
    { name: 'wifi', params: { pointid: 1046 } },
    { name: 'three-phase', params: { pointid: 1051 } },
    { name: 'by-hand', params: { pointid: 1051 }, tap: ['已手动输入'] },
    { name: 'remote', params: { pointid: 1047 }, tap: ['非token操作记录'] },
    { name: 'nothing', params: { pointid: 1050 }, tap: ['非token操作记录'] },
    { name: 'reading', params: { pointid: 1047 }, tap: ['实时数据查询'] },
    { name: 'three-phase-reading', params: { pointid: 1051 }, tap: ['实时数据查询'] },
    { name: 'unreadable', params: { pointid: 1054 }, tap: ['实时数据查询'] },
  ],
  history: [
    { params: { pointid: 1046 }, tap: ['\ue63a'] },
    { name: 'month', params: { pointid: 1046 }, tap: ['月', '\ue63a'] },
    { name: 'year', params: { pointid: 1046 }, tap: ['年', '\ue63a'] },
    { name: 'nothing', params: { pointid: 1046 }, tap: ['\ue63f'] },
  ],
  qepbill: [{}, { name: 'empty', tap: ['\ue63f'] }],
  search: [{ params: { pointid: 1046 } }, { name: 'tasks', params: { pointid: 1046 }, tap: ['操作记录查询'] }],
  'serch-input': [{}, { name: 'order', tap: ['表名称正序'] }],
  warn: [
    {},
    { name: 'message', tap: ['【离线提醒】A栋304（38020000304）已离线超过24小时，请检查网络或供电。'], role: 21 },
    { name: 'all-read', tap: ['设置所有消息为已读'] },
    { name: 'no-phone', stored: { cid: '' } },
  ],
  noticedetail: [
    { params: { id: 1, title: '系统维护通知' } },
    { name: 'picture', params: { id: 2, title: '夏季用电安全提醒' } },
    { name: 'long', params: { id: 3, title: '关于国庆假期期间客服热线服务时间调整以及线上自助服务办理方式的公告' } },
  ],
}
