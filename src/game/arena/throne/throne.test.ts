/*
 * Checks the thrones from both ends. The first two tests feed made-up answers to the detail panel
 * and look at its messages and requests; the last one plays a whole challenge against the local
 * server, from the first query to the replay.
 */
import { expect, test, vi } from 'vitest';
import { open, receive, sent, tap } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Hero } from '../../../core';
import { RoleBase, ThroneMsg } from '../../../net';
import { CenterBroadcast } from '../../../ui';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { HeroInfoDialog } from '../../role/others/HeroInfoDialog';
import { KingDetailPanel } from './KingDetailPanel';
import './TheStarsHandler';

const detail = KingDetailPanel.instance;

test('a throne is open to those of a rank, unless it is their own', async () => {
  await open(detail, () => detail.show(Object.assign(new ThroneMsg(), { id: 3, vestId: 'key' }), 3, 2));
  const said: string[] = [];
  CenterBroadcast.show = text => void said.push(String(text));
  const tell = (rank: number, uuid = '') =>
    receive('GC_THE_STARS_THRONE_QUERY', { lv: 47, maxLv: 50, rank, needRank: 30, roleData: { uuid } });
  Hero.roleBase = Object.assign(new RoleBase(), { uuid: 'own' });
  // Rank 31 misses the 30 by one, and -1 is refused although it is smaller. The last has the rank
  // but already sits there himself.
  for (const [rank, uuid] of [[31], [-1], [30, 'own']] as const) {
    tell(rank, uuid);
    tap('btnFight');
  }
  expect(said).toEqual(['你的群英联赛排名不够', '你的群英联赛排名不够', '无法继续挑战已经占领的王座']);
  // From level 47 the steps lead to 48, 52 and 57, and the last two are cut to the maximum of 50.
  expect([detail.ui.txtStep1, detail.ui.txtStep2, detail.ui.txtStep3].map(({ text }) => text)).toEqual(['48级', '50级', '50级']);
  tell(30);
  tap('btnStep3');
  // Clears what went out before, so sent()[0] below is the request that the tap caused.
  sent();
  tap('btnFight');
  expect([sent()[0], ZZTeamShapePanel.instance.curCombatType]).toEqual([
    ['CG_COMBAT_POS_QUERY', { combatType: 23, param: '3|10|key' }],
    23,
  ]);
});

test('a tap on whoever sits there opens his card, or tells that he has none', async () => {
  await open(detail, () => detail.show(new ThroneMsg(), 1, 1));
  const said = vi.spyOn(CenterBroadcast, 'show').mockReturnValue();
  const tapHolder = (uuid: string) => {
    receive('GC_THE_STARS_THRONE_QUERY', { roleData: { uuid } });
    tap(detail.ui.throne);
  };
  // An empty uuid stands for a holder who is no player.
  tapHolder('');
  expect(said.mock.calls).toEqual([['NPC无法查看信息']]);
  await open(HeroInfoDialog.instance, () => tapHolder('rival'));
});

test('the server: whoever wins sits there, at the level that he has chosen, and can see it again', async () => {
  const { ask, session } = await enter('pretender');
  const param = '6|5|throne6';
  const before = (await ask('CG_THE_STARS_THRONE_QUERY', { id: 6 })).GC_THE_STARS_THRONE_QUERY;
  const fought = await ask('CG_COMBAT_BEGIN', { combatType: 23, param });
  const after = (await ask('CG_THE_STARS_THRONE_QUERY', { id: 6 })).GC_THE_STARS_THRONE_QUERY;
  expect([fought.GC_THE_STARS_CHALLENGE.result, after.lv, after.roleData.uuid]).toEqual([
    1,
    before.lv + 5,
    `local-${session.name}`,
  ]);
  // The throne is now the player's own, so the same challenge finds no foe and no battle finishes.
  expect((await ask('CG_COMBAT_BEGIN', { combatType: 23, param })).GC_COMBAT_FINISH).toBeUndefined();
  const [{ videoUuid, result }] = (await ask('CG_THE_STARS_RECORD_QUERY', { vestId: 'throne6' })).GC_THE_STARS_RECORD_QUERY
    .recordList;
  // The replay is fought anew and has to end as the record says.
  expect([result, (await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid })).GC_COMBAT_FINISH.data.ret]).toEqual([1, 1]);
});
