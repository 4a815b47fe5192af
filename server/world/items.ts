import { attributes } from '../../src/core/ids/attributes';
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import { SEPARATOR } from '../../src/net/separators';
import { attrList } from '../attributes';
import { confidants } from './confidants';
import { curios } from './curios';
import { gemKinds } from './gems';
import { heroes } from './heroes';
import { PENDANT_GRADES, pendantAttrs, pendantID, pendantKinds } from './pendants';
import { pets } from './pets';
import { products } from './products';
import { exampleOfRune, runeKinds } from './runes';
import { CLOTHS, skins } from './skins';

const { ATK, DEF, HP, SPEED, BAOJI, ATK_RATE, HP_RATE } = attributes;
type Attribute = readonly [key: number, ...unknown[]];

const [LOOK, DETAIL, USE, USE_MANY, SHAPE] = [
  ItemDefine.ITEM_OP_YULAN,
  ItemDefine.ITEM_OP_DETAIL,
  ItemDefine.ITEM_OP_USE,
  ItemDefine.ITEM_OP_USE_BATCH,
  ItemDefine.ITEM_OP_FUWEN_SELECT,
].map(bit => 1 << bit);

/** What a record of an item holds. The number is also that of its picture, unless `icon` says otherwise. */
export interface Item {
  id: number;
  name: string;
  /** 1 is common, 7 the best. */
  rare: number;
  desc1: string;
  desc2?: string;
  icon?: number;
  iconEffect?: number;
  mainType: number;
  subType: number;
  price?: number;
  opflag?: number;
  useMax?: number;
  isHeroZX?: number;
  abbreviation?: string;
  /** The details of its kind, as in the record. */
  equip?: object[];
  suipian?: object[];
  fuwen?: object[];
  gem?: object[];
  yupei?: object[];
}

/** The keepsakes of the confidants, in their order. Nobody has two of one. */
export const keepsakes = confidants.map((_, i) => 8001 + i);
const ladies = heroes.filter(({ sex }) => sex === '女');

type Row = readonly [id: number, name: string, rare: number, text: string];

