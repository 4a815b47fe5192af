/*
 * Fills the dialog that explains blessings, taking its figures from WishPanel each time it is
 * shown.
 */
import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';

/** The rules of blessing, with the numbers that hold for the player. */
export class WishTipPanel extends Panel {
  static readonly instance = new WishTipPanel();
  uiClass = view('wish/WishTipPanel');

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    // These are the values of the last GC_FRIEND_WISH_REFRESH, and zero before the first.
    const { wishAdd, wishMax, wishNext, wishFactor } = features.WishPanel!;
    const rules: [text: string, ...values: number[]][] = [
      ['1.每次获得祝福，所有资源产速+{1}，最多+{2}(下级+{3})', wishAdd, wishAdd * wishMax, wishNext],
      ['2.祝福生效后，每小时将减少{1}', wishFactor],
      ['3.被其他玩家祝福后，可获得1点祝福经验，每日最多可获得20点经验'],
      ['4.观看广告可获得1次祝福，并获得2点祝福经验'],
    ];
    // At level 1 the first rule gets 200, 200 * 20 = 4000 and 220, each turned into a percentage.
    // Rules without values pass an empty list.
    this.ui.txtContent.innerHTML = rules
      .map(([text, ...values]) => LangManager.getLangArg(text, values.map(Utils.toPercent)))
      .join('<br>');
  }
}
