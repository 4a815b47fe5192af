import { Action, LangManager } from '../../../core';
import { Handler, registerNode, view } from '../../../engine';
import type { ServerFields } from '../../../net';
import { ClaimState, Widget } from '../../../ui';
import { EventPage } from '../EventPage';

type Told = ServerFields['GC_FIRST_CHARGE_GIFT_QUERY'];
type Day = Told['list'][number];

/** The kinds of main rewards, by the ids of their items. `folder` holds their figures. */
const kinds = [
  { from: 1524, to: 1541, folder: 'confidant/', name: '知己' },
  { from: 1556, to: 1568, folder: 'mount/', name: '坐骑' },
] as const;
const HERO = { folder: '', name: '武将' } as const;

/** What one day brings. */
export class SuperFisrstChargeItem extends view('yuying/superfirstcharge/SuperFirstChargeItem', Widget) {
  /** `index` counts the days from 0 on. */
  setData({ status, items }: Day, index: number): void {
    this.txtDay.text = LangManager.getLangArg('第{1}天', [index + 1]);
    this.rewards.show(items, status === ClaimState.TAKEN);
    this.txtClosed.visible = !FirstChargePage.instance.isBought;
    this.claim.visible = status > ClaimState.OPEN;
    this.claim.show(status, () => this.getItem());
  }

  /** Claims what is ready: it is always the earliest day. */
  getItem(): void {
    FirstChargePage.instance.take();
  }
}

registerNode('yuying/superfirstcharge/SuperFirstChargeItem', SuperFisrstChargeItem);

declare global {
  interface SceneClasses {
    'yuying/superfirstcharge/SuperFirstChargeItem': SuperFisrstChargeItem;
  }
}

/** The page of one offer. The player buys it once, and claims a reward on each of the next days. */
export class FirstChargePage extends EventPage<Told> {
  static readonly instance = new FirstChargePage();
  uiClass = view('yuying/superfirstcharge/FirstChargePage');

  private days: readonly Day[] = [];
  isBought = false;

  override onFirst(): void {
    this.ui.list.renderHandler = new Handler(this, this.showDay);
  }

  protected override claims({ list }: Told) {
    return list.map(({ status, items }, i) => ({ id: i, state: status, items }));
  }

  protected override render({ list, model, buyItem }: Told): void {
    if (list.every(({ status }) => status >= ClaimState.TAKEN)) {
      // Forget the answer: it must not remove the tab if the server offers this event again.
      this.told = null;
      this.container?.retire(this.actID);
      return;
    }
    const { ui } = this;
    this.days = list;
    this.isBought = list.some(({ status }) => status > ClaimState.OPEN);
    ui.list.array = [...list];
    ui.pay.show(buyItem, this.isBought);
    ui.txtTip.visible = this.container?.list[0]?.id === this.actID;
    this.markTab();
    const [prize] = list[0].items;
    if (prize) this.showPrize(prize, model);
  }

  /** Marks the tab as bought, since the list of events may be older than the purchase. */
  private markTab(): void {
    const event = this.container?.list.find(({ id }) => id === this.actID);
    if (!event || !this.isBought) return;
    event.isBuy = 1;
    this.container?.redraw();
  }

  private showPrize(prize: Day['items'][number], model: number): void {
    const { ui } = this;
    const { folder, name } = kinds.find(({ from, to }) => prize.id >= from && prize.id <= to) ?? HERO;
    ui.figure.body = folder + model;
    ui.txtPrize.text = prize.name;
    ui.txtKind.text = name;
    if (!folder) ui.figure.role?.play(Action.ATTACT1, false);
  }

  private showDay(day: SuperFisrstChargeItem, index: number): void {
    day.setData(this.days[index], index);
  }
}
