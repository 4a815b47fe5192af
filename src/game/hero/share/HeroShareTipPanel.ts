/*
 * Shows the card of a hero out of a single message. The handler at the end hands the message's
 * fields to the panel, which keeps them and then calls showAnswer; onShow draws from the kept
 * fields, so they have to be set first. Pieces of gear find their cell by their kind, runes by
 * their order in the list.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import {
  type FuwenMsg,
  type HeroDynamic,
  type HeroSimple,
  type HeroStatic,
  handle,
  type ItemData,
  type SkillNet,
} from '../../../net';
import { type Grid, GridType, Panel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { showMainAttributes, showSkills } from '../cardFacts';
import { HeroAttrInfoDialog } from '../HeroAttrInfoDialog';

const PICTURES = 'res/image/com/grid/';

/** A hero as he was when somebody asked for him: anybody's, with all that he carries. */
export class HeroShareTipPanel extends Panel {
  static readonly instance = new HeroShareTipPanel();
  uiClass = view('heroSystem/HeroShareTipPanel');

  /**
   * These have no value until the first message has come, and onShow takes the level straight out
   * of heroDynamic. The panel is therefore brought up by a message and not by a bare open.
   */
  heroSimple!: HeroSimple;
  heroStatic!: HeroStatic;
  heroDynamic!: HeroDynamic;
  skillData: SkillNet[] = [];
  equipData: ItemData[] = [];
  /** Of the pieces in the same places of `equipData`. */
  strengthenLvs: number[] = [];
  fuWens: FuwenMsg[] = [];

  GC_HERO_SHARE_DATA(
    heroSimple: HeroSimple,
    heroStatic: HeroStatic,
    heroDynamic: HeroDynamic,
    skillData: SkillNet[],
    equipData: ItemData[],
    strengthenLvs: number[],
    fuWens: FuwenMsg[],
  ): void {
    // The seven fields are replaced together, so that nothing of the former hero is mixed into the
    // new card.
    this.heroSimple = heroSimple;
    this.heroStatic = heroStatic;
    this.heroDynamic = heroDynamic;
    this.skillData = skillData;
    this.equipData = equipData;
    this.strengthenLvs = strengthenLvs;
    this.fuWens = fuWens;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { heroHead, btnCommen, btnAttr } = this.ui;
    heroHead.setType(GridType.HERO2);
    for (const cell of [...this.pieces, ...this.runes]) cell.setType(GridType.ITEM1);
    btnCommen.on(Event.CLICK, this, this.onCommen);
    btnAttr.on(Event.CLICK, this, this.onAttr);
  }

  override onShow(): void {
    const { heroHead, txtName, txtZdl } = this.ui;
    const { lv, zhandouli } = this.heroDynamic;
    heroHead.setItemData(this.heroSimple);
    heroHead.setTopText(String(lv), '#ffffff');
    txtName.text = this.heroStatic.name;
    txtZdl.text = Utils.getZdlNum(zhandouli);
    showMainAttributes(this.ui, this.heroDynamic.attrs);
    this.showGear();
    this.showSkills();
  }

  onCommen(): void {
    // The comment panel is looked up in `features`, where it may not be registered, hence the
    // check. Its openType is set before the screen opens.
    if (features.HeroCommentPanel) features.HeroCommentPanel.openType = 2;
    openScreen(features.HeroCommentPanel);
  }

  onAttr(): void {
    HeroAttrInfoDialog.instance.show(this.heroDynamic);
  }

  /** By the kind of piece. */
  private get pieces(): Grid[] {
    // The order counts: index i is the place for pieces of subType i + 1, and the same number
    // picks the sign of the free cell, so shenqi at index 5 gets image_equip6.
    const { equip1, equip2, equip3, equip4, shuijing, shenqi } = this.ui;
    return [equip1, equip2, equip3, equip4, shuijing, shenqi];
  }

  private get runes(): Grid[] {
    return [this.ui.fuwen1, this.ui.fuwen2];
  }

  private showGear(): void {
    // Every cell is made free first, because equipData lists just the pieces that are there.
    // Otherwise a piece of the former card would stay where the new hero has none.
    this.pieces.forEach((cell, i) => {
      empty(cell, 'image_gridBgGray', `image_equip${i + 1}`);
    });
    this.equipData.forEach((piece, i) => {
      // The cell goes by the kind, the level by the place in the list. Kinds 3, 1, 9 with levels
      // 7, 0, 5 put the first piece into equip3 with "+7" and the second into equip1 without a
      // number; kind 9 has no cell, and `?.` passes over it.
      const cell = this.pieces[piece.subType - 1];
      const level = this.strengthenLvs[i];
      cell?.setItemData(piece);
      if (level) cell?.setBottomText(`+${level}`);
    });
    this.runes.forEach((cell, i) => {
      // A single rune lies in fuwen1, whatever else the message says of its position. A missing
      // entry leaves the cell free.
      const rune = this.fuWens[i]?.fuwen;
      if (rune) cell.setItemData(rune);
      else empty(cell, 'image_gridBgBF', 'cm_icon_jia2');
    });
  }

  private showSkills(): void {
    const { skill1, skill2, skill3, skill4, fu1, fu2, fu3 } = this.ui;
    const { skillID, beSkill, poliSkill } = this.heroDynamic;
    // skillID takes the first cell and those of beSkill follow, so one of each fills skill1 and
    // skill2.
    showSkills([skill1, skill2, skill3, skill4], [skillID, ...beSkill]);
    showSkills([fu1, fu2, fu3], poliSkill);
  }
}

/**
 * Turns a cell into a free place: no item, a ground of its own and a sign in the middle. Both
 * pictures are given by bare name, so image_equip3 becomes res/image/com/grid/image_equip3.png.
 */
function empty(cell: Grid, ground: string, sign: string): void {
  cell.setItemData(null);
  cell.setGridBg(`${PICTURES}${ground}.png`);
  cell.setCenter(true, `${PICTURES}${sign}.png`);
}

declare global {
  interface Features {
    HeroShareTipPanel: HeroShareTipPanel;
  }
}

features.HeroShareTipPanel = HeroShareTipPanel.instance;
HeroShareTipPanel.instance.answersTo('CG_HERO_SHARE_DATA', 'CG_JJC_CROSS_HERO_INFO', 'CG_DRILL_HERO_QUERY');

handle('HeroHandler', {
  GC_HERO_SHARE_DATA: (...card) => HeroShareTipPanel.instance.GC_HERO_SHARE_DATA(...card),
});
