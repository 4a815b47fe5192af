/*
 * Joins the game to the page that hosts it by entering an adapter in logics.vellumor. Calls go out
 * through optional functions of the global object, so a page that lacks one turns the hook into a
 * no-op. News comes back through listeners that onConnect hands to the page, which turn it into
 * icons, panels and messages to the server. Reports are put together from the role and place
 * helpers at the moment of sending. The flag isListening outlives single connections and keeps
 * most listeners from being entered twice.
 */
import { features, Global, Hero, RoleAttr } from '../../core';
import { HttpRequestManager, Msg, whenLoggedIn, withQuery } from '../../net';
import { logics } from '../adapters';
import { type Answer, refuse } from '../answer';
import { build } from '../build';
import { PlatformManager } from '../PlatformManager';
import { once } from './apps';

type Tell<Value> = (listener: (value: Value) => void) => void;

/**
 * Each level is optional, and a reply that lacks data or pass counts as a refusal.
 */
interface CheckResult {
  data?: { pass?: boolean };
  msg?: string;
}

/** The functions of the publisher's page. Each page has some of them. */
interface Page
  extends Partial<{
    // What the page tells later, and again when it changes.
    getAdultState: Tell<number>;
    getFocusState: Tell<number>;
    showBindPhone: Tell<number>;
    openShare: Tell<boolean>;
    setShareBack: Tell<boolean>;
    showVipService(listener: (status: number, service: { vipText: string }) => void): void;
    showDownloadCLient: Tell<number>;
    isShowVIP: Tell<number>;

    showShare(): void;
    changeAccount(): void;
    showCode(): void;
    vlmReport(record: object): void;
    reportChat(message: { msg: string; cType: number }): void;
    pavChatContent(message: object): void;
    checkContent(text: string, kind: number, answer: (result?: CheckResult) => void): void;
    checkCassovUic(question: object, answer: (message: unknown, code: number) => void): void;
    loginError(): void;
    showAdult(): void;
    bindPhone(answer: (result: { code: number; showMessage?: string; message?: string }) => void): void;
    startMicroDownload(): void;
    getEventMethod(): void;
    openGov(): void;
    playAd(callback: () => void): void;
  }> {}

declare global {
  /** The page's own entry for those who have paid much. */
  var showVIP: (() => void) | undefined;
}

const page = globalThis as unknown as Page;

/** How the service that reads the chat numbers its channels. */
const chatTypes: Record<number, number> = { 1: 2, 3: 4, 4: 5, 5: 3 };

/**
 * Read afresh for each report, as level, power and currency change during play. Login and level-up
 * send all of it, while reportCreate picks three fields.
 */
function role() {
  return {
    srvid: Global.GLOBAL_SERVER_ID,
    rolelevel: Hero.roleBase.lv,
    towerlv: Hero.towerLv,
    rolename: Hero.roleBase.name,
    power: Hero.getAttr(RoleAttr.ZHANDOULI),
    currency: Hero.getAttr(RoleAttr.ZUANSHI),
    cproleid: Global.getAccount(),
  };
}

const place = () => ({ sname: Global.GLOBAL_SERVER_NAME, createroletime: Hero.createTimeTS });

/** Shows or hides an icon of the main screen, as the page says. */
function setIcon(isShown: boolean, panel: number, icon: number, name: string, act?: () => void): void {
  // If YunyingLogic isn't there when the page speaks, the news is dropped and not kept for later.
  if (isShown) features.YunyingLogic?.addSpecialData(panel, icon, name, act);
  else features.YunyingLogic?.delSpecialData(panel);
}

/**
 * It is never set back, so a reconnect doesn't enter the listeners again.
 */
let isListening = false;

/** A second listener would report each share twice. */
function listenToPage(): void {
  if (isListening) return;
  isListening = true;
  // A negative status is passed over; 0 and above go to the panel.
  page.showBindPhone?.(status => {
    if (status >= 0) features.BindPhonePanel?.onShowBindPhone(status);
  });
  page.openShare?.(isOffered => {
    if (!PlatformManager.isKW6152()) setIcon(isOffered, 144, 10304, '每日分享');
  });
  page.setShareBack?.(isDone => {
    if (!isDone) return;
    features.SimpleSharePanel?.close();
    // The panel closes at once, but the message goes through whenLoggedIn. The platform and app
    // ids are read when that callback runs, not when the page reports the share.
    whenLoggedIn(() => Msg.CG_DAILYSHARE_SET(1, Global.GAME_PLATFORM ?? '', Global.GLOBAL_APPID ?? '', 2));
  });
  page.showVipService?.((status, service) => {
    if (build.servesVips) features.VipServicePanel?.onShowVipService(status, service);
  });
  // Else there is nothing to download, nor a reward to take.
  page.showDownloadCLient?.(status => features.MainPanel?.showH5Download(status === 0 || status === 1 ? status : null));
  // Only the value 1 shows the icon; any other takes it away. showVIP is looked up at the tap, so
  // the page may define it after the icon appears.
  page.isShowVIP?.(value => setIcon(value === 1, 274, 274, 'VIP', () => globalThis.showVIP?.()));
}

