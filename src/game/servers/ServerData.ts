import { Global } from '../../core';
import { type HttpRequestInfo, HttpRequestManager, withQuery } from '../../net';
import { LoadingPanel, offerRetry } from '../../ui';
import { features } from '../features';

export const PAGE = 20;

/** A game server, as the entry server describes it, and the lists of them. */
export class ServerData {
  /** New. */
  static readonly STATUS1 = 1;
  /** Busy. */
  static readonly STATUS2 = 2;
  static readonly MAINTENANCE = 3;

  static all: ServerData[] = [];
  /** All in pages, from 1 on, which holds the newest. */
  static index2datas: Record<number, ServerData[]> = {};
  /** Those that the account has played on, the latest first. */
  static last: ServerData[] = [];
  private static query1 = false;
  private static query2 = false;
  private static failed = false;

  id: any;
  sid = 0;
  serverName = '';
  status = 0;
  serverIP = '';
  isNewAccount = 0;
  /** Whether players are let in. */
  isCreaterRole = true;
  channel = '';
  gdt_vid = '';
  weixinadinfo = '';
  privatePolicy = 0;
  directEnter = 0;
  cadpa = 1;
  showNotice: unknown = 0;
  visionReview: any;

  static query(): void {
    if (!LoadingPanel.instance.inStage()) LoadingPanel.instance.open('', '', false, true);
    ServerData.query1 = ServerData.query2 = ServerData.failed = false;
    ask(Global.GLOBAL_ALL_SERVER_LIST, 'all', ServerData.onAllList);
    ask(Global.GLOBAL_LAST_SERVER_LIST, 'last', ServerData.onLastList);
  }

  /** The entry server names the oldest first. */
  static onAllList(_request: HttpRequestInfo, text: string): void {
    const all = ServerData.parse(text);
    const pages = Math.ceil(all.length / PAGE);
    ServerData.all = all;
    ServerData.index2datas = {};
    for (let i = 0; i < pages; i++) ServerData.index2datas[pages - i] = all.slice(i * PAGE, (i + 1) * PAGE).sort(ServerData.cmp);
    ServerData.query1 = true;
    ServerData.callback();
  }

  static onLastList(_request: HttpRequestInfo, text: string): void {
    ServerData.last = ServerData.parse(text);
    ServerData.query2 = true;
    ServerData.callback();
  }

  /** Goes on with the start when both lists are in. */
  static callback(): void {
    if (!ServerData.query1 || !ServerData.query2) return;
    const server = ServerData.failed ? undefined : (ServerData.last[0] ?? newest());
    if (!server) {
      offerRetry(
        Global.GLOBAL_ALL_SERVER_LIST ? '服务器列表加载失败，请检查网络' : '登录地址有误，请从平台重新进入',
        ServerData.query,
      );
      return;
    }
    Global.last0 = server;
    Global.setServerData(server);
    features.GameWorld?.load();
  }

  /** Page 0 is that of the account's own. */
  static getDatas(index: number): ServerData[] {
    return index === 0 ? ServerData.last : ServerData.index2datas[index];
  }

  /** Number of the picture of its status. */
  static getIcon(server: ServerData): number {
    return ServerData.getTitle(server) || 3;
  }

  /** Its status, if that is worth words. */
  static getTitle({ status }: ServerData): number {
    return status === ServerData.STATUS1 || status === ServerData.STATUS2 ? status : 0;
  }

  static cmp(a: ServerData, b: ServerData): number {
    return a.id < b.id ? 1 : a.id > b.id ? -1 : 0;
  }

  static sendLogin2php(serverIndex: number): void {
    const { GLOBAL_LOG_LOGIN, GLOBAL_ACCOUNT: ac, GLOBAL_APPID: appid } = Global;
    if (GLOBAL_LOG_LOGIN) HttpRequestManager.send(withQuery(GLOBAL_LOG_LOGIN, { ac, sid: serverIndex, appid }));
  }

  make(json: any): this {
    this.id = json.id;
    this.sid = Number(json.sid);
    this.serverName = json.name;
    this.status = Number(json.status);
    this.serverIP = json.server;
    this.isNewAccount = Number(json.isNewAccount);
    this.isCreaterRole = Boolean(json.can_create_role);
    this.channel = json.channel;
    this.gdt_vid = json.gdt_vid;
    this.weixinadinfo = json.weixinadinfo;
    this.privatePolicy = Number(json.privatePolicy);
    this.directEnter = Number(json.directEnter);
    this.cadpa = Number(json.cadpa);
    this.showNotice = json.showNotice;
    this.visionReview = json.version_review;
    return this;
  }

  private static parse(text: string): ServerData[] {
    try {
      return JSON.parse(text).map((json: unknown) => new ServerData().make(json));
    } catch {
      ServerData.failed = true;
      return [];
    }
  }
}

/** Where an account begins that has not played yet. */
function newest(): ServerData | undefined {
  const page = ServerData.index2datas[1] ?? [];
  return page.find(server => server.isCreaterRole && server.status !== ServerData.MAINTENANCE) ?? page[0];
}

function ask(address: string, lst: string, receive: typeof ServerData.onAllList): void {
  const { GLOBAL_ACCOUNT: ac, GLOBAL_MINI_GAME_VERSION: v, GAME_PLATFORM: platform, GLOBAL_APPID: appid } = Global;
  const url = withQuery(address, { lst, ac, plt: Global.getPfString(), v, platform, appid });
  // No reply is one that makes no sense.
  HttpRequestManager.send(url, receive, null, request => receive(request, ''));
}

declare global {
  interface Features {
    ServerData: typeof ServerData;
  }
}

features.ServerData = ServerData;
