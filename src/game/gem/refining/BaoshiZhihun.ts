/*
 * Has the server recast a gem soul, shows the result beside the current one, and replaces the
 * current one only after a save. Opening clears the dialog and sends a query, whose answer brings
 * the prices and a result still unsaved, if there is one. The hero is not stored here but read
 * from LianbaoPanel at each use, so that panel must be registered and showing him first.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type SoulAttrNet } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import { features } from '../../features';
import { showCostCells } from '../showCostCells';
import './SoulLine';

/**
 * Recast and save pass the same list to askOnce, so they are held back together and not each on
 * its own.
 */
const answers = ['GC_LIANBAO_SOUL_REMAKE', 'GC_LIANBAO_SOUL_SAVE'] as const;

/** Recasts a hero's gem soul. One of its lines can be kept; the player compares before he saves. */
export class BaoshiZhihun extends Panel {
  static readonly instance = new BaoshiZhihun();
  uiClass = view('smithy/BaoshiZhihun');

  /** The line that is kept: 1 or 2, 0 is none. */
  private lockType = 0;
  /**
   * The price while no line is locked.
   */
  private costAll: readonly ItemData[] = [];
  /**
   * The price while one line is locked, whichever it is.
   */
  private costSingle: readonly ItemData[] = [];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.lock1.on(Event.CLICK, this, this.lock, [1]);
    ui.lock2.on(Event.CLICK, this, this.lock, [2]);
    ui.btnRemake.on(Event.CLICK, this, this.recast);
    ui.btnSave.on(Event.CLICK, this, () => askOnce(answers, () => Msg.CG_LIANBAO_SOUL_SAVE(...this.hero)));
  }

  override onShow(): void {
    // Emptied before `keep`, which draws the prices at once and would otherwise show those of the
    // last visit.
    this.costAll = this.costSingle = [];
    this.keep(0);
    this.showNow(features.LianbaoPanel!.soulAttr);
    this.showNext(null);
    // A result of an earlier visit may be waiting, which another recast would replace.
    this.ui.btnRemake.disabled = true;
    Msg.CG_LIANBAO_SOUL_REMAKE_QUERY(...this.hero);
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

  /**
   * The lock is changed only through here, so that padlocks and price follow it.
   */
  private keep(line: number): void {
    this.lockType = line;
    [this.ui.imgLock1, this.ui.imgLock2].forEach((picture, i) => {
      picture.skin = `res/image/com/common/btn_${line === i + 1 ? 'lock' : 'unlock'}.png`;
    });
    this.showCosts();
  }

  private showCosts(): void {
    const { grid, txtCostCnt1, grid2, txtNeedCnt1 } = this.ui;
    const costs = this.lockType === 0 ? this.costAll : this.costSingle;
    showCostCells([[grid, txtCostCnt1] as const, [grid2, txtNeedCnt1] as const], costs);
  }

  /** A second recast before the answer would cost again, and replace the first result unseen. */
  private recast(): void {
    askOnce(answers, () => Msg.CG_LIANBAO_SOUL_REMAKE(...this.hero, this.lockType));
  }

  /**
   * An empty list must become null: showNext compares with null, and undefined would bring up the
   * save button without a result.
   */
  GC_LIANBAO_SOUL_REMAKE_QUERY(
    costAll: readonly ItemData[],
    costSingle: readonly ItemData[],
    [pending = null]: readonly (SoulAttrNet | null)[],
  ): void {
    // This answer names no hero, so only the stage can be checked.
    if (!this.inStage()) return;
    this.costAll = costAll;
    this.costSingle = costSingle;
    this.showCosts();
    this.showNext(pending);
    this.ui.btnRemake.disabled = false;
  }

  GC_LIANBAO_SOUL_REMAKE(heroIdx: number, heroID: number, soul: SoulAttrNet): void {
    if (this.isFor(heroIdx, heroID)) this.showNext(soul);
  }

  /**
   * The saved soul moves to the current side, and the save button goes with the emptied result.
   */
  GC_LIANBAO_SOUL_SAVE(heroIdx: number, heroID: number, soul: SoulAttrNet): void {
    if (!this.isFor(heroIdx, heroID)) return;
    this.showNow(soul);
    this.showNext(null);
  }
}
