/*
 * Checks which tip opens for which kind of data, and what the tips of skills and heroes then show.
 * The first tests put stubs into `features` that only report their name to `opened`, so no real
 * panel is needed there. The later ones drive the real single instances through the harness: a tip
 * is shown, `sent` tells what it asked, `receive` plays the server, and the fields of its `ui` are
 * compared. The stubs live in the shared `features` object, so it is filled before each test and
 * put back after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, receive, sent, settle } from '../../../test/harness';
import { GameEvent, GameEventManager, ItemDefine, MySoundManager, RoleAttr } from '../../core';
import { Equip, FuWen, type FuwenSkillInfo, HeroSimple, ItemData, SkillNet } from '../../net';
import { DataItem, DataSkill, GridLogic } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { HeroInfoSimple } from './HeroInfoSimple';
import { SkillPreviewPanel } from './SkillPreviewPanel';
import { SkillTipPanel } from './SkillTipPanel';
import { TipLogic } from './TipLogic';

/**
 * Fields are copied onto a real instance, so checks by class still work and whatever isn't given
 * keeps its default.
 */
const make = <T extends object>(kind: new () => T, fields: Partial<T> = {}) => Object.assign(new kind(), fields);
const { MAINTYPE_ITEM, ITEM_SUBTYPE_CURIO } = ItemDefine;

const opened = vi.fn();
const sound = vi.spyOn(MySoundManager, 'playUISound');
/**
 * Tips are opened by different methods, and each of these reports the same name. `setTip` reports
 * nothing, since handing over data is not an opening.
 */
const tip = (name: string) => ({ show: () => opened(name), showTip: () => opened(name), setTip() {}, open: () => opened(name) });
const before = { ...features };

beforeEach(() => {
  for (const name of ['ItemInfoPanel', 'HeroInfoSimple', 'BagFuwenPanel', 'FuwenPrePanel', 'QWZTip'] as const)
    Object.assign(features, { [name]: tip(name) });
});

afterEach(() => {
  // The three keys are emptied first because copying `before` can't remove a key that it lacks; a
  // stub would then outlive its test. `before` comes last, so a value that it does hold wins.
  Object.assign(features, { BagFuwenPanel: undefined, FuwenPrePanel: undefined, QWZTip: undefined }, before);
  // This forgets the calls but leaves the spies in place, so the next test counts from zero.
  vi.clearAllMocks();
});

test.each([
  ['a plain item', make(ItemData), 'ItemInfoPanel'],
  ['equipment', make(ItemData, { equip: [make(Equip)] }), 'ItemInfoPanel'],
  ['a curio', make(ItemData, { mainType: MAINTYPE_ITEM, subType: ITEM_SUBTYPE_CURIO }), 'QWZTip'],
  ['a rune of the bag', make(ItemData, { fuwen: [make(FuWen, { index: 3 })] }), 'BagFuwenPanel'],
  ['any other rune', make(ItemData, { fuwen: [make(FuWen)] }), 'FuwenPrePanel'],
  ['a hero', make(HeroSimple), 'HeroInfoSimple'],
  ['a hero of a cell', GridLogic.create(make(HeroSimple)), 'HeroInfoSimple'],
  ['nothing', null, null],
])('%s has its own tip', (_, data, name) => {
  TipLogic.show(data);
  // Comparing the whole list of calls also catches a second tip opening beside the right one.
  expect(opened.mock.calls).toEqual(name ? [[name]] : []);
  // The curio's opens with the answer of the server.
  expect(sound).toHaveBeenCalledTimes(name && name !== 'QWZTip' ? 1 : 0);
});

test('a tip keeps its item, whatever cells show meanwhile', () => {
  TipLogic.init();
  let data: unknown;
  // The stub keeps the very object that it is handed, not a copy, so a later change to that object
  // would be seen below.
  Object.assign(features.ItemInfoPanel!, { setTip: (value: unknown) => (data = value) });
  GameEventManager.event(GameEvent.OPEN_TIP, make(ItemData, { id: 7 }));
  // If the tip had been given an object that this call fills anew, its id would now read 8 instead
  // of 7.
  GridLogic.getStaticGridData(make(ItemData, { id: 8 }));
  expect(data).toMatchObject({ id: 7 });
  expect(data).toBeInstanceOf(DataItem);
});

const skillData = (source: SkillNet | FuwenSkillInfo) => {
  const data = new DataSkill();
  data.setData(source);
  return data;
};

