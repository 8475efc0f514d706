// The user: personal data, accounts that receive their money, messages and app versions.
import type { Amount, Code, Id } from './common'

export interface AccountRecord {
  mainid?: Id | null
  /** The login name. */
  accountid?: string | null
  /** The nickname. */
  accountname?: string | null
  /** Without the area code. */
  phone?: string | null
  /** With its "+". "+86" by default. */
  areacode?: string | null
  /** 1 male, any other female. */
  sex?: Code
  email?: string | null
  notes?: string | null
}

/** `newaccountid` is the login name. */
export type AccountUpdate = Omit<AccountRecord, 'accountid'> & { newaccountid?: string | null }

export interface PasswordUpdate {
  oldpassword: string
  newpassword: string
  confirmpassword: string
}

/** `phoneCode` has no "+". */
export interface AreaCodeRecord {
  phoneCode: number | string
}

/** An Alipay or WeChat account that receives the user's money: at most one of each. */
export interface BindRecord {
  mainid: Id
  /** 1 Alipay, 2 WeChat. */
  bindtype: Code
  bindaccount?: string | null
  bindrealname?: string | null
  bindtime?: string | null
  /** Null if it was never changed. */
  modifytime?: string | null
  /** 1 company, 2 person. */
  paytype?: Code
  /** 0 payments forbidden, 1 allowed. */
  paystatus?: Code
  /** Remark. */
  restmsg?: string | null
}

export type Payee = Omit<BindRecord, 'bindtime' | 'modifytime'>

/** The landlord's own Alipay account. */
export interface AliBindRecord {
  hasbind?: boolean
  /** Bound by account and name (`oldinfo`), not by the user's consent in Alipay (`info`). */
  isold?: boolean
  info?: {
    avatar?: string | null
    nickname?: string | null
    province?: string | null
    city?: string | null
    /** 1 female, any other male. */
    gender?: Code
  } | null
  oldinfo?: { bindaccount?: string | null; bindrealname?: string | null; status?: Code } | null
}

/** The `targetId` and the `authCode` from Alipay's reply. */
export interface AliAuthorisation {
  state: string
  code: string
}

export interface PushRecord {
  getuihid: Id
  createtime?: string | null
  /** The text. */
  data?: string | null
  /** 0 unread. */
  status?: Code
  /** These two identify the phone. Marking the message as read sends them back. */
  cid?: string | null
  devicetype?: Code
}

export interface PushHistoryQuery {
  accountid: string
  /** The push service's id of this phone. */
  cid: string
  /** 1 iOS, 0 Android. */
  devicetype: number
  pageSize: number
}

/** The phone's update module gets the whole row, with all other fields. */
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
  /** 0 failed, 2 under review. */
  optResult?: Code
  respMsg?: string | null
}

export interface CountRecord {
  tenantcount?: Amount
  metercount?: Amount
  watercount?: Amount
}
