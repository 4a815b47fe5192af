/*
 * Lets the player choose heroes for an errand and keeps them in the places they fit. A subclass
 * sets `data`, hands the conditions to `ask`, and calls `draw` when they arrive late. Choices go
 * through the picker, which reports to `place`; that updates `selectHero` and redraws the places.
 * `selectHero` runs parallel to `needs`, and counts such as `isFull` and `starred` are worked out
 * from it each time. `begin` passes the heroes on to the subclass through `start`.
 */
import { Global, LangManager, Utils } from '../../core';
import { Event, type Sprite, Tween, view } from '../../engine';
import type { BarTaskData } from '../../net';
import { CenterBroadcast, type DataHero, HeroPicker, Panel } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { RewardNoticeCondition } from './RewardNoticeCondition';

const slots = [0, 1, 2, 3] as const;
/** Once there are enough of those with the stars asked for, quick selection takes the others from here on. */
const SEASONED = 4;

/** What a place asks of its hero. */
export interface Need {
  kind: 'camp' | 'job';
  value: number;
}

/** So many of the heroes must have so many stars. */
interface StarNeed {
  star: number;
  count: number;
}

/** Sends heroes on an errand: one for each place, who is what it asks for. */
export abstract class ErrandPanel extends Panel {
  uiClass = view('errand/ErrandPanel');

  protected data!: BarTaskData;
  /** Whether it is known what the errand asks for. It may be nothing. */
  protected isTold = false;
  private needs: readonly Need[] = [];
  /**
   * Null when no stars are asked for; the star line is then hidden and any hero counts.
   */
  private stars: StarNeed | null = null;
  /** Those who are away. */
  private heroIndex: readonly number[] = [];
  /**
   * One entry for each need, at the same index, with null for a place still free.
   */
  private selectHero: (DataHero | null)[] = [];
  private picker!: HeroPicker<DataHero>;

  /** Who goes, in the order of the places. */
  protected abstract start(heroes: readonly DataHero[]): void;

  /**
   * Takes at most four needs and fits the places to them: kept heroes stay at their index, new
   * places start as null. Asking for an empty list therefore empties all places. Nothing is drawn
   * here.
   */
  protected ask(needs: readonly Need[], stars: StarNeed | null, heroIndex: readonly number[]): void {
    this.isTold = true;
    this.needs = needs.slice(0, slots.length);
    this.stars = stars;
    this.heroIndex = heroIndex;
    this.selectHero = this.needs.map((_, i) => this.selectHero[i] ?? null);
  }

  override onFirst(): void {
    this.setDialog();
    const { panelHeroes, camps, btnOnce, btnBegin } = this.ui;
    // `most` is five, one above the four places, so filled places stay below it and it is
    // `refusal` that turns down a further hero, with its own message.
    this.picker = new HeroPicker<DataHero>(panelHeroes, {
      most: slots.length + 1,
      filters: camps,
      lock: ({ index }) => this.heroIndex.includes(index),
      refuse: hero => this.refusal(hero),
      changed: chosen => this.place(chosen),
    });
    btnOnce.on(Event.CLICK, this, this.selectOnce);
    btnBegin.on(Event.CLICK, this, this.begin);
    for (const slot of slots) this.ui[`slot${slot + 1}`].on(Event.CLICK, this, this.empty, [slot]);
  }

  override onShow(): void {
    this.ui.camps.choose(0);
    this.draw();
  }

  override onHide(): void {
    this.clear();
  }

  /**
   * Keeps the length of `selectHero` equal to that of `needs`, which `slotFor` and `drawSlots`
   * rely on.
   */
  protected clear(): void {
    this.selectHero = this.needs.map(() => null);
  }

  protected draw(): void {
    const { ui, data, isOpen } = this;
    ui.txtTime.text = this.timeText(data.needTime);
    ui.txtName.text = data.name;
    ui.rewards.show(data.item.slice(0, 1));
    ui.btnOnce.visible = ui.btnBegin.visible = isOpen;
    ui.stars.visible = this.stars !== null;
    this.picker.show(HeroData.getActiveHeros(), this.heroes);
    this.drawSlots();
  }

  protected timeText(seconds: number): string {
    return Utils.toDateTwo(seconds);
  }

  /** Whether it has not begun yet. */
  private get isOpen(): boolean {
    // With a `needTime` of 3600, a `leftTime` of 3600 is open and 3599 has begun.
    return this.data.leftTime === this.data.needTime;
  }

  private get heroes(): DataHero[] {
    // Leaves out the free places: `[A, null, B]` gives `[A, B]`. The order holds, but an index
    // here is no longer a place.
    return this.selectHero.flatMap(hero => hero ?? []);
  }

  private get isFull(): boolean {
    return this.heroes.length === this.needs.length;
  }

  private get starred(): number {
    return this.heroes.filter(({ star }) => star >= (this.stars?.star ?? 0)).length;
  }

