/*
 * Runs rich-text notices across a banner, one at a time. show queues a text and starts the banner
 * only when it is idle; start takes the next text, puts the banner on the broadcast layer and
 * calls move. The last tween of move calls start again, until the queue is empty and the banner
 * removes itself.
 */
import { Global } from '../../core';
import { Picture, RichText, Sprite, Tween } from '../../engine';

const WIDTH = 560;
const HEIGHT = 42;

/** A banner on which notices run by, one after another. */
class HorceBroadcastItem extends Sprite {
  private playing = false;
  private readonly nowMsgs: string[] = [];
  private readonly label = new RichText();

  constructor() {
    super();
    this.mouseEnabled = false;
    this.width = WIDTH;
    this.height = HEIGHT;
    this.pivotY = HEIGHT / 2;
    this.y = 135;
    this.clip = true;
    const ground = new Picture('res/image/com/main/zjm_ltian_nrbg.png');
    this.addChild(Object.assign(ground, { sizeGrid: '8,10,14,10', width: WIDTH, height: HEIGHT }));
    this.label.style.fontSize = 20;
    this.label.style.color = '#feffff';
    this.label.style.wordWrap = false;
    this.label.y = 8;
    this.addChild(this.label);
  }

  show(text: string): void {
    this.nowMsgs.push(text);
    if (!this.playing) this.start();
  }

  private start(): void {
    const text = this.nowMsgs.shift();
    // Only undefined means an empty queue; an empty text would still take its turn.
    this.playing = text !== undefined;
    if (text === undefined) {
      this.removeSelf();
      return;
    }
    this.label.innerHTML = text;
    this.label.x = WIDTH;
    this.x = (Global.STAGE_WIGTH - WIDTH) / 2;
    Global.broadcastLayer.addChild(this);
    this.move();
  }

  private move(): void {
    const { label } = this;
    const width = label.contentWidth;
    this.scaleY = 0;
    Tween.to(this, { scaleY: 1 }, 200);
    // All delays count from one moment: in by 1200 ms, at rest until 2400, out by 4400, folded up
    // by 5100.
    Tween.to(label, { x: (WIDTH - width) / 2 }, 1000, null, null, 200);
    Tween.to(label, { x: -width - 50 }, 2000, null, null, 2400);
    Tween.to(this, { scaleY: 0 }, 200, null, () => this.start(), 4900);
  }
}

export class HorceBroadcast {
  private static readonly banner = new HorceBroadcastItem();

  /** Rich text. */
  static show(text: string): void {
    HorceBroadcast.banner.show(text);
  }
}
