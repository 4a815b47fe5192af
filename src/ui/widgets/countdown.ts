import { LangManager, Utils } from '../../core';
import { Component, type Label, type Sprite, timer } from '../../engine';

export interface CountdownLook {
  /** How the seconds are written; as the two largest units unless it is told. */
  format?: (seconds: number) => string;
  /** The words around them: "{1}后刷新". */
  words?: string;
  /** What stands there when the time is over: nothing unless it is told; `null` keeps what it said last. */
  over?: string | null;
  /** Seen only while there is time left. */
  box?: Sprite;
  /** Runs once, when the time is over and the label shows; a second time when it is told again that none is left. */
  end?: () => void;
}

/** A server that counts in whole seconds may be asked a moment too early. One that has no more to tell is left alone. */
const MOST_ENDS = 2;

/**
 * Writes the time left until a moment of the local clock, each second while the label is on the stage. A new call takes
 * the place of the last one; a moment of 0 ends it.
 */
export function countdown(label: Label, until: number, look: CountdownLook = {}): void {
  (label.getComponent(Countdown) ?? label.addComponent(Countdown)).begin(until, look);
}

class Countdown extends Component {
  declare owner: Label;

  private until = 0;
  private look: CountdownLook = {};
  /** Since there was time left. */
  private ends = 0;

  begin(until: number, look: CountdownLook): void {
    this.until = until;
    this.look = look;
    if (until > Date.now()) this.ends = 0;
    this.write();
    if (this.owner.onStage) timer.loop(1000, this, this.tick);
  }

  override onEnable(): void {
    this.write();
    timer.loop(1000, this, this.tick);
  }

  override onDisable(): void {
    timer.clear(this, this.tick);
  }

  /** The end waits for a tick: a server that answers with no time left is not asked again at once. */
  private tick(): void {
    if (this.write()) return;
    timer.clear(this, this.tick);
    const { until, look } = this;
    this.until = 0;
    if (until > 0 && this.ends++ < MOST_ENDS) look.end?.();
  }

  private write(): boolean {
    const { owner, until, look } = this;
    const { format = Utils.toDateTwo, words = '{1}', over = '', box } = look;
    const left = until - Date.now();
    if (left > 0) owner.text = LangManager.getLangArg(words, [format(Math.floor(left / 1000))]);
    else if (over !== null) owner.text = over;
    if (box) box.visible = left > 0;
    return left > 0;
  }
}
