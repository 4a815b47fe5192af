/*
 * Lists the places in the game where things can be won, each with its panel, its texts and the
 * numbers of what it yields. Small places name their items directly, while those for pets, skins
 * and heroes take every id from the lists of those modules, so a new one there appears here
 * unasked. All of it is built once on loading, so those lists must be filled by then. An item may
 * stand under several places, and panel 2 occurs twice, so the panel is no unique key.
 */
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import { ProductId } from '../../src/core/ids/ProductId';
import { heroes } from './heroes';
import { FORGED_KINDS, gearOf } from './items';
import { pets } from './pets';
import { skins } from './skins';

/** Where a player wins things, and which. Some lie in a later tab of the screen. */
export type Place = readonly [panelID: number, name: string, desc: string, items: readonly number[], tab?: number];

/**
 * Pulled out because the tables below name them bare; items wanted in a single place are mostly
 * read from ItemDefine on the spot.
 */
const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN, ITEM_SPEEDCARD } = ItemDefine;
const { ITEM_JUXIANQI, ITEM_SHOULINGDAN, ITEM_UNION_COIN, ITEM_XUANSHANGZHI, ITEM_QIYUANDENG, ITEM_JINGHUA } = ItemDefine;
/**
 * From here on some members get a local name that tells more than their own. The numbers remain
 * those of ItemDefine, so search for both names when one changes.
 */
const { ITEM_PATH_105: SOULS, ITEM_PATH_106: ARENA_COIN, ITEM_PATH_107: PASS_COIN, ITEM_PATH_108: WISH_COIN } = ItemDefine;
const { ITEM_PATH_110: RUNE_COIN, ITEM_SHUIJING_UPLEVEL_ID: CRYSTAL, ITEM_ZILUOLAN: FIEF_ORDER } = ItemDefine;
const { ITEM_DIAOXIANGZHILING: STATUE_ORDER, ITEM_SHENQI_EXP_ID2: DUST, ITEM_SHIKONGCHIP: SHARD } = ItemDefine;

/**
 * What the last place, panel 54, yields before the heroes are added. It joins named items, bare
 * item numbers and the ids of the forged gear of grades 1 to 4; gear of a higher grade is not put
 * in here. Duplicates are not removed, so a number added twice would be listed twice.
 */
const campaignLoot = [
  ...[ITEM_GOLD, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_XUANSHANGZHI, ProductId.LINGTU],
  ...[130, 210, 212, 222, 300, 301, 307, 308],
  ...[1, 2, 3, 4].flatMap(grade => gearOf(grade, FORGED_KINDS).map(({ id }) => id)),
];

/** Those where there is most of it come first. */
export const places: readonly Place[] = [
  [2, '摇钱树', '在杂货铺里，每日可免费摇几次', [ITEM_GOLD]],
  [8050, '资源副本', '每日挑战，常有所得', [ITEM_GOLD, ITEM_JINJIEGUO, CRYSTAL, ITEM_JINGHUA, RUNE_COIN]],
  [12, '远征', '乘征地战舫，剿灭水上流寇', [ItemDefine.ITEM_HONGNI, ITEM_JINJIEGUO]],
  [6, '封地', '府衙发放军令，水晶矿出产精粹', [FIEF_ORDER, CRYSTAL]],
  [46, '群英竞技', '每战皆有所得，另有排名奖励', [ARENA_COIN, ItemDefine.ITEM_JJC_TICKET_ID]],
  [37, '王者之座', '坐得越久，所得越多', [ARENA_COIN, ITEM_ZUANSHI]],
  [288, '巅峰之战', '登上天梯，也可为选手下注', [500, 501]],
  [86, '过关斩将', '每过一关皆有所得', [PASS_COIN, ItemDefine.ITEM_GUOGUAN_ID]],
  [85, '修罗战场', '攻破据点即可获得', [ITEM_JINJIEGUO, SHARD, DUST]],
  [191, '全民战役', '攻占城池，讨伐妖兽', [ItemDefine.ITEM_WORLDMARKET, ITEM_YINGHUN]],
  [515, '漕运', '押运粮船，满载而归', [ItemDefine.ITEM_YUSHI]],
  [6000, '渔场', '下网捕鱼，以鱼换币', [ItemDefine.ITEM_FISH_SHOP, 340, 341, 342, 343]],
  [4000, '沙场点将', '每胜一场，开启一箱', [ItemDefine.ITEM_FOG]],
  [5010, '龙脉', '占下矿位，坐收矿产', [ItemDefine.ITEM_LONGMAI, SOULS, RUNE_COIN]],
  [4, '点将台', '遣散用不上的武将', [SOULS], 2],
  [10, '许愿轮', '转动许愿轮，或有所得', [WISH_COIN, ITEM_QIYUANDENG]],
  [128, '联盟任务', '为联盟出力，每日可得', [ITEM_UNION_COIN, ItemDefine.ITEM_ZHUNATOU]],
  [133, '联盟秘境', '探索遗迹时拾得', [ItemDefine.ITEM_HUFU_COIN, STATUE_ORDER, ITEM_SHOULINGDAN]],
  [320, '英灵殿', '供奉的武将积攒而来', [170]],
  [318, '壁画', '完成画师的嘱托', [230]],
  [38, '神仙', '祈愿时重逢的神仙所留', pets.map(({ id }) => id)],
  [2, '元宝商店', '在杂货铺里，以元宝换取碎锦', skins.map(({ id }) => id)],
  [8002, '巡视', '走访街巷，常有百姓相赠', [ITEM_JUXIANQI, 322, 313, 307, 308]],
  [8042, '悬赏', '揭下榜文，事成领赏', [ITEM_JINJIEGUO, ITEM_YINGHUN, ITEM_ZHAOJINLIN, ITEM_ZUANSHI]],
  [8012, '官职', '升迁路上的赏赐', [ITEM_SPEEDCARD, 322]],
  [5030, '试炼塔', '试炼商店以银两出售', [120, 121, 124, ITEM_SHOULINGDAN, ITEM_QIYUANDENG, ITEM_SPEEDCARD]],
  [246, '通天塔', '登上新的一层，便有所得', [ITEM_YINGHUN, ITEM_GOLD, ITEM_ZUANSHI]],
  [54, '征战', '通关章节，有机会获得', [...campaignLoot, ...heroes.map(({ id }) => id)]],
];
