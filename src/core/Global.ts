import { Sprite, type Stage, setDefaultFont, stage } from '../engine';
import { device } from './device';
import { features } from './features';

/** A server of the entry server's lists. */
interface ServerEntry {
  id: number;
  sid: number;
  serverName: string;
  serverIP: string;
  [field: string]: any;
}

/** The client's run-time state: stage and layers, clock, login, server, host and build. */
export class Global {
  // Stage and layers.
  static readonly STAGE_WIGTH = 720;
  static readonly STAGE_HEIGHT = 1280;
  static readonly STAGE_MAX_WIGTH = 720;
  static readonly STAGE_MAX_HEIGHT = 1680;
  static SIGHT_HEIGHT = 1280;
  static readonly SIGHT_MASK = new Sprite();
  static readonly shakeLayer = new Sprite();
  static readonly mapLayer = new Sprite();
  static readonly unitLayer = new Sprite();
  static readonly unitMiddleLayer = new Sprite();
  static readonly unitTopLayer = new Sprite();
  static readonly uiBottomLayer = new Sprite();
  static readonly uiLayer = new Sprite();
  static readonly topuiLayer = new Sprite();
  static readonly dialogLayer = new Sprite();
  static readonly broadcastLayer = new Sprite();
  static readonly maskLayer = new Sprite();

  // Clock and speeds.
  /** Wall-clock time of the current frame, ms. */
  static now = Date.now();
  static playSpeed = 1;
  static XYX_STARTTIME = 0;
  /** Seconds after which the mini-game hub lets the player skip into the game. */
  static XYX_DELAYTIME = 60;

  // Login and server.
  static GLOBAL_IP = '';
  static GLOBAL_SERVER_ID = 0;
  static GLOBAL_SERVER_INDEX = 0;
  static GLOBAL_SERVER_NAME = '';
  static serverData: ServerEntry | undefined;
  static last0: ServerEntry | undefined;
  static isTest = 0;
  static GLOBAL_ACCOUNT: string | undefined = '';
  static GLOBAL_OPENID: string | undefined;
  static GLOBAL_SESSION_KEY: string | undefined;
  static GLOBAL_TIMESTAMP: string | undefined;
  static GLOBAL_AUTHKEY: string | undefined;
  static GLOBAL_USER_IP: string | undefined;
  static GLOBAL_LANG = 'cn';
  static GLOBAL_REGION = 'CN';
  static GLOBAL_PRIVATE_POLICY = 0;
  static GLOBAL_VERSION_REVIEW = 0;
  static GLOBAL_DIRECT_ENTER = 0;
  static GLOBAL_AGE_NOTICE = 0;
  static GLOBAL_CHANNELID: string | undefined;
  static GLOBAL_GDT_VID: string | undefined;
  static GLOBAL_WEIXINADINFO: string | undefined;
  static GLOBAL_PLATID: string | undefined;
  static GLOBAL_AID: string | undefined;
  static GLOBAL_USER_OLDER = false;
  static GLOBAL_ISNEW = 0;
  static GLOBAL_VERSION = '';
  static version: any;
  static GLOBAL_MINI_GAME_VERSION: number | string = 1;

  // Addresses of the entry server and other services; empty: none.
  static GLOBAL_ENTRY_DOMAIN = '';
  static GLOBAL_LOG_LOGIN = '';
  static GLOBAL_ALL_SERVER_LIST = '';
  static GLOBAL_LAST_SERVER_LIST = '';
  static GLOBAL_NOTICE_QUERY = '';
  static GLOBAL_AGE_QUERY = '';
  static GLOBAL_USRE_AGGREMENT = '';
  static GLOBAL_RESOURCE_HOST = '';
  static GLOBAL_HERO_COMMENT = '';
  static GLOBAL_PAY_NOTIFY = '';
  static GLOBAL_REPORT_CHAT = '';

  // Host and channel.
  static GLOBAL_PLATEFORM = false;
  static GLOBAL_PF: string | undefined;
  static GAME_PLATFORM: string | undefined;
  static CHANNEL_ID = 0;
  static GLOBAL_APPID: string | undefined;
  static GLOBAL_PFKEY: string | undefined;
  static GLOBAL_ZONEID: string | undefined;
  static SDK_CONF: any;
  static PF_CHANNELID: string | undefined;
  static VJ_UID: string | undefined;
  static BUY_CODE: string | undefined;
  static GLOBAL_MI_OFFER_ID: string | undefined;
  static MIDDLE_LOGIN_PARAM: string | undefined;
  static ownerOpenID: string | undefined;
  static ownerShareSid: string | undefined;
  static ownerMaterialID: string | undefined;
  static num2pf: Record<number, string> = { 0: 'android', 1: 'ios', 2: 'pc', 3: 'mac' };
  /** The mini game of the build; -1 is none. */
  static SMALL_GAME_ID = -1;