/**
 * Serves both as the answer to a failed login and as the way out of the game.
 */
const leave = () => page.loginError?.();

logics.vellumor = {
  afterEngineInit() {
    // Having getFocusState marks the pages with the fuller set of functions; onConnect relies on
    // the same sign.
    if (page.getFocusState) PlatformManager.onShowChangeAccount(1);
  },

  onConnect() {
    // Stands outside listenToPage, so the page is asked on each connect and its state is sent over
    // the new connection too. The state is also kept in Global.fcmState.
    page.getAdultState?.(state => {
      Global.fcmState = state;
      Msg.CG_FMC_STATE(state);
    });
    // Pages without it have none of the rest.
    page.getFocusState?.(status => {
      if (status >= 0 && Global.isVey()) features.FocusPanel?.onFocusStateRet(status);
    });
    if (page.getFocusState) listenToPage();
  },

  share: () => page.showShare?.(),
  changeAccount: () => page.changeAccount?.(),
  platORCode: () => page.showCode?.(),
  fcm: () => page.showAdult?.(),
  startH5Download: () => page.startMicroDownload?.(),
  getEventMethod: () => page.getEventMethod?.(),
  openGov: () => page.openGov?.(),
  /** Without it no ads are offered. */
  get playAd() {
    // A getter, so that a caller can test whether the hook exists: it yields undefined when the
    // page has no playAd. A plain method would always look available. The callback goes through
    // once before the page gets it.
    return page.playAd && ((callback: () => void) => page.playAd?.(once(callback)));
  },
  /** Without it the client starts anew by itself. */
  get onLoginError() {
    // Also read afresh at each access, so the hook appears as soon as the page has loginError.
    return page.loginError && leave;
  },
  onExitGame: leave,

  reportEnterCreate: () => page.vlmReport?.({ action: 'enterCreate', createroletime: Hero.createTimeTS }),
  reportLogin: () => page.vlmReport?.({ action: 'enterGame', ...role(), vip: Hero.vipLv, ...place() }),
  reportLevelUp: () => page.vlmReport?.({ action: 'level_up', ...role(), ...place() }),

  reportCreate() {
    // A new role is reported with level 1 and tower level 0 as fixed values, whatever Hero holds.
    // Power and currency are left out.
    const { srvid, rolename, cproleid } = role();
    page.vlmReport?.({ action: 'create_role', srvid, rolelevel: 1, towerlv: 0, rolename, cproleid, ...place() });
  },

  reportChatMessage(text, channel) {
    // Without a report address the page gets the text with the game's own channel number. With
    // one, the page is passed by and a GET request carries the record.
    if (!Global.GLOBAL_REPORT_CHAT) {
      page.reportChat?.({ msg: text, cType: channel });
      return;
    }
    // Channels missing from chatTypes keep their number: channel 3 becomes 4, while channel 2
    // stays 2.
    const report = {
      channel_type: chatTypes[channel] ?? channel,
      account_id: Global.GLOBAL_OPENID,
      role_id: Global.GLOBAL_ACCOUNT,
      server_id: Global.GLOBAL_SERVER_ID,
      level: Hero.roleBase.lv,
      power: Hero.roleBase.zhandouli,
      time: Date.now(),
      body: text,
    };
    HttpRequestManager.send(withQuery(Global.GLOBAL_REPORT_CHAT, report), null, null, null, null, 'get');
  },

  pavChatContent(content) {
    page.pavChatContent?.({
      server_id: Global.GLOBAL_SERVER_ID,
      server_name: Global.GLOBAL_SERVER_NAME,
      content,
      role_id: Global.getAccount(),
      role_name: Hero.roleBase.name,
    });
  },

  /** The page says in its own words why not. */
  pavCheckChatContent(text, answer, kind = 2) {
    // Only a truthy pass lets the text through. A missing result is refused as well, then without
    // a reason from the page.
    page.checkContent?.(text, kind, result => {
      if (result?.data?.pass) answer({ text });
      else refuse(answer, result?.msg);
    });
  },

  checkCassovUic(text, source, answer) {
    const question = { openId: Global.GLOBAL_APPID, group: String(Global.GLOBAL_SERVER_ID), content: text, source };
    // The verdict is the second argument, and only code 1 passes. The message before it is
    // ignored, so judge supplies the wording of a refusal.
    page.checkCassovUic?.(question, (_, code) => judge(code === 1, text, answer));
  },

  bindPhone() {
    page.bindPhone?.(({ code, showMessage, message }) => {
      // With || an empty showMessage gives way to message. Code 0 tells the panel that the phone
      // is bound, and a failure without words shows nothing.
      const why = showMessage || message;
      if (code === 0) features.BindPhonePanel?.onBindPhone(1);
      else if (why) features.toast?.(why);
    });
  },
};

function judge(isFine: boolean, text: string, answer: Answer): void {
  if (isFine) answer({ text });
  else refuse(answer, '内容中包含敏感字符');
}
