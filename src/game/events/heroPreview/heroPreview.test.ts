/*
 * Tests when heroes are announced, in what order, and what is asked of the server for it. The
 * tests share one LimitHeroPreView and drive it by passing time, feeding in server messages and
 * tapping buttons. Reading sent() also empties it, so each check sees only what went out since the
 * last one.
 */
import { beforeEach, expect, test } from 'vitest';
import { pass, receive, sent, settle, tap, texts, wait } from '../../../../test/harness';
import { Global, Hero } from '../../../core';
import { Sprite } from '../../../engine';
import { features } from '../../features';
import '../../main/YunyingHandler';
import '../../summon/elite/EliteHandler';
import { AbsActiviytPanel } from '../AbsActiviytPanel';
import '../EventHandler';
import { LimitHeroPreView } from './LimitHeroPreView';

const { instance: news } = LimitHeroPreView;

beforeEach(() => {
  Object.assign(features, { MainPanel: { inStage: () => true } });
  // Level 20 is above the 15 from which announce works, and the uuid becomes part of the key under
  // which the day is stored.
  Hero.roleBase = { uuid: 'own', name: '云长', lv: 20, epoch: 4 };
});

const hero = (name: string) => ({ leftTime: 60, body: 505027, panelID: 120, name });

test('heroes are not announced between two bouts of a match, nor while one is loaded', async () => {
  const ui = new Sprite();
  Global.ui2time.set(ui, Global.now);
  // Kept in a variable so that the test can flip isFighting on the very object the features hold.
  const battle = { isFighting: false };
  Object.assign(features, { MainPanel: { inStage: () => true, ui }, BattleManager: battle });
  news.show([hero('甲')]);
  // The first round runs with isFighting false, the second with it true; the news must stay away
  // in both.
  for (const ms of [1500, 3000]) {
    pass(ms);
    await settle();
    expect(news.inStage()).toBe(false);
    battle.isFighting = true;
  }
  battle.isFighting = false;
  await wait(() => news.inStage());
  // Left open, the shared instance would queue the next test's heroes behind this one.
  news.close();
});

test('heroes are announced one after another', async () => {
  news.show([hero('甲'), hero('乙')]);
  for (const name of ['甲', '乙']) {
    await wait(() => news.inStage());
    expect(texts(news.ui.txtName)).toEqual([name]);
    pass(1000);
    tap(news.ui.btnClose);
    await settle();
  }
  // The last hero stays in the queue on closing, and that must not bring him up again.
  pass(2000);
  expect(news.inStage()).toBe(false);
});

test('who can be summoned is asked for without opening the events, and only where there are some', async () => {
  receive('GC_YUNYING_LIST', { list: [] });
  news.announce();
  expect(sent()).toEqual([]);
  receive('GC_YUNYING_LIST', { list: [{ id: 1, panelID: 110, pos: 1 }] });
  news.announce();
  const list = [
    { id: 4, panelID: 165 },
    { id: 5, panelID: 120 },
  ];
  // Only panel 120 is the summon, so the detail query goes out for id 5 and not for 4.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list });
  expect(sent()).toEqual([
    ['CG_YUNYING_GROUP_LIST', { panelID: 110 }],
    ['CG_ABS_ACT_DETAIL_QUERY', { absActID: 5 }],
  ]);
  receive('GC_ABS_ACT_SUMMON_ELITE_QUERY', { id: 5, heroItems: [{ body: '505027', name: '冥月姬' }], leftTime: 60 });
  await wait(() => news.inStage());
  expect([texts(news.ui.txtName), AbsActiviytPanel.instance.inStage()]).toEqual([['冥月姬'], false]);
  pass(1000);
  tap(news.ui.btnGo);
  expect(sent()).toEqual([['CG_YUNYING_GROUP_LIST', { panelID: 110 }]]);
  // The player has asked for this one.
  receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list });
  await settle();
  expect(AbsActiviytPanel.instance.inStage()).toBe(true);
  // He logs in again, and once more on the next day.
  sent();
  const announce = () => {
    news.announce();
    receive('GC_YUNYING_GROUP_LIST', { panelID: 110, list });
    return sent().map(([name]) => name);
  };
  // The day was stored at the first announcement, so the group is still asked for but the hero is
  // not.
  expect(announce()).toEqual(['CG_YUNYING_GROUP_LIST']);
  Global.now += 24 * 3600 * 1000;
  expect(announce()).toEqual(['CG_YUNYING_GROUP_LIST', 'CG_ABS_ACT_DETAIL_QUERY']);
});
