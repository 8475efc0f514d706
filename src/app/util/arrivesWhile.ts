/** Lets answers through as long as `holds()`. A later one never arrives: what follows its `await` doesn't happen. */
export const arrivesWhile =
  (holds: () => boolean) =>
  <Answer>(answer: Promise<Answer>) =>
    new Promise<Answer>((settle, fail) =>
      answer.then(
        value => holds() && settle(value),
        reason => holds() && fail(reason),
      ),
    )
