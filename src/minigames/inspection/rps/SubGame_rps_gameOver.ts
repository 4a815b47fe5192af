/*
 * Shows the result dialog when a match is over and hides it again when the start screen is called
 * for. The score that comes with the event is kept until the button is clicked, and then goes to
 * the manager that closes the game. Both events are heard only while the component is enabled.
 */
import { LangManager } from '../../../core';
import { type Button, Component, Ease, Event, type Label, registerComponent, Tween } from '../../../engine';
import { SubGame_rps_manager } from '../managers';
import { Events, type Match, SubGame_rps_sys } from './SubGame_rps_sys';

const sys = SubGame_rps_sys.getInstance();

/** What came of the match. Its button leads out. */
export class SubGame_rps_gameOver extends Component {
  txtTitle: Label | null = null;
  finalScore: Label | null = null;
  btn_restart: Button | null = null;
  private score = 0;

  override onAwake(): void {
    // The score is read at the click and not when the listener is added, so it is that of the last
    // match shown.
    this.btn_restart!.on(Event.CLICK, this, () => SubGame_rps_manager.getInstance().closeGame(this.score));
  }

  override onEnable(): void {
    sys.on(Events.SHOW_GAME_OVER_UI, this, this.show);
    sys.on(Events.SHOW_START_UI, this, this.hide);
  }

  override onDisable(): void {
    sys.offOwner(this);
  }

  private hide(): void {
    this.owner.visible = false;
  }

  private show({ score, isWin }: Match): void {
    const { owner, finalScore: text, btn_restart: button } = this;
    this.score = score;
    this.txtTitle!.text = isWin ? '胜利' : '比赛结束';
    text!.text = LangManager.getLangArg('最终得分：{1}分', [score]);
    owner.visible = true;
    Tween.from(owner, { alpha: 0, scaleX: 0.5, scaleY: 0.5 }, 500, Ease.backOut);
    // The parts overlap in time: the dialog is done after 500 ms, the score begins at 400 and the
    // button at 600, so all stands still after 1000 ms.
    Tween.from(text, { alpha: 0 }, 400, Ease.sineOut, null, 400);
    Tween.from(button, { alpha: 0, y: button!.y + 20 }, 400, Ease.backOut, null, 600);
  }
}

registerComponent('SubGame_rps_gameOver', SubGame_rps_gameOver);

declare global {
  interface SceneComponents {
    SubGame_rps_gameOver: SubGame_rps_gameOver;
  }
}
