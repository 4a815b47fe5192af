import type { BlessNet, DrawCardNet, DrawCardOpNet, WishCardNet } from '../../../net';

/** What the server has told of the draws. The hall of recruiting draws from the first pool. */
export class DrawCards {
  static drawCardList: readonly DrawCardNet[] = [];
  static wishCard: WishCardNet | null = null;
  static bless: BlessNet | null = null;
  /** When the next free draw is ready, by the local clock. */
  static freeAt = 0;
  /** Draws to go before several at once are allowed. */
  static drawCnt = 0;

  static get pool(): DrawCardNet | undefined {
    return DrawCards.drawCardList[0];
  }

  static GC_DRAWCARD_QUERY(list: readonly DrawCardNet[], wishCard: WishCardNet, bless: BlessNet): void {
    const [{ time, drawCnt } = { time: 0, drawCnt: 0 }] = list;
    Object.assign(DrawCards, { drawCardList: list, wishCard, bless, drawCnt, freeAt: time && Date.now() + time * 1000 });
  }

  static GC_DRAWCARD_OP({ drawCnt }: DrawCardOpNet): void {
    DrawCards.drawCnt = drawCnt;
  }
}
