import { LangManager } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type ItemData, Msg, type SoulAttrNet } from '../../../net';
import { CenterBroadcast, lacking, Panel } from '../../../ui';
import { features } from '../../features';
import { showCostCells } from '../showCostCells';
import './SoulLine';

/** When no answer comes. */
const PATIENCE = 5000;

/** Recasts a hero's gem soul. One of its lines can be kept; the player compares before he saves. */
export class BaoshiZhihun extends Panel {
  static readonly instance = new BaoshiZhihun();
  uiClass = view('smithy/BaoshiZhihun');

  /** The line that is kept: 1 or 2, 0 is none. */
  private lockType = 0;
  private costAll: readonly ItemData[] = [];
  private costSingle: readonly ItemData[] = [];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.lock1.on(Event.CLICK, this, this.lock, [1]);
    ui.lock2.on(Event.CLICK, this, this.lock, [2]);
    ui.btnRemake.on(Event.CLICK, this, this.recast);
    ui.btnSave.on(Event.CLICK, this, () => Msg.CG_LIANBAO_SOUL_SAVE(...this.hero));
  }

  override onShow(): void {
    this.costAll = this.costSingle = [];
    this.keep(0);
    this.showNow(features.LianbaoPanel!.soulAttr);
    this.showNext(null);
    // A result of an earlier visit may be waiting, which another recast would replace.
    this.ui.btnRemake.disabled = true;
    Msg.CG_LIANBAO_SOUL_REMAKE_QUERY(...this.hero);
  }

  override onHide(): void {
    timer.clear(this, this.free);
    this.free();
  }

  private get hero(): [heroIdx: number, heroID: number] {
    return features.LianbaoPanel!.shownHero;
  }

  private isFor(heroIdx: number, heroID: number): boolean {
    const [index, id] = this.hero;
    return this.inStage() && heroIdx === index && heroID === id;
  }

  private showNow(soul: SoulAttrNet | null): void {
    this.ui.soul1.show(soul);
    this.ui.soul2.show(soul);
  }

  /** There is nothing to save without a result. */
  private showNext(soul: SoulAttrNet | null): void {
    this.ui.soulNext1.show(soul);
    this.ui.soulNext2.show(soul);
    this.ui.btnSave.visible = soul !== null;
  }

  private lock(line: number): void {
    if (this.lockType !== 0 && this.lockType !== line) CenterBroadcast.show(LangManager.getLang('不能全部锁定'));
    else this.keep(this.lockType === line ? 0 : line);
  }

  private keep(line: number): void {
    this.lockType = line;
    [this.ui.imgLock1, this.ui.imgLock2].forEach((picture, i) => {
      picture.skin = `res/image/com/common/btn_${line === i + 1 ? 'lock' : 'unlock'}.png`;
    });
    this.showCosts();
  }

  private get costs(): readonly ItemData[] {
    return this.lockType === 0 ? this.costAll : this.costSingle;
  }

  private showCosts(): void {
    const { grid, txtCostCnt1, grid2, txtNeedCnt1 } = this.ui;
    showCostCells([[grid, txtCostCnt1] as const, [grid2, txtNeedCnt1] as const], this.costs);
  }

  /** Another one before the answer would be paid for as well, and take the place of what this one brings. */
  private recast(): void {
    if (lacking(this.costs).length === 0) {
      this.ui.btnRemake.disabled = this.ui.btnSave.disabled = true;
      timer.once(PATIENCE, this, this.free);
    }
    Msg.CG_LIANBAO_SOUL_REMAKE(...this.hero, this.lockType);
  }

  private free(): void {
    this.ui.btnRemake.disabled = this.ui.btnSave.disabled = false;
  }

  GC_LIANBAO_SOUL_REMAKE_QUERY(
    costAll: readonly ItemData[],
    costSingle: readonly ItemData[],
    [pending = null]: readonly (SoulAttrNet | null)[],
  ): void {
    if (!this.inStage()) return;
    Object.assign(this, { costAll, costSingle });
    this.showCosts();
    this.showNext(pending);
    this.ui.btnRemake.disabled = false;
  }

  GC_LIANBAO_SOUL_REMAKE(heroIdx: number, heroID: number, soul: SoulAttrNet): void {
    if (!this.isFor(heroIdx, heroID)) return;
    timer.clear(this, this.free);
    this.free();
    this.showNext(soul);
  }

  GC_LIANBAO_SOUL_SAVE(heroIdx: number, heroID: number, soul: SoulAttrNet): void {
    if (!this.isFor(heroIdx, heroID)) return;
    this.showNow(soul);
    this.showNext(null);
  }
}
