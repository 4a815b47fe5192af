/*
 * Offers opponents from three levels of strength. On opening it asks for targets, sorts them by
 * points and cuts them into three bands, of which showNext takes one opponent each. Refreshing
 * goes on through the same bands without asking the server again. Choosing somebody hands him to
 * JunZhuAdjustPanel, closes this panel by an event and opens the line-up editor.
 */
import { CombatDefine, GameEventManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type RoleBase } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { LORDS, TICKETS } from '../kinds';
import { enemyList, initTickets, mayFight, type Opponent, showTickets } from '../rows';
import { JunZhuAdjustPanel } from './JunZhuAdjustPanel';
import { JunZhuPlayerInfo } from './JunZhuPlayerInfo';

const BATTLE = 'junzhuBattle';
const BANDS = 3;

/** Lets the player choose whom to challenge: one of the strong, one of his like, one of the weak. */
export class JunZhuEnemyPanel extends Panel {
  static readonly instance = new JunZhuEnemyPanel();
  uiClass = view('jingji/JunZhuEnemyPanel');

  /** The most points first. */
  private all: readonly Opponent[] = [];
  private bands: Opponent[][] = [];
  /** Challenges that cost nothing, as the server has told last. */
  leftFreeCnt = 0;
  private list!: RapidScrollView<Opponent>;

  GC_JJC_CROSS_TARGET_FIND(targetList: Opponent[], leftFreeCnt: number): void {
    // Stored before the check of the stage, because JunZhuJJPanel and JunZhuRecordPanel read it
    // while this panel is closed.
    this.leftFreeCnt = leftFreeCnt;
    if (!this.inStage()) return;
    // Old bands must go, or showNext would continue with opponents of the previous answer.
    this.bands = [];
    this.all = targetList;
    // Too few to fill three bands, so they are shown as they came. Refreshing then changes
    // nothing, as showNext gets a size of 0.
    if (targetList.length < BANDS) {
      this.list.updateView(targetList, 'top');
      return;
    }
    this.all = targetList.toSorted((a, b) => b.jifen - a.jifen);
    this.showNext();
  }

  GC_JJC_BUY_TICKET(): void {
    this.updateTicket();
  }

  updateTicket(): void {
    if (this.inStage()) this.showHeld();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    initTickets(ui.money);
    this.list = enemyList(
      ui.panelEnemies,
      role => this.fight(role),
      role => JunZhuPlayerInfo.instance.show(role),
    );
    ui.btnRefresh.on(Event.CLICK, this, this.showNext);
    // fight fires this event, which closes the panel before the editor opens.
    GameEventManager.on(BATTLE, this, this.close);
  }

  override onShow(): void {
    Msg.CG_JJC_CROSS_TARGET_FIND(LORDS);
    this.ui.txtPower.text = Utils.getZdlNum(features.JunZhuJJPanel?.myHeroData.roleBase.zhandouli ?? 0);
  }

  override showHeld(): void {
    showTickets(this.ui.money);
  }

  /** The next one out of each third. */
  private showNext(): void {
    // Rounded down, so a remainder is left out: of 10 opponents the bands take 0 to 2, 3 to 5 and
    // 6 to 8, and the one with the fewest points is not offered.
    const size = Math.floor(this.all.length / BANDS);
    if (size === 0) return;
    // The bands are equally long and shrink together, so looking at the first is enough. When they
    // run out they are cut anew from the full list, which shift leaves alone because slice has
    // copied it.
    if (!this.bands[0]?.length) this.bands = Array.from({ length: BANDS }, (_, i) => this.all.slice(i * size, (i + 1) * size));
    this.list.updateView(
      this.bands.map(band => band.shift()!),
      'top',
    );
  }

  private fight(role: RoleBase): void {
    if (!mayFight(TICKETS, this.leftFreeCnt, '竞技场门票不足')) return;
    // Must be set before the editor leads on to JunZhuAdjustPanel, which shows this opponent.
    JunZhuAdjustPanel.instance.targetRoleBase = role;
    GameEventManager.event(BATTLE);
    features.ZZTeamShapePanel?.show(CombatDefine.COMBAT_TYPE11, role.uuid);
  }
}

declare global {
  interface Features {
    JunZhuEnemyPanel: JunZhuEnemyPanel;
  }
}

features.JunZhuEnemyPanel = JunZhuEnemyPanel.instance;
