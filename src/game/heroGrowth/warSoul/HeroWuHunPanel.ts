/*
 * Draws the war soul of the shown hero and sends the player's orders to awaken, unlock or raise
 * it. The state lives in WarSoul, which the server's answers fill first; the methods named after
 * those answers then redraw from it. setData picks a node through select, which hands it to
 * update, and update shows its levels and its price. Off stage nothing is drawn, and a later
 * onShow draws from the stored state.
 */
import { features, HelpDefine, LangManager, Utils } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, HeroSimple, Msg, type WuhunJuexingNet } from '../../../net';
import { CailiaoChoosePanel, CommonHelpPanel, type DataHero, GridType, Panel, showCost, showNeed } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { drawLines, FULL, itemsOf, placeNodes, showFigure } from './figure';
import { showLevels, tellSkill } from './levels';
import { WarSoul } from './WarSoul';
import { WuHunJinJieSuccess } from './WuHunJinJieSuccess';
import { WuHunLockPanel } from './WuHunLockPanel';
import { WuHunLvUpPanel } from './WuHunLvUpPanel';
import { TOP } from './WuHunSkillItem';

const CURRENT = 1;
const WAITING = 3;

/** The tab of the hero screen where the war soul of a hero awakens, node by node. */
export class HeroWuHunPanel extends Panel {
  static readonly instance = new HeroWuHunPanel();
  uiClass = view('heroSystem/HeroWuHunPanel');
  override res = ['wuhun'];

  /** The chosen node. */
  private data: WuhunJuexingNet | null = null;
  private hunSkillIndex = TOP - 1;
  /** Whom the player gives up for it, out of those who fit. */
  private selectArr: readonly DataHero[] = [];
  private canSelect: DataHero[] = [];
  /** Shows whom the next step asks for. */
  private readonly material = new HeroSimple();
  /** The player has just come here: a war soul that sleeps presents itself. */
  private isEntered = false;

  override onFirst(): void {
    const { ui } = this;
    itemsOf(ui).forEach((item, i) => {
      item.on(Event.CLICK, this, this.onHunSkillClick, [i]);
    });
    ui.btnWoke.on(Event.CLICK, this, this.onWoke);
    ui.btnHun.on(Event.CLICK, this, this.onHun);
    ui.btnLock.on(Event.CLICK, this, this.onLock);
    ui.btnHelp.on(Event.CLICK, this, this.onHunHelp);
    ui.txtSkill.on(Event.CLICK, this, this.onSkillTip);
  }

  override onShow(): void {
    this.isEntered = true;
    this.setData();
  }

  GC_WUHUN_JUEXING_QUERY(...state: Parameters<typeof WarSoul.GC_WUHUN_JUEXING_QUERY>): void {
    WarSoul.GC_WUHUN_JUEXING_QUERY(...state);
    this.setData();
  }

  setData(): void {
    if (!this.inStage()) return;
    const { ui } = this;
    const { isCurrent, kind, name, nodes, isLocked } = WarSoul;
    ui.visible = isCurrent;
    // Leaves isEntered set, so the sleeping war soul is presented when the state of the right hero
    // arrives.
    if (!isCurrent) return;
    Utils.loadImage(ui.imgBg, `res/image/com/wuhun/image_wuhunbg${kind}.jpg`);
    Utils.loadImage(ui.imgLogo, `res/image/com/wuhun/logo${kind}.png`);
    ui.imgIcon.skin = `res/image/com/wuhun/icon_wuhun${kind}.png`;
    ui.txtName.text = name;
    showFigure(ui, kind, nodes);
    // The first node not yet full is chosen. With two full nodes in front that is index 2; with
    // all of them full findIndex gives -1 and the choice falls on index 4.
    const open = nodes.findIndex(({ status }) => status !== FULL);
    // Must precede showHun, which returns early while data is null.
    this.select(open < 0 ? TOP - 1 : open);
    this.showHun(!isLocked);
    if (isLocked && this.isEntered) {
      // It would show through; the way out brings it back.
      ui.boxLock.visible = false;
      WuHunLockPanel.instance.open();
    }
    this.isEntered = false;
  }

