/*
 * Supplies the guild realm's rankings and their help text. Each figure yields two boards, one
 * among `fellows` and one without that limit, both scored by the same functions.
 */
import type { Feature, Session } from '../../../../server';
import { done } from '../../../../server/deeds';
import type { Board } from '../../../../server/feature';
import type { Rival } from '../../../../server/world';
import { fellows } from '../../guild/members/server';
import { BillboardDefine } from '../../ranking/BillboardDefine';

const { ROLE_SELF_UNION_GRIDNUM, ROLE_ALL_UNION_GRIDNUM } = BillboardDefine;

/** What the rankings count, in their order: what the player has done, and how often one of the others may have. */
const figures: readonly [deed: string, times: number][] = [
  ['relic', 3],
  ['relicMonsters', 0.7],
  ['relicHelp', 0.4],
  ['relicIntruders', 0.2],
];

/**
 * Rivals get a steady invented score: level 60 and number 5 make 60 + 35 % 20 = 75, which times 3
 * is 225 for `relic`.
 */
const counted = ([deed, times]: (typeof figures)[number]): Board => ({
  own: (session: Session) => done(session, deed),
  other: ({ lv, number }: Rival) => Math.round((lv + ((number * 7) % 20)) * times),
});

/**
 * Board ids are the first id plus the position, so reordering `figures` would swap the rankings.
 */
export const boards: Feature['boards'] = Object.fromEntries(
  figures.flatMap((figure, i) => [
    [ROLE_SELF_UNION_GRIDNUM + i, { ...counted(figure), among: fellows }],
    [ROLE_ALL_UNION_GRIDNUM + i, counted(figure)],
  ]),
);

export const helps: Feature['helps'] = {
  67: () => ['按在秘境中的作为排名：翻开的格子、击杀的怪物、援助盟友的次数、击败的对手。', '本盟榜只列盟友，全服榜列出所有人。'],
};
