import type { Label, Picture } from '../../../engine';
import type { HeroSimple } from '../../../net';
import { Grid } from '../../../ui';

const FULL_BAR = 421;

interface Parts {
  boss: Grid;
  txtBossLv: Label;
  txtHp: Label;
  imgHp: Picture;
}

/** The first of a boss and its people stands for all; the bar is what they have left together. */
export function showBoss({ boss, txtBossLv, txtHp, imgHp }: Parts, units: readonly HeroSimple[]): void {
  const sum = (field: 'hp' | 'hpMax') => units.reduce((all, unit) => all + unit[field], 0);
  const left = sum('hpMax') > 0 ? sum('hp') / sum('hpMax') : 0;
  boss.setType(Grid.GRID_TYPE3 + Grid.GRID_TYPE9);
  boss.setItemData(units[0]);
  boss.setCount(0);
  txtBossLv.text = `Lv ${units[0].lv}`;
  txtHp.text = `${Math.floor(left * 100) || 1}%`;
  imgHp.width = FULL_BAR * left;
}
