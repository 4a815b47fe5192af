import { schema } from './format';

export default schema({
  records: {
    // The treasure hunt
    AbsDrawTreasure: { id: 'i32', index: 'i32', isRare: 'i8', item: 'ItemData' }, // A cell of the board; isRare: 1 marked

    // Smashing eggs
    EggNet: {
      eggInfo: 'AbsEgg[]',
      freeCnt: 'i8',
      freeCntMax: 'i8', // 0 free smashes never refill
      leftTime: 'i32', // until the next free smash
      smashCnt: 'i32',
      boxInfo: 'AbsEggBox[]',
      record: 'AbsEggRecord[]',
      refresh: 'i16',
      smashCost: 'ItemData', // the hammer
      id: 'i32',
      tips: 'i16', // help text
    },
    AbsEgg: { id: 'i8', flag: 'i8', item: 'ItemData[]' }, // flag: 1 smashed
    AbsEggBox: {
      item: 'ItemData[]',
      flag: 'i8', // 0 not reached, 1 claimable, 2 claimed
      maxCnt: 'i16', // smashes that unlock it
      id: 'i32',
    },
    AbsEggRecord: { desc: 'string' }, // desc: starts with the player's name and "|"

    // Fireworks and flowers

    // A milestone
    AbsActScore: {
      id: 'i32',
      item: 'ItemData[]',
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      needScore: 'i32',
      nowScore: 'i32',
    },

    // The god of wealth (CAISHEN)
    CaiShenTaskGroupNet: {
      groupID: 'i8',
      groupBg: 'i32', // background
      items: 'CaiShenTaskItemsNet[]', // the last one is the grand prize
    },
    CaiShenTaskItemsNet: {
      dhID: 'i16', // prize
      index: 'i8', // slot 1 to 7
      item: 'ItemData',
      state: 'i8', // 1 redeemed
      need: 'i16', // incense
    },
    CaiShenTaskListNet: {
      taskID: 'i16',
      desc: 'string',
      needCnt: 'i32',
      nowCnt: 'i32',
      state: 'i8', // 1 done
      rewards: 'ItemData[]',
      panelID: 'i16',
    },

    // The palace hunt (SHENGONG)
    SHENGONG_GRID_INFO: { index: 'i8', item: 'ItemData[]' }, // A card; item: empty while face down
    SHENGONG_BIG_REWARD: { needLv: 'i32', item: 'ItemData' },

    // Treasure boxes, which no screen uses
    TreasureNet: {
      heros: 'HeroSimple',
      leftCount: 'i32',
      totalCount: 'i32',
      ratio: 'string',
      offsetX: 'i32',
      offsetY: 'i32',
      sort: 'i8',
    },
    TreasureBoxListNet: { id: 'i8', icon: 'i32', leftCount: 'i32', totalCount: 'i32' },
    TreasureBoxNet: { name: 'string', leftCount: 'i32', totalCount: 'i32', icon: 'i32', boxType: 'i8', prob: 'string' },
    TreasureBoxRecordNet: { boxType: 'i8', itemData: 'ItemData', roleBase: 'RoleBase', time: 'i32' },
  },
  client: {
    // The treasure hunt
    CG_ABS_ACT_DRAWTREASURE_DESC_QUERY: [2108, {}],
    CG_ABS_ACT_DRAWTREASURE_DRAW: [2109, { absActID: 'i32', cnt: 'i32' }],
    CG_ABS_ACT_DRAWTREASURE_DRAW_INFO: [2110, { absActID: 'i32' }],
    CG_ABS_ACT_DRAWTREASURE_PREVIEW: [2111, { absActID: 'i32' }],
    CG_ABS_ACT_DRAWTREASURE_EQUIP_QUERY: [19, { pos: 'i32', job: 'i32' }],
    CG_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE: [18, { id: 'i32', changeJob: 'i32' }],

    // Smashing eggs
    CG_ABS_ACT_REFRESH_EGG: [2112, { absActID: 'i32' }],
    CG_ABS_ACT_SMASH_EGG: [860, { id: 'i32', eggId: 'i8', type: 'i8' }], // type: 1 smashes all, with eggId 0
    CG_ABS_ACT_SUPER_FUND_REWARD_QUERY: [866, { absId: 'i32' }], // the prizes of the eggs

    // Fireworks and flowers
    CG_ABS_ACT_COMPOUND_CAKE: [2106, { absActID: 'i32', cnt: 'i32' }],
    CG_ABS_ACT_ITEM_GIVE_DO: [33, { absActId: 'i32', cnt: 'i8' }],

    // The god of wealth (CAISHEN)
    CG_ABS_ACT_CAISHEN_ADD: [2101, { absActID: 'i32', itemID: 'i32' }],
    CG_ABS_ACT_CAISHEN_ADD_QUERY: [2102, { absActID: 'i32' }],
    CG_ABS_ACT_CAISHEN_VIEW: [2105, { absActID: 'i32' }],
    CG_ABS_ACT_CAISHEN_TASK_LIST: [2104, { absActID: 'i32' }],
    CG_ABS_ACT_CAISHEN_TASK_DH: [2103, { absActID: 'i32', groupID: 'i32', dhID: 'i32' }], // redeems prize dhID

    // The palace hunt (SHENGONG)
    CG_ABS_ACT_SHENGONG_GONEXT: [2113, { absActID: 'i32' }],
    CG_ABS_ACT_SHENGONG_QUERY_REWARD_BIG: [2114, { absActID: 'i32' }],
    CG_ABS_ACT_SHENGONG_SET_REWARD_BIG: [2116, { absActID: 'i32', itemID: 'i32' }],
    CG_ABS_ACT_SHENGONG_REWARD_PREVIEW: [2115, { absActID: 'i32' }],

    // The fortune draw (ZCJB)
    CG_ABS_ACT_ZCJB_DO: [2119, { absActID: 'i32' }],

    // Treasure boxes, which no screen uses
    CG_TREASURE_BOX_QUERY: [288, { id: 'i8', heroType: 'i32', absActID: 'i32' }],
    CG_TREASURE_BOX_LIST: [1610, { heroType: 'i32', boxType: 'i8', absActID: 'i32' }],
    CG_TREASURE_BOX_TYPE_LIST: [1625, { heroType: 'i32', id: 'i32', boxType: 'i8', absActID: 'i32' }],
    CG_TREASURE_BOX_ITEM: [1624, { heroType: 'i32', id: 'i8', absActID: 'i32' }],
    CG_TREASURE_BOX_GET: [180, { heroType: 'i32', id: 'i8', opType: 'i8', absActID: 'i32' }],
    CG_TREASURE_BOX_RECORD: [1612, { heroType: 'i32', id: 'i8', absActID: 'i32' }],
    CG_TREASURE_BOX_REWARD: [1623, { absActID: 'i32' }],
    CG_TREASURE_BOX_SHOP: [1618, { absActID: 'i32' }],
    CG_TREASURE_BOX_VIDEO: [1622, { heroType: 'i32', absActID: 'i32' }],
  },
  server: {
    GC_ABS_ACT_DRAWTREASURE_QUERY: [
      11001,
      'AbsActHandler',
      {
        panelID: 'i32',
        leftTime: 'i32',
        itemDraw: 'ItemData',
        list: 'AbsDrawTreasure[]',
        myRecord: [{ record: 'string' }],
        drawList: [{ cnt: 'i32' }],
      },
    ],
    // getList: cells won, from 1; guangbo: records of all players
    GC_ABS_ACT_DRAWTREASURE_DRAW: [
      11002,
      'AbsActHandler',
      { panelID: 'i32', list: 'ItemData[]', getList: 'i32[]', guangbo: [{ record: 'string' }] },
    ],
    GC_ABS_ACT_DRAWTREASURE_DESC_QUERY: [11003, 'AbsActHandler', { list: [{ record: 'string' }] }],
    GC_ABS_ACT_DRAWTREASURE_EQUIP_QUERY: [11004, 'AbsActHandler', { item: 'ItemData', need: 'ItemData[]' }],
    GC_ABS_ACT_DRAWTREASURE_EQUIP_CHANGE: [11005, 'AbsActHandler', { item: 'ItemData' }],
    GC_ABS_ACT_EGG_QUERY: [11006, 'AbsActHandler', { panelID: 'i32', ad: 'i32', eggNet: 'EggNet' }],
    GC_ABS_ACT_SUPER_FUND_REWARD_QUERY: [11007, 'AbsActHandler', { reward: [{ index: 'i32', item: 'ItemData' }] }],
    // itemDel: cost of one; itemAdd: what it gives
    GC_ABS_ACT_CAKE_QUERY: [
      11008,
      'AbsActHandler',
      { panelID: 'i32', absActScores: 'AbsActScore[]', itemDel: 'ItemData', itemAdd: 'ItemData', leftTime: 'i32', bg: 'i32' },
    ],
    GC_ABS_ACT_ITEM_GIVE_QUERY: [
      11009,
      'AbsActHandler',
      {
        panelID: 'i32',
        absActScore: 'AbsActScore[]',
        flag: 'i32',
        itemDel: 'ItemData',
        randomList: 'ItemData[]',
        leftTime: 'i32',
        record: [{ desc: 'string' }],
        bg: 'i32',
        bg2: 'i32',
      },
    ],
    // getLeftTime: until the reward
    GC_ABS_ACT_CAISHEN_QUERY: [11010, 'AbsActHandler', { getLeftTime: 'i32', bg: 'i32', leftTime: 'i32', addItem: 'ItemData[]' }],
    GC_ABS_ACT_CAISHEN_VIEW: [
      11011,
      'AbsActHandler',
      { canAddItems: [{ day: 'i32', items: 'ItemData[]', addItem: 'ItemData[]' }] },
    ],
    GC_ABS_ACT_CAISHEN_ADD_QUERY: [11012, 'AbsActHandler', { items: 'ItemData[]' }],
    // xianghuo: incense
    GC_ABS_ACT_CAISHEN_TASK_QUERY: [
      11013,
      'AbsActHandler',
      { bg: 'i32', xianghuo: 'ItemData', leftTime: 'i32', itemGroup: 'CaiShenTaskGroupNet[]' },
    ],
    GC_ABS_ACT_CAISHEN_TASK_LIST: [11014, 'AbsActHandler', { taskList: 'CaiShenTaskListNet[]' }],
    GC_ABS_ACT_CAISHEN_TASK_UPDATE: [11015, 'AbsActHandler', { xianghuo: 'i32' }], // xianghuo: incense held
    GC_ABS_ACT_CAISHEN_TASK_DH: [11016, 'AbsActHandler', { groupID: 'i32', dhID: 'i32' }],
    // itemFanpai: the item that turns a card; itemList: the cards turned; bigIndex: card of the grand prize
    GC_ABS_ACT_SHENGONG_QUERY: [
      11017,
      'AbsActHandler',
      {
        panelID: 'i32',
        leftTime: 'i32',
        curLv: 'i32',
        maxLv: 'i32',
        itemFanpai: 'ItemData',
        itemBig: 'ItemData[]',
        itemList: 'SHENGONG_GRID_INFO[]',
        bigIndex: 'i32',
      },
    ],
    GC_ABS_ACT_SHENGONG_FANPAI: [
      11018,
      'AbsActHandler',
      { panelID: 'i32', gridIndex: 'i32', item: 'ItemData', isBig: 'i32', fanpaiItemLeftCnt: 'i32' },
    ],
    GC_ABS_ACT_SHENGONG_SET_REWARD_BIG: [11019, 'AbsActHandler', { itemBig: 'ItemData' }],
    GC_ABS_ACT_SHENGONG_QUERY_REWARD_BIG: [
      11020,
      'AbsActHandler',
      { list: [{ desc: 'string', items: 'SHENGONG_BIG_REWARD[]' }], nowLv: 'i32' },
    ],
    GC_ABS_ACT_SHENGONG_REWARD_PREVIEW: [11021, 'AbsActHandler', { panelID: 'i32', itemReward: 'ItemData[]' }],
    // getZuanshi2: the most that the next draw gives, 0 no draw left
    GC_ABS_ACT_ZCJB_QUERY: [
      11022,
      'AbsActHandler',
      {
        panelID: 'i32',
        leftCnt: 'i32',
        costZuanshi: 'i32',
        getZuanshi1: 'i32',
        getZuanshi2: 'i32',
        needCharge: 'i32',
        leftTime: 'i32',
        record: [{ desc: 'string' }],
      },
    ],
    GC_ABS_ACT_ZCJB_DO: [11023, 'AbsActHandler', { panelID: 'i32', id: 'i32', getZuanshi: 'i32' }],
  },
});
