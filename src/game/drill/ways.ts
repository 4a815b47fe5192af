/*
 * Maps panel names to ways of opening them. The nested entries first await drill, which shows the
 * main panel and waits until it is open; only then do they open their own panel on top.
 */
import { Msg } from '../../net';
import { opened } from '../../ui';
import { GgLifePanel } from './GgLifePanel';
import { GgSsPanel } from './GgSsPanel';
import { GgWishPanel } from './GgWishPanel';
import { GuanqiaInfoPanel } from './GuanqiaInfoPanel';
import { GuoguanData } from './GuoguanData';
import { GuoguanPanel } from './GuoguanPanel';

const drill = async (): Promise<void> => {
  GuoguanPanel.instance.show();
  await opened(GuoguanPanel.instance, () => {});
};

export default {
  GuoguanPanel: drill,
  GgSsPanel: async () => {
    await drill();
    await opened(GgSsPanel.instance);
  },
  GgWishPanel: async () => {
    await drill();
    await opened(GgWishPanel.instance);
  },
  GgLifePanel: async () => {
    await drill();
    GgLifePanel.instance.show(GuoguanData.TYPE2);
    await opened(GgLifePanel.instance);
  },
  GuanqiaInfoPanel: async () => {
    await drill();
    // Must go out before the wait: behind the await it would not be sent until the panel was open.
    Msg.CG_DRILL_INFO(1);
    await opened(GuanqiaInfoPanel.instance, () => {});
  },
};
