/*
 * Introduces the two opponents and counts down three seconds to the match. start keeps both roles
 * and shows the panel; a tap or the end of the countdown calls begin, which tells the server that
 * the player is ready. The panel then waits ten seconds at most before it closes itself.
 */
import { LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { type KingBattleRoleNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { Meeting } from '../Meeting';

/** Without a battle after it, the match has been called off. */
const PATIENCE = 10_000;

/** Whom the player has been matched with. The match begins at a tap, or by itself. */
export class KingWarMatchPanel extends Panel {
  static readonly instance = new KingWarMatchPanel();
  uiClass = view('jingji/kingWar/KingWarMatchPanel');

  private me!: KingBattleRoleNet;
  private target!: KingBattleRoleNet;
  private left = 0;
  private meeting!: Meeting;

  start(me: KingBattleRoleNet, target: KingBattleRoleNet): void {
    // Both roles are needed before showAnswer, because onShow reads them.
    this.me = me;
    this.target = target;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog(false, 0.9);
    this.setMaskEffect(false);
    this.ui.boxAll.on(Event.CLICK, this, this.begin);
    this.meeting = new Meeting(this.ui);
  }

  override onShow(): void {
    const { ui, me, target } = this;
    // The order within each row has to follow the names taken apart here, with the opponent in red
    // and the player in blue.
    for (const [{ roleBase, lvIcon, lvName }, head, name, lv, tier, tierName, power] of [
      [target, ui.headRed, ui.txtNameRed, ui.txtLvRed, ui.imgLvRed, ui.txtTierRed, ui.txtPowerRed],
      [me, ui.headBlue, ui.txtNameBlue, ui.txtLvBlue, ui.imgLvBlue, ui.txtTierBlue, ui.txtPowerBlue],
    ] as const) {
      head.setRoleBase(roleBase);
      head.setLv(-1);
      name.text = roleBase.name;
      lv.text = `Lv.${roleBase.lv}`;
      Utils.loadImage(tier, `res/image/com/jingji/kingWar/duanwei${lvIcon}.png`);
      tierName.text = lvName;
      power.text = Utils.getZdlNum(roleBase.zhandouli);
    }
    this.meeting.begin();
    // The ticks bring it to 2, 1 and 0, and at 0 the match begins without a tap.
    this.left = 3;
    this.writeLeft();
    this.whileShown(1000, this.tick);
  }

  override onHide(): void {
    // Otherwise a wait begun in this showing could close the panel during the next one.
    timer.clear(this, this.close);
    this.meeting.end();
  }

  private tick(): void {
    this.left--;
    this.writeLeft();
    if (this.left <= 0) this.begin();
  }

  private writeLeft(): void {
    const { txtTips } = this.ui;
    if (this.left > 0) txtTips.text = LangManager.getLangArg('点击屏幕立即开始\n{1}秒后自动进入', [this.left]);
    else txtTips.text = '点击屏幕立即开始';
  }

  private begin(): void {
    // After a tap the countdown must not run on, or it would call begin a second time.
    timer.clear(this, this.tick);
    Msg.CG_KINGBATTLE_MATCH_OK();
    // A further tap does not start the ten seconds anew.
    if (!timer.has(this, this.close)) timer.once(PATIENCE, this, this.close);
  }
}

KingWarMatchPanel.instance.answersTo('CG_KINGBATTLE_MATCH');
