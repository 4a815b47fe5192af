import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, ItemData, type LoveGiftNet, type LoveLy, Msg } from '../../net';
import { attrLines, BagData, CommonGetPanel, Grid, Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { features } from '../features';
import { ConfidantAttrAddPanel } from './ConfidantAttrAddPanel';
import { showRating } from './ratings';
import { heroAttrs, LAST_STEP, stepOf, talentName, talentsAt } from './talents';

const TEN = 10;

/** A confidant: what he gives to heroes and city, and the gifts that please him. */
export class ConfidantDetailPanel extends Panel {
  static readonly instance = new ConfidantDetailPanel();
  uiClass = view('confidant/ConfidantDetailPanel');

  private love!: LoveLy;
  private gifts: readonly LoveGiftNet[] = [];
  /** Where he is to be had: his keepsake. */
  private role: ItemData | null = null;
  private chosen = -1;

  show(love: LoveLy): void {
    this.love = love;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnTen, btnUp, btnGo, btnHelp } = this.ui;
    btnTen.on(Event.CLICK, this, this.updateUI);
    btnUp.on(Event.CLICK, this, this.send);
    btnGo.on(Event.CLICK, this, () => this.role && CommonGetPanel.instance.show(oneOf(this.role)));
    btnHelp.on(Event.CLICK, this, () => ConfidantAttrAddPanel.instance.show(this.love));
    this.cells.forEach((cell, i) => cell.on(Event.CLICK, this, this.selectItem, [i]));
  }

  override onShow(): void {
    const { ui, love } = this;
    ui.txtName.text = love.name;
    showRating(ui.imgRating, ui.txtRating, love.rating);
    ui.imgBg.skin = `res/image/com/confidant/heroBg/${love.icon}.jpg`;
    ui.figure.body = `confidant/${love.icon}`;
    ui.boxWon.visible = ui.btnUp.visible = love.status === 1;
    ui.boxLocked.visible = love.status === 0;
    // Forget the keepsake and the gifts of the confidant shown before.
    this.role = null;
    this.gifts = [];
    this.showBonuses();
    this.updateUI();
  }

  override onHide(isClosed: boolean): void {
    // The answer opens the list, which must not cover the screen that he has gone to.
    if (isClosed) PanelManager.getPanel(PanelDefine.PANEL_ID_314)?.request(() => Msg.CG_BUSINESS_LOVELY_QUERY());
  }

  /** Asks anew, for as many gifts at once as are ticked. */
  updateUI(): void {
    Msg.CG_BUSINESS_LOVELY_INFO(this.count, this.love.id);
  }

  GC_BUSINESS_LOVELY_INFO(
    exp: number,
    expMax: number,
    lv: number,
    list: readonly LoveGiftNet[],
    role: ItemData,
    getWay: string,
    lvMax: number,
  ): void {
    if (!this.inStage()) return;
    const { ui } = this;
    this.gifts = [...list].sort((a, b) => a.item.rare - b.item.rare);
    this.role = role;
    this.love.lv = lv;
    this.showBonuses();
    ui.btnUp.disabled = lv >= lvMax;
    ui.txtLv.text = lv;
    ui.barExp.value = expMax > 0 ? Math.min(exp / expMax, 1) : 1;
    ui.txtExp.text = `${exp}/${expMax}`;
    ui.txtWay.text = getWay;
    // When the last of it is given, the next one that is held takes its place.
    if (!BagData.getCountByID(this.gifts[this.chosen]?.item.id ?? 0)) this.chosen = -1;
    this.showHeld();
  }

  private get count(): number {
    return this.ui.btnTen.selected ? TEN : 1;
  }

  private showBonuses(): void {
    const { ui, love } = this;
    const isWon = love.status === 1;
    ui.attrs.setLines(attrLines(heroAttrs(love.id, love.lv)));
    ui.txtTalents.text = isWon ? '知己天赋' : '满级天赋';
    const step = stepOf(love.lv);
    const next = talentsAt(love.id, step + 1);
    [ui.txtTalent1, ui.txtTalent2, ui.txtTalent3].forEach((text, i) => {
      const talent = talentsAt(love.id, isWon ? step : LAST_STEP)[i];
      const now = `${LangManager.getLang(talentName(talent))} ${Utils.getSpeedValue(talent)}`;
      const value = Utils.font(Utils.getSpeedValue(next[i]), signals().good);
      text.innerHTML = isWon ? now + LangManager.getLangArg('（{1}级 {2}）', [(step + 1) * 10, value]) : now;
    });
  }

  private get cells(): Grid[] {
    const { cell1, cell2, cell3, cell4 } = this.ui;
    return [cell1, cell2, cell3, cell4];
  }

  /** Whoever lacks gifts gets some without leaving him: one that is not held can be chosen for that. */
  override showHeld(): void {
    const { gifts } = this;
    for (const { item } of gifts) item.cnt = BagData.getCountByID(item.id);
    if (this.chosen < 0) this.chosen = gifts.findIndex(({ item }) => item.cnt > 0);
    this.cells.forEach((cell, i) => {
      cell.visible = i < gifts.length;
      if (!cell.visible) return;
      cell.setItemData(gifts[i].item);
      cell.setGray(gifts[i].item.cnt === 0);
    });
    this.markChosen();
  }

  /** Only the chosen one tells of itself at a tap. */
  private markChosen(): void {
    this.cells.forEach((cell, i) => {
      cell.setSelect(i === this.chosen);
      cell.setType(i === this.chosen ? Grid.GRID_TYPE1 : Grid.GRID_TYPE0);
    });
  }

  private selectItem(index: number): void {
    if (index === this.chosen) return;
    this.chosen = index;
    this.markChosen();
  }

  private send(): void {
    const gift = this.gifts[Math.max(this.chosen, 0)];
    if (!gift) return;
    const give = () => Msg.CG_BUSINESS_LOVELY_LVUP(this.love.id, gift.id, this.count);
    if (gift.item.cnt > 0) {
      askOnce('GC_BUSINESS_LOVELY_INFO', give);
      return;
    }
    CommonGetPanel.instance.show(oneOf(gift.item));
    // The server may offer a pack then. It need not answer, and whoever has got some gifts goes on at once.
    give();
  }
}

const oneOf = (item: ItemData): ItemData => Object.assign(new ItemData(), item, { cnt: 1 });

declare global {
  interface Features {
    ConfidantDetailPanel: ConfidantDetailPanel;
  }
}

features.ConfidantDetailPanel = ConfidantDetailPanel.instance;
