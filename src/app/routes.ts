// All screens. Those that users can reach come first. The others open only by name, for example from the panel of `npm start`.
// If two paths match an address, the first one counts: `detail` must stay before `noticedetail`, which is opened by its name.
// A "?" allows an empty parameter. If a screen shows nothing without parameters, `standin/shots/` needs some for the test of all
// screens.
//
// Some names mislead: "app" in `appdetail`, for example, means a meter whose cost rooms share, and "ios" means all phones.
// `open…` is the newer page, its twin without "open" the older one. `banktest`, `opened` and `Unopened` pay by card.
// `energy_history` shows the changes of a room's wallet, `wallet_history` the payments of its rent.

const screens = [
  // name, path, title, file below modules/pages

  // Linked from the login page or the home screen
  ['blank', '/blank', 'Ostrel', 'blank/index'],
  ['home', '/home', 'Ostrel', 'home/index'],
  ['warn', '/warn', '告警信息', 'warn/index'],
  ['serch-input', '/serch-input', '搜 索', 'serch-input/index'],
  ['add-device', '/add-device', '添加电表', 'add-device/index'],
  ['serch', '/serch', '搜索设备', 'serch/index'],
  ['SLogin', '/slogin', '登录', 'razovazi/slogin/index'],
  ['qepbill', '/qepbill', 'token记录', 'qepbill/qepbill'],
  ['electricvalue', '/electricvalue', '电价设置', 'electricvalue/electricvalue'],
  ['setpay', '/setpay', '房客最小充值金额', 'setpay/setpay'],
  ['detail', '/detail:pointid?', '详细信息', 'detail/detail'],
  ['history', '/history', '历史查询', 'detail/history/history'],
  ['modifyprice', '/modifyprice', '修改电价', 'electricvalue/modify-price/modifyprice'],
  ['addprice', '/addprice', '添加电价', 'electricvalue/add-price/addprice'],
  ['configwifi', '/configwifi', '配置WIFI', 'razovazi/qepconfigwifi/qepconfigwifi'],
  ['wificonfig', '/wificonfig', 'WiFi配置说明书', 'razovazi/qepconfigwifi/wificonfig/wificonfig'],
  ['wifiapon', '/wifiapon', 'WiFi配置说明书', 'razovazi/qepconfigwifi/wifiapon/wifiapon'],
  ['findPassword', '/findPassword', '找回密码', 'find-password/find-password'],
  ['verificationAccount', '/verificationAccount', '验证身份', 'find-password/verification-account'],
  ['resetPassword', '/resetPassword', '重置密码', 'find-password/reset-password'],
  ['resetSuccess', '/resetSuccess', '重置密码成功', 'find-password/reset-success'],
  ['receivables', '/receivables', '收款明细', 'Receivables/Receivables'],
  ['payment', '/payment', '付款明细', 'payment/payment'],
  ['statement', '/statement', 'WIFI表说明书', 'help/statement/statement'],
  ['instructions', '/instructions', 'NB表说明书', 'help/instructions/instructions'],
  ['keyboardmanual', '/keyboardmanual', '键盘表说明书', 'help/Keyboardmanual/Keyboardmanual'],
  ['keyboardins', '/keyboardins', 'GPRS表说明书', 'help/Keyboardins/Keyboardins'],
  ['wifiquestions', '/wifiquestions', '系统操作说明书', 'help/WiFiquestions/wifiquestions'],
  ['keyboardquestions', '/keyboardquestions', 'APP操作说明书', 'help/keyboardquestions/keyboardquestions'],
  ['agreement', '/agreement', '', 'agreement/agreement'],
  ['agree', '/agree', 'Ostrel使用须知', 'agreement/agree/agree'],
  ['ioshelp', '/ioshelp', '帮助', 'help/ioshelp/ioshelp'],
  ['sla', '/sla', '服务协议', 'agreement/serviceagreement/index'],
  ['iossearch', '/iossearch', '数据查询', 'detail/iossearch/iossearch'],
  ['appdetail', '/appdetail', '公摊表详情', 'appdetail/appdetail'],
  ['appmodify', '/appmodify', '公摊配置', 'detail/appmodify/appmodify'],
  ['Unopened', '/Unopened', '银行卡充值', 'bankpaymoney/Unopened/Unopened'],
  ['apppaydetail', '/apppaydetail', '公摊费详情', 'apppaydetail/apppaydetail'],
  ['banklist', '/banklist', '银行列表', 'bankpaymoney/banklist/banklist'],
  ['opened', '/opened', '银行卡充值', 'bankpaymoney/opened/opened'],
  ['bindingcard', '/bindingcard', '银行卡绑定', 'bankcard/bindingcard/bindingcard'],
  ['bindingsuccess', '/bindingsuccess', '绑定成功', 'bankcard/bindingsuccess/bindingsuccess'],
  ['banktest', '/banktest', '我的银行卡', 'bankpaymoney/banktest'],
  ['waterdetail', '/waterdetail:pointid?', '水表详情', 'waterdetail/waterdetail'],
  ['waterpay', '/waterpay', '水表充值', 'waterdetail/waterpay/waterpay'],
  ['waterhistory', '/waterhistory', '水表历史', 'waterdetail/waterhistory/waterhistory'],
  ['add-water', '/add-water', '添加水表', 'add-water/index'],
  ['addwater', '/addwater', '添加水表', 'add-water/addwater/addwater'],
  ['watermodify', '/watermodify', '修改水表', 'waterdetail/watermodify/watermodify'],
  ['watersearch', '/watersearch', '操作记录', 'waterdetail/watersearch/watersearch'],
  ['waterprice', '/waterprice', '水价设置', 'waterprice/waterprice'],
  ['addwaterprice', '/addwaterprice', '添加水价', 'waterprice/addwaterprice/addwaterprice'],
  ['modifywaterprice', '/modifywaterprice', '修改水价', 'waterprice/modifywaterprice/modifywaterprice'],
  ['change', '/change', 'Ostrel', 'change/change'],
  ['openpay', '/openpay', '充值缴费', 'detail/pay/openpay'],
  ['openaddmeter', '/openaddmeter/:metername?', '添加电表', 'add-device/add-meter/openaddmeter'],
  ['openaddappmeter', '/openaddappmeter/:metername?', '添加电表', 'add-device/addappmeter/openaddappmeter'],
  ['openeditmeter', '/openeditmeter', '修改电表', 'detail/editmeter/openeditmeter'],
  ['openperson', '/openperson', '个人基本信息', 'personconfig/iospersonconfig/openperson'],
  ['openinforadd', '/openinforadd', '新增绑定信息', 'information/inforadd/openinforadd'],
  ['tentant', '/tentant', '房客列表', 'Tentant/tentant'],
  ['energyStatistics', '/energyStatistics', '本月消耗电量', 'energyStatistics/energyStatistics'],
  ['fixedConsumption', '/fixedConsumption', '固定消费模式列表', 'FixedConsumption/FixedConsumption'],
  ['AddFixedConsumption', '/AddFixedConsumption', '新增固定消费模式', 'FixedConsumption/AddFixedConsumption/AddFixedConsumption'],
  [
    'ModifyFixedConsumption',
    '/ModifyFixedConsumption',
    '修改固定消费模式',
    'FixedConsumption/ModifyFixedConsumption/ModifyFixedConsumption',
  ],
  ['fixedOpen', '/fixedOpen', '固定消费充值', 'detail/fixedOpen/fixedOpen'],
  ['noticeads', '/noticeads', '商城', 'notice-ads/notice-ads'],
  ['imeiinput', '/imeiinput', 'IMEI录入', 'imei-input/imeiinput'],
  ['informationdetail', '/informationdetail', '协议详情', 'information-detail/index'],
  ['AccountMenuBind', '/Account-menu-bind', '我的钱包', 'AccountMenu/Account-menu-bind'],
  ['BankCardAdd', '/bankcardadd', '银行卡绑定', 'bank-card-add/add-card-new'],
  ['BankCardDetail', '/bankcarddetail', '我的银行卡', 'bank-card-detail/bank-card-detail'],
  ['CorporateCard', '/corporatecard', '企业银行卡添加', 'corporate-bank-card/corporatecard'],
  ['PaymentCardList', '/paymentcardlist', '付款卡列表', 'payment-card-list/payment_card_list'],
  ['PaymentCardAdd', '/paymentcardadd', '付款卡添加', 'payment-card-add/payment_card_add'],
  ['BankCardRecharge', '/bankcardrecharge', '银行卡充值', 'bank-card-recharge/payment_card_recharge'],
  ['AccountCancellation', '/accountcancellation', '账号注销', 'account-cancellation/account-cancellation'],
  ['LogoutResults', '/logoutresults', '注销申请提交结果', 'logout-results/logout-results'],

  // Complete, but not linked yet: rooms with their money and leases, the property's addresses, rooms and concentrators
  ['roominfo', '/roominfo', '房间信息', 'room/index'],
  ['energy_recharge', '/energy_recharge', '水电费充值', 'room/sub-page/wallet/index'],
  ['room_recharge', '/room_recharge', '缴纳房租', 'room/sub-page/recharge/index'],
  ['energy_history', '/energy_history', '充值记录', 'room/sub-page/energy-history/index'],
  ['wallet_history', '/wallet_history', '房租缴纳记录', 'room/sub-page/wallet-history/index'],
  ['roomrent', '/roomrent', '房租出租', 'room/room-manage/room-rent/index'],
  ['roomrelet', '/roomrelet', '续租', 'room/room-manage/room-relet/index'],
  ['roomdelay', '/roomdelay', '延期', 'room/room-manage/room-delay/index'],
  ['roomprotocol', '/roomprotocol', '房租协议', 'room/room-manage/room-protocol/index'],
  ['add-roomelec', '/add-roomelec', '添加电表', 'add-deviceex/addRoomElec'],
  ['addroomwater', '/addroomwater', '添加水表', 'add-water/addwater/addroomwater'],
  ['add-object', '/add-object', '添加', 'add-objectadapter/add-objectadapter'],
  ['add-room', '/add-room', '添加房间', 'add-room/addroom'],
  ['add-address', '/add-address', '添加地址', 'add-address/addaddress'],
  ['add-rtu', '/add-rtu', '添加集中器', 'add-rtu/addrtu'],
  ['resultdetail', '/resultdetail', '结果详情', 'resultdetail/resultdetail'],
  ['rtumanage', '/rtumanage', '集中器管理', 'rtumanage/rtumanage'],

  // Complete, but not linked yet: a meter whose cost rooms share, and single pages
  ['add-deviceex', '/add-deviceex', '添加公摊', 'add-deviceex/add-deviceex'],
  ['add-apportion', '/add-apportion:pointid?', '添加设备', 'add-apportion/add-apportion'],
  ['APPobject', '/APPobject', '', 'detail/APPobject/APPobject'],
  ['noticelist', '/noticelist', '公告列表', 'noticelist/noticelist'],
  ['noticedetail', '/detail:title?', '公告详情', 'noticedetail/noticedetail'],
  ['taskOrderList', '/taskOrderList', '订单列表', 'taskOrderList/taskOrderList'],
  ['entrance', '/entrance', 'Tarvik实验室_入口', 'laboratory/entrance'],
  ['analysis', '/analysis', 'Tarvik实验室_数据展示', 'laboratory/analysis'],
  ['qepsetwifi', '/qepsetwifi', '电表WIFI设置', 'razovazi/qepsetwifi/qepsetwifi'],
  ['passwordmodify', '/passwordmodify', '密码修改', 'passwordmodify/passwordmodify'],
  ['information', '/information', '信息绑定', 'information/information'],
  ['openinformodify', '/openinformodify', '信息修改', 'information/informodify/openinformodify'],
  ['intelligent-robot', '/intelligent-robot', '正在咨询', 'intelligent-robot/intelligent-robot'],
  ['bankagreement', '/bankagreement', '杭州银行电子账户服务协议', 'bankagreement/bankagreement'],
  ['privacyRules', '/privacyrules', 'Ostrel隐私规则', 'agreement/privacyrules/privacyrules'],
  ['Interswitch', '/Interswitch', 'Interswitch', 'Interswitch/Interswitch'],

  // Complete, but no longer linked: older pages of the cards and company accounts that receive money
  ['bankcard', '/bankcard', '我的银行卡', 'bankcard/bankcard'],
  ['bindings', '/bindings', '我的银行卡', 'bankcard/bindings/bindings'],
  ['verifyamount', '/verifyamount', '账户信息验证', 'bankcard/verifyamount/verifyamount'],
  ['publicmodify', '/publicmodify', '银行卡管理', 'bankcard/publicmodify/publicmodify'],
  ['publicsuccess', '/publicsuccess', '绑定成功', 'bankcard/publicsuccess/publicsuccess'],
  ['publicbindingcard', '/publicbindingcard', '银行卡绑定', 'bankcard/publicbindingcard/publicbindingcard'],
  ['waitmoney', '/waitmoney', '等待验证', 'bankcard/waitmoney/waitmoney'],

  // Older versions of the screens that are named behind them, no longer linked
  ['re-log', '/re-log', '登录', 're-log/index'], // SLogin
  ['PLogin', '/plogin', '登录', 'plogin/index'], // SLogin
  ['addmeter', '/addmeter/:metername?', '添加电表', 'add-device/add-meter/addmeter'], // openaddmeter
  ['addappmeter', '/addappmeter/:metername?', '添加电表', 'add-device/addappmeter/addappmeter'], // openaddappmeter
  ['editmeter', '/editmeter', '修改电表', 'detail/editmeter/editmeter'], // openeditmeter
  ['pay', '/pay/:pointid?', '充值缴费', 'detail/pay/pay'], // openpay
  ['search', '/search', '数据查询', 'detail/search/search'], // iossearch
  ['personconfig', '/personconfig', '个人基本信息', 'personconfig/personconfig'], // openperson
  ['iospersonconfig', '/iospersonconfig', '个人基本信息', 'personconfig/iospersonconfig/iospersonconfig'], // openperson
  ['inforadd', '/inforadd', '新增绑定信息', 'information/inforadd/inforadd'], // openinforadd
  ['informodify', '/informodify', '信息修改', 'information/informodify/informodify'], // openinformodify
  ['protocol', '/protocol', 'test', 'razovazi/protocol/protocol'], // configwifi
  ['help', '/help', '帮助', 'help/help'], // ioshelp
  ['about', '/about', '关于我们', 'about/index'], // bankcard
  ['modifycard', '/modifycard', '账户修改', 'bankpaymoney/modifycard/modifycard'], // banktest
  ['payresult', '/payresult', '支付结果确认', 'bankpaymoney/payresult/payresult'], // opened
  ['bindingmodify', '/bindingmodify', '绑定银行卡修改', 'bankcard/bindingmodify/bindingmodify'], // bindings
  ['publicbindings', '/publicbindings', '收款银行卡', 'bankcard/publicbindings/publicbindings'], // publicmodify
  ['renewal', '/renewal', '续租', 'detail/renewal/renewal'], // roomrelet
  ['rentdelay', '/rentdelay', '延期', 'detail/rentdelay/rentdelay'], // roomdelay
  ['rentprotocol', '/rentprotocol', '房租协议', 'detail/rentprotocol/rentprotocol'], // roomprotocol
  ['rentprotocolhistory', '/rentprotocolhistory', '房租协议历史', 'detail/rentprotocolhistory/rentprotocolhistory'], // roomprotocol
  ['rentpayrecord', '/rentpayrecord', '支付记录', 'detail/rentpayrecord/rentpayrecord'], // energy_history
  ['rentroomrecord', '/rentroomrecord', '房租记录', 'detail/rentroomrecord/rentroomrecord'], // wallet_history

  // An older product for watching devices. The screens above don't link to it
  ['device', '/device', 'Nurel', 'device/index'],
  ['homeone-detail', '/homeone-detail/:objId?/:objType?', '运行数据', 'home-one/index'],
  ['serch-ch', '/serch-ch/:objid?/:objtype?', '搜索设备', 'serch-ch/index'],
  ['serch-th', '/serch-th/:objid?/:objtype?', '搜索设备', 'serch-th/index'],
  ['serch-device', '/serch-device/:objid?/:objtype?', '搜索设备', 'serch-device/index'],
  ['device-detail', '/device-detail', '定时设置', 'device-detail/index'],
  ['warndetail', '/warn-detail/:id?', '查看详情', 'warn-detail/index'],
  ['SerchWarn', '/serch-warn', '搜索结果', 'serch-warn/index'],
  ['Com', '/com', '产品', 'com/index'],

  // Pages that only say hello, and samples for developers
  ['personcenter', '/personcenter', '个人中心', 'razovazi/personcenter/personcenter'],
  ['lowelectric', '/lowelectric', '低电量设置', 'lowelectric/lowelectric'],
  ['sortmessage', '/sortmessage', '短信绑定', 'sortmessage/sortmessage'],
  ['test', '/t', 'Ostrel', 'test/index'],
  ['Test', '/modify-price', '学习', 'test/index'],
  ['Test1', '/test1/:a?/:b?', '学习1', 'test1/index'],
  ['Demo', '/demo', 'demo', 'demo/index'],
  ['canvas', '/canvas/:caseId?', 'Canvas', 'canvas/index'],
  ['testkeyboard', '/testkeyboard', '测试键盘', 'razovazi/testkeyboard/testkeyboard'],
] as const

export type ScreenName = (typeof screens)[number][0]

export interface ScreenEntry {
  name: ScreenName
  path: string
  /** In Chinese; the title bar translates it. */
  title: string
  file: string
}

export const routes: readonly ScreenEntry[] = screens.map(([name, path, title, file]) => ({ name, path, title, file }))
