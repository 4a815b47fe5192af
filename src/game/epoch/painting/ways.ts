/*
 * Opens the painting screens by name with real rows in them: the tips and detail panels take a row
 * out of the main panel's own list, so that panel is opened first and waited for.
 */
import { opened } from '../../../ui';
import { PaintingDetailPanel } from './PaintingDetailPanel';
import { PaintingFengBeiPanel } from './PaintingFengBeiPanel';
import { PaintingPanel } from './PaintingPanel';
import { PaintingTipsPanel } from './PaintingTipsPanel';

const panel = PaintingPanel.instance;

/** The paintings of the first group, once the server has told of them. */
async function painted(index: number) {
  await opened(panel, () => panel.show());
  // Looks again every 20 ms without a time limit, so this stays pending for as long as the list is
  // empty.
  while (panel.ui.listContent.length === 0) await new Promise(done => setTimeout(done, 20));
  return panel.ui.listContent.array[index];
}

export default {
  PaintingTipsPanel: async () => PaintingTipsPanel.instance.show(await painted(1)),
  PaintingDetailPanel: async () => PaintingDetailPanel.instance.show(await painted(3)),
  'PaintingDetailPanel:closed': async () => PaintingDetailPanel.instance.show(await painted(5)),
  PaintingFengBeiPanel: () => PaintingFengBeiPanel.instance.show(),
};
