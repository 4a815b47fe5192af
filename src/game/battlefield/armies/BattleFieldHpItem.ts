import { pool, Tween, view } from '../../../engine';
import { Widget } from '../../../ui';

const KEY = 'BattleFieldHpItem';
/** Width of a full bar. */
const FULL = 90;
const TIME = 450;
/** Where the bars stand, so that those of two armies that face each other lie apart. */
const OWN_X = 30;
const ENEMY_X = 120;
const RISE = { from: 90, to: 20 };

/** The life of an army above its head, and what it loses. */
export class BattleFieldHpItem extends view('battlefield/BattleFieldHpItem', Widget) {
  static getInstance(): BattleFieldHpItem {
    return pool.take(KEY, () => new BattleFieldHpItem());
  }

  dispose(): void {
    for (const node of [this.imgSelf, this.imgEnemy, this.txtHp]) Tween.clearAll(node);
    pool.give(KEY, this);
  }

  /** With a `lastHp` of 0 nothing was shown before: the bar starts full. Whoever has none left cannot lose it again. */
  setData(hpMax: number, lastHp: number, curHp: number, isSelf: boolean): void {
    const { imgSelf, imgEnemy, box, txtHp } = this;
    const before = lastHp || (curHp > 0 ? hpMax : 0);
    imgSelf.visible = isSelf;
    imgEnemy.visible = !isSelf;
    const bar = isSelf ? imgSelf : imgEnemy;
    bar.width = (before / hpMax) * FULL;
    Tween.to(bar, { width: (curHp / hpMax) * FULL }, TIME);
    box.x = isSelf ? OWN_X : ENEMY_X;
    txtHp.text = curHp - before;
    txtHp.visible = curHp !== before;
    txtHp.alpha = 1;
    txtHp.y = RISE.from;
    Tween.to(txtHp, { y: RISE.to }, TIME, null, () => Tween.to(txtHp, { alpha: 0 }, TIME));
  }
}
