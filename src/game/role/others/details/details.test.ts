/*
 * Plays server answers into four of the pages and checks what they then show. Each test opens a
 * page for an invented role, lets answer deliver a message of the type that page asks for, and
 * reads the texts, the list or what is visible. The last one goes on from the page to the details
 * of an advisor.
 */
import { expect, test } from 'vitest';
import { isSeen, open, pass, receive, sent, tap, texts } from '../../../../../test/harness';
import { AdvisorNet, RoleBase } from '../../../../net';
import { ConsultantDetailPanel } from '../../../advisor/ConsultantDetailPanel';
import { RoleFengDiPanel } from './RoleFengDiPanel';
import { RoleMuLiaoPanel } from './RoleMuLiaoPanel';
import { RoleWuJiangPanel } from './RoleWuJiangPanel';
import { RoleZuoQiPanel } from './RoleZuoQiPanel';
import '../PlayerInfoHandler';

const role = (uuid = 'rival') => Object.assign(new RoleBase(), { uuid, svrIndex: 3 });
/**
 * The fields are spread last, so isEnd is 1 unless a test gives 0 for a part that others follow.
 */
const answer = (type: number, fields: Parameters<typeof receive<'GC_CHAT_PLAYER_INFO'>>[1]) => {
  receive('GC_CHAT_PLAYER_INFO', { type, isEnd: 1, ...fields });
  // Rows come in one after another.
  pass(600);
};

test('heroes show when the last page is there, the strongest first; pages of the player before are forgotten', async () => {
  const page = RoleWuJiangPanel.instance;
  const power = (...powers: number[]) => ({ heroList: powers.map(zhandouli => ({ zhandouli, name: String(zhandouli) })) });
  await open(page, () => page.show(role('before')));
  // This answer is left unfinished on purpose: if its part were kept, a hero of 900 would head the
  // list at the end.
  answer(2, { isEnd: 0, ...power(900) });
  page.show(role());
  // Showing the page again asks again, even though it is still open.
  expect(sent().map(([, { type, uuid }]) => [type, uuid])).toEqual([
    [2, 'before'],
    [2, 'rival'],
  ]);
  answer(2, { isEnd: 0, ...power(100, 300) });
  // A part that is not the last must not reach the list.
  expect(page.ui.list.array).toEqual([]);
  answer(2, power(200));
  expect(page.ui.list.array.map(({ name }) => name)).toEqual(['300', '200', '100']);
});

test('a fief: its own first, without the level, then what it does for the city', async () => {
  const page = RoleFengDiPanel.instance;
  await open(page, () => page.show(role()));
  answer(6, {});
  expect([page.ui.txtLv.text, page.ui.list.array]).toEqual(['封地未开启', []]);
  const businessAttr = [250, 300].map(value => ({ key: 22, value }));
  // Of 3 and 12 only the 12 gets a row, because the first value is the level.
  answer(6, { graden: [{ lv: 3, nowAttr: [{ num: 3 }, { num: 12 }], businessAttr }] });
  expect(texts(page.ui.list)).toEqual(['资源建筑数量', '12', '全城产速', '2.5%', '全城产速', '3%']);
  expect(page.ui.txtLv.text).toBe('封地等级:Lv.3');
});

test('of several mounts the first shows, with as many attributes as there are lines', async () => {
  const page = RoleZuoQiPanel.instance;
  await open(page, () => page.show(role()));
  const attrs = Array.from({ length: 9 }, () => ({ key: 104, value: 5 }));
  // Here 7 base attributes and 9 current ones, 16 in all, meet eight lines.
  answer(5, { mountList: [{ name: '乌骓', star: 2, lv: 4, baseAttr: attrs.slice(2), curAttr: attrs }, { name: '青骢' }] });
  expect(texts(page.ui).filter(text => text === '速度+5')).toHaveLength(8);
  expect(page.ui.txtName.text).toBe('乌骓 2阶 4级');
  // An empty answer after a full one must wipe the old mount and bring out the notice.
  answer(5, {});
  expect([page.ui.txtName.text, isSeen(page.ui.boxNone), isSeen(page.ui.boxAttr)]).toEqual(['', true, false]);
});

test('an advisor tells what he improves: the city, or heroes', async () => {
  const page = RoleMuLiaoPanel.instance;
  const detail = ConsultantDetailPanel.instance;
  await open(page, () => page.show(role()));
  answer(7, { adVisor: [{ name: '石敢', type: 1, lv: 9, suLv: 2, place: 2, list: [{ attr: { key: 22, value: 300 } }] }] });
  await open(detail, () => tap('imgHead'));
  expect(texts(detail.ui)).toEqual(expect.arrayContaining(['[蒙童] 石敢', '功曹', '9级', '全城产速', '3%']));
  // An advisor of the other type: his attribute belongs to a hero, whose name is put before it,
  // and 40 shows as +40 and not as a percentage.
  const military = Object.assign(new AdvisorNet(), { suLv: 1, type: 2, list: page.ui.list.array[0].list.slice() });
  Object.assign(military.list[0], { attr: { key: 101, value: 40 }, hero: [{ id: 1, name: '楚惊澜' }] });
  detail.show(military);
  expect([detail.ui.txtAttr1.text, detail.ui.txtValue1.text, detail.ui.boxAttr2.visible]).toEqual(['楚惊澜攻击', '+40', false]);
});
