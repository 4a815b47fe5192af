/*
 * Shows items in a scrollable row, each appearing one PACE after the one before. show adds all
 * cells hidden and sets a timer for each; clear stops those timers and moves the cells to idle,
 * from where the next show takes them again before it makes new ones.
 */
import { LangManager, Utils } from '../../../core';
import { type ScrollPanel, timer } from '../../../engine';
import type { ItemData } from '../../../net';
import { Grid, GridType, StageMaskPanel } from '../../../ui';

const WIDTH = 99;
const GAP = 19;
const SCALE = 0.9;
const Y = 46;
const ACROSS = 6;
const PACE = 80;

/** What was won, one after another. The player's taps wait until all of it is there. */
export class RewardRow {
  private readonly shown: Grid[] = [];
  private readonly idle: Grid[] = [];

  constructor(private readonly panel: ScrollPanel) {
    Utils.initScrolPanel(panel);
  }

  clear(): void {
    // Comes first, or a reveal still waiting would show a cell that has already been taken back.
    timer.clear(this, this.reveal);
    for (const cell of this.shown.splice(0)) {
      cell.removeSelf();
      cell.clear();
      this.idle.push(cell);
    }
  }

  /** The first ones bear a mark. */
  show(items: readonly ItemData[], marked: number): void {
    const { panel } = this;
    const across = items.length * WIDTH + (items.length - 1) * GAP;
    // Fewer than six are centred: three take 3 * 99 + 2 * 19 = 335, so the first starts 167.5 left
    // of the middle. Six or more start at the left edge and can be scrolled.
    const start = items.length < ACROSS ? panel.width / 2 - across / 2 : 0;
    items.forEach((item, i) => {
      const cell = this.idle.pop() ?? new Grid();
      cell.x = start + i * (WIDTH + GAP);
      cell.y = Y;
      cell.scaleX = SCALE;
      cell.scaleY = SCALE;
      cell.visible = false;
      cell.setType(GridType.ITEM1);
      cell.setItemData(item);
      if (i < marked) cell.setTopLeftImage(LangManager.getPath('common/frame_shoutong.png'), 1);
      panel.addChild(cell);
      this.shown.push(cell);
      timer.after(PACE * i, this, this.reveal, [cell]);
    });
    panel.scrollTo(0, 0);
    // With four items the last appears at 240 and the mask goes at 320; with none it goes without
    // delay. The timer belongs to the mask, so clear does not stop it and taps still come back.
    timer.after(PACE * items.length, StageMaskPanel.instance, letTap);
  }

  private reveal(cell: Grid): void {
    cell.visible = true;
    cell.playAni();
    Utils.playMagicOnce(cell, Grid.WIDTH / 2, Grid.HEIGHT / 2, 10211);
  }
}

const letTap = () => StageMaskPanel.instance.close();
