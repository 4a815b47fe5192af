/*
 * Gives for each screen of the technologies a way to bring it up in a given state, keyed by the
 * panel's name and, after a colon, the state. The tree is opened first, because its answer fills
 * `TechData`, from which the other screens take their technology. Where a running research is
 * needed, `research` begins one unless there is one already.
 */
import { ConfigManager } from '../../core';
import { Msg } from '../../net';
import { opened } from '../../ui';
import { TechData } from './TechData';
import { TechItemInfoPanel } from './TechItemInfoPanel';
import { TechNpcPanel } from './TechNpcPanel';
import { TechPanel } from './TechPanel';
import { TechSuccessPanel } from './TechSuccessPanel';
import { TechUseSpeedCardPanel } from './TechUseSpeedCardPanel';

const panel = TechPanel.instance;

/** The first technologies of the current grade, and one of them being researched. */
async function research(): Promise<void> {
  await opened(panel, () => panel.show());
  if (TechData.curTeach) return;
  // Looks for one not begun whose needs are met: each entry of the list is either learnt or not
  // among its needs.
  const next = TechData.techList.find(
    ({ leftTime, prefixID }) => leftTime < 0 && TechData.techList.every(one => one.leftTime === 0 || !prefixID.includes(one.id)),
  )!;
  Msg.CG_BUSINESS_TECH_UNLOCK(next.id);
  // The answer sets `curTeach` some time later. The player must be able to pay for the research,
  // since the loop ends only when one is running.
  while (!TechData.curTeach) await new Promise(done => setTimeout(done, 20));
}

const about = (wanted: (leftTime: number) => boolean) => {
  const tech = TechData.techList.find(({ leftTime }) => wanted(leftTime))!;
  // Ids count from 1 and the configuration from 0.
  TechItemInfoPanel.instance.show(ConfigManager.businessTechList[tech.id - 1], tech, true);
};

export default {
  TechPanel: () => panel.show(),
  'TechPanel:research': research,
  TechItemInfoPanel: async () => {
    await opened(panel, () => panel.show());
    about(leftTime => leftTime < 0);
  },
  'TechItemInfoPanel:research': async () => {
    await research();
    about(leftTime => leftTime > 0);
  },
  TechUseSpeedCardPanel: async () => {
    await research();
    TechUseSpeedCardPanel.instance.show(TechData.curTeach!);
  },
  TechNpcPanel: async () => {
    await opened(panel, () => panel.show());
    TechNpcPanel.instance.open();
  },
  TechSuccessPanel: async () => {
    await opened(panel, () => panel.show());
    TechSuccessPanel.instance.show(TechData.techList[0]);
  },
};
