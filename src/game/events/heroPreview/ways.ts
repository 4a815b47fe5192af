/*
 * Opens the preview with a made-up hero whose clock starts at 7300 seconds, or 2:01:40.
 */
import { LimitHeroPreView } from './LimitHeroPreView';

export default {
  LimitHeroPreView: () => {
    const hero = { until: Date.now() + 7_300_000, body: 505027, panelID: 120, name: '冥月姬' };
    Object.assign(LimitHeroPreView.instance, { queue: [hero] });
    LimitHeroPreView.instance.open();
  },
};
