/*
 * Shows a boss with its life, the player's stamina and two ways to fight it. Opening disables both
 * buttons and sends two queries; the answers arrive in the GC_ methods, which keep stamina and
 * level limit and redraw while the dialog is on stage. A click checks those kept values before the
 * team editor or the sweep dialog opens.
 */
import { CombatDefine, Hero, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type HeroSimple, type ItemData, Msg } from '../../../net';
import { CenterBroadcast, CXSweepCntDailog, countdown, Panel } from '../../../ui';
import { features } from '../../features';
import { reach } from '../../openScreen';
import { showBoss } from './showBoss';

const MOST = 10;
const TYPE = CombatDefine.COMBAT_TYPE8;

/** The boss that the player or a friend has found: fought once, or several times at a stroke. */
export class FriendBossDialog extends Panel {
  static readonly instance = new FriendBossDialog();
  uiClass = view('friend/FriendBossDialog');

  /** Whose boss it is. */
  private uuid = '';
  private tili = 0;
  private fightLv = 0;
  /** When the next point of stamina comes; 0 while none is missing. */
  private time = 0;

  show(uuid = this.uuid): void {
    this.uuid = uuid;
    this.open();
  }

  GC_FRIEND_BOSS_QUERY(tili: number, refreshTiliTime: number): void {
    this.tili = tili;
    // The message gives seconds from now, the countdown wants a moment: 60 becomes the present
    // time plus 60000 ms.
    this.time = refreshTiliTime > 0 ? Date.now() + refreshTiliTime * 1000 : 0;
    if (this.inStage()) this.showTili();
  }

  GC_FRIEND_BOSS_STATUS(_reward: readonly ItemData[], units: readonly HeroSimple[], fightLv: number, owner = this.uuid): void {
    // Another owner's status must not replace the limit, or close the dialog by its empty list.
    if (owner !== this.uuid) return;
    this.fightLv = fightLv;
    if (!this.inStage()) return;
    if (units.length === 0) {
      CenterBroadcast.show(LangManager.getLang('boss已经被击杀'));
      this.close();
      return;
    }
    this.ui.txtLevel.text = `${LangManager.getLang('需要玩家等级')}≤${fightLv}`;
    this.ui.figure.body = units[0].body;
    showBoss(this.ui, units);
    this.ui.btnZhandou.disabled = this.ui.btnSaodang.disabled = false;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnZhandou.on(Event.CLICK, this, this.fight);
    this.ui.btnSaodang.on(Event.CLICK, this, this.sweep);
  }

  override onShow(): void {
    // Until it has come, the boss before still stands there, with its own limit.
    this.ui.btnZhandou.disabled = this.ui.btnSaodang.disabled = true;
    this.ask();
    this.showTili();
  }

  private ask(): void {
    Msg.CG_FRIEND_BOSS_QUERY();
    Msg.CG_FRIEND_BOSS_STATUS(this.uuid);
  }

  private showTili(): void {
    this.ui.txtTili.text = `${this.tili}/${MOST}`;
    countdown(this.ui.txtTime, this.time, {
      words: `${LangManager.getLang('下一次体力恢复时间：')}{1}`,
      format: Utils.toClockHMS,
      // When the time is up, asking again brings the new stamina and the next waiting time.
      end: () => this.ask(),
    });
    if (this.time === 0) this.ui.txtTime.text = '';
  }

  private mayFight(): boolean {
    // The limit itself still passes: at 100, level 100 may fight and 101 may not. Level is checked
    // before stamina, so only one reason is told.
    const refusal = Hero.roleBase.lv > this.fightLv ? '等级过高' : this.tili <= 0 ? '体力不足' : '';
    if (refusal) CenterBroadcast.show(LangManager.getLang(refusal));
    return refusal === '';
  }

  private fight(): void {
    if (this.mayFight()) reach(features.ZZTeamShapePanel, editor => editor.show(TYPE, this.uuid));
  }

  private sweep(): void {
    if (this.mayFight()) CXSweepCntDailog.instance.show(ItemDefine.ITEM_TILI, this.tili, TYPE, this.uuid);
  }
}
