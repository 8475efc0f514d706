import { getCurrentScope } from 'vue'

/**
 * Waits for an answer as long as the screen is there: `const reply = await whileHere(store.AC_X({…}))`. What comes after
 * the user has left never arrives, so nothing that follows it happens.
 */
export function useWhileHere() {
  const screen = getCurrentScope()!
  return <Answer>(answer: Promise<Answer>) =>
    new Promise<Answer>((settle, fail) =>
      answer.then(
        value => screen.active && settle(value),
        reason => screen.active && fail(reason),
      ),
    )
}
