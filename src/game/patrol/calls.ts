import type { PatrolNet } from '../../net';
import type { Screen } from '../features';

declare global {
  interface Features {
    /** Tours of inspection, and the visitors who want to talk. */
    InspectionPanel: Screen & { inStage(): boolean; readonly ui: { visible: boolean } };
    InspectionTaskTalkPanel: { show(npc: PatrolNet): void };
  }
}
