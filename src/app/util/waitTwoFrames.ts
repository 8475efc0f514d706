/** Long enough for the page to be drawn. */
export const waitTwoFrames = () => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn)))
