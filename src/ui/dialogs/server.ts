import type { Answers } from '../../../server';
import { Player } from '../../game/login/server';

const DIAMONDS = 102;
const PRICE = 150;
const LIMIT = 30;

class Purchases {
  today = 0;
}

const diamonds = (cnt: number) => [{ id: DIAMONDS, icon: DIAMONDS, name: '元宝', cnt }];

export const answers: Answers = {
  CG_ITEM_BUY_QUERY(session, { id }) {
    session.push('GC_ITEM_BUY_QUERY', {
      item: [{ id, icon: id, cnt: 1, name: '招贤令', rare: 4 }],
      costOne: diamonds(PRICE),
      costTen: diamonds(PRICE * 9),
      buyCnt: session.state(Purchases).today,
      maxCnt: LIMIT,
    });
  },

  CG_ITEM_BUY(session, { id, buyType, cnt }) {
    const player = session.state(Player);
    const purchases = session.state(Purchases);
    const left = player.attrs.ZUANSHI! - (buyType === 10 ? PRICE * 9 : PRICE) * cnt;
    if (cnt < 1 || left < 0 || purchases.today + cnt > LIMIT) return;
    purchases.today += cnt;
    player.set(session, { ZUANSHI: left });
    session.push('GC_ITEM_BUY', { id });
  },

  CG_BUSINESS_PLAY_AD() {},
};
