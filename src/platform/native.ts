declare global {
  /** What the native shell puts into its page. */
  var nativeShell: { system: string; setScreenOrientation(orientation: string): void } | undefined;
}

/** The shell's answer to a login that it has checked. */
export interface NativeLogin {
  data: { openid: string };
  resourceHost: string;
  userIp: string;
  log_login: string;
  all_server_list: string;
  last_server_list: string;
  notice_query: string;
  version: string;
  cadpa: string;
}

/** The bridge to the native shell, as far as the start needs it. It enters itself as it loads. */
export const native: {
  SdkBridge?: {
    bridge: unknown;
    isIos: boolean;
    PLATFORM_CONFIG: Record<string, { serverUrl: string } | undefined>;
    create(isIos: boolean): void;
    initGame(): void;
    log(text: string): void;
    /** Calls back only when the login is valid. */
    login(start: Record<string, string>, callback: (reply: NativeLogin) => void): void;
  };
} = {};
