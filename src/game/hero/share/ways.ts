/*
 * Gives for each name a function that brings the panel up: the dialog directly, the card by asking
 * the server for it.
 */
import { Hero } from '../../../core';
import { Msg } from '../../../net';
import { HeroData } from '../HeroData';
import { HeroSharePanel } from './HeroSharePanel';

/**
 * Takes the first hero of the bag's list, so there must be at least one.
 */
const best = () => HeroData.getActiveHerosInHeroBag()[0].index;

export default {
  HeroSharePanel: () => HeroSharePanel.instance.show(best()),
  HeroShareTipPanel: () => Msg.CG_HERO_SHARE_DATA(0, Hero.uuid, best()),
  'HeroShareTipPanel:rival': () => Msg.CG_HERO_SHARE_DATA(1, 'rival-3', 2),
};
