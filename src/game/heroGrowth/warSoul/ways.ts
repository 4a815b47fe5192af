import { Msg } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { HeroWuHunPanel } from './HeroWuHunPanel';
import { WarSoul } from './WarSoul';
import { WuHunJinJieSuccess } from './WuHunJinJieSuccess';
import { WuHunLockPanel } from './WuHunLockPanel';
import { WuHunTip } from './WuHunTip';

const heroes = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);

/** The tab of one of the strongest heroes: the first two have woken theirs. */
const tab = (place: number) => async () => {
  const all = heroes();
  HeroMainPanel.instance.show(all[place], all, HeroMainPanel.instance.WUHUN);
  await opened(HeroWuHunPanel.instance, () => {});
  while (!WarSoul.isCurrent) await new Promise(done => setTimeout(done));
};

export default {
  HeroWuHunPanel: tab(0),
  'HeroWuHunPanel:locked': async () => {
    await tab(3)();
    await opened(WuHunLockPanel.instance, () => {});
    WuHunLockPanel.instance.close();
  },
  WuHunLockPanel: tab(2),
  WuHunLvUpPanel: async () => {
    await tab(0)();
    Msg.CG_WUHUN_LV_QUERY(WarSoul.heroIndex);
  },
  WuHunTip: async () => {
    await tab(0)();
    WuHunTip.instance.show(WarSoul.name, WarSoul.kind, WarSoul.nodes[4]);
  },
  WuHunJinJieSuccess: async () => {
    await tab(0)();
    WuHunJinJieSuccess.instance.show(WarSoul.nodes[4]);
  },
};
