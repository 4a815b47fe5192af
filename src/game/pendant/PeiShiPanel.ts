/*
 * Shows the ornament of a chosen hero and lets the player open it, raise it, and fill and
 * strengthen its holes. Picking a hero drops the old ornament and asks for the new one;
 * GC_PEISHI_MAIN_QUERY stores the answer, and the tab decides whether `showLevel` or `select`
 * draws it. Selecting a filled hole sends a second query, whose answer brings the price and gain
 * of the next strengthening. A null `ornament` or `upAttrs` means that nothing is known yet, and
 * the paying steps that rest on it are held back. Answers for another hero are dropped.
 */
import { HelpDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type Attr, askOnce, type HoleNet, type ItemData, Msg } from '../../net';
import {
  type AttrLine,
  attrLines,
  CenterBroadcast,
  CommonHelpPanel,
  type Costs,
  type DataHero,
  Grid,
  GridType,
  Panel,
} from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { PeiShiListPanel } from './PeiShiListPanel';
import { PeiShiSuitPanel } from './PeiShiSuitPanel';
import { YuPeiData } from './YuPeiData';
import { YuPeiPanel } from './YuPeiPanel';

const STARS = 10;
const places = [0, 1, 2, 3, 4] as const;
const LEVEL = 0;
const PENDANT = 1;
const State = { LOCKED: 0, EMPTY: 1, FILLED: 2 };
/** There is room for two. */
const COSTS = 2;
const RED = '#ffb29e';

/** A hero's ornament, as the server tells. */
interface Ornament {
  crystal: ItemData | null;
  shipingLv: number;
  /**
   * The ornament's own level, 0 while it is unopened. Above shipingLv its attributes are shown as
   * lacking.
   */
  peishiLv: number;
  holes: readonly HoleNet[];
  attrs: readonly Attr[];
  attrsNext: readonly Attr[];
  needItem: readonly ItemData[];
}

const pendantIn = ({ gem }: HoleNet): ItemData | undefined => gem[0];

/** The forge's tab for the ornaments of heroes, and for the jade pendants that they hold. */
export class PeiShiPanel extends Panel {
  static readonly instance = new PeiShiPanel();
  uiClass = view('smithy/peishi/PeiShiPanel');

  private hero: DataHero | null = null;
  /** Whom the player comes back to out of the workshop, by his index. */
  private returning = -1;
  /** Of the hero shown; none while he is asked about. */
  private ornament: Ornament | null = null;
  private tabSelect: number = LEVEL;
  /**
   * Outlives a change of hero, so the place may be locked for the next one; `select` deals with
   * that.
   */
  private selectPeiShiIdx = 0;
  /** What the next strengthening of the chosen pendant brings; none while it is asked about. */
  private upAttrs: readonly Attr[] | null = null;

