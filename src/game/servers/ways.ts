/*
 * Opens the main server panel in consent mode 2, box already ticked.
 */
import { Global } from '../../core';
import { ServerMainPanel } from './ServerMainPanel';

export default {
  'ServerMainPanel:consent': () => {
    Global.GLOBAL_PRIVATE_POLICY = 2;
    ServerMainPanel.instance.open();
  },
};
