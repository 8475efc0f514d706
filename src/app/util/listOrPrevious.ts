/** Keeps the previous list if there is no reply. Undefined: it isn't known whether there is anything to list. */
export const listOrPrevious = <Row>(list: Row[] | undefined, previous: Row[] | undefined) =>
  list ?? (previous?.length ? previous : undefined)
