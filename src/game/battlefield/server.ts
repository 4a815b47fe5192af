/*
 * Joins the battlefield's parts into one feature: its goals, guide step, red dot and help text,
 * and the answers that belong to no single part. At login it starts watching which chapters are
 * open and tells the client of them; the other requests pass on to the armies and chapters.
 */
import type { Answers, Feature, Session } from '../../../server';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { armiesOf } from '../city/army/server';
import { tellAll } from './armies/server';
import { enterChapter, fieldOf, mapRecord, openChapters, tellSupplies } from './chapters/server';
import { hasReward } from './rewards/server';
import { chapters } from './strongholds/server';

const PANEL = 6010;

export const deeds: Feature['deeds'] = {
  siege: ['在战场中攻占据点{1}处', PANEL],
  siegeSweep: ['在战场中速战{1}次', PANEL, 3],
};
export const path: Feature['path'] = [[51, 'siege', 1, '派出部队，在战场攻占一处据点']];
export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10024]: hasReward };

export const helps: Feature['helps'] = {
  206: () => [
    '每张战场有十五处据点，须逐一攻占。攻占全部据点后，下一张战场随即开启。',
    '每次出兵消耗一份战备粮草，每三分钟恢复一份，也可用元宝购买。',
    '兵种相克：弓克枪，枪克骑，骑克盾，盾克弓。',
    '攻打失败时，守军所受的伤不会恢复，可接连派出其他部队。',
    '已攻占的营寨与城关每日可速战数次，再得战利品。',
  ],
};

function tellChapters(session: Session): void {
  // Chapters count from 1 and the array from 0, hence i + 1.
  session.push('GC_GARDEN_BATTLE_QUERY_LIST', {
    nowMap: mapRecord(session, fieldOf(session).chapter),
    listMap: chapters.map((_, i) => mapRecord(session, i + 1)),
    atkArmy: armiesOf(session).map(({ id, product, body, name, lv, num }) => ({ id, product, body, name, lv, num })),
  });
}

export const answers: Answers = {
  /** The great map does not ask when a chapter opens. */
  CG_ASK_LOGIN: session =>
    session.watch(
      () => openChapters(session),
      () => tellChapters(session),
    ),

  CG_GARDEN_BATTLE_QUERY(session) {
    tellSupplies(session);
    tellAll(session);
  },

  CG_GARDEN_BATTLE_MAP_CHANGE(session, { mapID }) {
    // A chapter that may not be entered gets no answer at all, and the client stays where it was.
    if (enterChapter(session, mapID)) tellAll(session);
  },

  CG_GARDEN_BATTLE_QUERY_LIST: tellChapters,
};
