/*
 * Keeps gold, stamina and held items in one shared object that the screens read and listen to.
 * loadData needs the Item table to be loaded already; until it has run, the item list is empty and
 * the two numbers are the starting ones. Changes go through the setters and addItem, which end in
 * changed().
 */
import { LangManager, MassLoader } from '../../core';
import { Event, EventSource, storage } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { count, list, readSaved, record } from '../saved';
import type { Item, TextKey } from './tables';

const KEY = 'Three_Role';
const GOLD = 1200;
const STAMINA = 60;

export interface HeldItem extends Item {
  num: number;
}

/** What the player has. Every change is saved at once, and told as `CHANGE`. */
export class ThreeEliminatePlayerMgr extends EventSource {
  private static instance: ThreeEliminatePlayerMgr | null = null;
  /** When the start screen was built. */
  static initGameTime = 0;

  static get Instance(): ThreeEliminatePlayerMgr {
    return (ThreeEliminatePlayerMgr.instance ??= new ThreeEliminatePlayerMgr());
  }

  private role = { gold: GOLD, sp: STAMINA, itemList: [] as HeldItem[] };

  /** Tells whether there was anything to go on with. */
  loadData(): boolean {
    const saved = readSaved(KEY);
    const { gold, sp, itemList } = saved ?? {};
    const held = list(itemList);
    const countOf = (id: number) => count(held.map(record).find(({ ID }) => ID === id)?.num);
    // The table decides which items there are and in what order; the save only adds the counts,
    // matched by ID. Callers that go by index thus depend on the table's order, and a saved item
    // missing from the table is dropped.
    const items: Item[] = this.getAssetJson('Item') ?? [];
    this.role = {
      gold: count(gold, GOLD),
      sp: count(sp, STAMINA),
      itemList: items.map(item => ({ ...item, num: countOf(item.ID) })),
    };
    // With no save the starting values are written at once; otherwise the screens are only told.
    this.changed(!saved);
    return saved !== null;
  }

  saveData(): void {
    storage.set(KEY, JSON.stringify(this.role));
  }

  private changed(isSave = true): void {
    if (isSave) this.saveData();
    this.emit(Event.CHANGE);
  }

  get gold(): number {
    return this.role.gold;
  }

  set gold(value: number) {
    // Never below zero: 100 less a price of 200 leaves 0.
    this.role.gold = Math.max(value, 0);
    this.changed();
  }

  get SP(): number {
    return this.role.sp;
  }

  set SP(value: number) {
    this.role.sp = Math.max(value, 0);
    this.changed();
  }

  get ItemList(): readonly HeldItem[] {
    return this.role.itemList;
  }

  /** Who adds several may have only the last one saved. */
  addItem(item: Item, num: number, isSave = true): void {
    // An unknown item is added as a copy at the end, which leaves the indexes of the others alone.
    const held = this.role.itemList.find(({ ID }) => ID === item.ID);
    if (held) held.num = Math.max(held.num + num, 0);
    else this.role.itemList.push({ ...item, num });
    this.changed(isSave);
  }

  addItemByIndex(index: number, num: number): void {
    const held = this.role.itemList[index];
    if (held) this.addItem(held, num);
  }

  getString(key: TextKey): string {
    const texts: { key: string; value: string }[] = this.getAssetJson('Text') ?? [];
    return LangManager.getLang(texts.find(entry => entry.key === key)?.value ?? '');
  }

  toast(key: TextKey): void {
    CenterBroadcast.show(this.getString(key));
  }

  getAssetJson(name: string): any {
    return MassLoader.getRes(`res/image/com/MiniGame/threeEliminate/json/${name}.json`);
  }
}
