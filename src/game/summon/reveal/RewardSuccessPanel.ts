import { LangManager, type Magic, MySoundManager, ResManager, Utils } from '../../../core';
import { Box, Event, pool, timer, view } from '../../../engine';
import { HeroNiceNet, type HeroSimple, ItemData } from '../../../net';
import { Grid, GridType, loadInBackground, Panel, PanelDefine } from '../../../ui';
import { features } from '../../features';
import { NiceHeroPanel } from './NiceHeroPanel';

const { PANEL_ID_1, PANEL_ID_10, PANEL_ID_119, PANEL_ID_205, PANEL_ID_276 } = PanelDefine;
/** The elite summon, by the screens of its events. */
const ELITE = [120, 3081, 4302, 4402];

export type Result = HeroNiceNet | ItemData | HeroSimple;

interface Source {
  /** What the button says that draws again: once, ten times. */
  again: readonly [once: string, ten: string];
  repeat(price: number): void;
  /** Offers it even where nobody has said what it costs. */
  always?: boolean;
}

const elite: Source = {
  again: ['再招将一次', '再招将十次'],
  repeat: () => features.LimitHeroPanel?.onBuyAgain(),
};
/** The screens whose results can be had again, by their numbers. */
const sources: Record<number, Source> = {
  [PANEL_ID_1]: { again: ['再招募一次', '再招募十次'], repeat: () => features.DrawcardPanel?.onBuyAgain() },
  [PANEL_ID_10]: {
    again: ['再许愿一次', '再许愿十次'],
    repeat: price => features.XuyuanPanel?.onXuyuan(price === 1 ? 1 : 10),
    always: true,
  },
  [PANEL_ID_119]: { again: ['再召唤一次', '再召唤十次'], repeat: () => features.OriginCallPanel?.onBuyAgain() },
  [PANEL_ID_205]: {
    again: ['再抽取一次', '再抽取十次'],
    repeat: price => features.SGDraw?.onXuyuan(price === 1 ? 1 : 10),
    always: true,
  },
  ...Object.fromEntries(ELITE.map(id => [id, elite])),
};

/** An elite summon may cost so many ingots. */
const SINGLE_PRICES = [1, 250];

const OPENING = 1800;
const STEP = 120;
const PAUSE = 800;
const HIGHLIGHT = 350;
const BUTTONS = 500;

const MIDDLE = Grid.WIDTH / 2;
const BURST = 10190;
const RING = 10191;
const SHINE = 10194;
const TITLE = 10210;
const GATHERING = 10192;
const FIVE_STARS = 5;
const DIVINE = 6;
/** Fragments that are only shown, not won. */
const SHOWN_ONLY = 4;

const isDrawn = (result: Result | undefined): result is HeroNiceNet => result instanceof HeroNiceNet;

/** What a draw gave a hero for, or the hero. */
const contentOf = (result: Result) => (isDrawn(result) ? (result.itemData[0] ?? result.heroSimple[0]) : result);

/**
 * Reveals what was drawn or won, one after the other, and stops at every new hero. Whoever has called it may draw again
 * from here. A tap skips all that moves; another one closes.
 */
export class RewardSuccessPanel extends Panel {
  static readonly instance = new RewardSuccessPanel();
  uiClass = view('commonpanel/RewardSuccessPanel');
  override showLoading = false;

  private panel = 0;
  private dataList: readonly Result[] = [];
  private icon = 0;
  private price = 0;
  private cnt = 0;
  private showOpenMagic = '';

  private isPlaying = false;
  /** A new hero is being presented. */
  private isPaused = false;
  private nowIndex = 0;
  private openMagic: Magic | null = null;
  private girdList: Grid[] = [];
  private rings: Magic[] = [];
  private readonly effects = new Box();

  /** `panel` is the caller's number. `icon` and `price` say what another draw costs; 0 when there is none. */
  show(panel: number, datas: readonly Result[], icon: number, price: number, openEffect = 'animation2', cnt = 0): void {
    this.clear();
    this.panel = panel;
    this.icon = icon;
    this.price = price;
    this.cnt = cnt;
    this.dataList = [...datas];
    this.showOpenMagic = openEffect;
    this.isPlaying = true;
    this.openAnew();
  }

