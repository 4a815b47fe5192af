/*
 * Shows a visitor with his foes, their common health and the rewards, and asks the server for the
 * fight. The message handler stores what was told and opens the panel, `onShow` draws from those
 * fields, and `fight` sends back the stored id.
 */
import { Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type Handlers, type ItemData, Msg } from '../../net';
import { Grid, Panel } from '../../ui';
import { VisitorOp } from './VisitorOp';

/**
 * Taken from the fifth parameter of the handler, `list`, so it follows the protocol by itself.
 */
type Foe = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_PATROL_FIGHT']>[4][number];
const FULL = 10_000;

/** A visitor whose trouble can only be fought. */
export class InspectionEventPanel extends Panel {
  static readonly instance = new InspectionEventPanel();
  uiClass = view('inspection/InspectionEventPanel');

  private id = 0;
  private nameStr = '';
  private desc = '';
  private gdItem: readonly ItemData[] = [];
  private list: readonly Foe[] = [];

  GC_BUSINESS_PATROL_FIGHT(id: number, nameStr: string, desc: string, gdItem: readonly ItemData[], list: readonly Foe[]): void {
    this.id = id;
    this.nameStr = nameStr;
    this.desc = desc;
    this.gdItem = gdItem;
    this.list = list;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnStar.on(Event.CLICK, this, this.fight);
    this.ui.foes.line.setGridType(Grid.GRID_TYPE2);
  }

  override onShow(): void {
    const { ui, list } = this;
    ui.txtName.text = this.nameStr;
    ui.txtDesc.text = this.desc;
    ui.rewards.show(this.gdItem);
    // The mean of the foes' rates, where 10000 is full: 10000 and 5000 give 7500, a bar at 0.75.
    // The divisor is at least 1, so an empty list gives 0 and not NaN.
    const health = Math.floor(list.reduce((sum, { hpRate }) => sum + hpRate, 0) / Math.max(list.length, 1));
    ui.txtHp.text = Utils.toPercent(health);
    ui.barHp.value = health / FULL;
    ui.foes.show(list.map(({ monster }) => monster));
  }

  private fight(): void {
    askOnce('GC_COMBAT_BEGIN', () => Msg.CG_BUSINESS_PATROL_OP(this.id, VisitorOp.ACT, ''));
  }
}
