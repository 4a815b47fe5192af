/*
 * Takes nine screens through 10,000 pseudo-random steps and compares the stage after each with a
 * small model of the history. The model keeps the places in `way`, while `wanted` and `clicks`
 * mirror what a `Panel` remembers of requests and clicks. A change to the rules in `Panel` or
 * `PanelLogic` therefore has to be made in the model too.
 */
import { test } from 'vitest';
import { open } from '../../test/harness';
import { Global } from '../core';
import { pointer, view } from '../engine';
import { Panel, PanelLogic } from '.';

class Screen extends Panel {
  uiClass = view('fcm/FcmPanel');

  constructor(
    override readonly name: string,
    readonly isFull: boolean,
  ) {
    super();
  }

  override onFirst(): void {
    if (this.isFull) this.setFull();
    else this.setDialog();
  }
  answer(): void {
    this.showAnswer();
  }
}

let seed = 1;
function random(below: number): number {
  // The fixed seed repeats the same steps in each run, so a failure can be reproduced. The first
  // draw is 1015568748 / 2 ** 32, about 0.236: `random(5)` gives 1, the step `ask`.
  seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
  return Math.floor((seed / 2 ** 32) * below);
}

const names = (screens: readonly { name: string }[]) => screens.map(({ name }) => name).join();

test('however links, closing and late answers follow one another, "back" leads where the player came from', async () => {
  const city = new Screen('city', true);
  const others = Array.from({ length: 8 }, (_, i) => new Screen(`${i}`, i < 4));
  // Builds each view beforehand: later openings then finish within their step, and `onFirst` has
  // set which screens are full.
  for (const screen of [...others, city]) {
    await open(screen);
    PanelLogic.clear();
  }
  city.open();
  /** Each full screen with its dialogs, as the player has come by them. */
  let way = [[city]];
  const shown = () => way.at(-1)!;
  const wanted = new Set<Screen>();
  const asked: Screen[] = [];
  /** The click with which the player has wanted to see each. */
  const clicks = new Map<Screen, number>();
  const clickOf = (screen: Screen) => clicks.get(screen) ?? 0;
  const chosen = (screen: Screen) => {
    if (!wanted.has(screen)) clicks.set(screen, pointer.clicks);
  };

  function come(screen: Screen): void {
    if (shown().includes(screen)) return;
    // A full screen already on the way moves to its end without its dialogs: city, 0 with 5, 1
    // becomes city, 1, 0.
    if (screen.isFull) way = [...way.filter(([full]) => full !== screen), [screen]];
    else way = way.map((place, i) => [...place.filter(other => other !== screen), ...(i === way.length - 1 ? [screen] : [])]);
  }

  const steps: ((screen: Screen) => void)[] = [
    function link(screen) {
      screen.openAnew();
      if (!shown().includes(screen)) chosen(screen);
      come(screen);
    },
    function ask(screen) {
      screen.request(() => asked.push(screen));
      if (shown().includes(screen)) return;
      wanted.add(screen);
      clicks.set(screen, pointer.clicks);
    },
    function answer() {
      const [screen] = asked.splice(random(asked.length), 1);
      if (!screen) return;
      // During a click, `showAnswer` would open the screen even if nobody waited for it any
      // longer.
      pointer.isClicking = false;
      screen.answer();
      if (shown().some(other => clickOf(other) > clickOf(screen))) wanted.delete(screen);
      if (wanted.has(screen)) come(screen);
    },
    function lose() {
      if (random(4) === 0) asked.pop();
    },
    function leave() {
      const screen = shown().at(-1)!;
      if (screen === city) return;
      screen.close();
      shown().pop();
      if (shown().length > 0) return;
      way.pop();
      // `close` reopens these within the click, so they take its number, except those with a
      // request pending.
      shown().forEach(chosen);
    },
  ];
  const past: string[] = [];
  for (let i = 0; i < 10_000; i++) {
    const before = [...shown()];
    const [step, screen] = [steps[random(steps.length)], others[random(others.length)]];
    past.push(`${step.name} ${screen.name}`);
    pointer.clicks++;
    pointer.isClicking = true;
    step(screen);
    // Mirrors `directClose`, which ends the waiting of a screen that is put away.
    for (const gone of before) if (!shown().includes(gone)) wanted.delete(gone);
    const seen = names([...Global.uiLayer.children, ...Global.dialogLayer.children]);
    if (seen !== names(shown())) throw new Error(`${seen} instead of ${names(shown())} after ${past.slice(-9).join(', ')}`);
  }
  pointer.isClicking = false;
});
