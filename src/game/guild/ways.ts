/*
 * Opens the guild panel by name, plainly or with a guild search.
 */
import { Msg } from '../../net';
import { opened } from '../../ui';
import { FamilyPanel } from './FamilyPanel';

const hub = FamilyPanel.instance;
/** As one sees it who has no guild. */
const guilds = () => opened(hub, () => Msg.CG_UNION_FIND(''));

export default {
  FamilyPanel: () => hub.show(),
  'FamilyPanel:guilds': guilds,
  'FamilyPanel:found': async () => {
    await guilds();
    // Needs the panel that guilds() has awaited.
    hub.ui.btnType.selectedIndex = FamilyPanel.BUILD;
  },
};
