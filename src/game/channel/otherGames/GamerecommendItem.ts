/*
 * Shows one game's icon as a list cell and passes that game to the publisher's openGame on a tap.
 * setData has to come first: a cell without a game ignores taps.
 */
import { Utils } from '../../../core';
import { Event, registerNode, view } from '../../../engine';
import { type OtherGame, publishers } from '../../../platform';
import { Widget } from '../../../ui';

/** Another game of the publisher. A tap leads there. */
export class GamerecommendItem extends view('platform/durnhollow/GamerecommendItem', Widget) {
  private game?: OtherGame;

  constructor() {
    super();
    // The game is read at the moment of the tap, so a cell that setData has filled again opens its
    // newer game. If the publisher has no openGame, the tap does nothing.
    this.on(Event.CLICK, this, () => this.game && publishers.DnhLogic?.openGame?.(this.game));
  }

  setData(game: OtherGame): void {
    this.game = game;
    Utils.loadImage(this.imgIcon, game.icon);
  }
}

registerNode('platform/durnhollow/GamerecommendItem', GamerecommendItem);

declare global {
  interface SceneClasses {
    'platform/durnhollow/GamerecommendItem': GamerecommendItem;
  }
}