test('the tip of a skill stands above its cell, and says what a locked one waits for', async () => {
  const tip = SkillTipPanel.instance;
  const show = (fields: Partial<SkillNet>, locked = false, x = 420, y = 700) =>
    open(tip, () => tip.show(skillData(make(SkillNet, { id: 3, ...fields })), locked, false, x, y));
  await show({ lv: 2 });
  const { boxTip, txtJiesuo, btnPreview } = tip.ui;
  // The lower edge of the box rests on the given y of 700. Its left edge is 100 for an x of 420,
  // which is 320 further left.
  expect([boxTip.x, boxTip.y + boxTip.height, txtJiesuo.visible, btnPreview.visible]).toEqual([100, 700, false, true]);
  tip.close();
  await show({ need: 4 }, true, 60);
  // The same shift from an x of 60 would give -260, outside the screen, so the box is expected at
  // 20 instead.
  expect([boxTip.x, txtJiesuo.text, btnPreview.visible]).toEqual([20, '品阶4解锁', false]);
  tip.close();

  // The skill shown has id 3, the third of these. No `need` is passed below, so the 3 in the text
  // has to come from this list.
  features.HeroShareTipPanel = { inStage: () => true, skillData: [1, 2, 3].map(id => make(SkillNet, { id })) } as never;
  await show({ type: 5 }, true);
  expect(txtJiesuo.text).toBe('赋能3解锁');
  // The common clean-up doesn't name this key, so the test empties it itself.
  features.HeroShareTipPanel = undefined;
});

test('the levels of a skill come in pieces, and those ahead are pale', async () => {
  const preview = SkillPreviewPanel.instance;
  preview.show(7, 2);
  expect(sent()).toEqual([['CG_HERO_SKILL_DETAIL', { id: 7, petID: 0 }]]);
  // An end without any levels must not open the panel.
  receive('GC_HERO_SKILL_DETAIL', { isEnd: 1 });
  await settle();
  expect(preview.inStage()).toBe(false);
  // The first piece lacks `isEnd`, so its two levels have to be kept until the last piece brings
  // the third.
  receive('GC_HERO_SKILL_DETAIL', { list: [{ lv: 1 }, { lv: 2, needStar: 3 }] });
  receive('GC_HERO_SKILL_DETAIL', { isEnd: 1, list: [{ lv: 3, needStar: 6, desc: '伤'.repeat(100) }] });
  await settle();
  const { listSkills } = preview.ui;
  // The player is at level 2, so levels 1 and 2 carry no condition although the second has a
  // `needStar` of 3. Only level 3 names its 6 stars.
  expect([0, 1, 2].map(i => listSkills.getCell(i)!.txtLock.text)).toEqual(['', '', '(武将6星激活)']);
  expect([listSkills.getCell(2)!.txtName.alpha, listSkills.spaceY]).toEqual([0.5, 16]);
});

test("a card shows the player's own hero as he has grown, anybody else as the general is", async () => {
  const card = HeroInfoSimple.instance;
  const own = make(HeroSimple, { id: 5, index: 2, uuid: 'own' });
  // This makes the hero one of the player's own. The stranger further down has the same id and
  // index, so only the uuid tells them apart.
  HeroData.GC_HERO_BAG_LIST([own], 1);
  const attrs = [{ key: RoleAttr.ATK, value: 1234.5 }];
  const skill = (need = 0) => ({ icon: '1', need });
  const general = { id: 5, quality: 1, attrs, skillID: skill(), beSkill: [skill(1), skill(2), skill(), skill()] };

  await open(card, () => card.show(own));
  expect(sent().map(([name]) => name)).toEqual(['CG_HERO_BAG_STATIC', 'CG_HERO_BAG_DYNAMIC']);
  // The dynamic answer comes before the static one, which brings 1234.5 for the same attribute.
  // The card must still end up with 9000.
  receive('GC_HERO_BAG_DYNAMIC', { index: 2, data: { ...general, attrs: [{ key: RoleAttr.ATK, value: 9000 }] } });
  receive('GC_HERO_BAG_STATIC', { data: { id: 5, name: '铁无衣', army: 4 }, dynamicData: general });
  const { txtName, txtAttr1, txtAttr2, skill2, skill3, skill4 } = card.ui;
  expect([txtName.text, txtAttr1.text]).toEqual(['铁无衣', '9000']);
  card.close();

  await open(card, () => card.show(make(HeroSimple, { id: 5, index: 2, uuid: 'other' })));
  expect(sent().map(([name]) => name)).toEqual(['CG_HERO_BAG_STATIC']);
  // The card is one shared instance, so nothing of the hero shown before may remain while the
  // answer is awaited.
  expect([txtAttr1.text, skill2.visible]).toEqual(['', false]);
  receive('GC_HERO_BAG_STATIC', { data: { id: 5 }, dynamicData: general });
  // 1234.5 is rounded to 1235, and with a single attribute given the second text stays empty.
  expect([txtAttr1.text, txtAttr2.text]).toEqual(['1235', '']);
  // Of the passive skills, the one with `need` 1 is expected open and the one with `need` 2
  // locked, for a general of quality 1. One without a `need` still shows.
  expect([skill2.isLock, skill3.isLock, skill4.visible]).toEqual([false, true, true]);
});
