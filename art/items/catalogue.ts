/*
 * Fills one table that gives each item number its name and the function that draws it. The numbers
 * written out by hand come first; loops then add the families whose number is computed from a
 * grade, slot or kind, with a few single entries in between. They all write into the same object,
 * so a later line that meets a number already taken replaces what stood there. Loading calls none
 * of these drawings: an entry keeps its icon and tones inside a function until someone looks it up
 * and calls it.
 */
import { curios } from '../../server/world/curios';
import { anyGem, gemKinds } from '../../server/world/gems';
import { gear } from './gear';
import * as o from './objects';
import { tones as t } from './objects';

/**
 * The drawing is a function so that the markup is made when it is asked for. The pair is readonly,
 * so a different look means putting a new pair under the number.
 */
type Item = readonly [name: string, draw: () => string];
/**
 * For an item whose whole look is one icon in one tone. Both are captured by the call, so a loop
 * can pass values that change from turn to turn.
 */
const thing = (name: string, icon: string, tone: o.Tone): Item => [name, () => o.painted(icon, tone)];
/**
 * The index is the grade, 0 to 6, and is added to the first number of a family: 1060 + 2 gives
 * 1062, the blue pearl. The order is therefore part of the item numbers.
 */
const grades = [t.white, t.jade, t.blue, t.purple, t.orange, t.red, t.gold];

