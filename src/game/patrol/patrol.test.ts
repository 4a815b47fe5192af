/*
 * Tests the patrol panels from both sides. Most tests feed a panel made-up server messages with
 * `receive`, tap its buttons and compare what was sent; the last two let the real server answer,
 * one by bare requests and one through the panel. Reading `sent()` empties the record, so a bare
 * call to it drops what came before the step under test.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../server/bag';
import { isSeen, logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global, ItemDefine } from '../../core';
import { Sprite } from '../../engine';
import { HeroSimple } from '../../net';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import '../hero/HeroHandler';
import { Player } from '../../../server/player';
import { Roster } from '../../../server/roster';
import './BusinessHandler';
import { InspectionEventPanel } from './InspectionEventPanel';
import { InspectionHuntingPanel } from './InspectionHuntingPanel';
import { InspectionPanel } from './InspectionPanel';
import { InspectionTaskDetailPanel } from './InspectionTaskDetailPanel';
import { InspectionTaskTalkPanel } from './InspectionTaskTalkPanel';
import { InspectionZhenZaiPanel } from './InspectionZhenZaiPanel';
import { InspectionZJTalkPanel } from './InspectionZJTalkPanel';

/**
 * The panels are singletons, so what one test leaves in them is still there in the next.
 */
const tour = InspectionPanel.instance;
const talk = InspectionTaskTalkPanel.instance;
const task = InspectionTaskDetailPanel.instance;
/**
 * Reading it empties the whole record, the messages it filters out included.
 */
const acts = () => sent().filter(([name]) => name === 'CG_BUSINESS_PATROL_OP');
const toasts = () => texts(Global.broadcastLayer);

// With 5 points a single tour can be paid, so the number keeps its plain colour; ticking ten tours
// turns it red. The second tap on the start button sends nothing more. `cnt: 2` is the code for
// ten tours, not a number of tours. The next point is due in 3 seconds, so 4.5 seconds are enough
// for the one query that follows.
test('ten tours need ten points of strength; what grows while it is shown is asked for', async () => {
  await open(tour);
  receive('GC_BUSINESS_PATROL_QUERY', { tiLi: 5, refreshTiliTime: 3 });
  expect([tour.ui.txtTiLi.text, tour.ui.txtTiLi.color, tour.ui.txtTime.text]).toEqual(['5/20', '#e6e6e6', '3秒后+1']);
  tap('btnTen');
  expect(tour.ui.txtTiLi.color).toBe('#ff4040');
  sent();
  tap('btnStart');
  tap('btnStart');
  pass(4500);
  expect(sent()).toEqual([
    ['CG_BUSINESS_PATROL_DO', { cnt: 2 }],
    ['CG_BUSINESS_PATROL_QUERY', {}],
  ]);
});

// There is no expect here, so the test can fail only if one of its calls throws. The sprite is
// destroyed at the end because the layer belongs to `Global` and outlives the test.
test('the city can be tapped beside the tour', async () => {
  await open(tour);
  receive('GC_BUSINESS_PATROL_QUERY', {});
  const visitor = Object.assign(new Sprite(), { x: 300, y: 600, width: 50, height: 50, mouseEnabled: true });
  tap(Global.uiLayer.addChild(visitor));
  visitor.destroy();
});

test('a visitor speaks letter by letter, and is answered however his talk ends', async () => {
  // The text has three pages: five letters, none, and one letter.
  const come = (id: number, type: number) =>
    receive('GC_BUSINESS_PATROL_UPDATE', { data: { id, type, leftTime: 30, body: 'merchant', content: '一二三四五@@末' } });
  await open(tour);
  come(3, 2);
  come(4, 5);
  sent();
  pass(2100);
  await settle();
  // The one of type 5 has nothing to say.
  expect([talk.inStage(), acts()]).toEqual([true, [['CG_BUSINESS_PATROL_OP', { id: 4, op: 0, param: '' }]]]);
  const said = () => talk.ui.txtTalk.text;
  pass(150);
  expect(said().length).toBeLessThan(5);
  // The first page is still being typed, so this tap fills it up instead of turning to the next.
  tap('boxTalk');
  expect(said()).toBe('一二三四五');
  // An empty page begins with the next tap, and ends with the one after.
  for (let i = 0; i < 3; i++) tap('boxTalk');
  // Of the three taps the first began the empty page, the second ended it and the third began the
  // last one.
  pass(1000);
  expect(said()).toBe('末');
  tap('btnSkip');
  // Skipping counts as having listened: the visitor gets the same op 0 that the silent one was
  // sent without a talk.
  expect(acts()).toEqual([['CG_BUSINESS_PATROL_OP', { id: 3, op: 0, param: '' }]]);

  // He doesn't interrupt a confidant.
  const friend = InspectionZJTalkPanel.instance;
  await open(friend, () => receive('GC_BUSINESS_PATROL_DO', { loveEvent: [{ icon: '1', content: '一二三四五' }] }));
  come(5, 2);
  pass(2100);
  await settle();
  expect([friend.inStage(), talk.inStage()]).toEqual([true, false]);
});

