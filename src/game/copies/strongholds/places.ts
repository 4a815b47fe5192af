/** Where the seven strongholds stand on their map. */
export const places = [
  [100, 450],
  [270, 540],
  [455, 500],
  [615, 405],
  [445, 330],
  [245, 262],
  [450, 172],
] as const;
