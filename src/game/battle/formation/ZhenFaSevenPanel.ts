/*
 * Draws the bonuses of a line-up with a row for a seventh camp. It sends no query itself: onShow
 * uses what BattleData holds, and an arriving answer opens the panel anew. showFormation fills six
 * places, after which the seventh camp is added here.
 */
import { features } from '../../../core';
import { view } from '../../../engine';
import { Panel, signals } from '../../../ui';
import { BattleData } from './BattleData';
import { attrText, type Style, showCampBonus, showFormation } from './showFormation';

const style: Style = {
  inactive: '#68646c',
  active: signals().good,
  // Together with the res entry 'battle' and the shorter gap below, this is where the look
  // differs.
  campPicture: camp => `res/image/com/common/ck_zhenrong${camp}.png`,
  tierText: attrs => attrs.map(attr => attrText(attr, '')).join('  '),
  campText: attrs => attrs.map(attr => attrText(attr, '')).join('  '),
  camps: 6,
};

/** The same as `ZhenFaPanel` where there is a seventh camp. */
export class ZhenFaSevenPanel extends Panel {
  static readonly instance = new ZhenFaSevenPanel();
  uiClass = view('zhengzhan/ZhenFaSevenPanel');
  override res = ['zhengzhan', 'zhengzhan/team', 'battle'];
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
  }

  override onShow(): void {
    const { basicsAttr, expandAttr, type, camparr, targeCamparr } = BattleData;
    if (!basicsAttr) return;
    const reached = showFormation(this.ui, style);
    // Hiding the lit picture uncovers the unlit one beneath it.
    for (const tier of [1, 2, 3, 4, 5, 6] as const) this.ui[`dian${tier}`].visible = reached[tier - 1];
    // Index 6 is the seventh bonus; if it is absent, both labels become blank. Type 0 compares it
    // with the player's own camps, other types with those of the target.
    showCampBonus(this.ui.txtEach7, this.ui.txtEachName7, expandAttr?.[6], type === 0 ? camparr : targeCamparr, style);
  }
}

declare global {
  interface Features {
    ZhenFaSevenPanel: ZhenFaSevenPanel;
  }
}

features.ZhenFaSevenPanel = ZhenFaSevenPanel.instance;
