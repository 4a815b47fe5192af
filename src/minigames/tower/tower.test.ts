import { expect, test, vi } from 'vitest';
import { find, logIn, pass, settle, tap, texts, wait } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global, Magic } from '../../core';
import { pointer, stage, storage } from '../../engine';
import '../../game/campaign/BattleHandler';
import '../../game/city/SceneHandler';
import { PlatformManager } from '../../platform';
import type { Panel } from '../../ui';
import { RodaRozeVovuvir as hub } from '../hub/RodaRozeVovuvir';
import { GGBattlePanel, ShenmoBattlePanel } from './BattlePanel';
import { Climber } from './Climber';
import { GGEnd, ShenmoEnd } from './EndPanel';
import { FOE_SIDE, type Grid, MAPS, OWN_SIDE, STAGES } from './stages';
import { GGPanel, ShenmoPanel } from './TowerPanel';
import './game';

const weakest = (grids: readonly Grid[]) => grids.reduce((a, b) => (b.zhandouli < a.zhandouli ? b : a));

test('each stage can be won: by treasures first, then always the weakest foe', async () => {
  const { ask } = await enter('new climber');
  for (let mapID = 1; mapID <= MAPS; mapID++)
    for (let number = 1; number <= STAGES; number++) {
      const { GC_SHENMOHUANJING_COPY_DO: begun } = await ask('CG_SHENMOHUANJING_COPY_DO', { mapID });
      expect(begun.nowCopy).toBe(number);
      const [[, ...treasures], foes] = begun.layerList.map(({ nowGridList }) => [...nowGridList]);
      for (let reward: readonly object[] | undefined; !reward; ) {
        const list = treasures.length > 0 ? treasures : foes;
        const { gidID } = weakest(list);
        list.splice(
          list.findIndex(grid => grid.gidID === gidID),
          1,
        );
        const told = await ask('CG_SHENMOHUANJING_COPY_FIGHT', { side: list === foes ? FOE_SIDE : OWN_SIDE, gidID });
        const more = told.GC_SHENMOHUANJING_COPY_GRID_SHOW;
        if (more) (more.side === OWN_SIDE ? treasures : foes).push(more.showGrid);
        reward = told.GC_SHENMOHUANJING_COPY_ISWIN?.reward;
      }
      expect(foes, `${mapID}-${number}`).toEqual([]);
    }
  const { GC_SHENMOHUANJING_QUERY: map } = await ask('CG_SHENMOHUANJING_QUERY', { mapID: 1 });
  expect(map.nowCopy).toBe(STAGES + 1);
});

/** Drags the player's figure by its middle. */
function drag(x: number, y: number): void {
  const own = climbers().find(({ x }) => x < 500)!;
  pointer.down(own.x, own.y - 40 + stage.y);
  pointer.move(x, y - 60 + stage.y);
  pointer.move(x, y - 40 + stage.y);
  pointer.up(x, y - 40 + stage.y);
}

const climbers = () => find('bg').children.filter(node => node instanceof Climber && node.visible) as Climber[];
const treasures = () => find('bg').children.filter(node => node instanceof Magic && node.visible && node.x === 210);

/** Treasures first, then the weakest foe, until the stage is over. */
async function climb(end: Panel): Promise<void> {
  while (!end.inStage()) {
    const foes = climbers().filter(({ x }) => x > 500);
    const [goal] = [...treasures(), ...foes.sort((a, b) => a.power - b.power)];
    if (goal) drag(goal.x, goal.y);
    await settle();
    pass(1300);
    await settle();
  }
}

test.each([
  ['first', hub.ZAVO_GAME_1, ShenmoPanel.instance, ShenmoBattlePanel.instance, ShenmoEnd.instance],
  ['second', hub.ZAVO_GAME_2, GGPanel.instance, GGBattlePanel.instance, GGEnd.instance],
])('the %s tower is offered in the city, and stage after stage is climbed', async (_, id, map, battle, end) => {
  Global.SMALL_GAME_ID = id;
  Global.isFirst = false;
  vi.spyOn(PlatformManager, 'isGQ').mockReturnValue(true);
  await logIn();
  await wait(() => map.inStage());
  expect(storage.get(`${id}_${Global.GLOBAL_SERVER_ID}`)).toBe('1');
  for (let number = 1; number <= 5; number++) {
    tap(`sign${number}`);
    await wait(() => battle.inStage());
    await climb(end);
    expect(texts()).toContain('获得奖励');
    tap('btnSure');
    await settle();
  }
  tap('sign5');
  expect(texts()).toContain('已通关');
  expect(battle.inStage()).toBe(false);

  tap('sign6');
  await wait(() => battle.inStage());
  const [strongest] = climbers().sort((a, b) => b.power - a.power);
  drag(strongest.x, strongest.y);
  await wait(() => end.inStage());
  expect(texts()).not.toContain('获得奖励');
  end.close();
});
