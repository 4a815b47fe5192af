import { LangManager, Utils } from '../../../core';
import { type Label, type Sprite, timer } from '../../../engine';

const SECOND = 1000;
const ROOF = 32;

/** What people at a building say now and then. */
export class Talk {
  private wait = someTime();
  private waited = 0;

  constructor(private readonly bubble: Sprite) {
    bubble.visible = false;
  }

  /** `lines` are parted by "|". Where there is nothing to say, it is tried again a second later. */
  onSecond(lines: string): void {
    if (++this.waited < this.wait) return;
    const all = lines.split('|');
    const line = all[Utils.random(0, all.length - 1)];
    if (!line) return;
    this.wait = someTime();
    this.waited = 0;
    timer.once(SECOND, this, this.say, [line]);
  }

  private say(line: string): void {
    const { bubble } = this;
    const text = bubble.childNamed('txtTalk') as Label;
    text.text = LangManager.getLang(line);
    bubble.height = text.height + 30;
    // It grows upwards: the tail stays at the roof.
    bubble.y = ROOF - bubble.height;
    bubble.visible = true;
    timer.after(5 * SECOND, this, () => {
      bubble.visible = false;
    });
  }
}

const someTime = () => Utils.random(40, 60);
