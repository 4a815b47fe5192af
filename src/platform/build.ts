import type { Global } from '../core';

/** What the hosts and publishers gave to single builds of ours. */
export type AppName =
  | ('PAV_WXAPPID_2' | 'RUD8_WXAPPID_1' | 'RUD8_WXAPPID_2' | 'RUD8_WXAPPID_3' | 'ZV_APPID_PWX' | 'ZV_APPID_TRBN' | 'PA_APPID_QZ')
  | ('DNH2_APP_ID' | 'DNH3_APP_ID' | 'DNH4_APP_ID' | 'DNH5_APP_ID' | 'DNHXX_APP_ID' | 'VJ2_APP_ID')
  | ('PAV_MT_APPID' | 'PAV_ALIPAY_APPID' | 'MOFE' | 'RUD11_APPID');

/** What only the build itself knows, and no id tells. */
export const traits = [
  ...(['isOppoQuickGame', 'isFr', 'isDorn7', 'isCassov', 'isKW6152', 'isKWUC', 'isKWHuaWei', 'isKW58', 'isKWKS'] as const),
  ...(['isPAVSDK', 'isDYXYX', 'isNeedCheckChat', 'isCheckCassovContent', 'checkChargeIos', 'isIosTest'] as const),
];
export type Trait = (typeof traits)[number];

interface NativeChannel {
  serverUrl: string;
  /** For Android, and for iOS if that differs. {1} to {4} stand for the player's `gid`, `appid`, `access_token` and `version`. */
  authUrl: [string, string?];
}

/** The settings of one build of the client. */
export interface Build {
  /** Start values of `Global`. */
  global: Partial<Omit<typeof Global, 'prototype'>>;
  /** Origins that a page's `host` may name as its entry server, besides the page's own. */
  entryHosts: string[];
  appIds: Partial<Record<AppName, string>>;
  /** The picture on the card that shows those who serve customers what a player wants to buy. */
  serviceCard: string;
  /** What the app makes of videos that players share. */
  videoTemplate: string;
  /** Opens the game from the desktop. The game's id in the app follows. */
  shortcutLink: string;
  /** The publisher's page offers a service of its own to those who have paid much. */
  servesVips: boolean;
  /** The publishers of the native shell, by `GAME_PLATFORM`: their entry servers, and the paths that check a login there. */
  nativeChannels: Record<string, NativeChannel | undefined>;
  /** What the law has the channel say on the server screen, in place of the usual advice. */
  legalText: string;
  /** How players reach the support of a publisher, told where they report faults. */
  supportContact: string;
  /** The word filters on servers of others. What signs the requests is sent in none, but stands in the built client. */
  wordFilters: {
    chatFilter6152?: { address: string; app: string; secret: string };
    chatFilterDorn7?: { address: string };
    chatFilterVJ?: { address: string };
    /** For comments on heroes, on the hosts of mini games. `game` and `sign` were given by the service. */
    commentFilter?: { address: string; game: string; sign: string };
  };
  /** What players see who are sent the game. One title and one picture are drawn each time. */
  shareCards: { titles: string[]; pictures: { imageUrl: string; imageUrlId?: string }[] };
  /** The mini program in which the publisher serves customers. */
  serviceApp: string;
  /** The messages that players are asked to subscribe to. */
  messageTemplates: string[];
  /** The place of the advertisements that are rewarded. */
  rewardedAd: string;
  /** The service of the publisher that sells in mini programs of its own. `signing` signs the reports of logins. */
  durnhollow?: {
    address: string;
    signing: string;
    /** The mini game that is told of shared cards which players have followed. */
    clickApp: string;
    payId: string;
    /** In place of `payId`, for single apps. */
    payIds: Partial<Record<AppName, string>>;
  };
  /** The traits that this build has. */
  traits: Trait[];
  /** Devices, as `getPlatform` of `Global` numbers them, on which purchases are offered whatever the server says. */
  alwaysCharging: number[];
  /** The packs of the first seven days have a screen of their own look. */
  hasSecondDayPacks: boolean;
}

/** Put here by the build (see vite.config.ts). */
declare const BUILD: Partial<Build> | undefined;

export const build: Build = {
  global: {},
  entryHosts: [],
  appIds: {},
  serviceCard: '',
  videoTemplate: '',
  shortcutLink: '',
  servesVips: false,
  nativeChannels: {},
  legalText: '',
  supportContact: '',
  wordFilters: {},
  shareCards: { titles: [], pictures: [] },
  serviceApp: '',
  messageTemplates: [],
  rewardedAd: '',
  traits: [],
  alwaysCharging: [],
  hasSecondDayPacks: false,
  ...(typeof BUILD === 'undefined' ? {} : BUILD),
};
