/*
 * Tests the war soul panels, mostly by playing in server messages with `receive` and comparing
 * what the panels show and send. Before each test the bag of heroes arrives and the main panel
 * opens on the war soul tab of hero 1. `sent` hands over the messages gathered since its last
 * call, so a bare `sent()` drops what came before the step under test. The last test asks the
 * local server itself.
 */
import { beforeEach, expect, test } from 'vitest';
import { pay } from '../../../../server/bag';
import { strongest } from '../../../../server/roster';
import { isSeen, open, pass, receive, sent, settle, tap, texts } from '../../../../test/harness';
import { enter } from '../../../../test/world';
import { CailiaoChoosePanel } from '../../../ui';
import { HeroData } from '../../hero/HeroData';
import '../../hero/HeroHandler';
import { HeroMainPanel } from '../../hero/HeroMainPanel';
import { HeroWuHunPanel } from './HeroWuHunPanel';
import { WuHunJinJieSuccess } from './WuHunJinJieSuccess';
import { WuHunLockPanel } from './WuHunLockPanel';
import { WuHunLvUpPanel } from './WuHunLvUpPanel';
import './WuHunHandler';

const tab = HeroWuHunPanel.instance;

/**
 * All five are the same hero. 1 to 3 have five stars, 4 and 5 have one, and 3 is in resonance, so
 * 2 is the only one that can be given up for 1.
 */
const heroes = [1, 2, 3, 4, 5].map(index => ({
  index,
  id: 200,
  star: index < 4 ? 5 : 1,
  isGongMing: Number(index === 3),
  uuid: 'u',
}));
const skill = { id: 411, icon: '411', name: '龙吟', lv: 1 };
/**
 * Levels 1 to 4 bring 10 to 40 of a bonus, and level 5 brings the skill, in the shape that the
 * server's `nodeRecord` has.
 */
const list = [1, 2, 3, 4, 5].map(needLv => (needLv < 5 ? { key: 101, value: needLv * 10, needLv } : { needLv, skill: [skill] }));
const node = (id: number, lv: number, status: number, upNeed = {}) => ({
  id,
  name: `星${id}`,
  lv,
  icon: '411',
  list,
  upNeed,
  star: 7,
  status,
});
const needsHero = { heros: [{ id: 200, star: 5, cnt: 1 }], items: [] };
/**
 * The first node is full and the second is one step short of it, so the button on the tab acts on
 * node 2. The rest wait with status 3.
 */
const nodes = [node(1, 5, 2), node(2, 4, 1, needsHero), node(3, 0, 3), node(4, 0, 3), node(5, 0, 3)];
const names = () => sent().map(([name]) => name);

beforeEach(async () => {
  receive('GC_HERO_BAG_LIST', { list: heroes, isFirst: 1 });
  await open(HeroMainPanel.instance, () => {
    const all = HeroData.getActiveHeros();
    HeroMainPanel.instance.show(HeroData.getGridDataByIndex(1)!, all, HeroMainPanel.instance.WUHUN);
  });
  await settle();
});

test('a node is fed with the copies that the player chooses, and hands on to the next one when it is full', async () => {
  receive('GC_WUHUN_JUEXING_QUERY', { heroIndex: 1, name: '青龙', icon: '1', list: nodes, status: 1, dot: 2 });
  // A dot of 2 means that a node can awaken, so the mark at that button is lit and the one for
  // levels is not.
  expect([texts(tab.ui.boxWoke), tab.ui.redWoke.visible, tab.ui.redHun.visible]).toEqual([['0/1', '觉醒'], true, false]);
  sent();
  // The server judges whether that is enough.
  tap('btnWoke');
  expect(sent()).toEqual([['CG_WUHUN_JUEXING_UP', { heroIndex: 1, id: 2, inputIDList: [], inputIndexList: [] }]]);
  // The server refuses with a notice. After it the button sends again.
  receive('GC_CHAT_PAOMA', {});

  // Neither he himself, nor one of other stars, nor one in resonance.
  tap(tab.ui.cell1);
  await settle();
  pass(500);
  const chooser = CailiaoChoosePanel.instance;
  expect(texts(chooser.ui.txtNeed)).toEqual(['/1']);
  tap('GridBg');
  tap('btnSure');
  tap('btnWoke');
  // The second tap comes before any answer, and only one request is expected.
  tap('btnWoke');
  expect(sent()).toEqual([['CG_WUHUN_JUEXING_UP', { heroIndex: 1, id: 2, inputIDList: [200], inputIndexList: [2] }]]);

  receive('GC_WUHUN_JUEXING_UP', { heroIndex: 1, data: node(2, 5, 2), dot: 0 });
  expect([texts(tab.ui.txtStatus), HeroMainPanel.instance.ui.redHun.visible]).toEqual([[], false]);
  await settle();
  // With node 2 full, the icon of the third is no longer grey, and the panel of success has come
  // up.
  expect([tab.ui.item3.boxIcon.gray, WuHunJinJieSuccess.instance.inStage()]).toEqual([false, true]);
});

