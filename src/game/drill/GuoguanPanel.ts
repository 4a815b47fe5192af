/*
 * Runs the map screen of the drill, from opening it to marking the passes and sending the player
 * on to the other panels. The server's messages are stored whether or not the screen is open, and
 * are drawn at once only if it is. Opening takes two steps: show asks the server, and GC_DRILL_SEC
 * opens the screen when the answer comes. The blessings are read from GuoguanData, which must have
 * taken in its message before they are drawn.
 */
import { HelpDefine, Hero, LangManager, type Magic, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type LoveIcon, Msg } from '../../net';
import { CenterBroadcast, CommonHelpPanel, CommonTipPanel, countdown, Panel, PanelDefine, PanelManager } from '../../ui';
import { showTaskButton } from '../confidant/taskButton';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { TRIALS_SHOP } from '../shop/shopTypes';
import { GgRewardPanel } from './GgRewardPanel';
import { GgSsPanel } from './GgSsPanel';
import { GuanqiaInfoPanel } from './GuanqiaInfoPanel';
import { GuoguanData } from './GuoguanData';

/**
 * The server tests the same level on its own, and the notice in onOnekey spells the number out, so
 * all three have to agree.
 */
const SWEEP = 55;
const numbers = Array.from({ length: 15 }, (_, i) => i + 1);

/** Fifteen passes, one after another, on which wounds do not heal. */
export class GuoguanPanel extends Panel {
  static readonly instance = new GuoguanPanel();
  uiClass = view('guoguan/GuoguanPanel');
  override res = ['guoguan'];

  /** The pass that the player has come to; one more than there are when he is through. */
  private cityID = 1;
  /**
   * In milliseconds by the clock of this device, since the server tells only the seconds left.
   */
  private endTime = 0;
  private loveIcon: readonly LoveIcon[] = [];
  private mark: Magic | null = null;
  /** Somebody wants to see it: it opens with the answer. */
  private isWanted = false;

  show(): void {
    this.isWanted = true;
    this.request(() => Msg.CG_DRILL_SEC());
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    // A pass is handed over by its number from 1, a blessing below by its place from 0.
    for (const number of numbers) ui[`btnBox${number}`].on(Event.CLICK, this, this.onCityClick, [number]);
    [ui.imgBuff1, ui.imgBuff2, ui.imgBuff3, ui.imgBuff4].forEach((button, i) => {
      button.on(Event.CLICK, this, this.onBuffClick, [i]);
    });
    ui.btnOnekey.on(Event.CLICK, this, this.onOnekey);
    ui.btnShenxiang.on(Event.CLICK, this, this.onShenxiang);
    ui.btnReward.on(Event.CLICK, this, this.onReward);
    ui.btnShop.on(Event.CLICK, this, this.onShop);
    ui.btnWenhao.on(Event.CLICK, this, this.onWenhao);
  }

  override onShow(): void {
    this.showNews();
    this.updateCitys();
    this.updateBuffs();
    this.ui.btnOnekey.visible = Hero.roleBase.lv >= SWEEP;
  }

  override onHide(): void {
    // The effect is released with the screen; updateCitys plays a new one at the next onShow.
    this.dropMark();
  }

  /**
   * An answer opens the screen only if show asked for it and the drill is running. The wish is
   * used up either way, so a later answer, to the countdown for instance, can only refresh an open
   * screen. With 60 seconds left, the end lies 60000 ms from now.
   */
  GC_DRILL_SEC(leftSec: number, isStart: number, loveIcon: readonly LoveIcon[]): void {
    this.loveIcon = loveIcon;
    this.endTime = Date.now() + leftSec * 1000;
    const { isWanted } = this;
    this.isWanted = false;
    if (isWanted && isStart) this.showAnswer();
    else if (this.inStage()) this.showNews();
  }

