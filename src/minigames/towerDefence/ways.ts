/*
 * Maps names to functions that bring the panel into one state each. They all wait for
 * `opened(panel)` first, then set shared fields, emit events or click a button.
 */
import { opened } from '../../ui';
import { EventName, events } from './events';
import { GameOverUI } from './GameOverUI';
import { StorageData } from './StorageData';
import { TFMainPanel } from './TFMainPanel';

const panel = TFMainPanel.instance;

async function ended(isWin: boolean): Promise<void> {
  await opened(panel);
  // Set before the event goes out, so that a listener reading it at once finds this outcome.
  GameOverUI.isWin = isWin;
  events.emit(EventName.ShowGameOverUI);
  events.emit(EventName.HideGameUI);
}

/** One level for each map. */
const at = (level: number) => async () => {
  await opened(panel);
  StorageData.CurLevelVal = level;
  events.emit(EventName.ShowGameUI);
};

async function recruited(): Promise<void> {
  await opened(panel);
  StorageData.Guide_1 = true;
  StorageData.Guide_2 = false;
}

const tapped = (name: 'btn_info' | 'btn_buff') => async () => {
  await opened(panel);
  panel.ui[name].click();
};

export default {
  'TFMainPanel:level2': at(2),
  'TFMainPanel:level3': at(3),
  'TFMainPanel:level4': at(4),
  'TFMainPanel:placing': recruited,
  'TFMainPanel:rules': tapped('btn_info'),
  'TFMainPanel:heroes': tapped('btn_buff'),
  'TFMainPanel:won': () => ended(true),
  'TFMainPanel:lost': () => ended(false),
  'TFMainPanel:list': async () => {
    // The end of the game must be on display before the home button is clicked, hence the await.
    await ended(false);
    panel.ui.btn_home.click();
  },
};
