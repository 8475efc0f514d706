// Letters, digits, underscores, Chinese characters, blanks and - . & , ( ) （ ）
const accountPattern = /^[\w\u4e00-\u9fa5\-.&,()（）\s]+$/

/** Whether a login name may be sent. It is sent as typed, blanks included. */
export const isAccountAllowed = (account: string) => accountPattern.test(account)
