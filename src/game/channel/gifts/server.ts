/*
 * Holds the server's side of the channel gifts: which events a player sees, what each tells the
 * client, and what a claim gives. The list taken in Thanks is the common ground: events disappear
 * by it, the told states are derived from it, and a gift found there is not given again. Clients
 * ask and claim through answers, except that the desktop gift is handed out by its event's own
 * take.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { inApps, isIn } from '../../../../server/host';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';

const { ITEM_ZUANSHI, ITEM_GOLD, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD } = ItemDefine;
const { PANEL_ID_291, PANEL_ID_520, PANEL_ID_522, PANEL_ID_700, PANEL_ID_5070 } = PanelDefine;

/** Apps that can put an icon on the player's desktop. */
const withDesktop = ['dyminiGame', 'bilibiliGame', 'AlipayGame', 'taobaoGame', 'miniGame'];
/**
 * The host where the events in confirmed appear; the claim checks it as well as the list.
 */
const PAGE = 'vellumor';

/**
 * Pairs of item and amount. By satisfies the keys stay exact, so Gift below is the union of these
 * five names.
 */
const gifts = {
  phone: [
    [ITEM_ZUANSHI, 200],
    [ITEM_ZHAOJINLIN, 2],
    [ITEM_GOLD, 20_000],
  ],
  follow: [
    [ITEM_ZUANSHI, 100],
    [ITEM_SPEEDCARD, 5],
  ],
  desktop: [
    [ITEM_ZUANSHI, 100],
    [ITEM_ZHAOJINLIN, 1],
  ],
  group: [
    [ITEM_ZUANSHI, 50],
    [ITEM_SPEEDCARD, 5],
  ],
  level: [
    [ITEM_ZUANSHI, 80],
    [ITEM_GOLD, 10_000],
  ],
} satisfies Record<string, Pieces>;

type Gift = keyof typeof gifts;

class Thanks {
  static readonly kept = 'channelGifts';
  taken: string[] = [];
  /**
   * Becomes true when the client reports CG_ADD_DESKTOP_CANGET, and stays so after the gift is
   * taken.
   */
  hasDesktop = false;
}

const hasTaken = (session: Session, gift: Gift) => session.state(Thanks).taken.includes(gift);

/** Each is given once. */
function take(session: Session, gift: Gift): void {
  // A repeated claim ends here without an error.
  if (hasTaken(session, gift)) return;
  session.state(Thanks).taken.push(gift);
  give(session, gifts[gift]);
}

/**
 * The items are sent even when isGet is 1, so the dialog can still show what was given.
 */
const told = (session: Session, gift: Gift) => ({ isGet: Number(hasTaken(session, gift)), items: records(gifts[gift]) });

const tellPhone = (session: Session) => session.push('GC_BIND_PHONE_QUERY', told(session, 'phone'));
/**
 * Shares the entry 'phone' with the message above: taken by one way, the gift is gone for the
 * other too.
 */
const tellPagePhone = (session: Session) => session.push('GC_CASSOVINE_BIND_PHONE_QUERY', told(session, 'phone'));
const tellFollow = (session: Session) => session.push('GC_CASSOVINE_GUUANZHU_QUERY', told(session, 'follow'));

/**
 * 0 is not yet earned, 1 ready, 2 taken. Taken is tested first because hasDesktop remains true,
 * which would otherwise give 1 again.
 */
function desktopState(session: Session): number {
  if (hasTaken(session, 'desktop')) return 2;
  return Number(session.state(Thanks).hasDesktop);
}

function tellDesktop(session: Session): void {
  const data = { state: desktopState(session), items: records(gifts.desktop) };
  session.push('GC_ADD_DESKTOP_QUERY', { absActID: PANEL_ID_700, data });
}

