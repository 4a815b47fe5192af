/*
 * Checks that written costs follow the bag, the gold and the city's goods. hold and earn change
 * what the player has, and the labels must then be right without being set again.
 */
import { expect, test } from 'vitest';
import { texts } from '../../../test/harness';
import { features, Hero, RoleAttr } from '../../core';
import { Label, stage } from '../../engine';
import { ItemData } from '../../net';
import { BagData } from '../items';
import { Costs, lacking, showCost, showNeed } from './costs';
import { MoneyItem } from './MoneyItem';

const SCROLL = { id: 123, cnt: 5 };
const WOOD = { id: 903, cnt: 40 };
const GOLD = { id: 101, cnt: 1000 };

const hold = (cnt: number) => BagData.GC_BAG_CHANGE(123, cnt, [Object.assign(new ItemData(), { id: 123, cnt })]);
function earn(gold: number): void {
  Hero.setAttrValue(RoleAttr.JINBI, gold);
  MoneyItem.attrUpdate();
}

test('costs follow what the player has, and tell whether all is there', () => {
  // Ids from 900 to 950 are looked up here rather than in MoneyItem, so 100 of WOOD are held
  // throughout.
  features.ProductManager = { getValueByIcon: () => 100 } as unknown as Features['ProductManager'];
  hold(9);
  earn(1999);
  const costs = stage.addChild(new Costs());
  // Their answer is still on its way.
  expect(costs.enough).toBe(false);
  costs.setCosts([SCROLL, WOOD, GOLD], { times: 2 });
  expect(texts(costs)).toEqual(['9/10', '100/80', '1999/2000']);
  // Twice the costs are 10, 80 and 2000; 9 scrolls and 1999 gold each fall one short.
  expect(lacking([SCROLL, WOOD, GOLD], 2)).toEqual([SCROLL, GOLD]);

  hold(10);
  expect(costs.enough).toBe(false);
  earn(2000);
  expect(costs.enough).toBe(true);
  expect(texts(costs)).toEqual(['10/10', '100/80', '2000/2000']);
  costs.destroy();
});

test('a price turns red while it is too high, and gets its own colour back', () => {
  hold(4);
  const label = stage.addChild(Object.assign(new Label(), { color: '#123456' }));
  expect(showCost(label, SCROLL, { alone: true })).toBe(false);
  expect([label.text, label.color]).toEqual(['5', '#a82a20']);
  hold(5);
  // CostText noted the label's colour before its first red, and restores that one.
  expect([label.text, label.color]).toEqual(['5', '#123456']);
  // Something else is counted there now.
  showNeed(label, 0, 1);
  // showNeed has set the component's cost to null, so its update returns before writing and the
  // new 6 doesn't show.
  hold(6);
  expect(label.text).toBe('0/1');
  label.destroy();
});
