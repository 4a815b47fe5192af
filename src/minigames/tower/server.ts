/*
 * Plays the server's part in both towers: it tells how far the player has come, starts his next
 * stage and judges each of his moves. Starting a stage puts it into the session's `Climb`, and the
 * fights that follow are played against that copy, so a fight without a started stage gets no
 * answer. A victory moves the count in `Conquests` on, which decides what the next start offers.
 */
import type { Answers, Pieces, Session } from '../../../server';
import { give, records } from '../../../server/bag';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { choose, FOE_SIDE, MAPS, OWN_SIDE, STAGES, type Stage, stageOf } from './stages';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN } = ItemDefine;
/** The player's own figure. */
const OWN = { gidID: 1, body: 0 };

/** How many stages of each map the player has won. */
class Conquests {
  static readonly kept = 'figureTower';
  won = new Map<number, number>();
}

/** The stage that he plays. */
class Climb {
  mapID = 0;
  number = 0;
  stage: Stage | null = null;
}

const wonOf = (session: Session, mapID: number): number => session.state(Conquests).won.get(mapID) ?? 0;
const isMap = (mapID: number): boolean => mapID >= 1 && mapID <= MAPS;

/**
 * Map 2, stage 5 gives 6500 of the first item, 20 of the second and 1 of the third. The third
 * comes at stages 5 and 10 only, where it is 1 and 2.
 */
const rewardOf = (mapID: number, number: number): Pieces => [
  [ITEM_GOLD, 2000 * mapID + 500 * number],
  [ITEM_ZUANSHI, 10 * mapID],
  ...(number % 5 === 0 ? ([[ITEM_ZHAOJINLIN, number / 5]] as const) : []),
];

export const answers: Answers = {
  CG_SHENMOHUANJING_MAIN(session) {
    session.push('GC_SHENMOHUANJING_MAIN', { list: Array.from({ length: MAPS }, (_, i) => ({ mapID: i + 1 })) });
  },

  CG_SHENMOHUANJING_QUERY(session, { mapID }) {
    if (!isMap(mapID)) return;
    session.push('GC_SHENMOHUANJING_QUERY', { mapID, maxCopy: STAGES, nowCopy: wonOf(session, mapID) + 1 });
  },

  CG_SHENMOHUANJING_COPY_DO(session, { mapID }) {
    // The client names only the map; the stage follows from what is won. After the tenth victory
    // this is 11, and the request is dropped.
    const number = wonOf(session, mapID) + 1;
    if (!isMap(mapID) || number > STAGES) return;
    const stage = stageOf(mapID, number);
    Object.assign(session.state(Climb), { mapID, number, stage });
    const layerList = [
      { side: OWN_SIDE, nowGridList: [{ ...OWN, zhandouli: stage.power }, ...stage.treasures] },
      { side: FOE_SIDE, nowGridList: stage.foes },
    ];
    session.push('GC_SHENMOHUANJING_COPY_DO', { mapID, nowCopy: number, layerList, startZhanLi: stage.power });
  },

  CG_SHENMOHUANJING_COPY_FIGHT(session, { side, gidID }) {
    const climb = session.state(Climb);
    const { stage, mapID, number } = climb;
    if (!stage) return;
    // `choose` changes the stage itself: it removes the beaten one and raises the power.
    const outcome = choose(stage, side, gidID);
    // An empty floor: he only stands there.
    if (!outcome) return;
    if (outcome.isLost) {
      climb.stage = null;
      session.push('GC_SHENMOHUANJING_COPY_ISWIN', {});
      return;
    }
    const { next, isWon } = outcome;
    session.push('GC_SHENMOHUANJING_COPY_FIGHT', { side, gidID });
    if (next) session.push('GC_SHENMOHUANJING_COPY_GRID_SHOW', { side: next.side, showGrid: next.grid });
    if (!isWon) return;
    // Cleared before the reward is given, so that a repeated request finds no stage and cannot be
    // paid twice.
    climb.stage = null;
    session.state(Conquests).won.set(mapID, number);
    const reward = rewardOf(mapID, number);
    give(session, reward);
    session.push('GC_SHENMOHUANJING_COPY_ISWIN', { reward: records(reward) });
  },
};
