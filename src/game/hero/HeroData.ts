import { GameEvent, GameEventManager, Utils } from '../../core';
import { type CombatPosQueryData, type HeroDynamic, HeroSimple, type HeroStatic, handle, listen, Msg } from '../../net';
import { DataHero, GridLogic, weightPicture } from '../../ui';
import { features } from '../features';

/** What the server tells of one hero on request. */
export interface HeroStaticDic {
  staticData: HeroStatic;
  dynamicData: HeroDynamic;
}

interface HeroDot {
  bagIndex: number;
  isDot: number;
}

/** The line-up of the campaign. */
const CAMPAIGN = 1;

const letters = ['', 'S', 'SS', 'SSS', 'A', 'B', 'C'];
const starLetters = ['', 'D', 'C', 'B', 'A'];

/**
 * The player's heroes, kept as the server tells, and the one that is being looked at. Copies of one hero share their id:
 * what happens to one of them goes by his bag index.
 */
export class HeroData {
  /** By bag index, which is also their order. Who leaves is emptied, and never filled anew: screens may still be showing him. */
  static datas: Record<number, DataHero> = {};
  /** By hero id. */
  static readonly heroStaticDic = new Map<number, HeroStaticDic>();

  private static curIndex = -1;
  static curDynamicData: HeroDynamic | null = null;
  /** Whose record that is. */
  static curDynamicIndex = 0;

  /** By bag index: these come first in the bag. */
  static fightList: Record<number, HeroDot> = {};
  /** By the type of the team: who stands where, by his body. */
  static readonly fightTeamResDic: Record<number, string[]> = {};

  /** The bodies that have a full-length portrait. */
  static readonly LHHeroID: readonly string[] = ['305011', '405010', '405011', '405035', '504007', '605011'];

  // Line-ups, by bag index, which others write.
  static defendHero: number[] = [];
  static junZhuDefendHero: number[][] = [[], [], []];
  static teamJJCHero: number[] = [];
  static fogBattleHero: HeroSimple[] = [];
  static benchHeros: HeroSimple[] = [];

  /** The hero that is being looked at. Who has left the bag is it no longer. */
  static get curData(): DataHero | null {
    return HeroData.getGridDataByIndex(HeroData.curIndex);
  }

  static set curData(hero: DataHero | null) {
    HeroData.curIndex = hero?.index ?? -1;
  }

  /** Of that hero, whoever else was asked about meanwhile. */
  static get curStaticData(): HeroStaticDic | null {
    return HeroData.curData && HeroData.getHeroStaticDicDataById(HeroData.curData.id);
  }

  static GC_HERO_BAG_LIST(list: HeroSimple[], isFirst: number): void {
    if (list.length === 0 || isFirst === 1) HeroData.datas = {};
    for (const hero of list) HeroData.datas[hero.index] = GridLogic.create(hero) as DataHero;
    GameEventManager.event(GameEvent.HERO_CHANGE);
  }

  static GC_HERO_BAG_ADD(hero: HeroSimple): void {
    const held = HeroData.datas[hero.index];
    if (held) held.setData(hero);
    else HeroData.datas[hero.index] = GridLogic.create(hero) as DataHero;
    GameEventManager.event(GameEvent.HERO_CHANGE);
  }

  static GC_HERO_BAG_DELETE(index: number): void {
    const gone = HeroData.datas[index];
    delete HeroData.datas[index];
    if (gone) Object.assign(gone, new DataHero());
    GameEventManager.event(GameEvent.HERO_CHANGE);
  }

  static GC_HERO_BAG_STATIC(staticData: HeroStatic, dynamicData: HeroDynamic): void {
    HeroData.heroStaticDic.set(staticData.id, { staticData, dynamicData });
  }

  static GC_HERO_BAG_DYNAMIC(index: number, data: HeroDynamic): void {
    HeroData.curIndex = index;
    HeroData.curDynamicData = data;
    HeroData.curDynamicIndex = index;
  }

  static GC_HERO_JUEXING_DO(id: number, index: number, data: HeroDynamic): void {
    HeroData.GC_HERO_BAG_DYNAMIC(index, data);
    if (!HeroData.getHeroStaticDicDataById(id)) Msg.CG_HERO_BAG_STATIC(id);
  }

  static GC_HERO_BAG_DOTS(list: readonly HeroDot[]): void {
    HeroData.fightList = Object.fromEntries(list.map(dot => [dot.bagIndex, dot]));
  }

