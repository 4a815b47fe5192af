import { Utils } from '../../core';
import { Event, Handler, type Press, type Row, view } from '../../engine';
import { CenterBroadcast } from '../../ui';
import { FightControl } from './FightControl';
import { GameData } from './GameData';
import { GamePage } from './GamePage';
import { GameUtils } from './GameUtils';
import { maskClip } from './maskClip';
import { TextTable } from './TextTable';

/** All chapters, with the stars that the player has won in them. */
export class ChapterControl extends GamePage {
  static readonly instance = new ChapterControl();
  uiClass = view('MiniGame/hangUpGame/pages/Chapter');

  override onFirst(): void {
    super.onFirst();
    const { chapterList } = this.ui;
    Utils.initList(chapterList);
    chapterList.renderHandler = new Handler(this, this.updateItem);
    chapterList.mouseHandler = new Handler(this, this.clickItem);
  }

  override onShow(): void {
    super.onShow();
    const { Chapter } = GameData.getInstance();
    this.ui.chapterList.array = GameUtils.getInstance().maps.map((_, i) => Chapter[i]?.star ?? 0);
  }

  override onBack(): void {
    maskClip(() => this.goBack());
  }

  private updateItem(item: Row<'MiniGame/hangUpGame/pages/Chapter', 'chapterList'>, index: number): void {
    const stars = this.ui.chapterList.array[index];
    item.level.text = String(index + 1);
    for (const [i, star] of [item.star1, item.star2, item.star3].entries()) star.gray = i >= stars;
  }

  private clickItem({ type }: Press, index: number): void {
    if (type !== Event.CLICK) return;
    const data = GameData.getInstance();
    if (data.Ingot <= 0) {
      CenterBroadcast.show(TextTable.Instance.getString('not_enough_gold'));
      return;
    }
    data.Current = index + 1;
    maskClip(() => FightControl.instance.open());
  }
}

FightControl.instance.former = ChapterControl.instance;