const currencies: readonly Row[] = [
  [101, '银两', 2, '城中流通的官银，养兵、筑城、练将都少不了它。'],
  [102, '元宝', 5, '沉甸甸的足金元宝，有钱能使鬼推磨。'],
  [103, '经验', 3, '久经沙场的心得，可令武将精进。'],
  [104, '悬赏值', 3, '揭下榜文、擒来贼寇，功劳自有人记着。'],
  [105, '将魂', 4, '名将远去，英气长存。可在将魂商店换取宝物。'],
  [106, '竞技币', 3, '擂台上赢来的铜符，可在竞技商店兑换。'],
  [107, '斩将币', 3, '于万军之中取上将首级者，方有此币。'],
  [108, '许愿币', 3, '投入池中，听个响儿，许个愿。'],
  [109, '联盟币', 3, '为联盟出力所得，可在联盟商店兑换。'],
  [110, '符文币', 4, '刻着古老纹样的钱币，只有制符师认得。'],
  [111, '英魂', 4, '天上星宿坠落的精魄，可唤醒武将的武魂。'],
  [112, '进阶果', 4, '三年开花，三年结果。食之可突破瓶颈。'],
  [113, '水晶精粹', 4, '提炼自水晶，可提升水晶等级。'],
  [114, '通宝', 3, '虎符商店里用的钱。'],
  [115, '玉石', 4, '未经雕琢的好玉，可换取佩玉。'],
  [116, '兽灵丹', 4, '灵兽最爱的丹丸，喂上一颗便摇头摆尾。'],
  [117, '兵符残片', 4, '分解兵符所得，可用来重炼兵符，也可在战法铺换取宝物。'],
  [118, '龙脉体力', 3, '抢占矿位要凭一口真气，歇上片刻便会恢复。'],
  [119, '全战币', 3, '全军出征所得，军中集市只认它。'],
  [120, '许愿铜牌', 3, '挂在许愿轮上，转一转便知分晓。'],
  [121, '许愿金牌', 5, '金牌一挂，好运自来。'],
  [122, '神将令', 6, '持此令者，神将亦肯出山。'],
  [123, '招募令', 4, '盖着大印的招贤文书，可招募一名武将。'],
  [124, '阵营令', 5, '指名道姓，只招一个阵营的武将。'],
  [125, '聚贤旗', 3, '旗立城头，四方贤士闻风而来。'],
  [126, '祈愿灯', 4, '写上名字放入河中，愿望顺水而去。'],
  [127, '圣灵卷轴', 5, '古卷展开，英灵应声而至。'],
  [128, '替换卷轴', 5, '可将一名武将换为同阵营的另一名武将。'],
  [129, '天书', 5, '无字之书，有缘者自能从中悟得战法。'],
  [130, '典诰', 2, '历代典章，研习科技时必备。'],
  [131, '红泥', 3, '封地里的好泥，烧砖制陶皆宜。'],
  [132, '竞技门票', 3, '一张门票，一场较量。'],
  [133, '改名帖', 4, '行不更名，坐不改姓——除非有它。'],
  [134, '通天钥', 3, '通天塔的门锁个个不同，这把钥匙却都能开。'],
  [136, '加速卡', 3, '工匠们看见它，手脚便快了三分。'],
  [137, '砖头', 2, '营造用的青砖，垒一块是一块。'],
  [138, '时空碎片', 5, '碎片中映着另一处山河。'],
  [139, '雕像之令', 3, '可为名将立像。'],
  [140, '过关令', 3, '守关士卒见令即放行。'],
  [141, '寻宝图', 4, '图上画着一个红叉。'],
  [142, '封地军令', 3, '盖着府衙大印。征地战舫见令，方可离港。'],
  [143, '幸运石', 5, '据说摸一摸，运气便会好上一整天。'],
  [144, '龙珠', 6, '夜里会自己发光，照得满室通明。'],
  [145, '龙鳞', 4, '龙过之处，偶有遗落，握在手中微微发烫。'],
  [146, '佩玉', 4, '君子无故，玉不去身。'],
  [147, '代金券', 4, '购买时可抵现银。'],
  [148, '神兵令', 6, '神兵有灵，见令方醒。'],
  [149, '鱼鳞币', 3, '鱼市里通行的贝钱，可在渔场商店兑换。'],
  [150, '沙场令', 3, '沙场立功的凭证，可在沙场兑换宝物。'],
  [151, '矿脉币', 3, '矿工们用它换酒喝，可在矿脉商店兑换。'],
  [153, '悬赏刷新令', 3, '令到榜新，换一批差事来看。'],
  [154, '神器灵髓', 5, '滋养神器的灵髓，一滴千金。'],
  [155, '神器灵尘', 3, '神器磨砺时落下的微尘。'],
  [158, '通灵符', 4, '焚符祈愿，山中的神仙闻香而来。'],
  [159, '神魂', 5, '神仙留在人间的一缕精魄，使用后全军受益。'],
  [500, '巅峰币', 3, '天梯上一级一级攒下的，可在巅峰商店兑换。'],
  [344, '同庆币', 3, '佳节里流通的红铜钱，可在同庆商店兑换宝物。'],
  [501, '竞猜币', 3, '眼光就是本钱。可为巅峰赛的选手下注，也可在巅峰商店兑换。'],
  [1119, '战功', 4, '功劳簿上一笔一笔记着，可晋升战令等级。'],
  [184, '行动力', 2, '走路也要吃饱饭。'],
];

const materials: readonly Row[] = [
  [156, '兵魂', 5, '名剑折断时，剑中之魂便在此。可提升全军武将的属性。'],
  [206, '精钢', 4, '百炼所得，寒光逼人。'],
  [207, '玄铁', 5, '天外飞来，重逾千斤。'],
  [210, '锻造锤', 2, '一锤一锤，敲出好兵器。'],
  [212, '磨刀石', 2, '磨刀不误砍柴工。'],
  [218, '龙角', 7, '老龙蜕下的角，叩之有金石之声，可唤醒绝世神兵。'],
  [222, '仙草', 3, '三片叶子，藏着一缕灵气。器灵最爱。'],
  [223, '莲花', 5, '出水便有灵，器灵闻之欢喜。'],
  [227, '马鞍', 3, '雕花的鞍桥，坐上去便不想下来。'],
  [228, '马蹄铁', 2, '钉上它，石子路也跑得欢。'],
  [229, '缰绳', 3, '再烈的马，也认得这根绳。'],
  [230, '丹青', 2, '朱砂、石青、赭石，研得越细，画得越真。'],
  [404, '悟道书', 4, '静坐读它一夜，胜过苦练三年。可激活、提升武将的天赋。'],
  [406, '神兵图谱', 5, '图上画着一柄沉睡的兵器，按图可将它唤醒。'],
  [1117, '糯米粉', 3, '雪白细腻，冬至搓汤圆全靠它。'],
  [1118, '彩纸', 3, '红的绿的黄的，糊在竹骨上便是一盏花灯。'],
];

