/*
 * Shows one fighter's figures beside his share of the side's totals. setData() passes each figure
 * with its total to showFigure(), then builds the item that the head displays, for a hero or for a
 * pet.
 */
import { Utils } from '../../../core';
import { type Label, type Picture, registerNode, view } from '../../../engine';
import { type CombatResultNet, HeroSimple, PET_BASE_INFO } from '../../../net';
import { Grid, Widget } from '../../../ui';

/**
 * Must equal the width of the bars in the scene, or a share of 100% would not fill them.
 */
const FULL = 106;

/** What one fighter has done, and his share of it in his side. */
export class BattleDataItemItem extends view('battle/BattleDataItemItem', Widget) {
  constructor() {
    super();
    this.head.setType(Grid.GRID_TYPE2 | Grid.GRID_TYPE3 | Grid.GRID_TYPE9);
  }

  setData(unit: CombatResultNet, total: Pick<CombatResultNet, 'hurt' | 'hp' | 'beHurt'>): void {
    showFigure(unit.hurt, total.hurt, this.txtDamage, this.jinduRed, this.txtDamage1);
    showFigure(unit.hp, total.hp, this.txtLift, this.jinduGreen, this.txtLift1);
    showFigure(unit.beHurt, total.beHurt, this.txtDefend, this.jinduBlue, this.txtDefend1);
    this.txtCnt.text = Utils.numberFix(unit.bout);
    // A heroID of 0 marks a pet, which needs another kind of item.
    this.head.setItemData(unit.heroID === 0 ? petOf(unit) : heroOf(unit));
    this.head.gray = unit.isDie === 1;
  }
}

/**
 * A value of 30 out of 120 gives a bar of 26.5 and the text 25.00%. A total of 0 is caught before
 * the division and gives an empty bar and 0%.
 */
function showFigure(value: number, total: number, text: Label, bar: Picture, share: Label): void {
  text.text = Utils.numberFix(value);
  bar.width = total > 0 ? (value / total) * FULL : 0;
  share.text = total > 0 ? `${((value / total) * 100).toFixed(2)}%` : '0%';
}

const heroOf = ({ heroID, head, lv, camp, star }: CombatResultNet) =>
  Object.assign(new HeroSimple(), { id: heroID, icon: head, lv, camp, star });
const petOf = ({ head, lv }: CombatResultNet) => Object.assign(new PET_BASE_INFO(), { head, lv });

registerNode('battle/BattleDataItemItem', BattleDataItemItem);

declare global {
  interface SceneClasses {
    'battle/BattleDataItemItem': BattleDataItemItem;
  }
}
