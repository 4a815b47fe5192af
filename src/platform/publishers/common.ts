import { Global, Hero, LangManager } from '../../core';
import { type BuyItem, toQuery } from '../../net';
import type { Publisher, ShareMessage } from '../adapters';
import { type Answer, refuse } from '../answer';
import { build } from '../build';
import { NO_REPLY } from '../filterServices';
import { appObjects } from '../ids';
import { priceOf } from '../purchase';

/** What the messaging apps offer, as far as publishers use it. */
interface MessagingHost {
  shareAppMessage(card: ShareMessage): void;
  navigateToMiniProgram(target: { appId: string; path: string; extraData?: object; envVersion?: string; fail?(): void }): void;
  showModal(dialog: {
    title: string;
    content: string;
    showCancel: boolean;
    confirmText: string;
    success(choice: { confirm: boolean }): void;
  }): void;
  previewImage(pictures: { urls: string[]; current: string }): void;
  getSystemInfoSync(): { SDKVersion: string };
}

/** Offers hooks also under the publisher's own names. */
export function nameToo(adapter: Partial<Publisher>, names: Partial<Record<keyof Publisher, keyof Publisher>>): void {
  for (const [name, hook] of Object.entries(names)) Object.assign(adapter, { [name]: adapter[hook] });
}

/** An object that the page brings along. It may come late, so it is looked up at each call. */
export function fromPage<T>(name: string): T | undefined {
  return (globalThis as Record<string, unknown>)[name] as T | undefined;
}

export function messagingHost(): MessagingHost | undefined {
  return fromPage(appObjects[Global.GLOBAL_PF as keyof typeof appObjects] ?? 'wx');
}

/** For what publishers answer only for their own records. */
export function ignore(): void {}

/** Reports are sent and forgotten: a failed one is nothing that a player could mend. */
export function forget(answer: PromiseLike<unknown> | undefined): void {
  answer?.then(ignore, ignore);
}

/** Server and role, as most publishers name them. */
export function names() {
  return {
    server_id: Global.GLOBAL_SERVER_ID,
    server_name: Global.GLOBAL_SERVER_NAME,
    role_id: Global.getAccount(),
    role_name: Hero.roleBase.name,
  };
}

export function camelNames() {
  return {
    serverId: Global.GLOBAL_SERVER_ID,
    serverName: Global.GLOBAL_SERVER_NAME,
    roleId: Global.getAccount(),
    roleName: Hero.roleBase.name,
  };
}

export function inCents(item: BuyItem): number {
  return Math.round(priceOf(item) * 100);
}

/** Bears the account, as many players buy in the same second. */
export function orderNumber(prefix = 'cp'): string {
  const second = Math.floor(Date.now() / 1000) * 1000;
  return `${prefix}_${second}${Global.getAccount()}`;
}

export function regionalOrderNumber(item: BuyItem): string {
  return [Global.getAccount(), Date.now(), item.buyID, Global.GLOBAL_REGION].join('.');
}

/** What the server needs to know whose order it was, and for what. */
export function buyerAndItem(item: BuyItem): string {
  return `${Global.getAccount()}#${item.buyID}`;
}

/** Ends a text check. A publisher that gives no verdict has not allowed the text. */
export function judge(answer: Answer, text: string, isFine: boolean | undefined, why?: string): void {
  if (isFine) answer({ text });
  else refuse(answer, isFine === undefined ? NO_REPLY : why);
}

export function anyOf<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(Math.random() * list.length)];
}

/** Some publishers serve customers in a mini program of their own. */
export function openServiceApp(): void {
  const who = toQuery({ appid: Global.GLOBAL_APPID, game_openid: Global.GLOBAL_ACCOUNT });
  messagingHost()?.navigateToMiniProgram({ appId: build.serviceApp, path: `pages/index/index?${who}` });
}

/** The card of builds that have no others. */
export const plainCard = {
  title: '乘风破浪的战士们，开局就送十连抽！',
  imageUrl: 'images/0.jpg',
};

export function drawCard(): ShareMessage {
  const { titles, pictures } = build.shareCards;
  return {
    title: anyOf(titles) ?? LangManager.getLang(plainCard.title),
    ...(anyOf(pictures) ?? { imageUrl: plainCard.imageUrl }),
    query: Global.getShareQuery(),
  };
}

type Sharing = Pick<Publisher, 'getShareAppMessage' | 'onShareAppMessage' | 'onShareTimeline' | 'share'>;

/** The player shares by a button of the game, or by the menu of the host, which then asks for the card. */
export function sharing(card: () => ShareMessage = drawCard): Sharing {
  return {
    getShareAppMessage: card,
    onShareAppMessage: card,
    onShareTimeline: card,
    share: () => messagingHost()?.shareAppMessage(card()),
  };
}
