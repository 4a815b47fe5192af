/*
 * Opens the melting screens by name, going through the smithy and its rune tab.
 */
import { Event } from '../../../engine';
import { FuwenData, opened } from '../../../ui';
import { SHeChenPanel } from '../../forge/SHeChenPanel';
import { SmithyPanel } from '../../forge/SmithyPanel';
import { FuwenSelectPanel } from './FuwenSelectPanel';
import { SFuwenPanel } from './SFuwenPanel';

const { instance: melting } = SFuwenPanel;
const lead = () => SmithyPanel.instance.show(SmithyPanel.instance.EQUIP, SHeChenPanel.instance.FUWEN);

export default {
  SFuwenPanel: lead,
  'SFuwenPanel:chosen': async () => {
    // The click has to wait until the panel is open.
    await opened(melting, lead);
    melting.ui.btnAutoAdd.emit(Event.CLICK);
  },
  FuwenSelectPanel: async () => {
    await opened(melting, lead);
    // Needs two runes of rarity 3; with fewer, reading second.index throws.
    const [first, second] = FuwenData.getDatasByRare(3);
    FuwenSelectPanel.instance.show([first.index, second.index]);
  },
};
