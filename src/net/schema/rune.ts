/*
 * Declares the messages for runes: wearing them in a hero's slots, levelling, breaking down,
 * combining, rerolling, refining and building one from chosen attributes and skills. The server
 * entries all go to FuwenHandler. Many actions come as a pair, a QUERY that brings costs or a
 * preview and then a second message that carries the action out. Requests about a worn rune name
 * the hero by heroID and heroIndex and the slot by pos, often beside the rune's own fuwenID and
 * fuwenIndex. Some answers are much shorter than their requests, so the screen must remember what
 * it asked about.
 */
import { schema } from './format';

/**
 * Field sets that look alike are not interchangeable. heroIndex is i16 in PUTON but i32 in
 * PUTON_QUICK and TUPO, so 40000 fits the latter two and overflows the first, whose limit is
 * 32767. In the SELECT group, attrIndex narrows from i32 in the query to i8 in the selection,
 * while skillIndex widens from i8 to i32. The answer to UNLOCK_GRID gives result and pos without
 * the hero, and that to REFRESH_DO gives just the rune. Combining has two outcomes, 4812 with the
 * new rune and 4813 with the smelt values, and a screen waiting for the result must handle both.
 */
export default schema({
  records: {
    RefineFuwenList: { fuwen: 'ItemData', pos: 'i8', heroID: 'i32', heroIndex: 'i32' }, // fuwen: rune
  },
  client: {
    CG_FUWEN_PUTON: [188, { heroID: 'i32', heroIndex: 'i16', pos: 'i8', fuwenIndex: 'i16' }],
    CG_FUWEN_PUTON_QUICK: [2241, { heroID: 'i32', heroIndex: 'i32' }],
    CG_FUWEN_PUTOFF: [187, { heroID: 'i32', heroIndex: 'i16', pos: 'i8' }],
    CG_FUWEN_UNLOCK_GRID: [194, { pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_FUWEN_ATTR_QUERY: [181, { fuwenID: 'i32' }],
    CG_FUWEN_RARE_SKILL_QUERY: [189, { type: 'i8' }],
    CG_FUWEN_LV_UP_QUERY: [585, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_FUWEN_LV_UP: [584, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    // Breaks through to further levels
    CG_FUWEN_TUPO: [2243, { fuwenID: 'i32', fuwenIndex: 'i32', pos: 'i32', heroID: 'i32', heroIndex: 'i32' }],
    CG_FUWEN_FENJIE: [184, { fuwenID: 'i32', fuwenIndex: 'i16' }],
    CG_FUWEN_HECHENG_QUERY: [186, { fuwenID: 'i32', fuwenCnt: 'i8' }],
    CG_FUWEN_HECHENG: [185, { fuwenIndexList: 'i32[]' }],
    CG_FUWEN_SMELT_VAL_QUERY: [2242, {}],
    CG_FUWEN_EXCHANGE_QUERY: [2240, {}],
    CG_FUWEN_EXCHANGE: [2239, {}],

    // Rerolling: the hero stands before the slot in DO, after it in the others
    CG_FUWEN_REFRESH_QUERY: [191, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_FUWEN_REFRESH_DO: [190, { fuwenID: 'i32', fuwenIndex: 'i16', heroID: 'i32', heroIndex: 'i16', pos: 'i8' }],
    CG_FUWEN_REFRESH_SAVE: [192, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],

    // Refining (JINGLIAN), and REFINE, which no screen uses
    CG_FUWEN_JINGLIAN_QUERY: [1712, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    // costFuwenIdx: the rune given
    CG_FUWEN_JINGLIAN_DO: [
      1711,
      { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16', costFuwenIdx: 'i16' },
    ],
    CG_FUWEN_REFINE_LIST_QUERY: [1311, {}],
    CG_FUWEN_REFINE_QUERY: [1313, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_FUWEN_REFINE_PREVIEW_QUERY: [1312, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_FUWEN_REFINE_DO: [1307, { fuwenID: 'i32', fuwenIndex: 'i16', pos: 'i8', heroID: 'i32', heroIndex: 'i16' }],

    // Runes whose attributes and skills the player chooses
    CG_FUWEN_SELECT_QUERY: [1339, { itemID: 'i32' }],
    CG_FUWEN_SELECT_ATTR_QUERY: [1335, { itemID: 'i32', attrIndex: 'i32' }],
    CG_FUWEN_SELECT_ATTR_SELECT: [1338, { itemID: 'i32', attrIndex: 'i8', selectKey: 'i16' }],
    CG_FUWEN_SELECT_SKILL_QUERY: [1340, { itemID: 'i32', skillIndex: 'i8' }],
    CG_FUWEN_SELECT_SKILL_SELECT: [1341, { itemID: 'i32', skillIndex: 'i32', skillID: 'i32' }],
    CG_FUWEN_SELECT_SURE: [1345, { itemID: 'i32' }],
  },
  server: {
    GC_FUWEN_BAG_LIST: [4801, 'FuwenHandler', { list: 'ItemData[]' }],
    // itemID: 0 the rune is gone
    GC_FUWEN_BAG_CHANGE: [4802, 'FuwenHandler', { itemID: 'i32', itemIndex: 'i32', itemData: 'ItemData[]' }],
    GC_FUWEN_ALL_LIST: [4803, 'FuwenHandler', { list: 'ItemData[]', isEnd: 'i32' }],
    GC_FUWEN_PUTON: [4804, 'FuwenHandler', { heroID: 'i32', heroIndex: 'i32', pos: 'i32', fuwen: 'ItemData' }],
    GC_FUWEN_PUTOFF: [4805, 'FuwenHandler', { heroID: 'i32', heroIndex: 'i32', pos: 'i32' }],
    GC_FUWEN_UNLOCK_GRID: [4806, 'FuwenHandler', { result: 'i32', pos: 'i32' }],
    GC_FUWEN_ATTR_QUERY: [4807, 'FuwenHandler', { base_attrs: 'Attr[]', percent_attrs: 'Attr[]' }],
    GC_FUWEN_RARE_SKILL_QUERY: [4808, 'FuwenHandler', { skillInfo: 'FuwenSkillInfo[]', type: 'i32' }],
    GC_FUWEN_LV_UP_QUERY: [
      4809,
      'FuwenHandler',
      {
        fuwenID: 'i32',
        fuwenIndex: 'i32',
        pos: 'i32',
        heroID: 'i32',
        heroIndex: 'i32',
        status: 'i32',
        lv: 'i32',
        curAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        upNeedItems: 'ItemData[]',
      },
    ],
    GC_FUWEN_FENJIE: [4810, 'FuwenHandler', {}],
    GC_FUWEN_HECHENG_QUERY: [
      4811,
      'FuwenHandler',
      {
        successRate: 'i32',
        costJinbi: 'f64',
        newFuwen: 'ItemData',
        smeltVal: 'i32',
        accountSmeltVal: 'i32',
        desc1: 'string',
        desc2: 'string',
        base_attrs: 'Attr[]',
        percent_attrs: 'Attr[]',
      },
    ],
    GC_FUWEN_HECHENG_SUCCESS: [4812, 'FuwenHandler', { fuwen: 'ItemData' }],
    GC_FUWEN_HECHENG_FAIL: [4813, 'FuwenHandler', { accountSmeltVal: 'i32', smeltVal: 'i32' }],
    GC_FUWEN_SMELT_VAL_QUERY: [4814, 'FuwenHandler', { accountSmeltVal: 'i32' }],
    GC_FUWEN_EXCHANGE_QUERY: [4815, 'FuwenHandler', { fuwen: 'ItemData' }],
    GC_FUWEN_EXCHANGE: [4816, 'FuwenHandler', { fuwen: 'ItemData' }],
    // fuwenTemp: the result to keep or drop; costJinghua: essence
    GC_FUWEN_REFRESH_QUERY: [
      4817,
      'FuwenHandler',
      { fuwen: 'FuWen', fuwenTemp: 'FuWen', costJinbi: 'f64', costJinghua: 'i32', refreshCnt: 'i32', needCnt: 'i32' },
    ],
    GC_FUWEN_REFRESH_DO: [4818, 'FuwenHandler', { fuwen: 'FuWen' }],
    GC_FUWEN_JINGLIAN_QUERY: [
      4819,
      'FuwenHandler',
      {
        fuwenID: 'i32',
        fuwenIndex: 'i32',
        pos: 'i32',
        heroID: 'i32',
        heroIndex: 'i32',
        needItem: 'ItemData[]',
        newFuwen: 'ItemData',
        isActive: 'i32',
      },
    ],
    GC_FUWEN_JINGLIAN_DO: [4820, 'FuwenHandler', { isActive: 'i32' }],
    GC_FUWEN_REFINE_QUERY: [4821, 'FuwenHandler', { fuwen: 'ItemData', expend: 'ItemData[]', refineDesc: 'string' }],
    GC_FUWEN_REFINE_PREVIEW_QUERY: [4822, 'FuwenHandler', { fuwen: 'ItemData' }],
    GC_FUWEN_REFINE_DO: [4823, 'FuwenHandler', { fuwen: 'ItemData' }],
    GC_FUWEN_SELECT_QUERY: [
      4824,
      'FuwenHandler',
      { itemData: 'ItemData', attrs: 'Attr[]', skills: 'FuwenSkillInfo[]', minZDL: 'f64', maxZDL: 'f64' },
    ],
    GC_FUWEN_SELECT_ATTR_QUERY: [4825, 'FuwenHandler', { itemID: 'i32', attrIndex: 'i32', attrs: 'Attr[]' }],
    GC_FUWEN_SELECT_SKILL_QUERY: [4826, 'FuwenHandler', { itemID: 'i32', skillIndex: 'i32', skills: 'FuwenSkillInfo[]' }],
  },
});
