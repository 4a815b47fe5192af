/*
 * Shows the row of divine weapons with the chosen one in detail, and sends the player's wishes to
 * wake, refine, give or take off to the server. Opening queries the list; when it arrives, a
 * weapon is chosen, drawn, and, if woken, asked about again for the price of its next level. That
 * answer becomes `step` and completes the gains and the lower box. `selecteData` and `step` belong
 * together: a step for another weapon is refused, and choosing another weapon drops the old step.
 * Nothing is changed ahead of the server's answer.
 */
import { Action, GameUnit, HelpDefine, LangManager, type Magic, MySoundManager, RoleAttr, Utils } from '../../core';
import { Event, Handler, pointer, type Row, view } from '../../engine';
import { type Attr, askOnce, type ItemData, Msg, type SHENBING_BASE_INFO } from '../../net';
import { PlatformManager } from '../../platform';
import {
  type AttrLine,
  attrLines,
  CenterBroadcast,
  CommonHelpPanel,
  type DataHero,
  DataShenbing,
  GridType,
  heldOf,
  lacking,
  Panel,
  PanelDefine,
  showCost,
} from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { ShenbingAllAttrDialog } from './ShenbingAllAttrDialog';
import { ShenbingBagDialog } from './ShenbingBagDialog';
import { ShenbingChooseDialog } from './ShenbingChooseDialog';
import { ShenbingSoulDialog } from './ShenbingSoulDialog';
import { ShenbingStarPanel } from './ShenbingStarPanel';
import { showSkills } from './showSkills';

const WHITE = '#ffffff';
/** So many weapons are seen, and paged, at once. */
const PAGE = 5;
/**
 * These are values of a step's `status`. A weapon has a `status` of its own, where 0 means still
 * asleep.
 */
const REFINING = 1;
const BREAKTHROUGH = 2;
const TOP = 3;
/**
 * One bit of `redPointFlag`: 9 (binary 1001) has it, 7 (0111) has not.
 */
const CAN_GAIN_STAR = 8;
const BURST = 10160;
const { SHENBING_WEAPON_ATK_RATE, SHENBING_ALL_ATK_RATE, GEDANG, BAOJI, POJIA, ATK, HP } = RoleAttr;

/** What the next level brings and costs: silver, then the material. */
interface Step {
  lv: number;
  status: number;
  curAttrs: readonly Attr[];
  nextAttrs: readonly Attr[];
  upNeedItems: readonly ItemData[];
}

/** The divine weapons: woken, refined, given to heroes. */
export class ShenbingPanel extends Panel {
  static readonly instance = new ShenbingPanel();
  uiClass = view('shenbing/ShenbingPanel');

  /** For whom the screen was opened; 0 for nobody. */
  heroId = 0;
  /**
   * Counts only while `heroId` is set, so both must be set together; `onHide` clears both.
   */
  heroIndex = 0;

  private list: DataShenbing[] = [];
  private totalAttrs: readonly Attr[] = [];
  private soulRed = 0;
  private heroSelectIndex = 0;
  private preSelectIndex = -1;
  /**
   * Null until a first weapon is chosen. The buttons inside `boxDetail` use it without a check, as
   * that box stays hidden until then.
   */
  private selecteData: DataShenbing | null = null;
  /** Is chosen as soon as the next list is there. */
  private actShenbingID = 0;
  /** Of the chosen weapon; none while the server is asked. */
  private step: Step | null = null;
  /** This build shows no skills. */
  private isCloseSkill = false;
  /**
   * True while the lower box shows the skills of a woken weapon, false while it shows what
   * refining costs.
   */
  private isSKillPreView = true;
  /**
   * False until the first list of a visit is drawn, so the choice made by the panel itself turns
   * no page aloud.
   */
  private isPlayPage = false;
  /**
   * These three effects are the panel's to dispose of: all of them on hiding, `burst` and `weapon`
   * also before a new one takes their place.
   */
  private background: Magic | null = null;
  private burst: Magic | null = null;
  private weapon: Magic | null = null;

