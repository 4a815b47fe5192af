/*
 * Shows the end of a game and waits for the one tap that leaves it. The caller's score is kept
 * until the click, which passes it on to the manager's closeGame.
 */
import { LangManager } from '../../../core';
import { type Button, Component, Ease, Event, type Label, registerComponent, Tween } from '../../../engine';
import { SubGame_jump_manager } from '../managers';

/** What came of the game. Its button leads out, with the points that were made. */
export class SubGame_jump_gameOver extends Component {
  finalScore: Label | null = null;
  btn_restart: Button | null = null;

  private score = 0;

  override onAwake(): void {
    this.btn_restart!.on(Event.CLICK, this, () => SubGame_jump_manager.getInstance().closeGame(this.score));
  }

  hide(): void {
    this.owner.visible = false;
  }

  isVisible(): boolean {
    return this.owner.visible;
  }

  show(score: number): void {
    const { owner, finalScore: text, btn_restart: button } = this;
    this.score = score;
    // The label alone is held between 60 and 300; closeGame gets the plain score. With 1 point
    // made it reads 60, and 1 is handed over.
    text!.text = LangManager.getLangArg('最终得分：{1}分', [Math.min(Math.max(score, 60), 300)]);
    owner.visible = true;
    Tween.from(owner, { scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 500, Ease.backOut);
    Tween.from(text, { alpha: 0 }, 400, Ease.sineOut, null, 400);
    // Who was still leaping must not tap it away.
    button!.mouseEnabled = false;
    const enable = () => {
      button!.mouseEnabled = true;
    };
    // The button can be tapped about a second after the call: 600 ms of delay, then 400 ms of
    // tween.
    Tween.from(button, { y: button!.y + 20, alpha: 0 }, 400, Ease.backOut, enable, 600);
  }
}

registerComponent('SubGame_jump_gameOver', SubGame_jump_gameOver);

declare global {
  interface SceneComponents {
    SubGame_jump_gameOver: SubGame_jump_gameOver;
  }
}
