/*
 * Maps names of screens to functions that open them in a given state: the skin panel on one tab,
 * the hero screen on its skin tab for a fixed hero, or the detail dialog filled with sample data.
 * The two helpers build async functions that finish only after the panel has opened.
 */
import { SkinBagNet, SkinNet } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../HeroData';
import { HeroMainPanel } from '../HeroMainPanel';
import { SkinDetailDialog } from './SkinDetailDialog';
import { SkinPanel } from './SkinPanel';

/**
 * The tab is chosen last, after the awaited opening, so it is set on a panel that is up.
 */
const tab = (index: number) => async () => {
  SkinPanel.instance.open();
  await opened(SkinPanel.instance);
  SkinPanel.instance.ui.tabMain.selectedIndex = index;
};

const hero = (id: number) => async () => {
  const heroes = HeroData.getActiveHerosInHeroBag();
  const { instance } = HeroMainPanel;
  instance.show(heroes.find(each => each.id === id)!, heroes, instance.SKIN);
  await opened(instance);
};

export default {
  'SkinPanel:fragments': tab(1),
  'SkinPanel:book': tab(2),
  HeroSkinPanel: hero(405010),
  'HeroSkinPanel:none': hero(405011),
  SkinDetailDialog: () => {
    const attrs = [101, 103].map(key => ({ key, value: 2400 }));
    const data = Object.assign(new SkinNet(), {
      name: '赤焰战铠',
      heroName: '铁无衣',
      desc: '以熔岩淬火的重铠，行处如烈日临城。',
      body: 455010,
      quality: 4,
      attrs,
    });
    SkinDetailDialog.instance.show(Object.assign(new SkinBagNet(), { ind: 1, isOn: 1, data }));
  },
};