/** Things that have a look of their own, by their number. */
export const items: Record<number, Item> = {
  // Currencies and what all screens count.
  101: ['铜钱', () => o.coin()],
  102: ['元宝', () => o.ingot()],
  103: ['经验', () => o.pearl(t.jade, 'star-swirl')],
  104: ['悬赏值', () => o.medal(t.copper, 'crossed-swords')],
  105: ['将魂', () => o.pearl(t.pink, 'samurai-helmet')],
  106: ['竞技币', () => o.medal(t.silver, 'crossed-swords')],
  107: ['斩将币', () => o.coin(t.dark)],
  108: ['许愿币', () => o.coin(t.pink)],
  109: ['联盟币', () => o.coin(t.jade)],
  110: ['符文币', () => o.rune(t.blue, 'rune-stone')],
  111: ['英魂', () => o.pearl(t.purple, 'ghost')],
  112: ['进阶果', () => o.peach()],
  113: ['水晶精粹', () => o.crystal(t.pink)],
  114: ['通宝', () => o.coin(t.silver)],
  115: ['玉石', () => o.gem(t.jade)],
  116: ['兽灵丹', () => o.pearl(t.orange, 'paw')],
  117: ['符文精华', () => o.crystal(t.blue)],
  118: ['龙脉体力', () => o.pearl(t.red, 'dragon-head')],
  119: ['全战币', () => o.coin(t.copper)],
  120: ['许愿铜牌', () => o.tablet(t.copper, 'lotus')],
  121: ['许愿金牌', () => o.tablet(t.gold, 'lotus')],
  122: ['神将令', () => o.tablet(t.purple, 'imperial-crown')],
  123: ['招募令', () => o.tablet(t.jade, 'samurai-helmet')],
  124: ['阵营令', () => o.tablet(t.orange, 'star-formation')],
  125: ['聚贤旗', () => o.banner(t.red, 'scroll-quill')],
  126: ['祈愿灯', () => o.lantern()],
  127: ['圣灵卷轴', () => o.scroll(t.purple, 'dragon-head')],
  128: ['替换卷轴', () => o.scroll(t.blue, 'cycle')],
  129: ['天书', () => o.book(t.purple, 'star-swirl')],
  130: ['典诰', () => o.book(t.jade, 'scroll-unfurled')],
  131: ['红泥', () => o.tablet(t.red, 'wax-seal')],
  132: ['竞技门票', () => o.ticket(t.red, 'crossed-swords')],
  133: ['改名帖', () => o.roll(t.red)],
  134: ['钥匙', () => o.key()],
  135: ['银钥匙', () => o.key(t.silver)],
  136: ['加速卡', () => o.ticket(t.blue, 'wingfoot')],
  137: ['砖头', () => o.painted('brick-pile', t.copper)],
  138: ['时空碎片', () => o.shard(t.blue, 'hourglass')],
  139: ['雕像之令', () => o.tablet(t.bronze, 'stone-bust')],
  140: ['过关令', () => o.tablet(t.wood, 'castle')],
  141: ['寻宝图', () => o.roll(t.wood)],
  142: ['封地军令', () => o.tablet(t.purple, 'sailboat')],
  143: ['幸运石', () => o.pearl(t.pink, 'clover')],
  144: ['龙珠', () => o.pearl(t.gold, 'dragon-spiral')],
  145: ['龙鳞', () => o.shard(t.jade, 'dragon-head')],
  146: ['佩玉', () => o.painted('gem-pendant', t.jade)],
  147: ['代金券', () => o.ticket(t.gold, 'two-coins')],
  148: ['神兵令', () => o.tablet(t.gold, 'two-handed-sword')],
  149: ['鱼鳞币', () => o.painted('circling-fish', t.blue)],
  150: ['沙场令', () => o.tablet(t.dark, 'crossed-swords')],
  151: ['矿脉币', () => o.coin(t.iron)],
  152: ['折扣券', () => o.ticket(t.jade, 'shop')],
  153: ['悬赏刷新令', () => o.tablet(t.wood, 'cycle')],
  154: ['神器灵髓', () => o.pearl(t.purple, 'orb-wand')],
  155: ['神器灵尘', () => o.pearl(t.jade, 'orb-wand')],
  156: ['兵魂', () => o.pearl(t.blue, 'broadsword')],
  158: ['通灵符', () => o.tablet(t.jade, 'spectre')],
  159: ['神魂', () => o.pearl(t.orange, 'spark-spirit')],
  184: ['行动力', () => o.hourglass(t.jade)],
  // Materials.
  200: ['木材', () => o.logs()],
  201: ['石料', () => o.stones()],
  202: ['铁锭', () => o.ore()],
  203: ['铜锭', () => o.ore(t.copper)],
  204: ['银锭', () => o.ore(t.silver)],
  205: ['金锭', () => o.ore(t.gold)],
  206: ['精钢', () => o.ore(t.blue)],
  207: ['玄铁', () => o.ore(t.dark)],
  208: ['玉料', () => o.stones(t.jade)],
  209: ['赤铜矿', () => o.stones(t.copper)],
  210: ['锻造锤', () => o.hammer()],
  211: ['黄金锤', () => o.hammer(t.gold)],
  212: ['磨刀石', () => o.stones(t.iron)],
  213: thing('皮革', 'animal-hide', t.wood),
  214: thing('丝绸', 'rolled-cloth', t.pink),
  215: thing('棉布', 'rolled-cloth', t.white),
  216: ['羽毛', () => o.feather()],
  217: ['凤羽', () => o.feather(t.red)],
  218: thing('龙角', 'dragon-head', t.jade),
  219: thing('虎牙', 'bestial-fangs', t.white),
  220: thing('灵芝', 'super-mushroom', t.red),
  221: thing('人参', 'root-tip', t.orange),
  222: thing('仙草', 'three-leaves', t.jade),
  223: ['莲花', () => o.lotus()],
  224: thing('竹简', 'bamboo', t.jade),
  225: thing('弓弦', 'bow-string', t.wood),
  226: thing('箭矢', 'quiver', t.wood),
  227: thing('马鞍', 'saddle', t.wood),
  228: thing('马蹄铁', 'horseshoe', t.iron),
  240: thing('干柴', 'log', t.wood),
  241: thing('琴弦', 'lasso', t.gold),
  242: ['赈粮', () => o.sack()],
  243: ['密信', () => o.envelope(t.paper)],
  229: thing('缰绳', 'rope-coil', t.orange),
  230: thing('丹青', 'palette', t.red),
  // Medicine, food, play.
  300: ['小还丹', () => o.flask(t.jade)],
  301: ['大还丹', () => o.flask(t.blue)],
  302: ['九转金丹', () => o.flask(t.gold)],
  303: ['生命药剂', () => o.flask(t.red)],
  304: ['灵药', () => o.flask(t.purple)],
  305: ['酒葫芦', () => o.gourd()],
  306: ['玉葫芦', () => o.gourd(t.jade)],
  307: ['美酒', () => o.wine()],
  308: ['寿桃', () => o.peach()],
  309: ['烤鸡腿', () => o.drumstick()],
  310: thing('肉包', 'dumpling-bao', t.paper),
  311: ['粽子', () => o.dumpling()],
  312: thing('汤圆', 'bubbling-bowl', t.white),
  313: ['月饼', () => o.mooncake()],
  314: thing('糖葫芦', 'dango', t.red),
  315: thing('茶叶', 'teapot-leaves', t.jade),
  316: ['花灯', () => o.lantern(t.orange)],
  317: ['爆竹', () => o.firework()],
  318: ['红包', () => o.envelope()],
  319: ['金红包', () => o.envelope(t.gold)],
  320: ['锦囊', () => o.pouch()],
  321: ['赤锦囊', () => o.pouch(t.red)],
  322: ['碧锦囊', () => o.pouch(t.jade)],
  323: ['沙漏', () => o.hourglass()],
  324: thing('骰子', 'rolling-dices', t.white),
  325: thing('风筝', 'kite', t.red),
  326: thing('古琴', 'harp', t.wood),
  327: thing('棋子', 'yin-yang', t.white),
  328: ['羽扇', () => o.fan()],
  330: ['止血散', () => o.pouch(t.jade, 'healing')],
  331: ['金创药', () => o.flask(t.orange)],
  332: ['续命丹', () => o.pearl(t.gold, 'hearts')],
  333: ['虎威符', () => o.tablet(t.red, 'tiger-head')],
  334: ['龟甲符', () => o.tablet(t.jade, 'turtle-shell')],
  335: ['疾风符', () => o.tablet(t.blue, 'wingfoot')],
  340: thing('鲫鱼', 'flatfish', t.iron),
  341: thing('鲈鱼', 'salmon', t.jade),
  342: thing('鳜鱼', 'tropical-fish', t.purple),
  343: thing('锦鲤', 'double-fish', t.orange),
  344: ['同庆币', () => o.coin(t.orange)],
  // What the plays of timed events take.
  360: ['幸运锤', () => o.hammer(t.gold)],
  361: ['烟火药', () => o.firework(t.purple)],
  362: thing('鲜花', 'rose', t.red),
  363: ['神宫灯', () => o.lantern(t.gold)],
  364: thing('香火', 'incense', t.orange),
  380: ['战备粮草', () => o.sack(t.jade)],
  // Papers, orders, banners.
  400: ['书信', () => o.roll()],
  401: ['诏书', () => o.scroll(t.gold, 'dragon-head')],
  402: ['兵法', () => o.book(t.red, 'crossed-swords')],
  403: ['阵图', () => o.scroll(t.blue, 'strafe')],
  404: ['技能书', () => o.book(t.blue, 'sword-spin')],
  405: ['高级技能书', () => o.book(t.purple, 'sword-spin')],
  406: ['图谱', () => o.scroll(t.jade, 'anvil')],
  407: ['军令', () => o.tablet(t.red, 'barracks-tent')],
  408: ['通行令', () => o.tablet(t.blue, 'walking-boot')],
  409: ['虎符', () => o.tally()],
  410: ['金虎符', () => o.tally(t.gold)],
  411: ['战旗', () => o.banner()],
  412: ['帅旗', () => o.banner(t.gold, 'crown')],
  413: ['入场券', () => o.ticket()],
  414: ['抽奖券', () => o.ticket(t.purple, 'gift-of-knowledge')],
  415: ['免战牌', () => o.tablet(t.jade, 'shield')],
  500: ['巅峰币', () => o.painted('laurels-trophy', t.gold)],
  501: ['竞猜币', () => o.coin(t.purple)],
  530: ['吴国股票', () => o.ticket(t.jade, 'tiger-head')],
  531: ['蜀国股票', () => o.ticket(t.orange, 'dragon-head')],
  532: ['魏国股票', () => o.ticket(t.blue, 'eagle-emblem')],
  533: ['红丝帕', () => o.painted('rolled-cloth', t.red)],
  // What the city makes.
  900: ['粮食', () => o.sack()],
  901: ['木材', () => o.logs()],
  902: ['石料', () => o.stones()],
  903: ['铁矿', () => o.ore()],
  904: thing('布匹', 'rolled-cloth', t.blue),
  905: ['食盐', () => o.sack(t.white, 'salt-shaker')],
  906: ['美酒', () => o.wine()],
  907: thing('茶叶', 'teapot', t.jade),
  908: thing('瓷器', 'porcelain-vase', t.blue),
  909: thing('丝绸', 'rolled-cloth', t.pink),
  910: thing('战马', 'horse-head', t.wood),
  911: thing('兵器', 'crossed-swords', t.silver),
  912: thing('铠甲', 'chest-armor', t.iron),
  913: ['人口', () => o.people()],
  914: thing('药材', 'herbs-bundle', t.jade),
  915: thing('陶土', 'painted-pottery', t.copper),
  916: ['砖瓦', () => o.painted('brick-pile', t.red)],
  917: thing('学识', 'scroll-quill', t.paper),
  918: ['领地', () => o.banner(t.jade, 'wheat')],
  919: thing('渔获', 'double-fish', t.blue),
  920: ['煤炭', () => o.stones(t.dark)],
  921: ['铜矿', () => o.ore(t.copper)],
  954: ['战利木箱', () => o.chest(t.copper, t.iron)],
  955: ['战利铁箱', () => o.chest(t.iron, t.bronze)],
  956: ['战利银箱', () => o.chest(t.silver, t.gold)],
  957: ['战利金箱', () => o.chest(t.gold, t.red)],
  958: ['战利玉箱', () => o.chest(t.jade, t.gold)],
  963: ['自选兵符匣', () => o.chest(t.purple, t.gold)],
  961: ['产出宝箱', () => o.chest(t.copper, t.wood)],
  962: ['资源宝箱', () => o.chest(t.gold, t.blue)],
};

