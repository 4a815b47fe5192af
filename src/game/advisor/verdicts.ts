import { Utils } from '../../core';
import type { AdvisorNet } from '../../net';
import { autoOptions } from './autoOptions';
import { Hall } from './Hall';
import { ECONOMY } from './looks';

/** What becomes of somebody who waits. The second one also dismisses whom he replaces. */
export const Verdict = { DISMISS: 1, REPLACE: 2, APPOINT: 3 } as const;

/** Whether the player has asked to decide on him himself. */
export function isWanted({ suLv, zhandouli, speed, ...advisor }: AdvisorNet): boolean {
  const { curSelectLevel, curStop1Statu, curStop2Statu, curSelectType } = autoOptions;
  const rises = [...(curStop1Statu ? [zhandouli > 0] : []), ...(curStop2Statu ? [speed > 0] : [])];
  if (suLv < curSelectLevel || rises.length === 0) return false;
  return (curSelectType === 0 ? rises.every(Boolean) : rises.some(Boolean)) && isNamed(advisor);
}

function isNamed({ type, list }: Pick<AdvisorNet, 'type' | 'list'>): boolean {
  const { isSelectHero, isSelectBuild, isSelectPer, selectHeroList, selectBuildList } = autoOptions;
  const isRate = (key: number) => type !== ECONOMY || Utils.getBuildAttr(key)?.[4].calcu === 0;
  if (isSelectPer && !list.every(({ attr }) => isRate(attr.key))) return false;
  if (!isSelectHero && !isSelectBuild) return true;
  return list.some(
    ({ hero, item }) =>
      (isSelectHero && hero.some(({ id }) => selectHeroList.includes(id))) ||
      (isSelectBuild && item.some(({ id }) => selectBuildList.includes(id))),
  );
}

/** On those whom the rules decide: for each seat the one who improves it most stays. */
export function verdictsOn(advisors: readonly AdvisorNet[]): number[] {
  const best = new Map<number, AdvisorNet>();
  for (const advisor of advisors) {
    const { place, suLv, zhandouli } = advisor;
    const improves = suLv >= autoOptions.curSelectLevel && (!Hall.seatedAt(place) || zhandouli > 0);
    if (improves && zhandouli > (best.get(place)?.zhandouli ?? -Infinity)) best.set(place, advisor);
  }
  return advisors.map(advisor => {
    if (best.get(advisor.place) !== advisor) return Verdict.DISMISS;
    return Hall.seatedAt(advisor.place) ? Verdict.REPLACE : Verdict.APPOINT;
  });
}
