/*
 * Shows how many of the guild's teams stand on each way, hands the player's choice to the
 * contest's join and closes. The counts are read from ContestData at each showing, so that has to
 * be filled before.
 */
import { Event, view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { WAYS } from './board';
import { ContestData } from './ContestData';

/** The player decides on which way his team fights. */
export class FamliyMjRoadChosesDialog extends Panel {
  static readonly instance = new FamliyMjRoadChosesDialog();
  uiClass = view('familyMj/FamliyMjRoadChosesDialog');

  override onFirst(): void {
    this.setDialog();
    const { btnLeft, btnCenter, btnRight } = this.ui;
    // Left, center and right stand for ways 1, 2 and 3.
    [btnLeft, btnCenter, btnRight].forEach((button, i) => {
      button.on(Event.CLICK, this, () => {
        features.FamilyMjTreasureFight?.join(i + 1);
        this.close();
      });
    });
  }

  override onShow(): void {
    for (const way of WAYS) this.ui[`txtCnt${way}`].text = ContestData.ourUnion.teamCnt[way - 1];
  }
}
