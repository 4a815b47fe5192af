import type { Answers, Session } from '../../../server';
import { itemRecord, items, runeRecord } from '../../../server/world/items';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { Player } from '../login/server';

/** Records are long, and a message holds only so many bytes. */
const IN_ONE_MESSAGE = 40;
const RUNES = 24;

/** What the player has. Gold and diamonds are attributes of his, and change with the rest. */
export class Bag {
  static readonly kept = 'bag';
  counts = new Map<number, number>();

  begin(session: Session): void {
    if (!session.isNew) fill(this);
  }

  count(id: number): number {
    return this.counts.get(id) ?? 0;
  }

  /** Gives pieces, or takes them, and tells the client. False when there are too few. */
  change(session: Session, id: number, by: number): boolean {
    const player = session.state(Player);
    const money = ({ [ItemDefine.ITEM_GOLD]: 'JINBI', [ItemDefine.ITEM_ZUANSHI]: 'ZUANSHI' } as const)[id];
    const count = (money ? (player.attrs[money] ?? 0) : this.count(id)) + by;
    if (count < 0) return false;
    if (money) player.set(session, { [money]: count });
    else {
      const isNew = !this.counts.has(id);
      if (count > 0) this.counts.set(id, count);
      else this.counts.delete(id);
      session.push('GC_ITEM_BAG_CHANGE', { itemID: id, itemCnt: count, itemData: isNew ? [itemRecord(id, count)] : [] });
    }
    return true;
  }
}

/** A player of some weeks has a little of everything, and the less the better it is. Of the gear he has every third piece. */
function fill(bag: Bag): void {
  for (const [id, { rare, equip }] of items) {
    if (id === ItemDefine.ITEM_GOLD || id === ItemDefine.ITEM_ZUANSHI) continue;
    if (!equip) bag.counts.set(id, Math.ceil((900 / rare ** 4) * (1 + ((id * 7) % 10))));
    else if (id % 3 === 0) bag.counts.set(id, 1);
  }
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const list = Array.from(session.state(Bag).counts, ([id, count]) => itemRecord(id, count));
    for (let i = 0; i === 0 || i < list.length; i += IN_ONE_MESSAGE)
      session.push('GC_BAG_LIST', { list: list.slice(i, i + IN_ONE_MESSAGE), isFirst: i === 0 ? 1 : 0 });
    session.push('GC_FUWEN_BAG_LIST', { list: Array.from({ length: session.isNew ? 0 : RUNES }, (_, i) => runeRecord(i + 1)) });
  },

  CG_BAG_ITEM_SELL(session, { id, cnt }) {
    const bag = session.state(Bag);
    const price = items.get(id)?.price;
    if (!price || cnt <= 0 || !bag.change(session, id, -cnt)) return;
    bag.change(session, ItemDefine.ITEM_GOLD, price * cnt);
    session.push('GC_BAG_ITEM_SELL', { id, cnt });
  },

  /** Whatever is used turns into silver, the more the better it was. */
  CG_ITEM_USE(session, { id, cnt }) {
    const bag = session.state(Bag);
    if (cnt > 0 && bag.change(session, id, -cnt)) bag.change(session, ItemDefine.ITEM_GOLD, 1000 * cnt * items.get(id)!.rare);
  },
};
