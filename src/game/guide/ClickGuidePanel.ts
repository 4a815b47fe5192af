import { Global } from '../../core';
import { Event, type Press, type Sprite, stage, timer, view } from '../../engine';
import { isComingIn, Panel } from '../../ui';
import { features } from '../features';
import { passOn } from '../passOn';
import { type ScreenId, screenOf } from './Conditions';
import { Spotlight } from './Spotlight';

const POLL = 2;

interface Hint {
  /** Name of the control in its screen. */
  targetName: string;
  paneId: ScreenId;
}

/** A hand that leads from one control to the next, outside the tutorials. A tap beside them ends it, and counts where it was. */
export class ClickGuidePanel extends Panel {
  static readonly instance = new ClickGuidePanel();
  uiClass = view('guide/ClickGuidePanel');
  override showLoading = false;

  private list: readonly Hint[] = [];
  private curIndex = 0;
  private target: Sprite | null = null;
  private light!: Spotlight;

  show(list: readonly Hint[]): void {
    if (list.length === 0) return;
    this.list = list;
    this.curIndex = 0;
    this.nextStep();
  }

  private nextStep(): void {
    const hint = this.list[this.curIndex];
    if (!hint?.targetName) {
      this.close();
      return;
    }
    if (this.initFlag) this.light.putBack();
    this.target = null;
    this.curIndex++;
    timer.loop(POLL, this, this.onTimer, [hint]);
    this.onTimer(hint);
  }

  /** Waits for the screen, and until it has slid in: the control is to stay where the player has seen it. */
  private onTimer({ targetName, paneId }: Hint): void {
    const panel = screenOf(paneId);
    if (!panel) timer.clear(this, this.onTimer);
    if (!panel?.inStage() || isComingIn(panel.ui)) return;
    timer.clear(this, this.onTimer);
    const target = panel.ui.find(targetName);
    if (!target?.visible) return;
    this.target = target;
    this.openAnew();
  }

  override onFirst(): void {
    this.setParent(Global.broadcastLayer);
    this.light = new Spotlight(this.ui.boxContent);
    this.ui.boxContent.on(Event.MOUSE_DOWN, this, this.onPress);
    this.ui.boxContent.on(Event.CLICK, this, this.onTouch);
  }

  override onShow(): void {
    // It may have gone while this was loaded.
    if (!this.target?.onStage) {
      this.close();
      return;
    }
    this.ui.bg.alpha = 0.1;
    this.light.lift(this.target);
    this.light.point(this.light.middle, 0);
  }

  /** Without a control, because the next one is hidden or on its way, any press ends it. */
  private onPress(press: Press): void {
    if (this.light.node && !this.light.isBeside(press)) return;
    this.close();
    passOn(press);
  }

  private onTouch(press: Press): void {
    if (!this.light.isBeside(press)) this.nextStep();
  }

  override onResize(): void {
    super.onResize();
    if (!this.initFlag) return;
    this.ui.bg.drawing.clear().rect(0, -stage.y, Global.STAGE_WIGTH, stage.height, '#000000');
    this.light?.renew();
  }

  override onHide(): void {
    timer.clear(this, this.onTimer);
    this.light.end();
    this.target = null;
  }
}

declare global {
  interface Features {
    /** A hand that points at one control after another. */
    ClickGuidePanel: ClickGuidePanel;
  }
}

features.ClickGuidePanel = ClickGuidePanel.instance;
