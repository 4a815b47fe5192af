/*
 * Shows the player beside another one on two pages: a summary of the categories with both powers,
 * and a detail page that slides in when a category is tapped. show stores the other player and
 * opens the panel, onShow asks for the summary, and a tap asks for one category by its id. The
 * answers come in through the GC_ methods, which check them against comparisonRole or category,
 * build rows and hand them to fill. Those two fields are the shared state, so they are set before
 * the request that depends on them goes out.
 */
import { Hero, LangManager } from '../../../../core';
import { Event, Handler, type Sprite, Tween, timer, view } from '../../../../engine';
import { type CampRunes, type CompareNet, Msg, Pages, type QiwuSimple, type RoleBase } from '../../../../net';
import { CenterBroadcast, Panel, PanelManager } from '../../../../ui';
import { features } from '../../../features';
import { HeroBagPanel } from '../../../hero/HeroBagPanel';
import { openScreen } from '../../../openScreen';
import { RoleSystemData } from '../../../roleSystem/RoleSystemData';
import { QWZListItem } from '../../../valhalla/curios/QWZListItem';
import { HeroInfoDialog } from '../HeroInfoDialog';
import type { ComparisonItem } from './ComparisonItem';
import './ComparisonItem';
import { ComparisonLwItem } from './ComparisonLwItem';
import { ComparisonZlItem } from './ComparisonZlItem';
import { IDTYPE } from './categories';

/** Where the pages wait beside the dialog, in px, and how long they slide, in ms. */
const AWAY = 740;
const SLIDE = 100;
/** Two quick taps are one. */
const PAUSE = 500;
/**
 * A row is 104 px high in its scene, which leaves 6 px between two rows.
 */
const STEP = 110;
/**
 * The sides serve both as keys of curios and as the side number given to rows, where 2 means
 * mirrored.
 */
const LEFT = 1;
const RIGHT = 2;

/** The scenes of what code puts into the detail page. */
const rows = ['comparison/ComparisonZlItem', 'comparison/ComparisonLwItem', 'valhalla/QwzItem'];

type Side = typeof LEFT | typeof RIGHT;

/** The player beside another one: what each of them has made of his heroes and all else. */
export class ComparisonPanel extends Panel {
  /**
   * Built before the static IDTYPE below is assigned, so the field initialisers have to use the
   * imported IDTYPE and not ComparisonPanel.IDTYPE.
   */
  static readonly instance = new ComparisonPanel();
  static readonly IDTYPE = IDTYPE;
  uiClass = view('comparison/ComparisonPanel');
  override res = ['valhalla', ...rows.map(name => `res/image/com/config/${name}.json`)];

  private comparisonRole!: RoleBase;
  /**
   * Null while the summary is on show, which makes isShown turn away the answers for categories.
   */
  private category: CompareNet | null = null;
  private lastTap = 0;
  /**
   * Curios come in several messages, so each side gathers its own parts.
   */
  private readonly curios = { [LEFT]: new Pages<QiwuSimple>(), [RIGHT]: new Pages<QiwuSimple>() };

  show(comparisonRole: RoleBase): void {
    this.comparisonRole = comparisonRole;
    this.openAnew();
  }

  GC_ROLE_COMPARE_QUERY(self: RoleBase, other: RoleBase, list: readonly CompareNet[]): void {
    // The player may have gone on to somebody else.
    if (!this.inStage() || other.uuid !== this.comparisonRole.uuid) return;
    this.ui.list.array = [...list];
    // The open category belonged to the old list, so a new list leads back to the summary.
    this.showSummary();
    this.showPlayer(0, self);
    this.showPlayer(1, other);
  }

