/*
 * Checks the recast tab against hand-made server messages, then the rule of the lucky cast on the
 * server itself. Before each test rune 7 is opened on the tab, with rune 8 beside it in the bag.
 * Time is moved on with pass, because a cast is sent only after its animation.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { runeSkills } from '../../../../server/world/runes';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { Alert, FuwenData } from '../../../ui';
import '../FuwenHandler';
import { FuWenPanel } from '../FuWenPanel';
import { Runes } from '../server';
import { FuWenResetPanel } from './FuWenResetPanel';

const screen = FuWenPanel.instance;
const { instance: page } = FuWenResetPanel;
const skill = (lv: number) => ({ skillID: 401, skillName: '破阵', lv });
const details = (index: number, skills: object[] = [skill(0)]) => ({
  id: 80003,
  index,
  lv: 1,
  attrs: [{ key: 101, value: 50 }],
  skills,
});
const item = (index: number) => ({ id: 80003, name: '兵符', mainType: 1, rare: 4, cnt: 1, fuwen: [details(index)] });
/**
 * Without a fuwenTemp in more, the tab takes it that nothing has been cast yet.
 */
const answer = (index: number, more: object = {}) =>
  receive('GC_FUWEN_REFRESH_QUERY', { fuwen: details(index), refreshCnt: 3, needCnt: 10, ...more });

beforeEach(async () => {
  FuwenData.clear();
  receive('GC_FUWEN_BAG_LIST', { list: [item(7), item(8)] });
  const all = FuwenData.getDatasByType();
  await open(screen, () => screen.show(FuwenData.getGridDataByIndex(7)!, all, 0, screen.TYPE_RESET));
  await settle();
  // Empties the record of sent messages, so that a test does not see those of the opening.
  sent();
});

test('a rune is cast again only while it is on the screen itself, and what came of it can be kept', () => {
  // This is about rune 8, so the tab ignores it and the tap has nothing to cast.
  answer(8);
  tap(page.ui.btnRefresh);
  pass(2000);
  expect(sent()).toEqual([]);
  answer(7);
  expect([isSeen(page.ui.btnSave), texts(page.ui.attrsNew), page.ui.txtCount.text]).toEqual([
    false,
    ['???', '???'],
    '再重铸7次触发幸运重铸',
  ]);
  tap(page.ui.btnRefresh);
  expect(sent()).toEqual([]);
  pass(3500);
  const rune = { fuwenID: 80003, fuwenIndex: 7, pos: 0, heroID: 0, heroIndex: 0 };
  // The first cast is still unanswered, so this tap is dropped and one message remains.
  tap(page.ui.btnRefresh);
  pass(2000);
  expect(sent()).toEqual([['CG_FUWEN_REFRESH_DO', rune]]);
  answer(7, { fuwenTemp: details(7), refreshCnt: 10 });
  expect([page.ui.btnRefresh.label, page.ui.txtCount.text]).toEqual(['幸运重铸', '本次重铸触发幸运重铸']);
  pass(50);
  tap(page.ui.btnSave);
  expect(sent()).toEqual([['CG_FUWEN_REFRESH_SAVE', rune]]);
});

test('a skill of a high grade is not cast away without a question, until the player wants none', async () => {
  // One skill of grade 3 is enough for the question, as all must lie below it to go without.
  answer(7, { fuwenTemp: details(7, [skill(1), skill(3)]) });
  await open(Alert.instance, () => tap(page.ui.btnRefresh));
  pass(500);
  // The tick is kept even though the question is then declined: nothing is sent now, and the next
  // tap casts at once.
  tap('btnLogin');
  tap('btnCancel');
  pass(2000);
  expect(sent()).toEqual([]);
  tap(page.ui.btnRefresh);
  pass(2000);
  expect(sent().map(([name]) => name)).toEqual(['CG_FUWEN_REFRESH_DO']);
});

test('on the server a cast is an offer until it is saved, and the eleventh is lucky', async () => {
  const { ask, session } = await enter('caster');
  const rune = [...session.state(Runes).bag.values()].find(({ id }) => id === 80003)!;
  const place = { fuwenID: rune.id, fuwenIndex: rune.index };
  // Kept as text, because a saved cast changes the rune object itself.
  const before = JSON.stringify(rune);
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // The count rises from 0 to 10. The tenth cast still finds 9, so none of these is lucky.
  for (let i = 0; i < 10; i++) await ask('CG_FUWEN_REFRESH_DO', place);
  const { GC_FUWEN_REFRESH_QUERY: state } = await ask('CG_FUWEN_REFRESH_QUERY', place);
  expect([state.refreshCnt, state.needCnt, state.fuwenTemp.skills.map(({ lv }) => lv)]).toEqual([10, 10, [0, 0]]);
  await ask('CG_FUWEN_REFRESH_DO', place);
  vi.restoreAllMocks();
  expect(JSON.stringify(rune)).toBe(before);
  const { GC_FUWEN_REFRESH_QUERY: saved } = await ask('CG_FUWEN_REFRESH_SAVE', place);
  // The lucky cast has set the count back to 0, saving has used up the offer, and the skills have
  // grade 2, the best for this rune.
  expect([saved.refreshCnt, saved.fuwenTemp.attrs, rune.skills]).toEqual([
    0,
    [],
    runeSkills.slice(0, 2).map(([id]) => ({ id, lv: 2 })),
  ]);
});
