/*
 * Draws the bonuses of a line-up from BattleData. The first opening asks the server for them, the
 * answer opens the panel anew, and onShow then leaves texts and colours to showFormation and sets
 * the tier marks itself.
 */
import { features, LangManager, TTF_TYPE, TTFComponent } from '../../../core';
import { view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel, signals } from '../../../ui';
import { BattleData } from './BattleData';
import { attrText, type Style, showFormation } from './showFormation';

const style: Style = {
  inactive: '#81523a',
  active: signals().good,
  // Camp 3 gives "res/image/com/grid/camp3.png".
  campPicture: camp => `res/image/com/grid/camp${camp}.png`,
  tierText: attrs => attrs.map(attr => attrText(attr, '  ')).join('  '),
  campText: attrs => attrs.map(attr => attrText(attr, '  ')).join('  '),
  camps: 7,
};

/** What the camps of a line-up bring. */
export class ZhenFaPanel extends Panel {
  static readonly instance = new ZhenFaPanel();
  uiClass = view('zhengzhan/ZhenFaPanel');
  override res = ['zhengzhan', 'zhengzhan/team'];
  // The field stays in view.
  override showLoading = false;

  show(): void {
    this.openAnew();
  }

  GC_COMBAT_POS_ATTR_QUERY(): void {
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    Msg.CG_COMBAT_POS_ATTR_QUERY();
    for (const count of [1, 2, 3, 4, 5, 6] as const) {
      const name = this.ui[`txtTierName${count}`];
      const text = this.ui[`txtTier${count}`];
      // The label counts by row, whereas the colour follows the num of the entry at that place in
      // basicsAttr; both agree when entry i has num i + 1.
      name.text = LangManager.getLangArg('{1}个同阵营武将：', [count]);
      for (const label of [name, text]) label.addComponent(TTFComponent).customType = TTF_TYPE.TEXT1;
    }
  }

  override onShow(): void {
    // Before the answer there are no bonuses to draw.
    if (!BattleData.basicsAttr) return;
    const reached = showFormation(this.ui, style);
    // Tiers count from 1 and the returned list from 0.
    for (const tier of [1, 2, 3, 4, 5, 6] as const)
      this.ui[`imgTier${tier}`].skin = `res/image/com/zhengzhan/team/zd_dian_${reached[tier - 1] ? 'jihuo' : 'weijihuo'}.png`;
  }
}

declare global {
  interface Features {
    ZhenFaPanel: ZhenFaPanel;
  }
}

features.ZhenFaPanel = ZhenFaPanel.instance;
