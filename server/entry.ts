import { takeOrder } from '../src/game/shop/server';
import { texts } from './entryTexts';

const names = ['赤壁', '官渡', '长坂', '虎牢', '新野', '白门', '街亭', '五丈原', '定军山', '许昌', '洛阳', '建业'];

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
}

function list({ url, gamePort }: Question) {
  const isNew = url.searchParams.get('ac')?.startsWith('new');
  const servers = Array.from({ length: 47 }, (_, i) => ({
    id: i + 1,
    sid: 1000 + i + 1,
    name: i === 45 ? '46区 天下三分·龙争虎斗' : `${i + 1}区 ${names[i % names.length]}`,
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
  return isNew ? [] : [45, 41, 7, 4].map(i => servers[i]);
}

/** The local stand-in for the entry server: it names the game servers and has the texts to read before the game. */
const pages: Record<string, (question: Question) => string> = {
  '/game/getServerList.php': question => JSON.stringify(list(question)),
  '/game/login.php': () => '',
  '/game/pay.php': ({ url }) => {
    takeOrder(url.searchParams);
    return '';
  },
  '/game/notice.php': () => JSON.stringify(texts.notices),
  '/game/age.php': () => texts.age,
  '/game/agreement.php': ({ url }) => (url.searchParams.get('type') === 'user' ? texts.user : texts.privacy),
};

/** The reply to a request; none when its address is nothing of the entry server's. */
export const answerEntry = (url: URL, gamePort: number) => pages[url.pathname]?.({ url, gamePort });
