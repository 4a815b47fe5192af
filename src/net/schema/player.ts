/*
 * Declares the messages about a player's own profile and about comparing two players, as data
 * passed to schema(). Shared shapes sit under records and are referred to by their name in quotes,
 * with [] for a list. Client entries hold a number and the fields sent; server entries put a
 * handler name between the two, RoleHandler for the profile and CompareHandler for comparisons. A
 * request and its answer are paired by name and not by number: CG_ROLE_HEAD_QUERY is 404,
 * GC_ROLE_HEAD_QUERY is 1202. RoleBase is also named by the ranking, privilege, promotion and
 * session schemas, so a change to it reaches their messages too.
 */
import { schema } from './format';

/**
 * One query serves several kinds of looks, but each kind has its own setter. To change a frame,
 * 404 goes out with type 4, 1202 brings the HeadList rows, 401 sends the chosen frameID and 1204
 * carries a frameID back; sending that id through 405 would put it in headID instead. Widths
 * differ between messages: type is i8 in the query but i32 in its answer, and zhandouli is i32 in
 * RoleBase but f64 in the hero list, where it may pass 2147483647. Comparison answers hold self
 * and other together, except QIWU, which splits them into 1224 and 1225, each with its own isEnd.
 */
export default schema({
  records: {
    Attr: { key: 'i32', value: 'f64' },
    ZuanShi: { lv: 'i16', isYear: 'i8' }, // A diamond membership of the host
    RoleBase: {
      uuid: 'string',
      lv: 'i32',
      epoch: 'i16', // row of the epoch table
      head: 'i32',
      headFrame: 'i32',
      body: 'string', // figure
      mountBody: 'string', // mount figure
      name: 'string',
      zhandouli: 'i32', // power
      unionUuid: 'string', // empty without a guild
      unionName: 'string',
      identity: 'string', // short player id
      yellow: 'ZuanShi', // yellow-diamond membership
      blue: 'ZuanShi', // blue-diamond membership
      chenghao: 'i32', // title worn
      maxLv: 'i32',
      svrIndex: 'i32', // number of the server
      svrName: 'string',
      flower: 'f64', // prestige
      sex: 'i8', // 2 female
    },
    HeadList: {
      headID: 'i32', // picture or frame
      body: 'string',
      isNew: 'i8',
      isActive: 'i8', // 1 unlocked
      desc: 'string', // how to unlock it
      endTime: 'i32',
      camp: 'i8',
      sex: 'i8',
    },
    ChenghaoNet: {
      id: 'i16',
      red: 'i8', // red dot
      name: 'string',
      icon: 'i32', // badge
      attrs: 'Attr[]',
      desc: 'string',
      order: 'i16',
      isActive: 'i8', // 1 owned
      endTime: 'i32',
    },
    CompareNet: {
      id: 'i8',
      name: 'string',
      zhandouli: 'i32[]', // own power, then the other's
      panelID: 'i32',
      roleSystemID: 'i32', // feature that must be open
    },
    CampRunes: { masterLv: 'i32', list: 'CampRune[]' }, // The camp runes of one player
  },
  client: {
    // Name and looks
    CG_ROLE_CHANGE_NAME: [398, { roleName: 'string', sex: 'i8' }],
    CG_ROLE_CHANGE_NAME_QUERY: [2346, {}],
    CG_ROLE_RANDOM_NAME: [2348, {}],
    CG_ROLE_HEAD_QUERY: [404, { type: 'i8' }], // type: 1 heads, 4 frames, 6 figures
    CG_ROLE_HEAD_SET: [405, { headID: 'i32' }],
    CG_ROLE_FRAME_SET: [401, { frameID: 'i32' }],
    CG_ROLE_BODY_SET: [1620, { bodyID: 'i32' }],
    CG_CHENGHAO_QUERY: [2192, {}], // titles
    CG_CHENGHAO_USE: [2193, { id: 'i32' }],
    CG_ROLE_COMBATHERO_QUERY: [2347, {}],
    CG_ROLE_SECOND_SURE: [1296, {}],

    // Comparing two players
    CG_ROLE_COMPARE_QUERY: [2006, { uuid: 'string' }],
    CG_ROLE_COMPARE_IDX: [2005, { uuid: 'string', idx: 'i8' }], // idx: category
  },
  server: {
    GC_ROLE_ATTR: [1201, 'RoleHandler', { attrs: 'Attr[]' }],
    // isDot: red dot of each tab
    GC_ROLE_HEAD_QUERY: [
      1202,
      'RoleHandler',
      { isEnd: 'i32', type: 'i32', headList: 'HeadList[]', isDot: 'i32[]', useID: 'i32' },
    ],
    GC_ROLE_HEAD_SET: [1203, 'RoleHandler', { headID: 'i32' }],
    GC_ROLE_FRAME_SET: [1204, 'RoleHandler', { frameID: 'i32' }],
    GC_ROLE_BODY_SET: [1205, 'RoleHandler', { bodyID: 'i32' }],
    GC_ROLE_CHANGE_NAME: [1206, 'RoleHandler', { sex: 'i32', ret: 'i32', tip: 'string' }],
    GC_ROLE_CHANGE_NAME_QUERY: [1207, 'RoleHandler', { price: 'f64' }],
    GC_ROLE_RANDOM_NAME: [1208, 'RoleHandler', { xing: 'string', name: 'string' }], // xing: surname
    GC_ROLE_COMBATHERO_QUERY: [1209, 'RoleHandler', { titleId: 'i32', totalcombat: 'f64', bagIndex: 'i32' }],
    GC_ROLE_SECOND_QUERY: [1210, 'RoleHandler', { str: 'string' }],
    GC_HERO_LIST_ZDL: [1211, 'RoleHandler', { list: [{ index: 'i32', zhandouli: 'f64' }] }], // the power of each hero
    GC_CHENGHAO_QUERY: [1212, 'RoleHandler', { list: 'ChenghaoNet[]', id: 'i32' }], // id: title worn
    GC_ROLE_COMPARE_QUERY: [1213, 'CompareHandler', { self: 'RoleBase', other: 'RoleBase', list: 'CompareNet[]' }],
    GC_ROLE_COMPARE_HERO: [1214, 'CompareHandler', { self: 'HeroSimple[]', other: 'HeroSimple[]' }],
    GC_ROLE_COMPARE_MOUNT: [1215, 'CompareHandler', { self: 'MountInfo', other: 'MountInfo' }],
    GC_ROLE_COMPARE_PET: [1216, 'CompareHandler', { self: 'PET_BASE_INFO[]', other: 'PET_BASE_INFO[]' }],
    GC_ROLE_COMPARE_LOVELY: [1217, 'CompareHandler', { self: 'LoveLy[]', other: 'LoveLy[]' }],
    GC_ROLE_COMPARE_LIANBAO: [1218, 'CompareHandler', { self: 'heroLianBaoNet[]', other: 'heroLianBaoNet[]' }],
    // shuiJing: crystal
    GC_ROLE_COMPARE_SHUIJING: [
      1219,
      'CompareHandler',
      { self: [{ hero: 'HeroSimple', shuiJing: 'ItemData[]' }], other: [{ hero: 'HeroSimple', shuiJing: 'ItemData[]' }] },
    ],
    GC_ROLE_COMPARE_EQUIP_LEVEL: [
      1220,
      'CompareHandler',
      {
        self: [{ hero: 'HeroSimple', strengthenLv: 'i32', masterLv: 'i32' }],
        other: [{ hero: 'HeroSimple', strengthenLv: 'i32', masterLv: 'i32' }],
      },
    ],
    GC_ROLE_COMPARE_EQUIP: [
      1221,
      'CompareHandler',
      {
        self: [{ hero: 'HeroSimple', equips: 'ItemData[]', zhandouli: 'f64' }],
        other: [{ hero: 'HeroSimple', equips: 'ItemData[]', zhandouli: 'f64' }],
      },
    ],
    GC_ROLE_COMPARE_FUWEN: [
      1222,
      'CompareHandler',
      { self: [{ hero: 'HeroSimple', fuwens: 'ItemData[]' }], other: [{ hero: 'HeroSimple', fuwens: 'ItemData[]' }] },
    ],
    GC_ROLE_COMPARE_SHENBING: [
      1223,
      'CompareHandler',
      {
        self: [{ hero: 'HeroSimple', shenbings: 'SHENBING_BASE_INFO[]' }],
        other: [{ hero: 'HeroSimple', shenbings: 'SHENBING_BASE_INFO[]' }],
      },
    ],
    GC_ROLE_COMPARE_QIWU_SELF: [1224, 'CompareHandler', { isEnd: 'i32', list: 'QiwuSimple[]' }],
    GC_ROLE_COMPARE_QIWU_OTHER: [1225, 'CompareHandler', { isEnd: 'i32', list: 'QiwuSimple[]' }],
    GC_ROLE_COMPARE_LINGWEN: [1226, 'CompareHandler', { self: 'CampRunes', other: 'CampRunes' }],
  },
});
