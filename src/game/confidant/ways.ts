/*
 * Opens each confidant panel on made-up data, through a map from a name to a function that shows
 * it. One filled-in confidant serves the detail and attribute panels, and the locked entry lays
 * other fields over it.
 */
import { LoveIcon, LoveLy } from '../../net';
import { opened } from '../../ui';
import { ConfidantAttrAddPanel } from './ConfidantAttrAddPanel';
import { ConfidantDetailPanel } from './ConfidantDetailPanel';
import { ConfidantPanel } from './ConfidantPanel';
import { ConfidantTaskPanel } from './ConfidantTaskPanel';

const love = Object.assign(new LoveLy(), {
  id: 13,
  name: '裴明月',
  icon: '13',
  body: '13',
  army: 1,
  rating: 4,
  status: 1,
  lv: 34,
});

/** Over the list, which opens when one of them closes. */
async function detail(fields = {}): Promise<void> {
  await opened(ConfidantPanel.instance, () => ConfidantPanel.instance.show());
  // Merging into a fresh object leaves the shared sample as it was, so the locked entry's status 0
  // does not stay for the next one.
  ConfidantDetailPanel.instance.show(Object.assign(new LoveLy(), love, fields));
}

export default {
  ConfidantPanel: () => ConfidantPanel.instance.show(),
  ConfidantDetailPanel: () => detail(),
  'ConfidantDetailPanel:locked': () => detail({ id: 2, icon: '2', name: '柳二郎', rating: 1, status: 0 }),
  ConfidantAttrAddPanel: () => ConfidantAttrAddPanel.instance.show(love),
  ConfidantTaskPanel: () => ConfidantTaskPanel.instance.show(Object.assign(new LoveIcon(), { id: 4 })),
};
