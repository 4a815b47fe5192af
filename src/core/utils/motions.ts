import { type Fn, Handler, Picture, Point, type Sprite, stage, Tween, timer } from '../../engine';

type Step = Record<string, number>;
type Done = Handler | Fn | null;

export function startTween(node: Sprite, step: Step, duration: number, done: Done = null): void {
  Tween.to(node, step, duration, null, done);
}

/** One step after the other, in their order. */
export function timeline(node: Sprite, steps: readonly Step[], duration: number, done: Done = null): void {
  timeLineComplete(node, [...steps].reverse(), duration, done);
}

/** Takes the steps from the end of the list until it is empty. */
export function timeLineComplete(node: Sprite, steps: Step[], duration: number, done: Done = null): void {
  const step = steps.pop();
  if (step) {
    startTween(node, step, duration, () => timeLineComplete(node, steps, duration, done));
    return;
  }
  if ((done instanceof Handler ? done.fn : done) === timeLineComplete) throw new Error('timeLineComplete call error!!!');
  run(done);
}

function run(done: Done): void {
  if (done instanceof Handler) done.run();
  else done?.();
}

// Shaking, for what wants attention.

export const props: readonly Step[] = [14, -12, 10, -8, 5, 0].map(rotation => ({ rotation }));
const pause = 1200;

export const shakedict = new WeakMap<Sprite, boolean>();

export function setShake(node: Sprite, on: boolean): void {
  const runs = shakedict.get(node) && (Tween.has(node) || timer.has(node, onShakeOnce));
  shakedict.set(node, on);
  if (!on) {
    Tween.clearAll(node);
    timer.clear(node, onShakeOnce);
    node.rotation = 0;
  } else if (!runs) onShakeOnce(node);
}

export function onShakeOnce(node: Sprite): void {
  timeline(node, props, 50, () => onShakeComplete(node));
}

export function onShakeComplete(node: Sprite): void {
  if (shakedict.get(node)) timer.once(pause, node, onShakeOnce, [node]);
}

// Pictures that fly.

/** Swells where it starts, and shrinks into the place where it belongs. */
export function playFlyAnim(path: string, start: Point, end: Point, parent: Sprite = stage, done: Done = null): void {
  const picture = parent.addChild(new Picture(path));
  picture.x = start.x;
  picture.y = start.y;
  Tween.to(picture, { scaleX: 2, scaleY: 2 }, 300, null, () => {
    Tween.to(picture, { scaleX: 0, scaleY: 0, x: end.x, y: end.y }, 500, null, () => {
      picture.destroy();
      run(done);
    });
  });
}

export function playGetItemAnimation(from: Sprite, to: Sprite, icon: number | string, count = 10, arrived?: Fn): void {
  const [start, end] = [from, to].map(node => node.toStage(new Point(node.width / 2, node.height / 2)));
  for (let i = 0; i < count; i++) {
    const picture = stage.addChild(new Picture(`res/image/com/equipment/${icon}.png`));
    picture.anchorX = picture.anchorY = 0.5;
    picture.scaleX = picture.scaleY = 0.3;
    picture.x = start.x;
    picture.y = start.y;
    const land = () => {
      picture.destroy();
      arrived?.();
    };
    Tween.to(picture, { x: end.x, y: end.y }, 600, null, land, i * 100);
  }
}

// Motions without end: clearing the node's tweens stops them. Begun again, one takes the place of the last.

const turns = new WeakMap<Sprite, Tween>();

function turn(node: Sprite, rotation: number, ms: number, done: Fn): void {
  turns.get(node)?.clear();
  turns.set(node, Tween.to(node, { rotation }, ms, null, done));
}

/** Rises and sinks, never at the pace of its neighbours. */
export function tweenObject(node: Sprite, baseY: number, distance = 25, duration = 2000, delay = 1000): void {
  const sink = () => Tween.to(node, { y: baseY }, duration, null, rise);
  const rise = () => Tween.to(node, { y: baseY - distance }, duration, null, sink, Math.random() * delay, true);
  rise();
}

/** With `repeat` off it turns once. */
export function playRotate(node: Sprite, repeat = true, done?: Fn): void {
  turn(node, 360, 3000, () => {
    node.rotation = 0;
    if (repeat) playRotate(node);
    else done?.();
  });
}

export function playRotate2(node: Sprite): void {
  node.rotation = -30;
  turn(node, 30, 500, () => turn(node, -30, 500, () => playRotate2(node)));
}

/** Swings to one side and to the other. */
export function playRotatoAni(node: Sprite, angle = 15): void {
  turn(node, angle, 200, () => turn(node, 0, 200, () => playRotatoAni(node, -angle)));
}
