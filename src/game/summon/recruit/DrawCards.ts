import { clock } from '../../../engine';
import { type BlessNet, type DrawCardNet, type DrawCardOpNet, Msg, type WishCardNet } from '../../../net';

/** As long as an answer and the opening of the gate mostly take. */
const LOCK = 2000;

/** What the server has told of the draws. The hall of recruiting draws from the first pool. */
export class DrawCards {
  static drawCardList: readonly DrawCardNet[] = [];
  static wishCard: WishCardNet | null = null;
  static bless: BlessNet | null = null;
  /** When the next free draw is ready, by the local clock. */
  static freeAt = 0;
  /** The next draw costs nothing. After each one the server tells anew. */
  static isFree = false;
  /** Draws to go before several at once are allowed. */
  static drawCnt = 0;

  private static heldUntil = 0;

  static get pool(): DrawCardNet | undefined {
    return DrawCards.drawCardList[0];
  }

  /** Whether a hero is just being shown. The next one has to wait. */
  static get isHeld(): boolean {
    return !clock.reached(DrawCards.heldUntil);
  }

  static hold(ms: number): void {
    DrawCards.heldUntil = Math.max(DrawCards.heldUntil, clock.now + ms);
  }

  static draw(op: number): void {
    DrawCards.hold(LOCK);
    Msg.CG_DRAWCARD_OP(DrawCards.pool!.id, op);
  }

  static GC_DRAWCARD_QUERY(list: readonly DrawCardNet[], wishCard: WishCardNet, bless: BlessNet): void {
    const [{ time, drawCnt } = { time: 0, drawCnt: 0 }] = list;
    DrawCards.drawCardList = list;
    DrawCards.wishCard = wishCard;
    DrawCards.bless = bless;
    DrawCards.drawCnt = drawCnt;
    DrawCards.isFree = time === 0;
    DrawCards.freeAt = time && Date.now() + time * 1000;
  }

  static GC_DRAWCARD_OP({ drawCnt }: DrawCardOpNet): void {
    DrawCards.isFree = false;
    DrawCards.drawCnt = drawCnt;
  }
}
