/*
 * Shows the title and makes the game ready behind it. The start button stays hidden while the
 * tables load; once they are there, the saved progress is read, the texts are set up and the
 * button appears. A failed load offers a retry, which runs the same loading again. Starting closes
 * the title and opens the home screen.
 */
import { MassLoader } from '../../core';
import { Event, Handler, view } from '../../engine';
import { Panel } from '../../ui';
import { offerRetry } from '../../ui/notices/retry';
import { GameData } from './GameData';
import { GAME_CONF, GAME_JSON } from './GameUtils';
import { HomeControl } from './HomeControl';
import { TextTable } from './TextTable';

/** The title of the game. It brings the pictures and tables of all its screens. */
export class HangUpGameMainPanel extends Panel {
  static readonly instance = new HangUpGameMainPanel();
  uiClass = view('MiniGame/hangUpGame/pages/Login');
  override res = [
    'MiniGame/hangUpGame/common',
    'MiniGame/hangUpGame/expedition',
    'MiniGame/hangUpGame/hero',
    'MiniGame/hangUpGame/home',
    'MiniGame/hangUpGame/manor',
    'MiniGame/hangUpGame/fight',
    'MiniGame/hangUpGame/sequence/monster1',
    'MiniGame/hangUpGame/sequence/monster2',
    'MiniGame/hangUpGame/sequence/monster3',
    'MiniGame/hangUpGame/sequence/skill',
    'MiniGame/hangUpGame/sequence/role/Attack/Down',
    'MiniGame/hangUpGame/sequence/role/Attack/Left',
    'MiniGame/hangUpGame/sequence/role/Attack/Up',
    'MiniGame/hangUpGame/sequence/role/Idle/Down',
    'MiniGame/hangUpGame/sequence/role/Idle/Left',
    'MiniGame/hangUpGame/sequence/role/Idle/Up',
  ];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    this.ui.startBtn.visible = false;
    this.ui.startBtn.on(Event.CLICK, this, this.onStart);
    this.loadTables();
  }

  private loadTables(): void {
    MassLoader.load([...GAME_CONF, ...GAME_JSON], Handler.create(this, this.onTables));
  }

  private onTables(isComplete: boolean): void {
    // The load ends some time later, so the ui is touched only while initFlag holds.
    if (!this.initFlag) return;
    if (!isComplete) {
      offerRetry('资源加载失败，请重试', () => this.loadTables());
      return;
    }
    // The home screen writes out the amounts when it is first opened, so the save has to be read
    // before the button can be pressed.
    GameData.getInstance().loadData();
    TextTable.Instance.init();
    this.ui.startBtn.visible = true;
  }

  private onStart(): void {
    this.close();
    HomeControl.instance.open();
  }
}
