/*
 * Gives each campaign panel a named function that brings it up through its shared instance, with
 * fixed arguments or sample rewards where the panel takes them.
 */
import { ItemData } from '../../net';
import { opened } from '../../ui';
import { BattlePassRewardPanel } from './BattlePassRewardPanel';
import { BoxHelpTipsPanel } from './BoxHelpTipsPanel';
import { BoxPanel } from './BoxPanel';
import { ZhengZhanPanel } from './ZhengZhanPanel';
import { ZzDropPanel } from './ZzDropPanel';
import { ZzHangPanel } from './ZzHangPanel';
import { ZzSdRewardPanel } from './ZzSdRewardPanel';

/**
 * The icon is always the id, so item(101, 133920, 2) has icon 101, count 133920 and rare 2.
 */
const item = (id: number, cnt: number, rare: number) =>
  Object.assign(new ItemData(), { id, icon: id, cnt, rare, mainType: 1, subType: 1 });

export default {
  ZhengZhanPanel: () => ZhengZhanPanel.instance.show(),
  BoxPanel: async () => {
    // The returned promise settles only after both waits, so a caller can await the opened panel.
    await BoxPanel.instance.show();
    await opened(BoxPanel.instance);
  },
  BoxHelpTipsPanel: () => BoxHelpTipsPanel.instance.show(),
  ZzDropPanel: () => ZzDropPanel.instance.show(ZzDropPanel.DROP),
  'ZzDropPanel:help': () => ZzDropPanel.instance.show(1),
  BattlePassRewardPanel: () => BattlePassRewardPanel.instance.open(),
  ZzHangPanel: () => ZzHangPanel.instance.collect(),
  ZzSdRewardPanel: () => {
    ZzSdRewardPanel.instance.show();
    ZzSdRewardPanel.instance.GC_BATTLE_MOPUP_FIGHT([item(101, 133920, 2), item(111, 5760, 4), item(300, 6, 2)], 3, 15, 4, 20);
  },
};
