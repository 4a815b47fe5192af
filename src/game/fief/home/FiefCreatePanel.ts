/*
 * Asks which kinds fit the type of the tapped plot, chooses the first that is free and lets a tap
 * on another free row change that. Creating sends the request, notes in FiefData which plot is
 * being built on and closes without waiting for the answer.
 */
import { Event, Handler, view } from '../../../engine';
import { type gardenBuild, type gardenBuildInfo, type ItemData, Msg } from '../../../net';
import { lacking, Panel, signals } from '../../../ui';
import { Plot } from '../estate';
import { FiefData } from '../FiefData';
import type { FiefBuildingItem } from './FiefBuildingItem';
import './FiefBuildingItem';
import { ROWS } from './plots';

/** Costs that have room. */
const COSTS = 2;

/** Lets the player choose what is to be built on an empty plot. */
export class FiefCreatePanel extends Panel {
  static readonly instance = new FiefCreatePanel();
  uiClass = view('fief/FiefCreatePanel');

  private _data: gardenBuild | null = null;
  private _type: number = Plot.GARDEN_BUILD;
  private chosen: gardenBuildInfo | null = null;

  show(data: gardenBuild, type: number): void {
    this._data = data;
    this._type = type;
    this.openAnew();
  }

  GC_GARDEN_BUILD_INFO(type: number, list: readonly gardenBuildInfo[]): void {
    // Drops an answer for the other type of plot, or one that comes after closing.
    if (!this.inStage() || type !== this._type) return;
    // With none free this is -1: the choice becomes null and the list stays at the top.
    const first = list.findIndex(({ have, max }) => have < max);
    this.ui.list.array = [...list];
    this.choose(list[first] ?? null);
    // It may lie below those that are there already.
    this.ui.list.scrollTo(Math.max(first - ROWS + 1, 0));
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnCreate } = this.ui;
    // The choice is kept in chosen, not by the list.
    list.selectEnable = false;
    list.renderHandler = new Handler(this, this.draw);
    btnCreate.on(Event.CLICK, this, this.create);
  }

  override onShow(): void {
    // What stands there is of the plot before.
    this.ui.list.array = [];
    this.choose(null);
    Msg.CG_GARDEN_BUILD_INFO(this._type);
  }

  onItemClick({ data }: FiefBuildingItem): void {
    this.choose(data);
  }

  create(): void {
    if (!this.chosen || !this._data) return;
    Msg.CG_GARDEN_BUILD(this.chosen.id, this._type, this._data.index);
    FiefData.buildingIndex = this._data.index;
    FiefData.buildingType = this._type;
    this.close();
  }

  /** The colour of a cost: whether the player has as much. */
  getTextColor(need: ItemData): string {
    const { good, bad } = signals();
    return lacking([need]).length > 0 ? bad : good;
  }

  private draw(row: FiefBuildingItem, index: number): void {
    const info: gardenBuildInfo = this.ui.list.array[index];
    row.setData(info);
    row.select(info === this.chosen);
    // Rows are drawn again and again; without this, handlers would pile up and a row now used up
    // would still answer taps.
    row.offAll(Event.CLICK);
    if (row.isFree) row.on(Event.CLICK, this, this.onItemClick, [row]);
  }

  private choose(info: gardenBuildInfo | null): void {
    const { list, costs, btnCreate } = this.ui;
    this.chosen = info;
    // Must follow the new choice, because drawing compares each row with it to set the mark.
    list.refresh();
    costs.setCosts(info?.need.slice(0, COSTS) ?? []);
    btnCreate.disabled = !info;
  }
}
