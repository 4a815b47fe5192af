/*
 * Describes the messages for five ways a hero grows: tactics, talents, war souls, crystals and
 * divine artifacts. The table holds data only: a client entry pairs a message number with its
 * fields, and a server entry also names the handler that takes the reply. Most steps that cost
 * something come in two parts, a query whose reply shows the cost or result and a matching request
 * that carries it out. Field types are strings that name records, some declared here and some
 * elsewhere, such as ItemData in the item table, so renaming a record means changing each string
 * that names it.
 */
import { schema } from './format';

/**
 * The same status number means different things here: 2 is a locked tactics slot, a talent that
 * can be unlocked, or a full war soul stage, so a check cannot be shared between them. Widths
 * differ by direction: a talent id is i8 in requests and in TianfuNet but i32 in replies, and
 * heroIndex is i16 in some requests, where 32767 is the highest value, and i32 in others.
 * GC_WUHUN_LV_QUERY, GC_SHUIJING_TRANS_SAVE and GC_SHUIJING_RESET_QUERY carry no hero, so the
 * receiver must already know which hero was asked about. An attribute with key 0 leaves its value
 * without meaning.
 */
export default schema({
  records: {
    // Tactics (ZHANFA)

    // A tactics slot
    ZhanfaGridNet: {
      pos: 'i8', // 1 to 3
      id: 'i32',
      skill: 'SkillNet[]', // the tactic learned, if any
      status: 'i8', // 2 locked
      star: 'i8', // stars that unlock it
    },
    // A tactic to learn
    ZhanfaJihuoNet: {
      id: 'i32',
      skill: 'SkillNet',
      cost: 'ItemData',
      tuijian: 'i8', // 1 recommended
    },
    ZhanfaViewNet: { rare: 'i8', special: 'i8', order: 'i16', skill: 'SkillNet' },

    // Talents (TIANFU)
    TianfuNet: {
      id: 'i8',
      star: 'i16', // stars that unlock it
      status: 'i8', // 0 needs stars, 1 open, 2 can be unlocked
      choose: 'i8', // option chosen, 0 none
      subList: 'TianfuSubNet[]',
      isMaxLv: 'i8',
      dot: 'i8',
    },
    // An option of a talent at one level
    TianfuSubNet: { subID: 'i8', subTianfuID: 'i32', icon: 'i32', name: 'string', desc: 'string', lv: 'i16' },

    // War souls (WUHUN)

    // A stage of a war soul
    WuhunJuexingNet: {
      id: 'i8',
      name: 'string',
      lv: 'i8',
      icon: 'string',
      list: 'WuhunJuexingAttrNet[]', // what each level gives
      upNeed: 'WuhunJuexingItem',
      star: 'i8',
      status: 'i8', // 0 needs stars, 1 can awaken, 2 full, 3 waits for the stage before
    },
    WuhunJuexingAttrNet: { key: 'i32', value: 'i32', needLv: 'i16', skill: 'SkillNet[]' }, // key: 0 no attribute at this level
    WuhunJuexingItem: { heros: [{ id: 'i32', icon: 'i32', camp: 'i8', star: 'i8', cnt: 'i32' }], items: 'ItemData[]' },
  },
  client: {
    // Tactics (ZHANFA)
    CG_ZHANFA_GRID_QUERY: [1779, { ind: 'i32', pos: 'i8' }], // ind: hero
    // Unlocks with the heroes given
    CG_ZHANFA_LOCK_DO: [1781, { ind: 'i32', pos: 'i8', inputIDList: 'i32[]', inputIndexList: 'i16[]' }],
    CG_ZHANFA_JIHUO_DO: [1780, { ind: 'i32', pos: 'i8', id: 'i32' }], // learns tactic id
    CG_ZHANFA_UP_DO: [1786, { ind: 'i32', pos: 'i8' }],
    CG_ZHANFA_RESET_QUERY: [1784, { ind: 'i32', pos: 'i8' }],
    CG_ZHANFA_RESET_DO: [1783, { ind: 'i32', pos: 'i8' }],
    CG_ZHANFA_SKILL_VIEW: [1785, { lv: 'i8' }],

    // Talents (TIANFU)
    CG_TIANFU_QUERY: [1688, { heroIndex: 'i32' }],
    CG_TIANFU_LOCK_QUERY: [1684, { heroIndex: 'i32', id: 'i8' }],
    CG_TIANFU_LOCK_DO: [1683, { heroIndex: 'i32', id: 'i8' }],
    CG_TIANFU_ON_QUERY: [1686, { heroIndex: 'i32', id: 'i8', subID: 'i8' }],
    CG_TIANFU_ON_DO: [1685, { heroIndex: 'i32', id: 'i8', subID: 'i8' }],
    CG_TIANFU_UP_QUERY: [1692, { heroIndex: 'i32', id: 'i8', subID: 'i8' }],
    CG_TIANFU_UP_DO: [1691, { heroIndex: 'i32', id: 'i8', subID: 'i8' }],
    CG_TIANFU_PREVIEW: [1687, { heroIndex: 'i32', id: 'i8', subID: 'i8' }],
    CG_TIANFU_RESET_QUERY: [1690, { heroIndex: 'i32' }],
    CG_TIANFU_RESET_DO: [1689, { heroIndex: 'i32' }],

    // War souls (WUHUN)
    CG_WUHUN_UNLOCK: [842, { heroIndex: 'i16' }],
    CG_WUHUN_JUEXING_QUERY: [838, { heroIndex: 'i16' }],
    // The lists name the heroes given
    CG_WUHUN_JUEXING_UP: [839, { heroIndex: 'i16', id: 'i8', inputIDList: 'i32[]', inputIndexList: 'i16[]' }],
    CG_WUHUN_LV_QUERY: [840, { heroIndex: 'i16' }],
    CG_WUHUN_LV_UP: [841, { heroIndex: 'i16' }],

    // Crystals (SHUIJING)
    CG_SHUIJING_JIHUO: [418, { heroID: 'i32', heroIndex: 'i16' }], // opens the slot
    CG_SHUIJING_UPLV_QUERY: [423, { type: 'i8', heroID: 'i32', heroIndex: 'i16' }],
    CG_SHUIJING_UPLV_DO: [422, { type: 'i8', heroID: 'i32', heroIndex: 'i16' }], // type: 2 pays extra
    CG_SHUIJING_BEST_QUERY: [1428, { heroID: 'i32', heroIndex: 'i32', type: 'i32' }],
    CG_SHUIJING_TRANS_QUERY: [420, { heroID: 'i32', heroIndex: 'i16' }],
    CG_SHUIJING_TRANS_DO: [419, { heroID: 'i32', heroIndex: 'i16' }],
    CG_SHUIJING_TRANS_SAVE: [421, { heroID: 'i32', heroIndex: 'i16' }],
    CG_SHUIJING_RESET_QUERY: [1482, { heroID: 'i32', heroIndex: 'i32' }],
    CG_SHUIJING_RESET_DO: [1481, { heroID: 'i32', heroIndex: 'i32' }],

    // Divine artifacts (SHENQI)
    CG_SHENQI_UPLV_QUERY: [414, { heroID: 'i32', heroIndex: 'i16' }],
    // The lists name the equipment given
    CG_SHENQI_UPLV_DO: [413, { heroID: 'i32', heroIndex: 'i16', equipIDList: 'i32[]', equipCntList: 'i32[]' }],
  },
  server: {
    GC_ZHANFA_QUERY: [4401, 'ZhanfaHandler', { ind: 'i32', red: 'i32', list: 'ZhanfaGridNet[]' }],
    GC_ZHANFA_UPDATE: [4402, 'ZhanfaHandler', { ind: 'i32', zhanfaGrid: 'ZhanfaGridNet', red: 'i32' }],
    GC_ZHANFA_LOCK_QUERY: [4403, 'ZhanfaHandler', { ind: 'i32', pos: 'i32', attr: 'Attr[]', cond: 'UpStarCond' }],
    GC_ZHANFA_LOCK_DO: [4404, 'ZhanfaHandler', { ind: 'i32', pos: 'i32' }],
    GC_ZHANFA_JIHUO_QUERY: [4405, 'ZhanfaHandler', { ind: 'i32', pos: 'i32', list: 'ZhanfaJihuoNet[]' }],
    GC_ZHANFA_JIHUO_DO: [4406, 'ZhanfaHandler', { ind: 'i32', pos: 'i32', skill: 'SkillNet' }],
    GC_ZHANFA_UP_QUERY: [4407, 'ZhanfaHandler', { ind: 'i32', pos: 'i32', skillList: 'SkillNet[]', upCost: 'ItemData[]' }],
    GC_ZHANFA_UP_DO: [4408, 'ZhanfaHandler', { ind: 'i32', pos: 'i32' }],
    GC_ZHANFA_RESET_QUERY: [4409, 'ZhanfaHandler', { ind: 'i32', pos: 'i32', list: 'ItemData[]', resetCost: 'ItemData[]' }],
    GC_ZHANFA_RESET_DO: [4410, 'ZhanfaHandler', { ind: 'i32', pos: 'i32' }],
    GC_ZHANFA_SKILL_VIEW: [4411, 'ZhanfaHandler', { lv: 'i32', list: 'ZhanfaViewNet[]' }],
    GC_TIANFU_BTN: [4412, 'HeroHandler', { dot: 'i32' }],
    GC_TIANFU_QUERY: [4413, 'HeroHandler', { heroIndex: 'i32', list: 'TianfuNet[]', item: 'ItemData' }],
    GC_TIANFU_LOCK_QUERY: [4414, 'HeroHandler', { heroIndex: 'i32', id: 'i32', subList: 'TianfuSubNet[]', items: 'ItemData[]' }],
    GC_TIANFU_LOCK_DO: [4415, 'HeroHandler', { heroIndex: 'i32', id: 'i32' }],
    // flag: 1 the first choice, else a change
    GC_TIANFU_ON_QUERY: [
      4416,
      'HeroHandler',
      { heroIndex: 'i32', flag: 'i32', id: 'i32', subID: 'i32', tianfuSub: 'TianfuSubNet[]', item: 'ItemData[]' },
    ],
    GC_TIANFU_ON_DO: [4417, 'HeroHandler', { heroIndex: 'i32', id: 'i32', subID: 'i32', flag: 'i32' }],
    GC_TIANFU_UP_QUERY: [
      4418,
      'HeroHandler',
      { heroIndex: 'i32', id: 'i32', subID: 'i32', tianfuSub: 'TianfuSubNet[]', items: 'ItemData[]' },
    ],
    GC_TIANFU_UP_DO: [
      4419,
      'HeroHandler',
      { heroIndex: 'i32', id: 'i32', subID: 'i32', tianfuSub: 'TianfuSubNet[]', items: 'ItemData[]' },
    ],
    GC_TIANFU_PREVIEW: [4420, 'HeroHandler', { heroIndex: 'i32', id: 'i32', subID: 'i32', tianfuSub: 'TianfuSubNet[]' }],
    GC_TIANFU_RESET_QUERY: [4421, 'HeroHandler', { heroIndex: 'i32', items: 'ItemData[]', yuanbao: 'i32' }], // yuanbao: diamonds
    GC_TIANFU_RESET_DO: [4422, 'HeroHandler', { heroIndex: 'i32' }],
    GC_WUHUN_JUEXING_QUERY: [
      4423,
      'HeroHandler',
      { heroIndex: 'i32', name: 'string', icon: 'string', list: 'WuhunJuexingNet[]', status: 'i32', dot: 'i32' },
    ],
    GC_WUHUN_JUEXING_UP: [4424, 'HeroHandler', { heroIndex: 'i32', data: 'WuhunJuexingNet', dot: 'i32' }],
    GC_WUHUN_UNLOCK: [4425, 'HeroHandler', { heroIndex: 'i32', dot: 'i32' }],
    GC_WUHUN_LV_QUERY: [
      4426,
      'HeroHandler',
      { lv: 'i32', maxLv: 'i32', items: 'ItemData[]', attr: 'Attr[]', nextAttr: 'Attr[]', status: 'i32' },
    ],
    GC_WUHUN_LV_UP: [4427, 'HeroHandler', { heroIndex: 'i32', dot: 'i32' }],
    // needJinbi: gold needed; needZuanshi: diamonds needed
    GC_SHUIJING_UPLV_QUERY: [
      4428,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', needJinbi: 'f64', needItemCnt: 'i32', list: 'ItemData[]', needZuanshi: 'i32' },
    ],
    GC_SHUIJING_UPLV_DO: [4429, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', item: 'ItemData' }],
    GC_SHUIJING_BEST_QUERY: [4430, 'HeroHandler', { bestShuijing: 'ItemData', heroId: 'i32', heroIndex: 'i32' }],
    GC_SHUIJING_TRANS_QUERY: [4431, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', needJinbi: 'f64', needItemCnt: 'i32' }],
    GC_SHUIJING_TRANS_DO: [4432, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', item: 'ItemData' }],
    GC_SHUIJING_TRANS_SAVE: [4433, 'HeroHandler', {}],
    GC_SHUIJING_RESET_QUERY: [4434, 'HeroHandler', { items: 'ItemData[]', cost: 'f64', maxFreeCnt: 'i32', leftFreeCnt: 'i32' }],
    GC_SHENQI_UPLV_QUERY: [4435, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', needExp: 'f64', equip: 'ItemData' }],
    // equip: what was fed beyond the level comes back
    GC_SHENQI_UPLV_DO: [4436, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', equip: 'ItemData[]' }],
  },
});
