/*
 * Draws two line-ups facing each other and lets the player rearrange his own. `show` keeps the
 * very array it is given: `put`, `takeOff` and a drag write into it, then `tell` redraws bases,
 * power and formation icon before it raises the event. The place of a figure is its index in
 * `roles`, which has to match the index of its hero in `team`. Entrances wait on timers bound to
 * this object, so a new `show` or a `clear` cancels them. The foes' figures get no listeners here.
 */
import { Action, Utils } from '../../core';
import { Event, registerNode, timer, view } from '../../engine';
import type { CombatPosDefend } from '../../net';
import { PlatformManager } from '../../platform';
import { type DataHero, type Figure, NumberTextTweenCom, Widget } from '../../ui';
import { BattleData } from '../battle/formation/BattleData';
import { formationIcon } from '../battle/formation/formationIcon';
import { PLACES, type Team } from './team';

/** The time between two heroes who jump in, in ms. */
const PACE = 200;
/** So near a place, across and down, he who is dropped is meant to stand there. */
const REACH = 50;

/**
 * Both sides as they will meet. The player's own heroes are taken off by a tap, and dragged from place to place; each such
 * change raises `CHANGE`.
 */
export class LineUpField extends view('zhengzhan/LineUpField', Widget) {
  /** The player's own side. It is changed in place. */
  team: Team = [];
  /** Counted with that of the heroes, where the pet's own matters. */
  petPower = 0;

  /** By place, as all below. */
  private readonly roles = [this.grid1, this.grid2, this.grid3, this.grid4, this.grid5, this.grid6];
  private readonly foes = [this.tgrid1, this.tgrid2, this.tgrid3, this.tgrid4, this.tgrid5, this.tgrid6];
  /**
   * Copied before anything can be dragged. Figures change places within `roles`, but these values
   * stay, so `place` can bring a figure back from wherever it was dropped.
   */
  private readonly places = this.roles.map(({ x, y, zOrder }) => ({ x, y, zOrder }));
  private readonly taken = [this.myDi1, this.myDi2, this.myDi3, this.myDi4, this.myDi5, this.myDi6];
  private readonly free = [this.loc1, this.loc2, this.loc3, this.loc4, this.loc5, this.loc6];
  private readonly foeBases = [this.targetDi1, this.targetDi2, this.targetDi3, this.targetDi4, this.targetDi5, this.targetDi6];

  /**
   * The listeners carry the figure and not its place, since a drag swaps figures within `roles`;
   * the handlers look up the present index.
   */
  constructor() {
    super();
    for (const role of this.roles) {
      role.on(Event.MOUSE_DOWN, this, this.lift, [role]);
      role.on(Event.DRAG_END, this, this.putDown, [role]);
      role.on(Event.CLICK, this, this.tapped, [role]);
    }
    this.spTopLeft.on(Event.CLICK, this, () => BattleData.openZhenFa(0));
    this.spTopRight.on(Event.CLICK, this, () => BattleData.openZhenFa(1));
    this.btnZF.visible = this.btnZFTarget.visible = !PlatformManager.isDYXYX();
  }

  /** `leaps`: they come one after another, the pet last. */
  show(team: Team, pet: string, leaps: boolean): void {
    // Entrances left from the last team would otherwise run against the new one. Foes still
    // waiting are dropped too, so `showFoes` belongs after this.
    timer.clearAll(this);
    this.team = team;
    let wait = 0;
    this.roles.forEach((role, i) => {
      this.place(role, i);
      role.visible = false;
      // An empty place uses up no turn: with heroes at 0, 2 and 5 they leap at 0, 200 and 400 ms,
      // and the pet follows at 600. Without leaps `wait` stays 0.
      if (!team[i]) return;
      if (leaps) timer.after(PACE * wait++, this, this.enter, [role]);
      else this.enter(role, Action.STAND);
    });
    this.selfMoshou.visible = false;
    timer.after(PACE * wait, this, this.showPet, [pet]);
    this.refresh();
  }

  showPet(body: string): void {
    this.selfMoshou.body = body;
    this.selfMoshou.visible = body !== '';
  }

  showFoes(side: CombatPosDefend | undefined): void {
    // Clears the foes' turns alone; the player's own heroes may still be leaping in.
    timer.clear(this, this.showFoe);
    for (const node of [...this.foes, ...this.foeBases, this.targetMoshou, this.targetMoShouDi]) node.visible = false;
    this.spTopRight.visible = side !== undefined;
    this.btnZFTarget.skin = formationIcon(BattleData.targetCampNumarr);
    this.numZDLTarget.text = Utils.getZdlNum(side?.zhandouli ?? 0);
    side?.heros.forEach(({ pos, body }, i) => {
      // `pos` counts from 1, the arrays from 0. The delay follows the order in the list, so an
      // entry with a `pos` out of range is skipped but still takes its turn.
      if (pos >= 1 && pos <= PLACES) timer.after(PACE * i, this, this.showFoe, [pos - 1, body]);
    });
    if (side?.moshouBody) {
      this.targetMoshou.body = side.moshouBody;
      this.targetMoshou.visible = true;
      this.targetMoShouDi.visible = true;
    }
  }

