/*
 * Connects the game with the native shell around its page, through a bridge that takes a method
 * name and at most one text. `create` has to come first, then `initGame`, which learns the
 * channel, and then `login`, which needs that channel to find its server. After that the hooks in
 * `shell` and the functions in `services` send orders, reports and counts, mostly as JSON. Without
 * a bridge, calls to the shell do nothing.
 */
import { features, Global, Hero, RoleAttr } from '../../core';
import { HttpRequestManager } from '../../net';
import { type Hooks, logics } from '../adapters';
import { build } from '../build';
import { type NativeLogin, native } from '../native';
import { PlatformManager } from '../PlatformManager';
import { priceOf } from '../purchase';

interface Bridge {
  call(method: string, argument?: string): string;
}

declare global {
  /** The classes that the native shell offers to its page. */
  var nativeClasses: { create(name: string): Bridge } | undefined;

  interface Features {
    SdkBridge: typeof SdkBridge & typeof services;
  }
}

/** Where the state tells who runs a site. */
const REGISTER = 'https://beian.miit.gov.cn/';

/**
 * Stays undefined until `create` runs, and after it on a page without `nativeClasses`.
 */
let bridge: Bridge | undefined;

/** iOS ends the names of its methods with a colon. An empty text is an argument too. */
function call(method: string, argument?: string): string | undefined {
  const name = SdkBridge.isIos ? `${method}:` : method;
  return argument === undefined ? bridge?.call(name) : bridge?.call(name, argument);
}

const tell = (method: string, record: object) => void call(method, JSON.stringify(record));

const SdkBridge: NonNullable<typeof native.SdkBridge> = {
  isIos: false,
  PLATFORM_CONFIG: build.nativeChannels,

  // A getter, because `create` sets the bridge later; a plain property would keep the undefined of
  // loading time.
  get bridge() {
    return bridge;
  },

  create(isIos) {
    // Set before any call, as `call` forms the names of methods from it.
    SdkBridge.isIos = isIos;
    const { nativeClasses } = globalThis;
    bridge = nativeClasses?.create(isIos ? 'GameBridge' : 'game.shell.GameBridge');
    if (!bridge) console.warn('SdkBridge init method only used by native!!');
  },

  initGame() {
    SdkBridge.log('initGame:::');
    // An empty answer and a missing bridge both lead to `WZ`.
    Global.GAME_PLATFORM = call('initedGameEngine', '') || PlatformManager.WZ;
  },

  log: text => void call('log', text),

  login(start, callback) {
    const channel = build.nativeChannels[Global.GAME_PLATFORM ?? ''];
    // The record holds the player's token, which is no matter for a log.
    SdkBridge.log(`sdklogin:::${start.channel_num}`);
    // A channel without an entry ends the login quietly: nothing is sent and the callback never
    // runs.
    if (!channel) return;
    // The order is fixed by the addresses: {1} is the first value and {4} the last.
    const values = [start.gid, start.appid, start.access_token, Global.GLOBAL_MINI_GAME_VERSION];
    const [android, ios] = channel.authUrl;
    // On iOS the first address serves too if there is no second.
    const path = (SdkBridge.isIos && ios) || android;
    // {3} takes `values[2]`. Encoding keeps a `&` in a token from starting another parameter, and
    // a missing value leaves an empty text rather than 'undefined'.
    const address = path.replace(/\{(\d+)\}/g, (_, nth) => encodeURIComponent(values[nth - 1] || ''));
    HttpRequestManager.send(channel.serverUrl + address, (_, text) => {
      let reply: (NativeLogin & { result: unknown }) | null;
      try {
        // An empty reply becomes null and counts as a refusal below. Text that is not JSON ends
        // here, with neither logout nor callback.
        reply = JSON.parse(text || 'null');
      } catch {
        return;
      }
      // Strict on purpose of the type: '0' as a text, or no result at all, logs the player out.
      if (reply?.result !== 0) {
        services.logout(1);
        return;
      }
      SdkBridge.log('sdklogin success::');
      // The game receives the reply before the shell hears that the login has started.
      callback(reply);
      call('startLogin', start.channel_num);
    });
  },
};

