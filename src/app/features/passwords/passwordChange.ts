/** As typed: blanks around a password belong to it. */
export interface PasswordChange {
  oldpassword: string
  newpassword: string
  confirmpassword: string
}

export const isBlank = (text: string) => !text.trim()

/** The service checks length and characters. */
export function validatePasswordChange({ oldpassword, newpassword, confirmpassword }: PasswordChange): string | undefined {
  if (isBlank(oldpassword)) return '旧密码不能为空！'
  if (isBlank(newpassword)) return '新密码不能为空！'
  if (isBlank(confirmpassword)) return '确认密码不能为空！'
  if (newpassword === oldpassword) return '新旧密码不能相同！'
  if (confirmpassword !== newpassword) return '确认密码与新密码不同！'
  return undefined
}
