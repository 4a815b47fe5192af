/** The numbers of the rankings. */
export const BillboardDefine = {
  ROLE_BATTLE: 1, // campaign
  ROLE_ZAVO: 2, // tower
  ROLE_DILAO: 4, // dungeon
  ROLE_UNION: 5, // guilds
  ROLE_ZHANLI: 6, // prestige
  ROLE_JJC: 7, // arena
  ROLE_JJC_ZUDUI: 8, // arena of teams
  ROLE_CHAMPION: 9,
  ROLE_FRIEND_BOSS: 10,
  ROLE_HERO: 11,
  ROLE_TYPE_SHILIAN_TOWER: 12,
  XUNSHI: 13, // inspection tours

  // The realm of the guild: land, monsters, help, kills; within the guild, and among all.
  ROLE_SELF_UNION_GRIDNUM: 14,
  ROLE_SELF_UNION_MONSTERNUM: 15,
  ROLE_SELF_UNION_HELPNUM: 16,
  ROLE_SELF_UNION_KILLNUM: 17,
  ROLE_ALL_UNION_GRIDNUM: 18,
  ROLE_ALL_UNION_MONSTERNUM: 19,
  ROLE_ALL_UNION_HELPNUM: 20,
  ROLE_ALL_UNION_KILLNUM: 21,

  QIANZHAUNG: 22, // stock exchange
  BAYE: 23, // battlefield
  TF_ROLE_BATTLE: 29,

  // Who reached a rank, and when.
  ROLE_EPOCH1: 31,
  ROLE_EPOCH2: 32,
  ROLE_EPOCH3: 33,
  ROLE_EPOCH4: 34,
  ROLE_EPOCH5: 35,
  ROLE_EPOCH6: 36,
  ROLE_EPOCH7: 37,
  ROLE_EPOCH8: 38,
  ROLE_EPOCH9: 39,
  ROLE_EPOCH10: 40,

  // The towers of the camps.
  ROLE_TYPE_CAMPTOWER1: 51,
  ROLE_TYPE_CAMPTOWER2: 52,
  ROLE_TYPE_CAMPTOWER3: 53,
  ROLE_TYPE_CAMPTOWER4: 54,
  ROLE_TYPE_CAMPTOWER5: 55,
  ROLE_TYPE_CAMPTOWER6: 56,

  DIANFENG_NORMAL: 108, // king battle
} as const;
