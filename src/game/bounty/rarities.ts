/** What the rarities of bounties are called, from the plainest on, and their colours. */
export const rarities = [
  ['劣质', '#807f7f'],
  ['普通', '#767695'],
  ['优秀', '#429967'],
  ['极品', '#617dca'],
  ['稀有', '#9463c2'],
  ['史诗', '#c77d24'],
  ['传说', '#eb6453'],
] as const;
