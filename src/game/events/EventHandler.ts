/*
 * Passes the server's answers about groups of events to the panel that is registered under the
 * number in the answer.
 */
import { handle, type YunYingFuncNet } from '../../net';
import { PanelManager } from '../../ui';
import { AbsActiviytPanel } from './AbsActiviytPanel';
import { isPeek } from './peekGroup';

/** A screen that shows a group of events. */
interface Container {
  GC_YUNYING_GROUP_LIST?(panelID: number, list: YunYingFuncNet[]): void;
  GC_YUNYING_GROUP_UPDATE?(panelID: number, data: YunYingFuncNet): void;
}

const containerOf = (panelID: number) => PanelManager.getPanel(panelID) as Container | undefined;

handle('YunyingHandler', {
  GC_YUNYING_GROUP_LIST(_yyID, panelID, list) {
    // When `isPeek` returns true, the list ends here and no container receives it.
    if (isPeek(panelID, list)) return;
    // A list whose number has no panel goes to `AbsActiviytPanel`; an update without a panel is
    // dropped.
    (containerOf(panelID) ?? AbsActiviytPanel.instance).GC_YUNYING_GROUP_LIST?.(panelID, list);
  },
  GC_YUNYING_GROUP_UPDATE: (panelID, data) => containerOf(panelID)?.GC_YUNYING_GROUP_UPDATE?.(panelID, data),
});

handle('AbsActHandler', {
  GC_ABS_ACT_QUERY: (panelID, list) => AbsActiviytPanel.instance.GC_ABS_ACT_QUERY(panelID, list),
  GC_ABS_ACT_UINON_ZHULI_BUY: (...answer) => AbsActiviytPanel.instance.GC_ABS_ACT_UINON_ZHULI_BUY(...answer),
});
