/*
 * Shows the hall of thrones and leads from a tapped one to its details. onShow asks the server,
 * GC_THE_STARS_QUERY stores the answer and fills the places in order, and select reads the stored
 * list. Places, classes and click areas share one index, so their orders have to agree.
 */
import { HelpDefine, MySoundManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type ThroneMsg } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { KingDetailPanel } from './KingDetailPanel';
import './KingJJItem';

/** The class of each throne, by its place. */
export const classes = [1, 2, 2, 3, 3, 3];
/** The titles of the second class stand higher. */
const RAISED = -40;

/** The hall of the six thrones. */
export class KingJJPanel extends Panel {
  static readonly instance = new KingJJPanel();
  uiClass = view('jingji/king/KingJJPanel');

  private thrones: readonly ThroneMsg[] = [];

  GC_THE_STARS_QUERY(thrones: readonly ThroneMsg[]): void {
    if (!this.inStage()) return;
    this.thrones = thrones;
    this.items.forEach((item, i) => {
      const throne = thrones[i];
      // An answer with fewer thrones than places hides the places left over.
      item.visible = throne !== undefined;
      // Class 2 stands at indexes 1 and 2, so those two titles move up by 40 and the others stay.
      if (throne) item.setData(throne.bodyID, throne.chenghaoIcon, throne.name, classes[i] === 2 ? RAISED : 0, classes[i]);
    });
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    ui.btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_41));
    [ui.btnThrone1, ui.btnThrone2, ui.btnThrone3, ui.btnThrone4, ui.btnThrone5, ui.btnThrone6].forEach((area, i) =>
      area.on(Event.CLICK, this, this.select, [i]),
    );
  }

  override onShow(): void {
    Msg.CG_THE_STARS_QUERY();
    Utils.loadImage(this.ui.bg, 'res/image/com/jingji/bg_wangzhezhengba.jpg');
  }

  /**
   * Empties the figures when the hall closes; the answer after the next opening sets them again.
   */
  override onHide(): void {
    for (const item of this.items) item.cleanRole();
  }

  private get items() {
    const { throne1, throne2, throne3, throne4, throne5, throne6 } = this.ui;
    return [throne1, throne2, throne3, throne4, throne5, throne6];
  }

  private select(index: number): void {
    const throne = this.thrones[index];
    // Before the first answer, or at a place without a throne, a tap does nothing.
    if (!throne) return;
    MySoundManager.playOnClickSound();
    KingDetailPanel.instance.show(throne, index + 1, classes[index]);
  }
}

PanelManager.register([PanelDefine.PANEL_ID_37], KingJJPanel.instance);

declare global {
  interface Features {
    KingJJPanel: KingJJPanel;
  }
}

features.KingJJPanel = KingJJPanel.instance;