// Chests, gifts, pouches, stones and fragments exist in every grade.
const bodies = [t.wood, t.jade, t.blue, t.purple, t.orange, t.red, t.dark];
// Most families here start ten apart and use seven numbers, such as 1000 to 1006. `bodies` and the
// metals are read with the same index, so they have to be as long as `grades`.
grades.forEach((tone, grade) => {
  // The metal rises more slowly than the grade: copper at 0, silver at 1 and 2, gold from 3 on.
  // Number 1004, for instance, has gold metal on an orange body.
  const metal = [t.copper, t.silver, t.silver, t.gold, t.gold, t.gold, t.gold][grade];
  items[1000 + grade] = ['宝箱', () => o.chest(metal, bodies[grade])];
  items[1010 + grade] = ['开启的宝箱', () => o.chest(metal, bodies[grade], true)];
  // The top grade is gold itself, so its second tone turns red to stand out from it: 1026 is gold
  // with red, 1025 red with gold.
  items[1020 + grade] = ['礼包', () => o.gift(tone, grade === 6 ? t.red : t.gold)];
  items[1030 + grade] = ['锦囊', () => o.pouch(tone)];
  // A gem's numbers begin one above the base of its kind: grade 0 is base + 1, grade 6 is base +
  // 7. Two bases closer than seven would make one kind replace numbers of the other.
  for (const [base, type, name, , , sign] of gemKinds) items[base + 1 + grade] = [name, () => o.cutGem(type, tone, sign)];
  items[1050 + grade] = ['灵石', () => o.crystal(tone)];
  items[1060 + grade] = ['明珠', () => o.pearl(tone)];
  items[1070 + grade] = ['符文', () => o.rune(tone)];
  items[1080 + grade] = ['技能书', () => o.book(tone, 'sword-spin')];
  items[1090 + grade] = ['卷轴', () => o.scroll(tone)];
  items[1100 + grade] = ['装备碎片', () => o.shard(tone, 'crossed-swords')];
  items[1110 + grade] = ['强化石', () => o.stones(tone)];
  items[1120 + grade] = ['药剂', () => o.flask(tone)];
  items[1130 + grade] = ['勋章', () => o.medal(tone)];
  items[1140 + grade] = ['令牌', () => o.tablet(tone)];
  // Counts from 1 rather than 0, so the last digit is the grade plus one: 801001 is white, 801007
  // gold.
  items[801001 + grade] = ['武将碎片', () => o.shard(tone, 'samurai-helmet')];
});

