/*
 * Keeps a drawer of games on the main screen and moves it by tweening the x of one box. Opening
 * the main screen opens this panel on one platform only; onFirst then hangs it under the main
 * screen, wires the buttons and asks the publisher for the games. The visibility of boxShade
 * doubles as the drawer's state: onShowClick sets it before the slide, onHideClick clears it after
 * the slide, and close() reads it.
 */
import { Global } from '../../../core';
import { Ease, Event, Handler, stage, Tween, view } from '../../../engine';
import { PlatformManager, publishers } from '../../../platform';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { MainPanel } from '../../main/MainPanel';
import './GamerecommendItem';
import type { GamerecommendItem } from './GamerecommendItem';

const SLIDE = 100;

/** Other games of one publisher. They slide in over the main screen, at whose edge their tab stands. */
export class GamerecommendPanel extends Panel {
  static readonly instance = new GamerecommendPanel();
  uiClass = view('platform/durnhollow/GamerecommendPanel');
  override showLoading = false;

  onMainPanelOpen(): void {
    if (PlatformManager.isWxgame() && Global.GAME_PLATFORM === PlatformManager.DURNHOLLOW) this.open();
  }

  override onFirst(): void {
    const { boxShade, btnShow, btnHide, list } = this.ui;
    this.setParent(MainPanel.instance.ui);
    boxShade.alpha = 0.6;
    boxShade.on(Event.CLICK, this, this.onHideClick);
    btnShow.on(Event.CLICK, this, this.onShowClick);
    btnHide.on(Event.CLICK, this, this.onHideClick);
    // The renderer is in place before listGames is called, because its callback may run at once.
    list.renderHandler = new Handler(this, (item: GamerecommendItem, index: number) => item.setData(list.array[index]));
    publishers.DnhLogic?.listGames?.(games => {
      list.array = games;
    });
  }

  /** While the games are shown it only puts them away, and their tab stays at the edge. */
  override close(): void {
    // The shade stays visible until the slide back has ended, so a second close() during the slide
    // starts the slide again instead of closing the panel.
    if (this.inStage() && this.ui.boxShade.visible) this.onHideClick();
    else super.close();
  }

  onShowClick(): void {
    const { boxShade, btnShow, imgRed } = this.ui;
    // Drawn at the stage's present size each time, as the scene fixes the height at 1280. Without
    // clear() the rectangles would pile up.
    boxShade.drawing.clear().rect(0, 0, stage.width, stage.height, '#000000');
    boxShade.height = stage.height;
    boxShade.visible = true;
    btnShow.visible = imgRed.visible = false;
    this.slide(0);
  }

  onHideClick(): void {
    const { box, boxShade, btnShow } = this.ui;
    // With a width of 576 the target is -576, just past the left edge. The tab at the edge returns
    // only when the slide has ended, so it is not seen together with the drawer's own tab.
    this.slide(-box.width, () => {
      boxShade.visible = false;
      btnShow.visible = true;
    });
  }

  private slide(x: number, end?: () => void): void {
    Tween.to(this.ui.box, { x }, SLIDE, Ease.strongInOut, end && new Handler(null, end), 0, true);
  }
}

declare global {
  interface Features {
    GamerecommendPanel: GamerecommendPanel;
  }
}

features.GamerecommendPanel = GamerecommendPanel.instance;
