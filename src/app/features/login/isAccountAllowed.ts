// Letters, digits, underscores, Chinese characters, spaces and - . & , ( ) （ ）
const accountPattern = /^[\w\u4e00-\u9fa5\-.&,()（）\s]+$/

/** For login names and nicknames. Login names are sent as typed, including spaces. */
export const isAccountAllowed = (account: string) => accountPattern.test(account)
