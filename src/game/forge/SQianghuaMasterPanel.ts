/*
 * Measures a hero's four places against what the next master level needs. The caller hands over
 * pieces and levels through show, which stores them and opens the panel; onShow then asks the
 * server for the master level. The answer supplies the needed level and the attributes, and is
 * drawn together with the stored data.
 */
import { LangManager } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, type EQUIP_STRENGTHEN_DATA, type ItemData, Msg } from '../../net';
import { attrLines, GridType, Panel, showNeed } from '../../ui';

/**
 * Places count from 1 but equips and data from 0, hence slot - 1 below.
 */
const slots = [1, 2, 3, 4] as const;

/** How far all four places of a hero are from the next level of the strengthening master. */
export class SQianghuaMasterPanel extends Panel {
  static readonly instance = new SQianghuaMasterPanel();
  uiClass = view('smithy/SQianghuaMasterPanel');

  private heroID = 0;
  private heroIndex = 0;
  private equips: readonly (ItemData | undefined)[] = [];
  private maxLv = 0;
  private data: readonly EQUIP_STRENGTHEN_DATA[] = [];

  show(
    heroID: number,
    heroIndex: number,
    equips: readonly (ItemData | undefined)[],
    maxLv: number,
    data: readonly EQUIP_STRENGTHEN_DATA[],
  ): void {
    // Stored before opening, because onShow sends heroID and heroIndex from these fields.
    this.heroID = heroID;
    this.heroIndex = heroIndex;
    this.equips = equips;
    this.maxLv = maxLv;
    this.data = data;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnUp.on(Event.CLICK, this, () => this.close());
    for (const slot of slots) this.ui[`slot${slot}`].setType(GridType.ITEM2);
  }

  override onShow(): void {
    Msg.CG_EQUIP_STRENGTHEN_MASTER_QUERY(this.heroID, this.heroIndex);
  }

  GC_EQUIP_STRENGTHEN_MASTER_QUERY(
    _heroID: number,
    heroIndex: number,
    masterLv: number,
    masterLvMax: number,
    nextStrengthenLv: number,
    attrsNow: readonly Attr[],
    attrsNext: readonly Attr[],
  ): void {
    // Drops an answer that arrives after closing or belongs to a hero shown earlier.
    if (!this.inStage() || heroIndex !== this.heroIndex) return;
    const { txtTitle, txtNow, txtNext, toward, txtMaxLvDesc, attrs } = this.ui;
    const isTop = masterLv === masterLvMax;
    txtTitle.text = LangManager.getLangArg('强化大师{1}级', [masterLv]);
    txtNow.text = LangManager.getLangArg('强化大师 {1}', [masterLv]);
    txtNext.text = isTop ? '' : LangManager.getLangArg('强化大师 {1}', [masterLv + 1]);
    toward.visible = !isTop;
    txtMaxLvDesc.visible = isTop;
    attrs.setLines(attrLines(attrsNow, isTop ? [] : attrsNext, 'next').slice(0, 2));
    // At the top no further master level sets a need, so the places are measured against the
    // highest strengthening level.
    this.showSlots(isTop ? this.maxLv : nextStrengthenLv);
  }

  private showSlots(need: number): void {
    for (const slot of slots) {
      const piece = this.equips[slot - 1];
      const cell = this.ui[`slot${slot}`];
      cell.setSlot(piece, { hint: `res/image/com/grid/image_equip${slot}.png` });
      // An empty place has no piece, so effect is undefined and no magic is played.
      const effect = piece?.equip[0].args[3];
      if (effect) cell.playMagic(effect);
      this.ui[`txtName${slot}`].text = piece?.name ?? '';
      // The level comes from data and not from the piece, so an empty place shows one too.
      showNeed(this.ui[`txtLv${slot}`], this.data[slot - 1].strengthenLvEquip, need);
    }
  }
}
