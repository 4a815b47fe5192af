/*
 * Passes the server's item and rune messages on to the panels they concern. Those under listen
 * follow a change of the stores and refresh what shows them; those under handle are answers, given
 * to one panel or turned here into a dialog, a notice or a purchase. Panels of other features are
 * reached through optional chaining, so an absent one is skipped.
 */
import { Hero, ItemDefine, LangManager, RoleAttr } from '../../core';
import { handle, type ItemData, listen, Msg } from '../../net';
import { Alert, CenterBroadcast, CommonBuyPanel, MoneyItem, RewardPanel } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { ItemInfoPanel } from '../tip/ItemInfoPanel';
import { BagPanel } from './BagPanel';

const { ITEM_ZUANSHI, ITEM_TREASYRE_POINTS, ITEM_JJC_TICKET_ID } = ItemDefine;

/** What others show of one item. */
const counters: Record<number, () => void> = {
  [MoneyItem.HONGNI]: () => features.FiefPanel?.checkLevelUp(),
  [MoneyItem.ZILUOLAN](): void {
    features.FiefBossPanel?.updateCnt();
    features.FiefEnemyPanel?.updateCnt();
    features.FiefChallengePanel?.updateCnt();
  },
  [ITEM_TREASYRE_POINTS](): void {
    if (features.LongYuExchange?.inStage()) features.LongYuExchange.updateNum();
  },
};

/**
 * A function, not a value, because the balance can change while a dialog is open.
 */
const diamonds = () => Hero.getAttr(RoleAttr.ZUANSHI);
const tellLack = () => CenterBroadcast.show(LangManager.getLangArg('{1}不足', [LangManager.getLang('元宝')]));

// The store has taken it, and with it what follows the store: cells, currency bars, and where to get more.
listen('ItemHandler', {
  GC_ITEM_BAG_CHANGE(itemID): void {
    BagPanel.instance.GC_BAG_CHANGE();
    // An item without an entry has no counter to refresh; the two calls below run whichever item
    // has changed.
    counters[itemID]?.();
    features.CopyXiuluoPanel?.updataCnt();
    features.WorldWarPanel?.updateWorldMarket();
  },
  GC_ITEM_BUY(id): void {
    if (id === ItemDefine.ITEM_ZHAOJINLIN) features.DrawcardPanel?.GC_ITEM_BUY(id);
  },
});

listen('FuwenHandler', {
  GC_FUWEN_BAG_LIST: () => BagPanel.instance.GC_FUWEN_BAG_CHANGE(),
  GC_FUWEN_BAG_CHANGE: () => BagPanel.instance.GC_FUWEN_BAG_CHANGE(),
});

handle('ItemHandler', {
  GC_BAG_ITEM_SELL: (id, cnt) => BagPanel.instance.GC_BAG_ITEM_SELL(id, cnt),
  GC_SUIPIAN_SUMMON: (...gains) => BagPanel.instance.GC_SUIPIAN_SUMMON(...gains),
  GC_SUIPIAN_HERO_SUMMON_QUERY: heroes => ItemInfoPanel.instance.GC_SUIPIAN_HERO_SUMMON_QUERY(heroes),
  GC_SUIPIAN_HERO_QUERY: (id, hero) => ItemInfoPanel.instance.GC_SUIPIAN_HERO_QUERY(id, hero),
  GC_BOX_QUERY: choices => ItemInfoPanel.instance.GC_BOX_QUERY(choices),

  /** The contents of a box, for whoever has asked. */
  GC_SUIPIAN_ITEM_SUMMON_QUERY(items): void {
    const { ShopBuyPanel } = features;
    // The same answer serves two askers. An open shop panel has the contents shown as rewards and
    // closes; otherwise they go to the item's details.
    if (ShopBuyPanel?.inStage()) {
      RewardPanel.instance.show(items);
      ShopBuyPanel.close();
    } else ItemInfoPanel.instance.GC_SUIPIAN_ITEM_SUMMON_QUERY(items);
  },

  GC_BAG_NORMB(): void {
    // Any answer but CONFIRM leaves the player where he is.
    Alert.show(LangManager.getLangArg('{1}不足，是否前往兑换？', [LangManager.getLang('元宝')]), answer => {
      if (answer === Alert.CONFIRM) openScreen(features.VipPanel);
    });
  },

  GC_ITEM_COMMON_BUY_QUERY(item: ItemData, price: number): void {
    const icon = `res/image/com/equipment/${ITEM_ZUANSHI}.png`;
    const buy = (count: number) => {
      // He may have spent some since the dialog opened.
      if (count === 0 || count * price > diamonds()) tellLack();
      else Msg.CG_ITEM_COMMON_BUY(item.id, count);
    };
    // With 250 diamonds and a price of 100 the limit is 2. A balance below the price gives 0,
    // which buy meets with the notice instead of a message.
    CommonBuyPanel.instance.setMaxCnt(Math.floor(diamonds() / price));
    CommonBuyPanel.instance.show(item, icon, price, diamonds(), buy, 1, false, false, false);
  },

  GC_ITEM_COMMON_BUY(itemID): void {
    // Other purchases need nothing here. The ticket is shown by four panels, and each that is
    // present is told.
    if (itemID !== ITEM_JJC_TICKET_ID) return;
    const { QunYingJJPanel, ChooseEnemyPanel, JunZhuJJPanel, JunZhuEnemyPanel } = features;
    for (const panel of [QunYingJJPanel, ChooseEnemyPanel, JunZhuJJPanel, JunZhuEnemyPanel]) panel?.GC_JJC_BUY_TICKET();
  },
});
