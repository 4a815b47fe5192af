/*
 * Lets the player pick one of four games and reports the score to the server as the answer to the
 * visitor. `isCanOpen` links the two halves: `play` clears it when a game starts, and `onGameOver`
 * reads it to know whether the game that ended was started from here.
 */
import { GameEvent, GameEventManager } from '../../core';
import { Event, stage, view } from '../../engine';
import { Msg, whenLoggedIn } from '../../net';
import { Panel } from '../../ui';
import { features } from '../features';
import { reach } from '../openScreen';
import { VisitorOp } from './VisitorOp';

/**
 * The order is that of the buttons: `btnStar1` starts the first, `btnStar4` the last.
 */
const games = ['SubGame_bubble_manager', 'SubGame_archery_manager', 'SubGame_rps_manager', 'SubGame_jump_manager'] as const;

/** A visitor who wants to play: any of four short games settles it. */
export class InspectionHuntingPanel extends Panel {
  static readonly instance = new InspectionHuntingPanel();
  uiClass = view('inspection/InspectionHuntingPanel');

  private id = 0;
  private nameStr = '';
  private desc = '';
  /** One game at a time. */
  private isCanOpen = true;

  GC_BUSINESS_PATROL_GAME(id: number, nameStr: string, desc: string): void {
    this.id = id;
    this.nameStr = nameStr;
    this.desc = desc;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    GameEventManager.on(GameEvent.SUBGAME_OVER, this, this.onGameOver);
    const { btnStar1, btnStar2, btnStar3, btnStar4 } = this.ui;
    [btnStar1, btnStar2, btnStar3, btnStar4].forEach((button, i) => button.on(Event.CLICK, this, this.play, [games[i]]));
  }

  override onShow(): void {
    this.ui.txtName.text = this.nameStr;
    this.ui.txtDesc.text = this.desc;
    this.isCanOpen = true;
  }

  private play(name: (typeof games)[number]): void {
    if (!this.isCanOpen) return;
    reach(features[name], game => {
      // Set inside the callback, so a game that is not there leaves the panel free for another
      // try.
      this.isCanOpen = false;
      game.openGame();
    });
  }

  /** Who leaves early may try again. What was reached counts even if a new connection has closed this meanwhile. */
  private onGameOver(score = 0): void {
    // Has to be read before the next line resets it. The event is heard for games started
    // elsewhere too, and their scores must not be sent for this visitor.
    const isFromHere = !this.isCanOpen;
    this.isCanOpen = true;
    const root = stage.childNamed('root');
    if (root) root.visible = false;
    if (!isFromHere || !score) return;
    // Copied because the sending may wait for the login, and by then `this.id` may belong to
    // another visitor.
    const { id } = this;
    whenLoggedIn(() => Msg.CG_BUSINESS_PATROL_OP(id, VisitorOp.ACT, String(score)));
    this.close();
  }
}
