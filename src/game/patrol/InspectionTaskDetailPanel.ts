import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type BarTaskData, Msg } from '../../net';
import { CenterBroadcast, type DataHero, HeroPicker, Panel } from '../../ui';
import { HeroData } from '../hero/HeroData';

const slots = [0, 1, 2, 3] as const;

/** An errand for heroes of certain camps, one for each. */
export class InspectionTaskDetailPanel extends Panel {
  static readonly instance = new InspectionTaskDetailPanel();
  uiClass = view('inspection/InspectionTaskDetailPanel');

  private data!: BarTaskData;
  private camp: readonly number[] = [];
  /** Those who are away. */
  private heroIndex: readonly number[] = [];
  private selectHero: (DataHero | null)[] = [];
  private picker!: HeroPicker<DataHero>;

  GC_BARTASK_GET_QUERY(data: BarTaskData, camp: readonly number[], heroIndex: readonly number[]): void {
    if (data.taskID !== this.data?.taskID) this.selectHero = [];
    Object.assign(this, { data, camp: camp.slice(0, slots.length), heroIndex });
    this.selectHero = this.camp.map((_, i) => this.selectHero[i] ?? null);
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { panelHeroes, camps, btnOnce, btnBegin } = this.ui;
    this.picker = new HeroPicker<DataHero>(panelHeroes, {
      ...{ most: slots.length + 1, filters: camps },
      lock: ({ index }) => this.heroIndex.includes(index),
      refuse: hero => this.refusal(hero),
      changed: chosen => this.place(chosen),
    });
    btnOnce.on(Event.CLICK, this, this.selectOnce);
    btnBegin.on(Event.CLICK, this, this.begin);
    for (const slot of slots) this.ui[`slot${slot + 1}`].on(Event.CLICK, this, this.empty, [slot]);
  }

  override onShow(): void {
    const { ui, data, isOpen } = this;
    ui.txtTime.text = Utils.toDateTwo(data.needTime);
    ui.txtName.text = data.name;
    ui.rewards.show(data.item.slice(0, 1));
    ui.btnOnce.visible = ui.btnBegin.visible = isOpen;
    this.picker.show(HeroData.getActiveHeros(), this.heroes);
    this.drawSlots();
  }

  override onHide(): void {
    this.selectHero = this.camp.map(() => null);
  }

  /** Whether it has not begun yet. */
  private get isOpen(): boolean {
    return this.data.leftTime === this.data.needTime;
  }

  private get heroes(): DataHero[] {
    return this.selectHero.flatMap(hero => hero ?? []);
  }

  private get isFull(): boolean {
    return this.heroes.length === this.camp.length;
  }

  private slotFor({ camp }: DataHero): number {
    return this.camp.findIndex((wanted, i) => !this.selectHero[i] && wanted === camp);
  }

  private refusal(hero: DataHero): string | boolean {
    if (!this.isOpen) return true;
    if (this.picker.isChosen(hero) || this.slotFor(hero) >= 0) return false;
    return this.isFull ? '任务所需武将数量已满' : '上阵武将不满足条件';
  }

  /** Whoever stays keeps his place. */
  private place(chosen: readonly DataHero[]): void {
    this.selectHero = this.selectHero.map(hero => (hero && chosen.includes(hero) ? hero : null));
    for (const hero of chosen) if (!this.selectHero.includes(hero)) this.selectHero[this.slotFor(hero)] = hero;
    this.drawSlots();
  }

  private empty(slot: number): void {
    const hero = this.selectHero[slot];
    if (hero && this.isOpen) this.picker.choose(this.picker.chosen.filter(chosen => chosen !== hero));
  }

  private drawSlots(): void {
    const { ui, camp } = this;
    for (const slot of slots) {
      const hero = this.selectHero[slot];
      ui[`boxSlot${slot + 1}`].visible = slot < camp.length;
      if (slot >= camp.length) continue;
      ui[`slot${slot + 1}`].setSlot(hero?.source);
      Utils.loadLangImage(ui[`imgCamp${slot + 1}`], `bag/ck_zhenrong${camp[slot]}.png`);
      ui[`imgCamp${slot + 1}`].gray = !hero;
    }
    ui.btnBegin.disabled = !this.isFull;
  }

  /** The plainest heroes go, whoever the list shows. */
  private selectOnce(): void {
    const free = HeroData.getActiveHeros()
      .filter(({ index }) => !this.heroIndex.includes(index))
      .sort((a, b) => a.star - b.star || a.lv - b.lv || a.camp - b.camp);
    const chosen: DataHero[] = [];
    for (const camp of this.camp) {
      const hero = free.find(hero => hero.camp === camp && !chosen.includes(hero));
      if (hero) chosen.push(hero);
    }
    this.selectHero = this.camp.map(() => null);
    this.picker.choose(chosen);
    if (!this.isFull) CenterBroadcast.show(LangManager.getLang('符合任务条件的武将数量不足'));
  }

  private begin(): void {
    const indexes = this.heroes.map(({ index }) => index).join('|');
    Msg.CG_BUSINESS_PATROL_OP(this.data.taskID, 1, indexes);
    this.close();
  }
}
