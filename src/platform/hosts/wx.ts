/*
 * Enters the adapter for the wx host in logics.wx. It merges common hooks with those handed on to
 * a publisher, which is looked up by channel or predicate, and then adds its own methods. On
 * connecting it puts up customer service and club icons for certain builds. Leaving the game and
 * customer service go to the publisher's adapter, and leaving falls back on the common hooks.
 */
import { features, Global } from '../../core';
import { stage } from '../../engine';
import { logics, publishers } from '../adapters';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { appOf, basics, fontsOf, handOn, invitingShare, onChannel, prepareFiles, publisherBy, reportInvitation } from './apps';
import { musicOf } from './music';
import { till } from './till';

declare global {
  interface Features {
    WxminiLogic: { setClipBoard(text: string): void };
  }

  // The start page of the game may have a button for its club.
  var showClup: ((x: number, y: number, size: number) => void) | undefined;
  var hideClup: (() => void) | undefined;
}

const { DURNHOLLOW, SELVORN, RB, VJ, HADRICK, CORVENNA, TRESSOM, GQ, BMRX, FPWX } = PlatformManager;
const { KW_VRE, KW_RE, KW_PA, KW_MO, KW_TO, KW_RE2, KW_VRE2, RUD7 } = PlatformManager;
const { isPAVSDK, iswx5186, isWz, isRUD2RQ, isRUD7, isRUD8, isRB } = PlatformManager;

/**
 * Looked up at each call, so nothing here holds on to an app object from load time.
 */
const app = () => appOf(appObjects.wx);
const music = musicOf({ app, playsOn: true, keepsPlayer: true });
/**
 * Each row pairs a test with the name of an adapter in publishers. Seven KW channels share
 * KWLogic.
 */
const publisher = publisherBy(
  [onChannel(DURNHOLLOW), 'DnhLogic'],
  [onChannel(SELVORN), 'ZvLogic'],
  [onChannel(RB), 'RBLogic'],
  [onChannel(VJ), 'VJLogic'],
  [onChannel(HADRICK), 'HadrickLogic'],
  [onChannel(CORVENNA), 'CorvennaLogic'],
  [onChannel(TRESSOM), 'TressomLogic'],
  [onChannel(KW_VRE, KW_RE, KW_PA, KW_MO, KW_TO, KW_RE2, KW_VRE2), 'KWLogic'],
  [isPAVSDK, 'PAVLogic'],
  [onChannel(GQ), 'GQLogic'],
  [onChannel(BMRX), 'BmrLogic'],
  [onChannel(FPWX), 'FpLogic'],
  [iswx5186, 'belk_5186Logic'],
  [isWz, 'WZLogic'],
  [isRUD2RQ, 'RQLogic'],
);
/**
 * Kept under a name because exit still needs the common onExitGame after logics.wx has replaced
 * it.
 */
const leave = basics(app, publisher, music);
const serve = () => publisher()?.platCustomerService?.();

function exit(): void {
  const adapter = publisher();
  // The fallback must be leave.onExitGame: calling the hook in logics.wx would lead back into exit
  // without end.
  if (adapter?.onExitGame) adapter.onExitGame();
  else leave.onExitGame();
}

// The spreads come first so that the methods written out below win over hooks of the same name. A
// third argument of handOn lists channels.
logics.wx = {
  ...leave,
  ...till({ app, publisher }),
  ...invitingShare(publisher),
  ...handOn(publisher, ['onOpenID', 'onShareAppMessage', 'reportLogin', 'reportCreate', 'reportLevelUp', 'pavChatContent']),
  ...handOn(publisher, ['reportChangeName', 'reportLoading']),
  ...handOn(publisher, ['platORCode'], [SELVORN, VJ, GQ]),
  ...handOn(publisher, ['miniGameToH5'], [VJ, GQ, KW_RE]),
  ...handOn(publisher, ['getPhoneCode', 'bindPhoneWithYzm'], [VJ, KW_VRE, RUD7]),
  ...handOn(publisher, ['isBindPhone', 'requestSubscribeMessage'], [RUD7]),
  sendShare2Php: reportInvitation,
  loadFont: fontsOf(app),
  hostSystem: () => app()?.getSystemInfoSync?.().platform,
  errorHook() {
    const host = app();
    // Gives undefined when the app has no onError, so a caller can tell that there is nothing to
    // hook. The wrapper calls through host, which keeps it as this.
    return host?.onError && (listener => host.onError?.(listener));
  },

  /** One build draws lots between two pictures each time it is asked. */
  afterEngineInit: () =>
    prepareFiles(picture => (isRUD8() ? [`assets/image/rud8_${picture.includes('rud8_1') ? 2 : 1}.jpg`] : [])),

  onConnect() {
    const icons = features.YunyingLogic;
    // RUD8 is tested first, so a build that passes both tests gets only icon 146.
    if (isRUD8()) icons?.addSpecialData(146, 1000001, '客服', serve);
    else if (isPAVSDK()) icons?.addSpecialData(145, 1000000, '客服', serve);
    // Each new connection comes here: the dot of an icon that was tapped stays out.
    if ((!isRUD7() && !isRUD8()) || icons?.getSpecialData(519)) return;
    icons?.addSpecialData(519, 1000002, '游戏圈');
    icons?.updateRed(519, 1);
  },

  onExitGame: exit,
  exitMiniGame: exit,
  platCustomerService: serve,

  checkContent(text, answer) {
    if (isRB()) publishers.RBLogic?.checkContent?.(text, answer);
  },

  showClub() {
    // Place and size are given in stage units and scaled to browser pixels. With a stage 750 wide
    // in a browser 375 wide, scale is 0.5 and the button lands at 260, 335 with size 40.
    const scale = stage.browserWidth / Global.STAGE_WIGTH;
    globalThis.showClup?.(520 * scale, 670 * scale, 80 * scale);
  },

  hideClup: () => globalThis.hideClup?.(),
};

features.WxminiLogic = { setClipBoard: data => app()?.setClipboardData?.({ data }) };
