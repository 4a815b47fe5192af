import { Msg, type YunYingFuncNet } from '../../net';
import { CenterBroadcast } from '../../ui';
import { EventPage } from './EventPage';

/**
 * An event that has a screen of its own, not a tab among others. `show` asks for it, and the screen opens with the answer.
 * Answers that come later, like that to a purchase, don't bring back what the player has closed.
 */
export abstract class SingleEvent<Told = unknown> extends EventPage<Told> {
  /** The group that holds only this event. */
  protected abstract readonly group: number;
  private isWanted = false;
  /** It opens with an answer. When it comes back from under another screen, much may have changed. */
  private isNew = false;

  override show(): void {
    this.askForIt();
  }

  /** There is nothing to show yet. */
  override appear(): void {
    this.show();
  }

  GC_YUNYING_GROUP_LIST(group: number, [event]: readonly YunYingFuncNet[]): void {
    if (!event) {
      // It may have ended while the player was looking at it.
      if (this.inStage()) this.close();
      else CenterBroadcast.notYet();
      return;
    }
    this.isWanted = true;
    this.begin(event, group, null);
    this.ask();
  }

  override tell(told: Told): void {
    super.tell(told);
    if (!this.isWanted) return;
    this.isWanted = false;
    this.isNew = !this.inStage();
    this.showAnswer(() => {});
  }

  override onShow(): void {
    super.onShow();
    if (!this.isNew) this.ask();
    this.isNew = false;
  }

  /** The event may have ended with the last day. */
  protected override onNewDay(): void {
    this.askForIt();
  }

  protected override over(): void {
    this.close();
  }

  private askForIt(): void {
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(this.group));
  }
}
