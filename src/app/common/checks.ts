/** What keeps a form from being sent, if anything. */
export type Check<Form> = (form: Form) => string | false | undefined

/** The first that fails says why; the others are not looked at. */
export function firstFault<Form>(checks: Check<Form>[], form: Form) {
  for (const check of checks) {
    const fault = check(form)
    if (fault) return fault
  }
}
