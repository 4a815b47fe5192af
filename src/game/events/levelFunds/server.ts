/*
 * Sells three level funds and pays out their rewards. Each entry of the table is turned by eventOf
 * into an event and a product that share the same closures. What is claimed lies in LevelFunds, by
 * the fund's screen, and the state of a level is derived from that and the player's level. The
 * answer to the page, the red dot and the claim all go through freeState and paidState, so a rule
 * changed there holds for all of them.
 */
import type { Feature, Pieces, Session } from '../../../../server';
import { give, records } from '../../../../server/bag';
import { Player } from '../../../../server/player';
import { itemRecord, worth } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { ClaimState } from '../../../ui/ClaimState';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_JINJIEGUO, ITEM_SPEEDCARD, ITEM_YINGHUN, ITEM_SHENGLINGJZ } = ItemDefine;
const { PANEL_ID_44, PANEL_ID_171, PANEL_ID_8066, PANEL_ID_8067 } = PanelDefine;

const { OPEN, READY, TAKEN } = ClaimState;

interface Kind {
  screen: number;
  name: string;
  cost: number;
  /** Title and value, as the page shows them. */
  desc: string;
  levels: readonly number[];
  /** What everybody gets at each level, if anything. */
  free?: Pieces[number];
  /** What the purchase adds, and what it is worth at each level, in ingots. */
  paid: readonly number[];
  /**
   * The value is split evenly among the paid items: 1250 over two items makes 625 for each.
   */
  value: number;
}

/**
 * An entry's place becomes part of its event number, adding 11, 12 and 13 in turn, so new funds
 * belong at the end.
 */
const kinds: readonly Kind[] = [
  {
    screen: PANEL_ID_8066,
    name: '成长基金',
    cost: 30,
    desc: '主公成长基金|元宝与加速卡，共值3000元宝',
    levels: [5, 10, 15, 20, 25, 30, 35, 40, 45, 50],
    free: [ITEM_GOLD, 10_000],
    paid: [ITEM_ZUANSHI, ITEM_SPEEDCARD],
    value: 300,
  },
  {
    screen: PANEL_ID_8067,
    name: '名将基金',
    cost: 98,
    desc: '名将养成基金|招募令与进阶果，共值10000元宝',
    levels: [30, 40, 50, 60, 70, 80, 90, 100],
    free: [ITEM_YINGHUN, 500],
    paid: [ITEM_ZHAOJINLIN, ITEM_JINJIEGUO],
    value: 1250,
  },
  {
    screen: PANEL_ID_171,
    name: '大神基金',
    cost: 198,
    desc: '',
    levels: [40, 50, 60, 70, 80, 90, 100, 110],
    paid: [ITEM_SHENGLINGJZ],
    value: 2500,
  },
];

/** What the player has claimed of each fund, by levels. A fund is in `paid` once it is bought. */
class LevelFunds {
  static readonly kept = 'levelFunds';
  paid = new Map<number, number[]>();
  free = new Map<number, number[]>();
}

function eventOf({ screen, name, cost, desc, levels, free, paid, value }: Kind, index: number) {
  // The tabs are sorted by these numbers; those of the other funds come first.
  const id = PANEL_ID_44 * 1000 + 11 + index;
  const share = value / paid.length;
  // The count is the item's share divided by its worth, rounded. An item worth more than twice its
  // share would round to none.
  const rewards = paid.map((item): Pieces[number] => [item, Math.round(share / worth(item))]);
  // The bonus is ten ingots per unit of cost, so a fund that costs 30 gives 300 at once.
  const bonus: Pieces = [[ITEM_ZUANSHI, cost * 10]];

  const isBought = (session: Session) => session.state(LevelFunds).paid.has(screen);
  const stateOf = (session: Session, lv: number, taken: readonly number[] | undefined) => {
    if (taken?.includes(lv)) return TAKEN;
    return session.state(Player).level >= lv ? READY : OPEN;
  };
  // A fund without a free reward stays open here at every level, so it never lights the red dot or
  // pays a free share.
  const freeState = (session: Session, lv: number) =>
    free ? stateOf(session, lv, session.state(LevelFunds).free.get(screen)) : OPEN;
  const paidState = (session: Session, lv: number) =>
    isBought(session) ? stateOf(session, lv, session.state(LevelFunds).paid.get(screen)) : OPEN;

  // This uses product, which is assigned further down, so it must not run before eventOf has got
  // that far.
  const tell = (session: Session) =>
    session.push('GC_TEQUAN_ZSJIJIN_QUERY', {
      absActID: id,
      data: {
        buyItem: product,
        fundFlag: Number(isBought(session)),
        lvRewardMsg: levels.map(lv => ({
          id: lv,
          lv,
          // A fund without a free reward has only this one.
          lvReward: itemRecord(...(free ?? rewards[0])),
          reward: free ? records(rewards) : [],
          state: paidState(session, lv),
          freeState: freeState(session, lv),
        })),
        buyReward: records(bonus),
        desc,
      },
    });
  const product = sell(
    { name, cost, icon: ITEM_ZUANSHI },
    session => {
      // The empty list is what marks the fund as bought, so it has to be there before tell reports
      // the flag. Setting it a second time would wipe the levels already claimed.
      session.state(LevelFunds).paid.set(screen, []);
      give(session, bonus);
      tell(session);
    },
    isBought,
  );

  const event = {
    group: PANEL_ID_44,
    screen,
    name,
    red: (session: Session) => levels.some(lv => freeState(session, lv) === READY || paidState(session, lv) === READY),
    isBought,
    tell,
    /** All that is ready at a level. */
    take(session: Session, lv: number) {
      // Without this check a player of level 40 could ask for level 31, which is reached and not
      // taken, and be paid for it.
      if (!levels.includes(lv)) return null;
      const funds = session.state(LevelFunds);
      const taken: Pieces[number][] = [];
      if (free && freeState(session, lv) === READY) {
        // The first free claim finds no list yet and starts from an empty one.
        funds.free.set(screen, [...(funds.free.get(screen) ?? []), lv]);
        taken.push(free);
      }
      if (paidState(session, lv) === READY) {
        // A paid share is ready only in a bought fund, so the list exists.
        funds.paid.get(screen)!.push(lv);
        taken.push(...rewards);
      }
      // Null stands for a refused claim: neither share was ready.
      return taken.length > 0 ? taken : null;
    },
  };
  return [id, event] as const;
}

export const events: Feature['events'] = Object.fromEntries(kinds.map(eventOf));
