/*
 * Celebrates a promotion with an effect, the descending figure and the reward for sharing, and
 * leads on to the comparison of ranks. The message arrives from the edict panel once that is
 * hidden, and is stored before anything opens. Either the celebration opens and calls the
 * comparison from onShow, or the comparison is called directly. The effect, tween and timer belong
 * to one showing, and clear ends them before the next and on hiding.
 */
import { Hero, LangManager, type Magic, Utils } from '../../core';
import { Event, Tween, timer, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { Panel, PanelDefine } from '../../ui';
import { YunyingLogic } from '../main/YunyingLogic';
import { PromotionUpEpochPanel } from './PromotionUpEpochPanel';
import { rankOf, showRank } from './rank';

/**
 * An epoch of 2 goes straight to the comparison, even with a reward for sharing.
 */
const FIRST_SHARED = 3;
const ENTER = 500;
const FALL = 470;
/** Where the way back stands alone, and beside the other button. */
const ALONE = 263;
/**
 * The page is 720 wide and each button 194. Alone, (720 - 194) / 2 = 263 centres it; with the
 * other button at 402 the pair leaves 124 free on both sides.
 */
const BESIDE = 124;

/** Celebrates the new rank, and gives something to whoever shares the news. */
export class PromotionUpLevelSuccessPanel extends Panel {
  static readonly instance = new PromotionUpLevelSuccessPanel();
  uiClass = view('promotion/PromotionUpLevelSuccessPanel');
  override res = ['promotion'];

  epoch = 0;
  shareReward: ItemData[] = [];
  reward: ItemData[] = [];
  private effect: Magic | null = null;

  GC_BUSINESS_EPOCH_UP(epoch: number, shareReward: ItemData[], reward: ItemData[]): void {
    this.epoch = epoch;
    this.shareReward = shareReward;
    this.reward = reward;
    if (epoch < FIRST_SHARED || shareReward.length === 0) PromotionUpEpochPanel.instance.show(epoch, reward);
    else this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnBack, btnShare } = this.ui;
    btnShare.on(Event.CLICK, this, this.share);
    // Decided once, at the first opening; later showings keep this choice and the position that
    // follows from it.
    btnShare.visible = YunyingLogic.getSpecialData(PanelDefine.PANEL_ID_144) !== null;
    btnBack.x = btnShare.visible ? BESIDE : ALONE;
  }

  override onShow(): void {
    this.clear();
    const { boxAni, imgCurLv, txtCurLv, txtCurName, txtDesc, items } = this.ui;
    const effect = Utils.playMagic(boxAni, 0, 0, 'cn/xinpinjiedadao', 'animation1', false, 1, 1, false);
    // The effect must outlive its first animation, because the end of that one starts the second,
    // which loops. In return, clear has to dispose of it.
    effect.autoDispose = false;
    effect.setEnd(this, () => effect.play('animation2', true));
    this.effect = effect;
    const rank = rankOf(this.epoch)!;
    showRank(rank, imgCurLv, txtCurLv, txtCurName);
    txtDesc.text = LangManager.getLang(rank[12].desc);
    items.show(this.shareReward);
    this.enter();
    PromotionUpEpochPanel.instance.show(this.epoch, this.reward);
  }

  /** He comes down to his place. */
  private enter(): void {
    const { role } = this.ui;
    role.body = Hero.roleBase.body;
    // Starts 470 above its place and transparent; the flash is timed for the moment the tween
    // ends.
    role.y = -FALL;
    role.alpha = 0;
    Tween.to(role, { y: 0, alpha: 1 }, ENTER);
    timer.once(ENTER, this, this.flash);
  }

  private flash(): void {
    const { role } = this.ui;
    Utils.playMagicOnce(role, role.width / 2, role.height - 120, 'promotion/shanguangtexiao', 'animation1');
  }

  override onHide(): void {
    this.clear();
  }

  private clear(): void {
    // Without this a panel closed within the first 500 would still flash.
    timer.clear(this, this.flash);
    Tween.clearAll(this.ui.role);
    this.ui.role.body = null;
    this.effect?.dispose();
    this.effect = null;
  }

  share(): void {
    PlatformManager.share();
    Msg.CG_BUSINESS_EPOCH_SHARE_GET();
    this.close();
  }
}
