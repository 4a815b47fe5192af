/*
 * Offers entries that open the talent panel or send one talent query, each for the active hero
 * with the highest zhandouli.
 */
import { Msg } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { HeroTalentPanel } from './HeroTalentPanel';

/**
 * Sorts in descending order, so of zhandouli 300 and 500 the hero with 500 gives his index.
 */
const best = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli)[0].index;

export default {
  HeroTalentPanel: async () => {
    const heroes = HeroData.getActiveHeros();
    HeroMainPanel.instance.show(heroes.find(({ index }) => index === best())!, heroes, HeroMainPanel.instance.TRAIN);
    // Waits for the main panel, so that the talent panel is shown after it.
    await opened(HeroMainPanel.instance, () => {});
    HeroTalentPanel.instance.show(best());
  },
  HeroTalentUnlock: () => Msg.CG_TIANFU_LOCK_QUERY(best(), 3),
  HeroTalentPrevive: () => Msg.CG_TIANFU_PREVIEW(best(), 1, 1),
  HeroTalentActive: () => Msg.CG_TIANFU_ON_QUERY(best(), 2, 1),
  HeroTalentUpPanel: () => Msg.CG_TIANFU_UP_QUERY(best(), 1, 1),
};
