/*
 * Declares the messages and records that carry the state of divine weapons between client and
 * server: the weapons themselves, their upgrades, the heroes who wear them and the forging of
 * each. A client entry pairs a number with the fields of a request, while a server entry puts the
 * name of its handler between the two. A reply has the name of its request with GC_ in place of
 * CG_. A record name used as a field type nests that record, so a change to SHENBING_BASE_INFO
 * reaches the five server messages that use it, from the full list to the maximum preview.
 */
import { schema } from './format';

/**
 * Test redPointFlag by bit, not by equality: 9 is 1 + 8, so both hints are lit, while 8 lights the
 * star hint alone. The upgrade, awakening, put-on and forging requests (LV_UP, STAR_UP,
 * JUEXING_UP, HERO_PUTON, ZHUHUN_DO) have no reply of the same name here, so code that sends them
 * can't wait for one. The key shenBing holds a single weapon in GC_SHENBING_MAX_PREVIEW but a list
 * in GC_SHENBING_HERO_QUERY. ZHUHUN_DO takes the item ID and count as strings, unlike the numeric
 * shenBingID beside them.
 */
export default schema({
  records: {
    SHENBING_BASE_INFO: {
      shenBingID: 'i32',
      order: 'i16',
      status: 'i8', // 0 not activated, 1 active
      name: 'string',
      lv: 'i16',
      star: 'i16',
      body: 'i32',
      head: 'i32',
      zhandouli: 'i32', // power
      rare: 'i8',
      attrs: 'Attr[]',
      activeItem: 'ItemData', // cost of activating it
      skill: 'SkillNet[]',
      skillStar: 'i32[]', // stars that each skill needs
      putOnHero: 'HeroSimple[]', // who wears it
      redPointFlag: 'i32', // bits 1 can be activated, 8 can gain a star
      actLv: 'i16',
    },
    HeroShenBingData: {
      shenBingID: 'i32',
      name: 'string',
      lv: 'i16',
      star: 'i16',
      body: 'i32',
      head: 'i32',
      rare: 'i8',
      skill: 'SkillNet[]',
    },
  },
  client: {
    CG_SHENBING_QUERY: [1186, {}],
    CG_SHENBING_ACTIVE: [1178, { shenBingID: 'i32' }],
    CG_SHENBING_LV_UP_QUERY: [1184, { shenBingID: 'i32' }],
    CG_SHENBING_LV_UP: [1183, { shenBingID: 'i32' }],
    CG_SHENBING_JUEXING_UP: [2355, { shenBingID: 'i32' }], // awakens
    CG_SHENBING_STAR_UP_QUERY: [1190, { shenBingID: 'i32' }],
    CG_SHENBING_STAR_UP: [1189, { shenBingID: 'i32' }],
    CG_SHENBING_MAX_PREVIEW: [1185, { shenBingID: 'i32' }],
    CG_SHENBING_HERO_QUERY: [1498, { heroID: 'i32', heroIndex: 'i32' }],
    CG_SHENBING_HERO_SELECT_QUERY: [1551, {}],
    CG_SHENBING_HERO_PUTON: [1496, { id: 'i32', index: 'i16', shenBingID: 'i32' }],
    CG_SHENBING_HERO_PUTOFF: [1365, { shenBingID: 'i32' }],
    CG_SHENBING_SOUL_QUERY: [1187, {}],
    CG_SHENBING_SOUL_USE: [1188, {}],
    CG_SHENBING_ZHUHUN_QUERY: [1600, { shenBingID: 'i32' }],
    CG_SHENBING_ZHUHUN_ITEM_SELECT: [1599, { shenBingID: 'i32' }],
    CG_SHENBING_ZHUHUN_DO: [1598, { shenBingID: 'i32', costItemID: 'string', costItemCnt: 'string' }],
  },
  server: {
    // totalZDL: total power
    GC_SHENBING_QUERY: [
      9801,
      'ShenBingHandler',
      { list: 'SHENBING_BASE_INFO[]', totalAttrs: 'Attr[]', wsAttrs: 'Attr[]', totalZDL: 'f64', soulRed: 'i32', upOpen: 'i32' },
    ],
    GC_SHENBING_ACTIVE: [9802, 'ShenBingHandler', { shenBingID: 'i32' }],
    GC_SHENBING_LV_UP_QUERY: [
      9803,
      'ShenBingHandler',
      { shenBingID: 'i32', lv: 'i32', status: 'i32', curAttrs: 'Attr[]', nextAttrs: 'Attr[]', upNeedItems: 'ItemData[]' },
    ],
    GC_SHENBING_STAR_UP_QUERY: [
      9804,
      'ShenBingHandler',
      {
        shenBingID: 'i32',
        star: 'i32',
        status: 'i32',
        curAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        upNeedItems: 'ItemData[]',
        beSkills: 'SkillNet[]',
        beSkillsFlag: 'i32[]',
      },
    ],
    GC_SHENBING_MAX_PREVIEW: [9805, 'ShenBingHandler', { shenBing: 'SHENBING_BASE_INFO' }],
    GC_SHENBING_HERO_QUERY: [9806, 'ShenBingHandler', { isRed: 'i32', shenBing: 'SHENBING_BASE_INFO[]' }],
    GC_SHENBING_HERO_SELECT_QUERY: [9807, 'ShenBingHandler', { list: 'SHENBING_BASE_INFO[]' }],
    GC_SHENBING_HERO_PUTOFF: [9808, 'ShenBingHandler', { shenBingID: 'i32' }],
    GC_SHENBING_SOUL_QUERY: [
      9809,
      'ShenBingHandler',
      { cur: 'i32', max: 'i32', curAttrs: 'Attr[]', nextAttrs: 'Attr[]', costItem: 'ItemData' },
    ],
    GC_SHENBING_SOUL_USE: [9810, 'ShenBingHandler', {}],
    GC_SHENBING_ZHUHUN_QUERY: [
      9811,
      'ShenBingHandler',
      {
        shenBingID: 'i32',
        curAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        costItem: 'ItemData',
        costRare: 'i32',
        costCnt: 'i32',
        costIcon: 'i32',
        costRed: 'i32',
        nowMaxLv: 'i32',
        nextMaxLv: 'i32',
      },
    ],
    GC_SHENBING_ZHUHUN_ITEM_SELECT: [9812, 'ShenBingHandler', { shenBingID: 'i32', shenBingData: 'SHENBING_BASE_INFO[]' }],
  },
});