// Of holidays, and of the pass.
items[1117] = ['糯米粉', () => o.sack(t.white, 'wheat')];
// The graded stones end at 1116 and the flasks begin at 1120, which leaves 1117 to 1119 for these
// three. An eighth grade of stones would land on 1117 and be replaced by the entry set after the
// loop.
items[1118] = ['彩纸', () => o.painted('papers', t.pink)];
items[1119] = ['战功', () => o.medal(t.gold, 'laurels-trophy')];

const treasures = [t.copper, t.bronze, t.silver, t.gold, t.jade, t.blue];
// A curio brings its own id, name and icon; just the tone is chosen here, from its place in the
// list. Putting a curio in the middle therefore recolours those after it.
curios.forEach(({ id, name, icon }, i) => {
  // Going five at a time through six tones walks backwards: copper, blue, jade, gold, silver,
  // bronze, then copper again. This reaches all six because 5 and 6 share no divisor; with five
  // tones, i * 5 % 5 would be 0 each time and every curio would be copper.
  items[id] = thing(name, icon, treasures[(i * 5) % treasures.length]);
});
// Set after the curios, so these four entries hold even where a curio carries the same id.
items[170] = ['英灵值', () => o.pearl(t.white, 'angel-wings')];
items[231] = thing('拂尘绢', 'rolled-cloth', t.jade);
items[232] = thing('点睛墨', 'quill-ink', t.purple);
items[965] = ['珍奇匣', () => o.chest(t.gold, t.purple)];

