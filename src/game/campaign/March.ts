import { Action, ConfigManager, Hero } from '../../core';
import type { Box } from '../../engine';
import { Figure } from '../../ui';

/** The soldiers of one barracks. */
interface Army {
  product: number;
  num: number;
  body: string;
}

const ROWS = 7;
/** The barracks of each column: cavalry, bowmen, spearmen, shieldmen. */
const columns = [17, 15, 14, 16];
const ownColumns = [0, 50, 90, 130].map(x => 50 + x);
/** Beyond the edge, until both sides clash. */
const foeColumns = [130, 80, 40, 0].map(x => 800 + x);
const TOP = 600;
const SOLDIER = 0.26;
const WOMAN = 2;

interface Marchers {
  armies: readonly Army[];
  /** Bodies of the heroes. */
  heroes: readonly string[];
  /** Of the enemy's soldiers, by column, and that of the boss when he stands in the way. */
  foes: readonly string[];
  boss: string;
  mount: { x: number; y: number };
}

/** The army on its way through the land, and whom it meets. */
export class March {
  private readonly own: Figure[];
  private readonly foes: Figure[];
  private readonly heroes: Figure[];
  private readonly lord: Figure;
  private readonly mount: Figure;
  private readonly boss: Figure;

  constructor(boxHero: Box, boxRole: Box) {
    const stand = (box: Box, x: number, y: number, size: number, mirrored = false) =>
      box.addChild(Object.assign(new Figure(), { x, y, size, mirrored, zOrder: y }));
    const troop = (box: Box, places: number[], mirrored: boolean) =>
      places.flatMap((x, column) =>
        Array.from({ length: ROWS }, (_, row) => stand(box, x, TOP + 42 * row + 21 * (column % 2), SOLDIER, mirrored)),
      );
    this.own = troop(boxHero, ownColumns, false);
    this.foes = troop(boxRole, foeColumns, true);
    this.heroes = Array.from({ length: 6 }, (_, i) => stand(boxHero, 262 + (i % 2) * 34, TOP + 54 * i, 0.36));
    this.mount = stand(boxHero, 0, 0, 0.5);
    this.lord = stand(boxHero, 400, 740, 0.46);
    this.boss = stand(boxRole, 550, 760, 0.8, true);
  }

  show({ armies, heroes, foes, boss, mount }: Marchers): void {
    const isAnybody = heroes.length > 0;
    const action = boss ? Action.IDLE : Action.RUN;
    const put = (figure: Figure, body: string, action: string) => {
      figure.body = isAnybody ? body : '';
      if (figure.action !== action) figure.play(action);
    };
    this.own.forEach((soldier, i) => put(soldier, bodyOf(armies, columns[Math.floor(i / ROWS)]), action));
    this.foes.forEach((soldier, i) => put(soldier, boss ? '' : (foes[Math.floor(i / ROWS)] ?? ''), Action.RUN));
    this.heroes.forEach((hero, i) => put(hero, heroes[i] ?? '', action));
    put(this.boss, boss, Action.IDLE);

    const { epoch, sex, mountBody } = Hero.roleBase;
    const { manBody, grilBody } = lordOf(epoch);
    put(this.lord, sex === WOMAN ? grilBody : manBody, mountBody ? Action.IDLE : action);
    put(this.mount, mountBody && `mount/${mountBody}`, action);
    this.mount.x = 400 + mount.x;
    this.mount.y = 760 + mount.y;
    this.mount.zOrder = this.lord.zOrder - 1;
  }
}

/** Of the soldiers of a barracks; empty when there are none. */
const bodyOf = (armies: readonly Army[], barracks: number) =>
  armies.find(({ product, num }) => product === barracks && num > 0)?.body ?? '';

const lordOf = (epoch: number) => {
  const row = ConfigManager.epochList[epoch - 1];
  return { ...(row[14] as { manBody: string }), ...(row[15] as { grilBody: string }) };
};
