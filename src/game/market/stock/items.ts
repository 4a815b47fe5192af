/*
 * Fills the rows of the ranking dialog, one kind for traders and one for prizes. The drawing of a
 * trader is a plain function over named parts, so that the list rows and the player's own row
 * below them share it. Registering the classes at the end ties them to the scenes that the lists
 * name.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { BillBoardGroup, StockRankRewardNet } from '../../../net';
import { Widget } from '../../../ui';
import { type Place, placeOf } from '../../ranking/Board';

type Parts = Pick<ScenePaths['shop/StockRankItem'], 'medal' | 'head' | 'txtName' | 'txtNote' | 'txtProfit'>;

export function showTrader(parts: Parts, { rank, role, name, note, value }: Place): void {
  parts.medal.setRank(rank);
  parts.head.showPlayer(role);
  parts.txtName.text = name;
  parts.txtNote.text = note;
  parts.txtProfit.text = LangManager.getLangArg('收益：{1}', [Utils.numberFix(value)]);
}

/** How much a player has earned. */
export class StockRankItem extends view('shop/StockRankItem', Widget) {
  setData(entry: BillBoardGroup): void {
    const place = placeOf(entry);
    // An entry without a place leaves the row as it was.
    if (place) showTrader(this, place);
  }
}

/** What some of the places are worth. */
export class StockRewardItem extends view('shop/StockRewardItem', Widget) {
  setData({ rankMin, rankMax, item }: StockRankRewardNet): void {
    // A range of one place passes an empty text; places 4 to 10 pass "4~10".
    this.ranks.setRange(rankMin, rankMax, rankMin === rankMax ? '' : `${rankMin}~${rankMax}`);
    this.rewards.show(item);
  }
}

registerNode('shop/StockRankItem', StockRankItem);
registerNode('shop/StockRewardItem', StockRewardItem);

declare global {
  interface SceneClasses {
    'shop/StockRankItem': StockRankItem;
    'shop/StockRewardItem': StockRewardItem;
  }
}
