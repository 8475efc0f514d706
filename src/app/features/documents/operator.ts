// The operator's contacts, as documents name them. Set when the app is built.
const { VITE_OPERATOR, VITE_OPERATOR_EMAIL, VITE_OPERATOR_HOTLINE, VITE_OPERATOR_HOURS, VITE_OPERATOR_WEB } = import.meta.env

export const operator = {
  name: VITE_OPERATOR || 'Ostrel运营方',
  email: VITE_OPERATOR_EMAIL || 'service@ostrel.example',
  hotline: VITE_OPERATOR_HOTLINE || '400-000-0000',
  /** The address of the web system, which landlords use on a computer. */
  web: VITE_OPERATOR_WEB || '',
  hours: VITE_OPERATOR_HOURS || '每日9:00至18:00',
}
