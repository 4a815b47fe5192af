/*
 * Plays one town of the war through the real panels: log in, drag the map, attack twice by way of
 * the line-up and battle screens, then collect the reward. The steps depend on each other, since
 * each tap needs the panel that the step before it has opened. What is tapped is found by its name
 * in the scene, and the outcome is read from WorldWarLogic.
 */
import { expect, test, vi } from 'vitest';
import { find, logIn, open, pass, settle, tap, texts, wait } from '../../../test/harness';
import { pointer, stage } from '../../engine';
import { PanelDefine, PanelManager, RewardCommonPanel } from '../../ui';
import '../battle/BattlePanel';
import { BattleRt } from '../battle/BattleRt';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import type { GameMap } from './map/GameMap';
import { towns } from './map/plan';
import { CommonTownPanel } from './towns/CommonTownPanel';
import { WorldWarLogic } from './WorldWarLogic';
import { WorldWarPanel } from './WorldWarPanel';
import '../../../test/wholeGame';

// Five minutes, as the test walks through two whole battles.
vi.setConfig({ testTimeout: 300_000 });

test('a town is attacked twice, falls, and gives its reward on the map to which the battle leads back', async () => {
  await logIn('warrior');
  const map = WorldWarPanel.instance;
  const { id, name } = towns.find(town => town.name === '铁索关')!;
  // A function, so that each check reads the state as it is at that moment.
  const stateNow = () => WorldWarLogic.getBuildDataById(id)!.state;
  await open(map, () => PanelManager.open(PanelDefine.PANEL_ID_191));
  // The finger reaches the map through the screen over it.
  const world = stage.childAt(0) as GameMap;
  const { nx } = world;
  pointer.down(600, 1000);
  pointer.move(550, 1000);
  pointer.up(550, 1000);
  expect(world.nx).toBe(nx + 50);
  // Puts the map back where it was before the drag, so the taps that follow start from the first
  // view.
  world.watch(nx, world.ny);
  for (let attack = 0; attack < 2; attack++) {
    // Holds before both attacks: the first one must leave the town untaken.
    expect(stateNow()).toBe(1);
    await settle();
    // All towns use the same names inside, so the right one is picked among the siblings by the
    // text it shows.
    const picture = find('spBuild').parent!.parent!.children.find(town => texts(town).includes(name))!;
    await open(CommonTownPanel.instance, () => tap(picture.find('spName')!));
    pass(600);
    await open(ZZTeamShapePanel.instance, () => tap('btnFight'));
    pass(2000);
    tap('btnChallange');
    await wait(() => BattleRt.instance.inStage());
    tap('btnExit');
    await wait(() => BattleEndPanel.instance.inStage());
    pass(600);
    tap('btnOK');
    await wait(() => map.inStage());
  }
  // In this run 1 stands for a town to attack, 2 for a fallen one whose reward waits, and 3 for
  // one whose reward was collected.
  expect(stateNow()).toBe(2);
  await settle();
  pass(600);
  tap('btnGet');
  await settle();
  expect(stateNow()).toBe(3);
  expect(RewardCommonPanel.instance.showFlag).toBe(false);
});
