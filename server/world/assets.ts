/**
 * Lists the tools shown for each building and gives each a number of its own. A row's place in its
 * list matters twice: it is the order in which the tools come, and `assetId` builds the number
 * from it, so swapping two rows swaps their numbers and pictures. The third tool of building 1 is
 * 1 * 10 + 2 + 1 = 13, the last of building 22 is 224; with up to nine rows to a building no two
 * numbers meet. Building numbers have gaps, such as 2 and 21, where a lookup gives undefined
 * although the type promises rows.
 */
type Tone =
  'wood' | 'iron' | 'paper' | 'red' | 'dark' | 'pink' | 'silver' | 'blue' | 'gold' | 'bronze' | 'jade' | 'copper' | 'purple';

/** With the icon that is drawn for it, and its material. */
type Row = readonly [name: string, icon: string, tone: Tone, text: string];

/** What the people of a building work with, by its number: four things each, which come as it grows. */
export const assets: Readonly<Record<number, readonly Row[]>> = {
  1: [
    ['丈绳', 'rope-coil', 'wood', '量地分田，寸土不差。'],
    ['界牌', 'wooden-sign', 'wood', '立牌为界，邻里无争。'],
    ['舆图', 'treasure-map', 'paper', '山川道路，尽在一纸。'],
    ['官印', 'stamper', 'red', '一印落下，政令通行。'],
  ],
  3: [
    ['镰刀', 'sickle', 'iron', '磨得锋快，割麦如风。'],
    ['铁犁', 'plow', 'wood', '深耕一寸，多打一斗。'],
    ['水碓', 'water-mill', 'wood', '溪水不停，舂米不歇。'],
    ['风车', 'windmill', 'paper', '风起之时，糠秕自去。'],
  ],
  4: [
    ['柴斧', 'wood-axe', 'iron', '三斧下去，碗口粗的树也倒了。'],
    ['手锯', 'hand-saw', 'iron', '锯齿如牙，专啃硬木。'],
    ['独轮车', 'wheelbarrow', 'wood', '山路再窄，它也过得去。'],
    ['大锯', 'crosscut-saw', 'iron', '两人一拉一送，木板成行。'],
  ],
  5: [
    ['石凿', 'chisel', 'iron', '顺着石纹，一点即开。'],
    ['石镐', 'mining', 'iron', '火星四溅，碎石满筐。'],
    ['矿车', 'coal-wagon', 'wood', '一车石料，半堵城墙。'],
    ['吊架', 'cargo-crane', 'wood', '千斤巨石，轻轻提起。'],
  ],
  6: [
    ['风箱', 'bellows', 'wood', '一推一拉，炉火通红。'],
    ['炭堆', 'coal-pile', 'dark', '炭要干透，铁才纯净。'],
    ['高炉', 'furnace', 'red', '昼夜不熄，铁水奔流。'],
    ['铁砧', 'anvil', 'iron', '千锤百炼，都在它身上。'],
  ],
  7: [
    ['线团', 'yarn', 'pink', '千丝万缕，一团理清。'],
    ['纺车', 'spinning-wheel', 'wood', '吱呀一声，纺到天明。'],
    ['绣针', 'sewing-needle', 'silver', '针脚细密，花鸟如生。'],
    ['布架', 'rolled-cloth', 'blue', '新布上架，满室生辉。'],
  ],
  8: [
    ['算盘', 'abacus', 'wood', '珠子一响，盈亏自明。'],
    ['官秤', 'scales', 'gold', '童叟无欺，秤平人心平。'],
    ['货棚', 'shop', 'red', '风雨无阻，日日开张。'],
    ['钱柜', 'strongbox', 'gold', '落袋为安。'],
  ],
  9: [
    ['笔墨', 'quill-ink', 'dark', '一笔一画，不可马虎。'],
    ['竹简', 'tied-scroll', 'wood', '古人之言，历久弥新。'],
    ['书架', 'bookshelf', 'wood', '四壁皆书，满座春风。'],
    ['典籍', 'book-pile', 'blue', '汗牛充栋，开卷有益。'],
  ],
  10: [
    ['药臼', 'mortar', 'bronze', '捣得细，才入得味。'],
    ['药锄', 'herbs-bundle', 'jade', '采药须趁露水未干。'],
    ['药罐', 'covered-jar', 'copper', '文火慢煎，三碗成一碗。'],
    ['丹炉', 'magic-potion', 'purple', '火候到了，丹香自来。'],
  ],
  11: [
    ['铁锤', 'flat-hammer', 'iron', '轻重缓急，全凭手感。'],
    ['砧台', 'anvil-impact', 'iron', '火星落处，刀已成形。'],
    ['兵器架', 'crossed-swords', 'silver', '十八般兵器，样样俱全。'],
    ['淬火池', 'water-splash', 'blue', '嘶的一声，刚柔相济。'],
  ],
  12: [
    ['酒坛', 'covered-jar', 'red', '封得严实，香气不走。'],
    ['酒桶', 'barrel', 'wood', '一桶新酒，够全营喝一夜。'],
    ['大灶', 'camp-cooking-pot', 'iron', '蒸粮酿酒，热气腾腾。'],
    ['酒窖', 'cellar-barrels', 'wood', '藏得越久，滋味越醇。'],
  ],
  20: [
    ['马掌', 'horseshoe', 'iron', '新钉的马掌，跑起来叮当响。'],
    ['马车', 'cartwheel', 'wood', '轮子上了油，一日百里。'],
    ['草料仓', 'granary', 'wood', '人可少吃一顿，马不可。'],
    ['良种马', 'horse-head', 'wood', '目如悬铃，耳如削竹。'],
  ],
  22: [
    ['茶篓', 'basket', 'wood', '只采一芽一叶。'],
    ['水壶', 'watering-can', 'copper', '早晚各浇一遍。'],
    ['茶炉', 'teapot', 'copper', '炒青揉捻，满屋清香。'],
    ['花圃', 'lotus-flower', 'pink', '茶香里添一缕花香。'],
  ],
};

/** The number of one of them, which is also that of its picture. */
export const assetId = (building: number, i: number): number => building * 10 + i + 1;