test('after a step to the next hero nothing is sent until his own war soul is there', () => {
  receive('GC_WUHUN_JUEXING_QUERY', { heroIndex: 1, name: '青龙', icon: '1', list: nodes, status: 1 });
  tap('btnRight');
  sent();
  // Hero 2 is on show but the soul at hand is still that of hero 1, so a request now could name
  // the wrong one.
  tap('btnHun');
  expect(sent()).toEqual([]);
  receive('GC_WUHUN_JUEXING_QUERY', { heroIndex: 2, name: '白虎', icon: '2', list: nodes, status: 1 });
  tap('btnHun');
  expect(names()).toEqual(['CG_WUHUN_LV_QUERY']);
});

test('a sleeping war soul presents itself; it is woken there, later on the tab, or not at all', async () => {
  receive('GC_WUHUN_JUEXING_QUERY', { heroIndex: 1, name: '青龙', icon: '1', list: nodes, status: 0, dot: 1 });
  // Status 0 is enough to bring up the overlay, with no tap.
  await settle();
  const overlay = WuHunLockPanel.instance;
  expect(overlay.inStage()).toBe(true);
  tap(overlay.ui.boxHun);
  expect([overlay.inStage(), isSeen(tab.ui.boxFigure), isSeen(tab.ui.btnLock)]).toEqual([false, false, true]);

  overlay.open();
  sent();
  tap(overlay.ui.btnLock);
  // Tapped twice, yet one request is expected.
  tap(overlay.ui.btnLock);
  expect(names()).toEqual(['CG_WUHUN_UNLOCK']);
  // An answer about another hero must not change the overlay of this one.
  receive('GC_WUHUN_UNLOCK', { heroIndex: 2 });
  expect(overlay.ui.btnLock.visible).toBe(true);
  receive('GC_WUHUN_UNLOCK', { heroIndex: 1 });
  tap(overlay.ui.boxHun);
  // Straight after the awakening a tap does not close the overlay. It does once 3000 more have
  // passed.
  expect(overlay.inStage()).toBe(true);
  await settle();
  pass(3000);
  tap(overlay.ui.boxHun);
  expect([overlay.inStage(), isSeen(tab.ui.boxFigure)]).toEqual([false, true]);
});

// One case for each status of `tellLevel`: below the limit, at a limit that another node can
// raise, and at the final one.
test.each([
  [9, 10, 1, ['9', '10'], '+0'],
  [10, 10, 2, ['当前已满级'], '觉醒下一颗武魂可提升等级上限'],
  [60, 60, 3, ['已满级'], '已升至最高等级，人力终有穷时'],
])('level %i of %i, with status %i', async (lv, maxLv, status, levels, words) => {
  receive('GC_WUHUN_JUEXING_QUERY', { heroIndex: 1, name: '青龙', icon: '1', list: nodes, status: 1, dot: 4 });
  const state = {
    lv,
    maxLv,
    status,
    items: [
      { id: 111, cnt: 5 },
      { id: 101, cnt: 9 },
    ],
    nextAttr: [{ key: 101, value: 30 }],
  };
  tap('btnHun');
  receive('GC_WUHUN_LV_QUERY', state);
  await settle();
  const { ui } = WuHunLvUpPanel.instance;
  expect([...texts(ui.boxLv), ...texts(ui.txtMax)]).toEqual(levels);
  expect([...texts(ui.attrs), ...texts(ui.txtStatus)]).toContain(words);
  WuHunLvUpPanel.instance.close();
  // An answer that arrives after the panel was closed must not open it again.
  receive('GC_WUHUN_LV_QUERY', state);
  await settle();
  expect(WuHunLvUpPanel.instance.inStage()).toBe(false);
});

test('in the local world a war soul costs what it says, and makes its hero stronger', async () => {
  const { session, ask } = await enter('stargazer');
  const [{ hero, power }] = strongest(session);
  const { index: heroIndex } = hero;
  const { GC_WUHUN_JUEXING_QUERY: soul } = await ask('CG_WUHUN_JUEXING_QUERY', { heroIndex });
  // The strongest hero starts with his third node at level 4, so its next step asks for a copy.
  const [need] = soul.list[2].upNeed.heros;
  const copy = strongest(session).find(({ hero: each }) => each.id === need.id && each.star === need.star)!.hero;
  const refusal = async () => (await ask('CG_WUHUN_JUEXING_UP', { heroIndex, id: 3 })).GC_CHAT_PAOMA?.item.msg;
  expect(await refusal()).toBe('请先选择材料武将');
  // Without a copy he learns that he has the shards for one, or else where they are.
  copy.isLock = 1;
  // A locked copy does not count for `hasCopy`, so the server goes on to the fragments and finds
  // at least 50.
  expect(await refusal()).toBe('碎片已足，可在仓库中召唤此武将');
  pay(session, [[hero.id, 20]]);
  // Now fewer than 50 are left, and the server pushes the item instead of a notice.
  expect(await refusal()).toBeUndefined();
  copy.isLock = 0;
  const step = { heroIndex, id: 3, inputIDList: [copy.id], inputIndexList: [copy.index] };
  const told = await ask('CG_WUHUN_JUEXING_UP', step);
  // Both halves of the step: the node has reached 5, and the chosen copy has left the bag.
  expect([told.GC_WUHUN_JUEXING_UP.data.lv, told.GC_HERO_BAG_DELETE.index]).toEqual([5, copy.index]);
  await ask('CG_WUHUN_LV_UP', { heroIndex });
  expect(strongest(session)[0].power).toBeGreaterThan(power);
});
