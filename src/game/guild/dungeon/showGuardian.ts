/*
 * Fills the guardian's part of a scene from a list of heroes, clearing the old cell first so that
 * repeated calls don't pile up cells.
 */
import type { HeroSimple } from '../../../net';
import { GridsManager, GridType } from '../../../ui';

type Parts = Pick<ScenePaths['familyMj/FamilyMjMenshenDialog'], 'figure' | 'boxGuardian' | 'imgHp' | 'txtHp'>;

/**
 * Equals the width of `imgHp` in `Guardian`; half the life draws 185.
 */
const FULL_BAR = 370;

/** The first of them stands there; the bar has the life of all. */
export function showGuardian({ figure, boxGuardian, imgHp, txtHp }: Parts, heroes: readonly HeroSimple[]): void {
  GridsManager.recycleAllItemModule(boxGuardian);
  if (heroes.length === 0) return;
  GridsManager.addCell(boxGuardian, heroes[0], GridType.HERO1, { index: 0, x: 0, scale: 1 });
  figure.body = heroes[0].body;
  const sum = (field: 'hp' | 'hpMax') => heroes.reduce((all, hero) => all + hero[field], 0);
  const left = sum('hpMax') > 0 ? sum('hp') / sum('hpMax') : 0;
  imgHp.width = FULL_BAR * left;
  // Rounded up, so 1 of 1000 still reads 1%, not 0%.
  txtHp.text = `${Math.ceil(left * 100)}%`;
}
