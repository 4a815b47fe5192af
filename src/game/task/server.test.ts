/*
 * Plays the task features through a session of the test world: each test enters as a player, sends
 * client messages with ask() and looks at the server's answers. Where playing would take too long,
 * it sets levels, deeds or the main task's state directly through the session. The tests cover
 * daily tasks and their boxes, the change of day, the main task's guidance and achievements.
 */
import { expect, test, vi } from 'vitest';
import { Bag } from '../../../server/bag';
import { did, reached } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { epochs } from '../../../server/world';
import { enter } from '../../../test/world';
import { Campaign } from '../campaign/server';
import { City } from '../city/server';
import { MainTask } from './server';

test('deeds fulfil the tasks of the day and the week, whose activity opens boxes, and make achievements', async () => {
  const { ask, session } = await enter('new worker');
  const ingots = () => session.state(Bag).count(102);
  const query = async (type: number) => (await ask('CG_DAILYTASK_QUERY', { type })).GC_DAILYTASK_QUERY;
  const [login, ...others] = (await query(1)).list;
  expect([login.finishCnt, login.maxCnt, login.itemData[0].cnt]).toEqual([1, 1, 20]);
  expect(others.length).toBeGreaterThan(3);
  // There is no way yet to what opens later.
  expect(others.filter(({ jump }) => [46, 8065].includes(jump))).toEqual([]);

  const claim = (type: number, taskID: number) => ask('CG_DAILYTASK_GET_REWARD', { type, taskID });
  await claim(1, login.taskID);
  // Neither the second claim nor the one for an unfinished task may pay: the 20 ingots and 10
  // points below come from the first alone.
  await claim(1, login.taskID);
  await claim(1, others[0].taskID);
  expect([ingots(), (await query(1)).nowHuoYue]).toEqual([20, 10]);
  // The first box needs 20 points and he has 10, so it has to stay shut.
  await ask('CG_DAILYTASK_GET_HUOYUEBOX', { type: 1, boxID: 1 });
  expect((await query(1)).huoYueBox[0].isGet).toBe(0);
  // Fulfils the building task, whose claim brings the points to 20 and lets the same request open
  // the box.
  did(session, 'raise', 5);
  const { taskID } = others.find(({ desc }) => desc.startsWith('建造'))!;
  await claim(1, taskID);
  const told = await ask('CG_DAILYTASK_GET_HUOYUEBOX', { type: 1, boxID: 1 });
  expect([told.GC_DAILYTASK_GET_HUOYUEBOX, (await query(1)).huoYueBox[0].isGet]).toEqual([{ type: 1, boxID: 1 }, 1]);

  // With his level the list grows, and what is in it keeps its place.
  session.state(Player).set(session, { LEVEL: 80 });
  // Compares just the old length, as new tasks may follow. A reshuffle would pass earlier claims
  // to other tasks, since they are recorded by place.
  expect((await query(1)).list.slice(0, others.length + 1).map(({ desc }) => desc)).toEqual(
    [login, ...others].map(({ desc }) => desc),
  );
});

test('at midnight the rewards for staying begin anew, and the main screen hears of it', async () => {
  const midnight = new Date(2026, 0, 6).getTime();
  // Just the date and intervals are faked, so other waiting during enter() still works. From 3
  // seconds before midnight, the 5 seconds below lead 2 seconds into the new day.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], now: midnight - 3000 });
  const { names, session } = await enter('night owl');
  // Forgets what the login sent, which includes the same message.
  names.length = 0;
  vi.advanceTimersByTime(5000);
  expect(names).toContain('GC_ONLINE_REWARD_DATA');
  // Ends while the clock is still faked, so that the session's intervals are cleared by the same
  // fake that set them.
  session.end();
  vi.useRealTimers();
});

test('a tap on a main task that is still open leads to where it is done', async () => {
  const { ask, session } = await enter('new walker');
  session.state(Player).set(session, { LEVEL: 60 });
  const main = session.state(MainTask);
  const screens = new Map<string, number>();
  for (let i = 0; i < 60; i++) {
    const { deed, times, text } = main.current(session);
    // If the task is already done, this claims it and the next one becomes current. Comparing the
    // text further down leaves such tasks out.
    const { GC_MAINTASK_GO } = await ask('CG_MAINTASK_GET');
    const { guideList } = (await ask('CG_MAINTASK_QUERY')).GC_MAINTASK_QUERY.task;
    // With steps to guide him the server may send no panel, and a positive number stands in for
    // it. Without steps GC_MAINTASK_GO is sent, and its panel is what gets checked.
    if (main.current(session).text === text) screens.set(text, guideList.length > 0 ? 8007 : GC_MAINTASK_GO.panelID);
    // Fulfils the task so that finish() accepts it and the loop moves on to the next.
    reached(session, deed, times);
    main.finish(session);
  }
  expect(screens.size).toBeGreaterThan(15);
  // Written as a negation so that a missing panel is caught too: undefined > 0 is false.
  expect([...screens].filter(([, screen]) => !(screen > 0))).toEqual([]);
});

