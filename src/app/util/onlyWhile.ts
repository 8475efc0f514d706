/** Drops a result that arrives once `isValid()` is false: the new promise never settles, and code after its `await` never runs. */
export const onlyWhile =
  (isValid: () => boolean, onDropped?: () => void) =>
  <Result>(promise: Promise<Result>) =>
    new Promise<Result>((resolve, reject) =>
      promise.then(
        value => (isValid() ? resolve(value) : onDropped?.()),
        reason => (isValid() ? reject(reason) : onDropped?.()),
      ),
    )
