/*
 * Fits one build to whichever app it finds itself in. `GAME_PLATFORM`, `CHANNEL_ID` and the app id
 * are read when a hook is called, not on loading, and decide the app object, the publisher and the
 * way music is played. Hooks that need nothing more are handed straight to a publisher; those
 * written out here have work of their own besides. The players in `musics` and `quickMusic` are
 * the state kept between calls.
 */
import { features, Global } from '../../core';
import { logics, publishers } from '../adapters';
import { KW_GAME_TYPE, MIN_GAME_TYPE } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { appOf, begin, fontsOf, handOn, onChannel, prepareFiles, publisherBy, wake } from './apps';
import './foodApp';
import { type Music, musicOf } from './music';

/**
 * Taken off their object, these functions are called without `this` and must not need it.
 */
const { KW, KW_KSDY, KW_XYX, RUD11, isApp, isPAVSDK, isDYXYX, isOppoQuickGame } = PlatformManager;

/** The objects of the apps, by the names of their channels. The makers of phones share one. */
const objects = { ks: 'ks', mt: 'mt', dy: 'tt', oppo: 'qg', vivo: 'qg', xiami: 'qg', baidu: 'swan', uc: 'uc' };
/** How the game leaves those that don't call it a mini program. */
const exits: Record<string, string> = { qg: 'exitApplication', swan: 'exit', uc: 'exit' };
const isFood = () => isApp('PAV_MT_APPID');
const onKw = onChannel(KW_KSDY, KW, KW_XYX);

/**
 * The food app and `KW_KSDY` are settled first, as no channel number decides them. Otherwise
 * `CHANNEL_ID` is looked up in the table that belongs to the publisher and its name gives the
 * object: `MIN_GAME_TYPE.xiami` leads to 'qg'. An unknown channel gives an empty name.
 */
function objectName(): string {
  if (isFood()) return objects.mt;
  if (Global.GAME_PLATFORM === KW_KSDY) return objects.ks;
  const channels = Object.entries(onKw() ? KW_GAME_TYPE : MIN_GAME_TYPE);
  const [name] = channels.find(([, id]) => id === Global.CHANNEL_ID) ?? [];
  return objects[name as keyof typeof objects] ?? '';
}

/**
 * `exits` goes by the object, not the channel, so all that share 'qg' leave in the same way.
 */
function leave(): void {
  const name = objectName();
  appOf<Record<string, (request: object) => void>>(name)?.[exits[name] ?? 'exitMiniProgram']({});
}

const quick = () => appOf('qg');
/**
 * Made once, because each entry remembers its player and its latest track. Built anew at each
 * call, `onHide` would have nothing to stop.
 */
const musics: Record<number, Music | undefined> = {
  [MIN_GAME_TYPE.ks]: musicOf({ app: () => appOf('ks'), downloads: true }),
  [MIN_GAME_TYPE.mt]: musicOf({ app: () => appOf('mt'), downloads: true }),
  [MIN_GAME_TYPE.xiami]: musicOf({ app: quick, needsNew: () => true }),
};
const quickMusic = musicOf({ app: quick, keepsPlayer: true });
/**
 * Undefined for other channels; `playMusic` then returns false and the page plays for itself.
 */
const music = () => musics[Global.CHANNEL_ID] ?? (isOppoQuickGame() ? quickMusic : undefined);

const seller = publisherBy([onKw, 'KWLogic'], [isFood, 'MTLogic'], [isPAVSDK, 'PAVLogic']);
const reader = publisherBy([onKw, 'KWLogic'], [onChannel(RUD11), 'PAVLogic']);
/**
 * The lists differ on purpose of each hook: RUD11 reports to `PAVLogic` but shares through
 * `WZLogic`.
 */
const sharer = publisherBy([isFood, 'MTLogic'], [onChannel(KW_KSDY), 'KWLogic'], [onChannel(RUD11), 'WZLogic']);

/** One build for many apps; `CHANNEL_ID` says in which of them it runs. */
logics.miniGame = {
  ...handOn(seller, ['pay']),
  ...handOn(reader, ['reportLogin', 'reportCreate']),
  ...handOn(sharer, ['share', 'onShareAppMessage', 'onShareTimeline']),
  ...handOn(publisherBy([isPAVSDK, 'PAVLogic']), ['pavChatContent']),
  ...handOn(publisherBy([isFood, 'MTLogic']), ['addDesktop']),
  init: () => begin(appOf(objectName())),
  afterEngineInit: () => prepareFiles(),
  loadFont: (url, callback) => Global.CHANNEL_ID === MIN_GAME_TYPE.oppo && fontsOf(quick)(url, callback),
  playMusic: (...args) => music()?.play(...args) ?? false,
  // Pausing keeps the latest track, from which `onShow` resumes.
  onHide: () => music()?.pause(),
  onExitGame: leave,
  exitMiniProgram: leave,

  onShow() {
    wake();
    // The publisher looks here whether the icon asked for by `addDesktop` has appeared meanwhile.
    if (isFood()) publishers.MTLogic?.onShow?.();
    music()?.resume();
  },

  /** A button that leads nowhere would only disappoint. */
  onConnect() {
    if (isDYXYX() && globalThis.showVIP) features.YunyingLogic?.addSpecialData(274, 10302, 'VIP', globalThis.showVIP);
  },

  reportLevelUp() {
    // Not simply handed on, since the video button is dealt with even where no publisher listens.
    reader()?.reportLevelUp?.();
    features.GameMaskPanel?.showBtnVideo();
  },

  reportPowerChange() {
    if (Global.GAME_PLATFORM === KW && Global.CHANNEL_ID === KW_GAME_TYPE.uc) publishers.KWLogic?.reportPowerChange?.();
  },
};
