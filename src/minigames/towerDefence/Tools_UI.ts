import { LangManager, Utils } from '../../core';
import { Ease, Event, type Label, Sprite, stage, Tween, timer } from '../../engine';
import { ScaleButton } from '../../ui';

const TIP = 'TIPLabel';

/** Where a node comes from, or goes to. */
const away: Record<number, (node: Sprite) => Record<string, number>> = {
  1: node => ({ y: -node.height }),
  2: node => ({ x: stage.height + node.width }),
  3: node => ({ y: stage.height + node.height }),
  4: node => ({ x: -node.width }),
  5: node => ({ scaleX: node.scaleX * 0.1, scaleY: node.scaleY * 0.1 }),
  6: node => ({ scaleX: node.scaleX * 2, scaleY: node.scaleY * 2 }),
};

/** Notices, and how things of this game move. */
export class Tools_UI {
  /** One at a time. */
  static Tip(title: string): void {
    stage.childNamed(TIP)?.destroy();
    const label = stage.addChild(newNotice(title));
    label.name = TIP;
    label.mouseEnabled = false;
    Tween.to(label, { centerY: -200 }, 2500);
    Tween.to(label, { alpha: 0 }, 1500, null, null, 1000);
    timer.after(3000, label, label.destroy);
  }

  /** Nothing can be tapped until the function that it gives back is called. */
  static TipLoading(): () => void {
    const cover = new Sprite();
    cover.left = cover.right = cover.top = cover.bottom = 0;
    cover.zOrder = 99;
    cover.mouseEnabled = true;
    cover.addChild(newNotice(LangManager.getLang('加载中')));
    stage.addChild(cover);
    return () => cover.destroy();
  }

  /** It grows (type 1) or shrinks (type 2) while it is pressed. */
  static AnimationUI_BtnScale(btn: Sprite, type = 2, scale = 0.2): void {
    btn.mouseEnabled = true;
    btn.offAll(Event.MOUSE_DOWN);
    const effect = btn.getComponent(ScaleButton) ?? btn.addComponent(ScaleButton);
    effect.downscale = type === 1 ? 1 + scale : 1 - scale;
  }

  /** It unrolls and fades, again and again. */
  static AnimationUI_1(image: Sprite, time = 3000): void {
    const sweep = () => {
      image.scaleX = 0;
      image.alpha = 1;
      Tween.to(image, { scaleX: 1 }, time * 0.1, null, () => Tween.to(image, { alpha: 0 }, time * 0.1));
    };
    sweep();
    timer.loop(time, image, sweep);
  }

  /** It comes from another size to its own. It stays centred, so a screen may change its height meanwhile. */
  static pop(node: Sprite, from: number): void {
    node.scaleX = node.scaleY = from;
    Tween.to(node, { scaleX: 1, scaleY: 1 }, 300, Ease.backOut, null, 0, true);
  }

  /** From now on it stands, turns and grows about its middle. */
  static NodeToXY(node: Sprite): void {
    const { width, height, scaleX, scaleY } = node;
    const x = node.x + (width / 2 - node.originX) * scaleX;
    const y = node.y + (height / 2 - node.originY) * scaleY;
    node.anchorX = node.anchorY = undefined;
    node.left = node.right = node.top = node.bottom = node.centerX = node.centerY = undefined;
    node.pivotX = width / 2;
    node.pivotY = height / 2;
    node.x = x;
    node.y = y;
  }

  /** It flies in from above (1), the right (2), below (3) or the left (4), grows (5) or shrinks (6). */
  static AnimationUI_Show(node: Sprite, type = 5, time = 500, cb: (() => void) | null = null, delay = 0): void {
    Tools_UI.NodeToXY(node);
    const from = away[type](node);
    node.visible = delay === 0;
    timer.after(delay, node, () => {
      node.visible = true;
      Tween.from(node, from, time, Ease.backOut, cb);
    });
  }

  /** The same way out. Then it stands in its place again, so whoever calls this hides it. */
  static AnimationUI_Hide(node: Sprite, type = 5, time = 500, cb: (() => void) | null = null, delay = 0): void {
    Tools_UI.NodeToXY(node);
    const { x, y, scaleX, scaleY } = node;
    const back = () => {
      Object.assign(node, { x, y, scaleX, scaleY });
      cb?.();
    };
    Tween.to(node, away[type](node), time, Ease.backIn, back, delay);
  }
}

function newNotice(text: string): Label {
  const label = Utils.getNewLabel(text);
  label.font = 'Microsoft YaHei';
  label.fontSize = 40;
  label.color = '#ffffff';
  label.align = 'center';
  label.valign = 'middle';
  label.padding = '20,50,20,50';
  label.zOrder = 99;
  label.centerX = 0;
  label.centerY = 0;
  label.drawing.rect(0, 0, label.width, label.height, '#00000099');
  return label;
}
