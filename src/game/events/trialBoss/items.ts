/*
 * Fills the two kinds of list rows in the trial's ranking panel, one for a player's damage and one
 * for the prizes of a range of places. Each class takes a record from a server answer and writes
 * it to its view. Registering the classes under their scene paths ties them to the nodes the lists
 * name as their type.
 */
import { LangManager, Utils } from '../../../core';
import { registerNode, view } from '../../../engine';
import type { HeroShiLianBoardNet, ServerFields } from '../../../net';
import { Widget } from '../../../ui';

export type Band = ServerFields['GC_HEROSHILIAN_REWARD']['rewards'][number];

export const hurtText = (hurt: number): string => LangManager.getLangArg('伤害：{1}', [Utils.numberFix(hurt)]);

/** How much damage a player has done. */
export class TrailRankItem extends view('yuying/trail/TrailRankItem', Widget) {
  setData({ rank, roleBase, svrName, hurt }: HeroShiLianBoardNet): void {
    this.medal.setRank(rank);
    this.head.showPlayer(roleBase);
    this.txtName.text = roleBase.name;
    this.txtServer.text = svrName;
    this.txtHurt.text = hurtText(hurt);
  }
}

/** What some of the places are worth. */
export class TrailRewardItem extends view('yuying/trail/TrailRewardItem', Widget) {
  setData({ minRank, maxRank, rewards }: Band): void {
    // A range of one place gets an empty text, while places 4 to 10 get "4~10".
    this.ranks.setRange(minRank, maxRank, minRank === maxRank ? '' : `${minRank}~${maxRank}`);
    this.rewards.show(rewards);
  }
}

registerNode('yuying/trail/TrailRankItem', TrailRankItem);
registerNode('yuying/trail/TrailRewardItem', TrailRewardItem);

declare global {
  interface SceneClasses {
    'yuying/trail/TrailRankItem': TrailRankItem;
    'yuying/trail/TrailRewardItem': TrailRewardItem;
  }
}