// Here the tone stands for the type and not for a grade: 1 is red, 2 blue, 3 jade. Types count
// from 1 and the list from 0, hence i + 1 both in the number and in the drawing.
[t.red, t.blue, t.jade].forEach((tone, i) => {
  items[anyGem(i + 1)] = ['宝石', () => o.cutGem(i + 1, tone)];
});

// Worn things: 20000 + slot * 1000 + grade * 100 + number. Slots 5 and 6 hold crystals and divine artefacts.
const metals = [t.iron, t.silver, t.silver, t.silver, t.gold, t.gold, t.white];
/**
 * Read with the same index as `metals`, and its length decides how many grades are made. A grade
 * missing from `metals` would hand `undefined` to the drawing, which would show when it is drawn
 * and not on loading. It starts with wood where `grades` starts with white.
 */
const accents = [t.wood, t.jade, t.blue, t.purple, t.orange, t.red, t.gold];
/**
 * The place in this list sets the thousands of the number, from 21000 for weapons to 26000 for
 * artefacts. A slot put in the middle would renumber those after it. The last two slots tint an
 * icon with the accent and ignore the metal.
 */
const slots: [name: string, draw: ((metal: o.Tone, accent: o.Tone) => string)[]][] = [
  ['武器', gear.weapon],
  ['衣甲', gear.clothes],
  ['战靴', gear.shoes],
  ['饰品', gear.ornament],
  [
    '水晶',
    ['crystal-cluster', 'crystal-shine', 'crystal-growth', 'floating-crystal'].map(
      icon => (_, accent) => o.painted(icon, accent),
    ),
  ],
  [
    '神器',
    ['crystal-ball', 'dragon-orb', 'dragon-balls', 'yin-yang', 'orb-wand'].map(icon => (_, accent) => o.painted(icon, accent)),
  ],
];
slots.forEach(([name, draws], slot) => {
  accents.forEach((accent, grade) => {
    draws.forEach((draw, i) => {
      // Slot and grade count from 0 here but from 1 in the number. Slot 1, grade 2, drawing 3
      // gives 21000 + 1000 + 300 + 4 = 22304: the plumed helmet in silver and blue. A slot has
      // room for 99 drawings before it runs into the numbers of the next grade.
      items[21000 + slot * 1000 + (grade + 1) * 100 + i + 1] = [name, () => draw(metals[grade], accent)];
    });
  });
});

// Jade pendants: 30000 + kind * 100 + grade.
['dragon-head', 'egyptian-bird', 'tortoise', 'heron', 'unicorn'].forEach((mark, kind) => {
  // Takes five of the seven accents, jade to red, so there is no pendant in wood or gold.
  accents.slice(1, 6).forEach((jade, i) => {
    // The 102 holds both offsets: kinds count from 1, and jade, the first tone taken, is grade 2.
    // The purple heron has kind 3 and i 2, so 30102 + 300 + 2 = 30404, kind 4 of grade 4.
    items[30102 + kind * 100 + i] = ['佩玉', () => o.pendant(jade, mark)];
  });
});

// Pets, their garments, and the seven divine weapons.
const pets = [
  'tiger-head',
  'dragon-head',
  'eagle-head',
  'wolf-head',
  'bear-head',
  'snake-totem',
  'stag-head',
  'fox-head',
  'horse-head',
];
/**
 * One tone for each pet, in the same order as `pets`. A tenth pet without a tenth tone would get
 * `undefined` here.
 */
const hides = [t.orange, t.jade, t.copper, t.iron, t.wood, t.purple, t.paper, t.red, t.white];
pets.forEach((icon, i) => {
  items[3001 + i] = thing('灵兽', icon, hides[i]);
  // The garment takes the tone four places further on, so that it differs from the pet's own. The
  // stag, i = 6, is paper, and its garment is (6 + 4) % 9 = 1, jade. The 9 is the length of
  // `hides` and has to change with it.
  items[3501 + i] = thing('灵兽皮肤', icon, hides[(i + 4) % 9]);
});
// Follows the order of `gear.weapon`, so 5001 is the sword and 5007 the fan; reordering that list
// changes these numbers as well as those from 21000 on.
gear.weapon.forEach((draw, i) => {
  // The metal is gold for all seven and the accent goes by place. The fan takes the metal alone,
  // so the white at the end doesn't show.
  items[5001 + i] = ['神兵', () => draw(t.gold, [t.blue, t.jade, t.red, t.purple, t.orange, t.pink, t.white][i])];
});
