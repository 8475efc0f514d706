// Costs that several meters or rooms share.
export const lang = {
  '按用电量：': 'By consumption ',
  清理公摊: 'Clear the Fees',
  清公摊: 'Clear the fees',
  是否清理该公摊表: 'Let this meter off all fees that it still owes?',
  清公摊费成功: 'Fees cleared',
  清公摊费失败: 'Failed to clear the fees',
  '没有收到答复，修改可能已生效，请重新打开本页查看': 'No answer came. The change may be saved: open this page again to see',
}