test('fights tell the mean health, and relief offers what there is', async () => {
  const fight = InspectionEventPanel.instance;
  const relief = InspectionZhenZaiPanel.instance;
  // The rates are in ten-thousandths: 10000 and 5000 have a mean of 7500, which fills 0.75 of the
  // bar.
  await open(fight, () => receive('GC_BUSINESS_PATROL_FIGHT', { id: 2, list: [{ hpRate: 10_000 }, { hpRate: 5000 }] }));
  expect([fight.ui.barHp.value, fight.ui.txtHp.text]).toEqual([0.75, '75%']);
  // One gift in the list leaves the second button hidden.
  await open(relief, () => receive('GC_BUSINESS_PATROL_SHOP', { id: 6, gdItem: [{ cnt: 5, name: '粮食' }] }));
  expect([relief.ui.btnGift1.label, isSeen(relief.ui.btnGift2)]).toEqual(['赠与5粮食', false]);
  // The param is the gift's place counted from 1, and the server takes 1 off again.
  tap('btnGift1');
  expect(acts()).toEqual([['CG_BUSINESS_PATROL_OP', { id: 6, op: 1, param: '1' }]]);
});

test('a game that was left early may be tried again, and one is played at a time', async () => {
  const panel = InspectionHuntingPanel.instance;
  // The end of a game is reported straight to the private handler, as no real game runs here.
  const over = (score: number) => (panel as unknown as { onGameOver(score: number): void }).onGameOver(score);
  let opened = 0;
  features.SubGame_archery_manager = { openGame: () => void opened++ } as never;
  await open(panel, () => receive('GC_BUSINESS_PATROL_GAME', { id: 7 }));
  // Three taps open the game twice: the second falls while a game is running, and the third comes
  // after a score of 0, which sends nothing and leaves the panel open.
  tap('btnStar2');
  tap('btnStar2');
  over(0);
  tap('btnStar2');
  expect([opened, panel.inStage()]).toEqual([2, true]);
  over(60);
  expect([acts(), panel.inStage()]).toEqual([[['CG_BUSINESS_PATROL_OP', { id: 7, op: 1, param: '60' }]], false]);

  // A new connection closes all screens, but not the game.
  await open(panel, () => receive('GC_BUSINESS_PATROL_GAME', { id: 8 }));
  tap('btnStar2');
  // The score must still go to visitor 8 although the panel is closed by then; the 90 after it
  // finds no game begun and is dropped.
  panel.close();
  over(80);
  // A game that was begun elsewhere doesn't count.
  over(90);
  expect(acts()).toEqual([['CG_BUSINESS_PATROL_OP', { id: 8, op: 1, param: '80' }]]);
  features.SubGame_archery_manager = undefined;
});

