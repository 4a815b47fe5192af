/*
 * Draws a count of stars either as five small places or as one large sign with a number. setCount
 * first clears what the last call left, then splits the count into a tier of five and a rest, and
 * picks the form by size. Pictures and effect are kept in fields so that clear can remove them,
 * while the number label is made once and then just hidden. setSpace has to come before setCount,
 * since it moves no star already placed.
 */
import { type Magic, Utils } from '../../core';
import { type Label, type Picture, registerNode, Sprite } from '../../engine';
import { INK } from '../grids/inks';
import { addLabel } from './labels';
import { addStar, removeStars } from './starPictures';

const SLOT = 26;
/** From here on there is one large star, with a number. */
const LARGE = 30;
const MOST = 60;
const shining: Record<number, string> = { 10: 'huangxing', 11: 'hongxing', 12: 'caixing' };

/** The stars of a hero. Five stars of one colour make room for the first of the next. */
export class HeroStars extends Sprite {
  private space = 0;
  private readonly nowStars: Picture[] = [];
  private nowAni: Magic | null = null;
  private starCount: Label | null = null;

  /** Added to the distance between two stars. */
  setSpace(space: number): void {
    this.space = space;
  }

  setCount(stars: number, scale = 1): void {
    this.clear();
    this.scaleX = this.scaleY = scale;
    // Both count from 1: 7 stars are tier 2 with 2 in it, and 10 are tier 2 with 5, not tier 3
    // with none.
    const tier = Math.ceil(stars / 5);
    const inTier = ((stars - 1) % 5) + 1;
    if (stars <= LARGE) {
      // The tier below fills all five places, then the own tier takes the first ones: 7 stars lay
      // five of picture 1, then two of picture 2. With 0 stars only five of picture 0 remain.
      for (let i = 0; i < 5; i++) this.add(Math.max(tier - 1, 0), i);
      for (let i = 0; stars > 0 && i < inTier; i++) this.add(tier, i);
    } else if (stars <= MOST) {
      // Counts from 31 to 60 are tiers 7 to 12, and those from 46 on have an effect instead of a
      // picture: 48 is tier 10 with a 3 written on it. Above 60 nothing is drawn.
      if (shining[tier]) this.nowAni = Utils.playMagic(this, 68, 60, 'grid/xingxing', shining[tier], true);
      else this.nowStars.push(addStar(this, pictureOf(tier), 13, -20));
      this.starCount ??= this.makeCount();
      this.starCount.visible = true;
      this.starCount.text = inTier;
    }
  }

  clear(): void {
    removeStars(this.nowStars);
    this.nowAni?.dispose();
    this.nowAni = null;
    if (this.starCount) this.starCount.visible = false;
  }

  private add(tier: number, place: number): void {
    // With a space of 8 the stars start at x -5, 29, 63, 97 and 131.
    this.nowStars.push(addStar(this, pictureOf(tier), place * (SLOT + this.space) - 5, -5));
  }

  private makeCount(): Label {
    const place = { name: 'starCount', x: 53, y: -6, width: 30, zOrder: 100 };
    return addLabel(this, { ...place, fontSize: 30, color: '#faf2e7', stroke: 5, strokeColor: INK, align: 'center' });
  }
}

const pictureOf = (tier: number) => `res/image/com/grid/cm_star_${tier}.png`;

registerNode('HeroStars', HeroStars);

declare global {
  interface SceneClasses {
    HeroStars: HeroStars;
  }
}
