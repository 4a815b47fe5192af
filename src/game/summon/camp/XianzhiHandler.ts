/*
 * Passes each answer of the server about camp summons to the panel that shows it: summoned heroes
 * to the call panel, the contents of a camp to the reward panel, all about exchanges to the
 * exchange panel. Importing it is enough, since registration runs at load.
 */
import { type Handlers, handle, listen } from '../../../net';
import { OriginCallPanel } from './OriginCallPanel';
import { OriginRewardPanel } from './OriginRewardPanel';
import { OriginZhihuanPanel } from './OriginZhihuanPanel';

const exchange = OriginZhihuanPanel.instance;

export const XianzhiHandler = {
  // The camp in front is dropped here; the panel is given the list alone.
  GC_XIANZHI_ZHAOHUAN_DO: (_camp, list) => OriginCallPanel.instance.GC_XIANZHI_ZHAOHUAN_DO(list),
  GC_XIANZHI_DETAIL: list => OriginRewardPanel.instance.GC_XIANZHI_DETAIL(list),
  GC_XIANZHI_QUERY: (type, itemID) => exchange.GC_XIANZHI_QUERY(type, itemID),
  GC_XIANZHI_ZHIHUAN_QUERY: (...answer) => exchange.GC_XIANZHI_ZHIHUAN_QUERY(...answer),
  GC_XIANZHI_ZHIHUAN_PREVIEW: list => exchange.GC_XIANZHI_ZHIHUAN_PREVIEW(list),
  GC_XIANZHI_ZHIHUAN_DO: hero => exchange.GC_XIANZHI_ZHIHUAN_DO(hero),
} satisfies Handlers['XianzhiHandler'];

handle('XianzhiHandler', XianzhiHandler);
listen('HeroHandler', { GC_HERO_BAG_STATIC: data => exchange.GC_HERO_BAG_STATIC(data) });
