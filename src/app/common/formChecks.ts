/** Returns the text of an error, if the form can't be sent. */
export type FormCheck<Form> = (form: Form) => string | false | undefined

export function findFirstError<Form>(checks: FormCheck<Form>[], form: Form) {
  for (const check of checks) {
    const error = check(form)
    if (error) return error
  }
}