  override onInit(): void {
    loadInBackground(['res/image/com/config/commonpanel/NiceHeroPanel.json']);
    for (const effect of [GATHERING, TITLE, BURST, RING]) ResManager.getRes(`res/spine/${effect}.sk`);
  }

  override onFirst(): void {
    this.setDialog();
    const { panel, btnClose, btnOk, btnOkAgain, btnAgain } = this.ui;
    panel.addChild(this.effects);
    for (const button of [btnClose, btnOk, btnOkAgain]) button.on(Event.CLICK, this, this.close);
    btnAgain.on(Event.CLICK, this, this.onXuYuanAgain);
  }

  override onShow(): void {
    if (this.showOpenMagic) this.gather();
    else this.start();
  }

  /** Skips to the end before it closes. */
  override close(): void {
    if (!this.inStage()) return;
    if (this.isPlaying) this.quickShow();
    else super.close();
  }

  override onHide(): void {
    this.clear();
  }

  /** The new hero has been seen. */
  doContinue(): void {
    if (!this.isPaused || !this.inStage()) return;
    this.isPaused = false;
    this.ui.alpha = 1;
    this.startShowTween(this.nowIndex);
  }

  /** Takes away all that is shown, and what was still to come. */
  clear(): void {
    timer.clearAll(this);
    this.isPaused = false;
    this.nowIndex = 0;
    this.openMagic?.dispose();
    this.openMagic = null;
    for (const ring of this.rings) ring.dispose();
    this.rings = [];
    for (const cell of this.girdList) {
      cell.clear();
      pool.give('Grid', cell);
    }
    this.girdList = [];
  }

  private gather(): void {
    const { ui } = this;
    ui.alpha = 1;
    ui.box.visible = false;
    this.openMagic = Utils.playMagic(ui.boxGathering, 0, 0, GATHERING);
    MySoundManager.playUISound('drawCard1');
    timer.once(OPENING, this, this.start);
  }

  private start(): void {
    const { ui } = this;
    ui.alpha = 1;
    ui.box.visible = true;
    Utils.playMagicOnce(ui.boxTitle, 365, 127, TITLE);
    this.showBoxes();
    this.createGrids();
    this.startShowTween(0);
  }

  private showBoxes(): void {
    const { ui, panel, icon, price, cnt } = this;
    const source = sources[panel];
    const canRepeat = source !== undefined && (source.always || icon !== 0);
    ui.boxAgain.visible = canRepeat;
    ui.boxOk.visible = !canRepeat && (source !== undefined || panel === PANEL_ID_276);
    ui.boxAgainButtons.visible = ui.btnOk.visible = false;
    if (!canRepeat) return;
    const isOnce = panel === PANEL_ID_1 ? cnt === 1 : source.always ? price === 1 : SINGLE_PRICES.includes(price);
    Utils.setItemIcon(ui.imgCost, icon);
    ui.txtCost.text = price;
    ui.btnAgain.label = LangManager.getLang(source.again[isOnce ? 0 : 1]);
  }

  private createGrids(): void {
    const { dataList, ui } = this;
    this.girdList = dataList.map((result, i) => {
      const cell = pool.take('Grid', () => new Grid());
      const content = contentOf(result);
      const isItem = isDrawn(result) || result instanceof ItemData;
      cell.setType(isItem ? GridType.ITEM2 : this.panel === PANEL_ID_119 ? GridType.ITEM1 : GridType.HERO1);
      cell.setItemData(content);
      if (isDrawn(result) && result.itemData.length === 0) cell.setName(result.heroSimple[0].name, '#e0c796', 24, 12);
      Object.assign(cell, placeOf(i, dataList.length), { visible: false });
      return ui.panel.addChild(cell);
    });
    ui.panel.scrollTo();
  }

