import { Hero } from '../../../core';
import { Msg } from '../../../net';
import { opened } from '../../../ui';
import { HeroData } from '../HeroData';
import { HeroShareTipPanel } from '../share/HeroShareTipPanel';

export default {
  HeroCommentPanel: async () => {
    const { index } = HeroData.getActiveHerosInHeroBag()[0];
    await opened(HeroShareTipPanel.instance, () => Msg.CG_HERO_SHARE_DATA(0, Hero.uuid, index));
    HeroShareTipPanel.instance.onCommen();
  },
};
