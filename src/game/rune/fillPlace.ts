import { LangManager } from '../../core';
import { Msg } from '../../net';
import { CenterBroadcast, type DataHero } from '../../ui';
import { runePlaces } from '../hero/gear/HeroGear';
import { FuWenListPanel } from './FuWenListPanel';

/** A tap on an empty place of a hero, 0 or 1: it is unlocked first, and then filled out of the bag. */
export function fillPlace(hero: DataHero, place: number, lockFuwen: readonly number[]): void {
  const [isMet, why] = runePlaces[place];
  if (!isMet(hero)) CenterBroadcast.show(LangManager.getLang(why));
  else if (!lockFuwen[place]) Msg.CG_FUWEN_UNLOCK_GRID(place + 1, hero.id, hero.index);
  else FuWenListPanel.instance.show(hero.id, hero.index, place + 1);
}
