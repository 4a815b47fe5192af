/*
 * Lets the player pick a number of fights and hands it to the line-up screen; it sends no request
 * itself. `show` stores its arguments and reopens the dialog, and `onShow` fills the scene from
 * those fields. The handlers are attached in `onFirst` and read the fields when they run.
 */
import { features, LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { signals } from '../grids/inks';
import { CenterBroadcast } from '../notices';
import { Panel } from '../Panel';

/** Asks how often to fight, and leads on to the line-up. */
export class CXSweepCntDailog extends Panel {
  static readonly instance = new CXSweepCntDailog();
  uiClass = view('copy/xiuluo/CXSweepCntDailog');

  private itemID = 0;
  private maxNum = 0;
  private battleType = 0;
  private param = '';
  private freeSweepCnt = 0;

  /** Each fight costs one piece of the item; free ones count in `maxNum`. The line-up is given `param` and the count. */
  show(itemID: number, maxNum: number, battleType: number, param: string | number = '', freeSweepCnt = 0): void {
    this.itemID = itemID;
    this.maxNum = maxNum;
    this.battleType = battleType;
    // Made text here so that a numeric 0 becomes '0', which `confirm` takes as given: with 3
    // fights the line-up gets '0|3'. An empty `param` sends the count alone.
    this.param = String(param);
    this.freeSweepCnt = freeSweepCnt;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true);
    const { numstep, btnConfirm } = this.ui;
    // `maxNum` is read at each change, so this one handler serves later openings too: 3 of 10
    // reads "3/10".
    numstep.change = count => {
      this.ui.txtMaxCnt.text = `${count}/${this.maxNum}`;
    };
    btnConfirm.on(Event.CLICK, this, this.confirm);
  }

  override onShow(): void {
    const { imgIcon, numstep, txtTip } = this.ui;
    const { maxNum, freeSweepCnt } = this;
    Utils.setItemIcon(imgIcon, this.itemID);
    numstep.setMaxCount(maxNum);
    // The limit is set before the count. With 2 free fights out of 10 the stepper is asked to
    // begin at 2.
    if (freeSweepCnt > 0) numstep.setCount(freeSweepCnt);
    txtTip.visible = freeSweepCnt > 0;
    const words = Utils.font(LangManager.getLang('剩余免费挑战次数：'), signals().open, 24);
    txtTip.innerHTML = words + Utils.font(freeSweepCnt, signals().good, 24);
  }

  override onHide(): void {
    this.ui.numstep.stopAddReduceOne();
  }

  private confirm(): void {
    const { param } = this;
    const count = String(this.ui.numstep.getCount());
    // The line-up is a feature that may not be there; the player is then told so, and the dialog
    // closes either way.
    if (features.ZZTeamShapePanel) features.ZZTeamShapePanel.show(this.battleType, param ? `${param}|${count}` : count);
    else CenterBroadcast.notYet();
    this.close();
  }
}
