/*
 * Walks from the guild's screen into the relic, turns cells by hand, then lets the scout go on
 * alone. Taps drive the real panels, and the outcome is read from `RelicData`.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, settle, tap, wait } from '../../../test/harness';
import { LoadingPanel } from '../../ui';
import { FamilyPanel } from '../guild/FamilyPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { MenuPanel } from '../main/MenuPanel';
import { FamilyMjMain } from './FamilyMjMain';
import { CellState } from './relic/cells';
import { FamilyMjTreasure } from './relic/FamilyMjTreasure';
import { MjFightAutoPanel } from './relic/MjFightAutoPanel';
import { RelicData } from './relic/RelicData';
import '../../../test/wholeGame';

const grid = FamilyMjTreasure.instance;

vi.setConfig({ testTimeout: 120_000 });

test('from the grounds of the guild into the relic: by hand, and with a scout', async () => {
  await logIn('explorer');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  await open(FamilyPanel.instance, () => FamilyPanel.instance.show());
  await open(FamilyMjMain.instance, () => FamilyPanel.instance.showmj());
  pass(500);
  // The team panel comes before the relic; the grid appears only after the team is saved.
  await open(ZZTeamShapePanel.instance, () => tap('btnExplore'));
  pass(2000);
  tap('btnSave');
  await wait(() => grid.inStage());
  expect([RelicData.curLayer, RelicData.heroDataAry.length, FamilyMjMain.instance.inStage()]).toEqual([1, 6, false]);

  // Two cells to monsters, which lock all around them.
  pass(1000);
  // Ids count from one, while the array and the `mapItem` names count from zero: cell 18 is index
  // 17 and `mapItem17`.
  const cell = (id: number) => RelicData.ruinsLevelMsg[id - 1];
  for (const id of [17, 18]) {
    tap(grid.ui[`mapItem${id - 1}` as 'mapItem0']);
    await settle();
  }
  // Turning 18 uncovers monsters, and its neighbour 19 is locked by them.
  expect([cell(18).status, cell(19).isLock]).toEqual([CellState.MONSTERS, 1]);

  // The scout serves those who hold the lifetime card.
  receive('GC_UPDATE_ENTER', { finalCard: 1 });
  pass(1000);
  await open(MjFightAutoPanel.instance, () => tap('btnAuto'));
  tap('btnStart');
  pass(500);
  await settle();
  // Cell 10 was not tapped above, so its leaving the lit state shows that the scout is at work.
  await wait(() => cell(10).status !== CellState.LIT);
});
