/*
 * Draws one row of the book: the grade as a title and up to four cells, each of which opens the
 * details of its kind at a click. setData gives the row its kinds, and the same list later tells
 * celebrate whether the kind just welcomed stands here.
 */
import { ConfigManager, GameEvent, GameEventManager, MySoundManager, Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import type { Handlers } from '../../../net';
import { Widget } from '../../../ui';
import { BuildPeopleDetailPanel, READY, SETTLED } from './BuildPeopleDetailPanel';

export type Settlers = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_POP_BOOK']>[0][number];

const CELLS = [1, 2, 3, 4];
const WELCOME = 10160;

/** The four kinds of people whom a grade brings. */
export class BuildPeopleItem extends view('build/BuildPeopleItem', Widget) {
  private kinds: Settlers[] = [];

  constructor() {
    super();
    GameEventManager.on(GameEvent.BUILD_PEOPLE_UP, this, this.celebrate);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    GameEventManager.off(GameEvent.BUILD_PEOPLE_UP, this, this.celebrate);
  }

  setData(kinds: Settlers[]): void {
    this.kinds = kinds;
    const { popList } = ConfigManager;
    // True for the row with the final entry of popList; it has no row below, so its arrows are
    // hidden.
    const isLast = kinds.at(-1)!.id === popList.length;
    // The title comes from the first kind alone, so the list must not be empty and its kinds
    // should share a grade.
    this.txtTitle.text = popList[kinds[0].id - 1][6].grade;
    // Each row lies above the next one, into which its arrows reach.
    this.zOrder = popList.length - kinds[0].id;
    for (const i of CELLS) this.showKind(i, kinds[i - 1], isLast);
  }

  private showKind(i: number, kind: Settlers | undefined, isLast: boolean): void {
    const cell = this[`boxBody${i}`];
    cell.visible = kind !== undefined;
    // A short row, such as one with a single kind, ends here for the cells left over, which are
    // already hidden.
    if (!kind) return;
    const row = ConfigManager.popList[kind.id - 1];
    this[`figure${i}`].body = `build/people/${row[3].icon}`;
    this[`figure${i}`].gray = kind.status < SETTLED;
    this[`txtName${i}`].text = row[4].name;
    this[`txxCanAvtive${i}`].visible = kind.status === READY;
    this[`imgArrow${i}`].visible = !isLast;
    cell.on(Event.CLICK, this, this.open, [kind]);
  }

  private open(kind: Settlers): void {
    MySoundManager.playOnClickSound();
    BuildPeopleDetailPanel.instance.show(kind);
  }

  private celebrate(id: number): void {
    // Each living row hears the event; those without the kind get -1 and stay still.
    const at = this.kinds.findLastIndex(kind => kind.id === id);
    if (at >= 0 && this.onStage) Utils.playMagicOnce(this[`boxBody${at + 1}`], 66, 130, WELCOME, undefined, false, 0.5);
  }
}

registerNode('build/BuildPeopleItem', BuildPeopleItem);

declare global {
  interface SceneClasses {
    'build/BuildPeopleItem': BuildPeopleItem;
  }
}
