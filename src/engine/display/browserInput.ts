import { keys, type Modifiers } from '../input/keys';
import { pointer } from '../input/pointer';
import { stage } from '../stage';

/** For a wheel that counts in lines instead of pixels. */
const linePixels = 40;

/** The key code of what an input method takes for itself. */
const INPUT_METHOD = 229;

/** Passes the browser's events on while they last: only then may we play sound, open the keyboard or use the clipboard. */
export function listenToInput(canvas: HTMLCanvasElement): void {
  /** The finger or mouse that is down. */
  let held: number | null = null;

  canvas.style.touchAction = 'none';
  canvas.addEventListener('contextmenu', event => event.preventDefault());
  // The mouse events that follow a touch would take the keyboard away from an input that has just got it.
  canvas.addEventListener('mousedown', event => {
    event.preventDefault();
    // Nor would a frame with the game in it get the keys then.
    if (!document.hasFocus()) window.focus();
  });

  canvas.addEventListener('pointerdown', event => {
    if (held !== null || !event.isPrimary || event.button !== 0 || pointer.isEcho(...place(event))) return;
    held = event.pointerId;
    // Moves and the release come to the canvas wherever they happen.
    canvas.setPointerCapture(held);
    pointer.down(...place(event));
  });
  canvas.addEventListener('pointermove', event => {
    if (event.isPrimary && event.pointerId === (held ?? event.pointerId)) pointer.move(...place(event));
  });
  canvas.addEventListener('pointerup', event => {
    if (event.pointerId !== held) return;
    held = null;
    pointer.up(...place(event));
  });
  canvas.addEventListener('lostpointercapture', event => {
    // Without a release before it, the system has taken the touch away.
    if (event.pointerId !== held) return;
    held = null;
    pointer.cancel();
  });
  canvas.addEventListener('pointerleave', event => {
    if (event.isPrimary && held === null) pointer.leave();
  });

  const onWheel = (event: WheelEvent) => {
    event.preventDefault();
    const scale = (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? linePixels : 1) / stage.canvasScale;
    pointer.wheel(...place(event), event.deltaX * scale, event.deltaY * scale);
  };
  canvas.addEventListener('wheel', onWheel, { passive: false });

  addEventListener('keydown', event => {
    // The keys of an unfinished word belong to the input method. For the one that ends it, Safari says so by its code alone.
    if (!event.isComposing && event.keyCode !== INPUT_METHOD) keys.down(event.code, event.key, modifiers(event));
  });
  addEventListener('keyup', event => keys.up(event.code, event.key, modifiers(event)));

  function place({ clientX, clientY }: MouseEvent): [x: number, y: number] {
    const { left, top } = canvas.getBoundingClientRect();
    return [(clientX - left) / stage.canvasScale, (clientY - top) / stage.canvasScale];
  }
}

function modifiers({ shiftKey, ctrlKey, altKey }: KeyboardEvent): Modifiers {
  return { shift: shiftKey, ctrl: ctrlKey, alt: altKey };
}
