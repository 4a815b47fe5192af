/*
 * Hands the hub the four panels of the archery game as one list, with the range itself first.
 */
import type { Game } from '../hub/games';
import { shejianPanel } from './shejianPanel';
import { shejianRankDialog } from './shejianRankDialog';
import { shejianrestartPanel } from './shejianrestartPanel';
import { shejianresultPanel } from './shejianresultPanel';

export default {
  screens: [shejianPanel.instance, shejianresultPanel.instance, shejianrestartPanel.instance, shejianRankDialog.instance],
} satisfies Game;
