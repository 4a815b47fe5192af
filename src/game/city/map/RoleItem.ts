/*
 * Shows one visitor, whose record comes in through `setData`: a moving body and over it the mark
 * that fits the record's status. While he is busy a timer counts his time down, redraws the mask
 * of the ring and turns the record to done when nothing is left. That same status decides whether
 * a click collects, starts a talk or does nothing. Items are reused through the pool, so `setData`
 * replaces the body, the times and the mark of the visitor before.
 */
import { Action } from '../../../core';
import { Event, Picture, pool, Rect, type Skeleton, Sprite, timer } from '../../../engine';
import { askOnce, Msg, type PatrolNet } from '../../../net';
import { CenterBroadcast } from '../../../ui';
import { features } from '../../features';
import { VisitorOp } from '../../patrol/VisitorOp';
import { figure } from './figure';

/** What a visitor has for the player. */
const TALKS = 0;
const BUSY = 1;
const DONE = 2;
const RADIUS = 29;

const picture = (name: string, place = {}) => Object.assign(new Picture(`res/image/com/buildMap/${name}.png`), place);

/** A visitor on the map: he wants to talk, is busy with a task, or has brought a reward. */
export class RoleItem extends Sprite {
  /** Over his head, by status. */
  private readonly marks = [
    picture('cj_hudong1', { scaleX: 0.7, scaleY: 0.7, centerX: -5, y: -35 }),
    picture('shijian_jindubg', { scaleX: 0.5, scaleY: 0.5, centerX: -5, y: -35 }),
    picture('btn_baoxiang', { scaleX: 0.7, scaleY: 0.7, centerX: 0, y: -55 }),
  ];
  private readonly ring = picture('shijian_jindu', { centerX: 0, centerY: 0 });
  private readonly pie = new Sprite();
  private body: Skeleton | null = null;
  private data: PatrolNet | null = null;
  private timeLeft = 0;
  private timeNeeded = 0;

  static getInstance(): RoleItem {
    return pool.take('RoleItem', () => new RoleItem());
  }

  constructor() {
    super();
    this.width = 40;
    this.height = 60;
    // From the mark down to his feet.
    this.hitArea = new Rect(-12, -55, 64, 150);
    for (const mark of this.marks) this.addChild(mark);
    this.marks[BUSY].addChild(this.ring);
    this.ring.mask = this.pie;
    this.on(Event.CLICK, this, this.onClick);
  }

  /** Goes home, until another visitor takes his place. */
  leave(): void {
    // Stops the countdown before the record goes, since a tick may write to `data`.
    timer.clearAll(this);
    this.data = null;
    pool.give('RoleItem', this);
  }

  setData(data: PatrolNet): void {
    const { leftTime = 0, needTime = 0 } = data.param ? JSON.parse(data.param) : {};
    this.data = data;
    this.body?.destroy();
    this.body = figure(this, `npcBody/${data.body}`, 20, 45, { action: Action.DEFAULT });
    // The marks have been children since the constructor, so a new body would cover them if it
    // were not moved to the bottom.
    this.setChildIndex(this.body, 0);
    this.timeLeft = leftTime;
    this.timeNeeded = needTime;
    this.pie.drawing.clear().pie(RADIUS, RADIUS, RADIUS, -90, 90, '#000000');
    this.showMark();
  }

  private showMark(): void {
    const { status } = this.data!;
    this.marks.forEach((mark, i) => {
      mark.visible = i === status;
    });
    timer.clear(this, this.tick);
    if (status !== BUSY) return;
    timer.loop(1000, this, this.tick);
    // Draws the ring without waiting for the first tick, and takes a second for it: of 2 seconds 1
    // is left now, and the first tick ends the task.
    this.count(1);
  }

  private tick(): void {
    // After a phone's sleep more than one.
    this.count(Math.round(timer.elapsed / 1000));
  }

  private count(seconds: number): void {
    if (this.timeLeft <= 0) return;
    this.timeLeft = Math.max(this.timeLeft - seconds, 0);
    if (this.timeLeft === 0) {
      // Changes the very record that was handed in. `showMark` then reads it, shows the reward and
      // stops the loop.
      this.data!.status = DONE;
      this.showMark();
      return;
    }
    // With 3 of 9 seconds left the pie starts at 270 + 120 = 390 degrees. Without a needed time it
    // starts at 270, where it also ends.
    const from = 270 + (this.timeNeeded > 0 ? (360 * this.timeLeft) / this.timeNeeded : 0);
    this.pie.drawing.clear().pie(RADIUS, RADIUS, RADIUS, from, 270, '#000000');
  }

  private onClick(): void {
    const { data } = this;
    if (data?.status === DONE)
      askOnce('GC_BUSINESS_PATROL_UPDATE', () => Msg.CG_BUSINESS_PATROL_OP(data.id, VisitorOp.COLLECT, ''));
    else if (data?.status === TALKS) {
      if (features.InspectionTaskTalkPanel) features.InspectionTaskTalkPanel.show(data);
      else CenterBroadcast.notYet();
    }
  }
}
