import type { BillBoardGroup } from '../../net';

type Page = [type: number, lists: readonly BillBoardGroup[], ownParam: BillBoardGroup, isEnd: number];

interface Receiver {
  GC_BILLBOARD_QUERY(...page: Page): void;
}

const receivers = new Map<number, Receiver[]>();

/** Enters a screen for some rankings: it is given each part of them, also while it is closed. */
export function showBoards(types: readonly number[], screen: Receiver): void {
  for (const type of types) receivers.set(type, [...(receivers.get(type) ?? []), screen]);
}

export function tellBoard(...page: Page): void {
  for (const screen of receivers.get(page[0]) ?? []) screen.GC_BILLBOARD_QUERY(...page);
}
