/*
 * Lists players to sail to and lets the player search for others. Opening the panel asks for the
 * current list; the search button sends a different request but waits for the same answer, which
 * fills the list and sets the waiting time. Tapping a player opens `FiefChallengePanel` with his
 * treasures.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type gardenTreasure, Msg, type RoleBase } from '../../../net';
import { countdown, Panel, type RapidScrollView } from '../../../ui';
import { playerList } from '../playerList';
import { FiefChallengePanel } from './FiefChallengePanel';

/** Players whose treasures a free ship may sail for. */
export class FiefSearchPanel extends Panel {
  static readonly instance = new FiefSearchPanel();
  uiClass = view('fief/FiefSearchPanel');

  private list!: RapidScrollView<RoleBase>;

  /** For a free place of the map. */
  show(_data: gardenTreasure): void {
    this.openAnew();
  }

  GC_GARDEN_TREASURE_TARGET_QUERY(list: readonly RoleBase[], time: number): void {
    if (!this.inStage()) return;
    const { ui } = this;
    this.list.updateView([...list], 'top');
    // With time left, the button stays disabled until the countdown's `end` frees it again; at 0
    // it can be used at once.
    ui.btnSearch.disabled = time > 0;
    countdown(ui.txtTime, Date.now() + time * 1000, {
      format: Utils.toClockHMS,
      box: ui.boxTime,
      end: () => void (ui.btnSearch.disabled = false),
    });
  }

  override onFirst(): void {
    this.setDialog();
    this.list = playerList(this.ui.panelPlayers, role => FiefChallengePanel.instance.show(role));
    const ask = () => askOnce('GC_GARDEN_TREASURE_TARGET_QUERY', () => Msg.CG_GARDEN_TREASURE_TARGET_FIND());
    this.ui.btnSearch.on(Event.CLICK, this, ask);
  }

  override onShow(): void {
    Msg.CG_GARDEN_TREASURE_TARGET_QUERY();
  }

  override onHide(): void {
    Msg.CG_GARDEN_TREASURE_QUERY();
  }
}
