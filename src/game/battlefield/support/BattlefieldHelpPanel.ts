/*
 * Runs the dialog in which a player lends one hero and hires those of friends. Choosing a tab asks
 * the server for its list, and the GC_ methods, named after the answers, fill it. Answers that
 * come when their tab is not in view draw nothing, since opening the tab asks again.
 */
import { features, LangManager, Utils } from '../../../core';
import { clock, Handler, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type HeroHelpNet, type HeroSimple, Msg } from '../../../net';
import type { DataHero } from '../../../ui';
import { Panel } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import type { BattleFieldHelpItem } from './BattleFieldHelpItem';
import './BattleFieldHelpItem';

/**
 * Tab numbers, in the order of the labels in the scene.
 */
const SEND = 0;
const HIRE = 1;
const FULL = '#a82a20';
const FREE = '#1f6340';

/** Heroes that friends lend one another for the battlefield. */
export class BattlefieldHelpPanel extends Panel {
  static readonly instance = new BattlefieldHelpPanel();
  uiClass = view('battlefield/BattlefieldHelpPanel');
  override res = ['battlefield'];

  /** The hero whom the player has lent; empty for none. */
  sendUuid = '';
  private needLv = 0;
  private own: DataHero[] = [];
  private friends: HeroHelpNet[] = [];
  /** The friend whose hero was hired or let go last, and until when another tap on him belongs to the first. */
  private last = { friend: '', until: 0 };

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnType.selectHandler = new Handler(this, this.onTypeChange);
    for (const list of [ui.list1, ui.listPanel2]) Utils.initList(list);
    ui.list1.renderHandler = new Handler(this, (row: BattleFieldHelpItem, i: number) => row.setData(this.own[i]));
    ui.listPanel2.renderHandler = new Handler(this, (row: BattleFieldHelpItem, i: number) => row.setData(this.friends[i]));
  }

  override onShow(): void {
    // Choosing no tab first makes the next line a change even if the first tab was chosen last
    // time, so its list is asked for at every opening. onTypeChange ignores the -1.
    this.ui.btnType.selectedIndex = -1;
    this.ui.btnType.selectedIndex = SEND;
  }

  private onTypeChange(index: number): void {
    if (index < 0) return;
    const { box1, box2 } = this.ui;
    box1.visible = index === SEND;
    box2.visible = index === HIRE;
    if (index === SEND) Msg.CG_GARDEN_BATTLE_HELP_SEND_QUERY();
    else Msg.CG_GARDEN_BATTLE_HELP_USE_QUERY();
  }

  private isShown(tab: number): boolean {
    return this.inStage() && this.ui.btnType.selectedIndex === tab;
  }

  GC_GARDEN_BATTLE_HELP_SEND_QUERY(needHeroLv: number, [sent]: readonly HeroSimple[]): void {
    this.needLv = needHeroLv;
    if (!this.isShown(SEND)) return;
    const { ui } = this;
    // Set before the list is filled, because each row compares its hero with it. An empty sendHero
    // list gives undefined and so an empty string.
    this.sendUuid = sent?.uuid ?? '';
    ui.myItem.visible = sent !== undefined;
    ui.imgNo.visible = ui.txtNoHero.visible = !sent;
    if (sent) ui.myItem.setHeroSimple(sent, true);
    this.own = HeroData.getActiveHerosInHeroBag().filter(({ lv }) => lv >= this.needLv);
    ui.list1.array = this.own;
    ui.txtNoHero.text = this.own.length > 0 ? '尚未派遣武将' : LangManager.getLangArg('武将达到{1}级方可派遣', [this.needLv]);
  }

  /** The same request hires and lets go: the second tap of two would undo the first. One on the next friend counts. */
  hire(friend: string): void {
    const { last } = this;
    if (friend === last.friend && !clock.reached(last.until)) return;
    // The friend is remembered only if the request really went out.
    if (askOnce('GC_GARDEN_BATTLE_HELP_USE_QUERY', () => Msg.CG_GARDEN_BATTLE_HELP_USE_DO(friend))) last.friend = friend;
  }

  GC_GARDEN_BATTLE_HELP_USE_QUERY(maxUseCnt: number, heroList: readonly HeroHelpNet[]): void {
    // Counted from the answer and set before the check of the tab, so a slow answer does not let a
    // late second tap through.
    this.last.until = clock.now + DOUBLE_TAP;
    if (!this.isShown(HIRE)) return;
    const { txtCnt, listPanel2 } = this.ui;
    const count = heroList.filter(({ isUsingHero }) => isUsingHero !== 0).length;
    txtCnt.text = `${count}/${maxUseCnt}`;
    txtCnt.color = count >= maxUseCnt ? FULL : FREE;
    // Sorts a copy, as the answer is read-only. The strongest come first, and equal strength goes
    // by the lower id.
    this.friends = [...heroList].sort(({ hisHero: a }, { hisHero: b }) => b.zhandouli - a.zhandouli || a.id - b.id);
    listPanel2.array = this.friends;
  }
}

declare global {
  interface Features {
    BattlefieldHelpPanel: BattlefieldHelpPanel;
  }
}

features.BattlefieldHelpPanel = BattlefieldHelpPanel.instance;
