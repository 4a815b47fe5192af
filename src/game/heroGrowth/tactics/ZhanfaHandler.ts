/*
 * Routes the server's messages about tactic slots to the panels that show them. The tab takes its
 * list and single-slot updates directly, the queries that open a dialog first pass through
 * overHero, and the answers to finished actions go straight to their panels. One slot query may be
 * answered by any of three dialogs, so all three are registered for the same request name.
 */
import { features } from '../../../core';
import { handle } from '../../../net';
import { GraspSuccessPanel } from './GraspSuccessPanel';
import { HeroTacticsPanel } from './HeroTacticsPanel';
import { TacticsGraspPanel } from './TacticsGraspPanel';
import { TacticsResetPanel } from './TacticsResetPanel';
import { TacticsUnlockPanel } from './TacticsUnlockPanel';
import { TacticsUnlockSuccess } from './TacticsUnlockSuccess';
import { TacticsUpPanel } from './TacticsUpPanel';

const tab = HeroTacticsPanel.instance;

/** On a slow connection the player may have left the hero before the dialog about a slot can open. */
const overHero =
  <Terms extends unknown[]>(show: (...terms: Terms) => void) =>
  (...terms: Terms): void => {
    // A HeroMainPanel that is not there yet counts as off stage, so the message is dropped.
    if (features.HeroMainPanel?.inStage()) show(...terms);
  };

// The server knows which of them a slot needs.
for (const { instance } of [TacticsUnlockPanel, TacticsGraspPanel, TacticsUpPanel]) instance.answersTo('CG_ZHANFA_GRID_QUERY');

handle('ZhanfaHandler', {
  // The red flag in the middle is dropped; the tab gets the hero's index and the list.
  GC_ZHANFA_QUERY: (ind, _red, list) => tab.GC_ZHANFA_QUERY(ind, list),
  GC_ZHANFA_UPDATE: (ind, grid) => tab.GC_ZHANFA_UPDATE(ind, grid),
  GC_ZHANFA_LOCK_QUERY: overHero((...terms) => TacticsUnlockPanel.instance.GC_ZHANFA_LOCK_QUERY(...terms)),
  GC_ZHANFA_LOCK_DO: (...slot) => TacticsUnlockSuccess.instance.GC_ZHANFA_LOCK_DO(...slot),
  GC_ZHANFA_JIHUO_QUERY: overHero((...terms) => TacticsGraspPanel.instance.GC_ZHANFA_JIHUO_QUERY(...terms)),
  GC_ZHANFA_JIHUO_DO: (...learnt) => GraspSuccessPanel.instance.GC_ZHANFA_JIHUO_DO(...learnt),
  GC_ZHANFA_UP_QUERY: overHero((...terms) => TacticsUpPanel.instance.GC_ZHANFA_UP_QUERY(...terms)),
  GC_ZHANFA_UP_DO: () => TacticsUpPanel.instance.GC_ZHANFA_UP_DO(),
  GC_ZHANFA_RESET_QUERY: overHero((...terms) => TacticsResetPanel.instance.GC_ZHANFA_RESET_QUERY(...terms)),
  GC_ZHANFA_RESET_DO: () => TacticsResetPanel.instance.GC_ZHANFA_RESET_DO(),
});
