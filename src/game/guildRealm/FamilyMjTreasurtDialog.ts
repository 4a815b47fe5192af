/*
 * Shows the energy the guild has gathered for the treasure, the stars reached and the rewards as a
 * grid. Opening blanks the stars and asks the server; the answer, passed on by UnionTerrHandler,
 * draws the rest and is dropped when the dialog is shut. The reward cells are recycled before each
 * redraw and on hiding, or they would pile up in their box.
 */
import { HelpDefine } from '../../core';
import { Event, view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { CommonHelpPanel, GridsManager, GridType, Panel } from '../../ui';
import { features } from '../features';
import { FamilyMjTreasureReward } from './FamilyMjTreasureReward';
import { RealmData } from './RealmData';

type Treasure = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_TREASURE_QUERY']>;

/**
 * Sent with the query and checked on the answer by UnionTerrHandler, which holds the same number;
 * both must change together.
 */
const FOR_THE_DIALOG = 2;
const STARS = [1, 2, 3, 4] as const;
/** Between two items. */
const STEP = 122;

/** The treasure that the whole guild gathers, and what its stars are worth. */
export class FamilyMjTreasurtDialog extends Panel {
  static readonly instance = new FamilyMjTreasurtDialog();
  uiClass = view('familyMj/FamilyMjTreasurtDialog');

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_50));
    ui.btnCheck.on(Event.CLICK, this, () => FamilyMjTreasureReward.instance.open());
  }

  override onShow(): void {
    this.showStars(0);
    Msg.CG_UNION_TERR_TREASURE_QUERY(FOR_THE_DIALOG);
  }

  GC_UNION_TERR_TREASURE_QUERY(...[, energy, energyMax, energyLv, , reward]: Treasure): void {
    if (!this.inStage()) return;
    const { ui } = this;
    ui.txtNote.text = RealmData.isOver ? '奖品已发送' : '每天22点邮件发送奖励';
    ui.txtEnergy.text = `${energy}/${energyMax}`;
    // A maximum of 0 counts as full and avoids a division by 0; 150 of 100 stops at 1.
    ui.progress.value = energyMax > 0 ? Math.min(energy / energyMax, 1) : 1;
    this.showStars(energyLv);
    GridsManager.recycleAllItemModule(ui.boxRewards);
    reward.forEach(({ node }, column) => {
      node.forEach((item, row) => {
        const cell = GridsManager.addCell(ui.boxRewards, item, GridType.ITEM1, { x: column * STEP, y: row * STEP });
        for (const layer of cell) layer.setGray(energy < 1);
      });
    });
    // Centres the columns: three take 2 * 122 + 110 = 354, so in a width of 600 they begin at 123.
    ui.boxRewards.x = (ui.boxItems.width - reward.length * STEP + STEP - 110) / 2;
  }

  override onHide(): void {
    GridsManager.recycleAllItemModule(this.ui.boxRewards);
  }

  private showStars(count: number): void {
    for (const star of STARS) this.ui[`imgStar${star}`].visible = star <= count;
  }
}

declare global {
  interface Features {
    FamilyMjTreasurtDialog: FamilyMjTreasurtDialog;
  }
}

features.FamilyMjTreasurtDialog = FamilyMjTreasurtDialog.instance;
