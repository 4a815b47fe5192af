import { schema } from './format';

export default schema({
  records: {
    BATTLE_EXTRAREWARD: { state: 'i8', extraItem: 'ItemData[]', extraHero: 'HeroSimple[]', needBattleID: 'i32', descID: 'i32' },
    HangFightNet: { body: 'string', army: 'f64', power: 'f64' }, // The enemy of a step; army: soldiers
    HangFightAttackNet: { body: 'string' },
    HangFightArmy: {
      id: 'i16', // troop kind
      product: 'i16', // product kind of its barracks
      num: 'f64', // troops
      injured: 'f64',
      body: 'string',
      name: 'string',
      lv: 'i16',
    },
    // A reward for clearing a stage
    Tongguan: {
      reward: 'ItemData[]',
      status: 'i8', // 1 claimable, 2 not yet earned
      levelName: 'string',
      index: 'i32',
    },

    // The gauntlet (DRILL)
    DRILL_BUFF: { type: 'i8', lv: 'i16', name: 'string', desc2: 'string' },
  },
  client: {
    CG_BATTLE_QUERY: [2128, {}],
    CG_BATTLE_HANG_FIGHT: [2127, {}],
    CG_BATTLE_HANG_GET: [2461, {}], // collects the idle income
    CG_BATTLE_MOPUP_QUERY: [2462, {}], // the quick sweep
    CG_BATTLE_MOPUP_FIGHT: [2463, {}],
    CG_BATTLE_NODE_DETAIL_QUERY: [2464, {}], // income and finds of the present stage
    CG_BATTLE_TONGGUAN_REWARD_QUERY: [2130, {}],
    CG_BATTLE_TONGGUAN_REWARD_GET: [2129, { index: 'i32' }],

    // Loot boxes
    CG_BUSINESS_ARMY_LOOTBOX_QUERY: [2141, {}],
    CG_BUSINESS_ARMY_LOOTBOX_USE: [2142, { id: 'i32', cnt: 'i32' }],
    CG_BUSINESS_ARMY_LOOTBOX_GET_BOX: [2140, {}],
    CG_BUSINESS_ARMY_LOOTBOX_VIEW: [2143, {}],

    // The gauntlet (DRILL)
    CG_DRILL_SEC: [2219, {}],
    CG_DRILL_INFO: [142, { drillId: 'i8' }],
    CG_DRILL_HERO: [2215, {}],
    CG_DRILL_HERO_QUERY: [835, { drillId: 'i8', heroIndex: 'i8' }],
    CG_DRILL_OPER_HP: [144, { operType: 'i8', heroIndex: 'i16' }], // operType: 1 revives
    CG_DRILL_OPER_BUFF: [2216, {}],
    CG_DRILL_BUY_TICKET: [139, { buyCnt: 'i16' }],
    CG_DRILL_REWARD_PREVIEW: [2217, {}],
    CG_DRILL_SAODANG: [2218, {}],
  },
  server: {
    // nowStateID: step 1 to 6, the last is the boss; canGetTongguan: 1 a clear reward is claimable; posDot: red dot of the
    // line-up; zhandouli: power
    GC_BATTLE_QUERY: [
      6001,
      'BattleHandler',
      {
        nowBattleID: 'i32',
        maxBattleID: 'i32',
        nowStateID: 'i32',
        battleNeedLv: 'i16',
        mapName: 'string',
        bg: 'i32',
        canGetTongguan: 'i8',
        lootBoxCnt: 'i32',
        posDot: 'i8',
        extraReward: 'BATTLE_EXTRAREWARD[]',
        attack: 'HangFightAttackNet[]',
        monster: 'HangFightNet',
        atkArmy: 'HangFightArmy[]',
        loveIcon: 'LoveIcon[]',
        mountX: 'i16',
        mountY: 'i16',
        zhandouli: 'i32',
        body: 'string',
        caveOpenTip: 'string',
        caveHasNew: 'i8',
        caveRed: 'i8',
      },
    ],
    GC_BATTLE_HANG_FIGHT: [6002, 'BattleHandler', { total: 'f64', reward: 'ItemData[]' }], // total: soldiers lost
    GC_BATTLE_GOBACK_MAIN: [6003, 'BattleHandler', { panelIDs: 'i16[]' }],
    GC_BATTLE_EXTRA_REWARD: [6004, 'BattleHandler', { extraReward: 'BATTLE_EXTRAREWARD[]' }],
    GC_BATTLE_TONGGUAN_REWARD_QUERY: [6005, 'BattleHandler', { tongguan: 'Tongguan[]', nowBattle: 'i32' }],
    // Income a minute before and after; greanExp: hero souls
    GC_BATTLE_REWARD_UP: [
      6006,
      'BattleHandler',
      {
        itemExp: 'ItemData',
        itemJinbi: 'ItemData',
        itemGreenExp: 'ItemData',
        expOld: 'f64',
        expNew: 'f64',
        jinbiOld: 'f64',
        jinbiNew: 'f64',
        greanExpOld: 'f64',
        greanExpNew: 'f64',
      },
    ],
    // jinbi: gold; qingbao: intelligence points
    GC_BATTLE_HANG_GET: [
      6007,
      'BattleHandler',
      {
        time: 'i32',
        items: 'ItemData[]',
        exp: 'f64',
        jinbi: 'f64',
        greanExp: 'f64',
        vipLv: 'i32',
        vipAddRate: 'i32',
        nextVipLv: 'i32',
        nextVipAddRate: 'i32',
        qingbao: 'i32',
      },
    ],
    GC_BATTLE_MOPUP_QUERY: [
      6008,
      'BattleHandler',
      { items: 'ItemData[]', leftCnt: 'i32', need: 'i32', vip: 'i32', nowCnt: 'i32' },
    ],
    GC_BATTLE_MOPUP_FIGHT: [
      6009,
      'BattleHandler',
      { item: 'ItemData[]', vipLv: 'i32', vipAddRate: 'i32', nextVipLv: 'i32', nextVipAddRate: 'i32' },
    ],
    GC_BATTLE_NODE_DETAIL_QUERY: [
      6010,
      'BattleHandler',
      { battleID: 'i32', exp: 'f64', jinbi: 'f64', greanExp: 'f64', items: 'ItemData[]', nodeName: 'string' },
    ],
    // pro: loot points; tolpro: points of the next bonus box; getBox: bonus boxes; found: what was in those just opened
    GC_BUSINESS_ARMY_LOOTBOX_QUERY: [
      6011,
      'BattleHandler',
      {
        pro: 'i32',
        tolpro: 'i32',
        getBox: [{ box: 'ItemData' }],
        lootBox: [{ id: 'i32', box: 'ItemData' }],
        found: 'ItemData[]',
      },
    ],
    GC_BUSINESS_ARMY_LOOTBOX_VIEW: [6012, 'BattleHandler', { viewList: [{ id: 'i32', needPro: 'i32', box: 'ItemData' }] }],
    GC_DRILL_SEC: [6013, 'DrillHandler', { leftSec: 'i32', isStart: 'i32', loveIcon: 'LoveIcon[]' }],
    GC_DRILL_ID: [6014, 'DrillHandler', { drillId: 'i32' }],
    GC_DRILL_INFO: [
      6015,
      'DrillHandler',
      { drillId: 'i32', svrName: 'string', roleBase: 'RoleBase', reward: 'ItemData[]', defence: 'HeroSimple[]' },
    ],
    GC_DRILL_HERO: [6016, 'DrillHandler', { hero: 'HeroSimple[]', isFirst: 'i32', isLast: 'i32' }],
    GC_DRILL_ATTR_INFO: [
      6017,
      'DrillHandler',
      { buff: 'DRILL_BUFF[]', oper: [{ type: 'i32', consume: 'i32' }], useItem: 'ItemData', price: 'i32' },
    ],
    GC_DRILL_OPER_BUFF: [6018, 'DrillHandler', { buffType: 'i32' }],
    GC_DRILL_ITEM_BOX: [6019, 'DrillHandler', { items: 'ItemData[]' }],
    GC_DRILL_REWARD_PREVIEW: [6020, 'DrillHandler', { list: [{ drillId: 'i32', items: 'ItemData[]' }] }],
    GC_DRILL_SAODANG: [6021, 'DrillHandler', { items: 'ItemData[]' }],
  },
});
