/*
 * Passes the wheel's server messages on to the views that show them. News of wins goes to both the
 * panel and the record dialog. Each view's instance is looked up when a message comes, not when
 * this table is built.
 */
import { type Handlers, handle } from '../../../net';
import { XuyuanBuyDialog } from './XuyuanBuyDialog';
import { XuyuanGetRecordDialog } from './XuyuanGetRecordDialog';
import { XuyuanPanel } from './XuyuanPanel';

export const ZhuanpanHandler = {
  GC_ZHUANPAN_QUERY: (...answer) => XuyuanPanel.instance.GC_ZHUANPAN_QUERY(...answer),
  GC_ZHUANPAN_GET_REWARD: (type, list) => XuyuanPanel.instance.GC_ZHUANPAN_GET_REWARD(type, list),
  GC_BUY_ZHUANPAN_CNT: () => XuyuanBuyDialog.instance.GC_BUY_ZHUANPAN_CNT(),

  GC_ZHUANPAN_RECORD_QUERY(type, records): void {
    XuyuanPanel.instance.GC_ZHUANPAN_RECORD_QUERY(type, records);
    XuyuanGetRecordDialog.instance.GC_ZHUANPAN_RECORD_QUERY(type, records);
  },
} satisfies Handlers['ZhuanpanHandler'];

handle('ZhuanpanHandler', ZhuanpanHandler);
