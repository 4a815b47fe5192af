/*
 * Declares the messages and records of the dungeon modes: the list of copies, the daily copies,
 * the weekly stronghold, the hero run and the hero trial boss. Each request has a reply of the
 * same name with GC_ for CG_, and six more server messages, such as GC_DILAO_QUERY and
 * GC_COPY_CHALLENGE_RED, have no request here. Replies are split over three handlers, and the
 * split doesn't follow the modes exactly: the trial boss shares CopyHandler with the daily copies,
 * while the stronghold and the hero run have one each. A message moved to another mode's section
 * therefore still needs its handler name checked.
 */
import { schema } from './format';

/**
 * A shop purchase in the hero run sends back the type from GC_DILAO_SHOP_QUERY and the index of
 * the chosen DilaoShopNet. Its reply is empty, so the client must remember what it bought. A
 * zhekou of 70 means paying 70 percent, which is 30 percent off, not 70. A sweep request names
 * just the copy, and the reply adds copyType and leftCnt, enough to update the right list. In
 * GC_HEROSHILIAN_REWARD the outer rewards is a list of rank ranges, and the inner one holds the
 * items of a range. Stronghold hp is f64, but hp in GC_DILAO_ITEM_CHANGE is i32.
 */
export default schema({
  records: {
    // titleID and bg: pictures
    CopyList: {
      id: 'i8',
      panelID: 'i16',
      roleSystemID: 'i32',
      titleID: 'i8',
      bg: 'i8',
      desc: 'string',
      lv: 'i16',
      openDay: 'i8',
      showReward: 'ItemData[]',
      isRed: 'i8',
      startLefTime: 'i32', // seconds of the countdown
      state: 'i8', // 0 not open, 1 runs, 2 starts later
      arg: 'i16',
    },

    // Daily copies
    CopyChallengeData: {
      id: 'i32',
      level: 'i8',
      lvNeed: 'i16',
      zhandouliNeed: 'f64',
      reward: 'ItemData[]',
      saodang: 'i8', // 1 cleared, so it can be swept
      randomReward: 'ItemData[]',
    },

    // The weekly stronghold (POSUI)
    POSUI_DIFF_INFO: {
      diff: 'i8',
      isActive: 'i8', // 0 not open yet
      icon: 'i32',
      name: 'string',
      reward: 'ItemData[]',
    },

    // The hero run (DILAO)
    DilaoHeroNet: { heroSimple: 'HeroSimple', isFight: 'i8', mp: 'i32', maxMp: 'i32', name: 'string' }, // mp: energy
    DilaoShopNet: {
      index: 'i8',
      item: 'ItemData',
      zuanshi: 'i32', // price in diamonds, 0 none
      jinbi: 'i32', // price in gold
      zhekou: 'i8', // price in percent of the full one
    },
    DilaoBuffNet: { item: 'ItemData', maxCnt: 'i32' },

    // The hero trial boss (HEROSHILIAN)
    HeroShiLianMonsterNet: { body: 'string' },
    HeroShiLianBoardNet: { rank: 'i32', roleBase: 'RoleBase', svrName: 'string', hurt: 'f64' }, // hurt: damage
  },
  client: {
    CG_COPY_LIST_QUERY: [2206, {}],

    // Daily copies
    CG_COPY_CHALLENGE_QUERY: [121, { copyType: 'i8' }],
    CG_COPY_CHALLENGE_SAODANG: [378, { copyID: 'i32' }],
    CG_COPY_BUY_CHALLENGE_QUERY: [120, { copyType: 'i8' }],
    CG_COPY_BUY_CHALLENGE_CNT: [119, { copyType: 'i8', cnt: 'i16' }],

    // The weekly stronghold (POSUI)
    CG_WEEKACT_POSUI_QUERY: [544, { lv: 'i8' }],
    CG_WEEKACT_POSUI_DIFF_CHOOSE: [2432, { diff: 'i32' }],
    CG_WEEKACT_POSUI_REWARD_QUERY: [545, { diff: 'i32' }],

    // The hero run (DILAO)
    CG_DILAO_UPDATE_FIGHT: [135, { pos: 'i8' }],
    CG_DILAO_SHOP_CNTS: [2208, {}],
    CG_DILAO_SHOP_QUERY: [134, { type: 'i8' }],
    CG_DILAO_SHOP_BUY: [133, { type: 'i8', index: 'i8' }],

    // The hero trial boss (HEROSHILIAN)
    CG_HEROSHILIAN_QUERY: [2282, {}],
    CG_HEROSHILIAN_BOARD: [2281, {}],
    CG_HEROSHILIAN_REWARD: [2283, {}],
  },
  server: {
    GC_COPY_LIST_QUERY: [7201, 'CopyHandler', { list: 'CopyList[]' }],
    GC_COPY_CHALLENGE_QUERY: [
      7202,
      'CopyHandler',
      { copyType: 'i32', nextRefreshTime: 'i32', leftCnt: 'i32', maxCnt: 'i32', list: 'CopyChallengeData[]', redList: 'i32[]' },
    ],
    GC_COPY_CHALLENGE_SAODANG: [7203, 'CopyHandler', { copyType: 'i32', copyID: 'i32', leftCnt: 'i32' }],
    GC_COPY_CHALLENGE_RED: [7204, 'CopyHandler', { copyType: 'i32', isRed: 'i32' }],
    GC_COPY_BUY_CHALLENGE_QUERY: [
      7205,
      'CopyHandler',
      { copyType: 'i32', needItemID: 'i32', needItemCnt: 'i32', curBuyCnt: 'i32', maxBuyCnt: 'i32' },
    ],
    GC_COPY_BUY_CHALLENGE_CNT: [7206, 'CopyHandler', { copyType: 'i32', leftCnt: 'i32', maxCnt: 'i32' }],
    GC_WEEKACT_POSUI_QUERY: [
      7207,
      'WeekActHandler',
      {
        diff: 'i32',
        lv: 'i32',
        nowLv: 'i32',
        free: 'i32',
        endTime: 'i32',
        hp: 'f64',
        maxHp: 'f64',
        monster: 'HeroSimple[]',
        reward: 'ItemData[]',
        useItem: 'ItemData',
      },
    ],
    GC_WEEKACT_POSUISWEEP: [7208, 'WeekActHandler', { reward: 'ItemData[]' }],
    GC_WEEKACT_POSUI_DIFF_CHOOSE: [7209, 'WeekActHandler', { diffList: 'POSUI_DIFF_INFO[]' }],
    GC_WEEKACT_POSUI_REWARD_QUERY: [7210, 'WeekActHandler', { list: [{ lv: 'i32', reward: 'ItemData[]' }] }],
    GC_DILAO_QUERY: [
      7211,
      'DilaoHandler',
      {
        isOpen: 'i32',
        coolTime: 'i32',
        id: 'i32',
        diff: 'i32',
        hpItem: 'ItemData[]',
        bufferItem: 'DilaoBuffNet[]',
        heroList: 'DilaoHeroNet[]',
        monsterList: [{ heroSimple: 'HeroSimple' }],
        showMonster: 'i32',
        isQuickFight: 'i32',
      },
    ],
    GC_DILAO_UPDATE_FIGHT: [7212, 'DilaoHandler', { pos: 'i32' }],
    GC_DILAO_ITEM_CHANGE: [7213, 'DilaoHandler', { id: 'i32', cnt: 'i32', pos: 'i32', hp: 'i32', mp: 'i32' }],
    GC_DILAO_FIGHT_RESULT: [
      7214,
      'DilaoHandler',
      { result: 'i32', type: 'i32', items: 'ItemData[]', bufferItem: 'DilaoBuffNet[]', shopItem: 'DilaoShopNet[]' },
    ],
    GC_DILAO_SAODANG: [7215, 'DilaoHandler', { items: 'ItemData[]' }],
    GC_DILAO_SHOP_CNTS: [7216, 'DilaoHandler', { cnts: 'i32[]' }],
    GC_DILAO_SHOP_QUERY: [7217, 'DilaoHandler', { type: 'i32', list: 'DilaoShopNet[]' }],
    GC_DILAO_SHOP_BUY: [7218, 'DilaoHandler', {}],
    GC_HEROSHILIAN_QUERY: [
      7219,
      'CopyHandler',
      {
        monster: 'HeroShiLianMonsterNet',
        rank: [{ roleBase: 'RoleBase' }],
        buff: [{ icon: 'i32', desc: 'string' }],
        leftTime: 'i32',
        nowRank: 'i32',
        maxHurt: 'f64',
        items: 'ItemData[]',
      },
    ],
    GC_HEROSHILIAN_BOARD: [7220, 'CopyHandler', { list: 'HeroShiLianBoardNet[]', myRank: 'HeroShiLianBoardNet' }],
    GC_HEROSHILIAN_REWARD: [7221, 'CopyHandler', { rewards: [{ minRank: 'i32', maxRank: 'i32', rewards: 'ItemData[]' }] }],
  },
});
