/*
 * Defines both directions of the fief's traffic: building and upgrading plots, collecting their
 * output, running expeditions and holding treasure slots. Requests carry little more than a type,
 * an index or a player's uuid, and the replies bring the full records back to GardenHandler.
 * Request and reply correspond by name only, as in CG_GARDEN_QUERY (2268) and GC_GARDEN_QUERY
 * (8401), since their ids are unrelated. Smaller records nest in larger ones, so a change to an
 * inner record reaches each message that holds it.
 */
import { schema } from './format';

/**
 * One record, gardenBuild, serves the main city, the buildings and the mines of GC_GARDEN_QUERY,
 * so a field added for mines is also sent for the other two. Its id doubles as the plot's
 * condition: -1 is locked, 0 is free to build on, and 5 is a plot with a building. Check the sign
 * before using the id as a key. Stores use f64 because an i32 ends at 2,147,483,647, which a stock
 * of 3,000,000,000 would pass. Health in gardenMonsterHp is an f64 too, for the fleets and for
 * bossHp alike.
 */
export default schema({
  records: {
    // A plot
    gardenBuild: {
      id: 'i32', // below 0 locked, 0 empty
      type: 'i32',
      name: 'string',
      bulidType: 'i32',
      index: 'i32',
      body: 'i32', // picture
      change: 'i8',
      resource: 'i32', // item produced, 0 none
      haveMax: 'i32', // 1 the store is full
      needLv: 'i32',
      maxTime: 'i32',
      curTime: 'i32',
      num: 'f64', // in store
      max: 'f64',
      speed: 'i32',
    },
    // A building to choose
    gardenBuildInfo: {
      id: 'i32',
      type: 'i8',
      name: 'string',
      body: 'i32',
      have: 'i8', // number built
      max: 'f64',
      change: 'i8',
      desc: 'string',
      need: 'ItemData[]',
    },
    gardenBuildUpAttr: { name: 'string', num: 'f64', time: 'i32' },
    // The fief on a player's card
    GardenInfo: {
      lv: 'i8',
      body: 'i32',
      change: 'i8',
      nowAttr: 'gardenBuildUpAttr[]', // the level first
      businessAttr: 'BusinessAttr[]',
    },

    // Expeditions (COPY) and slots that players take from each other (TREASURE)
    gardenCopyInfo: {
      index: 'i8',
      time: 'i32',
      type: 'i8', // 3 a chest, else a fleet
      state: 'i8', // 1 beaten
      monsterHp: 'gardenMonsterHp',
    },
    gardenMonsterHp: { hp: 'f64', maxHp: 'f64' },
    gardenTreasure: {
      index: 'i8',
      state: 'i8',
      red: 'i8',
      attackTime: 'i32',
      needLv: 'i32',
      enemyUuid: 'string',
      enemyIndex: 'i8',
      surTime: 'i32', // seconds of output gathered
    },
    gardenTreasureByOne: {
      index: 'i8',
      state: 'i8',
      roleBase: 'RoleBase', // who holds it
      attackTime: 'i32',
      unionBannerID: 'i32',
      unionName: 'string',
    },
  },
  client: {
    CG_GARDEN_QUERY: [2268, {}],
    CG_GARDEN_BUILD_INFO: [196, { type: 'i8' }],
    CG_GARDEN_BUILD: [195, { id: 'i8', type: 'i8', index: 'i8' }],
    CG_GARDEN_BUILD_UP_INFO: [197, { type: 'i8', index: 'i8' }],
    CG_GARDEN_LV_UP: [208, { type: 'i8', index: 'i32' }],
    CG_GARDEN_LV_UP_CHECK: [1347, {}],
    CG_GARDEN_DEL_BULID: [203, { type: 'i8', index: 'i32' }],
    CG_GARDEN_GET_OUTPUT: [206, { type: 'i8', index: 'i32' }],
    CG_GARDEN_GET_ALL_OUT: [2266, {}],
    CG_GARDEN_GET_ALL_BUILD_ATTR: [2265, {}],
    CG_GARDEN_BUY_VIOLET_QUERY: [2263, {}],
    CG_GARDEN_BUY_VIOLET: [2262, {}],
    CG_TIPS_SEND: [2369, {}],

    // Expeditions (COPY) and slots that players take from each other (TREASURE)
    CG_GARDEN_COPY: [2264, {}],
    CG_GARDEN_COPY_INFO: [201, { query_type: 'i32', index: 'i8' }], // query_type: 1 the list, 2 one
    CG_GARDEN_GET_TREASURE: [207, { index: 'i32' }],
    CG_GARDEN_GET_ONEKEY: [2267, {}],
    CG_GARDEN_TREASURE_QUERY: [2269, {}],
    CG_GARDEN_TREASURE_TARGET_QUERY: [2271, {}],
    CG_GARDEN_TREASURE_TARGET_FIND: [2270, {}],
    CG_GARDEN_TREASURE_TARGET_ONE: [216, { uuid: 'string' }],
    CG_GARDEN_TREASURE_TARGET_COPY: [214, { uuid: 'string', index: 'i8' }],
    CG_GARDEN_TREASURE_GET_RESOURCE: [211, { type: 'i8', index: 'i8' }], // type: 1 own slot, 2 another's
    CG_GARDEN_TREASURE_GIVEUP_COPY: [212, { index: 'i8' }],
  },
  server: {
    // violet: tickets held; dot: 1 shows the red dot
    GC_GARDEN_QUERY: [
      8401,
      'GardenHandler',
      { mainLv: 'i32', mainCity: 'gardenBuild', builds: 'gardenBuild[]', mines: 'gardenBuild[]', violet: 'i32', dot: 'i32' },
    ],
    GC_GARDEN_BUILD_INFO: [8402, 'GardenHandler', { type: 'i32', list: 'gardenBuildInfo[]' }],
    GC_GARDEN_BUILD: [8403, 'GardenHandler', {}],
    GC_GARDEN_BUILD_UP_INFO: [
      8404,
      'GardenHandler',
      {
        id: 'i8',
        type: 'i8',
        lv: 'i8',
        mainLv: 'i8',
        icon: 'i32',
        num: 'i32',
        numMax: 'i32',
        body: 'i32',
        change: 'i8',
        nowAttr: 'gardenBuildUpAttr[]',
        nextAttr: 'gardenBuildUpAttr[]',
        businessAttr: 'BusinessAttr[]',
        nbusinessAttr: 'BusinessAttr[]',
        need: 'ItemData[]',
      },
    ],
    GC_GARDEN_LV_UP: [8405, 'GardenHandler', {}],
    GC_GARDEN_LV_UP_CHECK: [8406, 'GardenHandler', { id: 'i32' }],
    GC_GARDEN_GET_ALL_BUILD_ATTR: [8407, 'GardenHandler', { list: [{ key: 'string', val: 'string' }] }],
    GC_GARDEN_BUY_VIOLET_QUERY: [8408, 'GardenHandler', { need: 'i32', item: 'ItemData' }],
    GC_GARDEN_COPY: [8409, 'GardenHandler', { time: 'i32', state: 'i32', list: 'gardenCopyInfo[]', bossHp: 'gardenMonsterHp' }],
    // rewardRate: rewards by chance; die: how often the boss fell today
    GC_GARDEN_COPY_INFO: [
      8410,
      'GardenHandler',
      {
        list: 'HeroSimple[]',
        copyType: 'i32',
        reward: 'ItemData[]',
        rewardRate: 'ItemData[]',
        time: 'i32',
        index: 'i32',
        help: 'i32',
        helpMax: 'i32',
        die: 'i32',
      },
    ],
    // manorList: slots held elsewhere
    GC_GARDEN_TREASURE_QUERY: [8411, 'GardenHandler', { myList: 'gardenTreasure[]', manorList: 'gardenTreasure[]' }],
    GC_GARDEN_TREASURE_TARGET_QUERY: [8412, 'GardenHandler', { list: 'RoleBase[]', time: 'i32' }],
    GC_GARDEN_TREASURE_TARGET_ONE: [8413, 'GardenHandler', { list: 'gardenTreasureByOne[]', copyOwner: 'RoleBase' }],
    // rewardRate: rewards by chance
    GC_GARDEN_TREASURE_TARGET_COPY: [
      8414,
      'GardenHandler',
      {
        index: 'i8',
        state: 'i8',
        roleBase: 'RoleBase',
        copyOwner: 'RoleBase',
        unionBannerID: 'i32',
        unionName: 'string',
        copyUnionBannerID: 'i32',
        copyUnionName: 'string',
        attackTime: 'i32',
        isMyOccupy: 'i32',
        heroList: 'HeroSimple[]',
        reward: 'ItemData[]',
        rewardRate: 'ItemData[]',
        isMy: 'i32',
        endTime: 'i32',
      },
    ],
  },
});
