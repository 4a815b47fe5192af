/*
 * Lists the screens of the idle game for the hub and stops its timers at the end.
 */
import { timer } from '../../engine';
import type { Game } from '../hub/games';
import { BagControl } from './BagControl';
import { ChapterControl } from './ChapterControl';
import { ExpeditionControl } from './ExpeditionControl';
import { FightControl } from './FightControl';
import { GameData } from './GameData';
import { HangUpGameMainPanel } from './HangUpGameMainPanel';
import { HomeControl } from './HomeControl';
import { ManorControl } from './ManorControl';
import { ResultControl } from './ResultControl';

export default {
  screens: [
    HangUpGameMainPanel.instance,
    HomeControl.instance,
    BagControl.instance,
    ExpeditionControl.instance,
    ManorControl.instance,
    ChapterControl.instance,
    FightControl.instance,
    ResultControl.instance,
  ],
  end() {
    // Both timers are kept in the shared `GameData`, not in a screen, so closing the panels is no
    // substitute for clearing them here.
    const { missionTimer, manorTimer } = GameData.getInstance();
    timer.clearAll(missionTimer);
    timer.clearAll(manorTimer);
  },
} satisfies Game;