  /**
   * The id is only noted here. Opening leads to `onShow` and its query, and `showList` then finds
   * the weapon by it.
   */
  show(shenbingID: number): void {
    this.actShenbingID = shenbingID;
    const hub = features.ShenbingMainPanel!;
    if (!this.inStage()) hub.show(hub.SHENBING);
  }

  override onFirst(): void {
    const { ui } = this;
    ui.heroList.renderHandler = new Handler(this, this.drawCell);
    ui.heroList.selectHandler = new Handler(this, this.select);
    ui.needCailiao.setType(GridType.ITEM1);
    ui.hero.setType(GridType.HERO2);
    ui.btnLeft.on(Event.CLICK, this, this.turnPage, [-PAGE]);
    ui.btnRight.on(Event.CLICK, this, this.turnPage, [PAGE]);
    ui.btnActive.on(Event.CLICK, this, this.activate);
    ui.btnLvUp.on(Event.CLICK, this, this.raise);
    ui.btnMain.on(Event.CLICK, this, this.turnOver);
    ui.btnPutOn.on(Event.CLICK, this, this.putOn);
    ui.boxHero.on(Event.CLICK, this, this.answer);
    ui.btnChange.on(Event.CLICK, this, this.change);
    ui.btnPutOff.on(Event.CLICK, this, this.takeOff);
    ui.btnStar.on(Event.CLICK, this, () => ShenbingStarPanel.instance.show(this.selecteData!.shenBingID, this.selecteData!));
    ui.btnHun.on(Event.CLICK, this, () => ShenbingSoulDialog.instance.open());
    ui.btnAttr.on(Event.CLICK, this, this.showTotal);
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_102));
  }

  override onShow(): void {
    // Asked at each opening; without skills the lower box starts with the refining cost.
    this.isCloseSkill = PlatformManager.isInCloseList(PanelDefine.PANEL_ID_7007);
    this.isSKillPreView = !this.isCloseSkill;
    Msg.CG_SHENBING_QUERY();
    this.background = Utils.playMagic(this.ui.boxEffect, 0, 0, 10487, Action.DEFAULT, true);
    this.background.scaleX = 1.3;
    this.ui.ani1.play(0, true);
    // The first weapon is chosen again.
    this.ui.heroList.scrollTo(0);
  }

  /**
   * Ends the effects and sets back what belongs to one visit. `actShenbingID` is not touched:
   * `showList` clears it once the weapon is found.
   */
  override onHide(): void {
    this.ui.ani1.stop();
    for (const effect of [this.background, this.burst, this.weapon]) effect?.dispose();
    this.background = this.burst = this.weapon = null;
    this.heroId = 0;
    this.heroIndex = 0;
    this.heroSelectIndex = 0;
    this.preSelectIndex = -1;
    this.isSKillPreView = true;
    this.isPlayPage = false;
  }

  GC_SHENBING_QUERY(list: readonly SHENBING_BASE_INFO[], totalAttrs: readonly Attr[], soulRed: number): void {
    // Woken ones come first, then the lower `order`. The row, `heroSelectIndex` and `drawCell` all
    // count by this order, so it must be settled here, before anything is drawn.
    this.list = [...list].sort((a, b) => b.status - a.status || a.order - b.order).map(dataOf);
    this.totalAttrs = totalAttrs;
    this.soulRed = soulRed;
    // The data are kept even while the panel is closed; only the drawing needs the stage.
    if (this.inStage()) this.showList();
  }

  GC_SHENBING_ACTIVE(shenBingID: number): void {
    // Noted before the check for the stage, so the next list chooses the woken weapon even if the
    // panel is closed by now.
    this.actShenbingID = shenBingID;
    if (!this.inStage()) return;
    CenterBroadcast.show('激活成功！');
    MySoundManager.playUISound('breakout');
    Utils.playMagicOnce(this.ui.boxEffect, 0, 0, BURST);
    // The bag dialog still has this weapon as asleep, so its list is fetched anew.
    if (ShenbingBagDialog.instance.inStage()) Msg.CG_SHENBING_HERO_SELECT_QUERY();
  }

  // The row of all weapons.

  private showList(): void {
    const { heroList, redHun } = this.ui;
    redHun.visible = this.soulRed === 1;
    // Gives -1 if no weapon has the id; the index chosen so far then stays, and the id goes on
    // waiting.
    const awaited = this.list.findIndex(({ shenBingID }) => shenBingID === this.actShenbingID);
    // The cells frame the chosen one.
    if (awaited >= 0) this.heroSelectIndex = awaited;
    heroList.array = this.list;
    if (awaited >= 0) {
      this.actShenbingID = 0;
      // Two cells earlier puts the weapon in the middle of the five: index 7 scrolls to 5, and 5
      // to 9 are seen.
      heroList.scrollTo(awaited - 2);
    }
    // With the index unchanged the row has nothing to report, so the fresh data are drawn directly
    // and without a sound; otherwise setting the index leads to `select`.
    if (heroList.selectedIndex === this.heroSelectIndex) this.select(this.heroSelectIndex, true);
    else heroList.selectedIndex = this.heroSelectIndex;
    this.isPlayPage = true;
  }

  private drawCell({ cell }: Row<'shenbing/ShenbingPanel', 'heroList'>, index: number): void {
    const data = this.list[index];
    cell.setType(GridType.ITEM2);
    cell.setData(data);
    cell.setSelect(index === this.heroSelectIndex);
    // A weapon still asleep shows no level.
    cell.setTopText(data.status ? String(data.lv) : '', WHITE, 'right');
    cell.showRedPoint(data.redPointFlag > 0);
    cell.setGray2(data.status === 0);
  }

  /** On from where the player has drawn the row to. */
  private turnPage(step: number): void {
    const { heroList } = this.ui;
    // Stops at the last full page: with 12 weapons, 5 on from 5 gives min(10, 7), so 7. With fewer
    // than five weapons the upper bound is negative, and `Math.max` makes it 0.
    heroList.tweenTo(Math.max(0, Math.min(heroList.startIndex + step, this.list.length - PAGE)));
  }

  /** Silent when the list has come anew, and not the player chosen. */
  private select(index: number, isSilent = false): void {
    const data = this.list[index];
    // An empty list, or an index beyond its end, changes nothing.
    if (!data) return;
    if (!isSilent) {
      if (this.isPlayPage) MySoundManager.playUISound('page');
      if (index !== this.preSelectIndex) {
        this.isSKillPreView = !this.isCloseSkill;
        this.ui.panelSkills.scrollTo(0, 0);
      }
    }
    this.preSelectIndex = this.heroSelectIndex;
    this.heroSelectIndex = index;
    // Compared by id, since each list brings new objects: the same weapon keeps its step until a
    // fresh one arrives. This has to come before `showDetail`, which would otherwise draw the
    // gains and price of another weapon.
    if (data.shenBingID !== this.selecteData?.shenBingID) this.step = null;
    this.selecteData = data;
    this.showDetail(data);
    // Only a woken weapon has a next level. The answer arrives in `GC_SHENBING_LV_UP_QUERY`, after
    // the detail has been drawn without it.
    if (data.status) Msg.CG_SHENBING_LV_UP_QUERY(data.shenBingID);
  }

  // The chosen one.

  private showDetail(data: DataShenbing): void {
    const { ui } = this;
    const isActive = data.status > 0;
    ui.boxDetail.visible = true;
    Utils.loadImage(ui.imgWeapon, `res/image/com/shenbing/${data.shenBingID}.png`);
    // Without this the effect of the last weapon would go on beneath the new one.
    this.weapon?.dispose();
    const { TYPE_SKILL } = GameUnit;
    this.weapon = Utils.playMagic(ui.boxWeapon, 0, 0, data.body, Action.DEFAULT, true, 1, 1, true, TYPE_SKILL);
    ui.imgWeapon.gray = ui.boxWeapon.gray = !isActive;
    ui.imgZl.visible = !isActive;
    for (const node of [ui.boxstar, ui.attr, ui.btnStar, ui.btnHun]) node.visible = isActive;
    ui.btnActive.visible = !isActive;
    ui.redStar.visible = (data.redPointFlag & CAN_GAIN_STAR) !== 0;
    this.showLevel(data, data.lv);
    this.showAttrs(data);
    this.showBearer(data);
    showSkills(ui, data);
    this.showLower();
  }

  /**
   * The level comes as an argument of its own, because after refining the step has a newer one
   * than the list.
   */
  private showLevel({ name, zhandouli }: DataShenbing, lv: number): void {
    const { ui } = this;
    ui.txtName.text = name;
    ui.txtLv.text = `Lv.${lv}`;
    ui.txtZdl.text = Utils.getZdlNum(zhandouli);
    // Stars show the last digit of the level: 23 lights three, 20 lights none.
    for (const i of [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const) ui[`star${i}`].visible = i <= lv % 10;
  }

  private showAttrs({ attrs }: DataShenbing): void {
    // Without a step the status counts as TOP, so the lines appear without gains until the answer
    // is there.
    const { curAttrs = [], nextAttrs = [], status = TOP } = this.step ?? {};
    const lines = attrLines(ownAttrs(attrs));
    this.ui.attrs.setLines(lines.map((line, i) => (status === TOP ? line : { ...line, gain: gain(curAttrs[i], nextAttrs[i]) })));
  }

  private showBearer({ status, putOnHero: [bearer] }: DataShenbing): void {
    const { boxHero, hero, txtHeroName, btnPutOn, btnPutOff, btnChange } = this.ui;
    btnPutOn.visible = false;
    // A sleeping weapon, or one that nobody wears, can be neither taken off nor passed on.
    btnPutOff.visible = btnChange.visible = status > 0 && bearer !== undefined;
    boxHero.visible = btnPutOff.visible;
    boxHero.alpha = 1;
    if (boxHero.visible) {
      hero.setItemData(bearer);
      txtHeroName.innerHTML = Utils.font(bearer.name, WHITE, 20) + LangManager.getLang('装备中');
    } else if (status > 0) {
      this.showQuestion();
      // Faded, the hero is only proposed; at full strength he is the one who wears it.
      boxHero.alpha = 0.5;
    }
  }

  /** Whether the hero for whom the screen was opened is to have it. */
  private showQuestion(): void {
    const { boxHero, hero, txtHeroName } = this.ui;
    // `heroId` only says that there is somebody to ask about; he is looked up by his index.
    const data = this.heroId ? HeroData.getGridDataByIndex(this.heroIndex) : null;
    boxHero.visible = data !== null;
    if (!data) return;
    hero.setData(data);
    txtHeroName.innerHTML = LangManager.getLangArg('给{1}装备？', [Utils.font(data.name, WHITE, 20)]);
  }

  /** Skills, what waking it costs, or what the next level costs. */
  private showLower(): void {
    const { ui, step } = this;
    const { status, activeItem } = this.selecteData!;
    const isActive = status > 0;
    const isRaising = isActive && !this.isSKillPreView;
    // Also false while the price is awaited, so the cost stays hidden until the step arrives and
    // is never drawn from null.
    const hasNext = isRaising && step !== null && step.status !== TOP;
    ui.txtTitle.text = !isActive ? '激活材料' : isRaising ? '精炼材料' : '技能介绍';
    ui.panelSkills.visible = isActive && !isRaising;
    ui.lvMax.visible = isRaising && step?.status === TOP;
    ui.boxLvUp.visible = hasNext;
    ui.boxNeed.visible = !isActive || hasNext;
    ui.btnMain.visible = isActive && !this.isCloseSkill;
    ui.txtMain.text = isRaising ? '技能' : '精炼';
    // Does not depend on which side is shown: the dot on `btnMain` tells on the skills side, too,
    // that the next level can be paid.
    const canRaise = step !== null && step.status !== TOP && lacking(step.upNeedItems).length === 0;
    ui.redMain.visible = ui.btnLvUpRed.visible = canRaise;
    if (hasNext) {
      // `step` is a local const, so TypeScript carries the null check within `hasNext` over to
      // here; reading `this.step` instead would lose it.
      const [coin, material] = step.upNeedItems;
      Utils.loadImage(ui.imgCoin, `res/image/com/equipment/${coin.id}.png`);
      showCost(ui.txtCoin, coin, { alone: true });
      this.showMaterial(material);
      ui.btnLvUp.label = step.status === REFINING ? '神兵精炼' : '神兵突破';
    } else if (!isActive) ui.redActive.visible = this.showMaterial(activeItem);
  }

  /**
   * The costs and their red dots depend on what the player holds. Before a weapon is chosen there
   * is nothing to draw, and `showLower` would fail on null.
   */
  override showHeld(): void {
    if (this.selecteData) this.showLower();
  }

  private showMaterial(item: ItemData): boolean {
    const { needCailiao, txtNeed } = this.ui;
    needCailiao.setItemData(item);
    // The amount is told by `txtNeed` instead.
    needCailiao.setCount(0);
    return showCost(txtNeed, item, { format: Utils.numberFix });
  }

  private turnOver(): void {
    // Without skills there is no other side to turn to, and the refining cost stays.
    if (!this.isCloseSkill) this.isSKillPreView = !this.isSKillPreView;
    this.showLower();
  }

  private showTotal(): void {
    if (this.selecteData) ShenbingAllAttrDialog.instance.show(this.totalAttrs, this.selecteData.zhandouli);
  }

  // How it grows.

  private activate(): void {
    const { shenBingID, activeItem } = this.selecteData!;
    // Checked here so that the missing item can be named; holding 9 of 10 sends no request.
    if (heldOf(activeItem) < activeItem.cnt)
      CenterBroadcast.show(LangManager.getLangArg('{1}不足', [LangManager.getLang(activeItem.name)]));
    else askOnce('GC_SHENBING_ACTIVE', () => Msg.CG_SHENBING_ACTIVE(shenBingID));
  }

  /**
   * Comes when a woken weapon is chosen and again after each refinement, since `raise` names this
   * message as the answer it waits for.
   */
  GC_SHENBING_LV_UP_QUERY(
    shenBingID: number,
    lv: number,
    status: number,
    curAttrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    upNeedItems: readonly ItemData[],
  ): void {
    // The player may have gone on to another one.
    if (shenBingID !== this.selecteData?.shenBingID) return;
    // Must be read before `step` is replaced below. It is true as well when there was no step yet.
    const isOtherWay = status !== this.step?.status;
    this.step = { lv, status, curAttrs, nextAttrs, upNeedItems };
    if (!this.inStage()) return;
    // The second half of a double tap would pay a price that the player has not seen.
    if (isOtherWay) pointer.spendDoubleTap(this.ui.btnLvUp);
    this.showLevel(this.selecteData, lv);
    this.showAttrs(this.selecteData);
    this.showLower();
  }

  private raise(): void {
    const { step, selecteData } = this;
    // There is no step while the price is awaited, and so nothing to agree to.
    if (!step || !selecteData) return;
    if (lacking(step.upNeedItems).length > 0) {
      CenterBroadcast.show('材料不足');
      return;
    }
    // The same button serves both ways of rising; the step's status picks the request.
    const ask = { [REFINING]: Msg.CG_SHENBING_LV_UP, [BREAKTHROUGH]: Msg.CG_SHENBING_JUEXING_UP }[step.status];
    // At the top level no request is found, and the method ends here. Effect and sound follow only
    // if `askOnce` has let the request through.
    if (!ask || !askOnce('GC_SHENBING_LV_UP_QUERY', () => ask(selecteData.shenBingID))) return;
    // Levels can be raised faster than the effect runs out; the old one is ended so that bursts do
    // not pile up.
    this.burst?.dispose();
    this.burst = Utils.playMagic(this.ui.boxEffect, 0, 0, BURST, 'animation', false, 0.3);
    MySoundManager.playUISound('heroUp');
  }

  // Who wears it.

  private putOn(): void {
    const { heroId, heroIndex } = this;
    // If the screen was opened for a hero, he gets the weapon directly; otherwise the player picks
    // one first.
    if (heroId) Msg.CG_SHENBING_HERO_PUTON(heroId, heroIndex, this.selecteData!.shenBingID);
    else this.chooseBearer(HeroData.getActiveHeros());
  }

  /** The hero is asked about: a tap on him is a yes. */
  private answer(): void {
    // `boxHero` also shows a real wearer, and a tap on him must send nothing.
    if (this.selecteData!.putOnHero.length === 0) this.putOn();
  }

  private change(): void {
    const [bearer] = this.selecteData!.putOnHero;
    // `btnChange` is hidden while nobody wears the weapon, so there is a bearer here. He is left
    // out, as he has it already.
    this.chooseBearer(HeroData.getActiveHeros().filter(({ index }) => index !== bearer.index));
  }

  private takeOff(): void {
    askOnce('GC_SHENBING_HERO_PUTOFF', () => Msg.CG_SHENBING_HERO_PUTOFF(this.selecteData!.shenBingID));
  }

  private chooseBearer(heroes: readonly DataHero[]): void {
    // Read now and not in the callback, so the hero gets the weapon the dialog was opened for,
    // even if another is chosen in the meantime.
    const { shenBingID } = this.selecteData!;
    ShenbingChooseDialog.instance.show(heroes, ({ id, index }) => Msg.CG_SHENBING_HERO_PUTON(id, index, shenBingID));
  }

  GC_SHENBING_HERO_PUTOFF(shenBingID: number): void {
    if (!this.inStage() || this.isCloseSkill) return;
    const { btnPutOn, btnPutOff, btnChange } = this.ui;
    // The wearer's place goes to the hero for whom the screen was opened, or is hidden if there is
    // none.
    this.showQuestion();
    btnPutOn.visible = true;
    btnPutOff.visible = btnChange.visible = false;
    CenterBroadcast.show('卸下成功');
    // The player may have gone on to another one, and come back to it.
    for (const weapon of this.list) if (weapon.shenBingID === shenBingID) weapon.putOnHero = [];
  }
}

