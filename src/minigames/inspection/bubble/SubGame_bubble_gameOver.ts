/*
 * Shows the result of a bubble game when Evt_GameOver arrives and hands the score on when the
 * player confirms. The score is read from sys, so it has to be set before the event is emitted.
 */
import { LangManager } from '../../../core';
import { type Button, Component, Ease, Event, type Label, registerComponent, Tween } from '../../../engine';
import { SubGame_bubble_manager } from '../managers';
import { SubGame_bubble_game_sys as sys } from './SubGame_bubble_game_sys';

/** What came of the game. Its button leads out. */
export class SubGame_bubble_gameOver extends Component {
  finalScore: Label | null = null;
  btn_confirm: Button | null = null;

  override onAwake(): void {
    this.btn_confirm!.on(Event.CLICK, this, this.onConfirmClick);
  }

  override onEnable(): void {
    sys.EventNode.on(sys.Evt_GameOver, this, this.show);
  }

  override onDisable(): void {
    sys.EventNode.offOwner(this);
  }

  onConfirmClick(): void {
    // sys.score is by now the final score, no longer the number of bubbles burst.
    SubGame_bubble_manager.getInstance().closeGame(sys.score);
  }

  hide(): void {
    this.owner.visible = false;
  }

  show(): void {
    const { owner, finalScore: text, btn_confirm: button } = this;
    owner.visible = true;
    text!.text = `${LangManager.getLang('得分')}: ${sys.score}`;
    // Rises from 50 px lower while it fades in.
    Tween.from(text, { y: text!.y + 50, alpha: 0 }, 300, Ease.backOut);
    // Who was still tapping bubbles must not tap it away.
    button!.mouseEnabled = false;
    const enable = () => {
      button!.mouseEnabled = true;
    };
    // Begins after 300 ms and takes 400, so the button accepts a tap about 700 ms after the result
    // appears.
    Tween.from(button, { scaleX: 0, scaleY: 0, alpha: 0 }, 400, Ease.backOut, enable, 300);
  }
}

registerComponent('SubGame_bubble_gameOver', SubGame_bubble_gameOver);

declare global {
  interface SceneComponents {
    SubGame_bubble_gameOver: SubGame_bubble_gameOver;
  }
}
