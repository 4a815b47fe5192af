/*
 * Turns hero and monster records into display data for cells: head picture, grade, marks, stars
 * and level. `setData` copies the record and derives further fields from it, and the getters
 * answer from those fields. Some getters also look at the class of `source`, so that camp or troop
 * type shows only for a full record of the expected class.
 */
import { Utils } from '../../core';
import { type BusinessAttr, HeroSimple, MonsterSimpleData } from '../../net';
import { GridData } from './GridData';
import { jobMark } from './itemKinds';
import { gradeOfStars, starsOfTier } from './stars';

/** Shines around heroes of ten stars and more. */
const HIGH_STARS = 10443;

export class DataHero extends GridData {
  static override readonly sign = 'DataHero';

  /** A hero is one of a kind: there is no count to show. */
  override cnt = Number.NaN;
  fatherID = 0;
  /** Its number in the hero bag. */
  index = 0;
  lv = 0;
  job = 0;
  /** The troop type, which is the job. */
  army = 0;
  zhandouli = 0;
  star = 0;
  quality = 0;
  rating = 0;
  isget = 0;
  isLock = 0;
  hp = 0;
  hpMax = 0;
  up = 0;
  gl = 0;
  body = '';
  weightLv = 0;
  voice = 0;
  bigPic = 0;
  isGongMing = 0;
  isPuppet = 0;
  buildID = 0;
  buildName = '';
  product: BusinessAttr[] = [];
  isPhy = 0;
  /** Lent by another player for a battle: line-ups say so. */
  helphero = false;

  static getHeroStarCnt = starsOfTier;
  static getHeroStarSkin = Utils.getHeroStarSkin;

  /** Takes other records of heroes as well, as far as they go. */
  override setData(hero: Partial<HeroSimple>): void {
    this.source = hero;
    // `cnt` is left out on purpose of the count: it must stay NaN. What a partial record lacks
    // goes back to blank, so nothing of an earlier hero remains.
    this.take(hero, [
      ...(['id', 'fatherID', 'index', 'icon', 'lv', 'camp', 'job', 'zhandouli', 'star', 'quality', 'rating'] as const),
      ...(['isget', 'isLock', 'hp', 'hpMax', 'up', 'gl', 'body', 'weightLv', 'voice', 'bigPic', 'isGongMing'] as const),
      ...(['name', 'isPuppet', 'buildID', 'buildName', 'product', 'isPhy'] as const),
    ]);
    this.army = this.job;
    // For heroes `rare` holds the stars; the colour comes from `rating` instead.
    this.rare = this.star;
    this.iconEffect = this.star >= 10 ? HIGH_STARS : 0;
    // No record carries this, and the object may have shown a lent hero before. Set it after
    // `setData`, never before.
    this.helphero = false;
  }

  override getIconUrl(): string {
    return `res/image/com/head/${this.icon}.png`;
  }

  override getColor(): number {
    // Rating 3 gives grade 5.
    return this.rating + 2;
  }

  override getImage1(): string {
    return this.source instanceof HeroSimple ? jobMark(this.army) : '';
  }

  override getImage2(): string {
    return campMark(this.camp);
  }

  override getCamp(): number {
    // Another class of record, or camp 0, gives -1 for none.
    return (this.source instanceof HeroSimple && this.camp) || -1;
  }

  override getStars(): number {
    return this.star;
  }

  override getLevelText(): string {
    return String(this.lv || '');
  }

  override getExp(): number {
    // The progress bar of a hero is its health, out of `hpMax`.
    return this.hp;
  }

  override getExpMax(): number {
    return this.hpMax;
  }
}

export class DataMonsterSimple extends GridData {
  static override readonly sign = 'DataMonsterSimple';

  lv = 0;
  star = 0;

  override setData(monster: MonsterSimpleData): void {
    super.setData(monster);
    this.take(monster, ['lv', 'camp', 'star']);
  }

  override getIconUrl(): string {
    return `res/image/com/head/${this.icon}.png`;
  }

  override getColor(): number {
    // The grade follows from the stars, not from `rare`: 12 stars give grade 6.
    return gradeOfStars(this.star);
  }

  override getImage1(): string {
    // Monsters have the camp at the upper left, where heroes have the troop type.
    return this.source instanceof MonsterSimpleData ? campMark(this.camp) : '';
  }

  override getCamp(): number {
    return (this.source instanceof MonsterSimpleData && this.camp) || -1;
  }

  override getStars(): number {
    return this.star;
  }

  override getLevelText(): string {
    return String(this.lv || '');
  }
}

function campMark(camp: number): string {
  return `res/image/cn/common/icon_camp_${camp}.png`;
}
