/*
 * Raises one god by asking the server and drawing its replies. Opening, stepping along the list
 * and changing tabs lead to onMainTypeChange, which forgets the old price and queries the level or
 * the star. The GC_ methods take the answer, drop it if it is about another god, and store the
 * status that the two buttons read. A purchase sends a request, and the preview that comes back
 * redraws the panel. The data object is shared with the caller's list, so a new level or star
 * written to it is seen there too.
 */
import { LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, pointer, view } from '../../engine';
import { type Attr, askOnce, type ItemData, Msg, PET_BASE_INFO, type SkillNet } from '../../net';
import { CommonGetPanel, lacking, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { GodAllAttrPanel } from './GodAllAttrPanel';
import { GodMaxDailog } from './GodMaxDailog';
import { canLevelUp, canStar } from './redPoints';

/** What the next step of a god is. */
const NEXT = 1;
/**
 * The next level needs an awakening: levelUp then sends CG_PET_JUEXING_UP in place of
 * CG_PET_LV_UP.
 */
const AWAKENS = 2;
const HIGHEST = 3;

/** Raises one god: its level, and its stars. */
export class GodUpPanel extends Panel {
  static readonly instance = new GodUpPanel();
  readonly SHENGJI = 0;
  readonly SHENGXING = 1;
  uiClass = view('god/GodUpPanel');
  override res = ['god', 'cn/god', 'heroSystem'];

  data = new PET_BASE_INFO();
  private list: readonly PET_BASE_INFO[] = [];
  private index = 0;
  private mainIndex: number = this.SHENGJI;

  /**
   * Zero means that no price is known yet, and the button then does nothing; the same holds for
   * upStarStatus.
   */
  private lvUpStatue = 0;
  private upStarStatus = 0;
  private upNeedItems: readonly ItemData[] = [];
  private curAttrs: readonly Attr[] = [];
  private nextAttrs: readonly Attr[] = [];
  /** The player has paid for a level: the next preview celebrates it. */
  private uplvSucc = false;

  show(data: PET_BASE_INFO, mainIndex: number = this.SHENGJI, list: readonly PET_BASE_INFO[] = [], index = 0): void {
    this.data = data;
    this.mainIndex = mainIndex;
    this.list = list;
    this.index = index;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnTab.selectHandler = new Handler(this, this.onMainTypeChange);
    ui.btnLeft.on(Event.CLICK, this, this.step, [-1]);
    ui.btnRight.on(Event.CLICK, this, this.step, [1]);
    ui.btnUp.on(Event.CLICK, this, this.levelUp);
    ui.btnStar.on(Event.CLICK, this, this.starUp);
    ui.btnMax.on(Event.CLICK, this, () => GodMaxDailog.instance.show(this.data.petID));
    // Read at the tap and not at opening, so that the newest totals are shown. GodPanel must have
    // registered itself in features by then.
    ui.btnAll.on(Event.CLICK, this, () => GodAllAttrPanel.instance.show(features.GodPanel!.totalAttrs));
    ui.btnAdd.on(Event.CLICK, this, this.getMore);
  }

  override onShow(): void {
    this.onMainTypeChange(this.mainIndex);
    this.updateRedPoint();
  }

  updateUI(): void {
    this.openAnew();
  }

  private onMainTypeChange(value: number): void {
    const { btnTab, boxLv, boxStar, boxMaxLv, boxMaxStar } = this.ui;
    // Setting selectedIndex calls this method again through selectHandler, now with a matching
    // value. Returning here keeps the query from going out twice.
    if (btnTab.selectedIndex !== value) {
      btnTab.selectedIndex = value;
      return;
    }
    this.mainIndex = value;
    // A level paid for before the tab or the god changed must not be celebrated over another
    // preview.
    this.uplvSucc = false;
    // Nothing is paid before the price of this step has come.
    this.lvUpStatue = this.upStarStatus = 0;
    boxLv.visible = value === this.SHENGJI;
    boxStar.visible = value === this.SHENGXING;
    boxMaxLv.visible = boxMaxStar.visible = false;
    if (value === this.SHENGJI) Msg.CG_PET_LV_UP_QUERY(this.data.petID);
    else Msg.CG_PET_STAR_UP_QUERY(this.data.petID);
    this.drawHeader();
  }

  private drawHeader(): void {
    const { ui, data, index, list } = this;
    ui.txtTag.text = LangManager.getLang(this.mainIndex === this.SHENGJI ? '升级属性' : '升星属性');
    ui.stars.setCount(data.star);
    ui.txtLv.text = `LV.${data.lv}`;
    Utils.loadImage(ui.imgRare, `res/image/com/god/rare${data.rare}.png`);
    ui.imgBest.visible = data.rare === 4;
    ui.txtName.text = LangManager.getLang(data.name);
    ui.figure.body = data.body;
    // Without a list both arrows stay hidden: index 0 is not above 0, nor below -1.
    ui.btnLeft.visible = index > 0;
    ui.btnRight.visible = index < list.length - 1;
  }

  private step(by: number): void {
    // Keeps the index inside the list: of three gods, index 2 plus 1 gives 3 and is cut back to 2.
    this.index = Math.max(0, Math.min(this.index + by, this.list.length - 1));
    this.data = this.list[this.index];
    this.onMainTypeChange(this.mainIndex);
    this.updateRedPoint();
  }

  /** The list of gods has changed. */
  updateRedPoint(): void {
    if (!this.inStage()) return;
    const { redTabLv, redTabStar, redUp, redStar } = this.ui;
    // The flags come from GodPanel's current list, since this.data may be an older record. A god
    // that is not found there gets no dots.
    const god = features.GodPanel?.list.find(({ petID }) => petID === this.data.petID);
    redTabLv.visible = redUp.visible = god !== undefined && canLevelUp(god);
    redTabStar.visible = redStar.visible = god !== undefined && canStar(god);
  }

  private isShown(petID: number): boolean {
    return this.inStage() && petID === this.data.petID;
  }

  // Levels.

  GC_PET_LV_UP_QUERY(
    petID: number,
    lv: number,
    status: number,
    curAttrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    skills: readonly SkillNet[],
    upNeedItems: readonly ItemData[],
  ): void {
    if (!this.isShown(petID)) return;
    // Must run before the new attributes are stored: curAttrs and nextAttrs still hold the step
    // that was paid for, and that is what has to rise.
    if (this.uplvSucc) this.celebrate();
    // The second half of a double tap would pay a price that the player has not seen.
    if (status !== this.lvUpStatue) pointer.spendDoubleTap(this.ui.btnUp);
    this.data.lv = lv;
    this.lvUpStatue = status;
    this.curAttrs = curAttrs;
    this.nextAttrs = nextAttrs;
    this.upNeedItems = upNeedItems;
    const { ui } = this;
    // The server names no costs at the highest level, so an empty list stands for it here.
    const isHighest = upNeedItems.length === 0;
    ui.btnUp.label = LangManager.getLang(status === AWAKENS ? '突破' : '升级');
    ui.btnUp.visible = ui.costs.visible = !isHighest;
    // The reply may come after the player has gone to the star tab, which this text must not
    // cover.
    ui.boxMaxLv.visible = isHighest && this.mainIndex === this.SHENGJI;
    // Rows pair by position, and an attribute that the god does not have yet starts from 0: a next
    // value of 50 without a current one is drawn as 0 to 50.
    ui.attrsLv.setAttrs(
      isHighest ? curAttrs : nextAttrs.map(({ key }, i) => curAttrs[i] ?? { key, value: 0 }),
      nextAttrs,
      'next',
    );
    ui.costs.setCosts(upNeedItems.slice(0, 2));
    this.drawSkills(skills);
    this.drawHeader();
  }

  private drawSkills(skills: readonly SkillNet[]): void {
    const { boxSkill, skill1, skill2 } = this.ui;
    boxSkill.visible = skills.length > 0;
    [skill1, skill2].forEach((cell, i) => {
      cell.visible = i < skills.length;
      if (cell.visible) cell.setSource(skills[i]);
    });
  }

  private celebrate(): void {
    this.uplvSucc = false;
    MySoundManager.playUISound('heroUp');
    this.ui.boxFloat.rise(this.curAttrs, this.nextAttrs);
  }

  private levelUp(): void {
    if (!this.lvUpStatue) return;
    const missing = lacking(this.upNeedItems);
    if (missing.length > 0) {
      CommonGetPanel.instance.show(missing);
      // Put away by the screen that the player has gone to, it comes back by itself.
      CommonGetPanel.instance.callBack = () => this.inStage() && this.updateUI();
      return;
    }
    // A status without an entry, such as HIGHEST, gives undefined and sends nothing. The
    // celebration is only marked once askOnce has accepted the request.
    const raise = { [NEXT]: Msg.CG_PET_LV_UP, [AWAKENS]: Msg.CG_PET_JUEXING_UP }[this.lvUpStatue];
    if (raise && askOnce('GC_PET_LV_UP_QUERY', () => raise(this.data.petID))) this.uplvSucc = true;
  }

  // Stars.

  GC_PET_STAR_UP_QUERY(
    petID: number,
    star: number,
    status: number,
    curAttrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    [item]: readonly ItemData[],
  ): void {
    if (!this.isShown(petID)) return;
    this.data.star = star;
    this.upStarStatus = status;
    // Star and status are kept whichever tab is open, but the boxes change only on the star tab,
    // so a late reply leaves the level tab as it is.
    if (this.mainIndex === this.SHENGXING) {
      const { ui } = this;
      ui.boxStar.visible = status === NEXT;
      ui.boxMaxStar.visible = status === HIGHEST;
      if (status === NEXT) this.drawNextStar(star, curAttrs, nextAttrs, item);
      else if (status === HIGHEST) {
        ui.starsMax.setCount(star, 0.8);
        ui.attrsMax.setAttrs(curAttrs);
      }
    }
    this.drawHeader();
  }

  private drawNextStar(star: number, curAttrs: readonly Attr[], nextAttrs: readonly Attr[], item?: ItemData): void {
    const { ui } = this;
    ui.step.show(star);
    ui.attrsStar.setAttrs(
      nextAttrs.map(({ key }, i) => curAttrs[i] ?? { key, value: 0 }),
      nextAttrs,
      'next',
    );
    ui.material.visible = item !== undefined;
    if (item) ui.material.show(item);
  }

  private starUp(): void {
    // The material is not checked here as levelUp does with its costs; the server's charge decides
    // whether the star rises.
    if (this.upStarStatus === NEXT) askOnce('GC_PET_STAR_UP_QUERY', () => Msg.CG_PET_STAR_UP(this.data.petID));
  }

  private getMore(): void {
    this.close();
    PanelManager.open(PanelDefine.PANEL_ID_8039);
  }
}

declare global {
  interface Features {
    GodUpPanel: GodUpPanel;
  }
}

features.GodUpPanel = GodUpPanel.instance;
