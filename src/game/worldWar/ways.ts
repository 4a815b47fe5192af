/*
 * Brings up a war screen by its name; the part after a colon picks one of its cases. Nothing is
 * asked until a way is called: then the map opens with its own query, and the wanted screen
 * follows on top with a second one.
 */
import { Msg } from '../../net';
import { opened, type Panel } from '../../ui';
import { ProblemPanel } from './stops/ProblemPanel';
import { WarBaoKuPanel } from './stops/WarBaoKuPanel';
import { WarLogPanel } from './stops/WarLogPanel';
import { WarMarketPanel } from './stops/WarMarketPanel';
import { BossTownPanel } from './towns/BossTownPanel';
import { CommonTownPanel } from './towns/CommonTownPanel';
import { ProblemTownPanel } from './towns/ProblemTownPanel';
import { WarRewardPanel } from './WarRewardPanel';
import { WorldWarPanel } from './WorldWarPanel';

const map = () => opened(WorldWarPanel.instance, () => Msg.CG_WORLDWAR_QUERY());

/** Over the map, as the answer to what was asked. */
const over = (panel: Panel, ask: () => void) => async () => {
  // The order matters: the answer for a town opens nothing while the map is away.
  await map();
  await opened(panel, ask);
};
/**
 * In the week that begin() sets up for a known player, 4 is claimed, 11 is taken but unclaimed,
 * and 18 was taken last week.
 */
const town = (panel: Panel, id: number) => over(panel, () => Msg.CG_WORLDWAR_BUILD_QUERY(id));
const rewards = (tab: number) => over(WarRewardPanel.instance, () => WarRewardPanel.instance.show(tab));

// The towns by their places in the plan of the map.
export default {
  WorldWarPanel: map,
  CommonTownPanel: town(CommonTownPanel.instance, 19),
  'CommonTownPanel:taken': town(CommonTownPanel.instance, 4),
  'CommonTownPanel:ready': town(CommonTownPanel.instance, 11),
  'CommonTownPanel:sweep': town(CommonTownPanel.instance, 18),
  'CommonTownPanel:master': town(CommonTownPanel.instance, 20),
  BossTownPanel: town(BossTownPanel.instance, 33),
  ProblemTownPanel: town(ProblemTownPanel.instance, 12),
  ProblemPanel: over(ProblemPanel.instance, () => Msg.CG_WORLDWAR_QUESTION_QUERY(12)),
  WarBaoKuPanel: town(WarBaoKuPanel.instance, 8),
  WarMarketPanel: town(WarMarketPanel.instance, 10),
  WarLogPanel: over(WarLogPanel.instance, () => Msg.CG_WORLDWAR_LOGS()),
  WarRewardPanel: rewards(0),
  'WarRewardPanel:captures': rewards(1),
  'WarRewardPanel:ranks': rewards(2),
};
