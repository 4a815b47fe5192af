import { CombatDefine } from '../../core';
import { type DataHero, GridType, PanelLogic } from '../../ui';
import { GRID_TYPE2, GRID_TYPE5, GRID_TYPE9, GRID_TYPE13 } from '../../ui/grids/GridType';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { openScreen } from '../openScreen';

/** How the editor differs for a type of combat. */
export interface Mode {
  /** Drawn up in two or three teams. */
  isInTeams?: boolean;
  /** For later: there is no fight to begin. */
  isPlan?: boolean;
  /** They wait for whoever attacks the player. */
  isGuard?: boolean;
  /** Closing is not offered. */
  isForced?: boolean;
  /** Stays when the line-up has been sent. */
  stays?: boolean;
  /** Who may stand in it, where that is not every hero of the player. */
  heroes?(lent: readonly DataHero[]): readonly DataHero[];
  /** Heroes are lent also without life. */
  lendsFallen?: boolean;
  /** What the cells of the heroes show, as flags of `GridType`. */
  cells?: number;
  /** Life lasts from one fight to the next: in numbers, or in percent. */
  life?: 'numbers' | 'percent';
  /** Number of the lock on those who stand in another team. */
  lock?: number;
  /** In place of a name that the server leaves out. */
  name?: string;
  /** Another screen sets the order of the teams. */
  hasOrder?: boolean;
  /** The server's note holds the conditions for stars. */
  hasStars?: boolean;
  /** Besides closing. */
  sent?(): void;
  /** In place of going back to the screen below. */
  closed?(): void;
}

const C = CombatDefine;
const byCamp = GRID_TYPE2 + GRID_TYPE9 + GRID_TYPE13;
const withLife = GridType.HERO2 + GRID_TYPE5;

/** A type that is missing here has no traits of its own. */
export const modes: { readonly [type: number]: Mode | undefined } = {
  [C.COMBAT_TYPE1]: { isPlan: true },
  [C.COMBAT_TYPE3]: { isGuard: true },
  [C.COMBAT_TYPE10]: { isInTeams: true, sent: () => features.JunZhuJJPanel?.show() },
  [C.COMBAT_TYPE11]: { isInTeams: true, hasOrder: true, name: '对决', lock: 5 },
  [C.COMBAT_TYPE13]: { sent: () => features.JingjiTeamPanel?.show(2) },
  [C.COMBAT_TYPE15]: { heroes: () => features.GuoguanData?.getFightHeros() ?? [], cells: withLife, life: 'numbers' },
  [C.COMBAT_TYPE31]: { stays: true, cells: byCamp },
  [C.COMBAT_TYPE43]: { isInTeams: true },
  [C.COMBAT_TYPE46]: {
    closed() {
      PanelLogic.clear();
      openScreen(features.KingWarMainPanel);
    },
  },
  [C.COMBAT_TYPE47]: { isForced: true },
  [C.COMBAT_TYPE55]: { isGuard: true },
  [C.COMBAT_TYPE62]: { isGuard: true },
  [C.COMBAT_TYPE64]: {
    stays: true,
    cells: withLife,
    life: 'percent',
    heroes() {
      const { helpheros = [], heroList = [] } = features.CaveMonsterDialog ?? {};
      return [...helpheros, ...heroList];
    },
  },
  [C.COMBAT_TYPE65]: { hasStars: true },
  [C.COMBAT_TYPE66]: {
    isPlan: true,
    cells: byCamp,
    lendsFallen: true,
    heroes: lent => [...lent, ...HeroData.getActiveHeros()],
  },
  [C.COMBAT_TYPE68]: { isGuard: true },
};
