/*
 * Brings each panel of the strongholds onto the screen. The main panel and the rewards go through
 * `chosen`, which has the server accept a difficulty first, while the choice of difficulty is
 * filled with made-up data.
 */
import { Msg, POSUI_DIFF_INFO } from '../../../net';
import { BagData, opened } from '../../../ui';
import { CopyXiuluoPanel } from './CopyXiuluoPanel';
import { CXiuluoDiffPanel } from './CXiuluoDiffPanel';
import { CXiuluoRewardPanel } from './CXiuluoRewardPanel';

const chosen = async (): Promise<void> => {
  // If a difficulty is already chosen, the server keeps it and still answers with the present
  // state.
  Msg.CG_WEEKACT_POSUI_DIFF_CHOOSE(2);
  await opened(CopyXiuluoPanel.instance, () => {});
};

export default {
  CopyXiuluoPanel: chosen,

  // The server asks only once a week.
  CXiuluoDiffPanel: async () => {
    const reward = BagData.getDatasByBagMainIndex(0).slice(0, 4);
    // The fourth stays inactive, so that the locked look appears as well.
    const choices = ['先锋', '精锐', '无双', '修罗'].map((name, i) =>
      Object.assign(new POSUI_DIFF_INFO(), { diff: i + 1, icon: i + 1, name, isActive: Number(i < 3), reward }),
    );
    await opened(CXiuluoDiffPanel.instance, () => CXiuluoDiffPanel.instance.GC_WEEKACT_POSUI_DIFF_CHOOSE(choices));
  },

  CXiuluoRewardPanel: async () => {
    await chosen();
    CXiuluoRewardPanel.instance.show(CXiuluoRewardPanel.XIANFENG);
    await opened(CXiuluoRewardPanel.instance, () => {});
  },
};
