import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { Panel, signals } from '../../../ui';

/** How the troop types get the better of one another. */
export class BattleRestrainDialog extends Panel {
  static readonly instance = new BattleRestrainDialog();
  uiClass = view('battle/BattleRestrainDialog');
  override res = ['battle'];
  // The field stays in view.
  override showLoading = false;

  override onFirst(): void {
    this.setDialog();
    const amounts = ['30%', '15%'].map(amount => Utils.font(amount, signals().good, 24));
    this.ui.txtDesc.innerHTML = LangManager.getLangArg('阵营克制将造成额外的{1}伤害和增加{2}精准', amounts);
  }
}
