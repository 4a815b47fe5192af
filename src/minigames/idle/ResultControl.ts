/*
 * Shows what a finished chapter cost against its three star limits, and leads back, to the same
 * chapter or to the next. `show` stores state and cost before it opens the panel, because `onShow`
 * reads both to fill the view. Each button ends in `leave`, which closes the panel and hands the
 * next step to `maskClip`.
 */
import { Event, view } from '../../engine';
import { CenterBroadcast, Panel } from '../../ui';
import { GameData } from './GameData';
import type { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import { maskClip } from './maskClip';
import { TextTable } from './TextTable';

/** What a chapter has cost, and the stars that this is worth. */
export class ResultControl extends Panel {
  static readonly instance = new ResultControl();
  uiClass = view('MiniGame/hangUpGame/pages/Result');
  /** 0 while there is a chapter to go on to. */
  private state = 0;
  private cost = 0;
  /** The screen on which chapters are played. */
  fight!: GamePage;

  show(state: number, cost: number): void {
    this.state = state;
    this.cost = cost;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const text = TextTable.Instance;
    ui.exitBtn.on(Event.CLICK, this, () => this.leave(() => this.fight.goBack()));
    ui.refreshBtn.on(Event.CLICK, this, this.play, [0]);
    ui.nextBtn.on(Event.CLICK, this, this.play, [1]);
    ui.allText.text = text.getString('all_cost');
    for (const star of [1, 2, 3]) ui[`starText${star}`].text = text.getString('cost_under');
  }

  override onShow(): void {
    const { ui } = this;
    const { Chapter, Current } = GameData.getInstance();
    const { star1, star2, star3 } = GameUtils.getInstance().maps[Current - 1];
    // The lit stars follow the chapter's record in `GameData`, not the cost shown above them.
    // `Current` counts from 1, hence the index one lower.
    const won = Chapter[Current - 1]!.star;
    ui.allCost.text = String(this.cost);
    for (const [i, limit] of [star1, star2, star3].entries()) {
      const star = i + 1;
      ui[`starCost${star}`].text = String(limit);
      // With two stars won, boxes 1 and 2 keep their colour and hook, and box 3 turns gray.
      ui[`box${star}`].gray = star > won;
      ui[`hook${star}`].visible = star <= won;
    }
    ui.nextBtn.disabled = this.state !== 0;
  }

  /** The same chapter, or one further on. */
  private play(further: number): void {
    const data = GameData.getInstance();
    // Without ingots the panel stays open and `Current` stays unchanged, so going back is still
    // possible.
    if (data.Ingot <= 0) {
      CenterBroadcast.show(TextTable.Instance.getString('not_enough_gold'));
      return;
    }
    data.Current += further;
    this.leave(() => this.fight.openAnew());
  }

  private leave(to: () => void): void {
    this.close();
    maskClip(to);
  }
}
