/** Why a user deletes their account. Shown and sent as they are, in Chinese. */
export const radioList = ['出现异常', '个人原因', '隐私问题', '未达到我的预期', '产品性能问题'].map(reason => ({
  title: reason,
  value: reason,
  checked: false,
}))
