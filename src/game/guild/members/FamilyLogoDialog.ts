import { MySoundManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';

/** Who asks for a banner: a new guild, or one that changes its own. */
export const FOUNDING = 1;
export const SETTINGS = 2;

const banners = [1, 2, 3, 4, 5] as const;

/** The banners that a guild can have. */
export class FamilyLogoDialog extends Panel {
  static readonly instance = new FamilyLogoDialog();
  uiClass = view('family/FamilyLogoDialog');

  private panelType = FOUNDING;
  private flagIndex = 1;

  /** `index` is the banner that whoever asks has now. */
  show(type: number, index: number): void {
    this.panelType = type;
    this.flagIndex = index;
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
    const asker = this.panelType === FOUNDING ? features.FamilyPanel : features.FamilyChangeDialog;
    if (asker?.inStage()) asker.setGuildFlag(banner);
    this.close();
  }
}
