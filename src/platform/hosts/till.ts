import { features, Global, LangManager } from '../../core';
import { type BuyItem, Msg, whenLoggedIn } from '../../net';
import { type AppSteps, callHost, type Hooks, publishers } from '../adapters';
import { build } from '../build';
import { PlatformManager } from '../PlatformManager';
import { priceOf } from '../purchase';
import { toast } from '../toast';
import { type App, type FindPublisher, once } from './apps';

/** How one app sells. */
interface Till {
  app(): App | undefined;
  publisher: FindPublisher;
  /** Says that nothing is sold on devices whose maker wants his part. */
  refuse?(): void;
  /** Publishers are asked even where there is no app. */
  isAnywhere?: boolean;
  /** Without its own money the app sells nothing. */
  hasNoService?: boolean;
}

type Sale = Pick<AppSteps, 'checkSession' | 'weixinPayAndroid' | 'weixinPayIos' | 'onSessionFail'>;

export const notYetSold = () => toast('充值尚未开放');

/** Purchases: by the publisher, else with the money of the app, else by a talk with those who serve its customers. */
export function till({
  app,
  publisher,
  refuse = notYetSold,
  isAnywhere,
  hasNoService,
}: Till): Pick<Hooks & AppSteps, 'pay' | 'openCustomerService' | keyof Sale> {
  let bought: BuyItem | undefined;
  const serve = () => openService(app(), bought, priceOf);

  function pay(item: BuyItem): void {
    if (!isAnywhere && !app()) return;
    bought = item;
    const adapter = publisher();
    if (adapter?.pay) adapter.pay(item);
    else if (Number(Global.BUY_CODE) === 0) sale.checkSession(item);
    else if (Global.GAME_PLATFORM === PlatformManager.DURNHOLLOW) publishers.DnhLogic?.weixinPayIos?.(item);
    else if (!hasNoService) serve();
  }

  function order(item: BuyItem): void {
    const system = ['android', '', 'windows'][Global.getPlatform()];
    if (system) sale.weixinPayAndroid(item, system);
    else refuse();
  }

  const sale: Sale = {
    checkSession: item => checkSession(app(), () => order(item)),
    weixinPayAndroid: (item, system = 'android') => payByApp(app(), item, system),
    weixinPayIos: refuse,
    onSessionFail,
  };
  return { pay, openCustomerService: serve, ...sale };
}

export function checkSession(app: App | undefined, success: () => void): void {
  app?.checkSession?.({ success: once(success), fail: once(onSessionFail) });
}

/** Whoever is no longer logged in to the app has to start anew. */
function onSessionFail(): void {
  features.Alert?.show(LangManager.getLang('充值失败，登录已过期，请重新登录'), () => callHost('onExitGame'));
}

/** The app counts ten units to the yuan, for one of our games a hundred. */
function payByApp(app: App | undefined, item: BuyItem, platform: string): void {
  const buyQuantity = Math.round(priceOf(item) * (PlatformManager.isWxDnh2() ? 100 : 10));
  const success = once(() => {
    toast('支付成功');
    const { GLOBAL_ACCOUNT = '', GLOBAL_SESSION_KEY = '', GLOBAL_PF = '' } = Global;
    whenLoggedIn(() => Msg.CG_TENCENT_BUY(1, GLOBAL_ACCOUNT, GLOBAL_SESSION_KEY, GLOBAL_PF, buyQuantity, item.buyID));
  });
  app?.requestMidasPayment?.({
    mode: 'game',
    env: 0,
    offerId: Global.GLOBAL_MI_OFFER_ID ?? '',
    currencyType: 'CNY',
    platform,
    buyQuantity,
    zoneId: '1',
    success,
  });
}

/** The player talks to somebody, who sees on a card what he wants to buy. */
export function openService(
  app: App | undefined,
  item: BuyItem | undefined,
  priceOnCard: (item: BuyItem) => number,
  priceInTitle: number | '' = item ? priceOnCard(item) : '',
): void {
  if (!item) return;
  const { GLOBAL_SERVER_ID, GLOBAL_ACCOUNT } = Global;
  const card = [GLOBAL_SERVER_ID, GLOBAL_ACCOUNT, item.buyID, item.name, priceOnCard(item), GLOBAL_ACCOUNT].join('$');
  app?.openCustomerServiceConversation?.({
    sessionFrom: card,
    showMessageCard: true,
    sendMessageTitle: LangManager.getLang('充值') + priceInTitle,
    sendMessagePath: `pages/main/main?DNHMESSAGEPARAM=${card}`,
    sendMessageImg: build.serviceCard,
  });
}
