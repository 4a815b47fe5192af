/*
 * Shows the guardian's remaining life and the reward for fighting him, and leads on to the team
 * editor. The handler at the end passes the server's heroes and reward to the one shared instance,
 * which keeps them in its fields. `onShow` draws from those fields, and `onHide` gives the
 * guardian's cell back.
 */
import { CombatDefine } from '../../../core';
import { Event, view } from '../../../engine';
import { type HeroSimple, handle, type ItemData } from '../../../net';
import { GridsManager, Panel } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { showGuardian } from './showGuardian';

/** The guardian who bars the gate to the guild's realm. */
export class FamilyMjMenshenDialog extends Panel {
  static readonly instance = new FamilyMjMenshenDialog();
  uiClass = view('familyMj/FamilyMjMenshenDialog');

  private heroList: readonly HeroSimple[] = [];
  private reward: readonly ItemData[] = [];

  GC_UNION_LING_DI_BOSS_QUERY(heroList: readonly HeroSimple[], reward: readonly ItemData[]): void {
    // Both fields must be set before `showAnswer`, since `onShow` reads them and takes no
    // arguments.
    this.heroList = heroList;
    this.reward = reward;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnFight.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    showGuardian(this.ui, this.heroList);
    this.ui.rewards.show(this.reward);
  }

  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.boxGuardian);
  }

  private fight(): void {
    // No fight starts here: the editor is given the type of combat and the player goes on from
    // there.
    reach(features.ZZTeamShapePanel, editor => editor.show(CombatDefine.COMBAT_TYPE28, ''));
  }
}

FamilyMjMenshenDialog.instance.answersTo('CG_UNION_LING_DI_BOSS_QUERY');

handle('UnionHandler', {
  GC_UNION_LING_DI_BOSS_QUERY: (heroes, reward) => FamilyMjMenshenDialog.instance.GC_UNION_LING_DI_BOSS_QUERY(heroes, reward),
});
