/*
 * Shows who met in a match and who won, with three buttons that ask the server for a bout. Calling
 * show sends the query, and the answer stores the match before showAnswer brings the dialog up.
 * While it shows, video_flag is true, which KWDFMyPanel reads to ask again and KWDFProgressPanel
 * puts down.
 */
import { Event, view } from '../../../engine';
import { type KingWarRoleNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { getStateName } from './stages';

/** The three bouts of a match, to be seen again. */
export class KWDFVideoDialog extends Panel {
  static readonly instance = new KWDFVideoDialog();
  uiClass = view('jingji/kingWar/KWDFVideoDialog');

  /** Whatever tells of a new match asks for its bouts as well. */
  video_flag = false;
  private state = 0;
  private pairsIndex = 0;
  private roles: readonly KingWarRoleNet[] = [];
  private isWin = 0;

  /** Opens when the answer comes. */
  show(state: number, pairsIndex: number): void {
    this.request(() => Msg.CG_KINGWAR_GOD_COMBATVIDEO_QUERY(state, pairsIndex));
  }

  GC_KINGWAR_GOD_COMBATVIDEO_QUERY(state: number, pairsIndex: number, roles: readonly KingWarRoleNet[], isWin: number): void {
    // The play buttons send these two back, so they must belong to the match on show.
    this.state = state;
    this.pairsIndex = pairsIndex;
    this.roles = roles;
    this.isWin = isWin;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { btnPlay1, btnPlay2, btnPlay3 } = this.ui;
    // Bouts count from 1, so the first button sends 0 + 1.
    [btnPlay1, btnPlay2, btnPlay3].forEach((button, i) =>
      button.on(Event.CLICK, this, () => Msg.CG_KINGWAR_GOD_COMBATVIDEO(this.state, this.pairsIndex, i + 1)),
    );
  }

  override onShow(): void {
    const { ui, roles, isWin } = this;
    this.video_flag = true;
    for (const side of [1, 2] as const) {
      const role = roles[side - 1]?.roleBase;
      // 1 marks the left side, 2 the right one; other values mark neither.
      ui[`imgWin${side}`].visible = isWin === side;
      if (!role) continue;
      ui[`head${side}`].setRoleBase(role);
      ui[`head${side}`].setTopLeftLv1(role.lv);
      ui[`txtName${side}`].text = role.name;
    }
    ui.txtStage.text = getStateName(this.state);
  }

  override onHide(): void {
    this.video_flag = false;
  }
}
