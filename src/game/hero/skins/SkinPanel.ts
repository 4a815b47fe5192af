/*
 * Shows skins under three tabs: those owned, the fragments, and the book of all. Choosing a tab
 * empties the kept list and asks the server, except for fragments, which are read from the bag.
 * Answers may come in parts, which add joins; refresh then puts those of the chosen camp on the
 * screen, and a tap on one opens its details.
 */
import { GameEvent, GameEventManager, ItemDefine } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { Msg, type SkinBagNet } from '../../../net';
import { BagData, cellList, type GridData, GridType, Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { SkinDetailDialog } from './SkinDetailDialog';

const { MAINTYPE_ITEM, ITEM_SUBTYPE_SKIN } = ItemDefine;
/**
 * These are the indices of the tabs, in the order of the labels in the scene. The two have to
 * change together.
 */
const OWN = 0;
const FRAGMENTS = 1;
const BOOK = 2;

const PanelView = view('skin/SkinPanel');
/**
 * The type of a row as the scene declares it, which gives draw its `skin` node.
 */
type Row = InstanceType<typeof PanelView>['listSkins']['cells'][number];

/** All skins of all heroes: those that the player has, and those that he can have. */
export class SkinPanel extends Panel {
  static readonly instance = new SkinPanel();
  uiClass = PanelView;

  /** Of the chosen tab, in the order in which they came. */
  private SkinList: SkinBagNet[] = [];
  /** What comes next answers the same question once more. */
  private isWhole = false;
  /**
   * Made in onFirst, because it is built upon a node of the scene.
   */
  private fragments!: RapidScrollView<GridData>;

  override onFirst(): void {
    this.setFull();
    const { tabMain, byCamp, listSkins, panelFragments } = this.ui;
    tabMain.selectHandler = new Handler(this, this.onTab);
    byCamp.on(Event.CHANGE, this, this.refresh);
    listSkins.renderHandler = new Handler(this, this.draw);
    this.fragments = cellList(
      panelFragments,
      { type: GridType.ITEM2, spacingX: 16, spacingY: 16 },
      { GridBg: (cell, item: GridData) => cell.setClickCallFun(() => features.BagUsePanel?.show(item)) },
    );
  }

  override onShow(): void {
    const { tabMain } = this.ui;
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    // On a later opening the first tab may still be chosen, and setting the same index would be no
    // change, so onTab is called directly. Otherwise the new index brings it about through
    // selectHandler.
    if (tabMain.selectedIndex === OWN) this.onTab(OWN);
    else tabMain.selectedIndex = OWN;
  }

  GC_SKIN_BAG(isEnd: number, list: readonly SkinBagNet[]): void {
    this.add(OWN, isEnd, list);
  }

  GC_SKIN_BOOK(isEnd: number, list: readonly SkinBagNet[]): void {
    this.add(BOOK, isEnd, list);
  }

  override showHeld(): void {
    // The fragments are drawn from the bag and can be drawn again at once; the other tabs hold
    // what the server sent.
    if (this.ui.tabMain.selectedIndex === FRAGMENTS) this.showFragments();
  }

  private showFragments(scroll?: 'top'): void {
    this.fragments.updateView(BagData.getDatasByType(MAINTYPE_ITEM, ITEM_SUBTYPE_SKIN), scroll);
  }

  /** A new one was sewn. */
  GC_SKIN_SUIPIAN(): void {
    // Loads the chosen tab from the start, so that the new skin, or the fragments spent on it,
    // show there.
    if (this.inStage()) this.onTab(this.ui.tabMain.selectedIndex);
  }

  private onTab(tab: number): void {
    const { boxSkins, panelFragments } = this.ui;
    boxSkins.visible = tab !== FRAGMENTS;
    panelFragments.visible = tab === FRAGMENTS;
    this.SkinList = [];
    this.isWhole = false;
    if (tab === OWN) Msg.CG_SKIN_BAG();
    else if (tab === BOOK) Msg.CG_SKIN_BOOK();
    else this.showFragments('top');
  }

  /** An answer may come late, when the player has gone on to another tab. */
  private add(tab: number, isEnd: number, list: readonly SkinBagNet[]): void {
    if (!this.inStage() || this.ui.tabMain.selectedIndex !== tab) return;
    // A finished list is dropped when the next part comes, not before. Camps 1, 2 and then 2, 3
    // with the end mark join to four entries; if 1, 2 comes after that, it answers a second
    // request for the same tab and replaces the four instead of making six.
    if (this.isWhole) this.SkinList = [];
    this.isWhole = isEnd !== 0;
    this.SkinList.push(...list);
    this.refresh();
  }

  private refresh(): void {
    const { listSkins, byCamp } = this.ui;
    // The filter makes a new array and SkinList stays whole, so another camp can be chosen without
    // asking the server.
    listSkins.array = this.SkinList.filter(({ data }) => byCamp.takes(data.camp));
  }

  private draw({ skin }: Row, index: number): void {
    // The index counts within the filtered array on the screen, so the entry must not be taken
    // from SkinList.
    const entry: SkinBagNet = this.ui.listSkins.array[index];
    skin.setData(entry);
    skin.on(Event.CLICK, this, this.showSkin, [entry]);
  }

  private showSkin(entry: SkinBagNet): void {
    SkinDetailDialog.instance.show(entry);
  }
}
