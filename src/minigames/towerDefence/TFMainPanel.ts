import { MySoundManager } from '../../core';
import { view } from '../../engine';
import { LoadingPanel, Panel } from '../../ui';
import { MiniGameManager } from './MiniGameManager';
import { _InitLocaData } from './StorageData';

const frames = ['a', 'b', 'c', 'd', 'e'].map(letter => `MiniGame/spine_dogface/frame/frame-${letter}`);

/** A road leads to a gate, soldiers come along it, and the player places heroes beside it. */
export class TFMainPanel extends Panel {
  static readonly instance = new TFMainPanel();
  uiClass = view('MiniGame/Pages/GameUI');
  override res = [
    'MiniGame/res/ui_common',
    'res/image/com/config/MiniGame/Prefabs/box_dogface.json',
    'res/image/com/config/MiniGame/Prefabs/box_hero.json',
    'MiniGame/spine_dogface/hit_fx',
    ...frames,
  ];

  show(): void {
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    _InitLocaData();
  }

  override onShow(): void {
    LoadingPanel.instance.close();
    // The music of the login would go on below that of the game.
    MySoundManager.playMusic();
    MiniGameManager.OpenGame();
  }

  override onHide(): void {
    MiniGameManager.CloseGame();
  }
}
