/** Texts on pictures: cream, outlined in ink. */
export const CREAM = '#fff4d8';
export const INK = '#24150e';
