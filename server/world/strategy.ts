/** The pages of the strategy guide, as rich text. */
export const strategy: readonly { title: string; content: string }[] = [
  {
    title: '起步',
    content:
      '<b>先有粮，后有兵</b><br/>建好粮仓与伐木场，让每个岗位都有人做工。人口不够时，先扩建招贤馆。<br/><br/><b>跟着任务走</b><br/>主线任务会带你认识每一座建筑，奖励足够你走过九品。',
  },
  {
    title: '晋升',
    content:
      '<b>五项要求</b><br/>科技、军事、领土、人口、经济，五项都达成才能晋升。点开任何一项，都能直接前往提升它的地方。<br/><br/><b>为何要晋升</b><br/>每升一级，主公与武将的等级上限、每日元宝都会提高。',
  },
  {
    title: '阵容',
    content:
      '<b>阵营克制</b><br/>克制对手的阵营，伤害与精准都会提高。盾守前排，弓与牧师居后。<br/><br/><b>同阵营加成</b><br/>同一阵营的武将越多，全队攻击与生命加成越高。',
  },
  {
    title: '养成',
    content:
      '<b>集中培养</b><br/>先把六名主力练到同一等级，再考虑替补。换下的武将可以重生，返还全部材料。<br/><br/><b>装备与符文</b><br/>先凑齐四件同品质的装备，再追求套装。',
  },
  {
    title: '内政',
    content:
      '<b>幕僚与知己</b><br/>幕僚提升城池，知己提升武将。每日的聚贤旗与礼物不要攒着。<br/><br/><b>科技不停</b><br/>研究队列空着便是浪费。联盟成员可以帮你缩短时间。',
  },
  {
    title: '联盟',
    content:
      '<b>每日三件事</b><br/>捐献、祈福、互助。联盟币可换取稀有的武将碎片。<br/><br/><b>一同征讨</b><br/>联盟副本按伤害结算，人人有份。',
  },
];

/** How strong the player is next to an opponent: from which ratio on, in words, and their colour. */
export const odds: readonly (readonly [from: number, text: string, colour: string])[] = [
  [0, '凶多吉少', '#e74e0a'],
  [0.6, '胜算渺茫', '#e0762a'],
  [0.8, '略逊一筹', '#d39a2c'],
  [1, '势均力敌', '#c9b037'],
  [1.2, '略占上风', '#8fb83e'],
  [1.5, '胜券在握', '#44ad2b'],
  [2, '不堪一击', '#2f9e6b'],
];