/** Of no use but to traders, who pay well for them. */
const heirlooms: readonly Row[] = [
  [211, '黄金锤', 5, '连锤子都是金的，铁匠舍不得用力。'],
  [217, '凤羽', 6, '落在雪地上，雪便化了。'],
  [221, '人参', 3, '据说挖的时候不能出声，否则它会跑。'],
  [409, '虎符', 4, '两半相合，方可调兵。'],
  [410, '金虎符', 6, '见符如见君。'],
  [415, '免战牌', 3, '高挂此牌，贼人见了也要绕道。'],
];

/** What the plays of timed events take. */
const tokens: readonly Row[] = [
  [360, '幸运锤', 3, '一锤下去，不是惊喜，就是惊吓。可在砸金蛋时使用。'],
  [361, '烟火药', 2, '硝石、硫磺、木炭，再加一点巧思。可在烟火大会上使用。'],
  [362, '鲜花', 2, '清晨剪下，还带着露水。可在赠花活动中使用。'],
  [363, '神宫灯', 3, '提灯照处，暗牌自明。可在神宫寻宝时使用。'],
  [364, '香火', 2, '心诚则灵。可在财神庙里换取宝物。'],
];

/** Lies in the caves, and is of use only there. */
const finds: readonly Row[] = [
  [240, '干柴', 2, '劈得整整齐齐，一点就着。'],
  [241, '琴弦', 4, '断了的弦，也还记得曲子。'],
  [242, '赈粮', 3, '一袋粮，十户人家的活路。'],
  [243, '密信', 4, '火漆未拆，字里行间都是刀兵。'],
];

/** Counted by the battlefield, never in the bag. */
const provisions: readonly Row[] = [[380, '战备粮草', 3, '兵马未动，粮草先行。在战场出兵与速战时使用。']];

/** Used from the bag, and gone. */
const consumables: readonly Row[] = [
  [300, '小还丹', 2, '军中常备的丹药，提神醒脑。'],
  [301, '大还丹', 3, '一颗下肚，精神百倍。'],
  [302, '九转金丹', 6, '炼丹人守了九九八十一天。'],
  [307, '美酒', 3, '开坛香十里，将士笑开颜。'],
  [308, '寿桃', 3, '又大又红，是王母园里偷来的吗？'],
  [311, '粽子', 2, '甜的咸的都有，吃之前猜一猜。'],
  [313, '月饼', 2, '五仁馅的，不许挑食。'],
  [318, '红包', 3, '恭喜发财，万事如意。'],
  [320, '锦囊', 4, '军师说，危急时方可打开。'],
  [322, '落户文书', 2, '盖了官印的文书，五十户流民凭它即刻进城安家。'],
  [323, '沙漏', 4, '翻转它，两个时辰的产出立刻到手。'],
  [340, '鲫鱼', 2, '河里最寻常的鱼，熬汤最鲜。鱼市可换鱼鳞币。'],
  [341, '鲈鱼', 3, '秋风一起，便想起它来。鱼市可换鱼鳞币。'],
  [342, '鳜鱼', 4, '桃花流水时最肥。鱼市可换鱼鳞币。'],
  [343, '锦鲤', 5, '见者有福，钓者更有福。鱼市可换许多鱼鳞币。'],
  [220, '灵芝', 4, '长在悬崖背阴处，采它的人要胆大。'],
  [1123, '洗髓丹', 4, '炼一炉丹，三名武将各得其益。'],
];

/** Makes up for time. */
const hourglass: Record<number, Partial<Item>> = {
  323: { subType: ItemDefine.ITEM_SUBTYPE_HANG_ITEM, desc2: '全城两个时辰的产出' },
};

