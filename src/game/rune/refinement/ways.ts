/*
 * Opens the refining screens directly with runes of the kind SPARE from the bag. The first one
 * serves as the rune to refine, so the bag must hold at least one.
 */
import { FuwenData, opened } from '../../../ui';
import { FuWenPanel } from '../FuWenPanel';
import { FuWenJinglian } from './FuWenJinglian';
import { FuWenJinglianSuccess } from './FuWenJinglianSuccess';
import { FuwenSelectPanel2 } from './FuwenSelectPanel2';
import { SPARE } from './marks';

const screen = FuWenPanel.instance;
const runes = () => FuwenData.getDatasByID(SPARE);
const lead = () => screen.show(runes()[0], runes(), 0, screen.TYPE_JINGLIAN);

export default {
  FuWenJinglian: lead,
  FuwenSelectPanel2: async () => {
    await opened(FuWenJinglian.instance, lead);
    FuwenSelectPanel2.instance.show(runes()[1], runes()[0].index, () => {});
  },
  FuWenJinglianSuccess: () => {
    const [{ source }] = runes();
    // The copy keeps the prototype of the record, and the new id and name leave the bag's own
    // record alone.
    const after = Object.assign(Object.create(Object.getPrototypeOf(source)), source, { id: 80007, name: '天龙宝符' });
    FuWenJinglianSuccess.instance.show(source, after);
  },
};
