/*
 * Shows the player's things in five tabs, narrowed by grade or camp. Opening and switching both
 * end in onMainTypeChange, which sets up the controls for the tab and then calls refreshList, the
 * one place where the list is filled. Messages about changes go straight to refreshList and only
 * while the panel is on stage. mainIndex decides the source of the data, the filter and what a tap
 * on a cell does, so a new tab has to be considered in each of these.
 */
import { ItemDefine, LangManager, RoleSystemId } from '../../core';
import { Event, Handler, view } from '../../engine';
import type { HeroSimple, ItemData } from '../../net';
import {
  BagData,
  CenterBroadcast,
  cellList,
  type DataFuwen,
  FuwenData,
  Grid,
  type GridData,
  GridType,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  RewardCommonPanel,
  showTabs,
} from '../../ui';
import { features } from '../features';
import { openScreen, reach } from '../openScreen';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { allows } from '../tip/actions';
import { BagUsePanel } from '../tip/BagUsePanel';
import { BagDefine } from './BagDefine';
import { BagTujianPanel } from './BagTujianPanel';

const { ROLE_SYSTEM_ID10039: GEAR, ROLE_SYSTEM_ID10040: ARTIFACTS, ROLE_SYSTEM_ID322: RUNES } = RoleSystemId;

/**
 * Best first. Grade 6 also finds things above it, because BagDefine.filter1 caps the colour at 6.
 */
const colours = [6, 5, 4, 3, 2, 1];
/** What each tab can be narrowed to. */
const choices = [colours, [], [1, 2, 3, 4, 5, 6, 7], colours, [6, 5, 4, 3, 2]];
/** So many cells there are at least, filled or not. */
const LEAST = 25;
/** The list is as high as five rows, and takes the room of the filters where there are none. */
const ROWS = 770;
/**
 * Height of the filter row plus the gap below it, 64 + 14 in the scene.
 */
const FILTERS = 78;

/** All that the player owns. */
export class BagPanel extends Panel {
  static readonly instance = new BagPanel();
  readonly MAIN_TYPE_1 = 0;
  readonly MAIN_TYPE_3 = 2;
  readonly MAIN_TYPE_4 = 3;
  readonly MAIN_TYPE_5 = 4;
  uiClass = view('bag/BagPanel');

  private mainIndex = 0;
  private list!: RapidScrollView<GridData | null>;

  show(mainIndex = 1): void {
    this.mainIndex = mainIndex;
    this.openAnew();
  }

  GC_BAG_CHANGE(): void {
    if (this.inStage()) this.refreshList();
  }

  GC_FUWEN_BAG_CHANGE(): void {
    // Runes have their own store, so their changes matter to the last tab alone.
    if (this.inStage() && this.mainIndex === this.MAIN_TYPE_5) this.refreshList();
  }

  GC_BAG_ITEM_SELL(id: number, cnt: number): void {
    if (id && cnt && this.inStage()) CenterBroadcast.show(LangManager.getLang('出售成功'));
  }

  /** What fragments have become; heroes whom the player has already are broken down again. */
  GC_SUIPIAN_SUMMON(
    isHero: number,
    heroes: readonly HeroSimple[],
    items: readonly ItemData[],
    broken: readonly ItemData[],
  ): void {
    if (!this.inStage()) return;
    if (!isHero) RewardCommonPanel.instance.show(items);
    else RewardCommonPanel.instance.show([...heroes, ...broken], undefined, LangManager.getLang('已存在的武将自动转换成碎片'));
  }

  override onFirst(): void {
    this.setDialog();
    const { btnMainType, btnSubTab, btnTujian, btnSpirits, panelBag } = this.ui;
    btnMainType.selectHandler = new Handler(this, this.onMainTypeChange);
    // The true reaches refreshList as isNew, so a new filter starts the list at the top.
    btnSubTab.on(Event.CHANGE, this, this.refreshList, [true]);
    btnTujian.on(Event.CLICK, this, () => BagTujianPanel.instance.open());
    btnSpirits.on(Event.CLICK, this, () => openScreen(features.QiLingBagPanel));
    this.list = cellList(
      panelBag,
      { type: GridType.ITEM2 + Grid.GRID_TYPE5, spacingX: 14, spacingY: 40, paddingLeft: 4, paddingBottom: 32 },
      {
        GridBg: (cell, item: GridData | null) => {
          cell.setClickCallFun(() => this.gridClick(item));
          // Tutorials point at things by their numbers.
          if (item) Object.assign(this.ui, { [item.id]: cell });
        },
      },
    );
  }

