import { ItemDefine, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, type ItemData, isAsked, Msg } from '../../../net';
import { Alert, Panel } from '../../../ui';
import { isFull, linesOf, showCrystal, unknownLines } from './crystals';
import { ShuiJingFinal } from './ShuiJingFinal';
import { ShuiJingSuess } from './ShuiJingSuess';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_SHUIJING_UPLEVEL_ID } = ItemDefine;

/** Ways to rise: its attributes change, or stay for diamonds. */
const PLAIN = 1;
const KEEP = 2;
/** From this rarity on the player is asked first. */
const PRECIOUS = 5;
/** Until the new level is seen, in ms. */
const REVEAL = 1300;

/** Raises the level of a hero's crystal. */
export class ShuiJingUpPanel extends Panel {
  static readonly instance = new ShuiJingUpPanel();
  uiClass = view('heroSystem/ShuiJingUpPanel');

  private oldData!: ItemData;
  /** As far as the server tells in advance. */
  private newData: ItemData | null = null;
  private heroId = 0;
  private heroIndex = 0;
  private needJinbi = 0;
  private needItemCnt = 0;
  private needZuanshi = 0;
  /** The server has told what the next level costs: nobody pays a price that he hasn't seen. */
  private isPriced = false;

  show(oldData: ItemData, heroId: number, heroIndex: number): void {
    this.oldData = oldData;
    this.heroId = heroId;
    this.heroIndex = heroIndex;
    this.newData = null;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnUp, btnCk, btnSelect } = this.ui;
    btnUp.on(Event.CLICK, this, this.onUp);
    btnCk.on(Event.CLICK, this, () => ShuiJingFinal.instance.ask(this.heroId, this.heroIndex));
    btnSelect.on(Event.CLICK, this, this.draw);
  }

  override onShow(): void {
    this.isPriced = false;
    this.draw();
    Msg.CG_SHUIJING_UPLV_QUERY(2, this.heroId, this.heroIndex);
  }

  override onHide(): void {
    timer.clearAll(this);
  }

  GC_SHUIJING_UPLV_QUERY(
    heroId: number,
    heroIndex: number,
    needJinbi: number,
    needItemCnt: number,
    [newData]: readonly ItemData[],
    needZuanshi: number,
  ): void {
    if (heroId !== this.heroId || heroIndex !== this.heroIndex) return;
    this.needJinbi = needJinbi;
    this.needItemCnt = needItemCnt;
    this.newData = newData ?? null;
    this.needZuanshi = needZuanshi;
    this.isPriced = true;
    if (this.inStage()) this.draw();
  }

  private draw(): void {
    const { ui, oldData, newData } = this;
    const isKept = ui.btnSelect.selected;
    showCrystal(ui.cellOld, ui.txtNameOld, ui.attrsOld, oldData);
    const next = newData ?? oldData;
    showCrystal(ui.cellNew, ui.txtNameNew, ui.attrsNew, next, newData && isKept ? linesOf(next) : unknownLines(next));
    ui.costs.visible = this.isPriced;
    ui.costs.setCosts([
      { id: ITEM_GOLD, cnt: this.needJinbi },
      { id: ITEM_SHUIJING_UPLEVEL_ID, cnt: this.needItemCnt },
      ...(isKept && this.needZuanshi > 0 ? [{ id: ITEM_ZUANSHI, cnt: this.needZuanshi }] : []),
    ]);
  }

  /** The bag has more or fewer of what it takes. */
  updateCnt(): void {
    if (this.inStage()) this.ui.costs.update();
  }

  private onUp(): void {
    // Nor is he asked about the next level while this one is still on its way.
    if (!this.isPriced || isAsked('GC_SHUIJING_UPLV_DO')) return;
    if (this.oldData.rare < PRECIOUS) this.raise();
    else Alert.show(LangManager.getLang('确定要升饰品吗？'), answer => answer === Alert.CONFIRM && this.raise());
  }

  private raise(): void {
    const way = this.ui.btnSelect.selected ? KEEP : PLAIN;
    askOnce('GC_SHUIJING_UPLV_DO', () => Msg.CG_SHUIJING_UPLV_DO(way, this.heroId, this.heroIndex), REVEAL);
  }

  GC_SHUIJING_UPLV_DO(heroId: number, heroIndex: number, crystal: ItemData): void {
    if (!this.inStage() || heroIndex !== this.heroIndex || heroId !== this.heroId) return;
    const { cellOld, cellNew } = this.ui;
    this.oldData = crystal;
    Utils.playMagicOnce(cellOld, 55, 55, 10171, undefined, false, 0.5);
    timer.once(300, this, () => Utils.playMagicOnce(cellNew, 55, 55, 10172, undefined, false, 0.35));
    timer.once(REVEAL, this, this.celebrate);
  }

  private celebrate(): void {
    if (isFull(this.oldData)) {
      this.close();
      return;
    }
    this.newData = null;
    this.onShow();
    ShuiJingSuess.instance.GC_SHUIJING_UPLV_DO(this.heroId, this.heroIndex, this.oldData);
  }

  GC_SHUIJING_BEST_QUERY(best: ItemData): void {
    ShuiJingFinal.instance.GC_SHUIJING_BEST_QUERY(best, this.heroId, this.heroIndex);
  }
}
