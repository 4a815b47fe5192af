/*
 * Turns bag items of each sort, and spirits, into display data for cells. Each `setData` lets the
 * base copy the common fields, then adds those of the part that makes the item special, such as
 * `equip[0]` or `fuwen[0]`. That part must exist; `GridLogic` picks these kinds only when its list
 * is not empty. The getters then answer from the filled fields.
 */
import { ItemDefine } from '../../core';
import type { Attr, Equip, FuWen, FuwenSkillInfo, ItemData, QilingData, SuiPian, SuitNet, YupeiNet } from '../../net';
import { GridData } from './GridData';
import { gradeOfStars } from './stars';

export class DataItem extends GridData {
  static override readonly sign = 'DataItem';

  override setData(item: ItemData): void {
    super.setData(item);
    // Not among the fields that the base copies, so each kind here sets it itself.
    this.iconEffect = item.iconEffect;
  }
}

export class DataEquip extends GridData {
  static override readonly sign = 'DataEquip';

  level = 0;
  exp = 0;
  suit: SuitNet[] = [];
  /** The troop type that it suits; 0 for any. */
  job = 0;
  attr: Attr[] = [];
  jobAttr: Attr[] = [];
  campAttr: Attr[] = [];
  args: number[] = [];
  /** The place on a hero where it is worn. */
  pos = 0;

  override setData(item: ItemData): void {
    super.setData(item);
    const equip: Equip = item.equip[0];
    this.take(equip, ['level', 'exp', 'suit', 'job', 'attr', 'jobAttr', 'camp', 'campAttr', 'args']);
    this.iconEffect = item.iconEffect;
    // The sub type of equipment is its place; `BagData.getEquipsByPos` compares with this.
    this.pos = item.subType;
  }

  override getImage2(): string {
    return jobMark(this.job);
  }

  override getVStars(): number {
    // The level shows as stars too: level 4 gives four, one below the other.
    return this.level;
  }

  override getLevelText(): string {
    return String(this.level || '');
  }
}

/** A fragment: enough of them make the whole. */
export class DataSuiPian extends GridData {
  static override readonly sign = 'DataSuiPian';

  star = 0;
  fullcnt = 0;

  override setData(item: ItemData): void {
    super.setData(item);
    const part: SuiPian = item.suipian[0];
    this.take(part, ['star', 'fullcnt']);
    this.iconEffect = item.iconEffect;
    // The part's `job` is kept as `camp`. The upper left mark, `getCamp` and the bag order all
    // read it from there.
    this.camp = part.job;
  }

  override getIconUrl(): string {
    const isShown = this.opflag & (1 << ItemDefine.ITEM_OP_DETAIL);
    // With the detail bit set there is an address even for icon 0, where the base would give none.
    return isShown ? `res/image/com/equipment/${this.icon}.png` : super.getIconUrl();
  }

  override getColor(): number {
    // A fragment with 7 stars has grade 5 whatever its `rare`; without stars `rare` counts.
    return this.star === 0 ? this.rare : gradeOfStars(this.star);
  }

  override getImage1(): string {
    return jobMark(this.camp);
  }

  override getImage2(): string {
    const isHero = this.mainType === ItemDefine.MAINTYPE_ITEM && this.subType === ItemDefine.ITEM_SUBTYPE_SUIPIAN_HERO;
    return isHero ? 'res/image/com/grid/image_suipian.png' : '';
  }

  override getCamp(): number {
    return this.camp || -1;
  }

  override getStars(): number {
    return this.star;
  }

  override getExp(): number {
    // Progress is pieces held out of pieces needed, such as 20 of 50.
    return this.cnt;
  }

  override getExpMax(): number {
    return this.fullcnt;
  }
}

/** A rune. */
export class DataFuwen extends GridData {
  static override readonly sign = 'DataFuwen';

  /** Its number in the rune bag; 0 for one that does not lie there. */
  index = 0;
  fenjieGet = 0;
  attrs: Attr[] = [];
  skills: FuwenSkillInfo[] = [];
  lv = 0;
  zhandouli = '0';

  override setData(item: ItemData): void {
    super.setData(item);
    const rune: FuWen = item.fuwen[0];
    // `FuwenData` files a rune under this `index`, so it must be filled before the rune is put
    // there.
    this.take(rune, ['index', 'fenjieGet', 'attrs', 'skills', 'lv']);
    this.iconEffect = item.iconEffect;
    // Named differently in the record, so `take` cannot copy it.
    this.zhandouli = rune.zhanli;
  }
}

/** An ornament. */
export class DataYuPei extends GridData {
  static override readonly sign = 'DataYuPei';

  lv = 0;
  index = 0;
  attrs: Attr[] = [];
  job = 0;
  jobAttrs: Attr[] = [];
  yupeiType = 0;

  override setData(item: ItemData): void {
    super.setData(item);
    const ornament: YupeiNet = item.yupei[0];
    this.take(ornament, ['lv', 'attrs', 'job', 'jobAttrs', 'yupeiType']);
    // The record calls it `yupeiIdx`, hence the separate line.
    this.index = ornament.yupeiIdx;
  }

  override getLevelText(): string {
    return this.lv ? `+${this.lv}` : '';
  }
}

/** A spirit. */
export class DataQiling extends GridData {
  static override readonly sign = 'DataQiling';

  override setData(spirit: QilingData): void {
    super.setData(spirit);
    // Must follow `super.setData`, which would overwrite it with the record's value or 0.
    this.mainType = ItemDefine.MAINTYPE_QILING;
    this.iconEffect = spirit.iconEffect;
  }
}

/** The mark of a troop type. */
export function jobMark(job: number): string {
  return job === 0 ? '' : `res/image/com/grid/icon_job${job}.png`;
}
