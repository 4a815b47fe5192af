import { HelpDefine, ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { type Button, Event, type Label, type ScrollPanel, type Sprite, timer, type View } from '../../../engine';
import { askOnce, ItemData, Msg, type ServerFields } from '../../../net';
import { CommonHelpPanel, loadInBackground, RewardCommonPanel, StageMaskPanel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { showLines } from '../../summon/wheel/lines';
import { EventPage } from '../EventPage';
import { recordText } from '../records';
import { getNumbers, Reel, type ReelLook } from './Reel';

export type Told = ServerFields['GC_ABS_ACT_ZCJB_QUERY'];

interface CharmView {
  btnPlay: Button;
  btnTip: Button;
  btnCharge: Button;
  txtCnt: Label;
  txtCost: Label;
  txtGet: Label;
  boxGet: Sprite;
  boxCat: Sprite;
  panelRecords: ScrollPanel;
}

const NAME_COLOUR = '#a8328f';
const CAT = 'activity/zhaocaimao';

/** Ingots are paid for a draw that brings back more of them: five digits spin, and stop one by one. */
export abstract class FortunePage extends EventPage<Told> {
  abstract override uiClass: new () => View & CharmView;

  /** The digits spin. */
  protected isPlay = false;
  private reels: Reel[] = [];
  private cat: Magic | null = null;

  protected abstract readonly look: ReelLook;
  protected readonly catSize: number = 1;
  /** Between the starts of two digits, and from the first start until all have stopped, in ms. */
  protected abstract readonly spacing: number;
  protected abstract readonly whole: number;

  /** What is told at once, and what waits until the digits have stopped. */
  protected abstract showState(told: Told): void;
  protected abstract showOffer(told: Told): void;
  protected abstract onStopped(amount: number): void;

  override onInit(): void {
    loadInBackground(['res/image/com/config/commonpanel/StageMaskPanel.json']);
  }

  override onFirst(): void {
    const { ui } = this;
    this.reels = [1, 2, 3, 4, 5].map(place => new Reel(ui.find(`box${place}`)!, this.look));
    ui.btnPlay.on(Event.CLICK, this, () => askOnce('GC_ABS_ACT_ZCJB_DO', () => Msg.CG_ABS_ACT_ZCJB_DO(this.actID)));
    ui.btnTip.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_83));
    ui.btnCharge.on(Event.CLICK, this, () => openScreen(features.VipPanel));
  }

  override onShow(): void {
    super.onShow();
    this.cat?.dispose();
    this.cat = Utils.playMagic(this.ui.boxCat, 0, 0, CAT, 'animation', true, this.catSize);
  }

  override onHide(): void {
    this.isPlay = false;
    this.cat?.dispose();
    this.cat = null;
  }

  GC_ABS_ACT_ZCJB_DO(getZuanshi: number): void {
    if (!this.initFlag) return;
    // Whoever has left meanwhile sees no digits, and need not wait for them.
    if (!this.inStage()) {
      this.showPrize(getZuanshi);
      return;
    }
    this.play(getZuanshi);
    if (this.told) this.render(this.told);
  }

  protected override render(told: Told): void {
    this.showState(told);
    // It still tells why nothing can be drawn.
    this.ui.btnPlay.gray = told.leftCnt === 0;
    if (this.isPlay) return;
    this.showOffer(told);
    this.showRecords(told);
  }

  /** Nothing can be tapped meanwhile. The end comes also when the page has been closed. */
  private play(amount: number): void {
    StageMaskPanel.instance.open();
    this.isPlay = true;
    this.cat?.play('animation', true, 3);
    getNumbers(amount).forEach((digit, i) => {
      this.reels[i].reset();
      if (i === 0) this.reels[i].spin(digit);
      else timer.after(i * this.spacing, this, this.startReel, [i, digit]);
    });
    timer.after(this.whole, this, this.stop, [amount]);
  }

  private startReel(index: number, digit: number): void {
    this.reels[index].spin(digit);
  }

  private stop(amount: number): void {
    this.isPlay = false;
    StageMaskPanel.instance.close();
    this.cat?.play('animation', true, 1);
    if (this.told) {
      this.showOffer(this.told);
      if (this.told.record.length > 0) this.showRecords(this.told);
    }
    this.onStopped(amount);
  }

  protected showPrize(amount: number): void {
    const won = new ItemData();
    won.id = won.icon = ItemDefine.ITEM_ZUANSHI;
    won.name = LangManager.getLang('元宝');
    won.rare = 4;
    won.cnt = amount;
    RewardCommonPanel.instance.show([won]);
  }

  private showRecords({ record }: Told): void {
    showLines(
      this.ui.panelRecords,
      record.map(each => recordText(each, { player: NAME_COLOUR, times: '*', onPaper: true })),
    );
  }
}
