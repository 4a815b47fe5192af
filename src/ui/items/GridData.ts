import { pool } from '../../engine';

/** What a bare item record gives; the other kinds have fields of their own beside these. */
const itemFields = [
  ...(['id', 'cnt', 'useMax', 'mainType', 'subType', 'order', 'icon', 'name', 'desc1', 'desc2'] as const),
  ...(['panelID', 'price', 'rare', 'opflag', 'isHeroZX', 'help'] as const),
];

type Kind = (new () => GridData) & { sign: string };

const blanks = new Map<Kind, GridData>();

/** What a cell, a row or a tip shows: whatever the record behind it is, it answers the same questions. */
export class GridData {
  /** Of the pool that the kind has. */
  static readonly sign: string = '';

  /** The record that it was filled from. */
  source: any = null;
  id = 0;
  cnt = 0;
  /** The most pieces that one use takes. */
  useMax = 0;
  mainType = 0;
  subType = 0;
  order = 0;
  /** 0 shows no picture. */
  icon = 0;
  name = '';
  desc1 = '';
  desc2 = '';
  /** The screen that using it opens. */
  panelID = 0;
  /** 0 is not for sale. */
  price = 0;
  rare = 0;
  /** One bit for each operation that is allowed. */
  opflag = 0;
  isHeroZX = 0;
  help = 0;
  camp = 0;
  /** The effect that plays around the picture; 0 for none. */
  iconEffect = 0;

  /** An empty object from the pool. It belongs to the caller, and nobody else may dispose of it. */
  static getInstance<T extends GridData>(this: (new () => T) & { sign: string }): T {
    return pool.take(this.sign, () => new this());
  }

  setData(record: object): void {
    this.source = record;
    this.take(record, itemFields);
  }

  /** Copies fields of a record. Those that it lacks are empty again. */
  protected take<F extends string & keyof this>(record: object, fields: readonly F[]): void {
    const blank = this.blank();
    for (const field of fields) this[field] = (record as this)[field] ?? blank[field];
  }

  /** Address of the picture; empty for none, as those of the marks. */
  getIconUrl(): string {
    return this.icon === 0 ? '' : `res/image/com/equipment/${this.icon}.png`;
  }

  /** The quality grade. */
  getColor(): number {
    return this.rare;
  }

  getLock(): boolean {
    return false;
  }

  /** The mark at the upper left. */
  getImage1(): string {
    return '';
  }

  /** The mark at the upper right. */
  getImage2(): string {
    return '';
  }

  /** -1 for none. */
  getCamp(): number {
    return -1;
  }

  getStars(): number {
    return 0;
  }

  /** Stars one below the other. */
  getVStars(): number {
    return 0;
  }

  /** What a cell writes for the level; empty for none. */
  getLevelText(): string {
    return '';
  }

  getExp(): number {
    return 0;
  }

  /** 0 where there is no progress to show. */
  getExpMax(): number {
    return 0;
  }

  /** Gives it back to be filled anew: no cell may be showing it any more. */
  dispose(): void {
    Object.assign(this, this.blank());
    const { sign } = this.constructor as Kind;
    if (sign) pool.give(sign, this);
  }

  private blank(): this {
    const kind = this.constructor as Kind;
    let blank = blanks.get(kind);
    if (blank === undefined) blanks.set(kind, (blank = new kind()));
    return blank as this;
  }
}
