/** What the parts of the display share about the frame in work. */
export const frame = {
  /** Canvas pixels for a px of the stage. */
  scale: 1,
  /** Set by whatever needs a drawing though no node has changed. */
  wanted: true,
};
