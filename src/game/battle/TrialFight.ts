import { CombatDefine, features } from '../../core';
import { Msg } from '../../net';
import type { TabScreen } from '../features';

/** What the campaign's tab leads to until there is a campaign. */
const TrialFight: TabScreen = {
  inStage: () => false,
  open: () => Msg.CG_COMBAT_BEGIN('', CombatDefine.COMBAT_TYPE1),
};

declare global {
  interface Features {
    TrialFight: TabScreen;
  }
}

features.TrialFight = TrialFight;