  // What both have of a category.
  readonly GC_ROLE_COMPARE_HERO = this.entriesOf(IDTYPE.WUJIANG);
  readonly GC_ROLE_COMPARE_MOUNT = this.entriesOf(IDTYPE.ZUOJI);
  readonly GC_ROLE_COMPARE_PET = this.entriesOf(IDTYPE.SHENXIAN);
  readonly GC_ROLE_COMPARE_LOVELY = this.entriesOf(IDTYPE.HONGYAN);
  readonly GC_ROLE_COMPARE_LIANBAO = this.entriesOf(IDTYPE.LIANBAO);
  readonly GC_ROLE_COMPARE_SHUIJING = this.entriesOf(IDTYPE.XIYING);
  readonly GC_ROLE_COMPARE_EQUIP_LEVEL = this.entriesOf(IDTYPE.QIANGHUA);
  readonly GC_ROLE_COMPARE_EQUIP = this.entriesOf(IDTYPE.ZHUANGBEI);
  readonly GC_ROLE_COMPARE_FUWEN = this.entriesOf(IDTYPE.BINGFU);
  readonly GC_ROLE_COMPARE_SHENBING = this.entriesOf(IDTYPE.SHENBING);

  /**
   * Either list holds one set of runes, with the master level beside the runes themselves, so just
   * the first entry is read.
   */
  GC_ROLE_COMPARE_LINGWEN([self]: readonly CampRunes[], [other]: readonly CampRunes[]): void {
    if (!this.isShown(IDTYPE.LINGWEN)) return;
    this.ui.txtMaster0.text = LangManager.getLangArg('符印大师:Lv{1}', [self.masterLv]);
    this.ui.txtMaster1.text = LangManager.getLangArg('符印大师:Lv{1}', [other.masterLv]);
    this.fill(LEFT, this.makeRunes(LEFT, self));
    this.fill(RIGHT, this.makeRunes(RIGHT, other));
  }

  GC_ROLE_COMPARE_QIWU_SELF(list: readonly QiwuSimple[], isEnd: number): void {
    this.addCurios(LEFT, list, isEnd);
  }

  GC_ROLE_COMPARE_QIWU_OTHER(list: readonly QiwuSimple[], isEnd: number): void {
    this.addCurios(RIGHT, list, isEnd);
  }

  override onFirst(): void {
    this.setDialog();
    const { list, btnBack, btnGo } = this.ui;
    list.renderHandler = new Handler(this, (row: ComparisonItem, index: number) => {
      row.setData(list.array[index]);
      // The tap carries the index; openCategory looks the category up in the list at that moment.
      row.on(Event.CLICK, this, this.openCategory, [index]);
    });
    btnBack.on(Event.CLICK, this, this.back);
    btnGo.on(Event.CLICK, this, this.promote);
  }

  override onShow(): void {
    // Emptied so that categories of the player shown before cannot be tapped while the new answer
    // is on its way.
    this.ui.list.array = [];
    this.lastTap = 0;
    Msg.CG_ROLE_COMPARE_QUERY(this.comparisonRole.uuid);
    this.showSummary();
    // Both heads are drawn at once from what is already known, and again when the answer brings
    // fresh data.
    this.showPlayer(0, Hero.roleBase as RoleBase);
    this.showPlayer(1, this.comparisonRole);
  }

  /**
   * `whose` completes the node names of the scene: 0 is the player himself (head0, txtLv0), 1 the
   * other one.
   */
  private showPlayer(whose: 0 | 1, role: RoleBase): void {
    const { ui } = this;
    ui[`head${whose}`].setRoleBase(role);
    ui[`head${whose}`].setLv(-1);
    ui[`epoch${whose}`].setData(role.epoch);
    ui[`txtName${whose}`].text = role.name;
    ui[`txtLv${whose}`].text = `Lv.${role.lv}`;
    ui[`txtFlower${whose}`].text = role.flower;
  }

  private showSummary(): void {
    const { boxSummary, boxDetail } = this.ui;
    // A slide still running would go on moving the pages after their x is set below.
    Tween.clearAll(boxSummary);
    Tween.clearAll(boxDetail);
    boxSummary.x = 0;
    boxDetail.x = AWAY;
    this.category = null;
  }

