/** Texts on pictures: cream, outlined in ink. */
export const CREAM = '#fff4d8';
export const INK = '#24150e';
/** Texts on paper. */
export const BROWN = '#4a2c1a';

/** What is reached or gained, what is lacking, and what is under way: on paper, and outlined on all else. */
const onPaper = { good: '#1f6340', bad: '#a82a20', open: '#6f4c30' };
const outlined = { good: '#6fd99b', bad: '#ffb29e', open: '#e0c796' };

export const signals = (label: { stroke?: number } = {}) => (label.stroke ? outlined : onPaper);
