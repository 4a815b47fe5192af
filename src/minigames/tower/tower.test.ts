/*
 * Tests the towers at three levels: the rules of the stages alone, one battle screen fed by hand,
 * and both games played from login to defeat. The helpers find things by where they stand: the
 * player's figure left of x 500, foes right of it, treasures at exactly 210. A change in the
 * layout of the battle therefore breaks them first.
 */
import { expect, test, vi } from 'vitest';
import { find, logIn, open, pass, sent, settle, tap, texts, wait } from '../../../test/harness';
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
import { choose, FOE_SIDE, MAPS, OWN_SIDE, STAGES, stageOf } from './stages';
import { GGPanel, ShenmoPanel } from './TowerPanel';
import './game';

test('each stage can be won: by treasures first, then always the weakest foe', () => {
  for (let mapID = 1; mapID <= MAPS; mapID++)
    for (let number = 1; number <= STAGES; number++) {
      // `choose` uses the stage up, so each round has one treasure or foe less to deal with.
      // Taking the weakest foe is enough as a proof: power does not fall, and if the weakest is
      // too strong, so are all the others.
      const stage = stageOf(mapID, number);
      for (let isWon = false; !isWon; ) {
        const [treasure] = stage.treasures;
        const [foe] = stage.foes.toSorted((a, b) => a.zhandouli - b.zhandouli);
        const outcome = treasure ? choose(stage, OWN_SIDE, treasure.gidID) : choose(stage, FOE_SIDE, foe.gidID);
        expect(outcome, `${mapID}-${number}`).toMatchObject({ isLost: false });
        isWon = (outcome as { isWon: boolean }).isWon;
      }
    }
});

/** Drags the player's figure by its middle. */
function drag(x: number, y: number, isTakenAway = false): void {
  // The figure is seized 40 above its own y and let go 40 above the goal's, so the grip stays the
  // same from start to end.
  const own = climbers().find(({ x }) => x < 500)!;
  pointer.down(own.x, own.y - 40 + stage.y);
  pointer.move(x, y - 60 + stage.y);
  pointer.move(x, y - 40 + stage.y);
  if (isTakenAway) pointer.cancel();
  else pointer.up(x, y - 40 + stage.y);
}

const climbers = () => find('bg').children.filter(node => node instanceof Climber && node.visible) as Climber[];
const treasures = () => find('bg').children.filter(node => node instanceof Magic && node.visible && node.x === 210);

test('a touch that the system takes away starts no fight', async () => {
  const { instance: battle } = ShenmoBattlePanel;
  const layer = (side: number, gidID: number, body: number) => ({ side, nowGridList: [{ gidID, body, zhandouli: 9 }] });
  await open(battle, () => battle.GC_SHENMOHUANJING_COPY_DO(1, 1, [layer(OWN_SIDE, 1, 0), layer(FOE_SIDE, 2, 900001)]));
  const [own, foe] = climbers().sort((a, b) => a.x - b.x);
  // Copied before the drag, as `own` is the living node and its position changes with it.
  const { x, y } = own;
  drag(foe.x, foe.y, true);
  expect([own.x, own.y, sent()]).toEqual([x, y, []]);
  // The same drag, now completed, shows that the cancelled one has not left the screen stuck.
  drag(foe.x, foe.y);
  expect(sent()).toEqual([['CG_SHENMOHUANJING_COPY_FIGHT', { side: FOE_SIDE, gidID: 2 }]]);
  battle.close();
});

/** Treasures first, then the weakest foe, until the stage is over. */
async function climb(end: Panel): Promise<void> {
  while (!end.inStage()) {
    const foes = climbers().filter(({ x }) => x > 500);
    // Treasures come first in the list, so a foe is the goal only when none is left. With nobody
    // in sight the round just lets time pass.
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
  // Five stages, so that the first reward with a third item is among them.
  for (let number = 1; number <= 5; number++) {
    tap(`sign${number}`);
    await wait(() => battle.inStage());
    await climb(end);
    expect(texts()).toContain('获得奖励');
    tap('btnSure');
    await settle();
  }
  // Stage 5 is won by now: a tap brings a message and opens no battle.
  tap('sign5');
  expect(texts()).toContain('已通关');
  expect(battle.inStage()).toBe(false);

  tap('sign6');
  await wait(() => battle.inStage());
  // The list includes the player, yet a foe comes first: `stageOf` makes the foe that follows a
  // treasure stronger than the player was before it, and at stage 6 one such foe is there from the
  // start. Dragging to him must lose.
  const [strongest] = climbers().sort((a, b) => b.power - a.power);
  drag(strongest.x, strongest.y);
  await wait(() => end.inStage());
  expect(texts()).not.toContain('获得奖励');
  end.close();
});
