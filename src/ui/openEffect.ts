import { Point, type Sprite, Tween } from '../engine';

/**
 * Brings the content of a dialog in, which lies just above its mask. Until it has arrived the dialog takes no input:
 * 1 pops up, 2 slides in from the left, 3 stands still while the bars above and below it slide in.
 */
export function playOpenEffect(ui: Sprite, type: number): void {
  const [, content, topBar, bottomBar] = ui.children;
  const takeInput = () => {
    ui.mouseEnabled = true;
  };
  ui.mouseEnabled = false;
  if (content && type === 1) {
    holdByMiddle(content);
    content.alpha = 1;
    content.scaleX = content.scaleY = 0.5;
    Tween.to(content, { scaleX: 1.05, scaleY: 1.05 }, 80, null, () => {
      Tween.to(content, { scaleX: 1, scaleY: 1 }, 10, null, takeInput);
    });
  } else if (content && type === 2) {
    content.centerX = -670;
    Tween.to(content, { centerX: 30 }, 80, null, () => {
      Tween.to(content, { centerX: 0 }, 20, null, takeInput);
    });
  } else if (content && type === 3) {
    topBar.top = -50;
    bottomBar.bottom = -900;
    Tween.to(topBar, { top: 0 }, 200);
    Tween.to(bottomBar, { bottom: 0 }, 200, null, takeInput);
  } else takeInput();
}

/** Scaling leaves the middle where it is, however the scene has placed the node. */
function holdByMiddle(node: Sprite): void {
  if (node.anchorX === 0.5 && node.anchorY === 0.5) return;
  const middle = node.toNode(new Point(node.width / 2, node.height / 2), node.parent!);
  node.anchorX = node.anchorY = 0.5;
  node.x = middle.x;
  node.y = middle.y;
}
