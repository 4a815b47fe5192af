/*
 * Declares the messages for leaderboards: general and hero boards, boards across servers, and
 * boards of events. The three families go to BillboardHandler, KfExtActHandler and AbsActHandler.
 * Rows embed RoleBase from the player schema, so a ranked player has the same shape here as in a
 * comparison. A general board arrives as a list of groups of rows, with the player's own rows in
 * one more group, ownParam. The event boards send ranked rows in list and reward bands in dclist
 * within the same message, and a screen has to match them by rank.
 */
import { schema } from './format';

/**
 * Where roleBase is a list, its length must be checked before the first entry is read: a vacant
 * third place is rank 3 with an empty roleBase. An open-ended band needs its own case as well:
 * with minRank 11 and maxRank -1, rank 20 belongs to the band, yet a plain test of rank <= maxRank
 * rejects it. ownPoint is a number in 10607 and 10608 but a list of rows in 10609, so code for one
 * cannot read the other. Values across servers are u32 and reach 4294967295, while event points
 * are i32 and stop at 2147483647.
 */
export default schema({
  records: {
    BillboardItemNet: {
      rank: 'i32',
      roleBase: 'RoleBase',
      arg: 'f64', // the ranked value
      name: 'string',
      svrName: 'string',
    },
    BillBoardGroup: { group: 'BillboardItemNet[]' },
    BillboardHeroNet: {
      rank: 'i32',
      roleBase: 'RoleBase',
      srvIndex: 'i32',
      srvName: 'string',
      id: 'i32',
      index: 'i32',
      head: 'i32',
      camp: 'i32',
      job: 'i32',
      star: 'i32',
      lv: 'i32',
      uuid: 'string',
      quality: 'i32',
      zhandouli: 'i32', // power
      flower: 'i32', // prestige
    },

    // Boards across servers (KFEXTACT)
    KfExtActBoardItem: {
      rank: 'i16',
      roleBase: 'RoleBase[]', // empty for a vacant place
      needValue: 'u32',
      value: 'u32',
    },
    KfExtActBoardReward: {
      id: 'i8',
      minRank: 'i32',
      maxRank: 'i32', // -1 open-ended
      value: 'u32', // needed to enter the board
      items: 'ItemData[]',
    },

    // Boards of events
    AbsBillboard: { rank: 'i32', roleBase: 'RoleBase', svrName: 'string', point: 'i32' },
    AbsBillboardDc: {
      needPoint: 'i32',
      rank1: 'i32', // first rank
      rank2: 'i32', // last rank
      reward: 'ItemData[]',
      desc: 'string',
    },
    AbsSingleBillboard: {
      rank: 'i32',
      roleBase: 'RoleBase[]', // empty for a vacant place
      point: 'i32',
      needPoint: 'i32',
      desc: 'string',
      descArg: 'string', // second value of desc
    },
    AbsSingleBillboardDc: {
      needPoint: 'i32',
      rank1: 'i32', // first rank
      rank2: 'i32', // last rank
      reward: 'ItemData[]',
      desc: 'string',
      descArg: 'string', // second value of desc
    },
  },
  client: {
    CG_BILLBOARD_QUERY: [2132, { type: 'i32' }],
    CG_BILLBOARD_HERO_QUERY: [2131, { camp: 'i32' }],

    // Boards across servers (KFEXTACT)
    CG_KFEXTACT_QUERY: [2308, {}],
    CG_KFEXTACT_BOARD_QUERY: [130, { type: 'i8' }], // type: 0 score, 1 top-up
    CG_KFEXTACT_BOARD_RANK_QUERY: [131, { type: 'i8' }],
  },
  server: {
    GC_BILLBOARD_QUERY: [
      10601,
      'BillboardHandler',
      { type: 'i32', lists: 'BillBoardGroup[]', ownParam: 'BillBoardGroup', isEnd: 'i32' },
    ],
    GC_BILLBOARD_HERO_QUERY: [10602, 'BillboardHandler', { lists: 'BillboardHeroNet[]', myData: 'BillboardHeroNet' }],
    GC_KFEXTACT_STATE_QUERY: [10603, 'KfExtActHandler', { actType: 'i32' }],
    GC_KFEXTACT_QUERY: [
      10604,
      'KfExtActHandler',
      { actType: 'i32', bg: 'i32', panelID: 'i32', state: 'i32', desc: 'string', leftTime: 'i32', reward: 'ItemData[]' },
    ],
    GC_KFEXTACT_BOARD_QUERY: [
      10605,
      'KfExtActHandler',
      {
        type: 'i32',
        actType: 'i32',
        top: 'KfExtActBoardItem[]',
        myData: 'KfExtActBoardItem',
        leftTime: 'i32',
        desc: 'string',
        mydesc: 'string',
        rewards: 'KfExtActBoardReward[]',
      },
    ],
    GC_KFEXTACT_BOARD_RANK_QUERY: [10606, 'KfExtActHandler', { type: 'i32', actType: 'i32', list: 'KfExtActBoardItem[]' }],
    GC_ABS_ACT_BILLBOARD_ITEM_GIVE: [
      10607,
      'AbsActHandler',
      {
        ownPoint: 'i32',
        desc1: 'string',
        desc2: 'string',
        list: 'AbsBillboard[]',
        dclist: 'AbsBillboardDc[]',
        leftTime: 'i32',
        bg: 'i32',
        panelID: 'i32',
      },
    ],
    GC_ABS_ACT_CHONGBANG_QUERY: [
      10608,
      'AbsActHandler',
      {
        bg: 'i32',
        leftTime: 'i32',
        desc1: 'string',
        desc2: 'string',
        list: 'AbsBillboard[]',
        dclist: 'AbsBillboardDc[]',
        ownPoint: 'i32',
        isEnd: 'i32',
      },
    ],
    GC_ABS_ACT_SINGLE_BILLBOARD_QUERY: [
      10609,
      'AbsActHandler',
      {
        bg: 'i32',
        leftTime: 'i32',
        desc1: 'string',
        desc2: 'string',
        list: 'AbsSingleBillboard[]',
        dclist: 'AbsSingleBillboardDc[]',
        ownPoint: 'AbsSingleBillboard[]',
      },
    ],
  },
});
