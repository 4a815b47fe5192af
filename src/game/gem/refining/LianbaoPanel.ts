/*
 * Shows a hero's treasure with its refining level and gem holes, and sends the requests that pay
 * for opening or raising it. Choosing a hero sends a query, and one of two answers comes back: the
 * full state, or the terms for a treasure still to be opened. Either handler first checks that the
 * answer is for the chosen hero, then stores it and redraws. Until then the old hero stays on
 * screen and taps that spend are dropped. The dialogs opened from here read the hero, the hole and
 * the soul back from this panel.
 */
import { HelpDefine, LangManager, RoleAttr } from '../../../core';
import { Event, Handler, pointer, view } from '../../../engine';
import { type Attr, askOnce, type HoleNet, type ItemData, Msg, type SoulAttrNet } from '../../../net';
import { attrLines, CenterBroadcast, CommonHelpPanel, type DataHero, GridType, lacking, Panel, signals } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../../hero/HeroData';
import { gemTypeOf } from '../gemTypes';
import { showCostCells } from '../showCostCells';
import { BaoshiSelectPanel } from './BaoshiSelectPanel';
import { BaoshiZhihun } from './BaoshiZhihun';
import { LianbaoPreview } from './LianbaoPreview';
import { LianbaoResetPanel } from './LianbaoResetPanel';
import './SoulLine';

/**
 * Heroes with fewer stars are left out of the list.
 */
const LEAST_STARS = 3;
/**
 * States of a hole. A closed one shows its level, an empty one gets a dot.
 */
const LOCKED = 0;
const EMPTY = 1;
/**
 * Indices of tabType, in the order of its labels.
 */
const REFINING = 0;
const GEMS = 1;

/** The forge's tab where the treasure that a hero wears is refined, and gems are set into it. */
export class LianbaoPanel extends Panel {
  static readonly instance = new LianbaoPanel();
  uiClass = view('smithy/LianbaoPanel');

  /** The heroes of the main line-up come first, by their index. */
  teamList: readonly number[] = [];
  /** The chosen hero, and the one that the screen shows: all that is spent is for him. */
  private data: DataHero | null = null;
  heroSelectIndex = 0;
  heroSelectID = 0;
  /**
   * BaoshiZhihun reads this as the current soul when it opens.
   */
  soulAttr: SoulAttrNet | null = null;
  /** The hole that was tapped last, from 0 on. */
  holeIdx = 0;

  /**
   * Set by the answer for a treasure still to be opened, and cleared by the full state.
   */
  private notOpen = false;
  /**
   * By hole, in the order of `holes`; empty while the treasure is not open.
   */
  private holeAry: readonly HoleNet[] = [];
  /**
   * The level that each hole will need, used only while the treasure is not open.
   */
  private holeNeedLV: readonly number[] = [];
  /** What the next level costs. */
  private needItem: readonly ItemData[] = [];