/**
 * Each record gets an object of the panel's own, on which `GC_SHENBING_HERO_PUTOFF` later clears
 * the wearer.
 */
function dataOf(record: SHENBING_BASE_INFO): DataShenbing {
  const data = new DataShenbing();
  data.setData(record);
  return data;
}

/** Those that its level raises, life and attack first. */
function ownAttrs(attrs: readonly Attr[]): Attr[] {
  // Leaves out the whole range between the two rates, both ends included, and three single keys
  // besides.
  const isOwn = ({ key }: Attr) =>
    (key < SHENBING_WEAPON_ATK_RATE || key > SHENBING_ALL_ATK_RATE) && key !== GEDANG && key !== BAOJI && key !== POJIA;
  // Equal places keep the order in which the server sent them, as sorting is stable.
  const place = ({ key }: Attr) => (key === HP ? 0 : key === ATK ? 1 : 2);
  // `filter` makes a new array, so the weapon's own attributes are not reordered. Six is the
  // number of lines in the scene.
  return attrs
    .filter(isOwn)
    .sort((a, b) => place(a) - place(b))
    .slice(0, 6);
}

function gain(now: Attr | undefined, next: Attr | undefined): AttrLine['gain'] {
  if (!next || RoleAttr.mianyiList[next.key]) return undefined;
  // From 120 to 150 the gain is 30, written in the form of its key. An attribute that is new with
  // the next level counts from 0.
  return `+${RoleAttr.formatAttrValue(next.key, next.value - (now?.value ?? 0))}`;
}

declare global {
  interface Features {
    ShenbingPanel: ShenbingPanel;
  }
}

// The bag dialog opens this panel through `features`, since it is itself imported here and an
// import back would make a circle.
features.ShenbingPanel = ShenbingPanel.instance;
