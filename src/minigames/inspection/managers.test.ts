/*
 * Checks that a failed load ends like a game with 0 points: event sent, manager closed, load panel
 * gone, player told.
 */
import { expect, test, vi } from 'vitest';
import { texts, wait } from '../../../test/harness';
import { GameEvent, GameEventManager, Global } from '../../core';
import { LoadPanel } from '../../ui';
import './rps/game';
import { SubGameManager } from './SubGameManager';

test('a game that cannot be loaded leaves whoever offered it free to offer another', async () => {
  const over = vi.fn();
  GameEventManager.on(GameEvent.SUBGAME_OVER, null, over);
  // No such scene exists, so the path needs a cast.
  const manager = new SubGameManager('rps', 'subGame/nowhere' as keyof ScenePaths, 100);
  // Not awaited, since the load panel must be seen while loading.
  void manager.openGame();
  expect(LoadPanel.instance.onStage).toBe(true);
  await wait(() => over.mock.calls.length > 0);
  expect([over.mock.calls, manager.isOpen(), LoadPanel.instance.onStage]).toEqual([[[0]], false, false]);
  expect(texts(Global.broadcastLayer)).toEqual(['资源加载失败，请重试']);
});
