/*
 * Fills one line of the ranking from a `RankRow`. Registering the class under its scene path is
 * what gives the nodes in the list and below it their `setData`.
 */
import { registerNode, view } from '../../engine';
import { Widget } from '../../ui';

export interface RankRow {
  rank: number;
  name: string;
  head: number;
  score: number;
  /** In seconds. */
  usetime: number;
  isOwn: boolean;
}

/** A place in the ranking of archers. */
export class shejianRankItem extends view('zhengzhan/shejiangame/shejianRankItem', Widget) {
  setData({ rank, name, head, score, usetime }: RankRow): void {
    // Ranks 1 to 3 have pictures of their own; from 4 on they share the fourth, with the number
    // written out.
    const look = Math.min(rank, 4);
    this.imgBg.skin = `res/image/com/billboard/bg_level${look}.png`;
    this.iconRank.skin = `res/image/com/billboard/frame_dengji${look}.png`;
    this.rankText.text = rank > 3 ? rank : '';
    this.head1.setHead(head);
    this.nameText.text = name;
    this.scoreText.text = score;
    this.timeText.text = usetime;
    // Rank 1 shows 100, rank 12 shows 45.
    const feathers = 105 - 5 * rank;
    this.jinText.text = feathers;
    this.yingText.text = feathers;
  }
}

registerNode('zhengzhan/shejiangame/shejianRankItem', shejianRankItem);

declare global {
  interface SceneClasses {
    'zhengzhan/shejiangame/shejianRankItem': shejianRankItem;
  }
}
