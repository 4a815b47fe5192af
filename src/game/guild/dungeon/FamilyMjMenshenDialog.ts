import { CombatDefine } from '../../../core';
import { Event, view } from '../../../engine';
import { type HeroSimple, handle, type ItemData } from '../../../net';
import { GridsManager, GridType, Panel } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';

const FULL_BAR = 370;

/** The guardian who bars the gate to the guild's realm. */
export class FamilyMjMenshenDialog extends Panel {
  static readonly instance = new FamilyMjMenshenDialog();
  uiClass = view('familyMj/FamilyMjMenshenDialog');

  private heroList: readonly HeroSimple[] = [];
  private reward: readonly ItemData[] = [];

  GC_UNION_LING_DI_BOSS_QUERY(heroList: readonly HeroSimple[], reward: readonly ItemData[]): void {
    Object.assign(this, { heroList, reward });
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    const { heroList, reward, ui } = this;
    GridsManager.recycleAllItemModule(ui.boxGuardian);
    ui.rewards.show(reward);
    if (heroList.length === 0) return;
    GridsManager.addCell(ui.boxGuardian, heroList[0], GridType.HERO1, { index: 0, x: 0, scale: 1 });
    ui.figure.body = heroList[0].body;
    const sum = (field: 'hp' | 'hpMax') => heroList.reduce((all, hero) => all + hero[field], 0);
    const left = sum('hpMax') > 0 ? sum('hp') / sum('hpMax') : 0;
    ui.imgHp.width = FULL_BAR * left;
    ui.txtHp.text = `${Math.ceil(left * 100)}%`;
  }

  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.boxGuardian);
  }

  private fight(): void {
    reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE28, ''));
  }
}

handle('UnionHandler', {
  GC_UNION_LING_DI_BOSS_QUERY: (heroes, reward) => FamilyMjMenshenDialog.instance.GC_UNION_LING_DI_BOSS_QUERY(heroes, reward),
});
