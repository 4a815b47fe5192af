/*
 * Lists the confidants of another player, whose records may come in several messages. The parts
 * gather in pages, and the list is filled when the last one has come.
 */
import { Handler, view } from '../../../../engine';
import { type LoveLy, Pages } from '../../../../net';
import type { ConfidantItem } from '../../../confidant/ConfidantItem';
import '../../../confidant/ConfidantItem';
import { PlayerPage } from './PlayerPage';

/** The confidants of another player. */
export class RoleHongYanPanel extends PlayerPage {
  static readonly instance = new RoleHongYanPanel();
  uiClass = view('roleInfo/RoleHongYanPanel');
  protected readonly infoType = 3;

  private readonly pages = new Pages<LoveLy>();

  GC_CHAT_PLAYER_INFO(isEnd: number, part: readonly LoveLy[]): void {
    const list = this.pages.add(part, isEnd);
    // Before the last part there is no list yet, so the page stays empty until then.
    if (list && this.inStage()) this.ui.list.array = list;
  }

  override onFirst(): void {
    super.onFirst();
    const { list } = this.ui;
    list.renderHandler = new Handler(this, (card: ConfidantItem, index: number) => card.setData(list.array[index], true));
  }

  protected clear(): void {
    // Parts of an unfinished answer would otherwise be joined to those of the next player.
    this.pages.clear();
    this.ui.list.array = [];
  }
}
