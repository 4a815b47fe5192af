/*
 * Opens each panel of the match-three game directly, with the tables loaded and the player's data
 * filled in first. The exported functions do nothing until called; a name with a colon opens the
 * same panel in another state.
 */
import { MassLoader } from '../../core';
import { Handler } from '../../engine';
import { opened, type Panel } from '../../ui';
import { ThreeEliminateBagPanel } from './ThreeEliminateBagPanel';
import { ThreeEliminateGamePanel } from './ThreeEliminateGamePanel';
import { tables } from './ThreeEliminateLoginPanel';
import { ThreeEliminatePlayerMgr } from './ThreeEliminatePlayerMgr';
import { ThreeEliminateResultPanel } from './ThreeEliminateResultPanel';
import { ThreeEliminateShopPanel } from './ThreeEliminateShopPanel';

const game = ThreeEliminateGamePanel.instance;

/** With what the start screen loads, and some of each item. */
const to = (panel: Panel) => async () => {
  await new Promise<void>(done => {
    MassLoader.load(
      tables,
      Handler.create(null, () => done()),
    );
  });
  const player = ThreeEliminatePlayerMgr.Instance;
  player.loadData();
  // Adds the difference, so the counts come to 2, 3, 4 and so on whatever was saved.
  for (const [i, { num }] of player.ItemList.entries()) player.addItemByIndex(i, 2 + i - num);
  await opened(panel);
};

export default {
  ThreeEliminateGamePanel: to(game),
  'ThreeEliminateGamePanel:level2': async () => {
    await to(game)();
    // Only after the panel is open, to replace the level it began with by the second.
    game.init(1);
  },
  ThreeEliminateResultPanel: async () => {
    await to(game)();
    ThreeEliminateResultPanel.instance.show(game);
  },
  ThreeEliminateShopPanel: to(ThreeEliminateShopPanel.instance),
  ThreeEliminateBagPanel: to(ThreeEliminateBagPanel.instance),
};