/** Events that end when the player has confirmed them. */
const confirmed: Record<number, { gift: Gift; name: string }> = {
  [PANEL_ID_520]: { gift: 'group', name: '社群有礼' },
  [PANEL_ID_522]: { gift: 'level', name: '升级贺礼' },
};

export const events: Feature['events'] = {
  [PANEL_ID_291]: {
    group: PANEL_ID_291,
    screen: PANEL_ID_291,
    name: '绑定手机',
    // 0 once the gift is taken, which removes the event; before that the host decides.
    left: session => (hasTaken(session, 'phone') ? 0 : inApps('wx')(session)),
    red: () => true,
    tell: tellPhone,
  },
  [PANEL_ID_700]: {
    group: PANEL_ID_700,
    screen: PANEL_ID_700,
    name: '添加桌面',
    left: session => (hasTaken(session, 'desktop') ? 0 : inApps(...withDesktop)(session)),
    red: session => desktopState(session) === 1,
    tell: tellDesktop,
    // Returns the pieces instead of giving them, so it doesn't pass through the function take
    // above and has to note the gift itself. In states 0 and 2 it returns null.
    take(session) {
      if (desktopState(session) !== 1) return null;
      session.state(Thanks).taken.push('desktop');
      return gifts.desktop;
    },
  },
  [PANEL_ID_5070]: {
    group: PANEL_ID_5070,
    screen: PANEL_ID_5070,
    name: '迁移公告',
    left: inApps('dyminiGame'),
    tell: session => session.push('GC_METASTASIS_PF_QUERY', { absActID: PANEL_ID_5070, panelID: PANEL_ID_5070, ad: 1 }),
  },
  ...Object.fromEntries(
    Object.entries(confirmed).map(([id, { gift, name }]) => [
      id,
      {
        group: Number(id),
        screen: Number(id),
        name,
        // Object.entries yields the ids as text, which is why they go through Number wherever the
        // client gets them.
        left: (session: Session) => (hasTaken(session, gift) ? 0 : inApps(PAGE)(session)),
        red: () => true,
        tell: (session: Session) =>
          session.push('GC_METASTASIS_PF_QUERY', { absActID: Number(id), panelID: Number(id), reward: records(gifts[gift]) }),
      },
    ]),
  ),
};

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_291]: { name: '绑定手机', icon: PANEL_ID_291, isLeft: true, inApp: true },
  [PANEL_ID_520]: { name: '社群有礼', icon: 28, isLeft: true, inApp: true },
  [PANEL_ID_522]: { name: '升级贺礼', icon: 29, isLeft: true, inApp: true },
  [PANEL_ID_700]: { name: '添加桌面', icon: 30, isLeft: true, inApp: true },
  [PANEL_ID_5070]: { name: '迁移公告', icon: 31, isLeft: true, inApp: true },
};

export const answers: Answers = {
  CG_BIND_PHONE_QUERY: tellPhone,
  // Tells the state even if nothing was given, so a client that waits for this answer gets one.
  CG_BIND_PHONE_GET(session) {
    take(session, 'phone');
    tellPhone(session);
  },

  CG_CASSOVINE_BIND_PHONE_QUERY: tellPagePhone,
  CG_CASSOVINE_BIND_PHONE_GET(session) {
    take(session, 'phone');
    tellPagePhone(session);
  },

  CG_CASSOVINE_GUUANZHU_QUERY: tellFollow,
  CG_CASSOVINE_GUUANZHU_GET(session) {
    take(session, 'follow');
    tellFollow(session);
  },

  CG_ADD_DESKTOP_CANGET(session) {
    session.state(Thanks).hasDesktop = true;
    tellDesktop(session);
  },

  CG_METASTASIS_PF_CLIENT_GET(session, { absActID }) {
    // An id that is not in confirmed gives undefined and is passed over. The host is tested again
    // because a claim may come without the event having been listed.
    const gift = confirmed[absActID]?.gift;
    if (gift && isIn(session, PAGE)) take(session, gift);
  },
};
