import { LangManager, type Magic, Utils } from '../../core';
import type { MainTaskNet } from '../../net';
import type { MainView } from './mainView';

type Ui = Pick<MainView, 'taskItem' | 'imgTaskDone' | 'imgTaskGet' | 'boxTaskAni' | `txtTask${'Gain' | 'Info' | 'Cnt'}`>;

const DONE = 1;

/** Shows a main task: what there is to gain, what is to be done, and a light that runs over it once it is done. */
export class TaskBox {
  private sweep: Magic | null = null;
  /** Tasks are told again and again while they are being done. */
  private reward = '';

  constructor(private readonly ui: Ui) {}

  fill({ item, desc, nowCnt, maxCnt, state }: MainTaskNet): void {
    const { taskItem, txtTaskGain, txtTaskInfo, txtTaskCnt, imgTaskDone, imgTaskGet, boxTaskAni } = this.ui;
    const reward = `${item.id} ${item.cnt}`;
    if (reward !== this.reward) {
      this.reward = reward;
      taskItem.setItemData(item);
      // The cell is small, its own count too small to read.
      taskItem.setCount(0);
      txtTaskGain.text = item.cnt > 1 ? Utils.formatNumber(item.cnt) : '';
    }
    txtTaskInfo.text = LangManager.getLang(desc);
    txtTaskCnt.text = maxCnt > 0 ? `${nowCnt}/${maxCnt}` : '';
    boxTaskAni.visible = imgTaskDone.visible = imgTaskGet.visible = state === DONE;
    if (state === DONE) this.sweep ??= Utils.playMagic(boxTaskAni, 154, 30, 'saoguang4', undefined, true, 1, 0.5);
  }
}
