import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { charge, countOf, give, records } from '../../../../server/bag';
import { stillRuns } from '../../../../server/calendar';
import { type Item, itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { PanelDefine } from '../../../ui/PanelDefine';
import { FAIR } from '../numbers';

const { ITEM_TREASYRE_POINTS, ITEM_ZUANSHI } = ItemDefine;
const { PANEL_ID_116 } = PanelDefine;
const ID = 116_001;

const jobOf = ({ equip }: Item): number => (equip?.[0] as { job?: number } | undefined)?.job ?? 0;
/** Gear that suits one class, the best first. */
const suited = [...items.values()].filter(item => jobOf(item) > 0).sort((a, b) => b.rare - a.rare || a.id - b.id);

/** The same piece, made for another class. */
const madeFor = (piece: Item, job: number) =>
  suited.find(item => item.subType === piece.subType && item.rare === piece.rare && jobOf(item) === job);

const costOf = ({ rare }: Item): Pieces => [
  [ITEM_ZUANSHI, 20 * rare * rare],
  [ITEM_TREASYRE_POINTS, rare],
];

/** What the player has been shown last. */
class Offer {
  id = 0;
}

function offer(session: Session, made: Item): void {
  session.state(Offer).id = made.id;
  session.push('GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY', { item: itemRecord(made.id), need: records(costOf(made)) });
}

export const events: Feature['events'] = {
  [ID]: { group: FAIR, screen: PANEL_ID_116, name: '职业置换', inTurn: true, tell() {} },
};

export const answers: Answers = {
  /** The client names only the place where it is worn: most likely the best of them is meant. */
  CG_ABS_ACT_DRAWTREASURE_EQUIP_QUERY(session, { pos, job }) {
    if (!stillRuns(session, ID)) return;
    const piece = suited.find(item => item.subType === pos && jobOf(item) !== job && countOf(session, item.id) > 0);
    const made = piece && madeFor(piece, job);
    if (made) offer(session, made);
  },

  CG_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE(session, { id, changeJob }) {
    const piece = items.get(id);
    const made = piece && jobOf(piece) > 0 && jobOf(piece) !== changeJob && madeFor(piece, changeJob);
    if (!made || !stillRuns(session, ID) || countOf(session, id) === 0) return;
    // Nobody pays for something else than he has seen.
    if (session.state(Offer).id !== made.id) {
      offer(session, made);
      announce(session, '所得装备与费用已更新，请再次确认');
      return;
    }
    if (!charge(session, [...costOf(made), [id, 1]])) return;
    give(session, [[made.id, 1]]);
    session.push('GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE', { item: itemRecord(made.id) });
  },
};
