import { type Attr, ConfigManager, LangManager, RoleAttr, type Row, Utils } from '../../core';
import type { Label, Picture } from '../../engine';
import { Need } from './needs';

const WOMAN = 2;

/** Nothing beyond the last rank. */
export const rankOf = (epoch: number): Row | undefined => ConfigManager.epochList[epoch - 1];

/** The badge of a rank, its grade and its name. */
export function showRank(rank: Row, icon: Picture, grade: Label, position: Label): void {
  const number = rank[1].icon;
  Utils.loadImage(icon, `res/image/com/promotion/pinleiIcon/${number}.png`);
  grade.text = LangManager.getLang(rank[3].grade);
  position.text = LangManager.getLang(rank[2].position);
  position.color = Utils.getLevelColor(number);
}

/** What a lord of this rank looks like. */
export const figureOf = (rank: Row, sex: number): string => (sex === WOMAN ? rank[15].grilBody : rank[14].manBody);

/** What a rank grants, each with its name. */
export function grantsOf(rank: Row): readonly [name: string, value: string | number][] {
  const [attack, attackBy, life, lifeBy] = rank[13].attr;
  const bonus = ({ key }: Pick<Attr, 'key'>, { value }: Pick<Attr, 'value'>) => `+${RoleAttr.formatAttrValue(key, value)}`;
  return [
    ['等级上限', rank[10].lvMax],
    ['每日元宝', rank[11].dayReward],
    ['武将攻击', bonus(attack, attackBy)],
    ['武将生命', bonus(life, lifeBy)],
    ['武将等级上限', rank[9].heroLvMax],
  ];
}

/** How much of it the next promotion asks for. */
export function neededFor(rank: Row, need: number): number {
  switch (need) {
    case Need.KEJI:
      return rank[4].needEch;
    case Need.JUNSHI:
      return rank[5].needMili;
    case Need.LINGTU:
      return rank[6].needTerr;
    case Need.RENKOU:
      return rank[7].needPop;
    default:
      return rank[8].needEco;
  }
}
