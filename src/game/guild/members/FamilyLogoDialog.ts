import { MySoundManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Panel } from '../../../ui';

const banners = [1, 2, 3, 4, 5] as const;

/** The banners that a guild can have. */
export class FamilyLogoDialog extends Panel {
  static readonly instance = new FamilyLogoDialog();
  uiClass = view('family/FamilyLogoDialog');

  private flagIndex = 1;
  private chosen = (_banner: number) => {};

  /** `index` is the banner that whoever asks has now. */
  show(index: number, chosen: (banner: number) => void): void {
    this.flagIndex = index;
    this.chosen = chosen;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    for (const banner of banners) this.ui[`btnFlag${banner}`].on(Event.CLICK, this, this.choose, [banner]);
  }

  override onShow(): void {
    for (const banner of banners) this.ui[`imgChosen${banner}`].visible = banner === this.flagIndex;
  }

  private choose(banner: number): void {
    MySoundManager.playUISound('click');
    this.chosen(banner);
    this.close();
  }
}
