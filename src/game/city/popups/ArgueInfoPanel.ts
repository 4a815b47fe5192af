/*
 * Shows a dialog with an animated crowd and one button that leads on to the argue screen. The
 * animation belongs to the shown dialog: `onShow` creates it and `onHide` disposes it. Importing
 * the module also puts the single instance into `features`, where other code can find it.
 */
import { Action, type Magic, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';

/** The crowd in the street wants to be convinced. */
export class ArgueInfoPanel extends Panel {
  static readonly instance = new ArgueInfoPanel();
  uiClass = view('guide/ArgueInfoPanel');

  private crowd: Magic | null = null;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnBegin.on(Event.CLICK, this, this.begin);
  }

  override onShow(): void {
    this.endCrowd();
    // `boxRole` is 576 by 260, so 288 is the middle of its width and 230 lies 30 above its lower
    // edge.
    this.crowd = Utils.playMagic(this.ui.boxRole, 288, 230, 'guide/renqun', Action.IDLE, true);
  }

  override onHide(): void {
    this.endCrowd();
  }

  private endCrowd(): void {
    this.crowd?.dispose();
    this.crowd = null;
  }

  /** Not in the middle of a tutorial. */
  private begin(): void {
    const { GuideManager, SystemGuideManager, ArguePanel } = features;
    // A manager that is absent from `features` counts as having no tutorial. The dialog closes
    // whether or not the argue screen opens.
    if (!GuideManager?.curStep && !SystemGuideManager?.list.length) openScreen(ArguePanel);
    this.close();
  }
}

declare global {
  interface Features {
    ArgueInfoPanel: ArgueInfoPanel;
  }
}

features.ArgueInfoPanel = ArgueInfoPanel.instance;
