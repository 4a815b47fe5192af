import { Event, Point, pointer, Sprite, Tween, timer } from '../engine';

/** How long each effect takes, in ms, until the step with which it ends. */
const LASTS = [0, 100, 120, 200];

class Cover extends Sprite {
  override name = 'cover';
}

/** Whether the dialog does not take taps yet. */
export const isComingIn = (ui: Sprite): boolean => ui.children.some(child => child instanceof Cover);

/**
 * Brings the content of a dialog in, which lies just above its mask: 1 pops up, 2 slides in from the left, 3 stands still while
 * the bars above and below it slide in. Taps in this moment were meant for what lay there before, and do nothing.
 */
export function playOpenEffect(ui: Sprite, type: number): void {
  const [mask, content, topBar, bottomBar] = ui.children;
  if (!content || !LASTS[type]) return;
  const { x, y, width, height } = mask;
  const cover = ui.addChild(Object.assign(new Cover(), { x, y, width, height, mouseEnabled: true }));
  // Or it would be a click on the dialog itself, and some close wherever they are clicked.
  cover.on(Event.MOUSE_DOWN, null, () => pointer.callOffClick());
  timer.after(LASTS[type], cover, () => cover.removeSelf());
  if (type === 1) {
    holdByMiddle(content);
    content.alpha = 1;
    content.scaleX = content.scaleY = 0.5;
    Tween.to(content, { scaleX: 1.05, scaleY: 1.05 }, 80, null, () => {
      Tween.to(content, { scaleX: 1, scaleY: 1 }, 10);
    });
  } else if (type === 2) {
    content.centerX = -670;
    Tween.to(content, { centerX: 30 }, 80, null, () => {
      Tween.to(content, { centerX: 0 }, 20);
    });
  } else {
    topBar.top = -50;
    bottomBar.bottom = -900;
    Tween.to(topBar, { top: 0 }, 200);
    Tween.to(bottomBar, { bottom: 0 }, 200);
  }
}

/** Scaling leaves the middle where it is, however the scene has placed the node. */
function holdByMiddle(node: Sprite): void {
  if (node.anchorX === 0.5 && node.anchorY === 0.5) return;
  const middle = node.toNode(new Point(node.width / 2, node.height / 2), node.parent!);
  node.anchorX = node.anchorY = 0.5;
  node.x = middle.x;
  node.y = middle.y;
}