/** The player chooses what he takes out of these. */
const gifts: readonly Row[] = [
  [961, '产出宝箱', 3, '城中产什么，便可任取一样。'],
  [963, '自选兵符匣', 6, '匣中玉胚尚未刻纹，属性与技能任君定夺。'],
  [962, '资源宝箱', 4, '任取一样物产，数量抵得上全城一个时辰的产出。'],
  [1024, '材料礼包', 5, '能工巧匠攒下的家底，任选其一。'],
  [1025, '武将礼包', 6, '一纸荐书，写上谁的名字，谁便动身前来。'],
  [1033, '红颜锦囊', 4, '囊中信物十六件，件件都有主人。'],
];

const giftFlags: Record<number, number> = { 963: SHAPE, 1033: USE };

/** What the city makes is kept there, and can be paid and given like the rest. */
const goods = Object.entries(products).map(([id, name]): Row => [Number(id), name, 2, '城中所产，越多越好。']);

const plain = ([id, name, rare, text]: Row): Item => ({
  id,
  name,
  rare,
  desc1: text,
  mainType: ItemDefine.MAINTYPE_ITEM,
  subType: ItemDefine.ITEM_SUBTYPE_COMMON,
});

const ofConfidants = confidants.map(([name, , rating, text], i) => ({
  ...plain([keepsakes[i], ['{1}的信物', name].join(SEPARATOR), rating + 2, text]),
  icon: ladies[i % ladies.length].id,
  abbreviation: name,
}));

/** For the hall of the fallen. */
const relics: readonly Row[] = [
  [170, '英灵值', 4, '名将身后之名，供于英灵殿中。'],
  [231, '拂尘绢', 3, '擦去浮尘，珍奇方见真容。'],
  [232, '点睛墨', 5, '轻轻一点，死物便活了。'],
];
const curioCase: Row = [965, '珍奇匣', 5, '锦缎衬底，机关暗锁，匣中必有一件珍奇。'];

/** Curios are kept in a pavilion of their own. */
const collected: readonly Item[] = [
  ...relics.map(plain),
  { ...plain(curioCase), opflag: USE | USE_MANY, useMax: 99 },
  ...curios.map(({ id, name, rare }) => ({
    ...plain([id, name, rare, '珍奇阁中的收藏，世间难得一见。']),
    subType: ItemDefine.ITEM_SUBTYPE_CURIO,
  })),
];

const BEST = 7;

/** One of each grade: from 1, common, to 7. */
const graded = <T>(make: (grade: number, word: string) => T): T[] =>
  ['粗制', '精良', '稀有', '史诗', '传说', '绝世', '神话'].map((word, i) => make(i + 1, word));

const chests = graded((rare, word) => ({
  ...plain([999 + rare, `${word}宝箱`, rare, '沉甸甸的，摇一摇叮当作响。']),
  opflag: LOOK | USE | USE_MANY,
  useMax: 100,
  price: rare * 200,
  iconEffect: rare === 7 ? 10440 : 0,
}));

/** What beaten armies leave behind, from plain to precious. They lie in the campaign, never in the bag. */
const loot = ['木箱', '铁箱', '银箱', '金箱', '玉箱'].map((name, i) =>
  plain([954 + i, `战利${name}`, i + 2, '战场上缴获的箱子，不知里面装着什么。']),
);

/** What five heroes find on their way through the dungeon: potions, and charms for all of them. It stays there. */
const supplies = (
  [
    [330, '止血散', 2, '行军路上采来的草药，嚼碎了敷上。', '恢复出战武将三成生命'],
    [331, '金创药', 3, '军医的独门方子，凉丝丝的。', '恢复出战武将六成生命'],
    [332, '续命丹', 5, '只剩一口气，也能再战三百回合。', '恢复出战武将全部生命'],
    [333, '虎威符', 4, '符上画着一只怒吼的猛虎。', '本次破阵中，全体武将攻击提升'],
    [334, '龟甲符', 4, '千年老龟蜕下的甲片。', '本次破阵中，全体武将防御提升'],
    [335, '疾风符', 4, '风过处，符纸猎猎作响。', '本次破阵中，全体武将速度提升'],
  ] as const
).map(([id, name, rare, text, desc2]): Item => ({ ...plain([id, name, rare, text]), desc2 }));

// Worn things, by the slot on a hero.

interface Slot {
  subType: number;
  names: readonly string[];
  attr: Attribute;
  value: number;
  text: string;
}

