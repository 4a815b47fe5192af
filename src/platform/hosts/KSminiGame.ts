/*
 * Builds the hooks for the app found under `appObjects.KSminiGame` from shared parts: the life
 * cycle with music, fonts, payment, and calls passed on to the publisher. The publisher is looked
 * up at each call, and where `isPAVSDK` does not hold, the calls passed on do nothing.
 */
import { features } from '../../core';
import { logics } from '../adapters';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { appOf, basics, fontsOf, handOn, publisherBy } from './apps';
import { musicOf } from './music';
import { till } from './till';

const app = () => appOf(appObjects.KSminiGame);
const publisher = publisherBy([PlatformManager.isPAVSDK, 'PAVLogic']);
/**
 * Just `pay` is taken from the till, so its other hooks do not reach this host.
 */
const { pay } = till({ app, publisher, refuse: () => features.toast?.('ios暂不支持支付'), hasNoService: true });

logics.KSminiGame = {
  ...basics(app, publisher, musicOf({ app, downloads: true })),
  ...handOn(publisher, ['onShareAppMessage', 'onShareTimeline', 'share']),
  ...handOn(publisher, ['reportLogin', 'reportCreate', 'reportLevelUp', 'reportChangeName', 'pavChatContent']),
  ...handOn(publisher, ['requestSubscribeMessage'], [PlatformManager.RUD7]),
  pay,
  loadFont: fontsOf(app),
  soundHost: () => appOf(appObjects.KSminiGame),
};
