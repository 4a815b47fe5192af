import { HelpDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, type DataFuwen, FuwenData, GridLogic, GridType, signals } from '../../../ui';
import { features } from '../../features';
import { BagFuwenPanel } from '../BagFuwenPanel';
import { FuWenPanel } from '../FuWenPanel';
import { RuneTab } from '../RuneTab';
import { FuWenJinglianSuccess } from './FuWenJinglianSuccess';
import { FuwenSelectPanel2 } from './FuwenSelectPanel2';
import { LAST, markPicture, marksOf, SPARE } from './marks';

/** The tab of the rune screen where a rune becomes the next kind of its line. */
export class FuWenJinglian extends RuneTab {
  static readonly instance = new FuWenJinglian();
  uiClass = view('fuwen/FuwenJinglian');

  /** Its record as it was shown: the rune itself changes with the bag. */
  private before: ItemData | null = null;
  /** What refining makes of it; none while the server is asked. */
  private newFuWen: ItemData | null = null;
  private costFuwen: DataFuwen | null = null;
  private hasPrice = false;

  override onFirst(): void {
    const { gridOld, gridNew, gridCost, btnJinglian, btnRule } = this.ui;
    for (const cell of [gridOld, gridNew, gridCost]) cell.setType(GridType.ITEM2);
    gridOld.on(Event.CLICK, this, () => BagFuwenPanel.instance.show(this.curFuWen!));
    gridNew.on(Event.CLICK, this, this.preview);
    gridCost.on(Event.CLICK, this, () =>
      FuwenSelectPanel2.instance.show(this.costFuwen, this.curFuWen!.index, rune => this.setFuwenInfo(rune.index, rune)),
    );
    btnJinglian.on(Event.CLICK, this, this.refine);
    btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_202));
  }

  override onShow(): void {
    this.newFuWen = null;
    this.before = this.curFuWen!.source;
    this.ui.gridOld.setItemData(this.before);
    this.ui.txtOld.text = this.curFuWen!.name;
    this.choose(null);
    const { id, index } = this.curFuWen!;
    Msg.CG_FUWEN_JINGLIAN_QUERY(id, index, this.fuwenPos, this.heroID, this.heroIndex);
  }

  GC_FUWEN_JINGLIAN_QUERY(
    fuwenID: number,
    fuwenIndex: number,
    pos: number,
    _heroID: number,
    heroIndex: number,
    needItem: readonly ItemData[],
    newFuwen: ItemData,
    _isActive: number,
  ): void {
    const { curFuWen: rune, ui } = this;
    const isOther = rune?.id !== fuwenID || rune.index !== fuwenIndex || pos !== this.fuwenPos || heroIndex !== this.heroIndex;
    if (!this.inStage() || isOther) return;
    this.newFuWen = newFuwen;
    ui.gridNew.setItemData(newFuwen);
    ui.txtNew.text = newFuwen.name;
    ui.cost.setCosts(needItem);
    const marks = marksOf(fuwenID);
    for (const place of [0, 1, 2] as const) {
      ui[`imgMark${place}`].skin = markPicture(marks[place]);
      ui[`txtMark${place}`].alpha = marks[place] ? 1 : 0.6;
    }
    this.choose(null);
    this.hasPrice = needItem.length > 1;
    this.showHeld();
  }

  override showHeld(): void {
    this.ui.redJinglian.visible = this.hasSpare && this.hasPrice && this.ui.cost.enough;
  }

  private get hasSpare(): boolean {
    return FuwenData.getDatasByID(SPARE).some(({ index }) => index !== this.curFuWen?.index);
  }

  /** The rune that is given up, and its place in the bag. */
  setFuwenInfo(fuwenSelect: number, rune: DataFuwen): void {
    if (this.inStage() && fuwenSelect >= 0) this.choose(rune);
  }

  private choose(rune: DataFuwen | null): void {
    this.costFuwen = rune;
    const { gridCost, txtOwned } = this.ui;
    gridCost.setSlot(rune?.source, { dot: !rune && this.hasSpare });
    txtOwned.text = rune ? 1 : 0;
    txtOwned.color = signals(txtOwned)[rune ? 'good' : 'bad'];
  }

  private preview(): void {
    if (this.newFuWen) BagFuwenPanel.instance.show(GridLogic.create(this.newFuWen) as DataFuwen, true);
  }

  private refine(): void {
    const { costFuwen } = this;
    if (!this.newFuWen) return;
    if (!costFuwen) {
      CenterBroadcast.show(LangManager.getLang('请选择一个兵符'));
      return;
    }
    const { id, index } = this.curFuWen!;
    // A second tap would be refused, as the spare rune is gone by then.
    askOnce('GC_FUWEN_JINGLIAN_DO', () =>
      Msg.CG_FUWEN_JINGLIAN_DO(id, index, this.fuwenPos, this.heroID, this.heroIndex, costFuwen.index),
    );
  }

  /** After the last step there is nothing left to do on the rune screen. */
  GC_FUWEN_JINGLIAN_DO(_isActive: number): void {
    const { before, newFuWen } = this;
    if (!this.inStage() || !before || !newFuWen) return;
    this.choose(null);
    // Of the runes in the bag the server tells by itself, but not of those that a hero wears.
    if (this.fuwenPos > 0) Msg.CG_HERO_EQUIP_QUERY(this.heroID, this.heroIndex);
    if (newFuWen.id === LAST) FuWenPanel.instance.ui.alpha = 0;
    FuWenJinglianSuccess.instance.show(before, newFuWen);
  }
}

declare global {
  interface Features {
    FuWenJinglian: FuWenJinglian;
  }
}

features.FuWenJinglian = FuWenJinglian.instance;
