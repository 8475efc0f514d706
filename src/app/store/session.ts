import { ref } from 'vue'
import { toast } from '@/app/toast'
import { commonHeaders, post, userSwitchCount } from '@/app/httpClient'
import { lang } from '@/app/i18n/global'
import type { Credentials } from '@/app/records/monitoring'
import { clearItemsKeptUntil, getItem, readItem, setItem } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'
import { isSettledWithin } from '@/app/util/isSettledWithin'
import { call, type ServiceReply } from './call'

export interface LoginRequest {
  accountid: string
  password: string
  /** The push service's id of this phone; null if it has none. */
  cid: string | null
  /** 1 iOS, 0 Android, -1 elsewhere. */
  devicetype: 1 | 0 | -1
  jsCode: number
  iosCode: null
  versionCode: string | number | null
}

export interface LoginReply extends ServiceReply {
  remainTime?: number | string | null
  menutypelist?: number[]
  menutype?: number | string
  payright?: number | string
  canlandpay?: number | string
  accountid?: string
  HTTP_ACCESS_TOKEN?: string
}

export const clearCardDetails = () => clearItemsKeptUntil('nextPayment')

/** `success` of a refused login. */
const LoginCode = { VersionTooOld: 51, WrongPassword: 99 } as const
/** `AC_Login` resolves with this instead of a token. */
export const versionTooOld = String(LoginCode.VersionTooOld)

/** Fields that the reply lacks are stored as empty texts. */
function saveAccount({ menutypelist, menutype, payright, canlandpay, accountid }: LoginReply) {
  void setItem('menutypelist', menutypelist && JSON.stringify(menutypelist))
  void setItem('menutype', menutype)
  void setItem('payright', payright)
  void setItem('canlandpay', canlandpay)
  void setItem('accountid', accountid)
}

/** The service may send the account's name as a number, or not at all. */
const accountOfLogin = (reply: LoginReply, credentials: Credentials) => String(reply.accountid || credentials.accountid)

export function loginRefusalText({ success, remainTime }: LoginReply) {
  const triesLeft = asNumber(remainTime)
  if (asNumber(success) !== LoginCode.WrongPassword || triesLeft === null) return lang('登录失败  用户名或密码错误!')
  if (triesLeft === 0) return lang('帐号已锁定')
  return lang('登录失败, 用户名或密码错误!, 您还有') + triesLeft + lang('次机会!')
}

/** For the older service: its refusals may carry a token, which doesn't count, and its successes may lack `success`. */
export const tokenOf = ({ success, HTTP_ACCESS_TOKEN }: LoginReply) =>
  (asNumber(success) ?? 1) === 1 ? HTTP_ACCESS_TOKEN : undefined

export function createSession() {
  const token = ref('')
  const loading = ref(false)

  const setToken = (value: string) => {
    token.value = value
    commonHeaders.set({ HTTP_ACCESS_TOKEN: value })
  }

  const logOut = call<{ accountid: string; cid: string }>('AuthService/loginOut')
  let logOutReply: ReturnType<typeof logOut> = Promise.resolve(undefined)

  /** A log-out that is still pending would end the login that overtakes it: each login waits for it, 5 s at most. */
  const waitForLogOut = () => isSettledWithin(5000, logOutReply)

  /** The account of the last login, even from an earlier run of the app. */
  let lastUser: string | undefined
  const readLastUser = async () => (lastUser ??= await readItem('accountid'))

  function startSession(account: string, newToken: string) {
    if (account !== lastUser) {
      userSwitchCount.value++
      // Otherwise the app would report the previous user's payment after a restart.
      clearItemsKeptUntil('userChange')
    }
    lastUser = account
    logOutReply = Promise.resolve(undefined)
    setToken(newToken)
  }

  return {
    token,
    /** Covers the app with the loading overlay. */
    loading,

    /** Rejects if there is no token. */
    async AC_GetToken() {
      if (!token.value) token.value = await getItem('token')
      return token.value
    },

    /**
     * Resolves with the new token, with `versionTooOld`, or with undefined after any other failure. The user has been told the
     * reason, but callers have to report an empty token.
     */
    async AC_Login(request: LoginRequest): Promise<string | undefined> {
      await waitForLogOut()
      const login = post<LoginReply>('service/razovazi/AuthService/loginIn', request, { isLogin: true })
      const [reply] = await Promise.all([login, readLastUser()])
      commonHeaders.clear()
      commonHeaders.set({ HTTP_ACCESS_TOKEN: '' })
      if (!reply) {
        toast(lang('服务不可用,初始化失败.'), 3)
        setToken('')
        return undefined
      }
      const isLoggedIn = asNumber(reply.success) === 1
      // Ignores the token that a refusal may carry.
      const newToken = isLoggedIn ? (reply.HTTP_ACCESS_TOKEN ?? '') : undefined
      saveAccount(reply)
      const tokenSaved = setItem('token', newToken)
      if (asNumber(reply.success) === LoginCode.VersionTooOld) {
        toast(lang('版本过低，请升级!'), 3)
        return versionTooOld
      }
      if (isLoggedIn) clearCardDetails()
      else toast(loginRefusalText(reply), 3)
      return tokenSaved.then(
        () => {
          if (isLoggedIn) startSession(accountOfLogin(reply, request), newToken!)
          else setToken('')
          return newToken
        },
        () => {
          if (isLoggedIn) toast(lang('手机无法保存登录信息，请检查存储空间后重试'), 3)
          return undefined
        },
      )
    },

    /**
     * Logs in to the older monitoring service. Without a token, this rejects with a message for the user, who stays logged in as
     * before.
     */
    async AC_GetTokenFromNetwork(request: Credentials): Promise<string> {
      await waitForLogOut()
      const reply = await post<LoginReply>('service/commserver/AuthService/loginIn', request)
      if (!reply) throw new Error(lang('请求失败  请稍后再试'))
      const newToken = tokenOf(reply)
      if (!newToken) throw new Error(loginRefusalText(reply))
      await setItem('token', newToken)
      // The reply may hold only the token. The same account then keeps its role, but another one must not get it.
      const account = accountOfLogin(reply, request)
      const isSameUser = account === (await readLastUser())
      if (asNumber(reply.menutype) !== null || !isSameUser) saveAccount(reply)
      startSession(account, newToken)
      clearCardDetails()
      return newToken
    },

    AC_loginOut: (account: Parameters<typeof logOut>[0]) => (logOutReply = logOut(account)),

    // No screen uses these
    UPDATE_LOADING(on: boolean) {
      loading.value = on
    },
    UPDATE_TOAST: (text: string) => toast(text),
    UPDATE_TOKEN(value: string) {
      token.value = value
    },
    AC_GetTokenFromMemory: async () => token.value,
    AC_GetTokenFromStorage: async () => (token.value = await getItem('token')),
    AC_Logout: () => commonHeaders.set({ HTTP_ACCESS_TOKEN: '' }),
  }
}