  /** Without the war soul there is only the way to wake it. */
  showHun(show: boolean): void {
    if (!this.inStage() || !this.data) return;
    const { boxFigure, boxName, btnHun, boxLock, btnLock } = this.ui;
    boxFigure.visible = boxName.visible = btnHun.visible = show;
    boxLock.visible = !show;
    // GC_WUHUN_UNLOCK hides the button while its effect plays; here it is made ready for the next
    // sleeping war soul.
    btnLock.visible = true;
    this.setDots();
    // Repeated because isLocked may have changed since the node was chosen, and the status text
    // and the price depend on it.
    this.update(this.data);
  }

  private setDots(): void {
    this.ui.redWoke.visible = WarSoul.canAwaken;
    this.ui.redHun.visible = WarSoul.canRaise;
  }

  // The nodes.

  setHunPos(kind: number): void {
    placeNodes(this.ui, kind);
  }

  setHunLines(kind: number): void {
    drawLines(this.ui, kind, WarSoul.nodes);
  }

  onHunSkillClick(index: number): void {
    if (index === this.hunSkillIndex) this.onSkillTip();
    else this.select(index);
  }

  onSkillTip(): void {
    tellSkill(this.data);
  }

  private select(index: number): void {
    this.hunSkillIndex = index;
    itemsOf(this.ui).forEach((item, i) => {
      item.showSelect(i === index);
      item.showSkillName(i === index);
    });
    this.update(WarSoul.nodes[index]);
  }

  update(node: WuhunJuexingNet): void {
    this.data = node;
    if (!this.inStage()) return;
    const { txtStatus, boxWoke } = this.ui;
    showLevels(this.ui, node, WarSoul.name);
    txtStatus.visible = WarSoul.isLocked || node.status !== CURRENT;
    txtStatus.text = txtStatus.visible ? statusText(node) : '';
    boxWoke.visible = !txtStatus.visible && this.hasCost;
    // Heroes picked for the former node or step don't count for this one. The list is emptied
    // before updateGrid, which counts it.
    this.selectArr = [];
    if (this.hasCost) this.updateGrid();
  }

  private get hasCost(): boolean {
    const { heros = [], items = [] } = this.data?.upNeed ?? {};
    return heros.length + items.length > 0;
  }

  // What the next step asks for.

  private updateGrid(): void {
    const { ui } = this;
    const { heros, items } = this.data!.upNeed;
    const [hero] = heros;
    if (hero) this.canSelect = this.candidates(hero);
    // The hero takes the first slot and the items follow; slots without a need are hidden. A hero
    // and one item fill slots 1 and 2.
    const needs = [...(hero ? [hero] : []), ...items];
    const cells = [ui.cell1, ui.cell2, ui.cell3];
    const counts = [ui.txtNeed1, ui.txtNeed2, ui.txtNeed3];
    [ui.boxNeed1, ui.boxNeed2, ui.boxNeed3].forEach((box, i) => {
      const need = needs[i];
      box.visible = need !== undefined;
      if (!need) return;
      const isHero = need === hero;
      cells[i].setType(isHero ? GridType.HERO2 : GridType.ITEM1);
      cells[i].setClick(isHero ? new Handler(this, this.onCaiLiao) : null);
      cells[i].setItemData(isHero ? Object.assign(this.material, need) : need);
      cells[i].setCount(0);
      if (isHero) showNeed(counts[i], this.selectArr.length, need.cnt);
      else showCost(counts[i], need);
      // The dot tells that a pick is both needed and possible. With 2 needed, 1 picked and 3
      // candidates, 1 < 2 and 3 > 1 show it; with 1 candidate it stays off.
      cells[i].showRedPoint(isHero && this.selectArr.length < need.cnt && this.canSelect.length > this.selectArr.length);
    });
  }

