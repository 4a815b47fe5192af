/*
 * Maps names to functions that bring up the screens for fusing, breaking down and refining gems,
 * some of them in a particular state. All work on the shared panel instances. Entries that act on
 * the fusing screen wait for it to open first, and those for refining pass through refined, which
 * also waits for the hero's data.
 */
import { Event } from '../../engine';
import { opened } from '../../ui';
import { SHeChenPanel } from '../forge/SHeChenPanel';
import { SmithyPanel } from '../forge/SmithyPanel';
import { GemFenjiePanel } from './GemFenjiePanel';
import { GemSelectPanel } from './GemSelectPanel';
import { bagGems } from './gemTypes';
import { BaoshiSelectPanel } from './refining/BaoshiSelectPanel';
import { BaoshiZhihun } from './refining/BaoshiZhihun';
import { LianBaoAttrPanel } from './refining/LianBaoAttrPanel';
import { LianbaoPanel } from './refining/LianbaoPanel';
import { LianbaoResetPanel } from './refining/LianbaoResetPanel';
import { SGemPanel } from './SGemPanel';

const forge = SmithyPanel.instance;
const fusing = SGemPanel.instance;
const refining = LianbaoPanel.instance;
const toFusing = () => forge.show(forge.EQUIP, SHeChenPanel.instance.GEM);

/** The refining screen, when it knows its hero. */
async function refined(): Promise<void> {
  await opened(refining, () => forge.show(forge.LIANBAO));
  // Opening does not mean that the data is there, so this looks again every 10 ms and ends only
  // once soulAttr is set.
  while (!refining.soulAttr) await new Promise(done => setTimeout(done, 10));
}

/**
 * Gives back a function, so nothing opens until the entry is called. LianBaoAttrPanel relies on
 * the wait when it reads soulAttr.
 */
const over = (open: () => void) => async () => {
  await refined();
  open();
};

export default {
  SGemPanel: toFusing,
  'SGemPanel:chosen': async () => {
    await opened(fusing, toFusing);
    fusing.ui.btnAdd.emit(Event.CLICK);
  },
  GemSelectPanel: async () => {
    await opened(fusing, toFusing);
    // Needs a gem of grade 4 in the bag; without one, gem is undefined and the next line throws.
    const [gem] = bagGems().filter(({ rare }) => rare === 4);
    GemSelectPanel.instance.gemShow(bagGems(), [gem.id, 0, 0, 0], bagGems(), 1);
  },
  GemFenjiePanel: () => GemFenjiePanel.instance.show(bagGems().at(-1)!),
  LianbaoPanel: refined,
  'LianbaoPanel:gems': over(() => {
    refining.ui.tabType.selectedIndex = 1;
  }),
  'LianbaoPanel:closed': over(() => {
    refining.ui.heroList.list.selectedIndex = 4;
  }),
  BaoshiSelectPanel: over(() => BaoshiSelectPanel.instance.show(0)),
  BaoshiZhihun: over(() => BaoshiZhihun.instance.open()),
  LianbaoResetPanel: over(() => LianbaoResetPanel.instance.open()),
  LianBaoAttrPanel: over(() => LianBaoAttrPanel.instance.show([refining.soulAttr!])),
};
