/*
 * Sells the same five boxes under three events, each with its own stock per player. Counts in the
 * event's run hold how many of each box were bought, keyed by the box number, which starts at 1.
 * The query shows what is left, and take checks, charges and counts a purchase before it returns
 * the items.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { charge, records } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import type { Event } from '../../../../server/feature';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { TIMED } from '../numbers';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;

interface Box {
  /** In ingots. */
  price: number;
  /**
   * How often one player may buy it during a run of the event.
   */
  times: number;
  items: Pieces;
}

const boxes: readonly Box[] = [
  {
    price: 50,
    times: 5,
    items: [
      [ITEM_GOLD, 60_000],
      [ITEM_EXP, 200],
    ],
  },
  {
    price: 100,
    times: 3,
    items: [
      [ITEM_YINGHUN, 600],
      [ITEM_JINJIEGUO, 600],
    ],
  },
  { price: 200, times: 3, items: [[ITEM_ZHAOJINLIN, 2]] },
  {
    price: 400,
    times: 2,
    items: [
      [ITEM_ZHAOJINLIN, 3],
      [ITEM_SPEEDCARD, 1],
    ],
  },
  {
    price: 900,
    times: 1,
    items: [
      [ITEM_ZHAOJINLIN, 8],
      [ITEM_SPEEDCARD, 2],
    ],
  },
];

function eventOf(screen: number, name: string): [number, Event] {
  // Panel 166 gives 166001. Since purchases are counted under this id, the limits of one event
  // don't touch those of another.
  const id = screen * 1000 + 1;
  const leftOf = (session: Session, number: number) => boxes[number - 1].times - (runOf(session, id).counts[number] ?? 0);
  const event: Event = {
    group: TIMED,
    screen,
    name,
    inTurn: true,
    tell: session =>
      session.push('GC_ABS_ACT_DIAMOND_BOX_QUERY', {
        panelID: screen,
        diaLeftTime: runOf(session, id).left,
        diamondBoxMsg: boxes.map(({ price, items }, i) => ({
          id: i + 1,
          price,
          reward: records(items),
          cnt: leftOf(session, i + 1),
        })),
      }),
    take(session, number) {
      const box = boxes[number - 1];
      // The order matters: an unknown number must be caught before leftOf reads the box's limit,
      // and the charge comes last, since it takes the ingots. A refusal returns null and counts
      // nothing.
      if (!box || leftOf(session, number) <= 0 || !charge(session, [[ITEM_ZUANSHI, box.price]])) return null;
      const { counts } = runOf(session, id);
      counts[number] = (counts[number] ?? 0) + 1;
      return box.items;
    },
  };
  return [id, event];
}

export const events: Feature['events'] = Object.fromEntries([
  eventOf(PanelDefine.PANEL_ID_166, '元宝宝箱'),
  eventOf(PanelDefine.PANEL_ID_3086, '神将宝箱'),
  eventOf(PanelDefine.PANEL_ID_401, '佳节宝箱'),
]);
