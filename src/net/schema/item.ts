import { schema } from './format';

export default schema({
  records: {
    ItemData: {
      id: 'i32',
      cnt: 'f64',
      useMax: 'i32', // most pieces that one use takes
      mainType: 'i8',
      subType: 'i8',
      isHeroZX: 'i8', // 1 a box to choose a hero from
      order: 'i32',
      icon: 'i32',
      iconEffect: 'i32', // looping effect
      name: 'string',
      rare: 'i8', // rarity
      desc1: 'string',
      desc2: 'string',
      panelID: 'i16', // panel that the use button opens
      price: 'i32', // sale price of one piece, 0 not for sale
      opflag: 'i8', // allowed operations, one bit each
      equip: 'Equip[]',
      suipian: 'SuiPian[]', // hero fragment details
      fuwen: 'FuWen[]', // rune details
      gem: 'GemNet[]',
      abbreviation: 'string', // short name
      help: 'i32', // help text
      sellType: 'i8', // 1 sells for gold, else diamonds
      qilingItem: 'QilingItem[]', // spirit details
      yupei: 'YupeiNet[]', // jade pendant details
    },
    Equip: {
      rare: 'i8',
      level: 'i8',
      exp: 'i32',
      attr: 'Attr[]',
      suit: 'SuitNet[]',
      job: 'i8',
      jobAttr: 'Attr[]', // works for heroes of that troop type
      camp: 'i8',
      campAttr: 'Attr[]', // works for heroes of that camp
      args: 'i32[]', // [0] not 0 no further upgrade, [3] effect
      zhanli: 'string', // power
      zhizun: 'ZhizunNet[]', // supreme upgrades
      qilings: 'i32[]', // spirit in each slot, 0 empty, -1 locked
    },
    SuitNet: { id: 'i32', name: 'string', num: 'i16', attr: 'Attr[]' }, // num: pieces of the set
    SuiPian: { star: 'i8', job: 'i8', fullcnt: 'i32' }, // fullcnt: fragments for one summon
    FuWen: {
      id: 'i32',
      index: 'i32', // number in the rune bag, 0 in previews
      lv: 'i16',
      fenjieGet: 'i32', // fragments from decomposing it
      attrs: 'Attr[]',
      skills: 'FuwenSkillInfo[]',
      zhanli: 'string',
    },
    FuwenSkillInfo: { skillID: 'i32', skillIcon: 'i32', skillName: 'string', skillDesc: 'string', isRare: 'i32', lv: 'i8' },
    GemNet: { gemType: 'i8', attrs: 'Attr[]' },
    QilingItem: { lv: 'i8' },
    YupeiNet: {
      yupeiIdx: 'i32', // number in the pendant bag
      yupeiType: 'i8', // a hero wears one of each type
      lv: 'i16',
      attrs: 'Attr[]',
      job: 'i8',
      jobAttrs: 'Attr[]',
    },
    ZhizunNet: { lv: 'i16' }, // A supreme upgrade
    // A feature that yields the item
    GetWayNomal: {
      id: 'i32',
      name: 'string',
      desc: 'string',
      icon: 'string',
      panel: 'i32',
      arg: 'i32', // argument of the panel
    },
    GetWayBuy: {
      id: 'i32',
      name: 'string',
      desc: 'string',
      icon: 'string',
      price: 'f64',
      num: 'f64', // items of one purchase
    },
    GetWayCard: { type: 'i8', value: 'f64', item: 'ItemData' }, // type: 2 used at once; value: amount that one piece yields
    GetWayShop: { shopType: 'i8', item: 'GOODS', name: 'string', desc: 'string', icon: 'string' },
  },
  client: {
    CG_ITEM_USE: [258, { id: 'i32', cnt: 'i32' }],
    CG_BAG_ITEM_SELL: [2124, { id: 'i32', cnt: 'i32' }],
    CG_BOX_GET_ITEM: [2133, { id: 'i32', selectID: 'i32', cnt: 'i32' }], // selectID: content chosen
    CG_ITEM_QUERY: [1744, { itemID: 'i32' }],
    CG_ITEM_PATH: [853, { itemID: 'i32', showType: 'i32' }],
    CG_ITEM_GETWAY: [1883, { itemID: 'i32' }],
    CG_ITEM_GETWAY_BUY: [1885, { id: 'i16', cnt: 'i32' }], // id: way

    // Hero fragments (SUIPIAN)
    CG_SUIPIAN_SUMMON: [440, { itemID: 'i32', itemCnt: 'i32' }],
    CG_SUIPIAN_HERO_SUMMON_QUERY: [439, { id: 'i32' }],
    CG_SUIPIAN_HERO_QUERY: [2366, { id: 'i32' }],
  },
  server: {
    GC_BAG_LIST: [1601, 'ItemHandler', { list: 'ItemData[]', isFirst: 'i32' }], // isFirst: 1 starts the whole bag anew
    // itemData: the new record, or none when only the count changes
    GC_ITEM_BAG_CHANGE: [1602, 'ItemHandler', { itemID: 'i32', itemCnt: 'f64', itemData: 'ItemData[]' }],
    GC_BAG_NORMB: [1603, 'ItemHandler', {}],
    GC_BAG_ITEM_SELL: [1604, 'ItemHandler', { id: 'i32', cnt: 'i32' }],
    GC_ITEM_QUERY: [1605, 'ItemHandler', { item: 'ItemData' }],
    GC_ITEM_GETWAY: [
      1606,
      'ItemHandler',
      { nomal: 'GetWayNomal[]', buy: 'GetWayBuy[]', card: 'GetWayCard[]', shop: 'GetWayShop[]' },
    ],
    GC_BOX_QUERY: [1607, 'ItemHandler', { list: 'ItemData[]' }],
    // The same for a box of confidants; status: 0 cannot be chosen
    GC_BOX_CONFIDANT_QUERY: [1613, 'ItemHandler', { list: [{ data: 'ItemData', status: 'i32' }] }],
    // Attributes that random items gave to heroes
    GC_ITEM_RANDOM_HERO_ATTR: [1608, 'ItemHandler', { list: [{ index: 'i32', attr: 'Attr[]' }] }],
    // fenJieList: items for heroes decomposed at once
    GC_SUIPIAN_SUMMON: [
      1609,
      'ItemHandler',
      { isHero: 'i32', heroList: 'HeroSimple[]', list: 'ItemData[]', fenJieList: 'ItemData[]' },
    ],
    GC_SUIPIAN_HERO_QUERY: [1610, 'ItemHandler', { id: 'i32', hero: 'HeroSimple' }],
    GC_SUIPIAN_HERO_SUMMON_QUERY: [1611, 'ItemHandler', { list: 'HeroSimple[]' }],
    GC_SUIPIAN_ITEM_SUMMON_QUERY: [1612, 'ItemHandler', { items: 'ItemData[]' }],
  },
});
