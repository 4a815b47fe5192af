/*
 * Declares, as plain data, the messages that client and server exchange about the statue, the
 * resonance seats, the camp runes and the curios. Shapes used inside messages stand under
 * `records` and are referred to by name as strings, with `[]` for a list. An entry under `client`
 * pairs a message number with its fields, and one under `server` puts the handler's name between
 * the two. Most requests have an answer that differs only in the prefix, CG against GC. The red
 * flag, the item gain, the offerings, the rune master's activation and the first gain of a curio
 * have no such request.
 */
import { schema } from './format';

/**
 * Values are written bare, without name or tag, so the order and width of fields are the layout
 * itself: changing either needs the same change on the server. CG_VALHALLA_GONGMING_PUTON_HERO has
 * a body of 4 + 4 + 4 = 12 bytes, but PUTOFF has 4 + 2 + 2 + 1 = 9, so the two cannot share a
 * layout. A list starts with a 16-bit count, and an empty one is how `forHero` and `nowHero` say
 * that there is no hero. In `campActState` bits count, not the number: 5 has two bits set, so two
 * camps are done. A `maxStar` of 10 means five plain stars and five awakening ones.
 */
export default schema({
  records: {
    // The statue (SHENGXIANG)

    // A breakthrough
    TuPoNet: {
      camp: 'i8',
      campActState: 'i8', // camps done, one bit each
      upCost: 'ItemData',
      needStar: 'i8',
      needCnt: 'i8',
      isRed: 'i8',
    },

    // Resonance seats (GONGMING)
    GONGMING_GRID_INFO: {
      index: 'i16', // 0 or less locked
      gridHero: 'HeroSimple[]',
      gridHeroOldLv: 'i16', // the hero's own level
      cd: 'i32', // seconds until the seat is free
      gongMingQuality: 'i8',
    },

    // Camp runes (LINGWEN)
    CampRune: { campID: 'i32', lv: 'i32' },

    // Curios (QIWU)
    QiwuSimple: {
      id: 'i32',
      order: 'i32',
      name: 'string',
      icon: 'i32',
      rare: 'i8',
      cnt: 'i32',
      nowStar: 'i8',
      maxStar: 'i8', // half plain stars, half awakening stars
      forHero: 'HeroSimple[]', // hero it belongs to, if any
      isGet: 'i8',
      isRed: 'i8',
      texiao: 'i32', // looping effect
    },
    // attr1: for its hero, or for all; attr2: special ones; attr3: of the economy
    QiwuData: {
      qiwuSimple: 'QiwuSimple',
      attr1Now: 'Attr[]',
      attr2Now: 'Attr[]',
      attr3Now: 'Attr[]',
      attr1Next: 'Attr[]',
      attr2Next: 'Attr[]',
      attr3Next: 'Attr[]',
      attr1Preview: 'Attr[]',
      attr2Preview: 'Attr[]',
      attr3Preview: 'Attr[]',
      skills: 'QiwuSkillNet[]',
      upNeed: 'QiwuUpNeed[]',
      state: 'i8', // 0 the player lacks the hero
      nowHero: 'HeroSimple[]', // who carries it
    },
    QiwuSkillNet: { skillDesc: 'string', isActive: 'i8', needStar: 'i8' },
    QiwuUpNeed: { needItself: 'i32', needItems: 'ItemData[]' }, // needItself: copies of the curio
  },
  client: {
    // The statue (SHENGXIANG)
    CG_VALHALLA_SHENGXIANG_QUERY: [1233, {}],
    CG_VALHALLA_SHENGXIANG_UP: [1234, {}],
    // The lists name the heroes given
    CG_VALHALLA_SHENGXIANG_TUPO_DO: [1773, { camp: 'i8', heroIDList: 'i32[]', heroIdxList: 'i32[]' }],

    // Resonance seats (GONGMING)
    CG_VALHALLA_GONGMING_QUERY: [1249, {}],
    CG_VALHALLA_GONGMING_PUTON_HERO: [1252, { heroID: 'i32', heroIndex: 'i32', gridIndex: 'i32' }],
    CG_VALHALLA_GONGMING_PUTOFF_HERO: [1248, { heroID: 'i32', heroIndex: 'i16', gridIndex: 'i16', autoOffEquip: 'i8' }],
    CG_VALHALLA_GONGMING_CLEAN_CD: [711, { gridIndex: 'i16' }],
    CG_VALHALLA_GONGMING_UNLOCK_QUERY: [1251, {}],
    CG_VALHALLA_GONGMING_UNLOCK_DO: [1250, {}],

    // Camp runes (LINGWEN)
    CG_VALHALLA_LINGWEN_BASE_QUERY: [1235, {}],
    CG_VALHALLA_LINGWEN_MASTER_QUERY: [1241, {}],
    CG_VALHALLA_LINGWEN_DETAIL_QUERY: [1240, { campID: 'i8' }],
    CG_VALHALLA_LINGWEN_UP: [1242, { campID: 'i32' }],
    CG_VALHALLA_LINGWEN_TUPO: [1772, { campID: 'i8' }],

    // Curios (QIWU)
    CG_VALHALLA_QIWU_QUERY: [1530, { type: 'i8' }], // type: 1 for all heroes, 2 for one
    CG_VALHALLA_QIWU_DETAIL: [1528, { id: 'i32' }],
    CG_VALHALLA_QIWU_MAXSTAR_QUERY: [1529, { id: 'i32', type: 'i32' }], // type: 0 at its first star, 1 at its last
    CG_VALHALLA_QIWU_TIPS_QUERY: [1531, { id: 'i32' }],
    CG_VALHALLA_QIWU_UP: [1532, { id: 'i32' }],
    CG_VALHALLA_HERO_QIWU_SELECT: [1527, { qiwuID: 'i32', heroIdx: 'i32' }],
  },
  server: {
    GC_VALHALLA_RED_FLAG: [9401, 'ValhallaHandler', { redFlag: 'i32' }],
    GC_VALHALLA_SHENGXIANG_QUERY: [
      9402,
      'ValhallaHandler',
      {
        lv: 'i32',
        nowAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        upCost: 'ItemData[]',
        shengXiangValue: 'i32',
        background: 'i32',
        tuPoData: 'TuPoNet[]',
      },
    ],
    GC_VALHALLA_SHENGXIANG_UP: [9403, 'ValhallaHandler', {}],
    GC_VALHALLA_SHENGXIANG_ITEM_GET: [9404, 'ValhallaHandler', { heroList: 'HeroSimple[]', itemList: 'i32[]', item: 'ItemData' }],
    GC_VALHALLA_GONGMING_QUERY: [
      9405,
      'ValhallaHandler',
      {
        topSix: 'HeroSimple[]',
        gridNowCnt: 'i32',
        gridMaxCnt: 'i32',
        gongMingLv: 'i32',
        gridList: 'GONGMING_GRID_INFO[]',
        cleanCDYuanBao: 'i32',
      },
    ],
    GC_VALHALLA_GONGMING_PUTON_HERO: [
      9406,
      'ValhallaHandler',
      { heroID: 'i32', heroIndex: 'i32', gridIndex: 'i32', gridInfo: 'GONGMING_GRID_INFO' },
    ],
    GC_VALHALLA_GONGMING_PUTOFF_HERO: [
      9407,
      'ValhallaHandler',
      { heroID: 'i32', heroIndex: 'i32', gridIndex: 'i32', gridInfo: 'GONGMING_GRID_INFO' },
    ],
    GC_VALHALLA_GONGMING_CLEAN_CD: [9408, 'ValhallaHandler', { gridIndex: 'i32', gridInfo: 'GONGMING_GRID_INFO' }],
    // zuanshi: diamonds
    GC_VALHALLA_GONGMING_UNLOCK_QUERY: [9409, 'ValhallaHandler', { buyCnt: 'i32', item: 'ItemData', zuanshi: 'i32' }],
    GC_VALHALLA_GONGMING_UNLOCK_DO: [9410, 'ValhallaHandler', { gridNowCnt: 'i32', gridMaxCnt: 'i32' }],
    // Offerings, which no screen shows
    GC_VALHALLA_GONGFENG_QUERY: [
      9411,
      'ValhallaHandler',
      {
        gridNowCnt: 'i32',
        gridMaxCnt: 'i32',
        gongMingLv: 'i32',
        gridList: 'GONGMING_GRID_INFO[]',
        upMax: 'i32',
        upCost: 'ItemData[]',
        nowGongFeng: 'i32',
        state: 'i32',
        cleanCDYuanBao: 'i32',
        background: 'i32',
      },
    ],
    GC_VALHALLA_GONGFENG_DO: [9412, 'ValhallaHandler', { nowGongFeng: 'i32' }],
    GC_VALHALLA_GONGFENG_UP: [9413, 'ValhallaHandler', { lv: 'i32', upMax: 'i32', finalMax: 'i32', state: 'i32' }],
    GC_VALHALLA_LINGWEN_BASE_QUERY: [9414, 'ValhallaHandler', { list: 'CampRune[]', masterLv: 'i32', isOpen: 'i32' }],
    GC_VALHALLA_LINGWEN_MASTER_QUERY: [
      9415,
      'ValhallaHandler',
      { masterLv: 'i32', isMax: 'i32', nextLingWenLv: 'i32', attrsNow: 'Attr[]', attrsNext: 'Attr[]' },
    ],
    GC_VALHALLA_LINGWEN_MASTER_ACTIVE: [
      9416,
      'ValhallaHandler',
      { masterLvOld: 'i32', masterLvNew: 'i32', attrsOld: 'Attr[]', attrsNew: 'Attr[]' },
    ],
    // needItems: cost of a breakthrough that is due
    GC_VALHALLA_LINGWEN_DETAIL_QUERY: [
      9417,
      'ValhallaHandler',
      { info: 'CampRune', nowAttr: 'Attr[]', nextAttr: 'Attr[]', costItems: 'ItemData[]', isMax: 'i32', needItems: 'ItemData[]' },
    ],
    GC_VALHALLA_LINGWEN_UP: [9418, 'ValhallaHandler', { campID: 'i32' }],
    GC_VALHALLA_LINGWEN_TUPO: [9419, 'ValhallaHandler', { campID: 'i32' }],
    GC_VALHALLA_QIWU_QUERY: [9420, 'ValhallaHandler', { type: 'i32', isEnd: 'i32', qiwuList: 'QiwuSimple[]', redState: 'i32' }],
    GC_VALHALLA_QIWU_DETAIL: [9421, 'ValhallaHandler', { type: 'i32', detail: 'QiwuData' }],
    GC_VALHALLA_QIWU_MAXSTAR_QUERY: [9422, 'ValhallaHandler', { type: 'i32', detail: 'QiwuData' }],
    GC_VALHALLA_QIWU_TIPS_QUERY: [9423, 'ValhallaHandler', { desc: 'string' }],
    GC_VALHALLA_QIWU_UP: [9424, 'ValhallaHandler', { isRed: 'i32' }],
    GC_VALHALLA_QIWU_FIRST_GET: [9425, 'ValhallaHandler', { newQiwu: 'QiwuSimple' }],
  },
});
