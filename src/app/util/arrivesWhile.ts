/** An answer that comes once this no longer holds never arrives: nothing that follows it happens. */
export const arrivesWhile =
  (holds: () => boolean) =>
  <Answer>(answer: Promise<Answer>) =>
    new Promise<Answer>((settle, fail) =>
      answer.then(
        value => holds() && settle(value),
        reason => holds() && fail(reason),
      ),
    )
