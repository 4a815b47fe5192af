/*
 * Checks the bonus sums by feeding server messages through the handlers to the open panel, and
 * checks the icon names directly. CombatHandler is imported for its side effects alone.
 */
import { beforeEach, expect, test } from 'vitest';
import { open, receive, sent, texts } from '../../../../test/harness';
import { RoleAttr } from '../../../core';
import { signals } from '../../../ui';
import '../CombatHandler';
import { BattleData } from './BattleData';
import { formationIcon } from './formationIcon';
import { ZhenFaPanel } from './ZhenFaPanel';

const { ATK_RATE, HP_RATE } = RoleAttr;
const attr = (key: number, value: number) => ({ key, value });
/**
 * Positions count from 1, so line(1, 5) puts camp 1 at position 1 and camp 5 at position 2.
 */
const line = (...camps: number[]) => camps.map((camp, i) => ({ pos: i + 1, camp }));

beforeEach(() => {
  // BattleData is shared by the whole module, so bonuses from an earlier test would otherwise
  // remain.
  Object.assign(BattleData, { basicsAttr: undefined, expandAttr: undefined });
});

test('a tier counts for every camp that has reached it, the bonus of a camp for each of its heroes', async () => {
  receive('GC_COMBAT_POS_DEFEND_QUERY', { targetInfo: [{ heros: line(1, 1, 1, 5, 5, 5) }] });
  BattleData.openZhenFa(1);
  expect(sent()).toEqual([['CG_COMBAT_POS_ATTR_QUERY', {}]]);
  await open(ZhenFaPanel.instance, () =>
    receive('GC_COMBAT_POS_ATTR_QUERY', {
      basicsAttr: [
        { num: 2, attrs: [attr(HP_RATE, 900)] },
        { num: 3, attrs: [attr(ATK_RATE, 100)] },
      ],
      expandAttr: [{ camp: 5, attrs: [attr(ATK_RATE, 10), attr(HP_RATE, 50)] }],
    }),
  );
  // Attack: both camps have three heroes, so 100 counts twice, and three heroes of camp 5 add 10
  // each: 230. Life: 3 times 50 is 150; the 900 needs a camp of exactly two.
  expect(BattleData.targetAttr).toEqual([attr(ATK_RATE, 230), attr(HP_RATE, 150)]);
  expect(texts(ZhenFaPanel.instance.ui)).toEqual(expect.arrayContaining(['+2.3%  攻击加成', '+1.5%  生命加成']));
  const colours = [ZhenFaPanel.instance.ui.txtTier1, ZhenFaPanel.instance.ui.txtTier2].map(({ color }) => color);
  expect(colours).toEqual(['#81523a', signals().good]);
  ZhenFaPanel.instance.close();
  // An answer that comes after closing must not bring the panel back.
  receive('GC_COMBAT_POS_ATTR_QUERY', {});
  expect(ZhenFaPanel.instance.inStage()).toBe(false);
});

// Six heroes with one largest camp give its number, a tie for the largest gives 'quan', and any
// other sum gives 0.
test.each([
  [[0, 6, 0, 0, 0, 0, 0], '2'],
  [[4, 0, 1, 1, 0, 0, 0], '1'],
  [[3, 0, 3, 0, 0, 0, 0], 'quan'],
  [[2, 2, 2, 0, 0, 0, 0], 'quan'],
  [[5, 0, 0, 0, 0, 0, 0], '0'],
])('a line-up of %j has the formation %s', (counts, name) => {
  expect(formationIcon(counts)).toBe(`res/image/com/zhengzhan/team/icon_zhenfa${name}.png`);
});
