/** In px of a page 750 wide. */
export const tabStyles = { height: 120 }
