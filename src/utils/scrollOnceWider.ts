/**
 * For a row that has just been given wider pages. Android scrolls before it lays them out, and so not
 * beyond the end of the narrow ones: a frame later it comes all the way. Answers what calls that off.
 */
export const scrollOnceWider = (scroll: () => void): (() => void) => {
  scroll();
  const frame = requestAnimationFrame(scroll);
  return () => cancelAnimationFrame(frame);
};
