import { Event, timer, view } from '../../engine';
import type { HEROWAR_ROLE } from '../../net';
import { Panel, PanelLogic } from '../../ui';
import { Meeting } from '../arena/Meeting';
import { FogTeamPanel } from './FogTeamPanel';

/** Seconds until the line-up editor opens by itself. */
const WAIT = 3;
/** The mark between the two stays large for a moment, in ms. */
const PAUSE = 300;

/** Whom the player has been matched with. */
export class FogMatchingPanel extends Panel {
  static readonly instance = new FogMatchingPanel();
  uiClass = view('fog/FogMatchingPanel');
  override res = ['jingji/kingWar'];

  /** The player and his opponent. */
  private role: readonly HEROWAR_ROLE[] = [];
  private cd = 0;
  private meeting!: Meeting;

  GC_HEROWAR_MATCH_ROLE(role: readonly HEROWAR_ROLE[]): void {
    this.role = role;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setFull();
    this.ui.boxAll.on(Event.CLICK, this, this.begin);
    this.meeting = new Meeting(this.ui, PAUSE);
  }

  override onShow(): void {
    const { ui, role } = this;
    const sides = [
      [ui.figureRed, ui.headRed, ui.txtNameRed, ui.txtServerRed],
      [ui.figureBlue, ui.headBlue, ui.txtNameBlue, ui.txtServerBlue],
    ] as const;
    role.slice(0, sides.length).forEach(({ role, svrName }, i) => {
      const [figure, head, name, server] = sides[i];
      figure.body = role.body;
      head.setRoleBase(role);
      head.setTopLeftLv(role.lv);
      name.text = role.name;
      server.text = svrName;
    });
    this.meeting.begin();
    this.cd = WAIT;
    this.whileShown(1000, this.tick);
  }

  /** Leaving the line-up editor must not lead back here. */
  override onHide(): void {
    this.meeting.end();
    PanelLogic.remove(this);
  }

  private tick(): void {
    if (--this.cd <= 0) this.begin();
  }

  private begin(): void {
    timer.clear(this, this.tick);
    FogTeamPanel.instance.open();
  }
}
