import { LangManager, MySoundManager } from '../../../core';
import { Event, Handler, type Press, pointer, view } from '../../../engine';
import type { SevenDayGift, SevenDayLogin } from '../../../net';
import { CenterBroadcast, ClaimState } from '../../../ui';
import { features } from '../../features';
import { SingleEvent } from '../SingleEvent';
import type { SevenPresentItem } from './SevenPresentItem';
import './SevenPresentItem';

/** What there is on seven days: either gifts, or packs on sale. */
export interface Week {
  logins: readonly SevenDayLogin[];
  gifts: readonly SevenDayGift[];
  /** The day of the event. Packs of later days can't be bought yet. */
  today: number;
  /** Who stands beside them. */
  body: string | number;
}

const BOUGHT = 1;
/** So many days are seen at once. */
const IN_VIEW = 4;

/** The first day with a gift that was not taken. */
const nextLogin = ({ logins }: Week) => logins.findIndex(({ state }) => state < ClaimState.TAKEN);

/** Today, or else the first day whose pack was not bought. */
function nextGift({ gifts, today }: Week): number {
  const isOpen = ({ status }: SevenDayGift) => status !== BOUGHT;
  return gifts[today - 1] && isOpen(gifts[today - 1]) ? today - 1 : gifts.findIndex(isOpen);
}

/** What the screens of seven days have in common: the days side by side, what the chosen one brings, and the button. */
export abstract class SevenDays extends SingleEvent<Week> {
  uiClass = view('yuying/sevenpresent/SevenPresentPanel');
  /** The days are still to be scrolled to the one that counts now. */
  protected isFirst = true;
  /** The chosen day, from 1 on. */
  private day = 1;

  /** What stands in the picture above. */
  protected abstract headOf(week: Week): { picture: string; title: string; note: string };
  /** Whether the button for a gift can be tapped. */
  protected abstract canTake(state: number): boolean;
  protected abstract isRed(gift: SevenDayGift, day: number, today: number): boolean;

  override onFirst(): void {
    const { list, btnGet } = this.ui;
    this.setDialog(true, 0.7);
    list.renderHandler = new Handler(this, this.drawDay);
    list.selectHandler = new Handler(this, this.showDay);
    list.mouseHandler = new Handler(this, ({ type }: Press) => type === Event.CLICK && MySoundManager.playUISound('page'));
    btnGet.on(Event.CLICK, this, () => this.take(this.day));
  }

  override onShow(): void {
    this.isFirst = true;
    super.onShow();
  }

  /** The gift of a day was taken. */
  claimed(day: number): void {
    const login = this.told?.logins.find(login => login.day === day);
    if (login) {
      login.state = ClaimState.TAKEN;
      CenterBroadcast.showItem(login.item);
    }
    this.changed();
  }

  /** A pack was bought. */
  update(gift: SevenDayGift): void {
    if (this.told) this.told.gifts = this.told.gifts.map(old => (old.id === gift.id ? gift : old));
    this.changed();
  }

  protected override render(week: Week): void {
    const { ui } = this;
    const { list } = ui;
    const { picture, title, note } = this.headOf(week);
    ui.imgBg.skin = `res/image/com/sevenpresent/${picture}.png`;
    ui.txtHead.text = title;
    ui.txtNote.text = note;
    ui.role.body = week.body;
    list.array = [...week.logins, ...week.gifts];
    const next = Math.max(week.gifts.length > 0 ? nextGift(week) : nextLogin(week), 0);
    if (this.isFirst) list.scrollTo(next < IN_VIEW - 1 ? 0 : next);
    this.isFirst = false;
    if (list.selectedIndex === next) this.showDay(next);
    else list.selectedIndex = next;
  }

  private changed(): void {
    if (!this.told || !this.inStage()) return;
    const { logins, gifts } = this.told;
    const isOver = logins.every(({ state }) => state === ClaimState.TAKEN) && gifts.every(({ status }) => status === BOUGHT);
    if (isOver) this.close();
    else this.render(this.told);
  }

  private drawDay(item: SevenPresentItem, index: number): void {
    const { logins, gifts, today } = this.told!;
    const isChosen = index === this.ui.list.selectedIndex;
    const login = logins[index];
    const gift = gifts[index];
    if (login)
      item.show({
        day: login.day,
        icon: login.item[0],
        title: LangManager.getLang(login.desc),
        isTaken: login.state === ClaimState.TAKEN,
        isRed: login.state === ClaimState.READY,
        isChosen,
      });
    else
      item.show({
        day: index + 1,
        icon: gift.showIcon.hero[0] ?? gift.showIcon.item[0],
        title: LangManager.getLang(gift.desc),
        isTaken: gift.status === BOUGHT,
        isRed: this.isRed(gift, index + 1, today),
        isChosen,
      });
  }

  private showDay(index: number): void {
    const { ui, told } = this;
    const login = told?.logins[index];
    const gift = told?.gifts[index];
    this.day = index + 1;
    const isTaken = login?.state === ClaimState.TAKEN;
    ui.sp1.text = LangManager.getLangArg(gift ? '第{1}天登录可购买' : '第{1}天登录奖励', [this.day]);
    ui.rewards.show(login?.item ?? gift?.item ?? [], isTaken || gift?.status === BOUGHT);
    ui.btnGet.visible = login !== undefined;
    ui.btnGet.label = isTaken ? '已领取' : '领取';
    ui.btnGet.disabled = !login || !this.canTake(login.state);
    ui.redGet.visible = login?.state === ClaimState.READY;
    // Whoever taps twice to take a gift isn't told that the next day is still to come.
    if (login?.state !== ClaimState.READY) pointer.spendDoubleTap(ui.btnGet);
    ui.pay.visible = gift !== undefined;
    ui.txtExp.text = '';
    if (gift) this.showPack(gift);
  }

  protected showPack(gift: SevenDayGift): void {
    this.ui.pay.show(gift.buyMsg, gift.status === BOUGHT, () => {
      if (this.day > this.told!.today) CenterBroadcast.show(LangManager.getLang('暂未开启'));
      else features.ShopDefine?.payItem(gift.buyMsg);
    });
  }
}
