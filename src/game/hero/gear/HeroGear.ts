import { ItemDefine } from '../../../core';
import type { FuwenMsg, ItemData, QilingEquipNet, SHENBING_BASE_INFO } from '../../../net';
import { BagData, type DataEquip, type DataHero } from '../../../ui';
import { HeroData } from '../HeroData';

const { EQUIP_SUBTYPE_SHUIJIN } = ItemDefine;

/** The pieces that are put on and taken off all at once; the crystal has its own ways. */
export const gearSlots = [1, 2, 3, 4, 6];

/** What opens a hero's two places for runes, and what he is told before. */
export const runePlaces: readonly (readonly [isMet: (hero: Pick<DataHero, 'lv' | 'star'>) => boolean, why: string])[] = [
  [({ lv }) => lv >= 100, '武将达到100级解锁兵符'],
  [({ star }) => star >= 7, '武将达到7星解锁兵符'],
];

/** `pos` is -1 while nothing lies there. */
export type RuneSlot = Omit<FuwenMsg, 'fuwen'> & { fuwen: ItemData | null };

const noRune = (): RuneSlot => ({ pos: -1, fuwen: null });

/** What the hero on the hero screen carries, as the server tells. */
export class HeroGear {
  /** Whose it is, by his place in the bag. */
  static index = -1;
  /** By slot, from 1 on: weapon, armour, shoes, trinket, crystal and artifact. */
  static equipList: (ItemData | null)[] = [];
  /** Of the first four slots. */
  static strengthenLvs: number[] = [];
  static fuwens: [RuneSlot, RuneSlot] = [noRune(), noRune()];
  /** By rune slot; 0 while it is locked. */
  static lockFuwen: number[] = [];
  /** Spirits, by the slot of their piece. */
  static qilingMap: Record<number, QilingEquipNet | undefined> = {};
  static shenBing: SHENBING_BASE_INFO[] = [];
  static shenbingRed = 0;

  /** The current hero, as soon as it is his gear that is seen. */
  static get wearer(): DataHero | null {
    const { curData: hero } = HeroData;
    return hero?.index === HeroGear.index ? hero : null;
  }

  static GC_HERO_EQUIP_QUERY(
    index: number,
    equips: ItemData[],
    fuwens: FuwenMsg[],
    fuwenGrid: number[],
    strengthenLvs: number[],
    qilings: QilingEquipNet[],
  ): void {
    HeroGear.index = index;
    HeroGear.equipList = [];
    for (const equip of equips) HeroGear.equipList[equip.subType] = equip;
    HeroGear.strengthenLvs = strengthenLvs;
    HeroGear.fuwens = [noRune(), noRune()];
    for (const rune of fuwens) HeroGear.fuwens[rune.pos - 1] = rune;
    HeroGear.lockFuwen = fuwenGrid;
    HeroGear.qilingMap = Object.fromEntries(qilings.map(spirits => [spirits.subType, spirits]));
  }

  static putOn(equip: ItemData, strengthenLv: number, [spirits]: readonly QilingEquipNet[]): void {
    HeroGear.equipList[equip.subType] = equip;
    HeroGear.strengthenLvs[equip.subType - 1] = strengthenLv;
    HeroGear.qilingMap[equip.subType] = spirits;
  }

  static putOffEquip(slot: number): void {
    HeroGear.equipList[slot] = null;
  }

  /** Without a rune the slot is empty. */
  static setRune(pos: number, fuwen: ItemData | null): void {
    HeroGear.fuwens[pos - 1] = fuwen ? { pos, fuwen } : noRune();
  }

  static strengthenOf(slot: number): number {
    return slot < EQUIP_SUBTYPE_SHUIJIN ? (HeroGear.strengthenLvs[slot - 1] ?? 0) : 0;
  }

  /** The piece of the bag that would do more for the hero than what he wears there. */
  static checkBestEquip(slot: number): DataEquip | null {
    return HeroData.curData && bestEquip(HeroData.curData, slot, HeroGear.equipList[slot]);
  }

  /** How many pieces of the same suit he wears, this one included. */
  static suitCount(piece: ItemData): number {
    const suit = suitOf(piece);
    return suit === undefined ? 0 : HeroGear.equipList.filter(worn => worn && suitOf(worn) === suit).length;
  }
}

const suitOf = ({ equip: [details] }: ItemData) => details?.suit[0]?.id;

type Piece = Pick<DataEquip, 'rare' | 'level' | 'camp' | 'job'>;
type Wearer = Pick<DataHero, 'camp' | 'job'>;

/** Below 0 when the first piece suits the hero better: by rarity, level, his camp and his troop type. */
function compareGear(hero: Wearer, a: Piece, b: Piece): number {
  const suits = (piece: Piece, by: 'camp' | 'job') => Number(piece[by] === hero[by]);
  return b.rare - a.rare || b.level - a.level || suits(b, 'camp') - suits(a, 'camp') || suits(b, 'job') - suits(a, 'job');
}

/** The best piece of the bag for a slot, unless the worn one is as good. */
export function bestEquip(hero: Wearer, slot: number, worn?: ItemData | null): DataEquip | null {
  const [best] = BagData.getEquipsByPos(slot).sort((a, b) => compareGear(hero, a, b));
  if (!best) return null;
  return worn && compareGear(hero, best, { ...worn.equip[0], rare: worn.rare }) >= 0 ? null : best;
}
