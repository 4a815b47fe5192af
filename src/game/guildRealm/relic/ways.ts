/*
 * Opens the relic's screens in chosen states, by name. The entries build on explore, or show a
 * dialog with made-up rewards.
 */
import { CombatDefine } from '../../../core';
import { ItemData, Msg, TerrRelicGrid } from '../../../net';
import { opened } from '../../../ui';
import { FamilyMjStageReward } from './FamilyMjStageReward';
import { FamilyMjTreasure } from './FamilyMjTreasure';
import { MjFightAutoPanel } from './MjFightAutoPanel';
import { RelicData } from './RelicData';

const relic = FamilyMjTreasure.instance;
const explore = () =>
  opened(relic, () => {
    // Saves a team of six first, as the server's fights need one.
    Msg.CG_COMBAT_POS_UPDATE(CombatDefine.COMBAT_TYPE24, '1|2|3|4|5|6', 0, '');
    relic.checkShow();
  });
const rewards = [102, 109, 123].map(id => Object.assign(new ItemData(), { id, icon: id, rare: 4, cnt: 50 }));

export default {
  FamilyMjTreasure: explore,
  /** Everything that a cell can hold. */
  'FamilyMjTreasure:found': async () => {
    await explore();
    // The statuses run from 1 to 17 and begin again at id 18, so 42 cells show each at least
    // twice. Only id 20 is locked.
    const cells = Array.from({ length: 42 }, (_, i) =>
      Object.assign(new TerrRelicGrid(), {
        id: i + 1,
        status: (i % 17) + 1,
        icon: 111,
        showBody: '90005',
        isLock: Number(i === 19),
      }),
    );
    relic.GC_UNION_TERR_RELIC_QUERY(0, 2, 25, 60, 40, [...RelicData.heroDataAry], cells, 0);
  },
  FamilyMjStageReward: () => FamilyMjStageReward.instance.show(30, 1, rewards),
  'MjFightAutoPanel:run': async () => {
    await explore();
    await opened(MjFightAutoPanel.instance);
    // Stands in for the player's tap on the start button.
    MjFightAutoPanel.instance.ui.btnStart.emit('click');
  },
};
