/*
 * Declares the messages and records for a hero's equipment: wearing it, making it, strengthening
 * it, forging it with other heroes and setting spirits into it. Most messages name the hero by an
 * id and an index together, then the slot by pos, equipPos or subType. Upgrades come in pairs,
 * where a QUERY fetches costs and bonuses and a DO or UP carries out the step. HechengHandler
 * receives the strengthening replies as well as the synthesis ones, and the book goes to
 * ItemHandler. The two QUICK requests for wearing and CG_HERO_EQUIP_ZHUHUN_RESET have no reply of
 * the same name, so their result can't be awaited under it.
 */
import { schema } from './format';

/**
 * In an EquipRecipe, itemData[0] is the product and itemData[1] the material, so the order
 * matters. EQUIP_STRENGTHEN_DATA keeps the current bonus in attrsHero and the next in attrsEquip;
 * swapping them shows the upgrade backwards. Lock marks differ: 0 in fuwenGrid, but 2 in a
 * QilingPosNet status. Spirits nest as QilingEquipNet by subType, QilingPosNet by pos, then
 * QilingData. CG_QILING_UP_DO pairs idList and cntList by position: [7, 9] with [3, 1] feeds three
 * of 7 and one of 9, and at addExp 100 and 50 that gives 3 * 100 + 50 = 350 experience.
 */
