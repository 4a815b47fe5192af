import { HelpDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type ItemData, isAsked, Msg } from '../../net';
import { BagData, CenterBroadcast, CommonHelpPanel, GridLogic, GridType, heldOf, Panel } from '../../ui';
import { features } from '../features';
import { GemSelectPanel } from './GemSelectPanel';
import { bagGems, gemTypeOf } from './gemTypes';
import { showCostCells } from './showCostCells';

const PLACES = 4;
/** Grades and shapes that are filled in by themselves, in this order. */
const grades = [3, 4, 5];
const types = [1, 2, 3];

/** Makes one gem out of four of the same shape and grade. */
export class SGemPanel extends Panel {
  static readonly instance = new SGemPanel();
  uiClass = view('smithy/SGemPanel');

  /** Items, by place; 0 is empty. */
  private selectGemArr: readonly number[] = [0, 0, 0, 0];
  /** The things that it costs. */
  private items: readonly ItemData[] = [];
  private costItem: readonly ItemData[] = [];
  private hechengItem: ItemData | undefined;
  /** The picture of one whose kind is open. */
  private randIcon: number | undefined;

  override onFirst(): void {
    const { ui } = this;
    this.slots.forEach((slot, i) => {
      slot.setType(GridType.ITEM2);
      slot.on(Event.CLICK, this, this.choose, [i]);
    });
    ui.btnAdd.on(Event.CLICK, this, () => (this.isFull ? this.updateSelect([]) : this.autoAdd()));
    ui.btnHechen.on(Event.CLICK, this, this.fuse);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_192));
  }

  override onShow(): void {
    this.updateSelect([]);
  }

  private get slots() {
    const { slot0, slot1, slot2, slot3 } = this.ui;
    return [slot0, slot1, slot2, slot3];
  }

  private get isFull(): boolean {
    return this.selectGemArr.every(Boolean);
  }

  /** Gems that are not checked yet, by place. */
  updateSelect(gems: readonly (ItemData | undefined)[]): void {
    this.selectGemArr = Array.from({ length: PLACES }, (_, i) => gems[i]?.id ?? 0);
    this.hechengItem = this.randIcon = undefined;
    this.costItem = [];
    this.draw();
  }

  private draw(): void {
    const { cellNew, txtWenHao, btnAdd } = this.ui;
    const gems = this.selectGemArr.map(id => BagData.getGridDataByID(id)?.source);
    this.slots.forEach((slot, i) => {
      slot.setSlot(gems[i]);
      slot.setCount(0);
    });
    cellNew.setType(this.hechengItem ? GridType.ITEM1 : GridType.ITEM2);
    cellNew.setSlot(this.hechengItem, { hint: '' });
    if (this.randIcon) {
      cellNew.setBroder((gems[0]?.rare ?? 0) + 1);
      cellNew.setIcon(`res/image/com/equipment/${this.randIcon}.png`);
    }
    txtWenHao.visible = !this.hechengItem && !this.randIcon;
    btnAdd.label = this.costItem.length > 0 ? '一键卸下' : '一键添加';
    this.showHeld();
  }

  /** Before there is something to pay, what the player has. */
  override showHeld(): void {
    const { item1, item2, cnt1, cnt2 } = this.ui;
    const cells = [[item1, cnt1] as const, [item2, cnt2] as const];
    const isChecked = this.costItem.length > 0;
    showCostCells(cells, isChecked ? this.costItem : this.items);
    if (isChecked) return;
    cells.forEach(([cell, label], i) => {
      label.visible = false;
      cell.setCount(this.items[i] ? heldOf(this.items[i]) : 0);
    });
  }

  GC_LIANBAO_GEM_HECHENG_QUERY_BASE(costItems: readonly ItemData[]): void {
    this.items = costItems;
    if (this.inStage()) this.showHeld();
  }

  /** The server says what comes of the four; nothing when they do not go together. */
  GC_LIANBAO_GEM_HECHENG_QUERY_ITEM(
    gems: readonly ItemData[],
    costItem: readonly ItemData[],
    [made]: readonly ItemData[],
    [icon]: readonly number[],
  ): void {
    if (!this.inStage()) return;
    if (gems.length === 0) {
      this.warn('请放置4颗同类型宝石');
      return;
    }
    this.selectGemArr = gems.map(({ id }) => id);
    this.costItem = costItem;
    this.hechengItem = made;
    this.randIcon = icon;
    this.draw();
  }

  /** Not before the player sees what it costs. A second tap would complain of the places that the first has emptied. */
  private fuse(): void {
    const answer = 'GC_LIANBAO_GEM_HECHENG_DO';
    if (isAsked(answer)) return;
    if (!this.isFull) this.warn('请放置4颗同类型宝石');
    else if (this.costItem.length > 0) askOnce(answer, () => Msg.CG_LIANBAO_GEM_HECHENG_DO([...this.selectGemArr]), DOUBLE_TAP);
  }

  /** The bag has the new gem already. */
  GC_LIANBAO_GEM_HECHENG_DO(_itemIDList: readonly number[], made: readonly ItemData[]): void {
    if (!this.inStage()) return;
    CenterBroadcast.showItem(made);
    this.updateSelect([]);
    Msg.CG_LIANBAO_GEM_HECHENG_QUERY_BASE();
  }

  /** The first grade and shape of which the player has four. */
  private autoAdd(): void {
    const gems = bagGems().sort((a, b) => a.id - b.id);
    const sets = grades.flatMap(grade =>
      types.map(type => gems.filter(gem => gem.rare === grade && gemTypeOf(gem.source) === type)),
    );
    const pieces = sets.map(set => set.flatMap(({ source, cnt }) => Array<ItemData>(Math.min(cnt, PLACES)).fill(source)));
    const chosen = pieces.find(({ length }) => length >= PLACES)?.slice(0, PLACES);
    if (!chosen) {
      this.warn('可合成的宝石数量不足');
      return;
    }
    this.updateSelect(chosen);
    Msg.CG_LIANBAO_GEM_HECHENG_QUERY_ITEM([...this.selectGemArr]);
  }

  /** Offers what does not lie in the other places. */
  private choose(place: number): void {
    const others = this.selectGemArr.filter((id, i) => id && i !== place);
    const offer = bagGems().flatMap(({ source, cnt }) => {
      const left = cnt - others.filter(id => id === source.id).length;
      return left > 0 ? Object.assign(GridLogic.create(source)!, { cnt: left }) : [];
    });
    GemSelectPanel.instance.gemShow(offer, this.selectGemArr, bagGems(), place);
  }

  private warn(text: string): void {
    CenterBroadcast.show(LangManager.getLang(text));
  }
}

declare global {
  interface Features {
    SGemPanel: SGemPanel;
  }
}

features.SGemPanel = SGemPanel.instance;
