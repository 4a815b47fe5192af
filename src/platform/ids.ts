/** Host platforms: values of `GLOBAL_PF`. */
export const hosts = {
  VELLUMOR: 'vellumor',
  WX_MINI_GAME: 'wx',
  QQ_MINI_GAME: 'QQminiGame',
  MINI_GAME: 'miniGame',
  DY_MINI_GAME: 'dyminiGame',
  BILI_MINI_GAME: 'bilibiliGame',
  KS_MINI_GAME: 'KSminiGame',
  ALIPAY_GAME: 'AlipayGame',
  TAOBAO_GAME: 'taobaoGame',
  IOS: 'ios',
  ANDROID: 'android',
} as const;

/** The objects by which the apps speak with the game. The shopping app brings that of the video site. */
export const appObjects = {
  wx: 'wx',
  QQminiGame: 'qq',
  dyminiGame: 'tt',
  KSminiGame: 'ks',
  bilibiliGame: 'bl',
  taobaoGame: 'bl',
  AlipayGame: 'my',
} as const;

/** Hosts of the generic mini-game builds: values of `CHANNEL_ID`. */
export const MIN_GAME_TYPE = { ks: 1000, mt: 1002, oppo: 1003, baidu: 1004, uc: 1005, vivo: 1006, xiami: 1007 } as const;

/** The KW family numbers its hosts itself. Values of `CHANNEL_ID` on its channels. */
export const KW_GAME_TYPE = { mt: 2001, dy: 2002, oppo: 2003, vivo: 2004, xiami: 2005, ks: 2006, baidu: 2007, uc: 2008 } as const;

/** Publisher channels: values of `GAME_PLATFORM`. */
export const channels = {
  QQGAME: 'qqgame',
  DURNHOLLOW: 'durnhollow',
  SELVORN: 'selvorn',
  VJ: 'vj',
  ZVH5: 'zvh5',
  VJH5: 'vjh5',
  VARNELLE: 'varnelle',
  VARNELLE2: 'varnelle2',
  VARNELLE_APK: 'varnelle_apk',
  PELORN: 'pelorn',
  QUORBEL: 'quorbel',
  OPPO_QUICK_GAME: 'oppo',
  LY: 'ly',
  VIVO: 'vivo',
  HADRICK: 'hadrick',
  NABZ: 'nabz',
  NABZ2: 'nabz2',
  TRESSOM: 'tressom',
  CORVENNA: 'corvenna',
  FR: 'fr',
  FR2: 'fr2',
  JY: 'jy',
  WV: 'wv',
  FALMO: 'FALMO',
  KW: 'kwh5',
  KWNE: 'kwh5ne',
  KW3_RPK: 'kw3_rpk',
  KW_VRE: 'kw',
  KW_VRE2: 'vre2',
  KW_QQ: 'kwsq',
  KW_ZO: 'kwzo',
  KW_PA: 'kwpa',
  KW_RE: 'kwre',
  KW_RE2: 're2',
  KW_JU: 'kwju',
  KW_LI: 'kwli',
  KW_KSDY: 'kwks',
  KW_XYX: 'kwde',
  KW_MO: 'kwmo',
  KW_TO: 'kwto',
  PAV: 'pav',
  RUD1: 'rud1',
  RUD2: 'rud2',
  RUD2_RQ: 'rud2',
  RUD3: 'rud3',
  RUD4: 'rud4',
  RUD5: 'rud5',
  RUD6: 'rud6',
  RUD7: 'rud7',
  RUD8: 'rud8',
  RUD9: 'rud9',
  RUD10: 'rud10',
  RUD11: 'rud11',
  RUD12: 'rud12',
  RUD13: 'rud13',
  RUD14: 'rud14',
  RUD15: 'rud15',
  _5186: '5186',
  WZ: 'wz',
  KRO: 'kro',
  PZ: 'pz',
  DY: 'dy',
  GQ: 'gq',
  BMRX: 'bmrx',
  FPWX: 'fp',
  JU: 'ju',
  RB: 'torvik',
} as const;

const { KW, KWNE, KW3_RPK, KW_VRE, KW_QQ, KW_ZO, KW_PA, KW_RE, KW_JU, KW_LI, KW_KSDY, KW_XYX, KW_MO } = channels;

export const KW_allPlat: readonly string[] = [
  ...[KW, KWNE, KW3_RPK, KW_VRE, KW_QQ, KW_ZO, KW_PA],
  ...[KW_RE, KW_JU, KW_LI, KW_KSDY, KW_XYX, KW_MO],
];
