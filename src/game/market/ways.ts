/*
 * Maps panel names to functions that bring the panels up in a state worth looking at. Several go
 * through ZahuopuPanel, which takes a tab; where more is needed, the function waits for the first
 * panel and then acts.
 */
import { Msg } from '../../net';
import { opened } from '../../ui';
import { StockMemorialGate } from './gate/StockMemorialGate';
import { StockBuyPanel } from './stock/StockBuyPanel';
import { ZahuopuPanel } from './ZahuopuPanel';

const market = (tab: number) => () => ZahuopuPanel.instance.show(tab);

export default {
  StockPanel: market(ZahuopuPanel.QIANZHUANG),
  StockMemorialGate: market(ZahuopuPanel.HONGXIU),
  /** A card waits for its partner. */
  'StockMemorialGate:turned': async () => {
    await opened(StockMemorialGate.instance, market(ZahuopuPanel.HONGXIU));
    Msg.CG_PAIFANG_SELECT(1);
  },
  StockBuyPanel: async () => {
    await opened(ZahuopuPanel.instance, market(ZahuopuPanel.QIANZHUANG));
    // Room for 30 - 12 = 18 more shares, at a price of 260000.
    StockBuyPanel.instance.show(StockBuyPanel.IN, 2, 30, 12, 5, 260_000);
  },
};
