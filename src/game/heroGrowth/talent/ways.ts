import { Msg } from '../../../net';
import { HeroData } from '../../hero/HeroData';
import { HeroTalentPanel } from './HeroTalentPanel';

const best = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli)[0].index;

export default {
  HeroTalentPanel: () => HeroTalentPanel.instance.show(best()),
  HeroTalentUnlock: () => Msg.CG_TIANFU_LOCK_QUERY(best(), 3),
  HeroTalentPrevive: () => Msg.CG_TIANFU_PREVIEW(best(), 1, 1),
  HeroTalentActive: () => Msg.CG_TIANFU_ON_QUERY(best(), 2, 1),
  HeroTalentUpPanel: () => Msg.CG_TIANFU_UP_QUERY(best(), 1, 1),
};