  override onFirst(): void {
    const { ui } = this;
    ui.strip.on(Event.CHANGE, this, this.onHero);
    ui.cellCrystal.setType(GridType.ITEM1);
    ui.cellCrystal.on(Event.CLICK, this, this.onCrystal);
    for (const place of places) {
      const slot = this.slotOf(place);
      slot.setType(GridType.ITEM2 + Grid.GRID_TYPE9);
      slot.on(Event.CLICK, this, this.onHole, [place]);
    }
    ui.tab.selectHandler = new Handler(this, this.onTab);
    ui.btnUnlock.on(Event.CLICK, this, this.raise, [Msg.CG_PEISHI_OPEN_DO]);
    ui.btnUpgrade.on(Event.CLICK, this, this.raise, [Msg.CG_PEISHI_DO_UP]);
    ui.btnStrength.on(Event.CLICK, this, this.strengthen);
    for (const button of [ui.btnChange, ui.btnPut])
      button.on(Event.CLICK, this, () => this.ornament && this.choosePendant(this.selectPeiShiIdx));
    ui.btnMix.on(Event.CLICK, this, this.openWorkshop);
    ui.btnSuit.on(Event.CLICK, this, () => PeiShiSuitPanel.instance.show(this.hero!.id, this.hero!.index));
    ui.btnReset.on(Event.CLICK, this, this.reset);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_207));
  }

  override onShow(): void {
    const heroes = HeroData.getActiveHeros().filter(({ star }) => star >= STARS);
    this.selectPeiShiIdx = 0;
    // -1 when nobody is awaited or the hero is no longer listed; the maximum with 0 then picks the
    // first.
    const chosen = heroes.findIndex(({ index }) => index === this.returning);
    this.returning = -1;
    this.ui.strip.show(heroes, Math.max(chosen, 0));
  }

  private onHero(hero: DataHero): void {
    if (hero !== this.hero) features.HeroResetPanel?.forget();
    this.hero = hero;
    // Emptied before the query, so that nothing drawn for the last hero can be paid for in the
    // name of this one. `send` lets the main query pass without an ornament.
    this.ornament = null;
    this.send(Msg.CG_PEISHI_MAIN_QUERY);
  }

  /** Nothing is paid for a hero whose ornament is not on the screen yet. */
  private send(message: typeof Msg.CG_PEISHI_MAIN_QUERY): void {
    // These messages take the hero's index before his id; the CG_YUPEI_UP ones below take the id
    // first.
    if (this.ornament || message === Msg.CG_PEISHI_MAIN_QUERY) message(this.hero!.index, this.hero!.id);
  }

  /** A second tap before the answer would pay for the step after this one, whose price nobody has seen. */
  private raise(message: typeof Msg.CG_PEISHI_DO_UP): void {
    if (this.ornament) askOnce('GC_PEISHI_MAIN_QUERY', () => this.send(message));
  }

  private slotOf(place: number) {
    return this.ui[`peishi${(place + 1) as 1}`];
  }

  GC_PEISHI_MAIN_QUERY(
    heroIdx: number,
    _heroID: number,
    [crystal = null]: readonly (ItemData | null)[],
    shipingLv: number,
    peishiLv: number,
    holes: readonly HoleNet[],
    attrs: readonly Attr[],
    attrsNext: readonly Attr[],
    needItem: readonly ItemData[],
  ): void {
    if (!this.inStage() || heroIdx !== this.hero?.index) return;
    this.ornament = { crystal, shipingLv, peishiLv, holes, attrs, attrsNext, needItem };
    const { ui } = this;
    const isOpen = peishiLv > 0;
    ui.tab.visible = ui.btnSuit.visible = isOpen;
    ui.btnReset.visible = peishiLv > 1;
    ui.cellCrystal.setSlot(crystal, { locked: crystal ? false : LangManager.getLang('可解锁') });
    const above = peishiLv > shipingLv ? Utils.font(`(${shipingLv})`, RED, 25) : '';
    ui.txtPeishiLv.innerHTML = LangManager.getLangArg('佩饰等级：{1}', [peishiLv]) + above;
    if (isOpen) {
      // For a tab already open there is no change of index to bring on `onTab`, so it is called
      // directly.
      if (ui.tab.selectedIndex === this.tabSelect) this.onTab(this.tabSelect);
      else ui.tab.selectedIndex = this.tabSelect;
    } else {
      this.showBox(ui.boxOpen);
      this.showHoles();
      ui.attrs.setLines(this.levelLines());
      this.showCost(ui.costOpen, needItem);
    }
  }

  private onTab(tab: number): void {
    if (tab < 0) return;
    this.tabSelect = tab;
    if (!this.ornament) return;
    if (tab === PENDANT) this.select(this.selectPeiShiIdx);
    else this.showLevel();
  }

  /** One at a time. */
  private showBox(box: object | null): void {
    const { boxOpen, boxLevel, boxStrength, boxEmpty, btnMix } = this.ui;
    for (const each of [boxOpen, boxLevel, boxStrength, boxEmpty]) each.visible = each === box;
    btnMix.visible = this.ornament!.peishiLv > 0 && this.tabSelect === PENDANT;
  }

  private showCost(costs: Costs, items: readonly ItemData[]): void {
    costs.setCosts(items.slice(0, COSTS));
    this.showHeld();
  }

  override showHeld(): void {
    const { redUnlock, redUpgrade, redStrength, costOpen, costLevel, costStrength, imgFullStrength } = this.ui;
    redUnlock.visible = costOpen.enough;
    redUpgrade.visible = costLevel.enough;
    redStrength.visible = costStrength.enough && !imgFullStrength.visible;
  }

  private showLevel(): void {
    const { boxLevel, boxLevelUp, imgFullLv, costLevel, attrs } = this.ui;
    const { needItem } = this.ornament!;
    this.showBox(boxLevel);
    this.showHoles();
    attrs.setLines(this.levelLines());
    // No cost for the next level means that there is none: the heading for the full level takes
    // the place of cost and button.
    boxLevelUp.visible = needItem.length > 0;
    imgFullLv.visible = !boxLevelUp.visible;
    this.showCost(costLevel, needItem);
  }

  /** Beyond the level of the crystal they do not count. */
  private levelLines(): AttrLine[] {
    const { attrs, attrsNext, peishiLv, shipingLv } = this.ornament!;
    if (peishiLv > shipingLv) return attrLines(attrs).map(line => ({ ...line, lacking: true }));
    if (attrs.length === 0) return attrLines(attrs, attrsNext);
    // Pairs each attribute with its value at the next level by key, whatever the order of
    // attrsNext. A current 50 with a next 60 under the same key gives the pair 50 and 60; a key
    // missing from attrsNext is paired with its own present value.
    return attrLines(
      attrs,
      attrs.map(attr => attrsNext.find(({ key }) => key === attr.key) ?? attr),
    );
  }

  private showHoles(): void {
    const { holes, peishiLv } = this.ornament!;
    // The dot on an empty hole needs a pendant in the bag whose kind no hole holds yet. With kinds
    // 1 and 2 worn, a bag of nothing but kind 2 gives no dot, and one with kind 3 puts it on each
    // empty hole.
    const types = holes.map(hole => pendantIn(hole)?.yupei[0].yupeiType);
    const canPut = YuPeiData.getDatas().some(({ yupeiType }) => !types.includes(yupeiType));
    for (const place of places) {
      const hole = holes[place];
      this.slotOf(place).setSlot(pendantIn(hole), {
        locked: hole.state === State.LOCKED,
        chosen: peishiLv > 0 && this.tabSelect === PENDANT && place === this.selectPeiShiIdx,
        dot: hole.state === State.EMPTY && canPut,
      });
      // Cord n runs from hole n - 1 to hole n, counted from 0, so the first hole has none.
      if (place > 0) this.ui[`line${place as 1}`].visible = hole.state !== State.LOCKED;
    }
  }

  private onHole(place: number): void {
    if (!this.ornament) return;
    MySoundManager.playUISound('click');
    const { holes, peishiLv } = this.ornament;
    // On the pendant tab a tap selects the hole; elsewhere it goes straight to the list of
    // pendants, unless the ornament or the hole is still closed.
    if (peishiLv > 0 && this.tabSelect === PENDANT) this.select(place);
    else if (peishiLv === 0 || holes[place].state === State.LOCKED) this.tellLocked(place);
    else this.choosePendant(place);
  }

  private tellLocked(place: number): void {
    CenterBroadcast.show(LangManager.getLangArg('佩饰{1}级开启', [this.ornament!.holes[place].holeOpenLV]));
  }

  private isLocked(place: number): boolean {
    return this.ornament!.holes[place].state === State.LOCKED;
  }

  /** From a locked hole it goes back to the one before, or to the first. */
  private select(place: number): void {
    // With place 2 selected, a tap on the locked place 4 tells its level and stays at 2. If 2
    // itself is locked, as it can be after a change of hero, the selection falls to 0.
    if (this.isLocked(place)) {
      this.tellLocked(place);
      if (!this.isLocked(this.selectPeiShiIdx)) place = this.selectPeiShiIdx;
      else place = 0;
    }
    this.selectPeiShiIdx = place;
    this.upAttrs = null;
    const hole = this.ornament!.holes[place];
    const { boxStrength, boxEmpty } = this.ui;
    this.showBox(hole.state === State.FILLED ? boxStrength : hole.state === State.EMPTY ? boxEmpty : null);
    this.showHoles();
    this.showPendant();
    if (hole.state === State.FILLED) Msg.CG_YUPEI_UP_QUERY(this.hero!.id, this.hero!.index, hole.holeID);
  }

  private showPendant(): void {
    const pendant = pendantIn(this.ornament!.holes[this.selectPeiShiIdx]);
    const gains = this.upAttrs ?? [];
    const now = pendant?.yupei[0].attrs ?? [];
    // upAttrs holds gains, not totals as attrsNext does: 100 with a gain of 20 becomes 120. While
    // they are unknown, `after` equals `now`.
    const after = now.map(({ key, value }) => ({ key, value: value + (gains.find(gain => gain.key === key)?.value ?? 0) }));
    this.ui.attrs.setAttrs(now, after);
  }

  private choosePendant(place: number): void {
    const hole = this.ornament!.holes[place];
    PeiShiListPanel.instance.show(pendantIn(hole) ?? null, this.hero!.index, this.hero!.id, hole.holeID);
  }

  private strengthen(): void {
    // Without upAttrs the price on the screen may still be that of the hole selected before.
    if (!this.ornament || !this.upAttrs) return;
    const { holeID } = this.ornament.holes[this.selectPeiShiIdx];
    askOnce('GC_YUPEI_UP_QUERY', () => Msg.CG_YUPEI_UP_DO(this.hero!.id, this.hero!.index, holeID));
  }

  private isChosen(heroIndex: number, holeID: number): boolean {
    // The player may have chosen another hole since the question was sent, so the answer must name
    // the hole that is selected now.
    const hole = this.ornament?.holes[this.selectPeiShiIdx];
    return this.inStage() && this.tabSelect === PENDANT && heroIndex === this.hero?.index && hole?.holeID === holeID;
  }

  GC_YUPEI_UP_QUERY(
    _heroID: number,
    heroIndex: number,
    holeID: number,
    curLv: number,
    maxLv: number,
    upNeed: readonly ItemData[],
    upAttrs: readonly Attr[],
  ): void {
    if (!this.isChosen(heroIndex, holeID)) return;
    this.upAttrs = upAttrs;
    this.showPendant();
    const { txtLv, costStrength, imgFullStrength, btnStrength } = this.ui;
    txtLv.text = `${curLv}/${maxLv}`;
    // To be set before `showCost`, since `showHeld` reads it to decide on the dot. An empty upNeed
    // means that the pendant is at its highest level.
    imgFullStrength.visible = upNeed.length === 0;
    btnStrength.disabled = imgFullStrength.visible;
    this.showCost(costStrength, upNeed);
  }

  GC_YUPEI_UP_DO(heroID: number, heroIndex: number, holeID: number, yupei: ItemData): void {
    if (!this.inStage() || heroIndex !== this.hero?.index || !this.ornament) return;
    const hole = this.ornament.holes.find(hole => hole.holeID === holeID);
    // The record in the held ornament is replaced, so holes and attributes can be drawn anew
    // without another main query.
    if (hole) hole.gem = [yupei];
    this.showHoles();
    if (!this.isChosen(heroIndex, holeID)) return;
    this.showPendant();
    // What the next one costs and brings.
    Msg.CG_YUPEI_UP_QUERY(heroID, heroIndex, holeID);
    MySoundManager.playUISound('heroUp');
  }

  private onCrystal(): void {
    if (!this.ornament || this.ornament.crystal) return;
    Msg.CG_SHUIJING_JIHUO(this.hero!.id, this.hero!.index);
    // Drops the ornament and asks for it again; until it arrives, a second tap on the crystal is
    // ignored.
    this.onHero(this.hero!);
  }

  private openWorkshop(): void {
    // Read and cleared by the next `onShow`, which looks for the same hero again, even if his
    // place in the strip has moved.
    this.returning = this.hero!.index;
    YuPeiPanel.instance.show(YuPeiPanel.instance.MIX);
  }

  private reset(): void {
    if (!this.ornament) return;
    this.send(Msg.CG_PEISHI_REMAKE_QUERY);
    features.HeroResetPanel?.peishiResetQuery(this.hero!.id, this.hero!.index);
  }
}

declare global {
  interface Features {
    PeiShiPanel: PeiShiPanel;
  }
}

features.PeiShiPanel = PeiShiPanel.instance;
