import { type Handlers, handle, type YunYingFuncNet } from '../../net';
import { PanelManager } from '../../ui';
import { AbsActiviytPanel } from './AbsActiviytPanel';

/** A screen that shows a group of events. */
interface Container {
  GC_YUNYING_GROUP_LIST?(panelID: number, list: YunYingFuncNet[]): void;
  GC_YUNYING_GROUP_UPDATE?(panelID: number, data: YunYingFuncNet): void;
}

const containerOf = (panelID: number) => PanelManager.getPanel(panelID) as Container | undefined;

handle('YunyingHandler', {
  GC_YUNYING_GROUP_LIST: (_yyID, panelID, list) =>
    (containerOf(panelID) ?? AbsActiviytPanel.instance).GC_YUNYING_GROUP_LIST?.(panelID, list),
  GC_YUNYING_GROUP_UPDATE: (panelID, data) => containerOf(panelID)?.GC_YUNYING_GROUP_UPDATE?.(panelID, data),
});

type Name = keyof Handlers['AbsActHandler'];

/** An answer that begins with the number of a page goes there. */
const toPage =
  (name: Name) =>
  (panelID: number, ...answer: unknown[]): void => {
    const page = PanelManager.getPanel(panelID) as Partial<Record<Name, (...answer: unknown[]) => void>> | undefined;
    page?.[name]?.(...answer);
  };

handle('AbsActHandler', {
  GC_ABS_ACT_QUERY: (panelID, list) => AbsActiviytPanel.instance.GC_ABS_ACT_QUERY(panelID, list),
  GC_ABS_ACT_UINON_ZHULI_BUY: (...answer) => AbsActiviytPanel.instance.GC_ABS_ACT_UINON_ZHULI_BUY(...answer),

  GC_ABS_ACT_DRAWTREASURE_QUERY: toPage('GC_ABS_ACT_DRAWTREASURE_QUERY'),
  GC_ABS_ACT_DRAWTREASURE_DRAW: toPage('GC_ABS_ACT_DRAWTREASURE_DRAW'),
  GC_ABS_ACT_SHENGONG_REWARD_PREVIEW: toPage('GC_ABS_ACT_SHENGONG_REWARD_PREVIEW'),
});
