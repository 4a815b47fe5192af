/*
 * Hands on the three panels of the sliding block game as its screens.
 */
import type { Game } from '../hub/games';
import { HRDGamePanel } from './HRDGamePanel';
import { HRDLoadPanel } from './HRDLoadPanel';
import { HRDResultPanel } from './HRDResultPanel';

export default {
  screens: [HRDLoadPanel.instance, HRDGamePanel.instance, HRDResultPanel.instance],
} satisfies Game;
