import { type Attr, features } from '../../../core';
import { pointer } from '../../../engine';
import { type CampBonus, type CombatHeroNet, type CombatPosDefend, type FormationBonus, Msg } from '../../../net';

const SLOTS = 6;
const CAMPS = 7;
const NOBODY = -1;

/** The camps of two line-ups, and what they bring. */
export class BattleData {
  /** Whose line-up the dialogs show: 0 is the player's own. */
  static type = 0;
  /** The player waits for the dialog, which needs what the server is asked for. */
  static isAwaited = false;
  /** The number of the click with which he has asked for it. */
  static click = 0;
  /** For so many heroes of one camp, and for each hero of a camp. */
  static basicsAttr: readonly FormationBonus[] | undefined;
  static expandAttr: readonly CampBonus[] | undefined;
  /** Not empty where there are seven camps. */
  static chaosAttr: readonly CampBonus[] | undefined;

  /** By place, -1 where nobody stands. */
  static camparr: number[] = [];
  static targeCamparr: number[] = [];
  /** Heroes of each camp, from camp 1 on. */
  static campNumarr: number[] = [];
  static targetCampNumarr: number[] = [];
  static atkcamp: number[] = [];
  static defcamp: number[] = [];
  static atrarr: Attr[] = [];
  static targetAttr: Attr[] = [];

  static openZhenFa(index: number): void {
    BattleData.type = index;
    BattleData.click = pointer.clicks;
    BattleData.isAwaited = !BattleData.basicsAttr && !BattleData.expandAttr;
    if (BattleData.isAwaited) Msg.CG_COMBAT_POS_ATTR_QUERY();
    else if (BattleData.chaosAttr?.length) features.ZhenFaSevenPanel?.show();
    else features.ZhenFaPanel?.show();
  }

  static GC_COMBAT_POS_TARGET_QUERY([first]: readonly CombatPosDefend[]): void {
    BattleData.targeCamparr = first ? bySlot(i => first.heros[i]?.camp) : [];
    BattleData.targetCampNumarr = countCamps(BattleData.targeCamparr);
  }

  /** Both sides of a battle. */
  static updateHeros(heros: readonly CombatHeroNet[]): void {
    const campAt = (pos: number) => heros.find(hero => hero.pos === pos)?.camp;
    BattleData.camparr = BattleData.atkcamp = bySlot(i => campAt(i + 1));
    BattleData.targeCamparr = BattleData.defcamp = bySlot(i => campAt(i + 1 + SLOTS));
    BattleData.campNumarr = countCamps(BattleData.camparr);
    BattleData.targetCampNumarr = countCamps(BattleData.targeCamparr);
  }

  /** Those whom the player draws up, by place. */
  static updateLineUp(heros: readonly ({ camp: number } | null)[]): void {
    BattleData.camparr = bySlot(i => heros[i]?.camp);
    BattleData.campNumarr = countCamps(BattleData.camparr);
  }

  static findSameCamp(camp: number, value: readonly number[] = []): number {
    return value.filter(each => each === camp).length;
  }

  static showAttr(): void {
    const { campNumarr, camparr, atrarr } = BattleData;
    BattleData.atrarr = sum(campNumarr, camparr) ?? atrarr;
  }

  static showTargetAttr(): void {
    const { targetCampNumarr, targeCamparr, targetAttr } = BattleData;
    BattleData.targetAttr = sum(targetCampNumarr, targeCamparr) ?? targetAttr;
  }
}

const bySlot = (campOf: (i: number) => number | undefined) => Array.from({ length: SLOTS }, (_, i) => campOf(i) ?? NOBODY);
const countCamps = (camps: readonly number[]) => Array.from({ length: CAMPS }, (_, i) => BattleData.findSameCamp(i + 1, camps));

/** Nothing before the server has told what there is to get. */
function sum(counts: readonly number[], camps: readonly number[]): Attr[] | null {
  const { basicsAttr, expandAttr } = BattleData;
  if (!basicsAttr || !expandAttr) return null;
  const bonuses = [
    ...counts.flatMap(count => basicsAttr.filter(({ num }) => num === count)),
    ...camps.flatMap(camp => expandAttr.filter(bonus => bonus.camp === camp)),
  ];
  const total = new Map<number, number>();
  for (const { key, value } of bonuses.flatMap(({ attrs }) => attrs)) total.set(key, (total.get(key) ?? 0) + value);
  return [...total].map(([key, value]) => ({ key, value }));
}
