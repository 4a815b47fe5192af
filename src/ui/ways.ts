import { Global } from '../core';
import { DisconnectPanel } from './DisconnectPanel';
import { FcmPanel } from './FcmPanel';

/** How screens are opened that need a reason first; for the test of all screens, and for their pictures. */
export default {
  DisconnectPanel: () => {
    Global.disconnectCode = 4;
    DisconnectPanel.instance.open();
  },
  FcmPanel: () => {
    Global.disconnectCode = 10;
    FcmPanel.instance.open();
  },
};
