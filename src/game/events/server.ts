import type { Answers, Feature, Session } from '../../../server';
import { give, records } from '../../../server/bag';
import { running, stillRuns } from '../../../server/calendar';
import { leftThisWeek, leftToday, now } from '../../../server/clock';
import type { Event } from '../../../server/feature';

/** The screens that hold events, whether or not any of them runs. */
const groupsIn = ({ features }: Session): Set<number> =>
  new Set(features.flatMap(({ events = {} }) => Object.values(events).map(({ group }) => group)));

/** Those of all features that run, with the seconds that they have left. */
const eventsOf = (session: Session) => session.reckon(findRunning);

function findRunning(session: Session) {
  const times = session.reckon(running);
  return session.features.flatMap(({ events = {} }) =>
    Object.entries(events).flatMap(([name, event]) => {
      const id = Number(name);
      const left = times.get(id);
      return left === undefined ? [] : { id, event, left: Number.isFinite(left) ? left : 0 };
    }),
  );
}

const find = (session: Session, id: number): Event | undefined => eventsOf(session).find(event => event.id === id)?.event;

/** Whether one of a group has something to take. */
export const isGroupRed = (session: Session, group: number) =>
  eventsOf(session).some(({ event }) => event.group === group && event.red?.(session));

/** Whether a screen holds events, none of which runs. */
export const isGroupOver = (session: Session, group: number) =>
  session.reckon(groupsIn).has(group) && !eventsOf(session).some(({ event }) => event.group === group);

function recordOf(session: Session, { id, event, left }: ReturnType<typeof eventsOf>[number]) {
  const { group: groupId, screen: panelID, name, icon = id } = event;
  return {
    id,
    icon,
    name,
    panelID,
    groupId,
    red: Number(event.red?.(session) ?? false),
    isBuy: Number(event.isBought?.(session) ?? false),
    leftTime: left,
    startTime: now(),
    endTime: left,
  };
}

function tellGroup(session: Session, panelID: number): void {
  const group = eventsOf(session)
    .filter(({ event }) => event.group === panelID)
    .sort((a, b) => (a.event.place ?? a.id) - (b.event.place ?? b.id));
  session.push('GC_YUNYING_GROUP_LIST', { yyID: panelID, panelID, list: group.map(event => recordOf(session, event)) });
}

/** Tells who has kept its page open that an event is over. Returns the event. */
function tellOver(session: Session, id: number): Event | undefined {
  const [event] = session.features.flatMap(({ events }) => events?.[id] ?? []);
  if (event) stillRuns(session, id);
  return event;
}

/** The way to the screens of events. Those that are still to come take their icons with them. */
export const shortcuts: Feature['shortcuts'] = {
  43: { name: '福利', icon: 51, place: 1 },
  3760: { name: '活动', icon: 53, place: 2 },
  50: { name: '首充', icon: 3, place: 3 },
  45: { name: '特权', icon: 14, place: 4 },
  208: { name: '战令', icon: 9, isLeft: true, place: 6, left: leftThisWeek },
  152: { name: '限时礼包', icon: 11, isLeft: true, place: 7, left: leftToday },
  110: { name: '限时招募', icon: 1, isLeft: true, place: 8 },
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const reds = () => eventsOf(session).flatMap(({ id, event }) => (event.red?.(session) ? id : []));
    session.watch(reds, (red, wasRed) => {
      for (const one of eventsOf(session))
        if (red.includes(one.id) !== wasRed.includes(one.id))
          session.push('GC_YUNYING_GROUP_UPDATE', { panelID: one.event.group, data: recordOf(session, one) });
    });
  },

  CG_YUNYING_GROUP_LIST: (session, { panelID }) => tellGroup(session, panelID),

  CG_ABS_ACT_DETAIL_QUERY(session, { absActID }) {
    const event = find(session, absActID);
    if (event) {
      event.tell(session);
      return;
    }
    // The player has kept the tabs open, and chosen one that is gone by now.
    const over = tellOver(session, absActID);
    if (over) tellGroup(session, over.group);
  },

  /** Screens change only when the state comes again. */
  CG_ABS_ACT_GET(session, { id, index, subIndex, cnt }) {
    const event = find(session, id);
    if (!event) tellOver(session, id);
    const taken = event?.take?.(session, index, subIndex, cnt);
    if (!taken) return;
    give(session, taken);
    session.push('GC_ABS_ACT_GET', { id, index, cnt, item: records(taken) });
    event!.tell(session);
  },
};
