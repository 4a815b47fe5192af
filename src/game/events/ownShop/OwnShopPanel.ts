/*
 * Shows a shop of limited goods with a free gift each day. The server's message goes to tell, and
 * render sorts the goods and makes an offer of each for the shelves. Goods with a cost in items
 * are bought through take, those with a price in money through ShopDefine. The gift is asked for
 * by its button and put away by rewarded once the server confirms.
 */
import { Action, Hero, LangManager, type Magic, RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, hear, Msg, type OwnShopItemNet, type ServerFields } from '../../../net';
import { priceOf } from '../../../platform';
import { CenterBroadcast, fillShelves, type Offer, PanelDefine } from '../../../ui';
import { features } from '../../features';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';

type Shop = ServerFields['GC_OWNSHOP_QUERY'];

const GLOW = 10420;
/** How long a limit holds, as the server numbers it. */
const limits: Record<number, string> = {
  1: '限购:{1}',
  2: '每日限购:{1}',
  3: '每周限购:{1}',
  4: '每月限购:{1}',
  5: '终生限购:{1}',
};

/**
 * Goods without a limit have a maxCanBuy of 0, so they fail this too and sort among the sold out.
 */
const isOpen = ({ maxCanBuy, nowCnt }: OwnShopItemNet) => maxCanBuy > nowCnt;

/** First what is limited and not sold out, as the server orders it. */
function inOrder(a: OwnShopItemNet, b: OwnShopItemNet): number {
  // An order of 0 means no place of its own; if either of the two has none, their index decides.
  const byPlace = a.order === 0 || b.order === 0 ? a.index - b.index : a.order - b.order;
  return Number(isOpen(b)) - Number(isOpen(a)) || byPlace;
}

/** A shop that is there for a while, with a gift each day. */
export class OwnShopPanel extends SingleEvent<Shop> {
  static readonly instance = new OwnShopPanel();
  uiClass = view('shop/OwnShopPanel');
  protected readonly group = PanelDefine.PANEL_ID_8090;
  /**
   * Kept so that it can be disposed of before another is played.
   */
  private effect: Magic | null = null;

  override onFirst(): void {
    this.setDialog();
    this.ui.btnDay.on(Event.CLICK, this, () => askOnce('GC_OWNSHOP_DAY_REWARD', () => Msg.CG_OWNSHOP_DAY_REWARD(this.actID)));
  }

  override onHide(): void {
    this.showGift(false);
  }

  /** The gift of the day was taken. */
  rewarded(): void {
    CenterBroadcast.show(LangManager.getLang('礼物已收下'));
    if (!this.told) return;
    // Noted in the told data as well, so that drawing from it again does not bring the gift back.
    this.told.dayState = 0;
    if (this.inStage()) this.showGift(false);
  }

  protected override render({ items, limitBuy, dayState }: Shop): void {
    // The shelves report a position in this sorted copy, which has to be turned back into the
    // server's own index before buying.
    const goods = [...items].sort(inOrder);
    fillShelves(
      this.ui.list,
      goods.map(entry => offerOf(entry, limitBuy)),
      (index, count) => this.take(goods[index].index, count),
    );
    this.showGift(dayState !== 0);
  }

  /**
   * Disposes of the old effect first, so calling this twice leaves one effect at most.
   */
  private showGift(isThere: boolean): void {
    const { btnDay, boxEffect } = this.ui;
    btnDay.visible = isThere;
    Utils.setShake(btnDay, isThere);
    this.effect?.dispose();
    this.effect = isThere ? Utils.playMagic(boxEffect, 0, 0, GLOW, Action.DEFAULT, true) : null;
  }
}

/**
 * The first entry of costItem decides the kind of price; without one, the product sets the price
 * in money and is paid for through open. A demand for power takes the place of the limit in the
 * note. If 2000 is needed, a hero with 1000 gets a lock, and one with 2500 gets isMet instead.
 */
function offerOf({ item, nowCnt, maxCanBuy, costItem, BuyItem, needZhanDouLi }: OwnShopItemNet, limitBuy: number): Offer {
  const [cost] = costItem;
  const [product] = BuyItem;
  const power = needZhanDouLi > 0 ? LangManager.getLangArg('战力{1}解锁', [Utils.numberFix(needZhanDouLi)]) : null;
  const isLocked = Hero.getAttr(RoleAttr.ZHANDOULI) < needZhanDouLi;
  // Weekly goods bought twice out of two read 每周限购:2/2. For a kind of limit not in the table only
  // the numbers are shown.
  const note = maxCanBuy > 0 ? LangManager.getLangArg(limits[limitBuy] ?? '{1}', [`${nowCnt}/${maxCanBuy}`]) : '';
  return {
    item,
    bought: nowCnt,
    limit: maxCanBuy,
    note: power ?? note,
    isMet: power !== null && !isLocked,
    lock: power && isLocked ? power : undefined,
    currency: cost?.id ?? 0,
    icon: cost?.icon,
    price: cost?.cnt ?? 0,
    money: cost ? undefined : `${LangManager.PriceChar}${priceOf(product)}`,
    open: cost ? undefined : () => features.ShopDefine?.payItem(product),
  };
}

const panel = OwnShopPanel.instance;
enterPage(panel, [PanelDefine.PANEL_ID_8090], {}, () => panel.show());
// The server may number the shop as it likes. Its goods come anew with each purchase, whether or not that is confirmed.
panel.answers.push('GC_OWNSHOP_QUERY');
hear('GC_OWNSHOP_QUERY', shop => panel.tell(shop));
hear('GC_OWNSHOP_DAY_REWARD', () => panel.rewarded());
