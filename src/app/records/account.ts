// The signed-in user: personal data, accounts that receive money, messages and app versions.
import type { Amount, Code, Id } from './common'

export interface AccountRecord {
  mainid?: Id | null
  /** The login name. */
  accountid?: string | null
  /** The nickname. */
  accountname?: string | null
  /** Without its area code. */
  phone?: string | null
  /** With its "+"; none counts as "+86". */
  areacode?: string | null
  /** 1 male, any other female. */
  sex?: Code
  email?: string | null
  notes?: string | null
}

/** The account as it is saved: the login name goes as `newaccountid`. */
export type AccountUpdate = Omit<AccountRecord, 'accountid'> & { newaccountid?: string | null }

export interface PasswordUpdate {
  oldpassword: string
  newpassword: string
  confirmpassword: string
}

/** An area code to choose from a list, without "+". */
export interface AreaCodeRecord {
  phoneCode: number | string
}

/** An Alipay or WeChat account that receives the user's money: at most one of each. */
export interface BindRecord {
  mainid: Id
  /** 1 Alipay, 2 WeChat. */
  bindtype: Code
  bindaccount?: string | null
  /** The holder's name. */
  bindrealname?: string | null
  bindtime?: string | null
  /** Null while it was never changed. */
  modifytime?: string | null
  /** 1 company, 2 person. */
  paytype?: Code
  /** 0 payments forbidden, 1 allowed. */
  paystatus?: Code
  /** Remark. */
  restmsg?: string | null
}

/** Such an account as it is added and changed. */
export type Payee = Omit<BindRecord, 'bindtime' | 'modifytime'>

/** The landlord's own Alipay account. */
export interface AliBindRecord {
  hasbind?: boolean
  /** Bound by account and name (`oldinfo`) instead of by the user's authorisation (`info`). */
  isold?: boolean
  info?: {
    /** Address of a picture. */
    avatar?: string | null
    nickname?: string | null
    province?: string | null
    city?: string | null
    /** 1 female, any other male. */
    gender?: Code
  } | null
  oldinfo?: { bindaccount?: string | null; bindrealname?: string | null; status?: Code } | null
}

/** What Alipay answered when the user authorised the app: its `targetId` and `authCode`. */
export interface AliAuthorisation {
  state: string
  code: string
}

/** A message that was pushed to the phone. */
export interface PushRecord {
  getuihid: Id
  createtime?: string | null
  /** The text. */
  data?: string | null
  /** 0 unread. */
  status?: Code
  /** Both name the phone it went to; they are sent back to mark it read. */
  cid?: string | null
  devicetype?: Code
}

export interface PushHistoryQuery {
  /** From `AccountRecord`. */
  accountid: string
  /** The push service's id of this phone. */
  cid: string
  /** 1 iOS, 0 Android. */
  devicetype: number
  pageSize: number
}

/** A published version of the app. The phone's update module gets the whole row, whatever else it holds. */
export interface VersionRecord {
  versioncode: number | string
  /** 1: users must update. */
  updateforce?: Code
}

export interface VersionQuery {
  currentversion?: number | string
  devicetype?: 0
  versiontype?: 0
  checknew?: 1
  updateforce?: Code
}

export interface CancellationResultRecord {
  /** The last request to give up the account: 0 failed, 2 under review. */
  optResult?: Code
  respMsg?: string | null
}

/** Numbers for the dashboard. */
export interface CountRecord {
  tenantcount?: Amount
  metercount?: Amount
  watercount?: Amount
}
