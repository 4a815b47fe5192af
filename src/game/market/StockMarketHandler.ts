/*
 * Passes the market's server messages on to the panels that show them, unchanged. The panel's
 * instance is looked up when a message comes in, not when the handlers are registered. Messages
 * with several values travel as rest arguments, so their order must match the receiving method's
 * parameters.
 */
import { handle } from '../../net';
import { StockMemorialGate } from './gate/StockMemorialGate';
import { StockPanel } from './stock/StockPanel';
import { StockRankPanel } from './stock/StockRankPanel';
import { ZahuopuPanel } from './ZahuopuPanel';

handle('StockMarketHandler', {
  GC_JIESHI_ENTER_QUERY: paiFangOpen => ZahuopuPanel.instance.GC_JIESHI_ENTER_QUERY(paiFangOpen),

  GC_STOCK_QUERY: (...state) => StockPanel.instance.GC_STOCK_QUERY(...state),
  GC_STOCK_EXCHANGE: (...trade) => StockPanel.instance.GC_STOCK_EXCHANGE(...trade),
  GC_STOCK_BIGYUEKA_TIP_QUERY: (...card) => StockPanel.instance.GC_STOCK_BIGYUEKA_TIP_QUERY(...card),
  GC_STOCK_RANK_REWARD: list => StockRankPanel.instance.GC_STOCK_RANK_REWARD(list),

  GC_PAIFANG_QUERY: (...state) => StockMemorialGate.instance.GC_PAIFANG_QUERY(...state),
  GC_PAIFANG_SELECT: (...result) => StockMemorialGate.instance.GC_PAIFANG_SELECT(...result),
  GC_PAIFANG_GET: id => StockMemorialGate.instance.GC_PAIFANG_GET(id),
});
