import { Global } from '../core';
import { build } from '../platform';

/** Takes the login data that a publisher's portal puts into the page's address. */
export function readAddress({ search, origin }: { search: string; origin: string }): void {
  const value = (name: string) => parameter(search.slice(1), name);
  Global.GLOBAL_LANG = 'cn';
  Global.GLOBAL_REGION = 'CN';
  Global.GLOBAL_PLATEFORM = true;
  const host = value('host');
  // Anybody can write such an address: the account must not be sent wherever it says.
  if (host && [origin, ...build.entryHosts].includes(host)) {
    Global.GLOBAL_LOG_LOGIN = `${host}/game/login.php`;
    Global.GLOBAL_ALL_SERVER_LIST = Global.GLOBAL_LAST_SERVER_LIST = `${host}/game/getServerList.php`;
  } else if (host) console.warn(`This build knows no entry server ${host}`);
  Global.GLOBAL_PF = value('pf');
  Global.GAME_PLATFORM = value('platform');
  Global.GLOBAL_ACCOUNT = value('account');
  Global.GLOBAL_TIMESTAMP = value('timestamp');
  Global.GLOBAL_USER_IP = value('ip');
  Global.GLOBAL_AUTHKEY = value('authkey');
  const version = Number.parseInt(value('v') ?? '', 10);
  Global.GLOBAL_MINI_GAME_VERSION = Number.isNaN(version) ? 1 : version;
}

/** For trying out: `?game=13` begins with that mini game. */
export function readGame({ search }: { search: string }): void {
  const id = Number.parseInt(parameter(search.slice(1), 'game') ?? '', 10);
  if (id > 0) Global.SMALL_GAME_ID = id;
}

/** A plus sign stays one. */
function parameter(query: string, name: string): string | undefined {
  const pair = query.split('&').find(pair => pair.startsWith(`${name}=`));
  const text = pair?.slice(name.length + 1);
  try {
    return text && decodeURIComponent(text);
  } catch {
    return text;
  }
}
