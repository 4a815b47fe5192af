/*
 * Shows one set of gods with the bonus of each tier, and marks the tiers already reached. show
 * stores the set and its level and asks the server for the gods; the panel opens once
 * GC_PET_TUJIAN_INFO has stored them, so onShow finds all three fields filled.
 */
import { LangManager, Utils } from '../../core';
import { Handler, view } from '../../engine';
import { Msg, type PET_BASE_INFO, PetTujian } from '../../net';
import { Panel } from '../../ui';
import { GRID_TYPE6, GRID_TYPE9 } from '../../ui/grids/GridType';
import { attrsText, isActive, nameOf, ownedOf } from './sets';

const TipView = view('god/GodAttrTipPanel');
type Row = InstanceType<typeof TipView>['listTiers']['cells'][number];

/** What a set of gods brings, from star to star. */
export class GodAttrTipPanel extends Panel {
  static readonly instance = new GodAttrTipPanel();
  uiClass = TipView;

  private data = new PetTujian();
  private level = 0;
  private gods: readonly PET_BASE_INFO[] = [];

  /** Opens when the server has told about the gods. */
  show(data: PetTujian, level: number): void {
    this.data = data;
    this.level = level;
    this.request(() => Msg.CG_PET_TUJIAN_INFO(data.id));
  }

  GC_PET_TUJIAN_INFO(gods: readonly PET_BASE_INFO[]): void {
    this.gods = gods;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    Utils.initList(this.ui.listTiers);
    this.ui.listTiers.renderHandler = new Handler(this, this.drawTier);
    for (const cell of this.cells) cell.setType(GRID_TYPE6 + GRID_TYPE9);
  }

  override onShow(): void {
    const { data, gods, ui } = this;
    ui.txtTitle.text = `${nameOf(data)}(${ownedOf(data)}/${data.petList.length})`;
    ui.listTiers.array = [...data.petAttr];
    ui.listTiers.scrollTo(0);
    this.cells.forEach((cell, i) => {
      cell.visible = i < data.petList.length;
      if (!cell.visible) return;
      // The answer is matched to the set by place alone, so both lists must run in the same order.
      // Whether a god is owned is read from the set.
      cell.setItemData(gods[i]);
      cell.setGray(data.petList[i].status === 0);
    });
  }

  private get cells() {
    const { cell1, cell2, cell3, cell4, cell5 } = this.ui;
    return [cell1, cell2, cell3, cell4, cell5];
  }

  private drawTier({ txtTier, txtAttrs }: Row, tier: number): void {
    // Levels count from 0: an active set at level 2 has tiers 0, 1 and 2 in green.
    const color = isActive(this.data) && tier <= this.level ? '#2f7a52' : '#7b6a5a';
    // Tier 0 asks just for the full set, while tier 3 asks that all gods reach level 4.
    txtTier.text = tier === 0 ? LangManager.getLang('全部激活') : LangManager.getLangArg('均达到{1}级', [tier + 1]);
    txtAttrs.text = attrsText(this.data.petAttr[tier].attrs);
    txtTier.color = txtAttrs.color = color;
  }
}
