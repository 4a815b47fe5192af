/*
 * Shows a stack of one hero with its pictures, stars and number, and lays out the star rows of
 * HeroCardItem as well.
 */
import { type List, registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import type { HeroStack } from './GameData';
import { GameUtils } from './GameUtils';

const STAR = 19;

/** A hero that the player has, or an empty place for one. */
export class HeroItem extends view('MiniGame/hangUpGame/item/HeroItem', Widget) {
  setHeroData({ id, num }: HeroStack): void {
    const { heroIcon, eleIcon, starList, heroNum } = this;
    const utils = GameUtils.getInstance();
    const row = num > 0 ? utils.getXmlById('heroDJT', id) : null;
    // Set both ways, so that a place which was empty can show a hero later. A num of 0 or an id
    // missing from heroDJT hides all four.
    for (const node of [heroIcon, eleIcon, starList, heroNum]) node.visible = row !== null;
    if (!row) return;
    heroIcon.skin = utils.heroArr[Number(row.icon) - 1];
    eleIcon.skin = utils.eleArr[Number(row.elc) - 1];
    heroNum.text = String(num);
    showStars(starList, Number(row.star), STAR);
  }
}

/** Centred, each `width` wide. */
export function showStars(list: List, count: number, width: number): void {
  // Three stars of 19 make a row of 57.
  list.width = count * width;
  list.centerX = 0;
  // Only the length counts here: one entry for each star.
  list.array = Array(count).fill(null);
}

registerNode('MiniGame/hangUpGame/item/HeroItem', HeroItem);

declare global {
  interface SceneClasses {
    'MiniGame/hangUpGame/item/HeroItem': HeroItem;
  }
}