const countGoods = (event: string) => (price: number, content_id: string, currency: string, quantity: number) =>
  tell(event, { price, content_id, currency, quantity });
/**
 * The event sent need not match the property: `event_Role_vipLevelUp` sends 'event_vip_achieved'.
 */
const countRecord = (event: string) => (about: object) => tell(event, about);
const count = (event: string) => () => tell(event, {});

/** What single publishers want of the shell besides: to count what players do, to end accounts, to sell in a store. */
const services = {
  // A refused login passes 1; without an argument the shell gets '0'.
  logout: (code = 0) => void call('logout', String(code)),
  deleteAccount: () => void call('deleteAccount'),
  cancleAccount: () => void call('cancleAccount'),
  sdkPay: (order: Record<'sku' | 'customer' | 'serverId' | 'addition' | 'level' | 'cmd', string | number>) =>
    tell('sdkPay', order),

  event_purchase: countGoods('event_purchase'),
  event_add_to_cart: countGoods('event_add_to_cart'),
  event_add_to_wishlist: countGoods('event_add_to_wishlist'),
  event_start_trial: (price: number, currency: string) => tell('event_start_trial', { price, currency }),
  event_custom: (name: string, value: string | number) => tell('event_custom', { name, value }),
  event_login: countRecord('event_login'),
  event_complete_registration: countRecord('event_complete_registration'),
  event_Role_vipLevelUp: countRecord('event_vip_achieved'),
  event_level_achieved: countRecord('event_level_achieved'),
  event_tutorial_completion: count('event_tutorial_completion'),
  event_achievement_unlocked: count('event_achievement_unlocked'),
  event_add_payment_info: count('event_add_payment_info'),
};

/**
 * The hooks differ only in `action`; the rest is read from the game at the moment of the report.
 */
function report(action: string): void {
  tell('uploadRole', {
    action,
    srvid: Global.GLOBAL_SERVER_ID,
    srvidname: Global.GLOBAL_SERVER_NAME,
    roleid: Global.getAccount(),
    rolename: Hero.roleBase.name,
    createroletime: Hero.createTimeTS,
    rolelevel: Hero.roleBase.lv,
    vip: Hero.vipLv,
    balance: Hero.getAttr(RoleAttr.ZUANSHI),
  });
}

const shell: Partial<Hooks> = {
  reportCreate: () => report('create_role'),
  reportLevelUp: () => report('level_up'),
  reportLogin: () => report('enterGame'),
  // The empty text makes this a call with an argument, unlike `changeAccount`, which has none.
  fcm: () => void call('realName', ''),
  changeAccount: () => void call('changeAccount'),
  versionInfo: () => tell('event', { event: 'openUrl', data: { url: REGISTER } }),

  pay(item) {
    // Milliseconds cut to the whole second: 1700000012345 becomes 1700000012000.
    const second = Math.floor(Date.now() / 1000) * 1000;
    tell('pay', {
      price: priceOf(item),
      order_id: [Global.getAccount(), second, item.buyID, Global.GLOBAL_REGION].join('.'),
      srvid: Global.GLOBAL_SERVER_ID,
      srvidname: Global.GLOBAL_SERVER_NAME,
      roleid: Global.getAccount(),
      rolename: Hero.roleBase.name,
      rolelevel: Hero.roleBase.lv,
      goods_id: item.buyID,
      subject: item.name,
    });
  },
};

native.SdkBridge = SdkBridge;
// `Object.assign` extends and returns the same object, so `native` and `features` share one bridge
// and its `isIos`.
features.SdkBridge = Object.assign(SdkBridge, services);
logics.ios = shell;
// One set of hooks serves both systems, since `call` alone adapts the names.
logics.android = shell;
