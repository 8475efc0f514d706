export interface CheckBoxProps {
  title?: string
  /** Comes back unchanged in every report; the control never reads it. */
  value?: string | number | object
  checked?: boolean
  disabled?: boolean
  hasTopBorder?: boolean
  /** Pictures and the colour of a ticked title, in place of the usual ones. */
  config?: {
    checkedIcon?: string
    unCheckedIcon?: string
    checkedDisabledIcon?: string
    unCheckedDisabledIcon?: string
    checkedColor?: string
  }
}

export interface CheckBoxReport {
  value: CheckBoxProps['value']
  /** The state after the tap. */
  checked: boolean
}