  /** Late answers belong to a category that the player has left. */
  private isShown(idType: number): boolean {
    return this.inStage() && this.category?.id === idType;
  }

  private openCategory(index: number): void {
    const now = Date.now();
    // After a tap at 1000 ms one at 1400 is dropped, and one at 1500 counts again, because a
    // dropped tap leaves lastTap as it was.
    if (now - this.lastTap < PAUSE) return;
    this.lastTap = now;
    const category: CompareNet = this.ui.list.array[index];
    // Set before the request, since isShown accepts an answer only for this category.
    this.category = category;
    this.ui.txtCategory.text = category.name;
    // Parts of an answer that was left before its end would otherwise mix with the new ones.
    this.curios[LEFT].clear();
    this.curios[RIGHT].clear();
    this.clearRows();
    this.ui.boxMaster0.visible = this.ui.boxMaster1.visible = category.id === IDTYPE.LINGWEN;
    // The master boxes reach from y 15 to 125, so runes start below them at 140; the other
    // categories use that room themselves.
    this.ui.boxLeft.y = this.ui.boxRight.y = category.id === IDTYPE.LINGWEN ? 140 : 17;
    Msg.CG_ROLE_COMPARE_IDX(this.comparisonRole.uuid, category.id);
    this.slide(-AWAY, 0);
  }

  private back(): void {
    // Cleared first, so an answer still under way puts no rows into the page that is leaving.
    this.category = null;
    this.clearRows();
    this.slide(0, AWAY);
  }

  /**
   * -740 and 0 bring in the detail page, 0 and 740 the summary. The visible area is 652 px wide,
   * so a page at 740 lies wholly outside it.
   */
  private slide(summary: number, detail: number): void {
    Tween.to(this.ui.boxSummary, { x: summary }, SLIDE);
    Tween.to(this.ui.boxDetail, { x: detail }, SLIDE);
  }

  /**
   * Makes the answer method for one category. The id stays in the closure, where it serves both to
   * reject answers for another category and to choose how a row is drawn.
   */
  private entriesOf(idType: number) {
    return (self: readonly object[], other: readonly object[]) => {
      if (!this.isShown(idType)) return;
      const rowsOf = (side: Side, entries: readonly object[]) => entries.map(entry => this.makeRow(idType, side, entry));
      this.fill(LEFT, rowsOf(LEFT, self));
      this.fill(RIGHT, rowsOf(RIGHT, other));
    };
  }

  private makeRow(idType: number, side: Side, entry: object): ComparisonZlItem {
    const row = new ComparisonZlItem();
    // The uuid names the owner of the entry; a tapped hero is requested with it.
    row.setData(idType, side === LEFT ? Hero.uuid : this.comparisonRole.uuid, side, entry);
    return row;
  }

  /** Two by two. */
  private makeRunes(side: Side, { list }: CampRunes): ComparisonLwItem[] {
    return list.slice(0, 4).map((rune, i) => {
      const tile = new ComparisonLwItem();
      tile.setData(IDTYPE.LINGWEN, this.comparisonRole.uuid, side, rune);
      // Index 3 lands at x 12 + 156 = 168 and y 15 + 170 = 185. A tile is 110 * 1.3 = 143 px wide,
      // so 13 px stay free between the columns.
      return Object.assign(tile, { scaleX: 1.3, scaleY: 1.3, x: 12 + (i % 2) * 156, y: 15 + Math.floor(i / 2) * 170 });
    });
  }

