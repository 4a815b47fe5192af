import { answerComments } from '../src/game/hero/comments/server';
import { takeOrder } from '../src/game/shop/server';
import { textsIn } from './entryTexts';
import { answerPublisher } from './publisherPages';

/** In full, so that they are translated. */
const names = [
  '1区 赤壁',
  '2区 官渡',
  '3区 长坂',
  '4区 虎牢',
  '5区 新野',
  '6区 白门',
  '7区 街亭',
  '8区 五丈原',
  '9区 定军山',
  '10区 许昌',
  '11区 洛阳',
  '12区 建业',
  '13区 赤壁',
  '14区 官渡',
  '15区 长坂',
  '16区 虎牢',
  '17区 新野',
  '18区 白门',
  '19区 街亭',
  '20区 五丈原',
  '21区 定军山',
  '22区 许昌',
  '23区 洛阳',
  '24区 建业',
  '25区 赤壁',
  '26区 官渡',
  '27区 长坂',
  '28区 虎牢',
  '29区 新野',
  '30区 白门',
  '31区 街亭',
  '32区 五丈原',
  '33区 定军山',
  '34区 许昌',
  '35区 洛阳',
  '36区 建业',
  '37区 赤壁',
  '38区 官渡',
  '39区 长坂',
  '40区 虎牢',
  '41区 新野',
  '42区 白门',
  '43区 街亭',
  '44区 五丈原',
  '45区 定军山',
  '46区 天下三分·龙争虎斗',
  '47区 洛阳',
];

/** The states that a server can be in, as the lists tell them. */
const open = { status: 0, can_create_role: 1 };
const fresh = { status: 1, can_create_role: 1 };
const busy = { status: 2, can_create_role: 1 };
const full = { status: 2, can_create_role: 0 };
const closed = { status: 3, can_create_role: 1 };
const states = [open, busy, open, open, full, busy, open, closed];

interface Question {
  url: URL;
  /** Of the game server that stands behind every entry of the lists. */
  gamePort: number;
  body: string;
  /** In which the client wants to read, the dearest first. */
  languages?: string;
}

/** Where each account has played since this server began: the numbers of the game servers, the latest first. */
const visits = new Map<string | null, number[]>();
/** Accounts that are not new have played here before. */
const usual = [1046, 1042, 1008, 1005];

function list({ url, gamePort }: Question) {
  const account = url.searchParams.get('ac');
  const visited = [...(visits.get(account) ?? []), ...(account?.startsWith('new') ? [] : usual)];
  const isNew = visited.length === 0;
  const servers = names.map((name, i) => ({
    id: i + 1,
    sid: 1000 + i + 1,
    name,
    server: `ws://${url.hostname}:${gamePort}/`,
    ...(i > 43 ? fresh : states[i % states.length]),
    isNewAccount: isNew ? 1 : 0,
    // A new player is asked for consent; who has played before sees the news.
    privatePolicy: isNew ? 1 : 2,
    showNotice: isNew ? 0 : 1,
    directEnter: 0,
    cadpa: 1,
  }));
  if (url.searchParams.get('lst') === 'all') return servers;
  return [...new Set(visited)].flatMap(sid => servers.find(server => server.sid === sid) ?? []);
}

function noteLogin({ url }: Question): string {
  const account = url.searchParams.get('ac');
  visits.set(account, [Number(url.searchParams.get('sid')), ...(visits.get(account) ?? [])]);
  return '';
}

/** The local stand-in for the entry server: it names the game servers and has the texts to read before the game. */
const pages: Record<string, (question: Question) => string> = {
  '/game/getServerList.php': question => JSON.stringify(list(question)),
  '/game/login.php': noteLogin,
  '/game/pay.php': ({ url }) => {
    takeOrder(url.searchParams);
    return '';
  },
  // Orders that an app pays for: their number is that of the product.
  '/game/sqPrepay.php': ({ body }) => {
    const { goods_id: prepayId, gold } = JSON.parse(body);
    return JSON.stringify({ prepayId, gold });
  },
  '/mt/getOrderInfo.php': ({ url }) => {
    const id = url.searchParams.get('buyId');
    return JSON.stringify({ code: 200, mt_buy_id: id, order: id });
  },
  '/game/checkWxShare.php': () => '',
  '/game/checkLogin.php': ({ url }) => {
    const lists = `${url.origin}/game/getServerList.php`;
    return JSON.stringify({
      result: 0,
      data: { openid: url.searchParams.get('account') },
      resourceHost: `${url.origin}/`,
      userIp: '',
      log_login: `${url.origin}/game/login.php`,
      all_server_list: lists,
      last_server_list: lists,
      notice_query: 'game/notice.php',
      version: '1',
      cadpa: 'game/age.php',
    });
  },
  '/game/get_heroComment.php': ({ url }) => answerComments(url.searchParams.get('json')!),
  '/game/set_heroComment.php': ({ body }) => answerComments(body),
  '/game/notice.php': ({ languages }) => JSON.stringify(textsIn(languages).notices),
  '/game/age.php': ({ languages }) => textsIn(languages).age,
  '/game/agreement.php': ({ url, languages }) => textsIn(languages)[url.searchParams.get('type') === 'user' ? 'user' : 'privacy'],
};

/** The reply to a request; none when its address is nothing of the entry server's. */
export const answerEntry = (url: URL, gamePort: number, body = '', languages?: string) =>
  pages[url.pathname]?.({ url, gamePort, body, languages }) ?? answerPublisher(url, body);
