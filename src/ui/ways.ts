import { Global } from '../core';
import { ItemData } from '../net';
import { DisconnectPanel } from './DisconnectPanel';
import { FcmPanel } from './FcmPanel';
import { CommonGetPanel } from './widgets';

/** How screens are opened that need a reason first; for the test of all screens, and for their pictures. */
export default {
  DisconnectPanel: () => {
    Global.disconnectCode = 4;
    DisconnectPanel.instance.open();
  },
  'DisconnectPanel:lost': () => {
    Global.disconnectCode = 1;
    DisconnectPanel.instance.open();
  },
  FcmPanel: () => {
    Global.disconnectCode = 10;
    FcmPanel.instance.open();
  },
  CommonGetPanel: () => {
    const needs = { 112: '进阶果', 123: '招募令' };
    CommonGetPanel.instance.show(
      Object.entries(needs).map(([id, name]) =>
        Object.assign(new ItemData(), { id: Number(id), icon: Number(id), name, cnt: 1e5 }),
      ),
    );
  },
};
