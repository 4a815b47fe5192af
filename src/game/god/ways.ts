/*
 * Maps names to functions that open one panel of the gods each, some of them on a certain tab,
 * without waiting for the server. What the panels show comes from sample objects built once, when
 * this module loads. The same objects go to several entries, so a change made to one of them stays
 * until the module is loaded again.
 */
import { ItemData, PET_BASE_INFO, PetInfo, PetTujian, PetTujianAttr } from '../../net';
import { opened } from '../../ui';
import { GodAllAttrPanel } from './GodAllAttrPanel';
import { GodAttrTipPanel } from './GodAttrTipPanel';
import { GodGetItemSuccessPanel } from './GodGetItemSuccessPanel';
import { GodGetTipsPanel } from './GodGetTipsPanel';
import { GodMaxDailog } from './GodMaxDailog';
import { GodPanel } from './GodPanel';
import { GodUpPanel } from './GodUpPanel';
import { PetActivePanel } from './PetActivePanel';

const panel = GodPanel.instance;

const god = (body: number, name: string, rare: number) =>
  Object.assign(new PET_BASE_INFO(), { petID: body, body, head: body, name, rare, lv: 40, star: 4, status: 1 });
const gods = [god(90024, '白鹿', 2), god(90032, '麒麟', 4), god(90021, '玄龟', 1)];
const fragments = Object.assign(new ItemData(), { id: 90022, icon: 90022, name: '墨竹碎片', cnt: 10, rare: 3 });

/**
 * The gods of the set have status 1, so isActive in sets.ts holds for it. Their stars fall with
 * the index, 4, 3 and 2, and levelOf gives 2. The eleven attribute entries run from 40 to 440.
 */
const set = Object.assign(new PetTujian(), {
  id: 1,
  name: '山中三友',
  petList: gods.map(({ body, name, rare, star }, i) =>
    Object.assign(new PetInfo(), { petID: body, body, name, rare, star: star - i, status: 1 }),
  ),
  petAttr: Array.from({ length: 11 }, (_, i) =>
    Object.assign(new PetTujianAttr(), { attrs: [{ key: 123, value: 40 * (i + 1) }] }),
  ),
});

export default {
  GodPanel: () => panel.show(),
  'GodPanel:pray': () => panel.show(panel.QIYUAN),
  'GodPanel:book': () => panel.show(panel.TUJIAN),
  GodUpPanel: () => GodUpPanel.instance.show(gods[0], GodUpPanel.instance.SHENGJI, gods, 0),
  'GodUpPanel:star': () => GodUpPanel.instance.show(gods[0], GodUpPanel.instance.SHENGXING, gods, 0),
  GodAllAttrPanel: () =>
    GodAllAttrPanel.instance.show([101, 103, 105, 104, 121, 123].map((key, i) => ({ key, value: 1280 * (i + 1) }))),
  GodMaxDailog: () => GodMaxDailog.instance.show(gods[0].petID),
  GodAttrTipPanel: () => GodAttrTipPanel.instance.show(set, 2),
  GodGetItemSuccessPanel: () => {
    // An item that the panel already has is kept; the sample steps in only for null or undefined.
    panel.needItem ??= Object.assign(new ItemData(), { id: 158, icon: 158, cnt: 1 });
    GodGetItemSuccessPanel.instance.show(
      Array.from({ length: 7 }, () => fragments),
      gods,
    );
  },
  GodGetTipsPanel: async () => {
    panel.show(panel.QIYUAN);
    // The tips come up after the panel beneath them has opened, not while it is still on its way.
    await opened(panel);
    GodGetTipsPanel.instance.show(gods.map(pet => ({ rare: pet.rare, pro: 2000, pet })));
  },
  PetActivePanel: () => PetActivePanel.instance.show(gods[0]),
};