  private addCurios(side: Side, part: readonly QiwuSimple[], isEnd: number): void {
    if (!this.isShown(IDTYPE.QIWU)) return;
    // Yields the whole list with the part whose isEnd is 1, and nothing to draw before that.
    const list = this.curios[side].add(part, isEnd === 1);
    if (!list) return;
    // Obtained curios come first, then the lower order, then the lower id, which settles ties.
    list.sort((a, b) => b.isGet - a.isGet || a.order - b.order || a.id - b.id);
    this.fill(
      side,
      list.map((curio, i) => {
        const tile = new QWZListItem();
        tile.canClick = false;
        // Written into the curio itself, so its tile shows no red mark even if the server sent
        // one.
        tile.setData(Object.assign(curio, { isRed: 0 }));
        tile.imgBg.visible = false;
        tile.txtName.y += 4;
        tile.lineStar.scaleX = 0.8;
        tile.lineStar.scaleY = 0.8;
        // Three to a line: index 4 lands at x 3 + 105 = 108 and y 15 + 146 = 161.
        return Object.assign(tile, { scaleX: 0.8, scaleY: 0.8, x: 3 + (i % 3) * 105, y: 15 + Math.floor(i / 3) * 146 });
      }),
    );
  }

  /** Rows without a place of their own stand one below the other. */
  private fill(side: Side, rows: readonly Sprite[]): void {
    const area = side === LEFT ? this.ui.boxLeft : this.ui.boxRight;
    // A repeated answer thus replaces the rows instead of adding to them.
    this.clearArea(area);
    rows.forEach((row, i) => {
      if (row instanceof ComparisonZlItem) row.y = 15 + i * STEP;
      area.addChild(row);
    });
    const last = rows.at(-1);
    // The layouts run downwards, so the last row marks the bottom. Three plain rows end at 235 +
    // 104 = 339, and no rows give 0.
    area.height = last ? last.y + last.height * last.scaleY : 0;
    const { boxRows, boxLeft, boxRight } = this.ui;
    // Both areas start at the same y, so the taller one decides how far the page scrolls.
    boxRows.height = boxLeft.y + Math.max(boxLeft.height, boxRight.height) + 15;
  }

  private clearRows(): void {
    this.clearArea(this.ui.boxLeft);
    this.clearArea(this.ui.boxRight);
    // Otherwise the next category would open at the scroll position of the last one.
    this.ui.panelRows.scrollTo(0, 0);
  }

  private clearArea(area: Sprite): void {
    // Destroying a row takes it out of children, so the loop runs over a copy.
    for (const row of [...area.children]) row.destroy();
  }

  /** Leaves for the place where the player improves what he has just compared. */
  private promote(): void {
    // Kept in a local, because openPlace runs 100 ms later and must not depend on the field by
    // then.
    const { category } = this;
    if (!category) return;
    if (!RoleSystemData.isOpen(category.roleSystemID, false, false)) {
      CenterBroadcast.show(LangManager.getLang('功能尚未开启'));
      return;
    }
    const { BillboardMainPanel, ChatPanel, FriendPanel } = features;
    for (const screen of [HeroInfoDialog.instance, BillboardMainPanel, ChatPanel, FriendPanel])
      if (screen?.inStage()) screen.close();
    this.close();
    timer.after(100, this, () => openPlace(category));
  }
}

/**
 * The three categories of the hub are tested before panelID, so a panelID of 0 cannot send them to
 * the hero bag.
 */
function openPlace({ id, panelID }: CompareNet): void {
  const hub = features.ShenbingMainPanel;
  if (id === IDTYPE.SHENBING) openScreen(hub, hub?.SHENBING);
  else if (id === IDTYPE.QIWU) openScreen(hub, hub?.QIWU);
  else if (id === IDTYPE.LINGWEN) openScreen(hub, hub?.LINGWEN);
  // What only heroes wear has no screen of its own.
  else if (id === IDTYPE.WUJIANG || panelID === 0) HeroBagPanel.instance.show(HeroBagPanel.instance.HERO);
  else PanelManager.open(panelID);
}

declare global {
  interface Features {
    ComparisonPanel: ComparisonPanel;
  }
}

// Lets other screens reach the panel without importing it, as promote does with ChatPanel.
features.ComparisonPanel = ComparisonPanel.instance;
