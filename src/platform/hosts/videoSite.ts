/*
 * Builds the set of hooks shared by hosts that work like the video site. likeVideoSite takes a
 * function that finds the app and one that finds the publisher, and merges ready-made groups of
 * hooks into one adapter. Publishers are found through small lookups by channel, so a hook can go
 * to a different adapter than its neighbours. The two functions at the end deal with the desktop
 * icon and the sidebar.
 */
import { Global } from '../../core';
import type { Hooks } from '../adapters';
import { PlatformManager } from '../PlatformManager';
import {
  type App,
  addDesktop,
  basics,
  checkDesktop,
  checkEntrance,
  type FindPublisher,
  handOn,
  invitingShare,
  publisherBy,
  reportInvitation,
} from './apps';
import { musicOf } from './music';
import { till } from './till';

/**
 * The predicates are called without their object from here on, so they must not rely on this.
 */
const { isPAVSDK, isRUD14, DURNHOLLOW } = PlatformManager;

export const byPav = publisherBy([isPAVSDK, 'PAVLogic']);
/** One channel has a sidebar, whether or not it sells by the same publisher. */
const bySidebar = publisherBy([isRUD14, 'PAVLogic']);
const byDnh = publisherBy([() => Global.GAME_PLATFORM === DURNHOLLOW, 'DnhLogic']);

/** Several apps offer games what the video site does. */
export function likeVideoSite(app: () => App | undefined, publisher: FindPublisher = byPav) {
  // Later entries win over earlier ones of the same name, so the order matters. The publisher
  // parameter steers till, sharing and the first handOn; basics and pavChatContent stay with byPav
  // even when a caller passes another.
  return {
    ...basics(app, byPav, musicOf({ app, playsOn: true, keepsPlayer: true })),
    ...till({ app, publisher }),
    ...invitingShare(publisher),
    ...handOn(publisher, ['onShareAppMessage', 'reportLogin', 'reportCreate', 'reportLevelUp']),
    ...handOn(byPav, ['pavChatContent']),
    ...handOn(bySidebar, ['showGameRecommend']),
    ...handOn(byDnh, ['onOpenID']),
    sendShare2Php: reportInvitation,

    addDesktop(callback) {
      const isIos = Global.getPlatform() === 1;
      // This calls the imported addDesktop, not the method around it: a method's name isn't in
      // scope inside its own body. Only platform 1 gets a text of its own.
      addDesktop(app(), callback, isIos ? '添加桌面失败,请从桌面入口进入游戏' : undefined);
    },
  } satisfies Partial<Hooks>;
}

export const checkIcon = (app: App | undefined) => checkDesktop(app, ['10002']);

export function lookForRewards(app: App | undefined): void {
  // The icon check is handed over as a callback, so checkEntrance decides when it runs. On other
  // channels neither check is made.
  if (isRUD14()) checkEntrance(bySidebar(), () => checkIcon(app));
}
