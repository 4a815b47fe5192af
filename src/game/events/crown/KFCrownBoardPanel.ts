/*
 * Shows a ranking of the crown as a page of `KFCrownEnterPanel`: a podium for the first three, the
 * player's own place, the tiers of rewards and the time left. The abstract class does the work,
 * while its two subclasses supply the constants and the dialog behind the box button. Whenever the
 * page shows, it sends a query; the answer arrives in `GC_KFEXTACT_BOARD_QUERY`, which stores and
 * draws it. The end of the countdown sends the same query again, so a page left open renews
 * itself.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { type Handlers, KfExtActBoardItem, type KfExtActBoardReward, Msg } from '../../../net';
import { countdown, Panel, PanelDefine, PanelManager, type RapidScrollView } from '../../../ui';
import { KFCrownEnterPanel } from './KFCrownEnterPanel';
import { KFCrownRewardInDialog, KFCrownTopupBoardInDialog, SECRET } from './KFCrownRewardInDialog';
import { type CrossTier, crossTiers } from './tiers';

type Told = Parameters<Handlers['KfExtActHandler']['GC_KFEXTACT_BOARD_QUERY']>;
/**
 * The message without its second element, which `KfExtActHandler` takes out before it passes the
 * rest on.
 */
type Board = [type: Told[0], ...board: Told extends [any, any, ...infer Rest] ? Rest : never];

/** A page of the crown: who leads across the servers, and what the places bring. */
abstract class CrownBoard extends Panel {
  uiClass = view('yuying/kfcrown/KFCrownBoardPanel');

  /**
   * Goes out with the query and comes back at the head of the answer, where the handler picks the
   * page by it: 1 for the top-ups, anything else for the other board.
   */
  protected abstract readonly type: number;
  /** Whether a place has to be earned by a certain value. */
  protected abstract readonly hasNeeds: boolean;
  protected abstract readonly note: string;
  protected abstract readonly dialog: { show(): void };

  private top: readonly KfExtActBoardItem[] = [];
  private own = new KfExtActBoardItem();
  private mydesc = '';
  private endTime = 0;
  private rewards: CrossTier[] = [];
  private list!: RapidScrollView<CrossTier>;

  override onFirst(): void {
    const { ui } = this;
    this.list = crossTiers(ui.panelTiers, { needs: this.hasNeeds, range: (low, high) => `${low}~${high}` });
    ui.btnBox.on(Event.CLICK, this, this.onBox);
  }

  override onShow(): void {
    this.ui.txtDes.text = this.note;
    Msg.CG_KFEXTACT_BOARD_QUERY(this.type);
  }

  GC_KFEXTACT_BOARD_QUERY(...[, top, myData, leftTime, , mydesc, rewards]: Board): void {
    // An answer that comes after the page has closed is dropped, as the next `onShow` asks again.
    // This also ensures that `onFirst` has made the list.
    if (!this.inStage()) return;
    this.top = top;
    this.mydesc = mydesc;
    // Has to follow `mydesc`, because the setter puts the player's value into that text at once.
    this.myData = myData;
    this.rewards = [...(rewards as readonly KfExtActBoardReward[])];
    // The time left comes in seconds: 90 ends the countdown 90,000 ms from now.
    this.endTime = Date.now() + leftTime * 1000;
    this.list.updateView(this.rewards, 'top');
    this.onTimer();
    this.showTop();
  }

  /** Shows how long the ranking still runs. */
  onTimer(): void {
    // Then the next one begins.
    countdown(this.ui.txtTime, this.endTime, { end: () => Msg.CG_KFEXTACT_BOARD_QUERY(this.type) });
  }

  onBox(): void {
    this.dialog.show();
  }

  get myData(): KfExtActBoardItem {
    return this.own;
  }

  set myData(own: KfExtActBoardItem) {
    this.own = own;
    const { medal, head, txtName, txtValue } = this.ui;
    // `roleBase` may be empty; then the head gets null and the name stays blank.
    const [role] = own.roleBase;
    medal.setRank(own.rank);
    head.showPlayer(role ?? null);
    txtName.text = role?.name ?? '';
    txtValue.text = LangManager.getLangArg(this.mydesc, [own.value]);
  }

  private showTop(): void {
    // A place without a player becomes null instead of being left out, so that the third doesn't
    // move up to the second step.
    const winners = this.top.slice(0, 3).map(({ roleBase: [role] }) => {
      if (!role) return null;
      const { server, name } = splitName(role.name, role.svrIndex);
      return { name, note: server, role };
    });
    this.ui.podium.show(winners);
  }
}

/** A name may bear that of its server before it, in brackets. */
function splitName(whole: string, svrIndex: number): { server: string; name: string } {
  // "[S5]Ann" splits into "[S5" and "Ann", and the bracket is put back on the server. "Ann" alone
  // has no second part, so the server is named by its index.
  const [server, name] = whole.split(']');
  return name ? { server: `${server}]`, name } : { server: LangManager.getLangArg('{1}服', [svrIndex]), name: whole };
}

export class KFCrownBoardPanel extends CrownBoard {
  static readonly instance = new KFCrownBoardPanel();
  static readonly KF_ACT_TYPE_3 = SECRET;
  protected override readonly type = 0;
  protected override readonly hasNeeds = false;
  protected override readonly note = '排名奖励活动结束后邮件发放';
  protected override readonly dialog = KFCrownRewardInDialog.instance;
}

export class KFCrownTopupBoardPanel extends CrownBoard {
  static readonly instance = new KFCrownTopupBoardPanel();
  protected override readonly type = 1;
  protected override readonly hasNeeds = true;
  protected override readonly note = '';
  protected override readonly dialog = KFCrownTopupBoardInDialog.instance;
}

const { PANEL_ID_4102, PANEL_ID_4103 } = PanelDefine;
// Opening the number leads to the hub with this page chosen, and the hub gets the page itself from
// `PanelManager`.
PanelManager.register([PANEL_ID_4102], KFCrownBoardPanel.instance, () => KFCrownEnterPanel.instance.showPage(PANEL_ID_4102));
PanelManager.register([PANEL_ID_4103], KFCrownTopupBoardPanel.instance, () => KFCrownEnterPanel.instance.showPage(PANEL_ID_4103));
