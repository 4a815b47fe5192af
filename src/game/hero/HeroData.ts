import { GameEvent, GameEventManager, Utils } from '../../core';
import { type CombatPosQueryData, type HeroDynamic, HeroSimple, type HeroStatic, Msg } from '../../net';
import { DataHero, GridLogic, weightPicture } from '../../ui';
import { features } from '../features';

/** What the server tells of one hero on request. */
interface HeroStaticDic {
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

/** The player's heroes, kept as the server tells, and the one that is being looked at. */
export class HeroData {
  /** By bag index, which is also their order. What leaves is emptied, and never filled anew: screens may still be showing it. */
  static datas: Record<number, DataHero> = {};
  /** By hero id. */
  static readonly heroStaticDic = new Map<number, HeroStaticDic>();

  static curData: DataHero | null = null;
  static curDynamicData: HeroDynamic | null = null;
  static curDynamicIndex = 0;
  static curStaticData: HeroStaticDic | null = null;

  /** The answer of `getActiveHeros` and `getActiveHerosInHeroBag`, until the next one: whoever keeps it takes a copy. */
  static readonly list: DataHero[] = [];
  /** By bag index: these come first in the bag. */
  static fightList: Record<number, HeroDot> = {};
  /** By the type of the team: who stands where, by his body. */
  static readonly fightTeamResDic: Record<number, string[]> = {};

  // Line-ups, by bag index, which others write.
  static defendHero: number[] = [];
  static junZhuDefendHero: number[][] = [[], [], []];
  static teamJJCHero: number[] = [];
  static fogBattleHero: HeroSimple[] = [];
  static benchHeros: HeroSimple[] = [];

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
    const pair = HeroData.heroStaticDic.get(staticData.id) ?? ({} as HeroStaticDic);
    HeroData.heroStaticDic.set(staticData.id, Object.assign(pair, { staticData, dynamicData }));
    HeroData.curStaticData = pair;
  }

  static GC_HERO_BAG_DYNAMIC(index: number, data: HeroDynamic): void {
    HeroData.curData = HeroData.getGridDataByIndex(index);
    HeroData.curDynamicData = data;
    HeroData.curDynamicIndex = index;
  }

  static GC_HERO_JUEXING_DO(id: number, index: number, data: HeroDynamic): void {
    HeroData.GC_HERO_BAG_DYNAMIC(index, data);
    HeroData.curStaticData = HeroData.getHeroStaticDicDataById(id);
    if (!HeroData.curStaticData) Msg.CG_HERO_BAG_STATIC(id);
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
    const heroes = HeroData.those(hero => isOwned(hero) && (ignoreGongMing || hero.isGongMing === 0));
    return HeroData.share(heroes.sort(HeroData.sortHeros));
  }

  static getTeamHeros(): DataHero[] {
    return HeroData.those(hero => isOwned(hero) && hero.isPuppet === 0).sort(HeroData.sortHeros);
  }

  static getActiveHerosInHeroBag(ignoreGongMing = true): DataHero[] {
    const heroes = HeroData.those(hero => ignoreGongMing || hero.isGongMing === 0);
    return HeroData.share(heroes.sort(HeroData.sortHerosInHeroBag));
  }

  static getFogBattleHeros(): DataHero[] {
    return [...HeroData.fogBattleHero, ...HeroData.benchHeros].map(hero => GridLogic.create(hero) as DataHero);
  }

  private static those(choose: (hero: DataHero) => boolean): DataHero[] {
    return Object.values(HeroData.datas).filter(choose);
  }

  private static share(heroes: DataHero[]): DataHero[] {
    HeroData.list.splice(0, Infinity, ...heroes);
    return HeroData.list;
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

features.HeroData = HeroData;
