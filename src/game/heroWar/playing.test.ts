/*
 * Plays one run from the login to its end through the panels themselves, with no message put in by
 * hand. Each round goes from the battlefield through matching and line-up into a battle and back,
 * and the battlefield's own `state` decides when the rounds stop.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, wait } from '../../../test/harness';
import type { List, Sprite } from '../../engine';
import { LoadingPanel, PanelDefine, PanelLogic, PanelManager } from '../../ui';
import { BattleRt } from '../battle/BattleRt';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { HeroData } from '../hero/HeroData';
import { FogBattleField } from './FogBattleField';
import { FogFailHeroPanel } from './FogFailHeroPanel';
import { FogMatchingPanel } from './FogMatchingPanel';
import { FogTeamPanel } from './FogTeamPanel';
import '../../../test/wholeGame';

// A run can take ten battles, eight wins with two losses or seven with three, so one test gets
// five minutes.
vi.setConfig({ testTimeout: 300_000 });

const field = FogBattleField.instance;
const bench = FogFailHeroPanel.instance;
const result = BattleEndPanel.instance;

/**
 * Confirming can bring the next offer, and the button ignores taps right after one has come in;
 * the 600 ms wait that out for the next call.
 */
async function choose(list: List, done: Sprite): Promise<void> {
  tap(list.cells[0]);
  tap(done);
  await settle();
  pass(600);
}

test('from the icon through the choice to the battles, until the run is over', async () => {
  await logIn('general');
  await open(field, () => PanelManager.open(PanelDefine.PANEL_ID_4000));
  tap('btnSelectHero');
  await settle();
  pass(600);
  // Six heroes, then a pet.
  for (let i = 0; i < 7; i++) await choose(field.ui.listOffers, field.ui.btnGo);
  expect([HeroData.fogBattleHero.length, field.pets.length, field.ui.spTotal.visible]).toEqual([6, 1, true]);

  // Whoever leaves the line-up is back where he came from, and meets the same opponent later.
  await open(FogMatchingPanel.instance, () => tap('btnMatch'));
  await open(FogTeamPanel.instance, () => tap('boxAll'));
  await open(field, () => tap('btnClose'));
  await settle();
  expect(FogMatchingPanel.instance.inStage()).toBe(false);

  for (let fights = 1; field.state === 0; fights++) {
    await open(FogMatchingPanel.instance, () => tap('btnMatch'));
    await open(FogTeamPanel.instance, () => tap('boxAll'));
    pass(2000);
    // The first one is watched, until the player leaves it.
    if (fights > 1) tap('rbtnSkip');
    tap('btnChallange');
    if (fights === 1) {
      await wait(() => BattleRt.instance.inStage() && !LoadingPanel.instance.inStage());
      pass(1000);
      tap('btnExit');
    }
    await wait(() => result.inStage());
    pass(1000);
    await open(field, () => tap('btnOK'));
    pass(500);
    await settle();
    expect([field.winCnt + field.losCnt, PanelLogic.panels.includes(FogTeamPanel.instance)]).toEqual([fights, false]);
    if (bench.inStage()) await choose(bench.ui.listHeroes, bench.ui.btnGo);
  }
  // The first two losses bring one hero each; a third ends the run without another.
  expect(HeroData.benchHeros.length).toBe(Math.min(field.losCnt, 2));
  expect(field.ui.btnReset.visible).toBe(true);
});
