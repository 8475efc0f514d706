/** Lets answers through as long as `isValid()`. A later one never arrives: what follows its `await` doesn't happen. */
export const onlyWhile =
  (isValid: () => boolean) =>
  <Answer>(promise: Promise<Answer>) =>
    new Promise<Answer>((resolve, reject) =>
      promise.then(
        value => isValid() && resolve(value),
        reason => isValid() && reject(reason),
      ),
    )
