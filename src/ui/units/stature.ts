/**
 * The skeletons of all who can fight are so much larger than their drawings: battles show them at half their size, and there
 * they should fill the field.
 */
export const STATURE = 1.25;
