/*
 * Places the player's best series among a fixed table of archers each time the dialog is shown,
 * then gives the sorted rows to the list and the player's row to the line below it. The bare
 * import of the row's module registers its class, which the type import alone would not do.
 */
import { Handler, view } from '../../engine';
import { Panel } from '../../ui';
import { best } from './series';
import type { RankRow, shejianRankItem } from './shejianRankItem';
import './shejianRankItem';

/** Whom the player competes with. */
const mockdata = [
  { name: '闻人策', head: 405011, score: 100, usetime: 45 },
  { name: '裴破阵', head: 205012, score: 99, usetime: 50 },
  { name: '萧夜阑', head: 305008, score: 98, usetime: 67 },
  { name: '谢流霜', head: 205010, score: 97, usetime: 60 },
  { name: '摘星娘子', head: 605011, score: 96, usetime: 52 },
  { name: '杜红缨', head: 205034, score: 95, usetime: 53 },
  { name: '云无渡', head: 205033, score: 94, usetime: 45 },
  { name: '沈问天', head: 305007, score: 93, usetime: 50 },
  { name: '黎青鸾', head: 105032, score: 92, usetime: 43 },
  { name: '燕孤鸿', head: 105002, score: 91, usetime: 47 },
  { name: '姬望舒', head: 105035, score: 90, usetime: 45 },
];

/** The best series of the player among those of famous archers. */
export class shejianRankDialog extends Panel {
  static readonly instance = new shejianRankDialog();
  uiClass = view('zhengzhan/shejiangame/shejianRankDialog');
  override res = ['billboard', 'shejian'];

  override onFirst(): void {
    this.setDialog();
    const { list } = this.ui;
    list.renderHandler = new Handler(this, (row: { item: shejianRankItem }, i: number) => row.item.setData(list.array[i]));
  }

  override onShow(): void {
    const mydata = { name: '我', head: 105002, score: best.score, usetime: best.time };
    // The higher score comes first, then the shorter time. In a full tie the player, added last,
    // stays behind: 100 rings in 45 seconds is rank 2, in 44 rank 1.
    const rows: RankRow[] = [...mockdata, mydata]
      .sort((a, b) => b.score - a.score || a.usetime - b.usetime)
      .map((row, i) => ({ ...row, rank: i + 1, isOwn: row === mydata }));
    this.ui.list.array = rows;
    this.ui.own.setData(rows.find(row => row.isOwn)!);
  }
}