const slots: readonly Slot[] = [
  {
    subType: ItemDefine.EQUIP_SUBTYPE_WEAPON,
    names: ['长剑', '偃月刀', '长枪', '战刀', '强弓', '画戟', '羽扇'],
    attr: ATK,
    value: 120,
    text: '出鞘时，风声都停了。',
  },
  {
    subType: ItemDefine.EQUIP_SUBTYPE_CLOTH,
    names: ['皮甲', '鳞甲', '山文甲', '铁盔', '凤翅盔', '狮头盔'],
    attr: HP,
    value: 900,
    text: '穿上它，刀箭也要绕道走。',
  },
  {
    subType: ItemDefine.EQUIP_SUBTYPE_SHOES,
    names: ['快靴', '战靴', '云履'],
    attr: DEF,
    value: 60,
    text: '踏雪无痕，日行百里。',
  },
  {
    subType: ItemDefine.EQUIP_SUBTYPE_SHIPIN,
    names: ['玉佩', '指环', '护腕'],
    attr: SPEED,
    value: 4,
    text: '家传之物，片刻不离身。',
  },
  {
    subType: ItemDefine.EQUIP_SUBTYPE_SHUIJIN,
    names: ['护心晶'],
    attr: HP_RATE,
    value: 40,
    text: '贴身而佩，与主人同生同长。',
  },
  {
    subType: ItemDefine.EQUIP_SUBTYPE_SHENQI,
    names: ['水晶球', '龙珠', '七星珠', '两仪镜', '灵枢杖'],
    attr: ATK_RATE,
    value: 150,
    text: '上古遗物，非有缘者不能驾驭。',
  },
];

const gear = slots.flatMap(({ subType, names, attr, value, text }) =>
  graded((rare, word) =>
    names.map((name, i): Item => {
      const level = Math.max(rare - 3, 0);
      const job = subType === ItemDefine.EQUIP_SUBTYPE_WEAPON ? (i % 4) + 1 : 0;
      const attrs = [{ key: attr[0], value: value * rare * rare }];
      // Fed to another artifact.
      const exp = subType === ItemDefine.EQUIP_SUBTYPE_SHENQI ? 50 * 2 ** rare : 0;
      const args = [Number(rare === BEST), 0, 0, 0];
      return {
        id: 20000 + subType * 1000 + rare * 100 + i + 1,
        name: `${word}${name}`,
        rare,
        desc1: text,
        mainType: ItemDefine.MAINTYPE_EQUIP,
        subType,
        price: rare * rare * 300,
        equip: [
          {
            rare,
            level,
            exp,
            args,
            attr: attrs,
            job,
            zhanli: `${value * rare}`,
            jobAttr: job ? [{ key: BAOJI[0], value: rare * 50 }] : [],
          },
        ],
      };
    }),
  ).flat(),
);

/** Of so many kinds for each place the forge makes better pieces. */
export const FORGED_KINDS = 4;

/** What can be found, of some kinds or of all: a crystal never lies in a bag, it opens on a hero. */
export const gearOf = (grade: number, kinds = Number.POSITIVE_INFINITY): Item[] =>
  gear.filter(({ id, rare, subType }) => rare === grade && id % 100 <= kinds && subType !== ItemDefine.EQUIP_SUBTYPE_SHUIJIN);

const shapes = ['', '三角形', '方形', '圆形'];

const gems = graded((rare, word) =>
  gemKinds.map(([base, type, name, attr, value]): Item => {
    const { [attr]: key } = attributes;
    return {
      id: base + rare,
      name: `${word}${name}`,
      rare,
      desc1: `${shapes[type]}的宝石，可镶嵌在宝物的孔中。`,
      mainType: ItemDefine.MAINTYPE_GEM,
      subType: type,
      price: rare * 150,
      gem: [{ gemType: type, attrs: [{ key: key[0], value: rare * value }] }],
    };
  }),
).flat();

/** They lie in a bag of their own. */
const pendants = pendantKinds.flatMap(([name, , , text], i) =>
  graded((rare, word): Item => {
    const id = pendantID(i + 1, rare);
    const yupei = [{ yupeiType: i + 1, attrs: attrList(pendantAttrs(id, 0)) }];
    return { ...plain([id, `${word}${name}`, rare, text]), yupei };
  }).filter(({ rare }) => PENDANT_GRADES.includes(rare)),
);

