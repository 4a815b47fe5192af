/*
 * Opens an empty page and plays film 1 above it. When the film ends, or could not be loaded, its
 * callback closes the page, calls next on the guide, clears the defeat from the city map and
 * closes FirePanel if it is on stage.
 */
import { view } from '../../engine';
import { Panel } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import { FirePanel } from './FirePanel';
import { VidePanel } from './VidePanel';

/** The first village is lost. */
export class DefetPanel extends Panel {
  static readonly instance = new DefetPanel();
  uiClass = view('guide/DefetPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.setBlackMask(0);
  }

  override onShow(): void {
    VidePanel.instance.show('1', () => this.goOn());
  }

  private goOn(): void {
    this.close();
    features.GuidePanel?.next();
    BuildMapPanel.instance.hideDefet();
    if (FirePanel.instance.inStage()) FirePanel.instance.close();
  }
}
