/*
 * Lists the talents of one confidant at every step of favour and marks the steps already reached.
 * show() keeps the confidant, onShow fills the list with step numbers, and draw() works out each
 * row from its number.
 */
import { LangManager, Utils } from '../../core';
import { Handler, type Row, view } from '../../engine';
import type { LoveLy } from '../../net';
import { Panel, signals } from '../../ui';
import { LAST_STEP, talentName, talentsAt } from './talents';

/**
 * Runs from 0 to LAST_STEP inclusive, hence the plus one.
 */
const steps = Array.from({ length: LAST_STEP + 1 }, (_, step) => step);
type Line = Row<'confidant/ConfidantAttrAddPanel', 'list'>;

/** What a confidant's talents become, from the first to the hundredth level of favour. */
export class ConfidantAttrAddPanel extends Panel {
  static readonly instance = new ConfidantAttrAddPanel();
  uiClass = view('confidant/ConfidantAttrAddPanel');
  private love!: LoveLy;

  show(love: LoveLy): void {
    this.love = love;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    this.ui.list.array = steps;
    this.ui.list.scrollTo(0);
  }

  private draw(row: Line, step: number): void {
    const { id, lv, status } = this.love;
    // Favour starts at level 1, so step 0 stands for that and step 3 for level 30.
    const level = step === 0 ? 1 : step * 10;
    // A confidant at level 25 has reached step 2 but not step 3; one whose status is not 1 has
    // reached none.
    const isReached = status === 1 && lv >= level;
    row.txtLv.text = LangManager.getLangArg('好感{1}级', [level]);
    row.imgReached.visible = isReached;
    const talents = talentsAt(id, step);
    [row.txtTalent1, row.txtTalent2, row.txtTalent3].forEach((text, i) => {
      text.text = `${LangManager.getLang(talentName(talents[i]))} ${Utils.getSpeedValue(talents[i])}`;
      // Both colours are set, since a row may be drawn again for another step.
      text.color = isReached ? signals(text).good : signals(text).open;
    });
  }
}