  static GC_COMBAT_POS_QUERY({ teamType, combatType, list }: CombatPosQueryData): void {
    const bodies: string[] = (HeroData.fightTeamResDic[teamType] = []);
    for (const { bagIndex, pos } of list[0]?.netList ?? []) {
      const hero = HeroData.datas[bagIndex];
      if (hero && isOwned(hero)) bodies[pos] = hero.body;
    }
    if (combatType !== CAMPAIGN || list.length === 0) return;
    const leaders = list.map(team => team.netList[0]?.bagIndex);
    HeroData.fightList = Object.fromEntries(
      Object.entries(HeroData.fightList).filter(([, { bagIndex }]) => leaders.includes(bagIndex)),
    );
  }

  static updataHeroZdl(list: readonly { index: number; zhandouli: number }[]): void {
    for (const { index, zhandouli } of list) {
      const hero = HeroData.datas[index];
      if (hero) hero.zhandouli = zhandouli;
    }
  }

  static getGridDataByIndex(index: number): DataHero | null {
    return HeroData.datas[index] ?? null;
  }

  static isHasHeroInBag(index: number): boolean {
    return index in HeroData.datas;
  }

  static getHeroStaticDicDataById(id: number): HeroStaticDic | null {
    return HeroData.heroStaticDic.get(id) ?? null;
  }

  /** Of several copies the last one. */
  static getHeroDataByID(id: number): DataHero | null {
    return HeroData.those(hero => hero.id === id).at(-1) ?? null;
  }

  /** `ignoreGongMing` false leaves out those in resonance, here and below. */
  static getActiveHerosByID(id: number, ignoreGongMing = true): DataHero[] {
    return HeroData.those(hero => hero.id === id && (ignoreGongMing || hero.isGongMing === 0));
  }

  static getQWZHerosByID(id: number): DataHero[] {
    return HeroData.those(hero => hero.fatherID === id);
  }

  static getActiveHeros(ignoreGongMing = true): DataHero[] {
    return HeroData.those(hero => isOwned(hero) && (ignoreGongMing || hero.isGongMing === 0)).sort(HeroData.sortHeros);
  }

  static getTeamHeros(): DataHero[] {
    return HeroData.those(hero => isOwned(hero) && hero.isPuppet === 0).sort(HeroData.sortHeros);
  }

  static getActiveHerosInHeroBag(ignoreGongMing = true): DataHero[] {
    return HeroData.those(hero => ignoreGongMing || hero.isGongMing === 0).sort(HeroData.sortHerosInHeroBag);
  }

  /** Nobody in any line-up has this body. */
  static checkTeamRes(body: string): boolean {
    return !Object.values(HeroData.fightTeamResDic).some(bodies => bodies.includes(body));
  }

  static hasLH(body: string): boolean {
    return HeroData.LHHeroID.includes(body);
  }

  static getFogBattleHeros(): DataHero[] {
    return [...HeroData.fogBattleHero, ...HeroData.benchHeros].map(hero => GridLogic.create(hero) as DataHero);
  }

  private static those(choose: (hero: DataHero) => boolean): DataHero[] {
    return Object.values(HeroData.datas).filter(choose);
  }

  static sortHeros(a: DataHero, b: DataHero): number {
    return b.star - a.star || b.zhandouli - a.zhandouli;
  }

  static sortBookHeros = HeroData.sortHeros;

  static sortHerosInHeroBag(a: DataHero, b: DataHero): number {
    const fights = ({ index }: DataHero) => Number(index in HeroData.fightList);
    return fights(b) - fights(a) || HeroData.sortHeros(a, b) || b.id - a.id;
  }

  static GetHeroWeightLv(weight: number): string {
    return letters[weight] || 'D';
  }

  static GetHeroWeightImgPath = weightPicture;

  static GetHeroWeightImgPath2(star: number): string {
    return `res/image/com/grid/${starLetters[star] || 'S'}.png`;
  }

  static getHeroStarCnt = DataHero.getHeroStarCnt;
  static getHeroStarSkin = Utils.getHeroStarSkin;
}

const isOwned = ({ source }: DataHero) => source instanceof HeroSimple && source.uuid !== '';

declare global {
  interface Features {
    HeroData: typeof HeroData;
  }
}

features.HeroData = HeroData;

// Entered here, and not with the screens, so that the store is always the first to know.
handle('HeroHandler', {
  GC_HERO_BAG_LIST: HeroData.GC_HERO_BAG_LIST,
  GC_HERO_BAG_ADD: HeroData.GC_HERO_BAG_ADD,
  GC_HERO_BAG_DELETE: HeroData.GC_HERO_BAG_DELETE,
  GC_HERO_BAG_DOTS: HeroData.GC_HERO_BAG_DOTS,
  GC_HERO_BAG_STATIC: HeroData.GC_HERO_BAG_STATIC,
});
listen('CombatHandler', { GC_COMBAT_POS_QUERY: HeroData.GC_COMBAT_POS_QUERY });
