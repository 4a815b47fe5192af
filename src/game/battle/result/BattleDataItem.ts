/*
 * Fills one side's block with the outcome, the player and a row for each fighter. The sums over
 * the whole side are taken first and handed to each row, which needs them to work out its shares.
 */
import { Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { CombatResultNet, RoleBase } from '../../../net';
import { Widget } from '../../../ui';

/**
 * Literal types let the compiler check the names data1 to data7 that are built from these numbers.
 */
const rows = [1, 2, 3, 4, 5, 6, 7] as const;

/** One side of a battle. */
export class BattleDataItem extends view('battle/BattleDataItem', Widget) {
  setPlayerData(units: readonly CombatResultNet[], isWin: boolean, player: RoleBase | null): void {
    Utils.loadImage(this.imgTitle, `res/image/com/battle/gh_img_${isWin ? 'sheng' : 'bai'}.png`);
    this.txtResult.text = isWin ? '胜' : '败';
    this.txtResult.strokeColor = isWin ? '#d57743' : '#4e79bd';
    if (player) {
      this.head.setRoleBase(player);
      this.head.setTopLeftLv(player.lv);
    }
    this.txtName.text = player?.name ?? '';
    const sum = (figure: 'hurt' | 'hp' | 'beHurt') => units.reduce((total, unit) => total + unit[figure], 0);
    const total = { hurt: sum('hurt'), hp: sum('hp'), beHurt: sum('beHurt') };
    for (const row of rows) {
      const unit = units[row - 1];
      // Five units leave rows 6 and 7 hidden; a unit past the seventh would count in the sums but
      // get no row.
      this[`data${row}`].visible = unit !== undefined;
      if (unit) this[`data${row}`].setData(unit, total);
    }
  }
}

registerNode('battle/BattleDataItem', BattleDataItem);

declare global {
  interface SceneClasses {
    'battle/BattleDataItem': BattleDataItem;
  }
}