  private candidates({ id, star }: { id: number; star: number }): DataHero[] {
    const own = WarSoul.heroIndex;
    // The star must match exactly, and the owner of the war soul cannot be given up for himself.
    return HeroData.getActiveHerosByID(id, false).filter(hero => hero.index !== own && hero.star === star);
  }

  onCaiLiao(): void {
    if (!WarSoul.isCurrent) return;
    const [{ cnt }] = this.data!.upNeed.heros;
    CailiaoChoosePanel.instance.show(cnt, this.canSelect, this.selectArr, 0, chosen => this.setSelectInfo(chosen));
  }

  setSelectInfo(chosen: readonly DataHero[]): void {
    this.selectArr = chosen;
    // Goes to updateGrid and not to update, which would empty the selection.
    this.updateGrid();
  }

  onWoke(): void {
    if (!WarSoul.isCurrent || !this.data) return;
    const { id, upNeed } = this.data;
    // The server refuses what is not enough, and tells how to get the rest.
    const given = upNeed.heros.length > 0 ? this.selectArr : [];
    // ids and indexes come from the same array, so entry i of both means the same hero.
    const ids = given.map(hero => hero.id);
    const indexes = given.map(hero => hero.index);
    askOnce('GC_WUHUN_JUEXING_UP', () => Msg.CG_WUHUN_JUEXING_UP(WarSoul.heroIndex, id, ids, indexes));
  }

  GC_WUHUN_JUEXING_UP(node: WuhunJuexingNet): void {
    if (!this.inStage() || !WarSoul.isCurrent) return;
    const { ui } = this;
    const { kind, nodes } = WarSoul;
    // Compares by identity: WarSoul.GC_WUHUN_JUEXING_UP must have put this very object into nodes
    // before.
    const at = nodes.indexOf(node);
    this.setDots();
    showFigure(ui, kind, nodes);
    // Levels count from 1, so level 3 is list[2]. A bonus with key 0 doesn't float up.
    const reached = node.list[node.lv - 1];
    ui.boxFloat.rise([], reached.key ? [reached] : []);
    if (node.lv === node.list.length) WuHunJinJieSuccess.instance.show(node);
    // A node that has become full passes the choice to the next one. The TOP node has none after
    // it, so it stays chosen.
    this.select(node.status === FULL && node.id !== TOP ? at + 1 : at);
    const { x, y } = itemsOf(ui)[at];
    Utils.playMagicOnce(ui.boxEffect, 0, 0, 'whjihuobg', `animation${kind}`);
    Utils.playMagicOnce(ui.boxFigure, x, y, 'whjihuo', 'animation');
  }

  // The whole war soul.

  GC_WUHUN_UNLOCK(): void {
    if (!this.inStage() || !WarSoul.isCurrent) return;
    this.ui.btnLock.visible = false;
    const effect = Utils.playMagic(this.ui.boxEffect, 0, 0, 'whjihuo2', 'animation');
    // The handler has cleared isLocked already, so setData at the end of the effect brings out the
    // nodes.
    effect.setEnd(this, this.setData);
  }

  onLock(): void {
    WarSoul.unlock();
  }

  onHunHelp(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_184);
  }

  onHun(): void {
    if (WarSoul.isCurrent) WuHunLvUpPanel.instance.ask(WarSoul.heroIndex);
  }

  GC_WUHUN_LV_UP(): void {
    if (this.inStage()) this.setDots();
  }
}

function statusText({ status, star }: WuhunJuexingNet): string {
  // Tested first, so while the war soul is locked the status of the node has no say.
  if (WarSoul.isLocked) return LangManager.getLang('武魂沉睡未醒');
  if (status === FULL) return LangManager.getLang('当前武魂已达满级');
  if (status === WAITING) return LangManager.getLang('需将前置武魂升至满级');
  return LangManager.getLangArg('武将星级达{1}星可继续觉醒武魂', [star]);
}

declare global {
  interface Features {
    HeroWuHunPanel: HeroWuHunPanel;
  }
}

// The lock panel is imported by this file and reaches the tab through features, without importing
// it back.
features.HeroWuHunPanel = HeroWuHunPanel.instance;
