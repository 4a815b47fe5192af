/*
 * Works out what an encounter yields, hands it out and reports how full the two boxes are.
 * rewardFor records the name in Finds before giving, and the counts are derived from that record,
 * so no separate counter has to be kept in step.
 */
import type { Pieces, Session } from '../../../../server';
import { give } from '../../../../server/bag';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { adventureOf, Finds, levelOf, numberOf, storyOf } from '../adventure/server';
import { type Cave, type Encounter, Rank } from '../stories/story';

// Rewards, which fill two boxes. Each is given once, however often the player comes.

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN, ITEM_JUXIANQI } = ItemDefine;

const isRewarded = ({ fight, riddle, seeks, isTreasure }: Encounter) => Boolean(fight || riddle || seeks || isTreasure);

export function rewardOf(cave: Cave, who: string): Pieces {
  const { fight, seeks, isTreasure } = cave.encounters[who];
  // Level 10 without a fight gives 100 * round(10 * 1 * 3) = 3000; the rounding comes first, so
  // the result is a multiple of 100.
  const silver = 100 * Math.round(levelOf(cave) * (fight?.rank ?? 1) * 3);
  const number = numberOf(cave, who);
  if (fight?.rank === Rank.LEADER)
    return [
      [ITEM_ZUANSHI, 100],
      [ITEM_ZHAOJINLIN, 3],
    ];
  // At stage 45 this is 2 + ceil(1.5) = 4 pieces; whether the encounter's number is odd or even
  // picks the kind.
  if (fight?.rank === Rank.ELITE) return [[number % 2 ? ITEM_JINJIEGUO : ITEM_JUXIANQI, 2 + Math.ceil(cave.stage / 30)]];
  if (isTreasure) return [[ITEM_ZUANSHI, 40]];
  return seeks ? [[ITEM_ZHAOJINLIN, 1]] : [[ITEM_GOLD, silver]];
}

/** The first box is filled by fights, the second one by everything else. */
export const boxOf = (cave: Cave, box: number): string[] =>
  Object.keys(cave.encounters).filter(who => {
    const encounter = cave.encounters[who];
    // Holds when both sides agree, so a rewarded encounter lies in box 1 or in box 2, never in
    // both.
    return isRewarded(encounter) && (box === 1) === (encounter.fight !== undefined);
  });

export const boxRecords = (session: Session, number: number) =>
  [1, 2].map(box => {
    const names = boxOf(storyOf(number), box);
    const taken = session.state(Finds).of(number);
    return { nowCnt: names.filter(who => taken.includes(who)).length, maxCnt: names.length };
  });

/** Gives what the player has not had before, and returns it. */
export function rewardFor(session: Session, who: string): Pieces {
  const { cave: number } = adventureOf(session);
  const finds = session.state(Finds);
  if (!isRewarded(storyOf(number).encounters[who]) || finds.of(number).includes(who)) return [];
  // For a cave without entries, of returns a fresh array, and a push into that would be lost; so a
  // new list is stored.
  finds.taken.set(number, [...finds.of(number), who]);
  const reward = rewardOf(storyOf(number), who);
  give(session, reward);
  tellBoxes(session);
  return reward;
}

export const hasAll = (session: Session, number: number) =>
  boxRecords(session, number).every(({ nowCnt, maxCnt }) => nowCnt === maxCnt);

export function tellBoxes(session: Session): void {
  const { cave: copyID } = adventureOf(session);
  session.push('GC_CAVE_COPY_INFO', { copyID, mapName: storyOf(copyID).name, list: boxRecords(session, copyID) });
}
