/*
 * Gives, under the name of each panel, a way to bring it up with real data. The ways build on each
 * other: `tab` opens the main panel for a hero, `level` goes on from there, and the tip and the
 * panel of success start from `level`.
 */
import { opened } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { WarSoul } from './WarSoul';
import { WuHunJinJieSuccess } from './WuHunJinJieSuccess';
import { WuHunLockPanel } from './WuHunLockPanel';
import { WuHunLvUpPanel } from './WuHunLvUpPanel';
import { WuHunTip } from './WuHunTip';

const main = HeroMainPanel.instance;
const heroes = () => HeroData.getActiveHeros().sort((a, b) => b.zhandouli - a.zhandouli);

/** The tab of one of the strongest heroes: the first two have woken theirs. */
const tab = (place: number) => () => {
  main.show(heroes()[place], heroes(), main.WUHUN);
  return opened(main, () => {});
};

const level = async () => {
  await tab(0)();
  await opened(WuHunLvUpPanel.instance, () => WuHunLvUpPanel.instance.ask(main.herIndex));
};

export default {
  HeroWuHunPanel: tab(0),
  'HeroWuHunPanel:locked': async () => {
    // The fourth hero's soul still sleeps, so the overlay comes up by itself. Closing it leaves
    // the locked tab.
    await tab(3)();
    await opened(WuHunLockPanel.instance, () => {});
    WuHunLockPanel.instance.close();
  },
  WuHunLockPanel: tab(2),
  WuHunLvUpPanel: level,
  WuHunTip: async () => {
    // Goes first, so that `WarSoul` is read after the hero's tab has opened.
    await level();
    WuHunTip.instance.show(WarSoul.name, WarSoul.kind, WarSoul.nodes[4]);
  },
  WuHunJinJieSuccess: async () => {
    await level();
    WuHunLvUpPanel.instance.close();
    WuHunJinJieSuccess.instance.show(WarSoul.nodes[4]);
  },
};
