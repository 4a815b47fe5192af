/*
 * Gathers the shared instances of the five screens for the hub. Importing the start screen here
 * also sets it as the home to which the others lead back.
 */
import type { Game } from '../hub/games';
import { ThreeEliminateBagPanel } from './ThreeEliminateBagPanel';
import { ThreeEliminateGamePanel } from './ThreeEliminateGamePanel';
import { ThreeEliminateLoginPanel } from './ThreeEliminateLoginPanel';
import { ThreeEliminateResultPanel } from './ThreeEliminateResultPanel';
import { ThreeEliminateShopPanel } from './ThreeEliminateShopPanel';

export default {
  screens: [
    ThreeEliminateLoginPanel.instance,
    ThreeEliminateGamePanel.instance,
    ThreeEliminateResultPanel.instance,
    ThreeEliminateShopPanel.instance,
    ThreeEliminateBagPanel.instance,
  ],
} satisfies Game;
