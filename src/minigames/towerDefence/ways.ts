import { opened } from '../../ui';
import { EventName, events } from './events';
import { GameOverUI } from './GameOverUI';
import { TFMainPanel } from './TFMainPanel';

const panel = TFMainPanel.instance;

async function ended(isWin: boolean): Promise<void> {
  await opened(panel);
  GameOverUI.isWin = isWin;
  events.emit(EventName.ShowGameOverUI);
  events.emit(EventName.HideGameUI);
}

const tapped = (name: 'btn_info' | 'btn_buff') => async () => {
  await opened(panel);
  panel.ui[name].click();
};

export default {
  'TFMainPanel:rules': tapped('btn_info'),
  'TFMainPanel:heroes': tapped('btn_buff'),
  'TFMainPanel:won': () => ended(true),
  'TFMainPanel:lost': () => ended(false),
  'TFMainPanel:list': async () => {
    await ended(false);
    panel.ui.btn_home.click();
  },
};
