import { Global, Hero, Utils } from '../../../core';
import { Event, pointer, timer, view } from '../../../engine';
import { PlatformManager, publishers, toast } from '../../../platform';
import { Panel } from '../../../ui';
import { features } from '../../features';

const FROM_LEVEL = 8;
const SECOND = 1000;
/** Shorter ones can't be shared; longer ones end by themselves. */
const LEAST = 5;
const MOST = 20;

const states = {
  ready: { picture: 'luzhi', text: '录制精彩' },
  recording: { picture: 'luzhi1', text: '正在录制' },
  recorded: { picture: 'luzhi2', text: '点击分享' },
};

/** Records the screen, in the one app that lets the game do so. The button can be dragged to where it is not in the way. */
export class GameMaskPanel extends Panel {
  /** The states, as other code names them. */
  static readonly START = 'ready';
  static readonly STOP = 'recording';
  static readonly SHARE = 'recorded';
  static readonly instance = new GameMaskPanel();
  uiClass = view('commonpanel/GameMaskPanel');
  override showLoading = false;
  vType: keyof typeof states = 'ready';
  private startTime = 0;
  /** Where the layout has the button. */
  private place = { x: 0, y: 0 };

  override open(): void {
    if (PlatformManager.isDYXYX()) super.open();
  }

  override onFirst(): void {
    this.setParent(Global.broadcastLayer);
    const { btnVideo } = this.ui;
    this.place = { x: btnVideo.x, y: btnVideo.y };
    btnVideo.on(Event.MOUSE_DOWN, this, () => btnVideo.startDrag());
    btnVideo.on(Event.CLICK, this, this.onTap);
  }

  override onShow(): void {
    // It may have been dragged out of sight.
    Object.assign(this.ui.btnVideo, this.place);
    this.showBtnVideo();
  }

  /** It comes with a level. */
  showBtnVideo(): void {
    if (this.inStage() && Hero.roleBase.lv >= FROM_LEVEL) this.ui.btnVideo.visible = true;
  }

  /** The whole seconds recorded so far. */
  get delayTime(): number {
    return Math.floor((Date.now() - this.startTime) / SECOND);
  }

  private onTap(): void {
    const { KWLogic } = publishers;
    // Its second half would do the next step, such as a new recording while this one is being shared.
    pointer.spendDoubleTap();
    if (this.vType === 'ready') KWLogic?.startVideo?.(() => this.startVideo());
    else if (this.vType === 'recording') this.stop();
    else {
      this.startShare();
      KWLogic?.shareVideo?.(() => {});
    }
  }

  private stop(): void {
    // The app would end the recording, though it can't be shared yet.
    if (this.delayTime < LEAST) toast('超过5秒的视频才能分享');
    else publishers.KWLogic?.stopVideo?.(() => this.stopVideo());
  }

  /** The app has begun to record. */
  startVideo(): void {
    this.startTime = Date.now();
    this.show('recording');
    timer.loop(SECOND, this, this.tick);
  }

  /** The app has ended the recording. */
  stopVideo(): void {
    timer.clear(this, this.tick);
    if (this.vType === 'recording') this.show('recorded');
  }

  startShare(): void {
    this.show('ready');
  }

  private tick(): void {
    this.ui.txtTime.text = Utils.toClockMS(Math.min(this.delayTime, MOST));
    if (this.delayTime >= MOST) this.stop();
  }

  private show(state: keyof typeof states): void {
    const { picture, text } = states[state];
    this.vType = state;
    this.ui.imgIcon.skin = `res/image/com/video/${picture}.png`;
    this.ui.txtDesc.text = text;
    if (state !== 'recorded') this.ui.txtTime.text = Utils.toClockMS(0);
  }
}

declare global {
  interface Features {
    GameMaskPanel: GameMaskPanel;
  }
}

features.GameMaskPanel = GameMaskPanel.instance;
