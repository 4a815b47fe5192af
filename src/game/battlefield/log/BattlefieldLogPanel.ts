/*
 * Shows two lists of battle reports in a panel that slides in and out at the left. Choosing a tab
 * shows its list and asks the server for the entries; the answer comes back through the method
 * named after the message, which sorts it and fills the Log. Own fights can carry a button that
 * opens the battle's details. Presses are blocked while the panel slides.
 */
import { features, LangManager } from '../../../core';
import { Event, Handler, Tween, view } from '../../../engine';
import { type GBRecordNetPer, type Handlers, Msg } from '../../../net';
import { Log, Panel } from '../../../ui';
import { BattleDataDetailDialog } from '../../battle/result/BattleDataDetailDialog';

type News = Parameters<Handlers['GardenBattleHandler']['GC_GARDEN_BATTLE_RECORD']>[0][number];

/**
 * These are the positions of the two labels of btnMainType in the scene.
 */
const GENERAL = 0;
const OWN = 1;
/**
 * The box is 640 wide and its fold button reaches to 652, so at -700 all of it is off the left
 * edge.
 */
const OUTSIDE = -700;
const SLIDE = 150;

/** News of the battlefield, and the player's own fights. It slides in from the left. */
export class BattlefieldLogPanel extends Panel {
  static readonly instance = new BattlefieldLogPanel();
  uiClass = view('battlefield/BattlefieldLogPanel');
  override res = ['battlefield'];
  private news!: Log;
  private records!: Log;

  override onFirst(): void {
    this.setDialog(false);
    this.setMaskEffect(false);
    const { ui } = this;
    this.news = new Log(ui.listPanel);
    this.records = new Log(ui.listPanel2);
    ui.btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    ui.btnShouqi.on(Event.CLICK, this, this.onClose);
  }

  override onShow(): void {
    const { ui } = this;
    ui.mouseEnabled = false;
    ui.box.x = OUTSIDE;
    Tween.to(ui.box, { x: 0 }, SLIDE, null, () => {
      ui.mouseEnabled = true;
    });
    // Going through -1 makes GENERAL a change even if that tab was still chosen, so its news is
    // asked for again. onMainTypeChange ignores the -1.
    ui.btnMainType.selectedIndex = -1;
    ui.btnMainType.selectedIndex = GENERAL;
  }

  override onHide(): void {
    Tween.clearAll(this.ui.box);
  }

  private onMainTypeChange(value: number): void {
    if (value < 0) return;
    const { listPanel, listPanel2 } = this.ui;
    listPanel.visible = value === GENERAL;
    listPanel2.visible = value === OWN;
    if (value === GENERAL) Msg.CG_GARDEN_BATTLE_RECORD();
    else Msg.CG_GARDEN_BATTLE_RECORD_PERSON();
  }

  /**
   * An answer can arrive after the panel has gone, and is then dropped. The list is copied because
   * sort works in place.
   */
  GC_GARDEN_BATTLE_RECORD(list: readonly News[]): void {
    if (!this.inStage()) return;
    this.news.show([...list].sort(byTime).map(({ ts, desc }) => ({ text: LangManager.getLang(desc), age: timeText(ts) })));
  }

  /**
   * The button needs a fighter on both sides, since onDetailClick reads the first of each.
   */
  GC_GARDEN_BATTLE_RECORD_PERSON(recordList: readonly GBRecordNetPer[]): void {
    if (!this.inStage()) return;
    const entries = [...recordList].sort(byTime).map(record => ({
      text: LangManager.getLang(record.desc),
      age: timeText(record.ts),
      button: hasBoth(record)
        ? ([LangManager.getLang('详情'), () => this.onDetailClick(record)] as [string, () => void])
        : undefined,
    }));
    this.records.show(entries);
  }

  private onDetailClick({ isWin, self, target, result }: GBRecordNetPer): void {
    const details = BattleDataDetailDialog.instance;
    details.isWin = isWin === 1;
    details.play1 = self[0];
    details.play2 = target[0];
    details.setHurtData(result);
    details.open();
  }

  /**
   * The panel closes only when the slide has ended, and the log button of the main panel comes
   * back after that.
   */
  private onClose(): void {
    const { ui } = this;
    ui.mouseEnabled = false;
    Tween.to(ui.box, { x: OUTSIDE }, SLIDE, null, () => {
      ui.mouseEnabled = true;
      this.close();
      features.BattlefieldMainPanel?.showLogButton();
    });
  }
}

/**
 * Latest first.
 */
const byTime = (a: { ts: number }, b: { ts: number }) => b.ts - a.ts;
const hasBoth = ({ self, target }: GBRecordNetPer) => self.length > 0 && target.length > 0;

/** As in 2024-3-7 09:05:00, by the player's clock. */
export function timeText(seconds: number): string {
  // Date counts in milliseconds, and its months from 0.
  const date = new Date(seconds * 1000);
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(part => String(part).padStart(2, '0'));
  return `${day} ${time.join(':')}`;
}
