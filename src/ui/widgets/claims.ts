import { MySoundManager } from '../../core';
import { Event, pointer, registerNode, view } from '../../engine';
import type { ItemData } from '../../net';
import { ClaimState } from '../ClaimState';
import { CenterBroadcast } from '../notices';
import { Widget } from './Widget';

const order = [1, 0, 2];

/** Sorts what is ready first, then what is open, then what is taken; among equals by a number. */
export function byClaim<Entry>(state: (entry: Entry) => number, number: (entry: Entry) => number) {
  return (a: Entry, b: Entry): number => order[state(a)] - order[state(b)] || number(a) - number(b);
}

/** Shows what the player has just been given: what was ready in the last list is taken in the new one. */
export function showClaimed<Entry extends { readonly id: number | string }>(
  before: readonly Entry[],
  now: readonly Entry[],
  read: (entry: Entry) => readonly [state: number, items: readonly ItemData[]],
): void {
  const ready = new Set(before.filter(entry => read(entry)[0] === ClaimState.READY).map(({ id }) => id));
  for (const entry of now) {
    const [state, items] = read(entry);
    if (state === ClaimState.TAKEN && ready.has(entry.id)) CenterBroadcast.showItem(items);
  }
}

/** Leads to where something is done, then gives the reward, then bears the stamp. */
export class ClaimButton extends view('component/ClaimButton', Widget) {
  private take = () => {};
  private go: (() => void) | null = null;

  constructor() {
    super();
    this.btnGet.on(Event.CLICK, this, () => this.take());
    this.btnGo.on(Event.CLICK, this, () => {
      MySoundManager.playOnClickSound();
      this.go?.();
    });
  }

  /** Without a way to go, the button for taking stands there, disabled. */
  show(state: number, take: () => void, go: (() => void) | null = null): void {
    this.take = take;
    this.go = go;
    const isOpen = state === ClaimState.OPEN;
    this.btnGo.visible = isOpen && go !== null;
    this.btnGet.visible = state === ClaimState.READY || (isOpen && !go);
    this.btnGet.disabled = isOpen;
    this.red.visible = !isOpen;
    this.imgTaken.visible = state === ClaimState.TAKEN;
    // Whoever taps twice to take a reward isn't led away by the task that has come in its place.
    if (this.btnGo.visible) pointer.spendDoubleTap(this.btnGet);
  }
}

registerNode('component/ClaimButton', ClaimButton);

declare global {
  interface SceneClasses {
    'component/ClaimButton': ClaimButton;
  }
}
