/*
 * Sets up two pack events from shared wares and gives the server their events and a shortcut. Each
 * is made by packEvent, which yields a pair of run id and event, so the pairs can go straight into
 * Object.fromEntries. They differ in how they tell the client: the festival builds a shop list of
 * its own, the other uses the common sendPacks.
 */
import type { Feature } from '../../../../server';
import { records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { PanelDefine } from '../../../ui/PanelDefine';
import { type PackEvent, packEvent, sendPacks, wares } from '../eventPacks/server';

const { PANEL_ID_3760, PANEL_ID_3765, PANEL_ID_4010 } = PanelDefine;
const { ingots, silver, training, hurry, recruits, guests, treasure } = wares;

const festival: PackEvent = {
  group: PANEL_ID_3760,
  screen: PANEL_ID_3765,
  name: '团圆礼包',
  packs: [ingots, training, hurry, treasure],
};
const hours: PackEvent = {
  group: PANEL_ID_4010,
  screen: PANEL_ID_4010,
  name: '限时特惠',
  packs: [silver, recruits, guests, treasure],
};

const festivalEvent = packEvent(festival, (session, { left, packs }) =>
  session.push('GC_ABS_SHOP_QUERY', {
    panelID: PANEL_ID_3765,
    leftTime: left,
    list: packs.map(({ id, name, items, product, left }) => {
      // This left is the pack's own remaining count and hides the outer left, which is the time.
      return { id, name, items: records(items), buyItem: product, leftCnt: left };
    }),
  }),
);
const hoursEvent = packEvent(hours, sendPacks(hours));
export const events: Feature['events'] = Object.fromEntries([festivalEvent, hoursEvent]);

export const shortcuts: Feature['shortcuts'] = {
  [PANEL_ID_4010]: {
    name: '限时特惠',
    icon: 37,
    isLeft: true,
    place: 11,
    // The first half of the pair is the run id, so the shortcut's time comes from the event's own
    // run.
    left: session => runOf(session, hoursEvent[0]).left,
  },
};
