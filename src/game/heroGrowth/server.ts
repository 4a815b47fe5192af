import type { Answers, Session } from '../../../server';
import { give } from '../../../server/bag';
import { type Owned, Roster, strongest } from '../../../server/roster';
import { ItemDefine } from '../../core/ids/ItemDefine';

const { ITEM_YINGHUN, ITEM_TIANSHU, ITEM_SHENQI_EXP_ID1, ITEM_SHENQI_EXP_ID2, ITEM_SHUIJING_UPLEVEL_ID } = ItemDefine;

/** A player of some weeks has saved for the next steps, and has found another copy of his best hero. */
class Savings {
  static readonly kept = 'growthSavings';

  begin(session: Session): void {
    if (session.isNew) return;
    give(session, [
      [ITEM_YINGHUN, 4000],
      [ITEM_TIANSHU, 12],
      [ITEM_SHENQI_EXP_ID1, 40],
      [ITEM_SHENQI_EXP_ID2, 80],
      [ITEM_SHUIJING_UPLEVEL_ID, 3200],
    ]);
    session.state(Roster).recruit(session, strongest(session)[0].hero.id);
  }
}

/** The heroes whom the player gives up for another one; nobody when they are not what is asked for. */
export function givenUp(
  session: Session,
  hero: Owned,
  indexes: readonly number[],
  count: number,
  fits: (each: Owned) => boolean,
): Owned[] | null {
  const heroes = [...new Set(indexes)].map(index => session.state(Roster).get(index));
  const isRight = (each: Owned | undefined): each is Owned => !!each && each !== hero && !each.isLock && fits(each);
  return heroes.length === count && heroes.every(isRight) ? heroes : null;
}

export function dismiss(session: Session, heroes: readonly Owned[]): void {
  for (const { index } of heroes) session.state(Roster).dismiss(session, index);
}

export const answers: Answers = {
  CG_ASK_LOGIN: session => void session.state(Savings),
};