  private get isReady(): boolean {
    // With no needs, 0 heroes of 0 count as full, so `isTold` is what holds the button back until
    // the conditions are known.
    return this.isTold && this.isFull && this.starred >= (this.stars?.count ?? 0);
  }

  private slotFor(hero: DataHero): number {
    // Gives the first free place whose camp or job matches, or -1. A hero who would fit two places
    // takes the earlier one.
    return this.needs.findIndex(({ kind, value }, i) => !this.selectHero[i] && hero[kind] === value);
  }

  private refusal(hero: DataHero): string | boolean {
    if (!this.isOpen) return true;
    // A chosen hero must pass before the places are looked at, since his own place is taken and he
    // could not be taken off again otherwise.
    if (this.picker.isChosen(hero) || this.slotFor(hero) >= 0) return false;
    return LangManager.getLangArg(this.isFull ? '任务所需{1}数量已满' : '上阵{1}不满足条件', [
      Global.isTessaly() ? '精灵' : '武将',
    ]);
  }

  /** Whoever stays keeps his place. */
  private place(chosen: readonly DataHero[]): void {
    // Places of heroes who left are freed first, so that a newcomer in the same change can take
    // one of them.
    this.selectHero = this.selectHero.map(hero => (hero && chosen.includes(hero) ? hero : null));
    for (const hero of chosen) if (!this.selectHero.includes(hero)) this.selectHero[this.slotFor(hero)] = hero;
    this.drawSlots();
  }

  private empty(slot: number): void {
    const hero = this.selectHero[slot];
    // Goes through the picker instead of writing null here, so that its choice and the places stay
    // the same.
    if (hero && this.isOpen) this.picker.choose(this.picker.chosen.filter(chosen => chosen !== hero));
  }

  private drawSlots(): void {
    const { ui, needs, stars } = this;
    for (const slot of slots) {
      const hero = this.selectHero[slot];
      ui[`boxSlot${slot + 1}`].visible = slot < needs.length;
      // Places beyond the needs are hidden and have no entry to read.
      if (slot >= needs.length) continue;
      const { kind, value } = needs[slot];
      const need = ui[`need${slot + 1}`];
      ui[`slot${slot + 1}`].setSlot(hero?.source);
      // `setData` takes the tick away, so it has to come before the checks that may set it.
      need.setData(kind === 'camp' ? RewardNoticeCondition.CAMP : RewardNoticeCondition.JOB, value);
      // A check for another kind returns false and leaves the tick alone, so trying camp and then
      // job works for both kinds of need.
      if (hero && !need.checkCamp(hero.camp)) need.checkJob(hero.job);
    }
    if (stars) ui.stars.setCondition(LangManager.getLangArg('{1}星以上武将', [stars.star]), this.starred, stars.count);
    ui.btnOnce.disabled = !this.isTold;
    ui.btnBegin.disabled = !this.isReady;
  }

  /** The plainest heroes go, whoever the list shows. */
  private selectOnce(): void {
    const { needs, stars } = this;
    // `filter` gives a new array, so sorting does not reorder the list that `HeroData` handed out.
    const free = HeroData.getActiveHeros()
      .filter(({ index }) => !this.heroIndex.includes(index))
      .sort((a, b) => a.star - b.star || a.lv - b.lv || a.camp - b.camp);
    // Emptied before filling, because `starred` and the test for heroes already taken both read
    // it.
    this.selectHero = needs.map(() => null);
    const fill = (place: number) => {
      const isStarred = this.starred >= (stars?.count ?? 0);
      // The bar depends on the places filled so far. If two heroes with 5 stars are asked for, 5
      // is the least until two are found, and 4 from then on. Without a star condition it is 0.
      const least = !stars ? 0 : isStarred ? SEASONED : stars.star;
      const { kind, value } = needs[place];
      const hero = free.find(hero => hero[kind] === value && hero.star >= least && !this.selectHero.includes(hero));
      this.selectHero[place] = hero ?? null;
    };
    for (const place of needs.keys()) fill(place);
    // Once there are enough stars, weaker heroes may fill the places that are left.
    if (this.starred >= (stars?.count ?? 0)) for (const place of needs.keys()) if (!this.selectHero[place]) fill(place);
    // The places are set before the picker is told, so `place` finds these heroes seated and does
    // not move them.
    this.picker.choose(this.heroes);
    for (const slot of needs.keys()) if (this.selectHero[slot]) pop(this.ui[`slot${(slot + 1) as 1}`]);
    if (!this.isReady) CenterBroadcast.show(LangManager.getLang('符合任务条件的武将数量不足'));
  }

  private begin(): void {
    // The heroes must be handed over before closing, since `onHide` empties the places.
    this.start(this.heroes);
    this.close();
  }
}

function pop(cell: Sprite): void {
  cell.scaleX = cell.scaleY = 0.2;
  Tween.to(cell, { scaleX: 1, scaleY: 1 }, 50);
}
