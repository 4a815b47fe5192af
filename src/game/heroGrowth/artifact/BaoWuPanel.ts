/*
 * Lets the player choose up to four kinds of food for an artifact and sends them to the server.
 * Opening clears the choice and asks what the next level needs; until that answer comes, feeding
 * is blocked. Each choice redraws the bag list, the places and the bar from the same two records.
 * After feeding, the panel opens anew for the next level or closes at the last one.
 */
import { features, ItemDefine, LangManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import {
  BagData,
  CenterBroadcast,
  cellList,
  DataEquip,
  Grid,
  type GridData,
  Panel,
  type RapidScrollView,
  RewardCommonPanel,
} from '../../../ui';
import { BaoWuChoosePanel } from './BaoWuChoosePanel';

const { EQUIP_SUBTYPE_SHENQI, ITEM_SHENQI_EXP_ID1, ITEM_SHENQI_EXP_ID2, MAINTYPE_ITEM } = ItemDefine;

/**
 * Must match the slot cells of the scene.
 */
const slots = [0, 1, 2, 3] as const;

/** What one piece brings; another artifact brings its own. */
const itemExp: Record<number, number> = { [ITEM_SHENQI_EXP_ID1]: 100, [ITEM_SHENQI_EXP_ID2]: 10 };
/**
 * An item that is neither gear nor in the table is worth 0.
 */
const expOf = (item: GridData) => (item instanceof DataEquip ? item.exp : (itemExp[item.id] ?? 0));

/**
 * A first argument other than 0 marks the last level; a piece without details counts as not full.
 */
const isFull = ({ equip: [details] }: ItemData) => (details?.args[0] ?? 0) !== 0;

/** Feeds a hero's artifact until it reaches its next level. */
export class BaoWuPanel extends Panel {
  static readonly instance = new BaoWuPanel();
  uiClass = view('heroSystem/baowu/BaoWuPanel');

  private heroId = 0;
  private heroIndex = 0;
  private artifact!: ItemData;
  /** After the next level. */
  private newEquip: ItemData | null = null;
  private needExp = 0;
  /** What is to be fed, by place. */
  private chosen: (GridData | null)[] = [];
  /** How many of each, by item. */
  private equipLists = new Map<number, number>();
  /** What was sent to be fed is enough for the next level. */
  private isEnough = false;
  private list!: RapidScrollView<GridData>;

  /**
   * The fields are set before opening, because onShow sends the hero's id and index.
   */
  show(artifact: GridData, heroId: number, heroIndex: number): void {
    this.artifact = artifact.source;
    this.heroId = heroId;
    this.heroIndex = heroIndex;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    for (const cell of [ui.cellOld, ui.cellNew]) cell.setType(Grid.GRID_TYPE8 + Grid.GRID_TYPE1);
    for (const slot of slots) {
      ui[`slot${slot}`].setType(Grid.GRID_TYPE8);
      ui[`slot${slot}`].setClick(new Handler(this, this.takeOut, [slot]));
    }
    this.list = cellList(
      ui.panelItems,
      { type: Grid.GRID_TYPE8, paddingLeft: 9, spacingX: 30, spacingY: 14 },
      {
        GridBg: cell => cell.setClickCallFun((item: GridData, index: number) => this.onSelect(item, index)),
        GridInfo: (cell, { id }: GridData) => cell.setChoose(this.equipLists.has(id)),
        GridLabel: (cell, { id, cnt }: GridData) => {
          const count = this.equipLists.get(id);
          // Shows what would remain: with 3 of 9 chosen it says 6, and with all chosen nothing.
          if (count) cell.setBottomText(cnt - count || '');
        },
      },
    );
    ui.btnUp.on(Event.CLICK, this, this.onUp);
  }

  override onShow(): void {
    // Null until the answer arrives, which is what holds onUp back.
    this.newEquip = null;
    this.needExp = 0;
    this.chosen = slots.map(() => null);
    this.equipLists.clear();
    this.list.toTop();
    Msg.CG_SHENQI_UPLV_QUERY(this.heroId, this.heroIndex);
  }

  /**
   * Also runs after each choice, since the marks and remaining counts in the list depend on it.
   */
  override showHeld(): void {
    this.list.updateView([
      ...BagData.getEquipsByPos(EQUIP_SUBTYPE_SHENQI),
      ...BagData.getDatasByType(MAINTYPE_ITEM).filter(({ id }) => id in itemExp),
    ]);
    this.draw();
  }

  GC_SHENQI_UPLV_QUERY(heroId: number, heroIndex: number, needExp: number, equip: ItemData): void {
    // Drops an answer that comes after closing or belongs to another hero.
    if (!this.inStage() || heroId !== this.heroId || heroIndex !== this.heroIndex) return;
    this.needExp = needExp;
    this.newEquip = equip;
    this.draw();
  }

  // What is to be fed.

  private onSelect(item: GridData, index: number): void {
    // A tap on an item already put in takes it out again, so each id fills one place at most.
    const at = this.chosen.findIndex(chosen => chosen?.id === item.id);
    if (at >= 0) this.takeOut(at);
    else if (this.equipLists.size >= slots.length) CenterBroadcast.show(LangManager.getLang('最多只能放入4种材料'));
    else BaoWuChoosePanel.instance.show(item, index, (chosen, count) => this.onChange(chosen, count));
  }

  private onChange(item: GridData, count: number): void {
    // The map and the places hold the same ids. onSelect has made sure that fewer than four are
    // in, so there is an empty place to find.
    this.equipLists.set(item.id, count);
    this.chosen[this.chosen.indexOf(null)] = item;
    this.showHeld();
  }

  private takeOut(slot: number): void {
    const item = this.chosen[slot];
    // A tap on an empty place does nothing.
    if (!item) return;
    this.equipLists.delete(item.id);
    this.chosen[slot] = null;
    this.showHeld();
  }

  // What it shows.

  private draw(): void {
    const { ui, artifact, newEquip } = this;
    ui.cellOld.setItemData(artifact);
    ui.txtOld.text = artifact.name;
    ui.cellNew.setItemData(newEquip);
    ui.txtNew.text = newEquip?.name ?? '';
    for (const slot of slots) this.drawSlot(slot);
    const { exp } = this;
    // The bar stops at full, while the text shows the true sum, such as 230/200. Before the answer
    // needExp is 0, and the check avoids dividing by it.
    ui.barExp.value = this.needExp > 0 ? Math.min(exp / this.needExp, 1) : 0;
    ui.txtExp.text = newEquip ? `${exp}/${this.needExp}` : '';
  }

  private get exp(): number {
    // Two pieces worth 100 and three worth 10 make 230.
    return this.chosen.reduce((sum, item) => sum + (item ? expOf(item) * this.equipLists.get(item.id)! : 0), 0);
  }

  private drawSlot(slot: (typeof slots)[number]): void {
    const cell = this.ui[`slot${slot}`];
    const item = this.chosen[slot];
    cell.setData(item);
    if (item) cell.setBottomText(String(this.equipLists.get(item.id)));
    else {
      cell.setGridBg('res/image/com/grid/image_gridBgBF.png');
      cell.setCenter(true, 'res/image/com/grid/cm_icon_jia2.png');
    }
  }

  // Feeding.

  private onUp(): void {
    // Until the server has told, nobody knows how much it takes.
    if (!this.newEquip) return;
    // Kept from the moment of sending, as the server's answer does not say whether the level was
    // reached.
    this.isEnough = this.exp >= this.needExp;
    // Ids go in ascending order and the counts are read in that same order, because the two lists
    // are matched by place.
    const ids = [...this.equipLists.keys()].sort((a, b) => a - b);
    const counts = ids.map(id => this.equipLists.get(id)!);
    // A second tap sends nothing while the answer is awaited.
    askOnce('GC_SHENQI_UPLV_DO', () => Msg.CG_SHENQI_UPLV_DO(this.heroId, this.heroIndex, ids, counts));
  }

  GC_SHENQI_UPLV_DO(heroId: number, heroIndex: number, refunds: readonly ItemData[]): void {
    // Stands before the check below, so refunds are shown even if the panel has been closed
    // meanwhile.
    if (refunds.length > 0)
      RewardCommonPanel.instance.show(
        refunds,
        LangManager.getPath('commonpanel/font_gongxihuode.png'),
        LangManager.getLang('溢出经验已替换成翠玉返还'),
      );
    if (!this.inStage() || heroId !== this.heroId || heroIndex !== this.heroIndex) return;
    // Too little food leaves the level as it was.
    if (this.isEnough && this.newEquip) this.artifact = this.newEquip;
    // Opening anew clears the eaten food from the places and asks for the terms of the next level.
    if (isFull(this.artifact)) this.close();
    else this.openAnew();
  }
}

declare global {
  interface Features {
    BaoWuPanel: BaoWuPanel;
  }
}

features.BaoWuPanel = BaoWuPanel.instance;
