/*
 * Registers itself as a publisher, `MTLogic`, rather than as a host, so a host has to pick it for
 * its hooks to run. A purchase goes from a session check through a device and version check to an
 * order at the entry server, whose reply opens the app's payment. Adding the desktop icon may end
 * in two ways, by the app's own answer or by a query when the player returns, and `waiting` links
 * the two.
 */
import { features, Global, Utils } from '../../core';
import type { BuyItem } from '../../net';
import { publishers } from '../adapters';
import { askEntry } from '../askEntry';
import { build } from '../build';
import { drawCard } from '../publishers/common';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { type App, addDesktop, appOf, once } from './apps';
import { checkSession } from './till';

interface Shortcuts {
  queryShortcut?(request: { success(answer: { exist?: boolean }): void; fail(): void }): void;
}

const app = () => appOf<App & Shortcuts>('mt');
const gameId = () => String(Global.SDK_CONF?.mgcIds?.[0] ?? '');
/**
 * Adding and querying share this description, so that the query asks about the same icon that was
 * added.
 */
const shortcut = () => ({ id: `${gameId()}_1`, label: 'Brindlemark', target: build.shortcutLink + gameId() });

/** Older apps on these devices cannot pay. */
const PAYS_SINCE = '12.18.200';
/**
 * The numbers that `getPlatform` gives; 2 is skipped here and cannot pay below.
 */
const [ANDROID, IOS, , MAC] = [0, 1, 2, 3];

/** The player was sent to the settings of the phone; what he did there shows when he is back. */
let waiting: (() => void) | undefined;

function order(item: BuyItem): void {
  const values = {
    open_id: Global.GLOBAL_OPENID,
    roleId: Global.getAccount(),
    buyId: item.buyID,
    money: priceOf(item),
    name: item.name,
    sid: Global.GLOBAL_SERVER_ID,
  };
  // Two failures differ here: a reply with another code shows a toast, while no sound reply ends
  // silently.
  askEntry('mt/getOrderInfo.php', { values }, reply => {
    if (reply.code !== 200) {
      features.toast?.('获取订单失败');
      return;
    }
    app()?.requestMidasPayment?.({
      mgcId: gameId(),
      appId: Global.GLOBAL_APPID,
      accessToken: Global.SDK_CONF?.accessToken,
      productId: reply.mt_buy_id,
      productName: item.name,
      productDesc: item.desc,
      bizOrderNo: reply.order,
      needRefresh: 1,
      success: once(() => toast('支付成功')),
    });
  });
}

/** The app that brings meals has games of many kinds; ours has its own way to pay and to be found again there. */
publishers.MTLogic = {
  onShareAppMessage: drawCard,
  onShareTimeline: drawCard,
  // The object `wx` comes first if the page has one, and this app's own object is the fallback.
  share: () => (appOf('wx') ?? app())?.shareAppMessage?.(drawCard()),
  // Passes each text unchanged; the count of 0 says that no words were replaced.
  checkWords: (text, answer) => answer({ text, count: 0 }),
  onExitGame: () => app()?.exitMiniProgram?.({}),

  pay(item) {
    checkSession(app(), () => {
      const device = Global.getPlatform();
      // Android orders at any version, iOS and Mac need `PAYS_SINCE` or later, and other devices
      // do nothing.
      if (device === ANDROID) order(item);
      else if (device !== IOS && device !== MAC) return;
      else if (Utils.compareVersion(app()?.getSystemInfoSync?.().SDKVersion ?? '', PAYS_SINCE) >= 0) order(item);
      else features.toast?.('美团版本过低');
    });
  },

  addDesktop(callback) {
    // The app's answer and the query in `onShow` may both report the icon; wrapped once, the
    // callback still runs a single time.
    const done = once(callback);
    waiting = done;
    const settle = () => {
      // Clears just its own request: if the player has asked again meanwhile, the newer one keeps
      // waiting.
      if (waiting === done) waiting = undefined;
    };
    const about = { ...shortcut(), icon: `${Global.GLOBAL_RESOURCE_HOST}assets/image/pav_mt_icon.png` };
    // Success settles before it calls back, and failure settles before the toast, so a later
    // return does not query again. The `undefined` keeps the default toast text.
    addDesktop(app(), () => [settle(), done()], undefined, about, settle);
  },

  onShow() {
    // Held in a constant because the answer comes later, when `waiting` may already belong to
    // another request.
    const done = waiting;
    if (!done) return;
    const settle = () => {
      if (waiting === done) waiting = undefined;
    };
    app()?.queryShortcut?.({
      ...shortcut(),
      success({ exist }) {
        settle();
        // If the icon is still missing, the wait ends without a callback or a toast.
        if (exist) done();
      },
      fail: settle,
    });
  },
};
