/*
 * Plays fights in the towers through the panels, by taps and by letting time pass, and checks
 * where the player ends up. `fight` starts from the open line-up and calls `finish`, which runs on
 * to the result; `leave` then returns to the panel of the tower. The panels are single instances
 * shared by both tests, so each test logs in first.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap } from '../../../test/harness';
import { LoadingPanel, type Panel, PanelManager, RapidScrollView } from '../../ui';
import '../battle/BattlePanel';
import { BattleRt } from '../battle/BattleRt';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { HuanjingMainPanel } from './HuanjingMainPanel';
import { HuanjingTowerPanel } from './HuanjingTowerPanel';
import { FLClimbtowerPanel } from './timed/FLClimbtowerPanel';
import type { FLCtFloorItem } from './timed/FLCtFloorItem';
import { ShilianTowerPanel } from './trial/ShilianTowerPanel';
import '../../../test/wholeGame';

// Whole fights are played here, so a test may take five minutes.
vi.setConfig({ testTimeout: 300_000 });

const editor = ZZTeamShapePanel.instance;
const result = BattleEndPanel.instance;

/** Skips the fight. */
async function finish(): Promise<void> {
  // The result comes at no fixed time, so the clock moves on in steps. The exit is tapped only
  // when loading is over, the battle is on stage and the result has not appeared within the same
  // step.
  while (!result.inStage()) {
    pass(500);
    await settle();
    if (!LoadingPanel.instance.inStage() && BattleRt.instance.inStage() && !result.inStage()) tap('btnExit');
  }
  pass(600);
}

/** Begins it with the line-up as it is. */
async function fight(): Promise<void> {
  pass(2000);
  tap('btnChallange');
  await finish();
}

/**
 * The tap on `btnOK` has to bring back this very panel, as `open` is given it to wait for.
 */
async function leave(tower: Panel): Promise<void> {
  await open(tower, () => tap('btnOK'));
  await settle();
}

const tower = HuanjingTowerPanel.instance;
const floors = (): { lv: number }[] => tower.ui.scroll.getComponent(RapidScrollView)!.getListData();
/**
 * `stacked` puts the player's own floor last.
 */
const here = () => floors().at(-1)!.lv;
/**
 * A row is spread over several layers, and `boxRole` lies in one of them. Layers without it add
 * nothing to the result.
 */
const whoStandsHere = () =>
  tower.ui.scroll
    .getComponent(RapidScrollView)!
    .getItemListByIndex(floors().length - 1)!
    .flatMap(layer => layer.childNamed('boxRole') ?? [])[0];

test('a player goes from floor to floor, by hand, at once, and once more from the result', async () => {
  await logIn('climbing');
  await open(HuanjingMainPanel.instance, () => PanelManager.open(246));
  pass(800);
  await open(tower, () => tap('imgTower'));
  await settle();
  const first = here();
  await open(editor, () => tap(whoStandsHere()));
  await fight();
  expect(result.isVictory).toBe(true);
  await leave(tower);
  expect(here()).toBe(first + 1);

  await open(result, () => tap('btnSkip'));
  pass(600);
  expect(result.ui.btnNext.label).toBe('下一层');
  // This goes straight into the next fight without the line-up, so `finish` follows and not
  // `fight`.
  tap('btnNext');
  await finish();
  await leave(tower);
  // Three victories in all: one by hand, one at once and one from the result.
  expect(here()).toBe(first + 3);
});

test('fights in the tower of a camp, on trial and in the race lead back there', async () => {
  await logIn('visitor');
  await open(HuanjingMainPanel.instance, () => PanelManager.open(246));
  pass(800);
  await open(tower, () => tap('zhenying1'));
  await settle();
  const { camp } = tower;
  await open(editor, () => tap(whoStandsHere()));
  await fight();
  await leave(tower);
  // A camp of 0 is the tower of all camps, so the first value makes sure that the fight really
  // took place in a camp's tower.
  expect([camp > 0, tower.camp]).toEqual([true, camp]);

  const trial = ShilianTowerPanel.instance;
  await open(trial, () => tap('btnShilian'));
  await settle();
  await open(editor, () => tap('btnSkip'));
  await fight();
  await leave(trial);

  const race = FLClimbtowerPanel.instance;
  await open(race, () => PanelManager.open(4200));
  await settle();
  const target = race.ui.list.cells.map(cell => cell.childNamed('floor') as FLCtFloorItem).at(-1)!;
  await open(editor, () => tap(target.magicPA));
  await fight();
  await leave(race);
});
