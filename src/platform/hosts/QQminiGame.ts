/*
 * Connects the game to the app found under `appObjects.QQminiGame`, where the kind of build
 * decides who acts. With `isRUD11` the publisher handles payment, sharing and level reports; with
 * `isKWSQ` these do nothing; otherwise this code does them itself. Its own purchases go from a
 * session check to an order at the entry server, and from there to the app's payment.
 */
import { Global, Hero, RoleAttr } from '../../core';
import { type BuyItem, Msg, whenLoggedIn } from '../../net';
import { logics } from '../adapters';
import { askEntry } from '../askEntry';
import { appObjects } from '../ids';
import { PlatformManager } from '../PlatformManager';
import { plainCard } from '../publishers/common';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { type App, appOf, basics, fontsOf, handOn, once, publisherBy, reportInvitation } from './apps';
import { musicOf } from './music';
import { checkSession, notYetSold, openService } from './till';

interface OwnCalls {
  setUserCloudStorage?(values: { KVDataList: { key: string; value: string }[] }): void;
  subscribeAppMsg?(request: { subscribe: boolean }): void;
}

const { isRUD11, isKWSQ } = PlatformManager;

const app = () => appOf<App & OwnCalls>(appObjects.QQminiGame);
const publisher = publisherBy([isRUD11, 'PAVLogic']);
/**
 * Ten gold for one unit of price, rounded to a whole number: a price of 6 gives 60, and 0.99 gives
 * 9.9 and so 10.
 */
const goldOf = (item: BuyItem) => Math.round(priceOf(item) * 10);
/**
 * Made afresh for each share, so that the query fits the player's state at that moment.
 */
const card = () => ({ ...plainCard, query: Global.getShareQuery() });
/**
 * The item last asked for in `pay`, kept for `openCustomerService`; undefined until then.
 */
let bought: BuyItem | undefined;

/** What this app calls itself on the phones where one player serves for all tracks. */
const isIos = () =>
  app()
    ?.getSystemInfoSync?.()
    .system.replace(/[^a-z]/gi, '') === 'ios';

/** The entry server makes the order; the app pays for it. */
function order(item: BuyItem): void {
  const body = {
    openid: Global.GLOBAL_OPENID,
    session_key: Global.GLOBAL_SESSION_KEY,
    good_num: 1,
    sid: Global.GLOBAL_SERVER_ID,
    cost: priceOf(item),
    goods_id: String(item.buyID),
    gold: goldOf(item),
  };
  // The app is told the gold that the server's reply names, not the amount sent in `body`. Without
  // a sound reply no payment opens.
  askEntry('game/sqPrepay.php', { body, method: 'post' }, ({ prepayId, gold }) => {
    app()?.requestMidasPayment?.({
      prepayId,
      starCurrency: Number.parseInt(gold, 10),
      success: once(() => toast('充值成功')),
      fail: once(() => toast('充值失败')),
    });
  });
}

logics.QQminiGame = {
  ...basics(app, publisher, musicOf({ app, needsNew: () => !isIos() })),
  ...handOn(publisher, ['reportLogin', 'reportCreate', 'pavChatContent']),
  loadFont: fontsOf(app),
  sendShare2Php: reportInvitation,
  openCustomerService: () => openService(app(), bought, goldOf, ''),
  subscribeAppMsg: subscribe => app()?.subscribeAppMsg?.({ subscribe }),

  /** One publisher of this app sells nothing, and has nothing shared. */
  pay(item) {
    if (!app()) return;
    // Remembered before the build and the device are looked at, so customer service knows the item
    // even when no order follows.
    bought = item;
    // After the session check, platform 1 gets `notYetSold` and the other devices get an order.
    if (isRUD11()) publisher()?.pay?.(item);
    else if (!isKWSQ()) checkSession(app(), () => (Global.getPlatform() === 1 ? notYetSold() : order(item)));
  },

  onShareAppMessage() {
    if (isKWSQ()) return {};
    return isRUD11() ? (publisher()?.onShareAppMessage?.() ?? {}) : card();
  },

  share() {
    if (isRUD11()) publisher()?.share?.();
    // The publisher's own share has already run above, so going on would show a second card.
    if (isRUD11() || isKWSQ()) return;
    // A card that was not sent earns nothing.
    const success = once(() => {
      // The messages wait until the player is logged in, while the toast below appears at once.
      whenLoggedIn(() => {
        Msg.CG_SHARE_PLATFORM_FIRST_INVATE();
        Msg.CG_DAILYSHARE_SET(1, Global.GAME_PLATFORM ?? '', Global.GLOBAL_APPID ?? '', 1);
      });
      toast('分享成功，快让你的好友点击来帮助你吧');
    });
    app()?.shareAppMessage?.({ ...card(), success });
  },

  /** Friends see who has come how far. */
  reportLevelUp() {
    const level = Hero.getAttr(RoleAttr.LEVEL);
    // A level of 0 is not stored. The value goes out as a string, so level 35 becomes "35".
    if (isRUD11()) publisher()?.reportLevelUp?.();
    else if (!isKWSQ() && level > 0) app()?.setUserCloudStorage?.({ KVDataList: [{ key: 'level', value: String(level) }] });
  },
};
