/*
 * Shows a list of opponents and leads from the chosen one to the team panel. Opening it asks the
 * server for a list; the answer fills the rows and brings the number of free challenges, which a
 * choice is checked against.
 */
import { CombatDefine, GameEventManager, Hero, LangManager, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type RoleBase } from '../../../net';
import { CenterBroadcast, Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { enemyList, initTickets, mayFight, type Opponent, showTickets } from '../rows';

/**
 * An event, so that this panel can be closed without a reference to it.
 */
const CLOSE = 'close_ChooseEnemyPanel';
const PAUSE = 5000;

/** Lets the player choose whom to fight. */
export class ChooseEnemyPanel extends Panel {
  static readonly instance = new ChooseEnemyPanel();
  uiClass = view('jingji/ChooseEnemyPanel');

  private leftFreeCnt = 0;
  /** When others were asked for last. */
  private asked = -1;
  private list!: RapidScrollView<Opponent>;

  GC_JJC_TARGET_FIND(targetList: Opponent[], leftFreeCnt: number): void {
    if (!this.inStage()) return;
    this.leftFreeCnt = leftFreeCnt;
    // Highest points first, in a copy, so the received list keeps its order. Fewer than three stay
    // as they came.
    this.list.updateView(targetList.length < 3 ? targetList : targetList.toSorted((a, b) => b.jifen - a.jifen), 'top');
  }

  GC_JJC_BUY_TICKET(): void {
    if (this.inStage()) this.showHeld();
  }

  override onFirst(): void {
    this.setDialog();
    initTickets(this.ui.money);
    this.list = enemyList(this.ui.panelEnemies, role => this.fight(role));
    this.ui.btnRefresh.on(Event.CLICK, this, this.refresh);
    GameEventManager.on(CLOSE, this, this.close);
  }

  override onShow(): void {
    this.ui.txtPower.text = Utils.getZdlNum(Hero.getAttr(RoleAttr.ZHANDOULI));
    // Opening again skips the pause, which holds only between presses of the button.
    this.asked = -1;
    this.refresh();
  }

  override showHeld(): void {
    showTickets(this.ui.money);
  }

  private refresh(): void {
    // Two seconds after the last request 3000 ms remain, and the notice says 3. Parts of a second
    // are rounded up, so it never says 0.
    const wait = this.asked > 0 ? this.asked + PAUSE - Date.now() : 0;
    if (wait > 0) {
      CenterBroadcast.show(LangManager.getLangArg('{1}秒后刷新', [Math.ceil(wait / 1000)]));
      return;
    }
    this.asked = Date.now();
    Msg.CG_JJC_TARGET_FIND();
  }

  private fight({ uuid }: RoleBase): void {
    // Without a free challenge or ticket the panel stays open.
    if (!mayFight(1, this.leftFreeCnt, '挑战书不足')) return;
    GameEventManager.event(CLOSE);
    features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE2, uuid);
  }
}

declare global {
  interface Features {
    ChooseEnemyPanel: ChooseEnemyPanel;
  }
}

features.ChooseEnemyPanel = ChooseEnemyPanel.instance;
