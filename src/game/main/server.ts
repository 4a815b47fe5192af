import type { Answers, Feature, Session } from '../../../server';
import { itemRecord, items } from '../../../server/world/items';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { featureOf } from '../../ui/featureOf';
import { isGroupRed } from '../events/server';
import { Player } from '../login/server';
import { isRed, tableFor } from '../roleSystem/server';
import { hallFlags } from '../valhalla/server';

const HOUR = 3600;

// Events.

const [LEFT, RIGHT] = [1, 2];
const event = (id: number, panelID: number, icon: number, name: string, pos: number, leftTime = 0) => ({
  id,
  panelID,
  icon,
  name,
  pos,
  leftTime,
  sortID: 100 - id,
});
export const icons = [
  event(1, 3760, 51, '福利', RIGHT),
  event(2, 43, 53, '活动', RIGHT),
  event(3, 50, 3, '首充', RIGHT),
  event(4, 45, 14, '特权', RIGHT),
  event(5, 100, 10, '七日目标', LEFT, 5 * 24 * HOUR),
  event(6, 208, 9, '战令', LEFT, 26 * HOUR),
  event(7, 152, 11, '限时礼包', LEFT, 95),
  event(8, 110, 1, '限时招募', LEFT),
  event(9, 119, 12, '阵营召唤', LEFT),
  event(10, 10, 7, '许愿轮', LEFT),
  event(11, 320, 16, '英灵殿', RIGHT),
];
/** From which level on they are there. */
const iconLevels: Record<number, number> = { 11: 40 };

const isFeatureRed = (session: Session, panelID: number) =>
  session.reckon(tableFor).some(({ id, dot }) => id === featureOf[panelID] && dot === 1);

/** Each with the dot of what lies behind it. */
const shownIcons = (session: Session) =>
  icons
    .filter(({ id }) => session.state(Player).level >= (iconLevels[id] ?? 1))
    .map(icon => ({
      ...icon,
      red: Number(
        isGroupRed(session, icon.panelID) ||
          isFeatureRed(session, icon.panelID) ||
          (icon.panelID === 320 && hallFlags(session) > 0),
      ),
    }));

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
  [RoleSystemId.ROLE_SYSTEM_ID10033]: session => growth.some(([, feature]) => isRed(session, feature)),
};

/** Their numbers are those of their screens, and this. */
const FURTHER = 1000;

/** Those that features bring along come last. */
const allIcons = (session: Session) => [
  ...shownIcons(session),
  ...session.features
    .flatMap(({ shortcuts = {} }) => Object.entries(shortcuts))
    .filter(([, { level = 1 }]) => session.state(Player).level >= level)
    .map(([screen, { name, icon, isLeft, left, red }]) => ({
      ...event(FURTHER + Number(screen), Number(screen), icon, name, isLeft ? LEFT : RIGHT, left?.(session)),
      red: Number(red?.(session) ?? isGroupRed(session, Number(screen))),
    })),
];

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    session.push('GC_YUNYING_LIST', { list: allIcons(session) });
    session.watch(
      () => allIcons(session),
      (icons, before) => {
        if (icons.map(({ id }) => id).join() !== before.map(({ id }) => id).join()) {
          session.push('GC_YUNYING_LIST', { list: icons });
          return;
        }
        const changed = icons.filter(({ red }, i) => red !== before[i].red);
        for (const data of changed) session.push('GC_YUNYING_UPDATE', { data });
      },
    );
  },

  /** The event is over. */
  CG_YUNYING_UPDATE: (session, { id }) => session.push('GC_YUNYING_DEL', { id }),

  CG_SYSORDER_LIST_QUERY(session) {
    const table = tableFor(session);
    const list = growth.map(([panelID, roleSystemID], i) => {
      const { isOpen, dot, lv } = table.find(({ id }) => id === roleSystemID)!;
      return { id: i + 1, panelID, roleSystemID, isOpen, isRed: dot, lv };
    });
    session.push('GC_SYSORDER_LIST_QUERY', { list });
  },

  CG_ITEM_QUERY(session, { itemID }) {
    if (items.has(itemID)) session.push('GC_ITEM_QUERY', { item: itemRecord(itemID) });
  },
};
