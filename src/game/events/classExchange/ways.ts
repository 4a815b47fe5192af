/*
 * Brings each scene of the class exchange on screen; the two dialogs wait for the exchange screen
 * first, because they open on top of it.
 */
import { BagData, type DataEquip, opened, PanelManager } from '../../../ui';
import { LongYuChooseJob, LongYuSelectPanel } from './dialogs';
import { LongYuExchange } from './LongYuExchange';

const exchange = () => opened(LongYuExchange.instance, () => PanelManager.open(116));

export default {
  LongYuExchange: exchange,
  async LongYuSelectPanel() {
    await exchange();
    // Needs a piece with a job above 0 in the bag.
    LongYuSelectPanel.instance.show((BagData.getDatasByType(2) as DataEquip[]).find(({ job }) => job > 0)!);
  },
  async LongYuChooseJob() {
    await exchange();
    LongYuChooseJob.instance.show(1);
  },
};
