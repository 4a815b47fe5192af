import type { PatrolEvent, PatrolLove, PatrolNet } from '../../net';
import type { Screen } from '../features';

declare global {
  interface Features {
    /** Tours of inspection, and the visitors who want to talk. */
    InspectionPanel: Screen & {
      inStage(): boolean;
      readonly ui: { visible: boolean };
      /** What the last tour has met with. */
      readonly eventdata: PatrolEvent | null;
      readonly loveEvent: readonly PatrolLove[];
    };
    InspectionTaskTalkPanel: { show(npc: PatrolNet): void };
  }
}
