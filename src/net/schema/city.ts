import { schema } from './format';

export default schema({
  records: {
    BusinessAttr: { key: 'i32', value: 'f64' }, // A bonus of the city's economy
    Building: {
      id: 'i32',
      name: 'string',
      lv: 'i16',
      body: 'string',
      lock: 'i8', // not 0 until it is built
      worth: 'f64', // output value
      speed: 'i32', // output per second
      product: 'i32', // id of the Product it makes
    },
    BuildingArmy: { id: 'i32', name: 'string', body: 'string', lock: 'i8' }, // lock: not 0 until it is built
    Collect: { id: 'i32', name: 'string', speed: 'i32' }, // A gathering point; speed: amount of one gathering
    Wonder: { id: 'i32', name: 'string' },
    BuildingInfo: {
      id: 'i32',
      name: 'string',
      worker: 'string', // what its people or troops are called
      product: 'i16',
      productIcon: 'i16',
      type: 'i8', // 1 production, 2 residence, 3 barracks
      level: 'i32',
      unlockNeed: 'ItemData[]', // cost of building it, empty once it stands
      desc: 'string',
      assetList: 'Asset[]',
      houseInfo: 'HouseInfo[]',
      pop: 'i32', // workers, residents or troops
      popMax: 'i32',
      limit: 'BuildLimit[]',
      speed: 'i32',
      progress: 'i32', // wounded troops
      limitPatch: 'i32[]', // limits of the hero slots
      heroPatch: 'HeroPatch[]', // hero slots
      armyPop: 'ArmyPop[]',
      popPushTs: 'i32', // seconds left of the settlement boost
      subPro: 'i32', // level-up cost cut
      zmPro: 'i32', // recruiting cost cut
    },
    Asset: {
      id: 'i32',
      name: 'string',
      icon: 'string',
      desc: 'string',
      lv: 'i16',
      lvMax: 'i16',
      needProduct: 'ItemData[]',
      unlock: 'i8',
      unlockLv: 'i32',
      popCap: 'i32', // capacity it adds
      rare: 'i8',
    },
    HouseInfo: {
      popNum: 'i32', // people on their way in
      auto: 'i8', // settling by itself
      needSpeedItem: 'ItemData',
      needAutoItem: 'ItemData',
      popFlow: 'i32', // people without a home
      autoHuKou: 'i8', // uses the settling item by itself
      isDot: 'i8', // red dot
      isPushDot: 'i8', // red dot of the boost
    },
    // A requirement
    BuildLimit: {
      id: 'i32',
      name: 'string',
      cmd: 'string', // its kind
      unlock: 'i8', // not 0 once met
    },
    HeroPatch: { hero: 'HeroSimple' }, // A hero slot of a building; a hero with id 0 leaves it empty
    Product: {
      id: 'i32',
      name: 'string',
      icon: 'i32', // also its item id in cost lists
      num: 'f64',
      type: 'i8', // 1 an economic product
    },
    OnyKeyItem: {
      cur: 'i32', // amount collected
      max: 'i32',
      item: 'ItemData',
      needLv: 'i32', // player level
      openDay: 'i32', // days since the server opened
    },

    // Armies

    // A level of a troop kind
    ArmyPop: {
      id: 'i32',
      name: 'string',
      desc: 'string',
      atk: 'i32',
      hp: 'i32',
      lv: 'i32',
      icon: 'string',
      type: 'i8',
      rare: 'i8',
      needBuildLv: 'i32', // barracks level
      needPop: 'i32', // troops in the barracks
      buildID: 'i32', // its barracks
      limit: 'BuildLimit[]',
      upNeedProduct: 'ItemData[]',
      callProduct: 'ItemData[]', // cost of one recruit
      canUp: 'i8', // red dot
    },
    ArmyPopInjured: {
      armyList: 'ArmyPop',
      pop: 'i32',
      popMax: 'i32',
      needProduct: 'ItemData[]', // cost of healing one
      progress: 'i32', // wounded troops
    },
  },
  client: {
    CG_BUSINESS_OP: [1926, { id: 'i32', op: 'i8', param: 'string' }], // op and param depend on the kind of building
    CG_BUSINESS_PLAY_AD: [2155, {}],

    // Armies
    CG_BUSINESS_ARMY_QUERY: [2144, {}],
    CG_BUSINESS_ARMY_HUIFU: [70, { armyID: 'i32[]', armyList: 'f64[]', all: 'i8' }], // heals the wounded; all: 1 takes no lists
  },
  server: {
    GC_BUSINESS_QUERY: [
      2201,
      'BusinessHandler',
      { buildingList: 'Building[]', collect: 'Collect[]', wonder: 'Wonder[]', army: 'BuildingArmy[]' },
    ],
    GC_BUSINESS_BUILDING_REFRESH: [
      2202,
      'BusinessHandler',
      { buildingList: 'Building[]', collect: 'Collect[]', army: 'BuildingArmy[]' },
    ],
    GC_BUSINESS_INFO: [2203, 'BusinessHandler', { buildingInfo: 'BuildingInfo' }],
    GC_BUSINESS_PRODUCT: [2204, 'BusinessHandler', { list: 'Product[]' }], // the stocks that changed
    // flower: prestige gained; lvMax: what the player's level allows
    GC_BUSINESS_LV_UP: [
      2205,
      'BusinessHandler',
      { flower: 'i32', cap: 'i32', lv: 'i32', lvMax: 'i32', needProduct: 'ItemData[]' },
    ],
    GC_BUSINESS_LV_UP_RESULT: [
      2206,
      'BusinessHandler',
      { id: 'i32', lv: 'i32', oldLv: 'i32', flower: 'i32', oldFlower: 'i32', oldPopCap: 'i32', newPopCap: 'i32' },
    ],
    // compound: how the bonus counts
    GC_BUSINESS_ATTR_PREVIEW: [2207, 'BusinessHandler', { preView: [{ id: 'i32', compound: 'i32', value: 'i32' }] }],
    GC_BUSINESS_BUILDING_CANUP: [2208, 'BusinessHandler', { list: [{ id: 'i32', canUp: 'i32' }] }], // canUp: quick tag, 0 none
    // What the city earned meanwhile; ts: seconds away; getJb: gold
    GC_BUSINESS_BUILDING_OFFLINE: [
      2209,
      'BusinessHandler',
      { list: 'ItemData[]', ts: 'i32', tsTech: 'i32', isMonth: 'i32', isFinal: 'i32', getJb: 'f64', getGod: 'f64' },
    ],
    GC_BUSINESS_ONEKEY_QUERY: [2210, 'BusinessHandler', { list: 'OnyKeyItem[]', leftCnt: 'i32', leftTime: 'i32' }],
    // The conveniences that technologies have unlocked
    GC_BUSINESS_ONEKEY_REFRESH: [
      2211,
      'BusinessHandler',
      {
        techSl: 'i32',
        oneKey: 'i32',
        isStart: 'i32',
        techXZ: 'i32',
        techAutoZm: 'i32',
        techHeroOneKeyUp: 'i32',
        techPatrolTs: 'i32',
        techPatrolLove: 'i32',
        techJjcreward: 'i32',
        techAutoBattle: 'i32',
        collectCnt: 'i32',
        lefTime: 'i32',
      },
    ],
    // status: 0 not yet, 1 can be activated, 2 active
    GC_BUSINESS_POP_BOOK: [2212, 'BusinessHandler', { pop: [{ id: 'i32', status: 'i32' }], isEnd: 'i32' }],
    // zuanshi: diamonds
    GC_BUSINESS_POP_PUSH_QUERY: [2213, 'BusinessHandler', { cnt: 'i32', max: 'i32', zuanshi: 'i32', leftTime: 'i32' }],
    GC_BUSINESS_ARMY_QUERY: [2214, 'BusinessHandler', { injured: 'ArmyPopInjured[]' }],
    GC_BUSINESS_ARMY_UP_QUERY: [2215, 'BusinessHandler', { armyPop: 'ArmyPop[]', armyLv: 'i32' }],
  },
});