  override onFirst(): void {
    const { ui } = this;
    ui.heroList.on(Event.CHANGE, this, this.onSelectHero);
    ui.tabType.selectHandler = new Handler(this, this.showPanes);
    ui.cellTreasure.setType(GridType.ITEM1);
    ui.gridUnlockCost.setType(GridType.ITEM1);
    this.holes.forEach(({ slot }, i) => {
      slot.setType(GridType.ITEM2);
      slot.on(Event.CLICK, this, this.showGemSelect, [i]);
    });
    const ways: [button: typeof ui.btnUpgrade, act: () => void][] = [
      [ui.btnUpgrade, () => this.pay(Msg.CG_LIANBAO_DO_UP)],
      [ui.btnUnlock, () => this.pay(Msg.CG_LIANBAO_OPEN_DO)],
      [ui.btnRemake, () => BaoshiZhihun.instance.open()],
      [ui.btnReset, () => LianbaoResetPanel.instance.open()],
    ];
    // These four act for the hero on screen, so a tap is dropped while another one is chosen and
    // his answer is still out. The preview and the help do not wait.
    for (const [button, act] of ways) button.on(Event.CLICK, this, () => void (this.isShown && act()));
    ui.btnPre.on(Event.CLICK, this, () => LianbaoPreview.instance.open());
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_193));
  }

  override onShow(): void {
    const isInTeam = ({ index }: DataHero) => Number(this.teamList.includes(index));
    const heroes = HeroData.getActiveHeros().filter(({ star }) => star >= LEAST_STARS);
    // Team members come first, as 1 - 0 is positive; between two of the same group the difference
    // is 0 and the higher zhandouli decides.
    this.ui.heroList.show(heroes.sort((a, b) => isInTeam(b) - isInTeam(a) || b.zhandouli - a.zhandouli));
  }

  /** Whom the screen shows, as the server is told. */
  get shownHero(): [heroIdx: number, heroID: number] {
    return [this.heroSelectIndex, this.heroSelectID];
  }

  private get holes() {
    const { hole1, hole2, hole3, hole4, spAtr1, spAtr2, spAtr3, spAtr4, txtAtr1, txtAtr2, txtAtr3, txtAtr4 } = this.ui;
    return [
      { slot: hole1, plate: spAtr1, label: txtAtr1 },
      { slot: hole2, plate: spAtr2, label: txtAtr2 },
      { slot: hole3, plate: spAtr3, label: txtAtr3 },
      { slot: hole4, plate: spAtr4, label: txtAtr4 },
    ];
  }

  private onSelectHero(hero: DataHero): void {
    this.data = HeroData.curData = hero;
    // A new hero starts on refining, whichever tab the last one was left on.
    this.ui.tabType.selectedIndex = REFINING;
    Msg.CG_LIANBAO_MAIN_QUERY(hero.index, hero.id);
  }

  /** Until the answer for the chosen hero is there, the screen shows another one. */
  private get isShown(): boolean {
    return this.data?.index === this.heroSelectIndex && this.data.id === this.heroSelectID;
  }

  /** A second tap before the answer would pay for the level after this one, whose price nobody has seen. */
  private pay(request: typeof Msg.CG_LIANBAO_DO_UP): void {
    // Upgrade and opening both wait for the full state, not for an answer of their own name.
    askOnce('GC_LIANBAO_MAIN_QUERY', () => request(...this.shownHero));
  }

  /** Whether an answer is for the chosen hero. */
  private take(heroIdx: number, heroID: number): boolean {
    // A late answer for a hero who is no longer chosen stops here and changes nothing.
    if (!this.inStage() || heroIdx !== this.data?.index || heroID !== this.data.id) return false;
    // More than a check: from here on the screen counts as showing this hero, so the caller must
    // go on to draw him.
    this.heroSelectIndex = heroIdx;
    this.heroSelectID = heroID;
    return true;
  }

  GC_LIANBAO_MAIN_QUERY(
    heroIdx: number,
    heroID: number,
    [baowu]: readonly ItemData[],
    baowuLv: number,
    lianbaoLv: number,
    hole: readonly HoleNet[],
    attrs: readonly Attr[],
    attrsNext: readonly Attr[],
    needItem: readonly ItemData[],
    soulAttr: SoulAttrNet,
  ): void {
    if (!this.take(heroIdx, heroID)) return;
    // The second half of a double tap would pay for the first level, whose price nobody has seen.
    if (this.notOpen) pointer.spendDoubleTap(this.ui.btnUnlock);
    this.notOpen = false;
    this.holeAry = hole;
    this.soulAttr = soulAttr;
    const { txtLv, btnReset, btnUpgrade, spLbCost, boxFullLv, soul1, soul2 } = this.ui;
    // The refining level is above what the treasure allows. With 28 against 24 the label reads
    // 28/24 in the bad colour, the attributes turn red and no next values are shown.
    const isLimit = baowuLv < lianbaoLv;
    txtLv.text = LangManager.getLangArg('炼宝等级{1}', [isLimit ? `${lianbaoLv}/${baowuLv}` : lianbaoLv]);
    txtLv.color = isLimit ? signals(txtLv).bad : signals(txtLv).good;
    this.showAttrs(attrs, isLimit ? [] : attrsNext, isLimit || !baowu);
    this.needItem = needItem;
    this.showNeeds();
    // No next attributes means the highest level: price and upgrade button give way to the notice.
    spLbCost.visible = btnUpgrade.visible = attrsNext.length > 0;
    boxFullLv.visible = attrsNext.length === 0;
    btnReset.visible = lianbaoLv > 1;
    soul1.show(soulAttr);
    soul2.show(soulAttr);
    this.updateEquipNode(baowu);
    this.showPanes();
  }

  GC_LIANBAO_OPEN_QUERY(
    heroIdx: number,
    heroID: number,
    [needItem]: readonly ItemData[],
    holeNeedLV: readonly number[],
    _isRed: number,
    attrs: readonly Attr[],
  ): void {
    if (!this.take(heroIdx, heroID)) return;
    this.notOpen = true;
    // Emptied so that no gem of the hero shown before stays in the holes.
    this.holeAry = [];
    this.holeNeedLV = holeNeedLV;
    this.ui.gridUnlockCost.setItemData(needItem);
    this.ui.gridUnlockCost.setNeedNum(needItem?.cnt);
    // Each attribute is shown rising from 0 to what the opening brings.
    this.showAttrs(
      attrs.map(({ key }) => ({ key, value: 0 })),
      attrs,
      false,
    );
    // Called without a treasure, so the question mark shows.
    this.updateEquipNode();
    this.showPanes();
  }

  /** They are red while no treasure carries them. */
  private showAttrs(attrs: readonly Attr[], attrsNext: readonly Attr[], isVain: boolean): void {
    this.ui.listAttr.setLines(attrLines(attrs, attrsNext).map(line => ({ ...line, lacking: isVain })));
  }

  private showNeeds(): void {
    const { CostGrid1, CostGrid2, txtCostCnt1, txtNeedCnt1 } = this.ui;
    showCostCells(
      [
        [CostGrid1, txtCostCnt1],
        [CostGrid2, txtNeedCnt1],
      ],
      this.needItem,
    );
    // The dot on the upgrade button hangs on the same price, so it is refreshed along with it.
    this.showHeld();
  }

  override showHeld(): void {
    this.ui.redBtnStrength.visible = lacking(this.needItem).length === 0;
  }

  private showPanes(): void {
    const { tabType, spLianbao, spBaoshi, spUnlock, boxAttr, imgLianbaoLv } = this.ui;
    // An unopened treasure overrules the tab: then only the opening pane shows, with the
    // attributes above it. Otherwise the gems tab hides the attributes, and the refining tab keeps
    // them.
    const isOnGems = tabType.selectedIndex === GEMS && !this.notOpen;
    tabType.visible = imgLianbaoLv.visible = !this.notOpen;
    spUnlock.visible = this.notOpen;
    spBaoshi.visible = isOnGems;
    boxAttr.visible = !isOnGems;
    spLianbao.visible = !isOnGems && !this.notOpen;
  }

  private updateEquipNode(treasure?: ItemData): void {
    const { cellTreasure, txtWenHao } = this.ui;
    cellTreasure.setSlot(treasure, { hint: '' });
    txtWenHao.visible = !treasure;
    this.holes.forEach(({ slot, plate, label }, i) => {
      // May be undefined, since the list is empty before opening; the hole is then drawn without a
      // gem or a dot.
      const hole = this.holeAry[i];
      const gem = hole?.gem[0];
      const level = this.levelFor(i);
      // Compared with undefined, not tested for truth, so that a level of 0 would still mark a
      // closed hole.
      slot.setSlot(gem, { locked: level !== undefined && LangManager.getLangArg('{1}级', [level]), dot: hole?.state === EMPTY });
      const attr = gem?.gem[0]?.attrs[0];
      plate.visible = attr !== undefined;
      if (attr) label.text = `${RoleAttr.getAttrName(attr)}+${RoleAttr.getAttrValue(attr)}`;
    });
  }

  /** The refining level that opens a hole, while it is closed. */
  private levelFor(hole: number): number | undefined {
    // Before opening there are no holes to ask, so the level comes from the list by index;
    // afterwards each closed hole carries its own.
    if (this.notOpen) return this.holeNeedLV[hole];
    return this.holeAry[hole]?.state === LOCKED ? this.holeAry[hole].holeOpenLV : undefined;
  }

  private showGemSelect(hole: number): void {
    // The holes on screen belong to the old hero until the answer is there.
    if (!this.isShown) return;
    const level = this.levelFor(hole);
    if (level !== undefined) {
      CenterBroadcast.show(LangManager.getLangArg('炼宝{1}级开启', [level]));
      return;
    }
    // Set before the dialog opens, because its query sends holeIdx + 1 as the hole.
    this.holeIdx = hole;
    const gem = this.holeAry[hole]?.gem[0];
    // Gem types count from 1 and tabs from 0, so a gem of type 3 opens tab 2; an empty hole starts
    // on the first tab.
    BaoshiSelectPanel.instance.show(gem ? gemTypeOf(gem) - 1 : 0);
  }
}

declare global {
  interface Features {
    LianbaoPanel: LianbaoPanel;
  }
}

// The dialogs imported above reach this panel through `features`, which spares them an import back
// in a circle.
features.LianbaoPanel = LianbaoPanel.instance;
