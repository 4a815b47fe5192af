/** Tabs of the screen that tells about resources. */
export const YunyingDefine = {
  SPECIFIC_TYPE1: 1, // hero souls
  SPECIFIC_TYPE2: 2, // advancement fruits
  SPECIFIC_TYPE3: 3, // beast pills
  SPECIFIC_TYPE4: 4, // crystal essence
  SPECIFIC_TYPE5: 5, // guild coins
} as const;
