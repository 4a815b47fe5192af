import { LangManager } from '../../core';
import { Button, Event, stage } from '../../engine';
import { build } from '../build';

interface Fault {
  errNo?: number;
}

interface Recorder {
  onStart(listener: () => void): void;
  onStop(listener: (file: { videoPath: string }) => void): void;
  onError(listener: (fault: Fault) => void): void;
  start(request: { duration: number }): void;
  stop(): void;
}

export interface RecordingApp {
  getGameRecorderManager?(): Recorder;
  shareAppMessage?(video: object): void;
  showModal?(dialog: { title: string; content: string }): void;
}

const IDLE = 0;
const RECORDING = 1;
/** Its looks, by state: idle, recording, ready to share. */
const skins = ['luzhi', 'luzhizhong', 'fasong'];

/** In seconds; the app ends a recording by itself after that. */
const LONGEST = 180;
/** Whoever presses longer, in ms, wants to move the button. */
const LONG_PRESS = 500;
const TOO_SHORT = 21105;

/** Records the screen: a tap begins, the next one ends, the third shares the video. It can be dragged out of the way. */
export class RecordButton {
  private readonly button = new Button();
  private readonly recorder: Recorder;
  private state = IDLE;
  private pressed = 0;
  private isRecording = false;
  private video = '';
  /** The player has shared what the app has not finished writing. */
  private isAwaited = false;

  constructor(private readonly app: RecordingApp) {
    this.recorder = app.getGameRecorderManager!();
    this.recorder.onStart(() => (this.isRecording = true));
    this.recorder.onStop(file => this.keep(file.videoPath));
    this.recorder.onError(fault => this.fail(fault));
    const { button } = this;
    button.y = stage.height - 272;
    button.on(Event.MOUSE_DOWN, this, this.press);
    button.on(Event.CLICK, this, this.tap);
    stage.addChild(button);
    this.show(IDLE);
  }

  /** After a new connection. What is still being recorded can be ended. */
  reset(): void {
    this.show(this.isRecording ? RECORDING : IDLE);
  }

  private show(state: number): void {
    this.state = state;
    this.button.skin = `res/image/com/platform/ks/cm_btn_${skins[state]}.png`;
  }

  private press(): void {
    this.pressed = Date.now();
    this.button.startDrag();
  }

  private tap(): void {
    if (Date.now() - this.pressed >= LONG_PRESS) return;
    const { state } = this;
    this.show((state + 1) % skins.length);
    if (state === IDLE) {
      this.video = '';
      this.isAwaited = false;
      this.recorder.start({ duration: LONGEST });
    } else if (state === RECORDING) {
      if (this.isRecording) this.recorder.stop();
    } else if (this.video) this.share();
    else this.isAwaited = true;
  }

  private keep(video: string): void {
    this.isRecording = false;
    this.video = video;
    if (this.isAwaited) this.share();
    this.isAwaited = false;
  }

  private share(): void {
    this.app.shareAppMessage?.({
      title: LangManager.getLang('限时活动火热进行中'),
      channel: 'video',
      templateId: build.videoTemplate,
      extra: { videoPath: this.video, withVideoId: true },
      fail: (fault: Fault) => this.fail(fault),
    });
  }

  private fail({ errNo }: Fault): void {
    this.isRecording = false;
    this.isAwaited = false;
    this.show(IDLE);
    if (errNo !== TOO_SHORT) return;
    this.app.showModal?.({ title: LangManager.getLang('录屏失败'), content: LangManager.getLang('录屏时长低于3秒') });
  }
}
