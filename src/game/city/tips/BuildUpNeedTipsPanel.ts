/*
 * Lists the cost of recruiting or of the next level, with the reduction that applies. The caller
 * picks one of the two through show(), and onShow reads the figures from the details panel of the
 * building, which must therefore have been loaded and given a building before.
 */
import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { Panel, signals } from '../../../ui';
import { features } from '../../features';

export const RECRUITING = 0;
export const LEVEL_UP = 1;

/** What a recruit or the next level costs, and how much less than it might. */
export class BuildUpNeedTipsPanel extends Panel {
  static readonly instance = new BuildUpNeedTipsPanel();
  uiClass = view('build/BuildUpNeedTipsPanel');

  private type = RECRUITING;

  show(type: number): void {
    // Set before opening, because onShow chooses the costs by it.
    this.type = type;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    const { txtTitle, costs, txtCut } = this.ui;
    const { buildingInfo, needProduct } = features.BuildInfoPanel!;
    const isRecruiting = this.type === RECRUITING;
    // The first entry of armyPop is touched only for recruiting, so a building without soldiers
    // can still show the costs of its next level.
    costs.setCosts(isRecruiting ? buildingInfo.armyPop[0].callProduct : needProduct, { alone: true });
    txtTitle.text = isRecruiting ? '招募消耗' : '升级消耗';
    const cut = isRecruiting ? buildingInfo.zmPro : buildingInfo.subPro;
    txtCut.text = cut === 0 ? LangManager.getLang('无') : Utils.toPercent(cut);
    // The one instance serves both uses, so title, text and colour are set at each showing;
    // otherwise the colour of an earlier reduction would stay on a plain "无".
    txtCut.color = cut === 0 ? '#4a2c1a' : signals().good;
  }
}
