/*
 * Passes the server's shop answers on to the screens that show them. Goods are put in shelf order
 * first and then handed out by shop type; a purchase is announced in the centre of the screen
 * before its panel hears of it. Screens reached through features may not be there, in which case
 * their answer is dropped. Loading the module registers the handlers.
 */
import { type GOODS, type Handlers, handle } from '../../net';
import { CenterBroadcast } from '../../ui';
import { features } from '../features';
import { ExchangeShopPanel } from './ExchangeShopPanel';
import { MoneyTreePanel } from './moneyTree/MoneyTreePanel';
import { RuneShopPanel } from './RuneShopPanel';
import { ShopBuyPanel } from './ShopBuyPanel';
import { ShopBuyRecordDialog } from './ShopBuyRecordDialog';
import { ShopPanel } from './ShopPanel';
import { ShopZidongListDialog } from './ShopZidongListDialog';
import { SHOP_TYPE_UNION_TERR_RELIC_1, SHOP_TYPE_UNION_TERR_RELIC_3, SHOP_TYPE10 } from './shopTypes';

type Answers = Handlers['ShopHandler'];

/** In the order of the shelf. */
const cmp = (a: GOODS, b: GOODS): number => Math.sign(a.itemIndex - b.itemIndex);

/** Whoever shows a shop gets its goods. Each screen knows which answers are its own. */
const answers = {
  GC_SHOP_QUERY(...answer: Parameters<Answers['GC_SHOP_QUERY']>): void {
    const [shopType, list] = answer;
    // Sorts in place, so the same array inside answer is in order too for the calls that spread
    // it.
    list.sort(cmp);
    // Counts on the relic shops having adjoining type numbers. The return keeps their goods from
    // the panels below.
    if (shopType >= SHOP_TYPE_UNION_TERR_RELIC_1 && shopType <= SHOP_TYPE_UNION_TERR_RELIC_3) {
      features.FamilyMjShopPanel?.GC_SHOP_QUERY(...answer);
      return;
    }
    if (shopType === SHOP_TYPE10) features.kingwarShopPanel?.GC_SHOP_QUERY(shopType, list);
    else ShopPanel.instance.GC_SHOP_QUERY(...answer);
    ExchangeShopPanel.instance.GC_SHOP_QUERY(...answer);
    RuneShopPanel.instance.GC_SHOP_QUERY(shopType, list);
  },
  GC_SHOP_BUY(shopType, item): void {
    CenterBroadcast.showItem([item]);
    ShopBuyPanel.instance.GC_SHOP_BUY(shopType, item);
  },
  GC_SHOP_DOT: dotList => features.ZahuopuPanel?.showRed(dotList),
  GC_SHOP_AUTO_LIST_QUERY: (...answer) => ShopZidongListDialog.instance.GC_SHOP_AUTO_LIST_QUERY(...answer),
  GC_SHOP_AUTO_LIST_RECORD: (...answer) => ShopBuyRecordDialog.instance.GC_SHOP_AUTO_LIST_RECORD(...answer),
  GC_SHOP_ACTIVE_QUERY: (...answer) => ShopPanel.instance.GC_SHOP_ACTIVE_QUERY(...answer),
  GC_JINBI_EXCHANGE_QUERY: (...answer) => MoneyTreePanel.instance.GC_JINBI_EXCHANGE_QUERY(...answer),
} satisfies Partial<Answers>;

/**
 * Other code gets the sort order along with the handlers; handle() is given the answers alone, as
 * cmp belongs to no message.
 */
export const ShopHandler = { ...answers, cmp };

handle('ShopHandler', answers);
