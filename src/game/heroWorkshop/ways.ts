/*
 * Maps names to functions that open workshop screens. Most of them share one hub panel and differ
 * in what they pass to `show`; the reward panel is opened by itself, with three fixed items.
 */
import { ItemData } from '../../net';
import { opened } from '../../ui';
import { HeroData } from '../hero/HeroData';
import { DianJiangTaiBackPanel } from './DianJiangTaiBackPanel';
import { DianJiangTaiPanel } from './DianJiangTaiPanel';
import { RetireRewardPanel } from './RetireRewardPanel';

const hub = DianJiangTaiPanel.instance;
const item = (id: number, name: string, rare: number, cnt: number) =>
  Object.assign(new ItemData(), { id, icon: id, name, rare, cnt });

export default {
  DianJiangTaiPanel: () => hub.show(),
  DianJiangTaiUpPanel: () => hub.show(hub.PROMOTION),
  DianJiangTaiBackPanel: () => hub.show(hub.BACK),
  DianJiangTaiRetirePanel: () => hub.show(hub.RETIRE),
  'DianJiangTaiBackPanel:preview': async () => {
    hub.show(hub.BACK);
    // `setSelectInfo` must wait for this, so that the hero is selected on a panel that has opened.
    await opened(DianJiangTaiBackPanel.instance);
    const [hero] = HeroData.getActiveHeros();
    DianJiangTaiBackPanel.instance.setSelectInfo([hero]);
  },
  RetireRewardPanel: () =>
    RetireRewardPanel.instance.show([item(105, '将魂', 4, 120), item(101, '银两', 2, 358000), item(112, '进阶果', 4, 35)]),
};
