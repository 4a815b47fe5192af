/*
 * Joins the war to the rest of the server: the state of the whole map, the deeds and goals it
 * counts, the red dot, the help text and the log. The rules themselves come from the towns and
 * week modules; here their results are only gathered into messages. `tellWar` answers the map
 * request, while a watch set at login sends a refresh.
 */
import type { Answers, Feature, Session } from '../../../server';
import { leftThisWeek, thisWeek } from '../../../server/clock';
import { Player } from '../../../server/player';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { TownState } from './buildTypes';
import { towns } from './map/plan';
import { buffsNow, huntsLeft, lairNow, mapRecord, prizes, staminaOf, stateOf, untilPoint } from './towns/server';
import { hasCapture, MOST, warOf } from './week/server';

const PANEL = 191;

function tellWar(session: Session): void {
  // `cnt` and `cntTime` below are both read from this one record, so that they fit together.
  const war = staminaOf(session);
  session.push('GC_WORLDWAR_QUERY', {
    list: towns.map(town => mapRecord(session, town)),
    info: {
      worldLv: session.state(Player).level,
      leftTime: leftThisWeek(),
      cnt: war.stamina,
      cntMax: MOST,
      cntTime: untilPoint(war),
      rewardRed: Number(hasCapture(session)),
      mobaiRed: 1 - war.hasWorshipped,
      bufList: buffsNow(war),
      shuaguaiID: huntsLeft(session) > 0 ? lairNow().id : 0,
    },
  });
}

export const deeds: Feature['deeds'] = {
  warTown: ['在全民战役中攻占城池{1}座', PANEL],
  warFight: ['在全民战役中出战{1}次', PANEL, 2],
  warHunt: ['在全民战役中讨伐妖兽{1}次', PANEL],
};
export const path: Feature['path'] = [
  [46, 'warTown', 2, '在全民战役中攻占城池{1}座'],
  [55, 'warTown', 5, '在全民战役中攻占城池{1}座'],
];
export const dots: Feature['dots'] = {
  // Lit by any one of three things: a capture, a worship not yet done, or a town whose reward is
  // ready.
  [RoleSystemId.ROLE_SYSTEM_ID10015]: session =>
    hasCapture(session) || !warOf(session).hasWorshipped || prizes.some(town => stateOf(session, town) === TownState.READY),
};
export const plays: Feature['plays'] = { [PANEL]: () => ({ state: 1, startLefTime: leftThisWeek() }) };

export const helps: Feature['helps'] = {
  84: () => [
    '攻占一座城池，便可进军与它相邻的城池。战役每周一重新开始。',
    '每次进攻消耗一点体力，体力每五分钟恢复一点。',
    '灰色的城池尚未打通；箭头所指之处可以进攻；占领后记得领取奖励。',
    '上周攻占过的村寨可以直接扫荡。',
    '妖兽每过一刻钟换一处巢穴，每日可讨伐十次。',
    '占领大城可提升全军的攻击或生命，持续六小时。',
    '战绩每周结算，排名奖励以邮件发放。',
  ],
};

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    // Lair and week are joined into one string, so a change of either makes it a different value
    // and a single watch covers both.
    const told = () => `${lairNow().id} ${thisWeek()}`;
    session.watch(told, () => session.push('GC_WORLDWAR_REFRESH', {}));
  },

  CG_WORLDWAR_QUERY: tellWar,

  // Renames the fields to those the client reads; its log panel offers a way to the town only for
  // a `buildID` above 0.
  CG_WORLDWAR_LOGS: session =>
    session.push('GC_WORLDWAR_LOGS', { logs: warOf(session).logs.map(({ text, town }) => ({ txt: text, buildID: town })) }),
};