  GC_DRILL_ID(drillId: number): void {
    // Kept even while the screen is closed. The server sends it ahead of GC_DRILL_SEC, so onShow
    // already finds the right pass.
    this.cityID = drillId;
    if (this.inStage()) this.updateCitys();
  }

  GC_DRILL_ATTR_INFO(): void {
    if (this.inStage()) this.updateBuffs();
  }

  /** The time left, and what a confidant wishes here: that may have been granted while the screen was open. */
  private showNews(): void {
    // All begins anew then.
    const end = () => Msg.CG_DRILL_SEC();
    countdown(this.ui.txtTime, this.endTime, { words: '结束倒计时：{1}', format: Utils.toClockHMS, end });
    showTaskButton(this.ui, this.loveIcon);
  }

  /**
   * At pass 6, passes 1 to 5 are marked done, 6 is marked as the current one, and the icons 1 to 6
   * are lit. At 16 all fifteen are done, none is current, and the icons 1 to 14 are dim.
   */
  private updateCitys(): void {
    const { ui, cityID } = this;
    // Every update plays the effect afresh, so the old one has to go first or it would stay on the
    // pass just left.
    this.dropMark();
    const isThrough = cityID > numbers.length;
    for (const number of numbers) {
      const isHere = number === cityID;
      ui[`imgHere${number}`].visible = isHere;
      ui[`imgDone${number}`].visible = number < cityID;
      const isOpen = number <= cityID && !isThrough;
      // The last pass is left out, as it keeps its palace whatever the progress.
      if (number < numbers.length) ui[`icon${number}`].skin = `res/image/com/guoguan/icon_jianzhu${Number(isOpen)}.png`;
      if (!isHere) continue;
      this.mark = Utils.playMagic(ui[`boxMark${number}`], 20, 20, 10051, undefined, true, 1.1);
      // Tutorials point at the next one, whichever it is.
      Object.assign(ui, { 0: ui[`btnBox${number}`] });
    }
  }

  private dropMark(): void {
    // May be called with no effect playing, as happens on the first update.
    this.mark?.dispose();
    this.mark = null;
  }

  private updateBuffs(): void {
    const { ui } = this;
    const texts = [ui.txtBuffCnt1, ui.txtBuffCnt2, ui.txtBuffCnt3, ui.txtBuffCnt4];
    [ui.imgBuff1, ui.imgBuff2, ui.imgBuff3, ui.imgBuff4].forEach((button, i) => {
      const buff = GuoguanData.buffs[i];
      // A place without a blessing is hidden together with its number.
      button.visible = texts[i].visible = buff !== undefined;
      if (!buff) return;
      button.skin = `res/image/com/guoguan/${buff.type}.png`;
      texts[i].text = buff.lv;
    });
  }

  // What the controls do.

  onCityClick(drillId: number): void {
    GuanqiaInfoPanel.instance.request(() => Msg.CG_DRILL_INFO(drillId));
  }

  onBuffClick(index: number): void {
    const buff = GuoguanData.buffs[index];
    if (buff) CommonTipPanel.instance.show(buff.name, buff.desc2);
  }

  onShenxiang(): void {
    GgSsPanel.instance.open();
  }

  onReward(): void {
    GgRewardPanel.instance.open();
  }

  onShop(): void {
    openScreen(features.ExchangeShopPanel, TRIALS_SHOP);
  }

  onWenhao(): void {
    CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_13);
  }

  onOnekey(): void {
    // The button is shown or hidden only in onShow, so the level is tested once more at the tap:
    // 54 gets the notice, 55 sweeps.
    if (Hero.roleBase.lv < SWEEP) CenterBroadcast.show(LangManager.getLang('等级≥55级开启'));
    // A second tap would be refused, as if the first had failed.
    else askOnce('GC_DRILL_SAODANG', () => Msg.CG_DRILL_SAODANG(), DOUBLE_TAP);
  }
}

PanelManager.register([PanelDefine.PANEL_ID_86], GuoguanPanel.instance);
