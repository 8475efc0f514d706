export interface CheckBoxProps {
  title?: string
  /** Returned unchanged in every report. */
  value?: string | number | object
  checked?: boolean
  disabled?: boolean
  hasTopBorder?: boolean
  /** Replaces the usual pictures, and the colour of a ticked title. */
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