  private startShowTween(index: number): void {
    this.nowIndex = index;
    const cell = this.girdList[index];
    if (!cell) {
      this.onOver();
      return;
    }
    cell.PlayGetAni(() => MySoundManager.playUISound('drawCard2'));
    this.showGrid(index, false);
    const result = this.dataList[index];
    const isNew = isDrawn(result) && result.isNew === 1 && result.body !== '' && !ELITE.includes(this.panel);
    if (isNew) timer.once(PAUSE, this, this.present, [result]);
    else timer.once(STEP, this, this.startShowTween, [index + 1]);
  }

  private present(result: HeroNiceNet): void {
    this.isPaused = true;
    this.nowIndex++;
    this.ui.alpha = 0;
    NiceHeroPanel.instance.show(result);
  }

  /** Shows all at once. */
  quickShow(): void {
    if (!this.inStage()) return;
    const { girdList } = this;
    const isEmpty = girdList.length === 0;
    timer.clearAll(this);
    this.openMagic?.dispose();
    this.openMagic = null;
    if (isEmpty) {
      this.start();
      timer.clearAll(this);
    }
    this.isPaused = false;
    this.ui.alpha = 1;
    for (const ring of this.rings) ring.dispose();
    this.rings = [];
    this.girdList.forEach((cell, i) => {
      cell.visible = true;
      this.showGrid(i, true);
    });
    this.onOver();
  }

  /** What is precious has a ring around it. */
  private showGrid(index: number, isQuick: boolean): void {
    const cell = this.girdList[index];
    const content = contentOf(this.dataList[index]);
    if (!(content instanceof ItemData)) {
      if (content.star >= FIVE_STARS) this.highlight(cell, 0.08, isQuick);
    } else if (content.suipian.length > 0) {
      if (content.suipian[0].star >= FIVE_STARS && content.opflag !== SHOWN_ONLY) this.highlight(cell, -0.02, isQuick);
    } else {
      if (content.rare >= FIVE_STARS) this.addRing(cell, 1);
      if (content.rare >= DIVINE) cell.playMagic(SHINE);
    }
  }

  private highlight(cell: Grid, more: number, isQuick: boolean): void {
    if (isQuick) this.addRing(cell, 1 + more);
    else timer.after(HIGHLIGHT, this, this.burst, [cell, 1 + more]);
  }

  private burst(cell: Grid, scale: number): void {
    Utils.playMagicOnce(cell, MIDDLE, MIDDLE, BURST, undefined, false, 1.03);
    this.addRing(cell, scale);
  }

  private addRing(cell: Grid, scale: number): void {
    this.rings.push(Utils.playMagic(this.effects, cell.x + MIDDLE, cell.y + MIDDLE, RING, undefined, true, scale));
  }

  /** Highlights that have been scheduled are still shown. */
  private onOver(): void {
    this.isPlaying = false;
    this.nowIndex = 0;
    for (const step of [this.start, this.startShowTween, this.present]) timer.clear(this, step);
    timer.once(BUTTONS, this, this.showButtons);
  }

  private showButtons(): void {
    this.ui.boxAgainButtons.visible = this.ui.btnOk.visible = true;
  }

  /** The older draw screen fills this one anew when its result is there. */
  private onXuYuanAgain(): void {
    sources[this.panel].repeat(this.price);
    if (this.panel !== PANEL_ID_1) this.close();
  }
}

/** One alone, up to five in a row, more in rows of five. */
function placeOf(index: number, count: number): { x: number; y: number } {
  if (count > 5) return { x: 43 + 130 * (index % 5), y: 20 + 160 * Math.floor(index / 5) };
  return { x: 303 + 130 * index - 65 * (count - 1), y: 120 };
}

/** For screens that will reveal something here. */
export function prepareReveal(): void {
  loadInBackground(['res/image/com/config/commonpanel/RewardSuccessPanel.json']);
}

declare global {
  interface Features {
    RewardSuccessPanel: RewardSuccessPanel;
  }
}

features.RewardSuccessPanel = RewardSuccessPanel.instance;
