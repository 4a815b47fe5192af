/*
 * Shows the celebration when a building has reached a new level. The handler named after the
 * server's message only hands its numbers on, after a short delay, and showResult() turns them
 * into lines of old and new values for the dialog.
 */
import { ConfigManager, Utils } from '../../../core';
import { timer } from '../../../engine';
import { type AttrLine, SuccessDialog } from '../../../ui';
import { features } from '../../features';
import { buildIcon, lookAt } from '../create/looks';
import { capacities } from './details';

/** The screen of the building takes note of the result first. */
const DELAY = 10;

/** Celebrates a new level of a building. */
export class buildUpLevelSuccessPanel extends SuccessDialog {
  static readonly instance = new buildUpLevelSuccessPanel();

  GC_BUSINESS_LV_UP_RESULT(...result: number[]): void {
    timer.once(DELAY, this, this.showResult, result);
  }

  private showResult(...[id, lv, oldLv, flower, oldFlower, oldPopCap, newPopCap]: number[]): void {
    const { body, bodyName } = lookAt(id, lv);
    // Ids count from 1 and the list from 0, so building 3 is found at index 2. Types without an
    // entry in capacities get no third line.
    const capacity = capacities[ConfigManager.buildList[id - 1][1].type];
    const lines: AttrLine[] = [
      { name: '等级', value: oldLv, next: lv },
      { name: '威望', value: Utils.getZdlNum(oldFlower), next: Utils.getZdlNum(flower) },
    ];
    if (capacity) lines.push({ name: capacity, value: oldPopCap, next: newPopCap });
    // A result that comes while the dialog is still up names no sound.
    const sound = this.inStage() ? '' : 'get';
    this.celebrate({ title: '升级成功', sound, picture: buildIcon(body), lines, text: bodyName });
  }
}

declare global {
  interface Features {
    buildUpLevelSuccessPanel: buildUpLevelSuccessPanel;
  }
}

features.buildUpLevelSuccessPanel = buildUpLevelSuccessPanel.instance;
