import { Hero, LangManager, MySoundManager, RoleAttr, Utils } from '../../core';
import { type Button, Event, type Label, type Picture, timer, type View } from '../../engine';
import { askOnce, type ItemData } from '../../net';
import { type Head, OrderOpenLogic, Panel } from '../../ui';
import { features } from '../features';

interface Gain extends View {
  head: Head;
  txtLv: Label;
  bar: Picture;
  txtBar: Label;
  txtCurVip: Label;
  txtNextVip: Label;
  btnGuide: Button;
}

const BAR = 402;
const TICK = 10;
/** Ticks that the bar takes within one level, and to the next. */
const WITHIN = 100;
const BEYOND = 80;
const PATIENCE = 8000;

interface Standing {
  exp: number;
  max: number;
  lv: number;
}

const standing = (): Standing => ({
  exp: Hero.getAttr(RoleAttr.EXP),
  max: Hero.getAttr(RoleAttr.EXP_MAX),
  lv: Hero.getAttr(RoleAttr.LEVEL),
});

/** Shows what has come in, and how the player's experience has grown since it was asked for. */
export abstract class GainPanel extends Panel {
  protected items: readonly ItemData[] = [];
  /** Level and extra income of the player, and those of the next level. */
  protected vip: readonly [lv: number, rate: number, nextLv: number, nextRate: number] = [0, 0, 0, -1];
  protected old: Standing = { exp: 0, max: 0, lv: 0 };

  private now = this.old;
  private ticks = 0;

  /** Other pop-ups wait from now on until this one has been seen. */
  protected remember(): void {
    this.old = standing();
    OrderOpenLogic.handup(true);
    // Should no answer come, they need not wait for ever.
    timer.once(PATIENCE, this, this.release);
  }

  /** Not before the last answer has been shown: another one would hide what that has brought. */
  protected ask(answer: 'GC_BATTLE_HANG_GET' | 'GC_BATTLE_MOPUP_FIGHT', send: () => void): void {
    if (!this.loading) askOnce(answer, send);
  }

  protected get gain(): Gain {
    return this.ui as unknown as Gain;
  }

  override onFirst(): void {
    this.setDialog();
    this.gain.btnGuide.on(Event.CLICK, this, () => this.close());
  }

  override onShow(): void {
    const { head, txtCurVip, txtNextVip } = this.gain;
    timer.clear(this, this.release);
    MySoundManager.playUISound('get');
    head.setRoleBase(Hero.roleBase as never);
    head.setLv(-1);
    const [lv, rate, nextLv, nextRate] = this.vip;
    txtCurVip.text = LangManager.getLangArg('当前VIP{1}额外收益为：{2}%', [lv, rate]);
    txtNextVip.text = nextRate === -1 ? '' : LangManager.getLangArg('下级VIP{1}额外收益为：{2}%', [nextLv, nextRate]);
    Utils.playMagicOnce(this.ui, this.ui.width / 2, 300, 10210);
    this.now = standing();
    this.ticks = 0;
    this.fill();
    this.whileShown(TICK, this.fill);
  }

  override onHide(): void {
    this.release();
    features.ZhengZhanPanel?.catchUp();
  }

  private release(): void {
    OrderOpenLogic.open();
  }

  /** However many levels were gained, the old one fills up, and then the new one as far as it has come. */
  private fill(): void {
    const { old, now } = this;
    const isBeyond = now.lv > old.lv;
    const room = isBeyond ? old.max - old.exp : 0;
    const share = Math.min(++this.ticks / (isBeyond ? BEYOND : WITHIN), 1);
    const gained = share * (isBeyond ? room + now.exp : now.exp - old.exp);
    if (gained < room) this.write(old.exp + gained, old.max);
    else {
      if (isBeyond) this.gain.txtLv.text = `Lv${now.lv}`;
      this.write(isBeyond ? gained - room : old.exp + gained, now.max);
    }
    if (share === 1) timer.clear(this, this.fill);
  }

  private write(exp: number, max: number): void {
    const { bar, txtBar } = this.gain;
    bar.width = max === 0 ? BAR : Math.min(exp / max, 1) * BAR;
    txtBar.text = `${Math.round(exp)}/${max || LangManager.getLang('已满级')}`;
  }
}
