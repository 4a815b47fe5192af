/*
 * Draws one row of the chapter list from its record and index, and registers the class for its
 * scene node.
 */
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';
import type { ChapterRecord } from './GameData';

const lands = 'res/image/com/MiniGame/hangUpGame/chapter';

/** A chapter, and the stars that the player has won in it. */
export class ChapterItem extends view('MiniGame/hangUpGame/item/ChapterItem', Widget) {
  setChapterData({ star }: ChapterRecord, index: number): void {
    this.level.text = String(index + 1);
    this.land.skin = `${lands}/land${index + 1}.png`;
    // With 2 stars, pictures 0 and 1 keep their colours and picture 2 turns gray.
    for (const [i, picture] of [this.star1, this.star2, this.star3].entries()) picture.gray = i >= star;
  }
}

// Runs on import, so users need a plain import besides the type import.
registerNode('MiniGame/hangUpGame/item/ChapterItem', ChapterItem);

declare global {
  interface SceneClasses {
    'MiniGame/hangUpGame/item/ChapterItem': ChapterItem;
  }
}
