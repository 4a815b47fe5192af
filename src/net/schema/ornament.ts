/*
 * Declares the messages for two kinds of hero gear with sockets: the divine artifact with its
 * gems, answered through LianbaoHandler, and the ornament with its jade pendants, answered through
 * PeishiHandler. Both follow the same path: a main query for one hero brings the gear, its levels,
 * the sockets, the present and next attributes and the items needed, and later requests name the
 * hero again, with a holeID where one socket is meant. HoleNet is shared by both sides, so a
 * change to it alters both main answers. The answers to wearing and taking off are empty and carry
 * no new socket state.
 */
import { schema } from './format';

/**
 * Field names and widths differ between messages. Most requests name the hero by heroIdx as i32,
 * but the YUPEI ones use heroIndex as i16, and their answers widen it to i32. holeID is i32 in
 * HoleNet yet i8 in requests, so socket numbers must stay within 127. yupeiIndexList repeats a
 * number for each piece: three pieces of pendant 7 are sent as 7, 7, 7. FENJIE and REMAKE of
 * pendants use one message for asking and doing, and the answer carries isQuery too, so the
 * receiver can tell which it got. tempSoulAttr is a list and can therefore be empty, while
 * soulAttr is a single record.
 */
export default schema({
  records: {
    // A socket for a gem or a pendant
    HoleNet: {
      holeID: 'i32',
      state: 'i8', // 0 locked, 1 empty, 2 filled
      holeOpenLV: 'i8',
      gem: 'ItemData[]',
    },
    HeroLianbaoData: {
      baowuLv: 'i8', // artifact level
      lianbaoLv: 'i8', // refining level
      hole: 'HoleNet[]',
      attr: 'Attr[]',
      skill: 'SkillNet[]',
    },
    heroLianBaoNet: { hero: 'HeroSimple', baowu: 'ItemData[]', baowuLv: 'i8', lianbaoLv: 'i8' }, // baowu: divine artifact

    // The hero's ornament (PEISHI) and its jade pendants (YUPEI)
    YUPEI_SUIT_INFO: { suitID: 'i8', rare: 'i8', needCnt: 'i8', nowCnt: 'i8', attr: 'Attr' }, // rare: lowest rarity that counts
  },
  client: {
    // The divine artifact and its gems (LIANBAO)
    CG_LIANBAO_MAIN_QUERY: [1639, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_OPEN_DO: [1640, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_DO_UP: [1630, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_HOLE_WEAR_QUERY: [1638, { heroIdx: 'i32', heroID: 'i32', gemType: 'i8', holeID: 'i8' }],
    CG_LIANBAO_HOLE_WEAR_DO: [1636, { heroIdx: 'i32', heroID: 'i32', holeID: 'i8', gemID: 'i32' }],
    CG_LIANBAO_HOLE_WEAR_OFF: [1637, { heroIdx: 'i32', heroID: 'i32', holeID: 'i8', gemID: 'i32' }],
    CG_LIANBAO_REMAKE_QUERY: [1642, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_REMAKE_DO: [1641, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_SOUL_PREVIEW: [2310, {}],
    CG_LIANBAO_SOUL_REMAKE_QUERY: [1645, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_SOUL_REMAKE: [1644, { heroIdx: 'i32', heroID: 'i32', lockType: 'i8' }], // lockType: line kept, 0 none
    CG_LIANBAO_SOUL_SAVE: [1646, { heroIdx: 'i32', heroID: 'i32' }],
    CG_LIANBAO_GEM_HECHENG_QUERY_BASE: [2309, {}],
    CG_LIANBAO_GEM_HECHENG_QUERY_ITEM: [1635, { itemIDList: 'i32[]' }],
    CG_LIANBAO_GEM_HECHENG_DO: [1633, { itemIDList: 'i32[]' }],
    CG_LIANBAO_GEM_FENJIE_QUERY: [1632, { itemID: 'i32' }],
    CG_LIANBAO_GEM_FENJIE_DO: [1631, { itemID: 'i32', itemCnt: 'i32' }],

    // The hero's ornament (PEISHI) and its jade pendants (YUPEI)
    CG_PEISHI_MAIN_QUERY: [1749, { heroIdx: 'i32', heroID: 'i32' }],
    CG_PEISHI_OPEN_DO: [1750, { heroIdx: 'i32', heroID: 'i32' }],
    CG_PEISHI_DO_UP: [1746, { heroIdx: 'i32', heroID: 'i32' }],
    CG_PEISHI_HOLE_WEAR_DO: [1747, { heroIdx: 'i32', heroID: 'i32', holeID: 'i8', yupeiID: 'i32', yupeiIndex: 'i16' }],
    CG_PEISHI_HOLE_WEAR_OFF: [1748, { heroIdx: 'i32', heroID: 'i32', holeID: 'i8', yupeiID: 'i32' }],
    CG_PEISHI_REMAKE_QUERY: [1752, { heroIdx: 'i32', heroID: 'i32' }],
    CG_PEISHI_REMAKE_DO: [1751, { heroIdx: 'i32', heroID: 'i32' }],
    CG_YUPEI_UP_QUERY: [1778, { heroID: 'i32', heroIndex: 'i16', holeID: 'i8' }],
    CG_YUPEI_UP_DO: [1777, { heroID: 'i32', heroIndex: 'i16', holeID: 'i8' }],
    CG_YUPEI_SUIT_QUERY: [1776, { heroID: 'i32', heroIndex: 'i16' }],
    CG_YUPEI_FENJIE: [1774, { isQuery: 'i8', yupeiIndexList: 'i16[]' }], // yupeiIndexList: a pendant's number once for each piece
    CG_YUPEI_REMAKE: [1775, { isQuery: 'i8', yupeiIndex: 'i16' }],
  },
  server: {
    GC_LIANBAO_MAIN_QUERY: [
      5001,
      'LianbaoHandler',
      {
        heroIdx: 'i32',
        heroID: 'i32',
        baowu: 'ItemData[]',
        baowuLv: 'i32',
        lianbaoLv: 'i32',
        hole: 'HoleNet[]',
        attrs: 'Attr[]',
        attrsNext: 'Attr[]',
        needItem: 'ItemData[]',
        soulAttr: 'SoulAttrNet',
      },
    ],
    GC_LIANBAO_OPEN_QUERY: [
      5002,
      'LianbaoHandler',
      { heroIdx: 'i32', heroID: 'i32', needItem: 'ItemData[]', holeNeedLV: 'i32[]', isRed: 'i32', attrs: 'Attr[]' },
    ],
    GC_LIANBAO_HOLE_WEAR_QUERY: [5003, 'LianbaoHandler', { gemType: 'i32', holeID: 'i32', gemNow: 'ItemData[]' }],
    GC_LIANBAO_HOLE_WEAR_DO: [5004, 'LianbaoHandler', {}],
    GC_LIANBAO_HOLE_WEAR_OFF: [5005, 'LianbaoHandler', {}],
    GC_LIANBAO_REMAKE_QUERY: [
      5006,
      'LianbaoHandler',
      { heroIdx: 'i32', heroID: 'i32', needItem: 'ItemData', payBackList: 'ItemData[]' },
    ],
    GC_LIANBAO_SOUL_PREVIEW: [5007, 'LianbaoHandler', { attrList: 'Attr[]', skillList: 'SkillNet[]' }],
    // remakeCostSingle: cost with one line kept
    GC_LIANBAO_SOUL_REMAKE_QUERY: [
      5008,
      'LianbaoHandler',
      { remakeCostAll: 'ItemData[]', remakeCostSingle: 'ItemData[]', tempSoulAttr: 'SoulAttrNet[]' },
    ],
    GC_LIANBAO_SOUL_REMAKE: [5009, 'LianbaoHandler', { heroIdx: 'i32', heroID: 'i32', soulAttr: 'SoulAttrNet' }],
    GC_LIANBAO_SOUL_SAVE: [5010, 'LianbaoHandler', { heroIdx: 'i32', heroID: 'i32', soulAttr: 'SoulAttrNet' }],
    GC_LIANBAO_GEM_HECHENG_QUERY_BASE: [5011, 'LianbaoHandler', { costItems: 'ItemData[]' }],
    GC_LIANBAO_GEM_HECHENG_QUERY_ITEM: [
      5012,
      'LianbaoHandler',
      { itemList: 'ItemData[]', costItem: 'ItemData[]', hechengItem: 'ItemData[]', randIconID: 'i32[]' },
    ],
    GC_LIANBAO_GEM_HECHENG_DO: [5013, 'LianbaoHandler', { itemIDList: 'i32[]', hechengItem: 'ItemData[]' }],
    GC_LIANBAO_GEM_FENJIE_QUERY: [5014, 'LianbaoHandler', { itemID: 'i32', fenjieList: 'ItemData[]' }],
    GC_LIANBAO_GEM_FENJIE_DO: [5015, 'LianbaoHandler', { itemID: 'i32', itemCnt: 'i32' }],
    // shiping: the ornament
    GC_PEISHI_MAIN_QUERY: [
      5016,
      'PeishiHandler',
      {
        heroIdx: 'i32',
        heroID: 'i32',
        shiping: 'ItemData[]',
        shipingLv: 'i32',
        peishiLv: 'i32',
        hole: 'HoleNet[]',
        attrs: 'Attr[]',
        attrsNext: 'Attr[]',
        needItem: 'ItemData[]',
      },
    ],
    GC_PEISHI_HOLE_WEAR_DO: [5017, 'PeishiHandler', {}],
    GC_PEISHI_HOLE_WEAR_OFF: [5018, 'PeishiHandler', {}],
    GC_PEISHI_REMAKE_QUERY: [
      5019,
      'PeishiHandler',
      { heroIdx: 'i32', heroID: 'i32', needItem: 'ItemData', payBackList: 'ItemData[]' },
    ],
    GC_PEISHI_REMAKE_DO: [5020, 'PeishiHandler', { heroIdx: 'i32', heroID: 'i32', payBackList: 'ItemData[]' }],
    GC_YUPEI_BAG_LIST: [5021, 'PeishiHandler', { list: 'ItemData[]' }],
    // itemData: empty once the pendant is gone
    GC_YUPEI_BAG_CHANGE: [5022, 'PeishiHandler', { itemID: 'i32', itemIndex: 'i32', itemData: 'ItemData[]' }],
    GC_YUPEI_UP_QUERY: [
      5023,
      'PeishiHandler',
      { heroID: 'i32', heroIndex: 'i32', holeID: 'i32', curLv: 'i32', maxLv: 'i32', upNeed: 'ItemData[]', upAttrs: 'Attr[]' },
    ],
    // yupei: jade pendant
    GC_YUPEI_UP_DO: [5024, 'PeishiHandler', { heroID: 'i32', heroIndex: 'i32', holeID: 'i32', yupei: 'ItemData' }],
    // zhandouli: power
    GC_YUPEI_SUIT_QUERY: [
      5025,
      'PeishiHandler',
      { heroID: 'i32', heroIndex: 'i32', zhandouli: 'f64', attrs: 'Attr[]', list: 'YUPEI_SUIT_INFO[]', activeSuitID: 'i32' },
    ],
    GC_YUPEI_SUIT_ACTIVE: [5026, 'PeishiHandler', { rare: 'i32', cnt: 'i32', attr: 'Attr' }],
    GC_YUPEI_FENJIE: [5027, 'PeishiHandler', { isQuery: 'i32', resultList: 'ItemData[]' }],
    GC_YUPEI_REMAKE: [5028, 'PeishiHandler', { isQuery: 'i32', costItem: 'ItemData', resultList: 'ItemData[]' }],
  },
});
