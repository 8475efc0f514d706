/** What keeps a form from being sent, if anything. */
export type Check<Form> = (form: Form) => string | false | undefined

/** What the first check that fails says; the checks after it aren't run. */
export function firstFault<Form>(checks: Check<Form>[], form: Form) {
  for (const check of checks) {
    const fault = check(form)
    if (fault) return fault
  }
}
