/*
 * Plays the camp summon and the exchange of heroes from both ends. The first tests open the real
 * panels, tap them, feed in answers by hand and look at what is sent and shown; the last one runs
 * against a server session and counts scrolls and tokens. Reading sent() also empties the record,
 * so each expectation covers just what came after the previous reading. Time moves by pass(), and
 * settle() is awaited where a panel has to open or close first.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { Roster } from '../../../../server/roster';
import { open, pass, press, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core';
import { pointer, stage } from '../../../engine';
import { HeroSimple } from '../../../net';
import { Alert, RewardPanel } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import { RewardSuccessPanel } from '../reveal/RewardSuccessPanel';
import { OriginCallPanel } from './OriginCallPanel';
import { OriginRewardPanel } from './OriginRewardPanel';
import { OriginZhihuanPanel } from './OriginZhihuanPanel';
import { chances, mixedChances } from './server';
import './XianzhiHandler';

const { ITEM_SHENGLINGJZ: TOKEN, ITEM_SHENGLINGTM: SCROLL } = ItemDefine;
const call = OriginCallPanel.instance;
const exchange = OriginZhihuanPanel.instance;
const result = RewardSuccessPanel.instance;

/**
 * A summoned hero as the answer carries him. The id doubles as name and body, so a test can tell
 * from the figure on show who it is.
 */
const hero = (id: number, star: number, cnt = 1) => ({ heroSimple: [{ id, star, cnt, name: `${id}`, camp: 1, body: `${id}` }] });
const fragments = (id: number, cnt: number, star = 5) => ({ itemData: [{ id, cnt, suipian: [{ star }] }] });

/**
 * The reading at the end throws away what opening the panel has sent, so that the tests start from
 * an empty record.
 */
const openCall = async () => {
  await open(call);
  sent();
};

test('a camp must be chosen, and a second tap gives it up', async () => {
  await openCall();
  // No camp is chosen yet, so this tap must send nothing; the single message expected below
  // belongs to btnCallTen.
  tap('btnCall');
  tap(call.ui.item2);
  tap('btnCallTen');
  tap(call.ui.item2);
  tap('btnCall');
  expect(sent()).toEqual([['CG_XIANZHI_ZHAOHUAN_DO', { camp: 2, cnt: 10 }]]);
  receive('GC_XIANZHI_ZHAOHUAN_DO', { list: [hero(105002, 4)] });
  // The choice was given up above, yet the repeat goes to camp 2 with 10 again: it follows the
  // last draw, not the selection.
  call.onBuyAgain();
  expect(sent()).toEqual([['CG_XIANZHI_ZHAOHUAN_DO', { camp: 2, cnt: 10 }]]);
});

test('nobody is summoned before the player has seen who came last', async () => {
  await openCall();
  tap(call.ui.item2);
  tap('btnCallTen');
  tap('btnCallTen');
  expect(sent()).toHaveLength(1);
  receive('GC_XIANZHI_ZHAOHUAN_DO', { list: [hero(105002, 4)] });
  // The answer is here but its results have not been shown and closed, so a further tap must still
  // be refused.
  tap('btnCallTen');
  expect(sent()).toEqual([]);
  // Time for the doors to open; after that the results can come up, and closing them frees the
  // buttons again.
  pass(650);
  await settle();
  result.directClose();
  tap('btnCall');
  expect(sent()).toHaveLength(1);
});

test('the camps turn on and on, but not under a chosen one', async () => {
  await openCall();
  const first = call.ui.tab.children[0];
  pass(6000);
  // One camp takes up 155 of the strip. The bar staying below that, with the first box now last,
  // shows that boxes are moved to the end and the bar is set back, instead of running on to the
  // end of the strip.
  expect(call.ui.panel.hScrollBar!.value).toBeLessThan(155);
  expect(call.ui.tab.children.at(-1)).toBe(first);
  tap(call.ui.item2);
  pass(300);
  // Read only 300 after the tap, so the strip may still come to rest; from here on it must not
  // move at all.
  const { value } = call.ui.panel.hScrollBar!;
  pass(500);
  expect(call.ui.panel.hScrollBar!.value).toBe(value);
});

