import { LangManager, Utils } from '../../../core';
import type { Label } from '../../../engine';
import type { HeroSimple } from '../../../net';
import type { DataHero, LineUp } from '../../../ui';

/** By place; one without an id is nobody. */
export type Team = readonly (HeroSimple | DataHero | null | undefined)[];

export const TEAMS = [1, 2, 3] as const;

export const teamName = (index: number): string => LangManager.getLangArg('第{1}队', [index + 1]);

export function showTeam(lineup: LineUp, name: Label, power: Label, team: Team, index: number): void {
  lineup.show(team);
  name.text = teamName(index);
  power.text = Utils.getZdlNum(team.reduce((sum, hero) => sum + (hero?.id ? hero.zhandouli : 0), 0));
}

/** As the server reads a line-up: heroes by their numbers, places parted by "|", teams by commas. */
export const lineUpText = (teams: readonly Team[]): string =>
  teams.map(team => Array.from({ length: 6 }, (_, i) => (team[i]?.id ? team[i].index : 0)).join('|')).join();

export const swapPicture = (isPicked: boolean): string => `res/image/com/jingji/btn_qiehuan${isPicked ? '2' : ''}.png`;
