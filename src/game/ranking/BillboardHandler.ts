/*
 * Passes the ranking messages on to the screens. A page goes into BillboardData before tellBoard
 * hands it out, because the main panel reads its rows back from there.
 */
import { handle, listen } from '../../net';
import { BillboardData } from './BillboardData';
import { BillboardMainPanel } from './BillboardMainPanel';
import { tellBoard } from './boards';

handle('BillboardHandler', {
  GC_BILLBOARD_QUERY(...page): void {
    BillboardData.GC_BILLBOARD_QUERY(...page);
    tellBoard(...page);
  },

  GC_BILLBOARD_HERO_QUERY: (lists, myData) => BillboardMainPanel.instance.GC_BILLBOARD_HERO_QUERY(lists, myData),
});

// The arena has a list of its own.
listen('JjcHandler', {
  GC_JJC_QUERY: (leftSec, topList, ownJifen, ownRank) =>
    BillboardMainPanel.instance.GC_JJC_QUERY(leftSec, topList, ownJifen, ownRank),
});
