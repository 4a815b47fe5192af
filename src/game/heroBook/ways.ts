/*
 * Opens the hero book's panels in chosen states, using the heroes in the player's bag.
 */
import { type DataHero, GridLogic, opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { HeroBookListPanel } from './HeroBookListPanel';
import { HeroBookPanel } from './HeroBookPanel';
import { HeroShareLevelRewardPanel } from './HeroShareLevelRewardPanel';

const heroes = () => HeroData.getActiveHerosInHeroBag();
/**
 * Makes new grid data from the hero's source. The index must exist, so the list below needs at
 * least four heroes.
 */
const copy = (index: number) => GridLogic.create(heroes()[index].source) as DataHero;

export default {
  HeroBookPanel: () => HeroBookPanel.instance.show(copy(0)),
  'HeroBookPanel:list': async () => {
    HeroBookPanel.instance.show(copy(3), heroes(), true);
    await opened(HeroBookPanel.instance);
    HeroBookPanel.instance.ui.tabSkills.selectedIndex = 1;
  },
  HeroBookListPanel: () => HeroBookListPanel.instance.show(),
  HeroShareLevelRewardPanel: () => {
    // Sets the level on the list panel without opening it.
    HeroBookListPanel.instance.curLv = 20;
    HeroShareLevelRewardPanel.instance.show();
  },
};
