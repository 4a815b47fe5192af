/*
 * Maps panel names to async functions that open them. Three entries first await the shared dungeon
 * opener, which sends the line-up and then opens DiLaoPanel, because their next step shows a box
 * over that panel or clicks one of its controls.
 */
import { CombatDefine } from '../../core';
import { Msg } from '../../net';
import { opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { DiLaoPanel } from './DiLaoPanel';
import { DiLaoTeamPanel } from './DiLaoTeamPanel';
import { DilaoBoxPanel } from './DilaoBoxPanel';
import './DilaoHandler';

/** With a team, if there was none yet. */
const dungeon = async (): Promise<void> => {
  // At most five heroes go; indexes 3, 7 and 12 are sent as "3|7|12".
  const team = HeroData.getTeamHeros().slice(0, 5);
  Msg.CG_COMBAT_POS_UPDATE(CombatDefine.COMBAT_TYPE6, team.map(({ index }) => index).join('|'), 1, '');
  await opened(DiLaoPanel.instance, () => {});
};

export default {
  DiLaoTeamPanel: () => opened(DiLaoTeamPanel.instance),
  DiLaoPanel: dungeon,
  DilaoBoxPanel: async () => {
    await dungeon();
    DilaoBoxPanel.instance.show();
    await opened(DilaoBoxPanel.instance);
  },
  DilaoMonsterPrePanel: async () => {
    await dungeon();
    DiLaoPanel.instance.ui.btnDetail.click();
  },
  DilaoTipPanel: async () => {
    await dungeon();
    DiLaoPanel.instance.ui.hpItem1.click();
  },
};
