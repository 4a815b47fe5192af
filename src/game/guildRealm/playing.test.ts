import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, texts } from '../../../test/harness';
import { Hero } from '../../core';
import { Alert, LoadingPanel, RewardCommonPanel } from '../../ui';
import { FamilyPanel } from '../guild/FamilyPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { MenuPanel } from '../main/MenuPanel';
import { FamilyMjMain } from './FamilyMjMain';
import { CellState } from './relic/cells';
import { FamilyMjStageReward } from './relic/FamilyMjStageReward';
import { FamilyMjTreasure } from './relic/FamilyMjTreasure';
import { MjFightAutoPanel } from './relic/MjFightAutoPanel';
import { RelicData } from './relic/RelicData';

import.meta.glob(
  ['../**/*Handler.ts', '../main/MainPanel.ts', '../city/**/*.ts', '!../**/*.test.ts', '!../**/{server,art,ways}.ts'],
  { eager: true },
);

const grid = FamilyMjTreasure.instance;

vi.setConfig({ testTimeout: 120_000 });

async function wait(until: () => boolean, steps = 200): Promise<void> {
  for (let i = 0; i < steps && !until(); i++) {
    pass(500);
    await settle();
  }
  expect(until()).toBe(true);
}

test('a relic is explored whole, three layers deep, from the grounds of the guild', async () => {
  await logIn('explorer');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  await open(FamilyPanel.instance, () => FamilyPanel.instance.show());
  await open(FamilyMjMain.instance, () => FamilyPanel.instance.showmj());
  pass(500);
  await open(ZZTeamShapePanel.instance, () => tap('btnExplore'));
  pass(2000);
  tap('btnSave');
  await wait(() => grid.inStage());
  expect([RelicData.curLayer, RelicData.heroDataAry.length, FamilyMjMain.instance.inStage()]).toEqual([1, 6, false]);

  // By hand: a cell beside the entrance, and what lies in it.
  pass(1000);
  const lit = RelicData.ruinsLevelMsg.findIndex(
    ({ id, status, isLock }) => status === CellState.LIT && isLock === 0 && id % 7 > 1,
  );
  tap(grid.ui[`mapItem${lit}` as 'mapItem0']);
  await settle();
  expect(RelicData.ruinsLevelMsg[lit].status).not.toBe(CellState.LIT);

  expect(Hero.finalCard).toBe(true);
  pass(1000);
  await open(MjFightAutoPanel.instance, () => tap('btnAuto'));
  tap('checkStamina');
  tap('btnStart');
  await wait(() => MjFightAutoPanel.instance.ui.btnComplete.visible, 2000);
  expect(texts()).toContain('此次旅程完美结束，看看获得了那些奖励吧！');
  expect(RelicData.curLayer).toBe(3);
  await open(RewardCommonPanel.instance, () => tap('btnComplete'));
  RewardCommonPanel.instance.close();
  MjFightAutoPanel.instance.close();

  // The explorer leaves the last treasure to his lord.
  pass(1000);
  const last = RelicData.ruinsLevelMsg.findIndex(({ status }) => status === CellState.UNLOCKED);
  await open(FamilyMjStageReward.instance, () => grid.clickAreaLevel(RelicData.ruinsLevelMsg[last], grid.ui.boxCells));
  expect(FamilyMjStageReward.instance.ui.imgCleared.visible).toBe(true);
  expect(Alert.instance.inStage()).toBe(false);
});
