/*
 * Puts two pages of the same game of luck on top of FortunePage. The classes choose the look and
 * pace of the reels and write the server's state into their own controls. The loop at the end runs
 * when the module loads: it enters both pages under their panel numbers, hands a state answer to
 * `tell` and gives a draw's answer on as the bare amount won.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Label, NumberClip, view } from '../../../engine';
import { countdown, PanelDefine } from '../../../ui';
import { enterPage } from '../EventPage';
import { toFair, toFestival } from '../homes';
import { FortunePage, type Told } from './FortunePage';
import type { ReelLook } from './Reel';

class DigitText extends Label {
  constructor() {
    super();
    this.width = 60;
    this.height = 100;
    this.fontSize = 100;
    this.bold = true;
    this.color = '#fff4d8';
    this.stroke = 4;
    this.strokeColor = '#5a120e';
    this.align = 'center';
    this.valign = 'middle';
    // The lowest place may hold two digits.
    this.overflow = 'shrink';
  }

  show(digit: string): void {
    this.text = digit;
  }
}

class DigitPicture extends NumberClip {
  constructor() {
    super();
    this.skin = 'res/image/com/merge/font_hefuziti.png';
    // It is wider than its strip.
    this.x = -5;
  }

  show(digit: string): void {
    this.value = digit;
    // Two digits are squeezed into the width of one: '56' has length 2 and gets scaleX 0.5, while
    // '7' keeps 1.
    this.scaleX = 1 / digit.length;
  }
}

export class ZSCatPanel extends FortunePage {
  static readonly instance = new ZSCatPanel();
  uiClass = view('yuying/merge/ZSCatPanel');
  protected readonly look: ReelLook = { ITEM_HEIGHT: 120, FONT_HEIGHT: 100, spin: 2500, makeGlyph: () => new DigitText() };
  protected readonly spacing = 250;
  /**
   * The times fit together in both classes: the spin plus four gaps between five reels, here 2500
   * + 4 * 250 = 3500, below 5000 + 4 * 500 = 7000. Change them together.
   */
  protected readonly whole = 3500;

  override onShow(): void {
    super.onShow();
    // Its time is not written anywhere: only the end counts.
    this.whileShown(1000, this.checkEnd);
  }

  protected showState({ leftCnt, needCharge }: Told): void {
    const { txtCnt, btnCharge, txtCharge } = this.ui;
    txtCnt.text = leftCnt;
    btnCharge.visible = txtCharge.visible = needCharge !== 0;
    // A needCharge of 60 reads 6 in the first wording and 60 in the second.
    txtCharge.text =
      Hero.showPriceType === 0
        ? LangManager.getLangArg('再充值{1}元，获得招财次数哦!', [needCharge / 10])
        : LangManager.getLangArg('再获得{1}VIP经验，获得招财次数哦!', [needCharge]);
  }

  /**
   * Kept apart from `showState` so that the next price can wait until the reels stand still. A
   * highest prize of 0 means that no draw is left: the prize then gives way to `txtMax`.
   */
  protected showOffer({ costZuanshi, getZuanshi2 }: Told): void {
    const { txtCost, txtGet, boxGet, txtMax } = this.ui;
    txtCost.text = costZuanshi;
    txtGet.text = getZuanshi2;
    boxGet.visible = getZuanshi2 !== 0;
    txtMax.visible = getZuanshi2 === 0;
  }

  protected onStopped(amount: number): void {
    this.showPrize(amount);
  }

  private checkEnd(): void {
    // Before the first state is told there is no `leftTime` to measure by.
    if (this.told && Date.now() > this.deadline(this.told.leftTime)) this.over();
  }
}

/** The one of a festival. */
export class ChristmasZSCatPanel extends FortunePage {
  static readonly instance = new ChristmasZSCatPanel();
  uiClass = view('yuying/merge/ChristmasZSCatPanel');
  protected readonly look: ReelLook = { ITEM_HEIGHT: 160, FONT_HEIGHT: 110, spin: 5000, makeGlyph: () => new DigitPicture() };
  protected override readonly catSize = 0.8;
  protected readonly spacing = 500;
  protected readonly whole = 7000;

  protected showState(told: Told): void {
    const { leftCnt, costZuanshi, getZuanshi2, needCharge, leftTime } = told;
    const { txtCnt, txtCost, txtGet, boxGet, htmlGet, boxCharge, htmlCharge, txtTime } = this.ui;
    txtCnt.text = LangManager.getLangArg('剩余次数：{1}', [leftCnt]);
    txtCost.text = LangManager.getLangArg('需求元宝：{1}', [costZuanshi]);
    txtGet.text = getZuanshi2;
    boxGet.visible = getZuanshi2 !== 0;
    htmlGet.text = getZuanshi2 === 0 ? '招财次数已达上限' : '本次最高可获得';
    boxCharge.visible = needCharge !== 0;
    htmlCharge.innerHTML = Utils.font(LangManager.getLangArg('再充值{1}元获得招财次数~', [needCharge]), '#fff4d8');
    // The countdown is visible here and itself ends the page, so this class needs no check every
    // second.
    countdown(txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', end: () => this.over() });
  }

  /**
   * Nothing is left to do here, as `showState` has already written price and prize.
   */
  protected showOffer(): void {}
  protected onStopped(): void {}
}

const { PANEL_ID_181, PANEL_ID_222, PANEL_ID_404, PANEL_ID_3091 } = PanelDefine;
for (const [page, numbers, home] of [
  [ZSCatPanel.instance, [PANEL_ID_181, PANEL_ID_404, PANEL_ID_3091], toFair],
  [ChristmasZSCatPanel.instance, [PANEL_ID_222], toFestival],
] as const)
  enterPage(
    page,
    [...numbers],
    {
      GC_ABS_ACT_ZCJB_QUERY: told => page.tell(told),
      GC_ABS_ACT_ZCJB_DO: ({ getZuanshi }) => page.GC_ABS_ACT_ZCJB_DO(getZuanshi),
    },
    home,
  );
