/*
 * Passes the server's event icons on to `YunyingLogic`, leaving out of lists and updates those
 * that are not offered here; deletions go through unfiltered.
 */
import { type Handlers, handle, type YunYingIconNet } from '../../net';
import { PlatformManager } from '../../platform';
import { PanelDefine } from '../../ui';
import { YunyingLogic } from './YunyingLogic';

const { PANEL_ID_4000, PANEL_ID_6000, PANEL_ID_6010 } = PanelDefine;

/** Icons that go with a screen which some channels close. */
const screens: Record<number, number> = { 1001: PANEL_ID_4000, 1011: PANEL_ID_6010, 1012: PANEL_ID_6000 };
/**
 * The platform has to serve the icon's own panel, and a screen tied to its id must not be closed:
 * 1001 goes when `PANEL_ID_4000` is closed. Ids outside the table skip the second test.
 */
const isOffered = ({ id, panelID }: YunYingIconNet) =>
  PlatformManager.canServe(panelID) && !(screens[id] && PlatformManager.isInCloseList(screens[id]));

export const YunyingHandler = {
  GC_YUNYING_LIST(list): void {
    YunyingLogic.GC_YUNYING_LIST(list.filter(isOffered));
  },

  GC_YUNYING_UPDATE(data): void {
    if (isOffered(data)) YunyingLogic.GC_YUNYING_UPDATE(data);
  },

  GC_YUNYING_DEL(id): void {
    YunyingLogic.GC_YUNYING_DEL(id);
  },
} satisfies Partial<Handlers['YunyingHandler']>;

// The containers of events add theirs.
handle('YunyingHandler', YunyingHandler);
