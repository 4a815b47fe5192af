/*
 * Gives two routes to the comment panel, through the same buttons a player has: from the share tip
 * of the first hero in the bag, and from the book page of the second. Each waits until the screen
 * in between is open before it goes on.
 */
import { Hero } from '../../../core';
import { Msg } from '../../../net';
import { type DataHero, GridLogic, opened } from '../../../ui';
import { features } from '../../features';
import { HeroData } from '../HeroData';
import { HeroShareTipPanel } from '../share/HeroShareTipPanel';

export default {
  HeroCommentPanel: async () => {
    const { index } = HeroData.getActiveHerosInHeroBag()[0];
    await opened(HeroShareTipPanel.instance, () => Msg.CG_HERO_SHARE_DATA(0, Hero.uuid, index));
    HeroShareTipPanel.instance.onCommen();
  },
  'HeroCommentPanel:book': async () => {
    const { HeroBookPanel: page } = features;
    const hero = GridLogic.create(HeroData.getActiveHerosInHeroBag()[1].source) as DataHero;
    await opened(page!, () => page!.show(hero));
    page!.ui.btnCommen.click();
  },
};
