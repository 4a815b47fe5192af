import { CombatDefine } from '../../core';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';

const C = CombatDefine;

/** Which heroes stand in a line-up, by bag index, for all who want to know: as the server tells it, or as it is saved. */
export function tellTeams(teamType: number, teams: number[][]): void {
  const [first = []] = teams;
  if (teamType === C.COMBAT_TYPE3) HeroData.defendHero = first;
  if (teamType === C.COMBAT_TYPE11) HeroData.junZhuDefendHero = [0, 1, 2].map(i => teams[i] ?? []);
  if (teamType === C.COMBAT_TYPE12) HeroData.teamJJCHero = first;
  const { DianJiangTaiPanel: hub, LianbaoPanel: forge, QunYingJJPanel: arena } = features;
  if (teamType === C.COMBAT_TYPE1) {
    if (hub) {
      hub.teamType = teamType;
      hub.teamList = first;
    }
    for (const screen of [forge, arena]) if (screen) screen.teamList = first;
  }
  if (teamType === C.COMBAT_TYPE3) {
    if (hub) {
      hub.teamType1 = teamType;
      hub.teamList1 = first;
    }
    if (arena) arena.teamList1 = first;
  }
}
