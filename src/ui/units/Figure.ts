import { Action, GameUnit } from '../../core';
import { Event, registerNode, Sprite } from '../../engine';
import { Role } from './Role';
import { STATURE } from './stature';

/**
 * A place for somebody to stand, feet at the middle of its lower edge. He goes back to the pool of all figures when another
 * takes his place, and while it is off the stage.
 */
export class Figure extends Sprite {
  /** Of the drawing, which is some 310 high. */
  size = 0.7;
  /** Looks to the left. */
  mirrored = false;
  action: string = Action.IDLE;
  /** Without it he goes on standing after the first time. */
  loop = true;
  shadow = true;
  /** Without it his hands are free. */
  armed = true;
  /** Strikes when he is tapped. */
  strikes = false;
  role: Role | null = null;

  private readonly ground = this.addChild(Object.assign(new Sprite(), { centerX: 0, bottom: 0 }));
  private bodyID = '';

  constructor() {
    super();
    this.hook(Event.DISPLAY, this, this.enter);
    this.hook(Event.UNDISPLAY, this, this.leave);
  }

  get body(): string {
    return this.bodyID;
  }

  /** A hero, soldier, pet or beast by his number; a mount or one of the people by the path of his skeleton. Empty: nobody. */
  set body(value: string | number | null) {
    const body = String(value || '');
    if (body === this.bodyID) return;
    this.leave();
    this.bodyID = body;
    this.enter();
  }

  /** What he does from now on. */
  play(action: string, loop = true): void {
    this.action = action;
    this.loop = loop;
    this.role?.play(action, loop);
  }

  private enter(): void {
    if (!this.onStage || this.role || !this.bodyID) return;
    const role = Role.getRole(this.bodyID, false, false);
    const isFighter = !this.bodyID.includes('/');
    role.type = isFighter ? GameUnit.TYPE_ROLE : GameUnit.TYPE_MAGIC;
    role.body = this.bodyID;
    role.setScale(isFighter ? this.size / STATURE : this.size);
    role.scaleX = this.mirrored ? -1 : 1;
    if (!this.shadow) role.showShadow(false);
    if (!this.armed) role.isArmed = false;
    this.role = this.ground.addChild(role);
    role.show();
    role.play(this.action, this.loop);
    if (this.strikes) this.on(Event.CLICK, this, this.strike);
  }

  private leave(): void {
    this.role?.dispose();
    this.role = null;
  }

  private strike(): void {
    this.role?.play(Action.ATTACT1, false);
  }
}

registerNode('Figure', Figure);

declare global {
  interface SceneClasses {
    Figure: Figure;
  }
}