// Two lots of 5 fragments with id 300 become one cell of 10, and the heroes follow the fragments
// by rising id. Behind the door stands a whole hero of 4 stars, although the fragments have 5, and
// he is not the first hero in the list.
test('the best stands behind the door, and what is alike is counted together', async () => {
  await openCall();
  receive('GC_XIANZHI_ZHAOHUAN_DO', {
    list: [fragments(300, 5), hero(105034, 4, 2), fragments(300, 5), hero(105032, 4, 2), hero(105002, 4)],
  });
  expect(call.ui.role.body).toBe('105032');
  pass(650);
  await settle();
  expect(result.inStage()).toBe(true);
  pass(5000);
  // The content may hold other nodes beside the cells; those with getData are the cells.
  const cells = result.ui.panel.content.children.filter(node => 'getData' in node) as unknown as { getData(): HeroSimple }[];
  expect(cells.map(cell => [cell.getData().id, cell.getData().cnt])).toEqual([
    [300, 10],
    [105002, 1],
    [105032, 2],
    [105034, 2],
  ]);
});

// Without a whole hero there is no figure to put behind the door: the body stays empty and the
// picture of an item is shown instead.
test('fragments alone show what they belong to', async () => {
  await openCall();
  receive('GC_XIANZHI_ZHAOHUAN_DO', { list: [fragments(301, 5, 4), fragments(300, 5, 5)] });
  await settle();
  expect([call.ui.role.body, call.ui.imgItem.skin]).toEqual(['', 'res/image/com/equipment/801004.png']);
});

// Camp 1 stands for the plain camps, camp 5 for the mixed one. The numbers in front of a percent
// sign are read off the panel in order, so the panel and the server's table must agree in sequence
// as well as in value. The sum is compared loosely because 8.6 and the like are not exact in
// binary.
test.each([
  [1, chances],
  [5, mixedChances],
])('the odds of camp %i are those of the server', async (camp, list) => {
  await open(OriginRewardPanel.instance, () => OriginRewardPanel.instance.show(camp));
  const told = texts(OriginRewardPanel.instance.ui)
    .join()
    .match(/[\d.]+(?=%)/g);
  expect(told?.map(Number)).toEqual(list.map(({ chance }) => chance));
  expect(list.reduce((sum, { chance }) => sum + chance, 0)).toBeCloseTo(100);
});

/**
 * Fills the bag so that most rules of choice have a case: number 1 is locked, number 4 has 6 stars
 * and number 5 is of the mixed camp. That leaves 2 and 3 as heroes the server would exchange.
 * Fields given in a row win over the common ones, since they are assigned last.
 */
async function openExchange(): Promise<void> {
  HeroData.GC_HERO_BAG_LIST(
    [
      { index: 1, id: 105002, camp: 1, star: 5, isLock: 1 },
      { index: 2, id: 105032, camp: 1, star: 5 },
      { index: 3, id: 205010, camp: 2, star: 4 },
      { index: 4, id: 305001, camp: 3, star: 6 },
      { index: 5, id: 505011, camp: 5, star: 5 },
    ].map(each => Object.assign(new HeroSimple(), { uuid: 'own', name: `某某${each.index}`, body: `${each.id}`, lv: 9 }, each)),
    1,
  );
  await open(exchange);
  sent();
}