test('an errand takes one hero for each camp, and none who is away', async () => {
  const hero = (index: number, camp: number, star: number, lv: number) =>
    Object.assign(new HeroSimple(), {
      index,
      id: 100 + index,
      camp,
      star,
      lv,
      isget: 1,
      uuid: `h${index}`,
      name: `h${index}`,
    });
  // Heroes 1, 2 and 3 are of camp 2, hero 4 is of camp 3 and hero 5 of camp 1.
  const list = [hero(1, 2, 5, 80), hero(2, 2, 4, 90), hero(3, 2, 4, 60), hero(4, 3, 1, 1), hero(5, 1, 1, 1)];
  receive('GC_HERO_BAG_LIST', { list, isFirst: 1 } as never);
  const come = (taskID: number, camp: number[], heroIndex: number[] = []) =>
    receive('GC_BUSINESS_PATROL_TASK', { data: { taskID, leftTime: 60, needTime: 60 }, camp, heroIndex });
  // The errand wants camps 2 and 1, but hero 5, the only one of camp 1, is away. So it can't be
  // filled, and the button to begin stays disabled.
  await open(task, () => come(9, [2, 1], [5]));
  const pick = (index: number) =>
    (task as unknown as { picker: { pick(hero: unknown): void } }).picker.pick(
      HeroData.getActiveHeros().find(hero => hero.index === index),
    );
  tap('btnOnce');
  expect([toasts().at(-1), task.ui.btnBegin.disabled]).toEqual(['符合任务条件的武将数量不足', true]);
  pick(4);
  expect(toasts().at(-1)).toBe('上阵武将不满足条件');
  // A new errand for camps 2 and 3, with nobody away. Heroes 1 and 4 fill it, so hero 5 is turned
  // down because there is no room.
  come(10, [2, 3]);
  pick(1);
  pick(4);
  pick(5);
  expect(toasts().at(-1)).toBe('任务所需武将数量已满');
  // Frees the place of hero 1 for hero 3. Hero 4 was picked earlier, yet the answer is `3|4`: it
  // follows the order of the camps, which is how the server compares them.
  tap('slot1');
  pick(3);
  sent();
  tap('btnBegin');
  expect([acts(), task.inStage()]).toEqual([[['CG_BUSINESS_PATROL_OP', { id: 10, op: 1, param: '3|4' }]], false]);
});

test('in the world, tours cost strength, and errands keep their heroes away', async () => {
  const { ask, session } = await enter('inspector');
  const silver = () => session.state(Bag).count(ItemDefine.ITEM_GOLD);
  const strength = async () => (await ask('CG_BUSINESS_PATROL_QUERY')).GC_BUSINESS_PATROL_QUERY.tiLi;
  // A player begins with full strength, and ten tours then take 10 of the 20.
  expect(await strength()).toBe(20);
  const { GC_BUSINESS_PATROL_DO: found } = await ask('CG_BUSINESS_PATROL_DO', { cnt: 2 });
  expect([await strength(), found.event.item[0].id]).toEqual([10, ItemDefine.ITEM_GOLD]);
  // The merchant of the beginning asks for heroes.
  const { GC_BUSINESS_PATROL_TASK: errand } = await ask('CG_BUSINESS_PATROL_OP', { id: 8 });
  const heroes = [...session.state(Roster).heroes.values()];
  // An empty param becomes the single index 0, which fits no hero, so the errand is refused
  // without a message.
  expect((await ask('CG_BUSINESS_PATROL_OP', { id: 8, op: 1, param: '' })).GC_BUSINESS_PATROL_UPDATE).toBeUndefined();
  // Taking the i-th hero of a camp gives two different heroes even when both camps are the same.
  const fits = errand.camp.map((camp, i) => heroes.filter(({ id }) => Math.floor(id / 100_000) === camp)[i].index);
  const { GC_BUSINESS_PATROL_UPDATE: busy } = await ask('CG_BUSINESS_PATROL_OP', { id: 8, op: 1, param: fits.join('|') });
  expect(busy.data.status).toBe(1);
  // The errand has only just begun, so there are no thanks to collect yet.
  expect((await ask('CG_BUSINESS_PATROL_OP', { id: 8, op: 2 })).GC_BUSINESS_PATROL_UPDATE).toBeUndefined();
  // The pedlar wants to play.
  expect((await ask('CG_BUSINESS_PATROL_OP', { id: 11 })).GC_BUSINESS_PATROL_GAME.id).toBe(11);
  const before = silver();
  // A score of 100 against the good score of 60 gives 600 × 100 / 60 = 1000 silver for each level.
  const { GC_BUSINESS_PATROL_UPDATE: gone } = await ask('CG_BUSINESS_PATROL_OP', { id: 11, op: 1, param: '100' });
  expect(gone.data).toMatchObject({ id: 11, leftTime: 0 });
  // For 60 points it would be 600 for each level.
  expect(silver() - before).toBe(1000 * session.state(Player).level);
});

// Here the tap goes through the panel to the server and back, and the find must arrive in
// `eventdata`.
test('the city can be toured', async () => {
  await logIn();
  await open(tour);
  await settle();
  tap('btnStart');
  await settle();
  expect(tour.eventdata?.item.length).toBeGreaterThan(0);
});
