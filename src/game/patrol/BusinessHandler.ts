/*
 * Hands each patrol message of the server to the one panel that deals with it. The panels are
 * singletons, looked up when a message arrives, and the arguments are passed on in the order of
 * the message, so a panel's method has to keep its parameters in that order.
 */
import { handle } from '../../net';
import { InspectionEventPanel } from './InspectionEventPanel';
import { InspectionHuntingPanel } from './InspectionHuntingPanel';
import { InspectionPanel } from './InspectionPanel';
import { InspectionScoreRewardPanel } from './InspectionScoreRewardPanel';
import { InspectionTaskDetailPanel } from './InspectionTaskDetailPanel';
import { InspectionZhenZaiPanel } from './InspectionZhenZaiPanel';

handle('BusinessHandler', {
  GC_BUSINESS_PATROL_QUERY: (...state) => InspectionPanel.instance.GC_BUSINESS_PATROL_QUERY(...state),
  GC_BUSINESS_PATROL_DO: (event, loveEvent) => InspectionPanel.instance.GC_BUSINESS_PATROL_DO(event, loveEvent),
  GC_BUSINESS_PATROL_UPDATE: npc => InspectionPanel.instance.GC_BUSINESS_PATROL_UPDATE(npc),
  GC_BUSINESS_PATROL_BILLBOARD_REWARD: list => InspectionScoreRewardPanel.instance.GC_BUSINESS_PATROL_BILLBOARD_REWARD(list),

  GC_BUSINESS_PATROL_FIGHT: (...event) => InspectionEventPanel.instance.GC_BUSINESS_PATROL_FIGHT(...event),
  GC_BUSINESS_PATROL_SHOP: (...event) => InspectionZhenZaiPanel.instance.GC_BUSINESS_PATROL_SHOP(...event),
  GC_BUSINESS_PATROL_GAME: (id, name, desc) => InspectionHuntingPanel.instance.GC_BUSINESS_PATROL_GAME(id, name, desc),
  // The one entry whose method is named differently from its message. It takes the errand, the
  // camps and the hero indexes.
  GC_BUSINESS_PATROL_TASK: (...task) => InspectionTaskDetailPanel.instance.GC_BARTASK_GET_QUERY(...task),
});
