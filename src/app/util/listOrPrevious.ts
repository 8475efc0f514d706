/** Keeps the previous list if there is no reply. If that was empty, returns undefined: there may be something to list by now. */
export const listOrPrevious = <Row>(list: Row[] | undefined, previous: Row[] | undefined) =>
  list ?? (previous?.length ? previous : undefined)
