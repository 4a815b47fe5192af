import { Msg } from '../../net';
import { opened } from '../../ui';
import { StockMemorialGate } from './gate/StockMemorialGate';
import { StockBuyPanel } from './stock/StockBuyPanel';
import { ZahuopuPanel } from './ZahuopuPanel';

const market = (tab: number) => () => ZahuopuPanel.instance.show(tab);

export default {
  StockPanel: market(ZahuopuPanel.QIANZHUANG),
  StockMemorialGate: market(ZahuopuPanel.HONGXIU),
  /** All cards lie open, and stay so for the day. */
  'StockMemorialGate:open': async () => {
    await opened(StockMemorialGate.instance, market(ZahuopuPanel.HONGXIU));
    Msg.CG_PAIFANG_SELECT_YJ();
  },
  StockBuyPanel: async () => {
    await opened(ZahuopuPanel.instance, market(ZahuopuPanel.QIANZHUANG));
    StockBuyPanel.instance.show(StockBuyPanel.IN, 2, 30, 12, 5, 260_000);
  },
};