  /** False when all places are taken. */
  put(hero: DataHero): boolean {
    // Empty places must hold null: a gap or undefined would not be found here, and `refresh` would
    // draw it as taken.
    const place = this.team.indexOf(null);
    if (place < 0) return false;
    this.team[place] = hero;
    this.enter(this.roles[place]);
    this.tell();
    return true;
  }

  /**
   * The hero must be the same object that stands in `team`; for one who is not there the index
   * would be -1 and there would be no figure to hide.
   */
  takeOff(hero: DataHero): void {
    const place = this.team.indexOf(hero);
    this.team[place] = null;
    this.roles[place].visible = false;
    this.tell();
  }

  /** Gives all figures back. */
  clear(): void {
    timer.clearAll(this);
    for (const figure of [...this.roles, ...this.foes, this.selfMoshou, this.targetMoshou]) {
      figure.body = null;
      figure.visible = false;
    }
  }

  /**
   * Looks up the hero when it runs and not when it was scheduled, so it still fits after a drag
   * has swapped figures in the meantime.
   */
  private enter(role: Figure, action: string = Action.JUMP1): void {
    // He may have been taken off before his turn came.
    const hero = this.team[this.roles.indexOf(role)];
    if (!hero) return;
    role.body = hero.body;
    role.visible = true;
    role.play(action, action === Action.STAND);
  }

  private showFoe(place: number, body: string): void {
    Object.assign(this.foes[place], { body, visible: true });
    this.foeBases[place].visible = true;
  }

  private tell(): void {
    this.refresh();
    this.emit(Event.CHANGE);
  }

  private refresh(): void {
    const { team } = this;
    this.taken.forEach((base, i) => {
      base.visible = team[i] !== null;
      this.free[i].visible = team[i] === null;
    });
    this.updataZhanli();
    this.updateCampData();
  }

  updataZhanli(): void {
    // The sum starts from the pet's power, and empty places add 0: heroes of 300 and 500 with
    // `petPower` 50 give 850.
    const power = this.team.reduce((sum, hero) => sum + (hero?.zhandouli ?? 0), this.petPower);
    this.numZDL.getComponent(NumberTextTweenCom)!.zdlValue = power;
  }

  updateCampData(): void {
    BattleData.updateLineUp(this.team);
    this.btnZF.skin = formationIcon(BattleData.campNumarr);
  }

  private place(role: Figure, i: number): void {
    Object.assign(role, this.places[i]);
  }

  /** Who is still leaping in cannot be held. */
  private isStanding({ role }: Figure): boolean {
    return role?.action === Action.STAND;
  }

  private lift(role: Figure): void {
    if (!this.isStanding(role)) return;
    // Lifts him over the other figures while he is dragged; `place` puts the old order back.
    role.zOrder = this.height;
    role.startDrag();
  }

  private tapped(role: Figure): void {
    const place = this.roles.indexOf(role);
    // The press has already raised the figure and begun a drag, so it is put back even when nobody
    // is taken off.
    this.place(role, place);
    const hero = this.team[place];
    if (hero && this.isStanding(role)) this.takeOff(hero);
  }

  private putDown(role: Figure): void {
    const { roles, team } = this;
    const from = roles.indexOf(role);
    // His own place is left out, so a drop near it ends in the snap back below. The bound is
    // exclusive: 49 off in both directions counts, 50 in either does not.
    const to = this.places.findIndex(({ x, y }, i) => i !== from && Math.abs(role.x - x) < REACH && Math.abs(role.y - y) < REACH);
    if (to < 0) {
      this.place(role, from);
      return;
    }
    // Figures and heroes are swapped together to keep their indexes matched. Dropped on an empty
    // place, the hero simply moves: the hidden figure and the null go to where he came from.
    [roles[from], roles[to]] = [roles[to], role];
    [team[from], team[to]] = [team[to], team[from]];
    for (const i of [from, to]) this.place(roles[i], i);
    this.tell();
  }
}

registerNode('zhengzhan/LineUpField', LineUpField);

declare global {
  interface SceneClasses {
    'zhengzhan/LineUpField': LineUpField;
  }
}
