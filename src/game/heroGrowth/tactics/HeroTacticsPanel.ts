/*
 * Shows the three tactic slots of the hero on screen as locked, free or learnt. The messages store
 * the hero's index and his slots, and redraw only while the tab is on stage; otherwise onShow
 * draws what is held. Because the list may still belong to the hero before, drawing and tapping
 * both check that its index is that of the current hero. A tap on a slot asks the server about it.
 */
import { features, HelpDefine, LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type ZhanfaGridNet } from '../../../net';
import { CenterBroadcast, CommonHelpPanel, Panel, PanelDefine, PanelManager, signals } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { reach } from '../../openScreen';

const LOCKED = 2;
const LAST = 3;

const { good, open } = signals();

const slots = [1, 2, 3] as const;

/** The tab of the hero screen with the three tactics that a hero can master. */
export class HeroTacticsPanel extends Panel {
  static readonly instance = new HeroTacticsPanel();
  uiClass = view('heroSystem/tactics/HeroTacticsPanel');

  /** Whose they are, by his place in the bag. */
  ind = 0;
  list: ZhanfaGridNet[] = [];
  /** Where the slots stand. */
  private places: readonly number[] = [];

  override onFirst(): void {
    const { ui } = this;
    // Remembered once, before setData moves the boxes; read later, the places could already be
    // shifted ones.
    this.places = [ui.box1.x, ui.box2.x, ui.box3.x];
    for (const pos of slots) {
      ui[`skill${pos}`].isTip = false;
      ui[`box${pos}`].on(Event.CLICK, this, this.onSlot, [pos]);
    }
    ui.btnCheck.on(Event.CLICK, this, () => reach(features.FuwenSkillPanel, panel => panel.show(panel.ZHANFA)));
    ui.btnShop.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_5060));
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_205));
  }

  override onShow(): void {
    this.setData();
  }

  GC_ZHANFA_QUERY(ind: number, list: ZhanfaGridNet[]): void {
    this.ind = ind;
    this.list = list;
    if (this.inStage()) this.setData();
  }

  /**
   * Replaces one slot in place. An update for another hero, or for a slot that is not in the list,
   * is dropped.
   */
  GC_ZHANFA_UPDATE(ind: number, grid: ZhanfaGridNet): void {
    const at = this.list.findIndex(({ pos }) => pos === grid.pos);
    if (ind !== this.ind || at < 0) return;
    this.list[at] = grid;
    if (this.inStage()) this.setData();
  }

  /** After a step to the next hero the old ones stand until his own have come. */
  private get isCurrent(): boolean {
    return this.ind === HeroData.curData?.index;
  }

  private setData(): void {
    const { ui, list } = this;
    // Hides the whole tab while the list belongs to another hero, so that his slots are not taken
    // for those of the new one.
    ui.visible = this.isCurrent;
    const stars = HeroData.curData?.star ?? 0;
    for (const grid of list) this.showSlot(grid, stars);
    const last = list.find(({ pos }) => pos === LAST);
    // One that is far away is not even shown: the other two move up, and stand in the middle.
    const isHidden = last?.status === LOCKED && stars < last.star;
    const [first, second, third] = this.places;
    // With places 36, 246 and 456 and the third hidden, the first two go to 246 and 456. Their
    // middle is then 105 right of the box's middle, and centerX = (36 - 246) / 2 = -105 brings
    // them back to the centre.
    ui.box3.visible = !isHidden;
    ui.box1.x = isHidden ? second : first;
    ui.box2.x = isHidden ? third : second;
    ui.boxPlaces.centerX = isHidden ? (first - second) / 2 : 0;
  }

  private showSlot({ pos, status, star, skill: [skill] }: ZhanfaGridNet, stars: number): void {
    const { ui } = this;
    // The position becomes part of the names of the parts, so it must be 1, 2 or 3.
    const slot = pos as (typeof slots)[number];
    const isLocked = status === LOCKED;
    const txtSuo = ui[`txtSuo${slot}`];
    ui[`suo${slot}`].visible = txtSuo.visible = isLocked;
    // A slot that needs 5 stars reads as ready to unlock from 5 stars on; at 4 stars it names the
    // 5 that are needed.
    txtSuo.text = stars >= star ? '可解锁' : LangManager.getLangArg('{1}星解锁', [star]);
    txtSuo.color = stars >= star ? good : open;
    ui[`jiahao${slot}`].visible = !isLocked && !skill;
    const isLearnt = !isLocked && skill !== undefined;
    ui[`skill${slot}`].visible = ui[`txtName${slot}`].visible = isLearnt;
    // A free or locked slot has no skill to show; its icon and name are already hidden here.
    if (!isLearnt) return;
    ui[`skill${slot}`].setSource(skill);
    ui[`txtName${slot}`].text = skill.name;
  }

  private onSlot(pos: number): void {
    const grid = this.list.find(each => each.pos === pos);
    // Past this check the current hero surely exists, since his index equals ind; the curData!
    // below relies on it.
    if (!this.isCurrent || !grid) return;
    if (grid.status === LOCKED && HeroData.curData!.star < grid.star)
      CenterBroadcast.show(LangManager.getLangArg('{1}星解锁', [grid.star]));
    Msg.CG_ZHANFA_GRID_QUERY(this.ind, pos);
  }
}

declare global {
  interface Features {
    HeroTacticsPanel: HeroTacticsPanel;
  }
}

features.HeroTacticsPanel = HeroTacticsPanel.instance;
