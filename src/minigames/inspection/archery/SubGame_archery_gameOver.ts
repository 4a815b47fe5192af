import { LangManager } from '../../../core';
import { type Button, Component, Ease, Event, type Label, registerComponent, Tween } from '../../../engine';
import { SubGame_archery_manager } from '../managers';
import { SubGame_SoundManager } from '../SubGame_SoundManager';
import { SubGame_archery_game_sys as sys } from './SubGame_archery_game_sys';
import { FULL_SCORE } from './values';

/** What came of the game. Its button leads out. */
export class SubGame_archery_gameOver extends Component {
  txt_score: Label | null = null;
  btn_restart: Button | null = null;

  override onAwake(): void {
    this.btn_restart!.on(Event.CLICK, this, this.onRestart);
  }

  /** There is one game for each visit. */
  onRestart(): void {
    SubGame_archery_manager.getInstance().closeGame(calculateFinalScore(sys.score));
  }

  hide(): void {
    this.owner.visible = false;
  }

  show(): void {
    const { owner } = this;
    owner.visible = true;
    this.txt_score!.text = LangManager.getLangArg('得分：{1}', [calculateFinalScore(sys.score)]);
    SubGame_SoundManager.playSound('game_over');
    // Who was still shooting must not tap it away.
    owner.mouseEnabled = false;
    const enable = () => {
      owner.mouseEnabled = true;
    };
    Tween.from(owner, { scaleX: 0.5, scaleY: 0.5, alpha: 0 }, 300, Ease.backOut, enable);
  }
}

/** Whoever has played gets at least 60. */
export const calculateFinalScore = (score: number) => Math.min(Math.max(Math.floor((score / FULL_SCORE) * 100), 60), 100);

registerComponent('SubGame_archery_gameOver', SubGame_archery_gameOver);

declare global {
  interface SceneComponents {
    SubGame_archery_gameOver: SubGame_archery_gameOver;
  }
}
