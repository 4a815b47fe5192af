/*
 * Checks the design of a rune from both ends. The first three tests drive the dialogs with
 * messages made up here: they open the panel through design, tap, and look at what is sent and
 * shown. The last one puts its requests to the server's answers and reads the finished rune from
 * the session.
 */
import { expect, test, vi } from 'vitest';
import { countOf } from '../../../../server/bag';
import { find, isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { pointer, stage } from '../../../engine';
import { BagData } from '../../../ui';
import { TipLogic } from '../../tip/TipLogic';
import '../FuwenHandler';
import { Runes } from '../server';
import { FuwenAttrSelect } from './FuwenAttrSelect';
import { FuwenCustomizePanel } from './FuwenCustomizePanel';
import { FuwenSkillSelect } from './FuwenSkillSelect';

const panel = FuwenCustomizePanel.instance;
const item = { id: 963, name: '匣', mainType: 1, cnt: 2 };
const skill = (skillID: number, lv = 1) => ({ skillID, skillName: `技${skillID}`, lv });
const open0 = { key: 0, value: 0 };

/**
 * The bag is filled first, as show takes its data from there. The closing sent() drops the query
 * of the opening, so that a test sees only its own messages.
 */
async function design(attrs: object[], skills: object[]): Promise<void> {
  receive('GC_BAG_LIST', { list: [item], isFirst: 1 });
  await open(panel, () => panel.show(BagData.getGridDataByID(963)!));
  receive('GC_FUWEN_SELECT_QUERY', { itemData: item, attrs, skills });
  pass(500);
  sent();
}

test('what is open can be chosen, what is fixed is shown, and the last piece closes the dialog', async () => {
  await design([{ key: 101, value: 40 }, open0], [skill(401), skill(0), skill(0)]);
  const { ui } = panel;
  expect([isSeen(ui.btnAttr0), texts(ui.attr0), ui.btnAttr1.label, isSeen(ui.btnSkill0), ui.btnSkill2.label]).toEqual([
    false,
    ['攻击', '40'],
    '自选属性2',
    false,
    '自选技能3',
  ]);
  tap('btnSure');
  // The second tap sends nothing, as askOnce still waits for the answer to the first.
  tap('btnSure');
  expect(sent()).toEqual([['CG_FUWEN_SELECT_SURE', { itemID: 963 }]]);
  // The bag falls to 0 before the next design arrives, and that is what makes the panel close.
  receive('GC_ITEM_BAG_CHANGE', { itemID: 963, itemCnt: 0 });
  receive('GC_FUWEN_SELECT_QUERY', { itemData: item, attrs: [open0], skills: [] });
  expect(panel.inStage()).toBe(false);
});

test('an attribute is chosen out of those on offer', async () => {
  await design([open0, open0], []);
  const { instance: chooser } = FuwenAttrSelect;
  await open(chooser, () => tap(panel.ui.btnAttr1));
  pass(500);
  expect([sent(), chooser.ui.btnSure.disabled]).toEqual([[['CG_FUWEN_SELECT_ATTR_QUERY', { itemID: 963, attrIndex: 2 }]], true]);
  const attrs = [101, 102].map(key => ({ key, value: 40 }));
  // An answer for the first place while the second is being chosen: the chooser has to ignore it,
  // so the button stays disabled.
  receive('GC_FUWEN_SELECT_ATTR_QUERY', { itemID: 963, attrIndex: 1, attrs });
  expect(chooser.ui.btnSure.disabled).toBe(true);
  receive('GC_FUWEN_SELECT_ATTR_QUERY', { itemID: 963, attrIndex: 2, attrs });
  await settle();
  const choose = (index: number) => tap(chooser.ui.list.getCell(index)!.btnSelect);
  // The answer has already selected row 0, so this tap takes the choice back.
  choose(0);
  expect(chooser.ui.btnSure.disabled).toBe(true);
  choose(1);
  for (const _ of [1, 2]) tap(chooser.ui.btnSure);
  expect(sent()).toEqual([['CG_FUWEN_SELECT_ATTR_SELECT', { itemID: 963, attrIndex: 2, selectKey: 102 }]]);
});

test('skills lie under their grades; a long press shows one without choosing it', async () => {
  await design([], [skill(0)]);
  const { instance: chooser } = FuwenSkillSelect;
  await open(chooser, () => tap(panel.ui.btnSkill0));
  // The lowest lv on offer is 2, so the dialog opens on tab 1 with the skills 3 and 4.
  receive('GC_FUWEN_SELECT_SKILL_QUERY', { itemID: 963, skillIndex: 1, skills: [skill(5, 3), skill(3, 2), skill(4, 2)] });
  await settle();
  pass(500);
  sent();
  const { btnTab, list, btnSure } = chooser.ui;
  expect([btnTab.selectedIndex, list.length]).toEqual([1, 2]);
  // No skill has lv 1, so the list is empty, yet skill 3 stays chosen and the button sends it.
  // This gives the first of the two picks below.
  btnTab.selectedIndex = 0;
  tap(btnSure);
  // No answer comes in this test, so time has to pass before askOnce lets another request through.
  pass(3000);
  // The tab selects skill 3 once more; the tap on the second cell then moves the choice to 4.
  btnTab.selectedIndex = 1;
  await settle();
  tap(list.getCell(1)!.skill);
  tap(btnSure);
  const pick = (skillID: number) => ['CG_FUWEN_SELECT_SKILL_SELECT', { itemID: 963, skillIndex: 1, skillID }];
  expect(sent()).toEqual([pick(3), pick(4)]);
  expect(find('imgSelect')).toBe(list.getCell(1)!.imgSelect);

  const tip = vi.spyOn(TipLogic, 'show').mockImplementation(() => {});
  const { x, y } = list.getCell(0)!.skill.boundsIn(stage);
  pointer.down(x + 9, y + 9 + stage.y);
  // Longer than the 1000 of a long press, so the tip appears before the release, and the tick
  // stays on the second cell.
  pass(1100);
  pointer.up(x + 9, y + 9 + stage.y);
  expect([tip.mock.calls.length, find('imgSelect')]).toEqual([1, list.getCell(1)!.imgSelect]);
});

test('on the server the rune is what the player has chosen', async () => {
  const { ask, session } = await enter('designer');
  const held = countOf(session, 963);
  await ask('CG_FUWEN_SELECT_ATTR_SELECT', { itemID: 963, attrIndex: 2, selectKey: 103 });
  const { GC_FUWEN_SELECT_ATTR_QUERY: offers } = await ask('CG_FUWEN_SELECT_ATTR_QUERY', { itemID: 963, attrIndex: 1 });
  // 103 is missing here because the second place has just taken it.
  expect(offers.attrs.map(({ key }) => key)).toEqual([101, 102, 104]);
  await ask('CG_FUWEN_SELECT_SKILL_SELECT', { itemID: 963, skillIndex: 2, skillID: 407 });
  const { GC_FUWEN_BAG_CHANGE: made } = await ask('CG_FUWEN_SELECT_SURE', { itemID: 963 });
  const rune = session.state(Runes).bag.get(made.itemIndex)!;
  // What was left open is filled by chance, so for those places the test checks only that nothing
  // occurs twice: two different attributes and three different skills.
  expect([rune.attrs[1], rune.skills[1], new Set(rune.attrs).size, new Set(rune.skills.map(({ id }) => id)).size]).toEqual([
    'HP',
    { id: 407, lv: 1 },
    2,
    3,
  ]);
  expect(countOf(session, 963)).toBe(held - 1);
});
