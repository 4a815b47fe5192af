/** Where the plots lie in the landscape, by the middle of what stands on them. The landscape draws its paths to them. */
export const hall = [720, 640] as const;

export const builds = [
  [490, 520],
  [950, 520],
  [330, 730],
  [1110, 730],
  [190, 520],
  [1250, 520],
] as const;

export const mines = [
  [580, 900],
  [860, 900],
  [720, 1085],
  [440, 1085],
  [1000, 1085],
  [580, 1290],
  [860, 1290],
  [230, 1190],
  [1210, 1190],
] as const;

/** Buildings that the choice for an empty plot shows at a time. */
export const ROWS = 4;
