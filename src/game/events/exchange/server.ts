/*
 * Runs the two coin shops on the server. `eventOf` builds the event of a screen: `tell` sends the
 * goods with their prices and what is left, and `take` checks, charges and counts a purchase. Both
 * shops sell the same goods for the same coin, but count purchases under their own event ids. From
 * login on, a watch on today's deeds pays out coins while either shop is open.
 */
import type { Answers, Feature, Session } from '../../../../server';
import { charge, give } from '../../../../server/bag';
import { runOf } from '../../../../server/calendar';
import { done } from '../../../../server/deeds';
import type { Event } from '../../../../server/feature';
import { itemRecord, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { TIMED } from '../numbers';

const { ITEM_ZHAOJINLIN, ITEM_SPEEDCARD, ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_SHENJIANGLING } = ItemDefine;
/** The currency of these shops. */
const COIN = 344;

/** What brings coins while such a shop is open, and how many. */
const sources: Readonly<Record<string, number>> = { march: 20, arena: 60, climb: 60, bounty: 60, recruit: 100 };

type Goods = readonly (readonly [item: number, count: number, times: number, discount?: number])[];

/**
 * A row's place plus one is the number that players buy by and that purchases are counted under,
 * so inserting or moving a row shifts what existing counts refer to.
 */
const goods: Goods = [
  [ITEM_YINGHUN, 100, 10],
  [ITEM_JINJIEGUO, 100, 10],
  [ITEM_SPEEDCARD, 1, 5, 80],
  [ITEM_ZHAOJINLIN, 1, 10, 75],
  [ITEM_SHENJIANGLING, 1, 2, 90],
  [405035, 10, 3],
  [305012, 10, 3],
];

/**
 * The discount is the percentage still to be paid: if goods were worth 400 and a coin 4, a
 * discount of 75 would ask 75 coins. However cheap the goods, the price is at least 1.
 */
const priceOf = ([item, count, , discount = 100]: Goods[number]) =>
  Math.max(Math.round((worth(item) * count * discount) / 100 / worth(COIN)), 1);

function eventOf(screen: number, name: string): [number, Event] {
  const id = screen * 1000 + 1;
  const leftOf = (session: Session, number: number) => goods[number - 1][2] - (runOf(session, id).counts[number] ?? 0);
  const event: Event = {
    group: TIMED,
    screen,
    name,
    inTurn: true,
    tell: session =>
      session.push('GC_ABS_ACT_ITEM_EXCHANGE_QUERY', {
        panelID: screen,
        leftTime: runOf(session, id).left,
        absActCake: itemRecord(COIN, 1),
        adDesc: '征战、竞技、登塔、悬赏、招募皆可得同庆币',
        absActShop: goods.map((one, i) => ({
          id: i + 1,
          item: itemRecord(one[0], one[1]),
          cnt: leftOf(session, i + 1),
          needItem: itemRecord(COIN, priceOf(one)),
          zhekou: one[3] ?? 0,
        })),
      }),
    take(session, number, _, count) {
      const one = goods[number - 1];
      // `one` has to be tested first, since `leftOf` would throw on a number without goods.
      if (!one || count <= 0 || count > leftOf(session, number)) return null;
      // This takes the coins, so it comes after the other checks and before the purchase is
      // counted.
      if (!charge(session, [[COIN, priceOf(one) * count]])) return null;
      const { counts } = runOf(session, id);
      counts[number] = (counts[number] ?? 0) + count;
      return [[one[0], one[1] * count]];
    },
  };
  return [id, event];
}

const shops = [eventOf(PanelDefine.PANEL_ID_182, '同庆商店'), eventOf(PanelDefine.PANEL_ID_226, '折扣兑换')];
export const events: Feature['events'] = Object.fromEntries(shops);

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const earned = () => Object.entries(sources).reduce((sum, [deed, coins]) => sum + done(session, deed, 'today') * coins, 0);
    const isOpen = () => shops.some(([id]) => runOf(session, id).isOn);
    session.watch(earned, (now, before) => {
      // Pays only the growth. A sum that falls, as when today's deeds start again from 0, must not
      // give a negative number.
      if (isOpen() && now > before) give(session, [[COIN, now - before]]);
    });
  },
};
