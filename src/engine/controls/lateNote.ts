import { Component } from '../component';
import { timer } from '../timers';

/** In ms: most answers of a server take less. */
const MOMENT = 600;

/** Words for an empty list. When its screen opens they wait a moment: what fills the list may be on its way. */
export class LateNote extends Component {
  override onEnable(): void {
    this.owner.alpha = 0;
    timer.once(MOMENT, this, this.show);
  }

  override onDisable(): void {
    timer.clear(this, this.show);
  }

  private show(): void {
    this.owner.alpha = 1;
  }
}
