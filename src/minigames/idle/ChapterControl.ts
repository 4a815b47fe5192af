/*
 * Lists the chapters of the idle game and starts a fight in the one that is tapped. The rows are
 * made from the maps and the player's records at each showing; a tap stores the chosen chapter in
 * the game data and opens the fight behind a mask effect.
 */
import { Utils } from '../../core';
import { Event, Handler, type Press, view } from '../../engine';
import { CenterBroadcast } from '../../ui';
import './ChapterItem';
import type { ChapterItem } from './ChapterItem';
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
    // One row for each map: with three maps and a record for the first alone, rows 2 and 3 get no
    // stars.
    this.ui.chapterList.array = GameUtils.getInstance().maps.map((_, i) => Chapter[i] ?? { num: i + 1, star: 0, state: 0 });
  }

  override onBack(): void {
    maskClip(() => this.goBack());
  }

  updateItem(item: ChapterItem, index: number): void {
    item.setChapterData(this.ui.chapterList.array[index], index);
  }

  clickItem({ type }: Press, index: number): void {
    // The list reports other kinds of press here too.
    if (type !== Event.CLICK) return;
    const data = GameData.getInstance();
    if (data.Ingot <= 0) {
      CenterBroadcast.show(TextTable.Instance.getString('not_enough_gold'));
      return;
    }
    // Chapters count from 1, rows from 0. It is set before the fight page opens.
    data.Current = index + 1;
    maskClip(() => FightControl.instance.open());
  }
}

FightControl.instance.former = ChapterControl.instance;
