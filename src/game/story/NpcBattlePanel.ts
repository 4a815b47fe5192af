/*
 * Shows an opponent with his words and a button that begins the fight. Opening hides a figure on
 * the city map and sends a battle query; handle then fills in words and figure by timer. The
 * screen opens through show with a body, or through PanelManager under PANEL_ID_319, which keeps
 * the body last set.
 */
import { Action, CombatDefine, type Magic, MySoundManager, Utils } from '../../core';
import { Event, timer, view } from '../../engine';
import { Msg } from '../../net';
import { Panel, PanelDefine, PanelManager, UIManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';

const { PANEL_ID_319 } = PanelDefine;

/** Somebody on the city's map wants to fight. */
export class NpcBattlePanel extends Panel {
  static readonly instance = new NpcBattlePanel();
  uiClass = view('guide/NpcBattlePanel');

  private body = 0;
  private battleNpc: Magic | null = null;

  show(body: number): void {
    this.body = body;
    this.open();
  }

  override onFirst(): void {
    // The opponent has left the map already: nothing would bring this back.
    this.setDialog(false);
    this.ui.btn1.on(Event.CLICK, this, this.fight);
  }

  override onShow(): void {
    BuildMapPanel.instance.setNpcVisible(1, 0, false);
    UIManager.showMaskClick(false);
    Msg.CG_BATTLE_QUERY();
    timer.once(1, this, this.handle);
  }

  /** The step of a tutorial that waits for this screen has his words. */
  private handle(): void {
    const { SystemGuideManager, GuideManager } = features;
    // A step matches if its first condition lists this panel's id and no other. The system guide
    // is looked at first, so its step wins when both match.
    const step = [SystemGuideManager?.data, GuideManager?.data].find(data => {
      const ids = data?.conditions[0]?.[1];
      return ids?.length === 1 && ids[0] === PANEL_ID_319;
    });
    const { txtDesc, boxRole } = this.ui;
    if (step) MySoundManager.playGuideSound(step.sound);
    if (step?.content) txtDesc.text = step.content;
    this.battleNpc?.dispose();
    this.battleNpc = null;
    // Body 0, the value before the first show, leaves the box without a figure.
    if (this.body) this.battleNpc = Utils.playMagic(boxRole, 1, 1, `hero/${this.body}`, Action.IDLE, true, 0.95);
  }

  private fight(): void {
    Msg.CG_COMBAT_BEGIN('', CombatDefine.COMBAT_TYPE1);
    this.close();
  }

  override onHide(): void {
    // If the screen closes before the timer fires, handle must not run: it would start an effect
    // after the disposal below.
    timer.clear(this, this.handle);
    this.battleNpc?.dispose();
    this.battleNpc = null;
  }
}

declare global {
  interface Features {
    NpcBattlePanel: NpcBattlePanel;
  }
}

features.NpcBattlePanel = NpcBattlePanel.instance;
PanelManager.register([PANEL_ID_319], NpcBattlePanel.instance, () => NpcBattlePanel.instance.open());
