/*
 * Leads into the game by one of two ways. On a plain web page the world is initialised at once.
 * Under a native shell the bridge is created first and the world makes only its first show; `init`
 * then waits until the shell has handed over its data and the login through the bridge has
 * replied. By then that reply has been copied into the shared `Global`.
 */
import { Global } from '../core';
import { native, PlatformManager } from '../platform';
import { GameWorld } from './GameWorld';

/** The page has set what it knows: start. */
export function first(): void {
  const { nativeShell } = globalThis;
  if (!nativeShell) {
    GameWorld.instance.init();
    return;
  }
  const { SdkBridge } = native;
  SdkBridge?.create(nativeShell.system === 'ios');
  if (!SdkBridge?.bridge) {
    console.warn('SdkBridge初始化失败');
    return;
  }
  SdkBridge.initGame();
  GameWorld.instance.firstShow();
}

/** The native shell calls this with its start-up data, as JSON, when its own login stands. */
export function enterGame(data: string): void {
  const { SdkBridge } = native;
  if (!SdkBridge?.bridge) return;
  const start = JSON.parse(data);
  Global.GLOBAL_PF = SdkBridge.isIos ? PlatformManager.IOS : PlatformManager.ANDROID;
  Global.GAME_PLATFORM = start.channel_num;
  Global.GLOBAL_MINI_GAME_VERSION = start.version;
  Global.GLOBAL_LANG = start.lang || 'cn';
  Global.GLOBAL_REGION = start.region || 'CN';
  if (start.appid) Global.GLOBAL_APPID = start.appid;
  SdkBridge.log('enterGame');
  // A channel without an entry ends the start here: platform, version and language are set by now,
  // but no login is sent and `init` is not reached.
  const channel = SdkBridge.PLATFORM_CONFIG[start.channel_num];
  if (!channel) {
    SdkBridge.log('ios 调用没有配置渠道信息');
    return;
  }
  Global.GLOBAL_ENTRY_DOMAIN = channel.serverUrl;
  SdkBridge.login(start, reply => {
    Global.GLOBAL_ACCOUNT = Global.GLOBAL_OPENID = reply.data.openid;
    Global.GLOBAL_RESOURCE_HOST = reply.resourceHost;
    Global.GLOBAL_USER_IP = reply.userIp;
    Global.GLOBAL_LOG_LOGIN = reply.log_login;
    Global.GLOBAL_ALL_SERVER_LIST = reply.all_server_list;
    Global.GLOBAL_LAST_SERVER_LIST = reply.last_server_list;
    Global.GLOBAL_NOTICE_QUERY = reply.notice_query;
    Global.GLOBAL_VERSION = reply.version;
    Global.GLOBAL_AGE_QUERY = reply.cadpa;
    Global.GLOBAL_PLATEFORM = true;
    // Comes last, when every field of the reply is in place.
    GameWorld.instance.init();
  });
}