  override onShow(): void {
    const { btnMainType } = this.ui;
    const isOpen = (feature: number) => RoleSystemData.isOpen(feature, false, false);
    const tabs = [isOpen(GEAR), true, true, isOpen(ARTIFACTS), isOpen(RUNES)];
    showTabs(btnMainType, tabs);
    // A tab that is still closed falls back to the second one, which is always open: show(4)
    // without runes lands on index 1.
    const index = tabs[this.mainIndex] ? this.mainIndex : 1;
    // Setting the index that is already selected does not run the handler, so it is called by
    // hand; otherwise the assignment runs it.
    if (btnMainType.selectedIndex === index) this.onMainTypeChange(index);
    else btnMainType.selectedIndex = index;
  }

  private onMainTypeChange(index: number): void {
    this.mainIndex = index;
    const { boxFilters, btnSubTab, btnTujian, btnSpirits, panelBag } = this.ui;
    boxFilters.visible = choices[index].length > 0;
    // The second tab has no choices, so its list grows from 770 to 848.
    panelBag.height = boxFilters.visible ? ROWS : ROWS + FILTERS;
    btnTujian.visible = index === this.MAIN_TYPE_4;
    btnSpirits.visible = index === this.MAIN_TYPE_1;
    btnSubTab.by = index === this.MAIN_TYPE_3 ? 'camp' : 'grade';
    // Reset before the new choices are offered: a camp left over from the fragments would be read
    // as a grade elsewhere.
    btnSubTab.chosen = 0;
    btnSubTab.offer(choices[index]);
    this.refreshList(true);
  }

  private refreshList(isNew = false): void {
    const { mainIndex } = this;
    const { chosen } = this.ui.btnSubTab;
    const all = mainIndex === this.MAIN_TYPE_5 ? FuwenData.getDatasByType() : BagData.getDatasByBagMainIndex(mainIndex);
    const passes = mainIndex === this.MAIN_TYPE_3 ? BagDefine.filter2 : BagDefine.filter1;
    // 0 stands for no narrowing.
    const datas: (GridData | null)[] = chosen === 0 ? all : all.filter(data => passes(data, chosen));
    // Three things get 22 empty cells after them, thirty get none. Whoever reads the list has to
    // expect null.
    while (datas.length < LEAST) datas.push(null);
    this.list.updateView(datas, isNew ? 'top' : null, isNew);
    // Worked out whichever tab is open, so the dot on the fragments also follows changes made
    // elsewhere.
    this.ui.imgRedPoint.visible = BagData.getDatasByBagMainIndex(this.MAIN_TYPE_3).some(isComplete);
  }

  private gridClick(item: GridData | null): void {
    if (!item) return;
    if (this.mainIndex === this.MAIN_TYPE_5) {
      // Hands over the runes as they are listed now, with the filter applied and the empty cells
      // taken out.
      const runes = this.list.getListData().filter(Boolean) as DataFuwen[];
      reach(features.FuWenPanel, panel => panel.show(item as DataFuwen, runes));
    } else if (allows(item, ItemDefine.ITEM_OP_FUWEN_SELECT)) reach(features.FuwenCustomizePanel, panel => panel.show(item));
    else BagUsePanel.show(item);
  }
}

/**
 * Reaching the number exactly is enough: 50 of 50 counts.
 */
const isComplete = (fragment: GridData) => fragment.getExp() >= fragment.getExpMax();

declare global {
  interface Features {
    BagPanel: BagPanel;
  }
}

// Lets other screens reach the bag without importing it, as BagBoxDetail does when it asks whether
// the bag is on stage.
features.BagPanel = BagPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_30], BagPanel.instance, () => BagPanel.instance.show());
