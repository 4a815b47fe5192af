/*
 * Runs the panel against messages made up as if from the server, and checks the texts of the rows,
 * the taps, the lookups by number and the countdown. The steps build on each other: a tap before
 * the list has arrived must do nothing, and the same tap afterwards must open the screen.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, receive, sent, tap, texts } from '../../../test/harness';
import { Hero, RoleAttr } from '../../core';
import type { JJCActNet, RoleBase } from '../../net';
import { CenterBroadcast, PanelManager, RapidScrollView } from '../../ui';
import '../arena/JjcHandler';
import '../roleSystem/RoleSystemHandler';
import { GamePlayListPanel } from './GamePlayListPanel';
import { plays } from './plays';

const panel = GamePlayListPanel.instance;
const row = (panelID: number) => {
  // A row is spread over several nodes, one for each layer. The first is the ground that takes the
  // tap, and the texts are gathered from all of them.
  const nodes = panel.ui.panelList
    .getComponent(RapidScrollView)!
    .getItemListByIndex(plays.findIndex(play => play.panelID === panelID))!;
  return { ground: nodes[0], texts: nodes.flatMap(texts) };
};

test('each way to play shows what the server tells of it, and opens from its level on', async () => {
  // The level is set twice because enter reads it from roleBase, while the countdown of a copy
  // reads the attribute.
  Hero.roleBase = { lv: 35 } as RoleBase;
  Hero.setAttrValue(RoleAttr.LEVEL, 35);
  receive('GC_ROLESYSTEM_QUERY', {
    list: plays.map(({ feature }) => ({ id: feature, isOpen: Number(feature !== 309), lv: 20 })),
  });
  await open(panel);
  pass(100);
  const shown = vi.spyOn(PanelManager, 'open').mockImplementation(() => {});
  const toast = vi.spyOn(CenterBroadcast, 'show');
  tap(row(46).ground);
  expect(shown).not.toHaveBeenCalled();

  receive('GC_JJC_ACT_LIST', {
    list: [
      { panelID: 46, actType: 1, desc: '每日比试', zlType: 1, boardType: 7 },
      { panelID: 515, actType: 2, state: 1, leftTime: 90, lv: 40 },
    ],
    copyList: [{ panelID: 246, arg: 12, state: 1, startLefTime: 5, lv: 36 }],
  });
  expect(row(46).texts).toEqual(expect.arrayContaining(['每日比试', '我的排名：——', '防守战力：——']));
  expect(row(246).texts).toEqual(expect.arrayContaining(['我的层数：12', '20级解锁']));
  // The tower needs level 36 and the hero has 35, so its five seconds are not shown.
  expect(row(246).texts.join()).not.toContain('倒计时');
  expect(row(515).texts.join()).toMatch(/排行重置倒计时：1分(30|29)秒/);
  // Other code asks by the number.
  expect([3, 9, 10].map(index => panel.getPanelId(index))).toEqual([515, 85, 0]);
  expect(panel.getDesc(panel.getItemData(515) as JJCActNet)).toMatch(/^排行重置倒计时：1分/);
  tap(row(46).ground);
  tap(row(515).ground);
  expect([shown.mock.calls, toast.mock.calls]).toEqual([[[46]], [['等级40级开启']]]);

  sent();
  // 92 seconds outlast the 90 of the season, and the end of the countdown asks for the list again.
  pass(92_000);
  expect(sent().map(([name]) => name)).toContain('CG_JJC_ACT_LIST');
  shown.mockRestore();
  toast.mockRestore();
});
