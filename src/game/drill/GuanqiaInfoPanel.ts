/*
 * Shows the defenders and rewards of one pass and leads from there to the line-up screen. The data
 * comes in through show, which keeps it in fields before the panel opens; onShow then fills the
 * controls from those fields. A tap on a defender asks the server about that one hero, and the
 * fight button hands the combat arguments on.
 */
import { CombatDefine } from '../../core';
import { Event, view } from '../../engine';
import { type HeroSimple, type ItemData, Msg, type RoleBase } from '../../net';
import { GridType, Panel } from '../../ui';
import { GRID_TYPE7 } from '../../ui/grids/GridType';
import { features } from '../features';

/** Who holds a pass, and what lies behind it. */
export class GuanqiaInfoPanel extends Panel {
  static readonly instance = new GuanqiaInfoPanel();
  uiClass = view('guoguan/GuanqiaInfoPanel');

  private drillId = 0;
  private monsters: readonly HeroSimple[] = [];
  private rewards: readonly ItemData[] = [];
  private combatArgs = '';
  private title = '';

  show(
    drillId: number,
    _target: RoleBase,
    monsters: readonly HeroSimple[],
    rewards: readonly ItemData[],
    combatArgs: string,
    title = '关卡信息',
  ): void {
    // The fields must be set before showAnswer, because onShow takes no arguments and draws
    // whatever they hold.
    this.drillId = drillId;
    this.monsters = monsters;
    this.rewards = rewards;
    this.combatArgs = combatArgs;
    this.title = title;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { boxMonster, lineMonster, btnFight } = this.ui;
    lineMonster.setGridType(GridType.HERO2 + GRID_TYPE7);
    // The scene makes boxMonster 620 wide, so the row is centred on 310.
    lineMonster.setCenterX(boxMonster.width / 2);
    lineMonster.setGridClick(index => this.onGridClick(index));
    btnFight.on(Event.CLICK, this, this.onFight);
  }

  override onShow(): void {
    this.ui.txtTitle.text = this.title;
    this.ui.lineMonster.setDatas([...this.monsters]);
    this.ui.lineReward.show(this.rewards);
    // The line-up is made of those who can still fight.
    Msg.CG_DRILL_HERO();
  }

  onGridClick(index: number): void {
    const monster = this.monsters[index];
    // The grid reports a position in the list, while the server looks heroes up by their own
    // index. A tap where no monster stands sends nothing.
    if (monster) Msg.CG_DRILL_HERO_QUERY(this.drillId, monster.index);
  }

  onFight(): void {
    this.close();
    features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE15, this.combatArgs);
  }
}
