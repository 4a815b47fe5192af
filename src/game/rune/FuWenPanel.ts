import { Global, LangManager, MySoundManager, RoleSystemId, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import type { Attr, ItemData } from '../../net';
import {
  CenterBroadcast,
  type DataFuwen,
  FuwenData,
  GridLogic,
  GridType,
  Pager,
  Panel,
  StageMaskPanel,
  showTabs,
  TabHub,
  type TabPage,
} from '../../ui';
import { features } from '../features';
import { type RuneSlot, runePlaces } from '../hero/gear/HeroGear';
import { HeroData } from '../hero/HeroData';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { FuWenDesPanel } from './FuWenDesPanel';
import { FuWenLvPanel } from './FuWenLvPanel';
import { fillPlace } from './fillPlace';
import type { RuneTab } from './RuneTab';

/** These can be refined. */
const refinable = [80006, 80007, 80008];
const places = [0, 1] as const;
/** How high a tab's page is below the rune. One that shows the rune itself has all the room. */
const PAGE = 520;

/** One rune, and in tabs what can be done with it: one that the hero wears, or one of the bag. */
export class FuWenPanel extends Panel {
  static readonly instance = new FuWenPanel();
  readonly TYPE_DES = 0;
  readonly TYPE_LV = 1;
  readonly TYPE_RESET = 2;
  readonly TYPE_JINGLIAN = 3;
  uiClass = view('fuwen/FuWenPanel');

  private curFuWen: DataFuwen | null = null;
  /** What the player pages through in the bag. */
  private list: DataFuwen[] = [];
  /** On a hero; 0 in the bag. */
  private curFuwenPos = 0;
  private type: number = this.TYPE_DES;
  private fuwens: readonly RuneSlot[] = [];
  private fuwenGrid: readonly number[] = [];
  private hub!: TabHub;
  private pager!: Pager;

  show(curFuWen: DataFuwen, list: readonly DataFuwen[] = [], curFuwenPos = 0, type: number = this.TYPE_DES): void {
    this.curFuWen = curFuWen;
    this.list = list.length > 0 ? [...list] : [curFuWen];
    this.curFuwenPos = curFuwenPos;
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.pager = new Pager(ui.btnLeft, ui.btnRight, index => this.turnTo(index));
    this.hub = new TabHub(this, {
      bar: ui.btnTab,
      box: ui.boxPanel,
      page: tab => this.pageOf(tab),
      choose: tab => this.admits(tab),
    });
    ui.btnMix.on(Event.CLICK, this, this.onMix);
    ui.bagFuWen.setType(GridType.ITEM2);
    FuwenData.changes.on(Event.CHANGE, this, this.onBag);
    for (const place of places) {
      ui[`heroFuWen${place}`].setType(GridType.ITEM2);
      ui[`heroFuWen${place}`].on(Event.CLICK, this, this.onHeroGrid, [place]);
    }
  }

  override onShow(): void {
    const { btnTab, boxHero, boxBag } = this.ui;
    showTabs(btnTab, [true, true, true, RoleSystemData.isOpen(RoleSystemId.ROLE_SYSTEM_ID319, false, false)]);
    boxHero.visible = this.isWorn;
    boxBag.visible = !this.isWorn;
    if (this.isWorn) this.drawPlaces();
    else if (!this.takeBag()) {
      this.close();
      return;
    }
    this.hub.select(this.type);
  }

  private get isWorn(): boolean {
    return this.curFuwenPos > 0;
  }

  // Tabs.

  onTab(tab: number): void {
    this.hub.select(tab);
  }

  /** Each is told of the rune as it opens. */
  private pageOf(tab: number): TabPage | undefined {
    const pages = [FuWenDesPanel.instance, FuWenLvPanel.instance, features.FuWenResetPanel, features.FuWenJinglian];
    const page: RuneTab | undefined = pages[tab];
    return page && { open: () => this.tell(page), close: () => page.close(), setParent: box => page.setParent(box) };
  }

  private tell(page: RuneTab): void {
    const hero = this.isWorn && HeroData.curData;
    if (hero) page.show(this.curFuWen, hero.id, hero.index, this.curFuwenPos);
    else page.show(this.curFuWen, 0, 0, 0);
  }

  /** There is another rune, or the same one has changed. */
  private tellPage(): void {
    this.pageOf(this.hub.shown)?.open();
  }

  private admits(tab: number): boolean {
    const isWhole = tab === this.TYPE_JINGLIAN;
    if (isWhole && !refinable.includes(this.curFuWen?.id ?? 0)) {
      CenterBroadcast.show(LangManager.getLang('仅天龙符可以精炼'));
      timer.frameOnce(2, this.hub, this.hub.refuse, [tab]);
      return false;
    }
    const { boxTop, boxPanel } = this.ui;
    boxTop.visible = !isWhole;
    boxPanel.height = isWhole ? PAGE + boxTop.height : PAGE;
    return true;
  }

  onMix(): void {
    const { SmithyPanel: forge, SHeChenPanel: synthesis } = features;
    if (forge && synthesis) forge.show(forge.EQUIP, synthesis.FUWEN);
    this.close();
  }

  // In the bag.

  /** While another screen covered this one, the rune may have gone to a hero: then the next one is shown, if any is left. */
  private takeBag(): boolean {
    this.list = this.list.flatMap(({ index }) => FuwenData.getGridDataByIndex(index) ?? []);
    const at = this.list.findIndex(({ index }) => index === this.curFuWen?.index);
    this.pager.set(Math.max(at, 0), this.list.length);
    this.curFuWen = this.list[this.pager.index] ?? null;
    this.drawBag();
    return this.curFuWen !== null;
  }

  /** Others may have been used up for this one. When it goes itself, the screen closes. */
  private onBag(): void {
    if (this.inStage() && !this.isWorn && FuwenData.getGridDataByIndex(this.curFuWen!.index)) this.takeBag();
  }

  /** One rune back with 0, forth with 1. */
  onNext(direction: number): void {
    const index = this.pager.index + (direction === 0 ? -1 : 1);
    if (this.isWorn || !this.list[index]) return;
    this.pager.set(index, this.list.length);
    this.turnTo(index);
  }

  private turnTo(index: number): void {
    this.curFuWen = this.list[index];
    this.drawBag();
    this.tellPage();
  }

  private drawBag(): void {
    const { bagFuWen, txtBagFuWen } = this.ui;
    bagFuWen.setData(this.curFuWen);
    txtBagFuWen.text = this.curFuWen?.name ?? '';
  }

  // On a hero.

  private isOpen(place: number): boolean {
    const { curData: hero } = HeroData;
    return hero !== null && runePlaces[place][0](hero) && Boolean(this.fuwenGrid[place]);
  }

  private runeAt(place: number): ItemData | null {
    return (this.isOpen(place) && this.fuwens[place]?.fuwen) || null;
  }

  private drawPlaces(): void {
    for (const place of places) {
      const rune = this.runeAt(place);
      const chosen = rune !== null && place === this.curFuwenPos - 1;
      this.ui[`heroFuWen${place}`].setSlot(rune, { locked: !this.isOpen(place), chosen });
      this.ui[`txtFuWen${place}`].text = rune?.name ?? '无';
    }
    // Cells share what they are given to show.
    this.curFuWen = GridLogic.create(this.runeAt(this.curFuwenPos - 1)) as DataFuwen | null;
  }

  onHeroGrid(place: number): void {
    MySoundManager.playUISound('click');
    const { curData: hero } = HeroData;
    if (this.runeAt(place)) this.choose(place + 1);
    else if (hero && (runePlaces[place][0](hero) || !Global.isTessaly())) fillPlace(hero, place, this.fuwenGrid);
  }

  private choose(pos: number): void {
    this.curFuwenPos = pos;
    this.drawPlaces();
    this.tellPage();
  }

  /** Whether the hero's places are to be seen. */
  private take(fuwens: readonly RuneSlot[], fuwenGrid: readonly number[]): boolean {
    this.fuwens = fuwens;
    this.fuwenGrid = fuwenGrid;
    return this.inStage() && this.isWorn;
  }

  GC_HERO_EQUIP_QUERY(fuwens: readonly RuneSlot[], fuwenGrid: readonly number[]): void {
    if (this.take(fuwens, fuwenGrid)) this.drawPlaces();
  }

  GC_FUWEN_UNLOCK_GRID(fuwens: readonly RuneSlot[], fuwenGrid: readonly number[]): void {
    if (this.take(fuwens, fuwenGrid)) this.choose(this.curFuwenPos);
  }

  GC_FUWEN_PUTON(fuwens: readonly RuneSlot[], fuwenGrid: readonly number[], pos: number): void {
    if (this.take(fuwens, fuwenGrid)) this.choose(pos);
  }

  /** Shows the hero's other rune, or closes if there is none. */
  GC_FUWEN_PUTOFF(fuwens: readonly RuneSlot[], fuwenGrid: readonly number[], pos: number): void {
    if (!this.take(fuwens, fuwenGrid)) return;
    const other = pos === 2 ? 1 : 2;
    if (this.runeAt(other - 1)) this.choose(other);
    else this.close();
  }

  GC_FUWEN_LV_UP_QUERY(fuwenIndex: number, pos: number, heroIndex: number, curAttrs: readonly Attr[]): void {
    const { curFuWen: rune } = this;
    const owner = this.isWorn ? HeroData.curData?.index : 0;
    const isOther = rune?.index !== fuwenIndex || pos !== this.curFuwenPos || heroIndex !== owner;
    if (this.inStage() && !isOther) rune.attrs = [...curAttrs];
  }

  GC_FUWEN_FENJIE(): void {
    if (this.inStage()) this.close();
  }

  /** The rune is cast anew: nothing else can be tapped before it cools down. */
  playReset(callback: () => void): void {
    const target = this.isWorn ? this.ui[`heroFuWen${this.curFuwenPos === 2 ? 1 : 0}`] : this.ui.bagFuWen;
    StageMaskPanel.instance.open();
    Utils.playMagicOnce(target, 50, 50, '10171', undefined, false, 0.5);
    timer.once(300, this, () => Utils.playMagicOnce(target, 50, 50, '10172', undefined, false, 0.35));
    timer.once(1300, this, () => {
      StageMaskPanel.instance.close();
      callback();
    });
  }
}

declare global {
  interface Features {
    FuWenPanel: FuWenPanel;
  }
}

features.FuWenPanel = FuWenPanel.instance;
