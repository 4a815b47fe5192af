/*
 * Puts the figures of the story into the boxes of the map and takes them away again: a crowd with
 * a sign to tap, and an opponent to fight. The last crowd type and the last opponent are
 * remembered, because the click handlers are set once in the constructor and look them up when the
 * tap comes. Panels are reached through `features`, and a tap does nothing where the panel it
 * needs is not there.
 */
import { Action } from '../../../core';
import { Event, type Skeleton, type Sprite, timer } from '../../../engine';
import { features } from '../../features';
import { figure } from './figure';

interface Parts {
  boxPeople: Sprite;
  btnPeopleSpeak: Sprite;
  boxNpc1: Sprite;
  boxNpc2: Sprite;
  boxDefet: Sprite;
}

/** Who gathers when the story asks for it, and where the sign over their heads stands. */
const crowds = {
  0: { sign: { x: 300, y: 740 }, name: 'guide/renqun', x: 80, y: 50, action: Action.IDLE, scale: 1 },
  1: { sign: { x: 320, y: 770 }, name: 'guide/renqun', x: 80, y: 50, action: Action.IDLE, scale: 0.6 },
  3: { sign: { x: 520, y: 690 }, name: 'guide/xiake', x: 310, y: -20, action: 'daiji', scale: 1 },
};
const DEBATE = 1;
const WANDERER = 3;
const FIRST_OPPONENT = 105002;

/** What the opening of the game plays on the map: crowds, opponents, a house on fire. */
export class Story {
  private peopleType = 0;
  private battleNpcBody = 0;
  private crowd: Skeleton | null = null;
  private opponent: Skeleton | null = null;

  constructor(private readonly ui: Parts) {
    const { btnPeopleSpeak, boxNpc1, boxNpc2, boxDefet } = ui;
    btnPeopleSpeak.visible = boxDefet.visible = false;
    btnPeopleSpeak.on(Event.CLICK, this, this.hearCrowd);
    for (const spot of [boxNpc1, boxNpc2]) spot.on(Event.CLICK, this, () => features.NpcBattlePanel?.show(this.battleNpcBody));
    boxDefet.on(Event.CLICK, this, () => {
      if (features.SystemGuideManager?.list.length) features.DefetInfoPanel?.show();
    });
  }

  /** `spot` is 1 or 2. There is one opponent at most. */
  setNpcVisible(spot: number, body: number, isShown: boolean): void {
    this.opponent?.destroy();
    this.opponent = null;
    const { boxNpc1, boxNpc2 } = this.ui;
    boxNpc1.visible = boxNpc2.visible = false;
    if (!isShown) return;
    // A body of 0 stands for the first opponent, 105002. The number picks the skeleton here and is
    // passed to the battle panel on a click.
    this.battleNpcBody = body || FIRST_OPPONENT;
    const box = spot === 1 ? boxNpc1 : boxNpc2;
    box.visible = true;
    this.opponent = figure(box, `hero/${this.battleNpcBody}`, box.width / 2, box.height, { scale: 0.3 });
  }

  showManyPeople(type: number): void {
    const { btnPeopleSpeak, boxPeople } = this.ui;
    this.peopleType = type;
    btnPeopleSpeak.visible = true;
    // A crowd that already stands keeps its look and the place of its sign; only what a tap on the
    // sign does follows the new type.
    if (this.crowd) return;
    // A type without an entry, such as 2, looks like crowd 0, but it does not run away when it is
    // hidden.
    const { sign, name, x, y, ...playing } = crowds[type as keyof typeof crowds] ?? crowds[0];
    this.crowd = figure(boxPeople, name, x, y, playing);
    Object.assign(btnPeopleSpeak, sign);
  }

  /** The first crowd runs away, the others are gone at once. */
  hideManyPeople(): void {
    const { crowd } = this;
    this.ui.btnPeopleSpeak.visible = false;
    // Forgotten before it has run off, so that a new crowd can be called within those five
    // seconds.
    this.crowd = null;
    if (!crowd) return;
    if (this.peopleType !== 0) {
      crowd.destroy();
      return;
    }
    crowd.play(Action.RUN, false);
    timer.once(5000, crowd, () => crowd.destroy());
  }

  private hearCrowd(): void {
    if (this.peopleType === DEBATE) features.ArgueInfoPanel?.show();
    else if (this.peopleType === WANDERER) features.GuidePanel?.next();
    else this.ui.btnPeopleSpeak.visible = false;
  }
}
