/*
 * Turns pet and divine weapon records into display data for cells. Each `setData` first has
 * `takeCompanion` fill the fields that both kinds share, then takes its own, and the getters of
 * the shared base answer from what was filled. A field that the record lacks falls back to the
 * blank value.
 */
import { Utils } from '../../core';
import { type Attr, type HeroSimple, ItemData, type PET_BASE_INFO, type SHENBING_BASE_INFO, SkillNet } from '../../net';
import { GridData } from './GridData';
import { starsOfTier } from './stars';

/** Pets and divine weapons: each there is once, shown by its head picture in the grade of the item that wakes it. */
abstract class Companion extends GridData {
  /**
   * NaN stands for no count. No `take` here lists `cnt`, so it stays.
   */
  override cnt = Number.NaN;
  status = 0;
  lv = 0;
  star = 0;
  body = 0;
  head = 0;
  zhandouli = 0;
  attrs: Attr[] = [];
  activeItem = new ItemData();
  redPointFlag = 0;

  protected takeCompanion(record: PET_BASE_INFO | SHENBING_BASE_INFO): void {
    this.source = record;
    this.take(record, ['status', 'name', 'lv', 'star', 'body', 'head', 'zhandouli', 'attrs', 'activeItem', 'redPointFlag']);
    // The inherited `getIconUrl` reads `icon`: head 3001 gives `com/equipment/3001`, head 0 no
    // picture.
    this.icon = record.head;
  }

  override getColor(): number {
    return this.activeItem.rare;
  }

  override getStars(): number {
    return this.star;
  }

  override getLevelText(): string {
    return String(this.lv || '');
  }
}

export class DataPet extends Companion {
  static override readonly sign = 'DataPet';

  petID = 0;
  skill = new SkillNet();
  beSkills: SkillNet[] = [];
  beSkillsFlag: number[] = [];
  endTime = 0;

  static getPetStarCnt = starsOfTier;
  static getPetStarSkin = Utils.getHeroStarSkin;

  override setData(pet: PET_BASE_INFO): void {
    this.takeCompanion(pet);
    this.take(pet, ['petID', 'skill', 'beSkills', 'beSkillsFlag', 'endTime']);
  }
}

/** A divine weapon. */
export class DataShenbing extends Companion {
  static override readonly sign = 'DataShenbing';

  shenBingID = 0;
  skill: SkillNet[] = [];
  skillStar: number[] = [];
  putOnHero: HeroSimple[] = [];
  actLv = 0;

  static getPetStarCnt = starsOfTier;

  /** One without stars has a grey one; the last tier is one for all. */
  static getPetStarSkin(stars: number): string {
    // Capped at 10, so 12 stars give the picture of tier 3 here, where a pet gets that of tier 5.
    return stars === 0 ? 'res/image/com/grid/image_xingxing0.png' : Utils.getHeroStarSkin(Math.min(stars, 10));
  }

  override setData(weapon: SHENBING_BASE_INFO): void {
    this.takeCompanion(weapon);
    // `rare` is filled here, but `getColor` still answers with the grade of `activeItem`.
    this.take(weapon, ['shenBingID', 'skill', 'skillStar', 'putOnHero', 'rare', 'actLv']);
  }
}