test('whoever comes in place of a hero waits for the player', async () => {
  await openExchange();
  tap('btnChange');
  tap('btnChange');
  // Two taps, one query: a second one would be paid for again. The locked hero 1 is passed over
  // and 2 is taken.
  expect(sent()).toEqual([['CG_XIANZHI_ZHIHUAN_QUERY', { heroID: 105032, heroIndex: 2 }]]);
  const come = () =>
    receive('GC_XIANZHI_ZHIHUAN_QUERY', {
      heroIndex: 2,
      hero: { id: 105034, camp: 1, star: 5 },
      heroStatic: { name: '段惊弦', body: '105034' },
    });
  come();
  // The save button lies in the same strip of the dialog as the exchange button, so the second
  // half of a double tap could save at once. It has to count as an echo.
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap does not take him').toBe(true);
  tap('btnCancel');
  exchange.ui.heroTab.selectedIndex = 2;
  await settle();
  tap('GridBg');
  expect(exchange.ui.txtHeroName1.text).toBe('某某3');
  // The answer speaks of hero 2 while hero 3 is on show. The save further down must still go to
  // hero 2, the one who was asked for.
  come();
  // Neither a press beside the dialog nor its close button may drop a successor who has been paid
  // for; closing the question afterwards leaves him in place.
  press(5, 600);
  tap('btnClose');
  await settle();
  expect(exchange.inStage()).toBe(true);
  Alert.instance.close();
  expect([exchange.ui.txtHeroName2.text, exchange.ui.role2.body]).toEqual(['段惊弦', '105034']);
  tap('btnSave');
  expect(sent()).toEqual([['CG_XIANZHI_ZHIHUAN_DO', { heroID: 105032, heroIndex: 2 }]]);
});

test('who may come is not shown to a player who has left meanwhile', async () => {
  await openExchange();
  // The same answer is used twice: with the exchange open it brings up the list, after both panels
  // are closed it must open nothing.
  const tell = () => receive('GC_XIANZHI_ZHIHUAN_PREVIEW', { list: [{ id: 105034, camp: 1, star: 5 }] });
  await open(RewardPanel.instance, tell);
  RewardPanel.instance.close();
  exchange.close();
  tell();
  await settle();
  expect(RewardPanel.instance.inStage()).toBe(false);
});

test('the server exchanges a hero for one of his camp, for scrolls', async () => {
  const { ask, session } = await enter('summoner');
  const roster = session.state(Roster);
  const { index, id } = roster.recruit(session, 205010, 5);
  const scrolls = countOf(session, SCROLL);
  // A hero of 5 stars costs 100 scrolls, taken at the query and not at the save. The successor's
  // id must begin with 205 too, as 205010 does.
  const { hero: candidate } = (await ask('CG_XIANZHI_ZHIHUAN_QUERY', { heroID: id, heroIndex: index })).GC_XIANZHI_ZHIHUAN_QUERY;
  expect([Math.floor(candidate.id / 1000), countOf(session, SCROLL)]).toEqual([205, scrolls - 100]);
  await ask('CG_XIANZHI_ZHIHUAN_DO', { heroID: id, heroIndex: index });
  expect(roster.get(index)!.id).toBe(candidate.id);
  // Once, for one payment.
  roster.change(session, index, { id });
  // The old id has been put back, so a second swap would be visible. None happens, because the
  // first one cleared the candidate.
  await ask('CG_XIANZHI_ZHIHUAN_DO', { heroID: id, heroIndex: index });
  expect(roster.get(index)!.id).toBe(id);
  // Nobody else of his camp has his grade.
  const single = roster.recruit(session, 203023, 4);
  // With no successor the player gets a message instead, and the scrolls stay at the count left by
  // the first query.
  const { GC_CHAT_PAOMA } = await ask('CG_XIANZHI_ZHIHUAN_QUERY', { heroID: single.id, heroIndex: single.index });
  expect([GC_CHAT_PAOMA !== undefined, countOf(session, SCROLL)]).toEqual([true, scrolls - 100]);

  const tokens = countOf(session, TOKEN);
  // Ten summons cost ten tokens. The red dot must go out with them, whether or not tokens are
  // left, because it also asks that nothing was summoned today.
  const { GC_XIANZHI_ZHAOHUAN_DO, GC_YUNYING_UPDATE } = await ask('CG_XIANZHI_ZHAOHUAN_DO', { camp: 3, cnt: 10 });
  expect([GC_XIANZHI_ZHAOHUAN_DO.list.length, countOf(session, TOKEN)]).toEqual([10, tokens - 10]);
  // The first summon of the day is done.
  expect([GC_YUNYING_UPDATE.data.panelID, GC_YUNYING_UPDATE.data.red]).toEqual([119, 0]);
});