/** One of each kind: no two of the player's runes are alike. */
const runes = runeKinds.map(([id]): Item => exampleOfRune(id));

/** Fifty make the whole. */
const fragments = graded(
  (rare, word): Item => ({
    id: 1099 + rare,
    name: `${word}装备碎片`,
    rare,
    desc1: '集齐后可合成一件同品质的装备。',
    mainType: ItemDefine.MAINTYPE_ITEM,
    subType: ItemDefine.ITEM_SUBTYPE_SUIPIAN,
    opflag: LOOK,
    suipian: [{ star: 0, job: 0, fullcnt: 50 }],
  }),
);

/** Cells take the colour of a fragment from its stars. */
const fragmentStars = [0, 3, 4, 5, 10];

/** Fifty make the hero whose number they bear. */
const heroFragments = heroes.map(
  ({ id, name, rating, camp }): Item => ({
    id,
    name: ['{1}碎片', name].join(SEPARATOR),
    rare: rating + 2,
    desc1: '集齐五十枚，便可请他出山。',
    mainType: ItemDefine.MAINTYPE_ITEM,
    subType: ItemDefine.ITEM_SUBTYPE_SUIPIAN,
    opflag: DETAIL,
    abbreviation: name,
    suipian: [{ star: fragmentStars[rating], job: camp, fullcnt: 50 }],
  }),
);

/** What a pet needs for its stars. */
const petFragments = pets.map(({ id, name, rare }) =>
  plain([id, ['{1}碎片', name].join(SEPARATOR), rare + 2, '它留下的一点灵气，可为它升星。']),
);

const skinFragments = skins.map(
  ({ id, name, hero }): Item => ({
    id,
    name: ['{1}碎片', name].join(SEPARATOR),
    rare: hero.rating + 2,
    desc1: '绣着纹样的碎锦，集齐二十片，可缝成一件新装。',
    mainType: ItemDefine.MAINTYPE_ITEM,
    subType: ItemDefine.ITEM_SUBTYPE_SKIN,
    suipian: [{ star: 0, job: hero.camp, fullcnt: CLOTHS }],
  }),
);

export const items: ReadonlyMap<number, Item> = new Map(
  [
    ...[...currencies, ...materials, ...tokens, ...finds, ...provisions, ...goods].map(plain),
    ...heirlooms.map(row => ({ ...plain(row), price: 200 * 5 ** (row[2] - 1) })),
    ...consumables.map(row => ({ ...plain(row), opflag: USE | USE_MANY, useMax: 99, price: row[2] * 100, ...hourglass[row[0]] })),
    ...gifts.map(row => ({ ...plain(row), opflag: giftFlags[row[0]] ?? LOOK | USE, isHeroZX: Number(row[0] === 1025) })),
    ...[
      ...collected,
      ...chests,
      ...loot,
      ...supplies,
      ...gear,
      ...gems,
      ...pendants,
      ...runes,
      ...fragments,
      ...heroFragments,
      ...petFragments,
      ...skinFragments,
      ...ofConfidants,
    ],
  ].map(item => [item.id, item]),
);

/** The record of so many pieces, as messages carry it. */
export function itemRecord(id: number, cnt = 1): Item & { cnt: number; icon: number } {
  const item = items.get(id);
  if (!item) throw new Error(`There is no item ${id}`);
  return { icon: id, ...item, cnt };
}

const SILVER = 101;
const INGOT = 102;
/** Coins that only one feature's shop takes. */
const isCoin = (id: number) => id <= 119 || (id >= 149 && id <= 151) || id === 344 || id === 500 || id === 501;
const TO_A_WHOLE = 50;
/** A handful of these is left of the plainest pendant. */
const CHIPS = 146;
const isOfPet = (id: number) => pets.some(pet => pet.id === id);

/** The price of one piece, in ingots. */
export function worth(id: number): number {
  if (id === SILVER) return 0.001;
  if (id === INGOT || id === CHIPS) return 1;
  if (isCoin(id)) return 0.1;
  if (id in products) return 0.01;
  const item = items.get(id);
  if (!item) throw new Error(`There is no item ${id}`);
  return 5 ** (item.rare - 1) / (item.suipian || isOfPet(id) ? TO_A_WHOLE : 1);
}
