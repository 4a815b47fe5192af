/** What two players are compared by, as the server numbers it. */
export const IDTYPE = {
  WUJIANG: 1,
  ZUOJI: 2,
  SHENXIAN: 3,
  HONGYAN: 4,
  LIANBAO: 5,
  XIYING: 6,
  QIANGHUA: 7,
  ZHUANGBEI: 8,
  BINGFU: 9,
  SHENBING: 10,
  QIWU: 11,
  LINGWEN: 12,
} as const;