export default schema({
  records: {
    // Synthesis (HECHENG)
    EquipRecipe: { itemData: 'ItemData[]', cnt: 'i32', price: 'f64' }, // itemData: the piece made, then the material

    // Strengthening
    EQUIP_STRENGTHEN_DATA: {
      equipPos: 'i8',
      strengthenLvEquip: 'i16', // counts for the master level
      strengthenLvHero: 'i16', // level of the slot
      attrsEquip: 'Attr[]', // bonus after the next step
      attrsHero: 'Attr[]', // bonus now
      costItems: 'ItemData[]',
    },

    // Soul forging (ZHUHUN)
    EquipZhuHunNet: {
      pos: 'i8',
      lv: 'i16',
      canDo: 'i8',
      state: 'i8',
      cost: 'ItemData[]',
      needHero: 'HeroSimple[]', // heroes to give
      nowSkill: 'SkillNet[]',
      upValue: 'i32',
      nextValue: 'i32',
      nextUpLV: 'i16',
      canReset: 'i8',
      nextBaseValues: 'Attr[]',
      baseValues: 'Attr[]',
    },

    // Spirits set into equipment (QILING)
    QilingData: {
      id: 'i32',
      name: 'string',
      icon: 'i32',
      rare: 'i8',
      lv: 'i8',
      attrs: 'Attr[]',
      getway1: 'string',
      getway2: 'string',
      addExp: 'f64', // experience it gives when fed
      subTypeList: 'i8[]', // slots it fits
      cnt: 'i32',
      desc1: 'string',
      desc2: 'string',
      qilingType: 'i8', // kind
      iconEffect: 'i32',
    },
    QilingLvCond: { lv: 'i16', exp: 'f64', jinbi: 'f64', attrs: 'Attr[]' }, // jinbi: gold
    QilingPosNet: { pos: 'i32', status: 'i32', qiling: 'QilingData[]' }, // status: 1 open, 2 locked
    QilingEquipNet: { subType: 'i32', list: 'QilingPosNet[]' },
    QilingOpenLvNet: { pos: 'i32', lv: 'i32' },
    QilingExpItemNet: { item: 'ItemData', addExp: 'f64' },
  },
  client: {
    CG_HERO_EQUIP_QUERY: [237, { id: 'i32', index: 'i16' }],
    CG_HERO_EQUIP_PUTON: [235, { heroID: 'i32', heroIndex: 'i16', equipID: 'i32' }],
    // The best piece for slots 1 to 4 and 6, 0 none
    CG_HERO_EQUIP_PUTON_QUICK: [
      236,
      { heroID: 'i32', heroIndex: 'i16', equipID1: 'i32', equipID2: 'i32', equipID3: 'i32', equipID4: 'i32', equipID6: 'i32' },
    ],
    CG_HERO_EQUIP_PUTOFF: [233, { heroID: 'i32', heroIndex: 'i16', pos: 'i8' }],
    CG_HERO_EQUIP_PUTOFF_QUICK: [234, { heroID: 'i32', heroIndex: 'i16' }],
    CG_EQUIP_BOOK_QUERY: [150, { rare: 'i8' }],

    // Synthesis (HECHENG)
    CG_EQUIP_HECHENG_QUERY: [153, { pos: 'i8' }],
    CG_EQUIP_HECHENG_DO: [152, { equipID: 'i32', equipCnt: 'i32' }],
    CG_EQUIP_HECHENG_QUICK_QUERY: [697, { pos: 'i8' }],
    CG_EQUIP_HECHENG_QUICK_DO: [696, { pos: 'i8' }],

    // Strengthening
    CG_EQUIP_STRENGTHEN_QUERY: [935, { heroID: 'i32', heroIndex: 'i16', equipPos: 'i8', needQueryEquip: 'i8' }],
    CG_EQUIP_STRENGTHEN_DO: [151, { heroID: 'i32', heroIndex: 'i16', equipID: 'i32', equipPos: 'i8', oneKey: 'i8' }],
    CG_EQUIP_STRENGTHEN_MASTER_QUERY: [702, { heroID: 'i32', heroIndex: 'i16' }],

    // Soul forging (ZHUHUN)
    CG_HERO_EQUIP_ZHUHUN_QUERY: [1367, { heroID: 'i32', heroIndex: 'i32', pos: 'i32' }],
    CG_HERO_EQUIP_ZHUHUN_PREVIEW: [1366, { heroID: 'i32', heroIndex: 'i32', pos: 'i32' }],
    // targetID and targetIndex name the hero given
    CG_HERO_EQUIP_ZHUHUN_UP: [1370, { heroID: 'i32', heroIndex: 'i32', pos: 'i8', targetID: 'i32', targetIndex: 'i32' }],
    CG_HERO_EQUIP_ZHUHUN_RESET_QUERY: [1369, { heroID: 'i32', heroIndex: 'i32', pos: 'i32' }],
    CG_HERO_EQUIP_ZHUHUN_RESET: [1368, { heroID: 'i32', heroIndex: 'i32', pos: 'i32' }],

    // Supreme upgrades (ZHIZUN)
    CG_ZHIZUN_UP_QUERY: [921, { heroID: 'i32', heroIndex: 'i32', subType: 'i32' }],
    CG_ZHIZUN_UP_DO: [916, { heroID: 'i32', heroIndex: 'i32', subType: 'i32' }],

    // Spirits set into equipment (QILING)
    CG_QILING_INFO: [757, { ids: 'i32[]' }],
    CG_QILING_BOOK: [2343, {}],
    CG_QILING_PUT: [759, { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i8', id: 'i32' }], // id: 0 takes the spirit out
    CG_QILING_UP_QUERY: [829, { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i8' }],
    // The lists name the material
    CG_QILING_UP_DO: [802, { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i8', idList: 'i32[]', cntList: 'i32[]' }],
  },
  server: {
    // fuwenGrid: 0 a locked rune slot
    GC_HERO_EQUIP_QUERY: [
      4601,
      'HeroHandler',
      {
        id: 'i32',
        index: 'i32',
        equips: 'ItemData[]',
        fuwens: 'FuwenMsg[]',
        fuwenGrid: 'i32[]',
        strengthenLvs: 'i32[]',
        qilings: 'QilingEquipNet[]',
      },
    ],
    GC_HERO_EQUIP_PUTON: [
      4602,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', equip: 'ItemData', strengthenLv: 'i32', qiling: 'QilingEquipNet[]' },
    ],
    GC_HERO_EQUIP_PUTOFF: [4603, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', pos: 'i32', strengthenLv: 'i32' }],
    GC_HERO_EQUIP_SUBTYPE_QUERY: [
      4604,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', subType: 'i32', equip: 'ItemData[]', qiling: 'QilingEquipNet[]' },
    ],
    GC_EQUIP_BOOK_QUERY: [4605, 'ItemHandler', { rare: 'i32', list: 'ItemData[]' }],
    GC_EQUIP_HECHENG_QUERY: [4606, 'HechengHandler', { pos: 'i32', list: 'EquipRecipe[]' }],
    GC_EQUIP_HECHENG_DO: [4607, 'HechengHandler', { item: 'ItemData' }],
    // needJinbi: gold needed
    GC_EQUIP_HECHENG_QUICK_QUERY: [4608, 'HechengHandler', { pos: 'i32', items: 'ItemData[]', needJinbi: 'f64' }],
    GC_EQUIP_HECHENG_QUICK_DO: [4609, 'HechengHandler', { items: 'ItemData[]' }],
    // equipTotalZDL: power of the equipment
    GC_EQUIP_STRENGTHEN_QUERY: [
      4610,
      'HechengHandler',
      {
        heroID: 'i32',
        heroIndex: 'i32',
        needQueryEquip: 'i32',
        equips: 'ItemData[]',
        equipTotalZDL: 'f64',
        masterLv: 'i32',
        strengthenLvMax: 'i32',
        dataList: 'EQUIP_STRENGTHEN_DATA[]',
      },
    ],
    GC_EQUIP_STRENGTHEN_DO: [
      4611,
      'HechengHandler',
      {
        heroID: 'i32',
        heroIndex: 'i32',
        equipID: 'i32',
        equipPos: 'i32',
        attrsNow: 'Attr[]',
        attrsNext: 'Attr[]',
        oneKey: 'i32',
      },
    ],
    GC_EQUIP_STRENGTHEN_MASTER_QUERY: [
      4612,
      'HechengHandler',
      {
        heroID: 'i32',
        heroIndex: 'i32',
        masterLv: 'i32',
        masterLvMax: 'i32',
        nextStrengthenLv: 'i32',
        attrsNow: 'Attr[]',
        attrsNext: 'Attr[]',
      },
    ],
    GC_EQUIP_STRENGTHEN_MASTER_ACTIVE: [
      4613,
      'HechengHandler',
      { masterLvOld: 'i32', masterLvNew: 'i32', attrsOld: 'Attr[]', attrsNew: 'Attr[]' },
    ],
    // base: each slot
    GC_HERO_EQUIP_ZHUHUN_QUERY: [4614, 'HeroHandler', { zhuHun: 'EquipZhuHunNet', base: [{ lv: 'i32', isRed: 'i32' }] }],
    GC_HERO_EQUIP_ZHUHUN_UP: [4615, 'HeroHandler', { oldValue: 'i32', nowValue: 'i32', newSkill: 'SkillNet[]' }],
    GC_HERO_EQUIP_ZHUHUN_PREVIEW: [4616, 'HeroHandler', { attrList: [{ lv: 'i32', upValue: 'i32', skill: 'SkillNet' }] }],
    GC_HERO_EQUIP_ZHUHUN_RESET_QUERY: [4617, 'HeroHandler', { items: 'ItemData[]', cost: 'ItemData' }],
    GC_ZHIZUN_UP_QUERY: [
      4618,
      'HeroHandler',
      {
        heroID: 'i32',
        heroIndex: 'i32',
        subType: 'i32',
        equip: 'ItemData',
        lv: 'i32',
        items: 'ItemData[]',
        attrs: 'Attr[]',
        nextAttrs: 'Attr[]',
      },
    ],
    GC_ZHIZUN_UP_DO: [4619, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', subType: 'i32', equip: 'ItemData' }],
    GC_QILING_LOGIN: [4620, 'HeroHandler', { openLvlist: 'QilingOpenLvNet[]', itemExpList: 'QilingExpItemNet[]' }],
    GC_QILING_BAG_LIST: [4621, 'HeroHandler', { list: 'QilingData[]', isFirst: 'i32' }],
    GC_QILING_BAG_CHANGE: [4622, 'HeroHandler', { data: 'QilingData' }],
    GC_QILING_INFO: [4623, 'HeroHandler', { qilings: 'QilingData[]' }],
    GC_QILING_BOOK: [4624, 'HeroHandler', { list: 'QilingData[]', isFirst: 'i32' }],
    GC_QILING_PUT: [
      4625,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i32', newQiling: 'QilingData[]' },
    ],
    GC_QILING_UP_QUERY: [
      4626,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i32', list: 'QilingLvCond[]' },
    ],
    GC_QILING_UP_DO: [
      4627,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', subType: 'i32', pos: 'i32', item: 'ItemData[]', qiling: 'QilingData' },
    ],
  },
});
