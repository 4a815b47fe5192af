/*
 * Answers the main screen's requests: its shortcut icons, the list of growth features and single
 * item records. Icons are gathered from the shortcuts that the features declare, filtered by what
 * this session may see, and given a red dot where something waits. Login sends the whole list and
 * sets up a watch, which afterwards sends either a fresh list or the changed icons alone. The
 * growth table feeds both the combined dot and the list that leads to those screens.
 */
import type { Answers, Feature, Session } from '../../../server';
import { isIn } from '../../../server/host';
import { Player } from '../../../server/player';
import { itemRecord, items } from '../../../server/world/items';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { featureOf } from '../../ui/featureOf';
import { isGroupOver, isGroupRed } from '../events/server';
import { isOpen, isRed, tableFor } from '../roleSystem/server';

// Icons.

const LEFT = 1;
const RIGHT = 2;
/**
 * Place of a shortcut that names none. As sortID is 50 minus the place, such an icon gets 0, while
 * place 3 gets 47.
 */
const LAST = 50;
/** Until this level a new player has enough to learn of the game itself. */
const APPS_FROM = 8;

/**
 * A panel without an entry in featureOf compares against undefined, so it counts as red only if a
 * table row had no id.
 */
const isFeatureRed = (session: Session, panelID: number) =>
  session.reckon(tableFor).some(({ id, dot }) => id === featureOf[panelID] && dot === 1);

/** Each with the dot of what lies behind it. */
const shownIcons = (session: Session) =>
  session.features
    .flatMap(({ shortcuts = {} }) => Object.entries(shortcuts))
    .flatMap(([screen, { name, icon, place = LAST, isLeft, inApp, level = inApp ? APPS_FROM : 1, left, red }]) => {
      const panelID = Number(screen);
      // Undefined for a shortcut without a time limit, which keeps it shown; exactly 0 hides it
      // below.
      const leftTime = left?.(session);
      if (inApp && !isIn(session)) return [];
      if (panelID in featureOf && !isOpen(session, featureOf[panelID])) return [];
      if (session.state(Player).level < level || leftTime === 0 || isGroupOver(session, panelID)) return [];
      // A shortcut's own test replaces the group and feature dots rather than adding to them.
      const isLit = red ? red(session) : isGroupRed(session, panelID) || isFeatureRed(session, panelID);
      return {
        id: panelID,
        panelID,
        icon,
        name,
        pos: isLeft ? LEFT : RIGHT,
        leftTime,
        sortID: LAST - place,
        red: Number(isLit),
      };
    });

// What grows.

/** The features behind the entries, and the screens that they lead to. */
const growth: readonly [panelID: number, feature: number][] = [
  [318, RoleSystemId.ROLE_SYSTEM_ID10048],
  [317, RoleSystemId.ROLE_SYSTEM_ID313],
  [316, RoleSystemId.ROLE_SYSTEM_ID10029],
  [9, RoleSystemId.ROLE_SYSTEM_ID10012],
  [314, RoleSystemId.ROLE_SYSTEM_ID10027],
  [30, RoleSystemId.ROLE_SYSTEM_ID10039],
  [313, RoleSystemId.ROLE_SYSTEM_ID10010],
  [38, RoleSystemId.ROLE_SYSTEM_ID10031],
];

export const dots: Feature['dots'] = {
  // One red feature among the growth entries is enough to light this dot.
  [RoleSystemId.ROLE_SYSTEM_ID10033]: session => growth.some(([, feature]) => isRed(session, feature)),
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_YUNYING_LIST', { list: shownIcons(session) });
    session.watch(
      () => shownIcons(session),
      (icons, before) => {
        // The joined ids also reveal a change of order. Once they match, both lists have the same
        // length and sequence, which the comparison by index further down relies on.
        if (icons.map(({ id }) => id).join() !== before.map(({ id }) => id).join()) {
          session.push('GC_YUNYING_LIST', { list: icons });
          return;
        }
        // Changes of the dot alone are sent from here; a different leftTime does not cause an
        // update.
        const changed = icons.filter(({ red }, i) => red !== before[i].red);
        for (const data of changed) session.push('GC_YUNYING_UPDATE', { data });
      },
    );
  },

  /** Its time has run out, unless it has begun anew. */
  CG_YUNYING_UPDATE(session, { id }) {
    const data = shownIcons(session).find(icon => icon.id === id);
    // An icon still listed goes out with its current time; one that has dropped out is removed on
    // the client.
    if (data) session.push('GC_YUNYING_UPDATE', { data });
    else session.push('GC_YUNYING_DEL', { id });
  },

  CG_SYSORDER_LIST_QUERY(session) {
    const table = tableFor(session);
    const list = growth.map(([panelID, roleSystemID], i) => {
      // Each feature in growth needs a row in the table, or taking the fields from undefined
      // throws.
      const { isOpen, dot, lv } = table.find(({ id }) => id === roleSystemID)!;
      // The id is the place in growth counted from 1, so reordering that array renumbers the
      // entries: panel 318 has 1 and panel 38 has 8.
      return { id: i + 1, panelID, roleSystemID, isOpen, isRed: dot, lv };
    });
    session.push('GC_SYSORDER_LIST_QUERY', { list });
  },

  CG_ITEM_QUERY(session, { itemID }) {
    // An unknown item id gets no reply.
    if (items.has(itemID)) session.push('GC_ITEM_QUERY', { item: itemRecord(itemID) });
  },
};
