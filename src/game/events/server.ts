import type { Answers, Session } from '../../../server';
import { now } from '../../../server/clock';
import type { Event } from '../../../server/feature';
import { give, records } from '../bag/server';

/** Those of all features, by their numbers. */
const eventsOf = (session: Session) =>
  session.features.flatMap(({ events = {} }) => Object.entries(events).map(([id, event]) => ({ id: Number(id), event })));

const find = (session: Session, id: number): Event | undefined =>
  session.features.find(({ events }) => events?.[id])?.events?.[id];

/** Whether one of a group has something to take. */
export const isGroupRed = (session: Session, group: number) =>
  eventsOf(session).some(({ event }) => event.group === group && event.red?.(session));

function recordOf(session: Session, id: number, event: Event) {
  const { group: groupId, screen: panelID, name, icon = id } = event;
  const leftTime = event.left?.(session) ?? 0;
  return {
    ...{ id, icon, name, panelID, groupId, red: Number(event.red?.(session) ?? false) },
    ...{ leftTime, startTime: now(), endTime: leftTime },
  };
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const reds = () => eventsOf(session).map(({ event }) => event.red?.(session) ?? false);
    session.watch(reds, (isRed, wasRed) => {
      eventsOf(session).forEach(({ id, event }, i) => {
        if (isRed[i] === wasRed[i]) return;
        session.push('GC_YUNYING_GROUP_UPDATE', { panelID: event.group, data: recordOf(session, id, event) });
      });
    });
  },

  CG_YUNYING_GROUP_LIST(session, { panelID }) {
    const group = eventsOf(session).filter(({ event }) => event.group === panelID);
    session.push('GC_YUNYING_GROUP_LIST', {
      yyID: panelID,
      panelID,
      list: group.map(({ id, event }) => recordOf(session, id, event)),
    });
  },

  CG_ABS_ACT_DETAIL_QUERY: (session, { absActID }) => find(session, absActID)?.tell(session),

  /** Screens change only when the state comes again. */
  CG_ABS_ACT_GET(session, { id, index, subIndex, cnt }) {
    const event = find(session, id);
    const taken = event?.take?.(session, index, subIndex, cnt);
    if (!taken) return;
    give(session, taken);
    session.push('GC_ABS_ACT_GET', { id, index, cnt, item: records(taken) });
    event!.tell(session);
  },
};
