/*
 * Opens the reset tab on the first rune listed; the cast entry waits until that panel is open
 * before it asks the server to refresh this rune.
 */
import { Msg } from '../../../net';
import { FuwenData, opened } from '../../../ui';
import { FuWenPanel } from '../FuWenPanel';
import { FuWenResetPanel } from './FuWenResetPanel';

const screen = FuWenPanel.instance;
const lead = () => screen.show(FuwenData.getDatasByType()[0], FuwenData.getDatasByType(), 0, screen.TYPE_RESET);

export default {
  FuWenResetPanel: lead,
  'FuWenResetPanel:cast': async () => {
    await opened(FuWenResetPanel.instance, lead);
    const [{ id, index }] = FuwenData.getDatasByType();
    Msg.CG_FUWEN_REFRESH_DO(id, index, 0, 0, 0);
  },
};
