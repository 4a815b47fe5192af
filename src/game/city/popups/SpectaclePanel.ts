/*
 * Shows the wonders on a full screen that is laid out entirely by its scene. The one control wired
 * here is the help button, which opens the shared help panel.
 */
import { HelpDefine } from '../../../core';
import { Event, view } from '../../../engine';
import { CommonHelpPanel, Panel } from '../../../ui';

/** The wonders of the city. */
export class SpectaclePanel extends Panel {
  static readonly instance = new SpectaclePanel();
  uiClass = view('spectacle/SpectaclePanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setFull();
    this.ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_212));
  }
}