test('an achievement is rewarded once, and the next step of it takes its place', async () => {
  const { ask, session } = await enter('new builder');
  // Two buildings are raised, but the first step asks for one and is reported as 1 of 1. Once
  // claimed, the next step counts both, 2 of 3. It isn't ready, so the second claim brings no
  // update and the ingots stay at 10.
  did(session, 'raise', 2);
  const { info } = (await ask('CG_HEART_BEAT')).GC_CHENGJIU_UPDATE;
  expect([info.canGet, info.curCnt, info.maxCnt]).toEqual([1, 1, 1]);
  const claim = async () => (await ask('CG_CHENGJIU_GET', { groupID: info.groupID })).GC_CHENGJIU_UPDATE?.info;
  expect(await claim()).toMatchObject({ canGet: 0, curCnt: 2, maxCnt: 3 });
  expect([await claim(), session.state(Bag).count(102)]).toEqual([undefined, 10]);
});

test('who is new to a feature is led all the way from the city, once, and has what its task needs', async () => {
  const { ask, session } = await enter('new rider');
  const main = session.state(MainTask);
  const path = session.features.flatMap(({ path = [] }) => path);
  // Marks all steps but those for the mount as passed, by the same deed and number that MainTask
  // compares. At level 28 the mount is then what is left to ask.
  main.passed = path.filter(([, deed]) => deed !== 'mount').map(([, deed, times]) => `${deed} ${times}`);
  session.state(Player).set(session, { LEVEL: 28 });
  // A chosen task is kept until it is finished; emptying the list makes the next query choose
  // again. The same is done in the last test.
  main.tasks = [];
  const firstStep = async () => JSON.parse((await ask('CG_MAINTASK_QUERY')).GC_MAINTASK_QUERY.task.guideList[0].behavior);
  // Choosing the task also gives what its step needs and he lacks, which is where the 10 items
  // come from.
  expect([await firstStep(), session.state(Bag).count(228)]).toEqual([['showTalk', []], 10]);
  // The first tap sends no panel but marks the task as led. The tour from the city is then left
  // out, so the guidance starts at the button and the next tap names the panel.
  expect((await ask('CG_MAINTASK_GET')).GC_MAINTASK_GO).toBeUndefined();
  expect(await firstStep()).toEqual(['showHand', ['MountPanel', 'btnUpLv']]);
  expect((await ask('CG_MAINTASK_GET')).GC_MAINTASK_GO).toEqual({ panelID: 316 });
  await ask('CG_BUSINESS_MOUNT_UP');
  expect(main.isDone(session)).toBe(true);
});

test('who has left a hero at home is shown how he comes along, before he meets a leader', async () => {
  const { ask, session } = await enter('new leader');
  // Puts the task in place directly, without walking the path to it.
  session.state(MainTask).tasks = [{ deed: 'stage', times: 3, text: '' }];
  session.state(Campaign).step = 6;
  const best = '["showHand",["ZZTeamShapePanel","btnYijianShangzhen"]]';
  const isShown = async () =>
    (await ask('CG_MAINTASK_QUERY')).GC_MAINTASK_QUERY.task.guideList.some(({ behavior }) => behavior === best);
  // With one hero placed the guide must point to the button for the line-up. With a second one
  // beside him it no longer does.
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 1, bagIndex: '1|0|0|0|0|0' });
  expect(await isShown()).toBe(true);
  await ask('CG_COMBAT_POS_UPDATE', { combatType: 1, bagIndex: '1|2|0|0|0|0' });
  expect(await isShown()).toBe(false);
});

test('where no building may grow any more, the main task is about its lord', async () => {
  const { session } = await enter('mayor');
  const { levels } = session.state(City);
  const player = session.state(Player);
  const next = () => {
    const main = session.state(MainTask);
    main.tasks = [];
    const { deed, times } = main.current(session);
    return [deed, times];
  };
  // With all buildings at their lord's level none may grow, so he is asked for one level more.
  for (const place of levels.keys()) levels.set(place, player.level);
  // Epochs count from 1 and the array from 0.
  const most = epochs[player.epoch - 1].level;
  expect(next()).toEqual(['level', player.level + 1]);
  // At the highest level of his epoch another level is out of reach too, and the next rank is
  // asked instead.
  player.set(session, { LEVEL: most });
  for (const place of levels.keys()) levels.set(place, most);
  expect(next()).toEqual(['rank', player.epoch + 1]);
});
