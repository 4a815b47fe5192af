/*
 * Hands the hub the three panels of the picture puzzle as its screens.
 */
import type { Game } from '../hub/games';
import { PTYXGamePanel } from './PTYXGamePanel';
import { PTYXLevelPanel } from './PTYXLevelPanel';
import { PTYXMainPanel } from './PTYXMainPanel';

export default {
  screens: [PTYXLevelPanel.instance, PTYXGamePanel.instance, PTYXMainPanel.instance],
} satisfies Game;
