import type { Answers, Session } from '../../../../server';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { give } from '../../bag/server';

const SECOND = 1000;
/** How long an errand takes, in seconds. */
const ERRAND = 90;
const STAYS = 86400;
const [TALKS, BUSY, DONE] = [0, 1, 2];
const CLAIM = 2;

/** Who is about in the city; the numbers are those of their places. */
const visitors = [
  { id: 1, body: 'physician', name: '郎中' },
  { id: 4, body: 'merchant', name: '行商' },
  { id: 8, body: 'stargazer', name: '术士' },
  { id: 9, body: 'craftsman', name: '工匠' },
];

/** When those who run errands are back, in ms. The others want to talk. */
class Errands {
  static readonly kept = 'errands';
  ends = new Map([
    [4, Date.now()],
    [9, Date.now() + ERRAND * SECOND],
  ]);
}

function tellVisitors(session: Session): void {
  const { ends } = session.state(Errands);
  const list = visitors.map(visitor => {
    const end = ends.get(visitor.id);
    if (end === undefined) return { ...visitor, leftTime: STAYS, status: TALKS };
    const leftTime = Math.ceil((end - Date.now()) / SECOND);
    if (leftTime <= 0) return { ...visitor, leftTime: STAYS, status: DONE };
    return { ...visitor, leftTime: STAYS, status: BUSY, param: JSON.stringify({ leftTime, needTime: ERRAND }) };
  });
  session.push('GC_BUSINESS_PATROL_REFRESH', { isEnd: 1, list });
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    if (!session.isNew) tellVisitors(session);
  },

  CG_BUSINESS_PATROL_OP(session, { id, op }) {
    const { ends } = session.state(Errands);
    // The client may count a little faster.
    if (op !== CLAIM || (ends.get(id) ?? Infinity) > Date.now() + SECOND) return;
    ends.set(id, Date.now() + ERRAND * SECOND);
    give(session, [[ItemDefine.ITEM_ZUANSHI, 20]]);
    tellVisitors(session);
  },
};
