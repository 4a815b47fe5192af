import { Msg, type PatrolNet } from '../../net';
import { features } from '../features';
import { TalkPanel } from './TalkPanel';
import { VisitorOp } from './VisitorOp';

/** The types from here on say nothing. */
const SILENT = 4;

/** A visitor tells what he has come for. What follows is up to the server. */
export class InspectionTaskTalkPanel extends TalkPanel {
  static readonly instance = new InspectionTaskTalkPanel();
  private data!: PatrolNet;

  show(data: PatrolNet): void {
    if (data.type >= SILENT) answer(data);
    // Of two who come at once the second one waits on the map.
    else if (!this.inStage()) {
      this.data = data;
      this.open();
    }
  }

  override onShow(): void {
    this.ui.imgHero.skin = '';
    // The same as on the map, in a drawing for this size.
    this.ui.figure.body = `build/people/${this.data.body}`;
    this.speak(this.data);
  }

  override onHide(isClosed: boolean): void {
    super.onHide(isClosed);
    // Put away by another screen, he waits on the map.
    if (isClosed) answer(this.data);
  }
}

function answer({ id }: PatrolNet): void {
  Msg.CG_BUSINESS_PATROL_OP(id, VisitorOp.LISTEN, '');
}

declare global {
  interface Features {
    InspectionTaskTalkPanel: InspectionTaskTalkPanel;
  }
}

features.InspectionTaskTalkPanel = InspectionTaskTalkPanel.instance;
