/*
 * Shows a screen for 2000 ms, then closes it and moves the story on: to the next step of the
 * system guide while its list has entries, otherwise by telling the server that the main task is
 * finished.
 */
import { timer, view } from '../../engine';
import { Msg } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';

const SHOWN = 2000;

/** The crowd is convinced. */
export class ArgueWinPanel extends Panel {
  static readonly instance = new ArgueWinPanel();
  uiClass = view('guide/ArgueWinPanel');

  show(): void {
    timer.once(SHOWN, this, this.leave);
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.setBlackMask(0);
  }

  /** Also when the screen has been put away. */
  private leave(): void {
    this.close();
    this.goOn();
  }

  goOn(): void {
    if (features.SystemGuideManager?.list.length) features.SystemGuideManager.nextStep();
    else Msg.CG_MAINTASK_FINISH();
    features.MainPanel?.showMainPanelUI(true);
  }
}
