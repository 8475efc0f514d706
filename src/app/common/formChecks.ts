/** What keeps a form from being sent, if anything. */
export type FormCheck<Form> = (form: Form) => string | false | undefined

/** What the first check that fails says; the checks after it aren't run. */
export function findFirstError<Form>(checks: FormCheck<Form>[], form: Form) {
  for (const check of checks) {
    const error = check(form)
    if (error) return error
  }
}
