/*
 * Lists the ships that the player may intercept and lets him choose one. The server's answer is
 * stored and drawn; a click on a row sets chosen and draws the rows again, and the button hands
 * the chosen ship's id to the team panel. A refresh and a new day bring another list by the same
 * path.
 */
import { CombatDefine, LangManager } from '../../core';
import { Event, Handler, view } from '../../engine';
import { askOnce, type CaoyunLanjieNet, Msg } from '../../net';
import { CenterBroadcast, Panel } from '../../ui';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import type { ShipPlayerListItem } from './ShipPlayerListItem';
import './ShipPlayerListItem';

/** Ships that the player may intercept. */
export class ShipPlayerListPanel extends Panel {
  static readonly instance = new ShipPlayerListPanel();
  uiClass = view('ship/ShipPlayerListPanel');
  override res = ['ship'];

  list: readonly CaoyunLanjieNet[] = [];
  lanjieCnt = 0;
  lanjieMax = 0;

  /**
   * Compared by identity with the entries of the list, so a choice means nothing once another list
   * has come.
   */
  private chosen: CaoyunLanjieNet | null = null;

  GC_CAOYUN_LANJIE_QUERY(list: readonly CaoyunLanjieNet[], lanjieCnt: number, lanjieMax: number): void {
    this.list = list;
    this.lanjieCnt = lanjieCnt;
    this.lanjieMax = lanjieMax;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.panelShips.renderHandler = new Handler(this, this.draw);
    ui.btnLanjie.on(Event.CLICK, this, this.intercept);
    // The refresh has a request of its own, but the new ships come as the answer to the query, so
    // that is the name given here.
    ui.btnRefresh.on(Event.CLICK, this, () =>
      askOnce('GC_CAOYUN_LANJIE_QUERY', () => this.request(() => Msg.CG_CAOYUN_LANJIE_REFRESH())),
    );
  }

  override onShow(): void {
    // Cleared before the rows are filled, since draw compares them with it.
    this.chosen = null;
    this.ui.panelShips.array = [...this.list];
    this.ui.panelShips.scrollTo(0);
    this.ui.txtCount.text = LangManager.getLangArg('{1}/{2}', [this.lanjieCnt, this.lanjieMax]);
  }

  /** The player may intercept again. */
  protected override onNewDay(): void {
    this.request(() => Msg.CG_CAOYUN_LANJIE_QUERY());
  }

  /**
   * The click carries the ship and not the row, as a row may stand for another ship after a
   * redraw.
   */
  private draw(row: ShipPlayerListItem, index: number): void {
    const ship: CaoyunLanjieNet = this.ui.panelShips.array[index];
    row.setData(ship, ship === this.chosen);
    // The spot is for the tutorial's hand: the whole row would hide its texts when lifted.
    for (const node of [row.imgRow, row.spot]) node.on(Event.CLICK, this, this.choose, [ship]);
  }

  private choose(ship: CaoyunLanjieNet): void {
    this.chosen = ship;
    // Draws the rows again, which moves the mark from the old choice to the new.
    this.ui.panelShips.refresh();
  }

  private intercept(): void {
    // Without a choice the player gets a hint, and no panel opens.
    if (this.chosen) ZZTeamShapePanel.instance.show(CombatDefine.COMBAT_TYPE54, String(this.chosen.id));
    else CenterBroadcast.show(LangManager.getLang('请选择你要拦截的船!'));
  }
}
