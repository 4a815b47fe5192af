/*
 * Shows how a won level went. show() keeps the game and opens the panel, onShow() then writes that
 * game's result and starts sound and effect, and the button calls the game's startGame() before
 * the panel closes.
 */
import { Action, GameUnit, type Magic, Utils } from '../../core';
import { Event, view } from '../../engine';
import { Panel } from '../../ui';
import { playSound } from '../playSound';

const VICTORY = '10100';

interface Game {
  readonly result: string;
  startGame(): void;
}

/** After each level that was won. */
export class HRDResultPanel extends Panel {
  static readonly instance = new HRDResultPanel();
  uiClass = view('hrdGame/HRDResultPanel');
  override res = ['hrdGame'];
  override essential = true;

  private game!: Game;
  private victory: Magic | null = null;

  show(game: Game): void {
    this.game = game;
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.ui.btnGame.on(Event.CLICK, this, this.next);
  }

  override onShow(): void {
    const { effect, txtResult } = this.ui;
    txtResult.text = this.game.result;
    playSound('win');
    this.victory = Utils.playMagic(effect, 0, 0, VICTORY, Action.DEFAULT, false, 1, 1, false, GameUnit.TYPE_LANG);
    // Without autoDispose the effect stays until the panel itself releases it, which onHide()
    // does.
    this.victory.autoDispose = false;
  }

  override onHide(): void {
    this.victory?.dispose();
    this.victory = null;
  }

  private next(): void {
    this.game.startGame();
    this.close();
  }
}
