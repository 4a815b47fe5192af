import { Action, type Magic, Utils } from '../../../core';
import { type Sprite, timer } from '../../../engine';
import type { GBFightLine } from '../../../net';
import type { Cell } from '../../isometric/Grid';
import type { IsometricMap } from '../../isometric/IsometricMap';
import { MapUnit } from '../../isometric/MapUnit';
import { Result } from '../result';
import { BattleFieldHpItem } from './BattleFieldHpItem';

const OWN_WAY = 'res/image/com/battlefield/ownWay';
const DUST = 'zhengzhan/qunjiayanwu';
const DUST_SCALE = 0.27;
/** Above an army's head. */
const BAR_Y = -216;
/** The middle of the bar within its view, for the player's army and for the enemy. */
const BAR_X = { own: -75, enemy: -165 };
/** How far two armies step towards each other, as a share of the way from cell to cell. */
const STEP = 0.3;
/** How long the outcome is seen, in ms. */
const AFTERMATH = 1600;
const WAY_HOME = 2500;

/** Life that was last shown of an army and of its enemy. */
export interface Life {
  own: number;
  enemy: number;
}

/** An army on its way: it marches along a line of arrows, meets the enemy and fights. */
export class ArmyLine {
  readonly army: MapUnit;
  /** Soldiers who have come out of a stronghold. */
  private sortie: MapUnit | null = null;
  private way: Sprite | null = null;
  private dust: Magic | null = null;
  private readonly bars: BattleFieldHpItem[] = [];
  private readonly path: readonly Cell[];

  constructor(
    private readonly map: IsometricMap,
    private readonly line: GBFightLine,
    private readonly life: Life,
    /** The troop that holds the point; null for a stronghold. */
    private readonly troop: MapUnit | null,
    /** Where somebody else stands. */
    taken: readonly Cell[],
    private readonly ended: () => void,
  ) {
    const start = { col: line.initPosX, row: line.initPosY };
    this.path = this.findWay(start, taken);
    this.army = new MapUnit(map).showFigure(line.body, undefined, true);
    map.add(this.army, start);
    this.showBar(this.army, true);
    if (line.result === Result.HOME) this.turnBack(start);
    else if (line.ts > 0) this.march();
    else this.fight();
  }

  /** Whoever comes later stands beside the others, if there is room. */
  private findWay(start: Cell, taken: readonly Cell[]): readonly Cell[] {
    const { paths } = this.map;
    const free = taken.filter(cell => !paths.isBlocked(cell));
    for (const cell of free) paths.setBlocked(cell, true);
    const around = paths.find(start, this.target);
    for (const cell of free) paths.setBlocked(cell, false);
    return around ?? paths.find(start, this.target) ?? [];
  }

  /** Where it fights. */
  get end(): Cell {
    return this.path.at(-1) ?? this.army;
  }

  private get target(): Cell {
    return { col: this.line.posX, row: this.line.posY };
  }

  private march(): void {
    const { army, path, line, map } = this;
    if (path.length === 0) return;
    this.way = map.showWay(
      [army, ...path].map(({ col, row }) => ({ col, row })),
      OWN_WAY,
    );
    army.onArrival = () => this.clash();
    army.march(path, line.totalTs * 1000, (line.totalTs - line.ts) * 1000);
  }

  /** It has been there for a while. */
  private fight(): void {
    this.army.place(this.end);
    this.clash();
  }

  private clash(): void {
    const { army, map, line } = this;
    const { x, y } = map.grid.centreOf(this.target);
    const across = x - army.x;
    const down = y - army.y;
    this.way?.destroy();
    this.way = null;
    const enemy = this.troop ?? this.comeOut(across, down);
    army.x -= across * STEP;
    army.y -= down * STEP;
    army.way = across < 0 ? -1 : 1;
    enemy.way = -army.way;
    this.showBar(enemy, false);
    if (line.result === Result.NONE) {
      for (const unit of [army, enemy]) unit.play(Action.ATTACT1);
      this.dust = Utils.playMagic(army, across / 2, down / 2 - 20, DUST, Action.DEFAULT, true, DUST_SCALE);
      return;
    }
    const hasWon = line.result === Result.WON;
    (hasWon ? enemy : army).play(Action.DEAD, false);
    (hasWon ? army : enemy).play(Action.IDLE);
    timer.once(AFTERMATH, army, this.ended);
  }

  private comeOut(across: number, down: number): MapUnit {
    const { map, line } = this;
    const sortie = new MapUnit(map).showFigure(line.defBody, undefined, true);
    map.add(sortie, this.target);
    sortie.x -= across * STEP;
    // In front of the stronghold, also where the army comes from behind.
    sortie.y += Math.max(-down * STEP, 0) + 1;
    this.sortie = sortie;
    return sortie;
  }

  /** It goes home from where it was. */
  private turnBack(start: Cell): void {
    const { army, path, line } = this;
    const passed = Math.floor((path.length * (line.totalTs - line.ts)) / Math.max(line.totalTs, 1));
    if (passed === 0) {
      timer.once(AFTERMATH, army, this.ended);
      return;
    }
    army.place(path[passed - 1]);
    army.onArrival = this.ended;
    army.march([...path.slice(0, passed - 1).reverse(), start], WAY_HOME);
  }

  private showBar(unit: MapUnit, isOwn: boolean): void {
    const { aMaxHp, aDelHp, dMaxHp, dDelHp } = this.line;
    const bar = BattleFieldHpItem.getInstance();
    bar.x = isOwn ? BAR_X.own : BAR_X.enemy;
    bar.y = BAR_Y;
    unit.addChild(bar);
    this.bars.push(bar);
    if (isOwn) {
      bar.setData(aMaxHp, this.life.own, aMaxHp - aDelHp, true);
      this.life.own = aMaxHp - aDelHp;
    } else {
      bar.setData(dMaxHp, this.life.enemy, dMaxHp - dDelHp, false);
      this.life.enemy = dMaxHp - dDelHp;
    }
  }

  /** The map may have been cleared before. */
  dispose(): void {
    timer.clearAll(this.army);
    // Whoever is taken off the map ends his walk, and would begin to fight.
    this.army.onArrival = null;
    this.dust?.dispose();
    this.way?.destroy();
    for (const bar of this.bars.splice(0)) bar.dispose();
    this.troop?.play(Action.IDLE);
    this.map.remove(this.army);
    if (this.sortie) this.map.remove(this.sortie);
  }
}
