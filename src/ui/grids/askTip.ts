import { GameEvent, GameEventManager } from '../../core';
import { type Sprite, timer } from '../../engine';
import { toast } from '../../platform';

type Cell = Sprite & { getData(): unknown };

/** What a tap on a cell does: its content is shown in full, once the tap's other listeners have run. */
export function askTip(this: Cell): void {
  if (this.getData() && this.parent) timer.once(1, this, openTip);
}

function openTip(this: Cell): void {
  if (GameEventManager.hasListener(GameEvent.OPEN_TIP)) GameEventManager.event(GameEvent.OPEN_TIP, this.getData());
  else toast('敬请期待');
}