  // Edition, style and fonts.
  static EDITION = 1;
  static HALL_STYLE = 0;
  static FR = 0;
  static font = 'NotoSerifSC';
  static wordFont = 'NotoSerifSC';
  static wordFont2 = 'NotoSerifSC';
  /** Text colours by rarity, which begins at 1: on paper, and on dark ground. */
  static color = ['#6f685c', '#6f685c', '#35702d', '#23548f', '#7a3fa8', '#b35c0c', '#b3261e', '#a8690a'];
  static color2 = ['#d8d2c4', '#d8d2c4', '#8fdc78', '#7cbcf5', '#d49bf2', '#ffb84f', '#ff7a6b', '#ffe27a'];
  static skillColor = ['#4a2c1a', '#35702d', '#23548f', '#7a3fa8', '#b35c0c', '#b3261e'];

  // Flags and shared tables.
  static SHOW_DEBUG_LOGIN = false;
  static GLOBAL_SHOW_IP = false;
  static DEFAULT_LOGIN_IP = '127.0.0.1';
  static DEFAULT_LOGIN_PORT = 8192;
  static TEST_ACCOUNT_STR = '';
  static noCharge = 0;
  static IsQuickBattle = false;
  static isFirst = false;
  static disconnectCode = 1;
  static fcmState = 0;
  static inputing = false;
  /** Addresses of pictures loaded on demand. */
  static resource: Record<string, 1> = {};
  static readonly ui2time = new Map<Sprite, number>();
  static readonly ui2panel = new Map<Sprite, object>();

  /** Wide windows show the whole stage, tall ones keep its full width and grow in height. */
  static getScaleMode(): Stage['scaleMode'] {
    return stage.browserHeight / stage.browserWidth < 1.775 ? 'showall' : 'fixedwidth';
  }

  /** 0 Android, 1 iOS, 2 Windows or PC, 3 Mac. */
  static getPlatform(): number {
    const host = features.PlatformManager?.hostSystem();
    if (host !== undefined) return Math.max(0, ['android', 'ios', 'windows', 'mac'].indexOf(host.toLowerCase()));
    return device === 'ios' ? 1 : device === 'pc' ? 2 : 0;
  }

  static getPfString(): string {
    return Global.num2pf[Global.getPlatform()];
  }

  static getAccount(): string {
    const account = Global.GLOBAL_ACCOUNT ?? '';
    return Global.GLOBAL_SERVER_ID ? `${Global.GLOBAL_SERVER_ID}-${account}` : account;
  }

  static setServerData(value: ServerEntry): void {
    Global.serverData = value;
    Global.GLOBAL_IP = value.serverIP;
    Global.GLOBAL_SERVER_ID = value.sid;
    Global.GLOBAL_SERVER_INDEX = value.id;
    Global.GLOBAL_SERVER_NAME = value.serverName;
    Global.isTest = value.sid % 10000 === 9999 ? 1 : 0;
    const last = Global.last0;
    if (!last) return;
    Global.GLOBAL_PRIVATE_POLICY = last.privatePolicy;
    Global.GLOBAL_VERSION_REVIEW = last.visionReview;
    Global.GLOBAL_DIRECT_ENTER = last.directEnter;
    Global.GLOBAL_AGE_NOTICE = last.cadpa;
    if (last.channel) {
      Global.GLOBAL_CHANNELID = last.channel;
      Global.GLOBAL_GDT_VID = last.gdt_vid;
      Global.GLOBAL_WEIXINADINFO = last.weixinadinfo;
    }
  }

  static setDefaultFont(value: string): void {
    if (value === Global.font) return;
    Global.font = value;
    setDefaultFont(value);
  }

  static getShareQuery(): string {
    return `openid=${Global.GLOBAL_ACCOUNT}&sid=${Global.GLOBAL_SERVER_ID}`;
  }

  /** How far a 1280 high scene must be shifted to stand in the middle of the visible height. */
  static getStageOffHeight(): number {
    return (Global.SIGHT_HEIGHT - Global.STAGE_HEIGHT) / 2;
  }

  static isVey(): boolean {
    return Global.EDITION === 1;
  }

  static isDlmt(): boolean {
    return Global.EDITION === 2;
  }

  static isTessaly(): boolean {
    return Global.EDITION === 3;
  }

  static isOrvalle(): boolean {
    return Global.EDITION === 4;
  }

  /** What the server learns of the host at login, as JSON of at most 400 characters where the ids allow it. */
  static getPfJson(): string {
    const about = {
      appid: Global.GLOBAL_APPID,
      pf: Global.GLOBAL_PF,
      pfkey: Global.GLOBAL_PFKEY,
      zoneid: Global.GLOBAL_ZONEID,
      serverid: Global.GLOBAL_SERVER_ID,
      openid: Global.GLOBAL_OPENID,
      openkey: Global.GLOBAL_SESSION_KEY,
      phpChanelID: Global.GLOBAL_CHANNELID,
      platform: Global.getPlatform(),
      fromOpenID: Global.ownerOpenID,
      gdt_vid: Global.GLOBAL_GDT_VID,
      weixinadinfo: Global.GLOBAL_WEIXINADINFO,
    };
    const text = JSON.stringify(about);
    return text.length > 400 ? JSON.stringify({ ...about, gdt_vid: '-1', weixinadinfo: '-1' }) : text;
  }
}
