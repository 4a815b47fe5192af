/*
 * Fills a card from a row of the hero table and turns it over; after showHero or hideHero exactly
 * one of its two faces is visible.
 */
import { MySoundManager } from '../../core';
import { Ease, registerNode, Tween, view } from '../../engine';
import { Widget } from '../../ui';
import { GameUtils } from './GameUtils';
import { showStars } from './HeroItem';

const STAR = 38;

/** A card with a hero on it, which may lie face down. */
export class HeroCardItem extends view('MiniGame/hangUpGame/item/HeroCardItem', Widget) {
  setData(row: Record<string, string>): void {
    const { bigHeroArr, eleArr } = GameUtils.getInstance();
    // Rows count pictures from 1, so icon 3 takes bigHeroArr[2].
    this.heroIcon.skin = bigHeroArr[Number(row.icon) - 1];
    this.eleIcon.skin = eleArr[Number(row.elc) - 1];
    this.heroName.text = row.name;
    showStars(this.starList, Number(row.star), STAR);
  }

  showHero(): void {
    this.cardBox.visible = true;
    // HomeControl reads this flag to tell whether the card still lies face down.
    this.cardNull.visible = false;
    MySoundManager.playUISound('page');
    Tween.from(this.cardBox, { scaleX: 0 }, 200, Ease.backOut);
  }

  hideHero(): void {
    this.cardBox.visible = false;
    this.cardNull.visible = true;
  }
}

registerNode('MiniGame/hangUpGame/item/HeroCardItem', HeroCardItem);

declare global {
  interface SceneClasses {
    'MiniGame/hangUpGame/item/HeroCardItem': HeroCardItem;
  }
}
