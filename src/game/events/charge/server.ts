/*
 * Sells six packs of ingots and tells the player what they hold. A paid order runs the callback
 * given to sell, which hands out the ingots, notes the purchase and pushes the list again, so that
 * the panel sees the doubling gone.
 */
import type { Feature, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { did, done } from '../../../../server/deeds';
import { VIP_RATE } from '../../../../server/vip';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { PanelDefine } from '../../../ui/PanelDefine';
import { sell } from '../../shop/server';

const { PANEL_ID_99 } = PanelDefine;
const { ITEM_ZUANSHI } = ItemDefine;
/** Ingots for each unit of money. */
const RATE = 10;

/**
 * The deed bears the cost in its name, so each pack has a first purchase of its own.
 */
const isFirst = (session: Session, cost: number) => done(session, `ingots${cost}`) === 0;

/** The first purchase of each brings twice as many ingots. */
const packs = [6, 30, 68, 128, 328, 648].map(cost => ({
  cost,
  product: sell({ name: ['{1}元宝', cost * RATE].join(SEPARATOR), cost, icon: ITEM_ZUANSHI }, session => {
    // This must come before the deed is noted, or the purchase would no longer count as the first.
    // The pack for 30 gives 600 once and 300 from then on.
    give(session, [[ITEM_ZUANSHI, cost * RATE * (isFirst(session, cost) ? 2 : 1)]]);
    did(session, `ingots${cost}`);
    tell(session);
  }),
}));

const tell = (session: Session) =>
  session.push('GC_TOPUP_QUERY', {
    list: packs.map(({ cost, product }, i) => {
      const first = Number(isFirst(session, cost));
      const buyItem = { ...product, isFirst: first, firstCost: cost };
      return { id: i + 1, icon: i + 1, vipExp: cost * VIP_RATE, isDouble: first, buyItem, cnt: cost * RATE };
    }),
  });

export const events: Feature['events'] = {
  [PANEL_ID_99 * 1000 + 1]: { group: PANEL_ID_99, screen: PANEL_ID_99, name: '充值', tell },
};
