/*
 * Turns the readiness checks of the four tabs into one number and uses it twice: for the red dot
 * on the hall's shortcut and for the flags pushed to the client. The login answer pushes the
 * number at once and then hands the session a watch over it, with the same push as its callback.
 * The number is worked out anew on each call, so no flag is stored here.
 */
import type { Answers, Feature, Session } from '../../../server';
import { canRaiseCurio } from './curios/server';
import { canOpenSeat } from './resonance/server';
import { canRaiseRune } from './runes/server';
import { isStatueReady } from './statue/server';

/** The bits of the tabs' red dots. */
const tabs: readonly (readonly [bit: number, isRed: (session: Session) => boolean])[] = [
  [1, isStatueReady],
  [2, canOpenSeat],
  [3, canRaiseRune],
  [9, canRaiseCurio],
];

/**
 * A check gives 0 or 1, shifted to its bit: a ready statue and a rune to raise make 2 | 8 = 10.
 */
const hallFlags = (session: Session) => tabs.reduce((flags, [bit, isRed]) => flags | (Number(isRed(session)) << bit), 0);

const tell = (session: Session) => session.push('GC_VALHALLA_RED_FLAG', { redFlag: hallFlags(session) });

export const shortcuts: Feature['shortcuts'] = {
  320: { name: '英灵殿', icon: 16, place: 11, level: 40, red: session => hallFlags(session) > 0 },
};

export const helps: Feature['helps'] = {
  108: () => [
    '雕像每升一级，全体武将的属性都会提升。',
    '最强的六名武将每十分钟为雕像积攒一次英灵值，回到殿中时领取。',
    '每十级须有同一阵营的武将献身，方能突破。',
  ],
  109: () => [
    '等级最高的六名武将为共鸣之源，其中最低的等级即共鸣等级。',
    '入驻槽位的武将以共鸣等级出战，卸下后恢复原来的等级。',
    '槽位空出后须冷却一小时，也可花费元宝立即清除。',
  ],
  110: () => [
    '每个阵营各有一枚灵纹，只为本阵营的武将提供加成。',
    '六枚灵纹全部达到要求的等级后，灵纹大师随之提升，惠及全体武将。',
    '每十级须突破一次。',
  ],
  183: () => [
    '珍奇分为通用与专属：前者惠及全体武将与城池，后者只为一名武将所用。',
    '收集相同的珍奇可以升星，五星之后可以觉醒。',
    '使用珍奇匣可获得一件珍奇，尚未拥有的更易出现。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    tell(session);
    session.watch(
      () => hallFlags(session),
      () => tell(session),
    );
  },
};
