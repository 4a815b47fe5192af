/*
 * Builds the tab on the stage and calls setData again and again, counting children to see that
 * lantern and effect are replaced and never pile up.
 */
import { expect, test } from 'vitest';
import { loadScenes, texts } from '../../../test/harness';
import { Hero } from '../../core';
import { stage } from '../../engine';
import { YunYingFuncNet } from '../../net';
import { WonderfulWelfareItem } from '.';

test('the tab of an event has one lantern while it is chosen, one effect at a time, and its name by the shop', async () => {
  await loadScenes('yuying/welfare/WonderfulWelfareItem');
  const tab = stage.addChild(new WonderfulWelfareItem());
  const own = tab.childCount;
  // The lantern hangs in boxAni, the effect directly on the tab, so the second number is what has
  // come since construction.
  const effects = () => [tab.boxAni.childCount, tab.childCount - own];
  for (const _ of [1, 2]) tab.setData('', '每日礼包', true, true, 10504);
  expect([...effects(), tab.redPoint.visible]).toEqual([1, 1, true]);
  tab.setData('', '每日礼包', false);
  expect([...effects(), tab.redPoint.visible]).toEqual([0, 0, false]);
  tab.dataSource = Object.assign(new YunYingFuncNet(), { panelID: 3764 });
  Hero.showPriceType = 1;
  tab.setData('', '每日礼包', false);
  // Reset before the check, so a failing expectation can't leave the setting on; setData has
  // already written the text.
  Hero.showPriceType = 0;
  expect(texts(tab)).toEqual(['特惠礼包']);
  tab.destroy();
});
