// Bills by month, energy per meter.
export const lang = {
  '公摊费：': 'Public fee: ',
}
