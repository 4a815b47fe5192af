/*
 * Gathers the messages for rewards and services tied to the host platform: daily sharing,
 * invitations with a ranking, phone binding, following an account, customer service, gift codes,
 * desktop shortcuts and moving to another build. The usual path is a query whose answer shows the
 * items and how far the player has come, followed by a separate request that claims. Invitations
 * come in two sets, one answered through ChannelHandler and one, with ABS in the names, through
 * AbsActHandler. Both sets use the same records for board, ranks and rewards, so a change to one
 * of these records reaches both.
 */
import { schema } from './format';

/**
 * Claim states are not coded alike, so read each by its own message. For invitation rewards and
 * the desktop shortcut 1 is claimable and 2 claimed, the transfer list uses 0 for a plain tip, and
 * other answers carry isGet. Progress is sent as a pair: a nowValue of 4 falls short of a
 * needValue of 5, and a finishCnt of 2 with a maxCnt of 3 leaves one share for today. myData
 * stands beside the board list, so the player's own place can be shown even when the list does not
 * include it. absActID in the shortcut messages tells which activity a claim or answer belongs to.
 */
export default schema({
  records: {
    // Sharing
    DailyShareData: {
      taskID: 'i32',
      desc: 'string',
      finishCnt: 'i16', // shares made today
      maxCnt: 'i16',
      itemData: 'ItemData[]',
      isGet: 'i8',
    },
    SharePlatformRewardNet: {
      id: 'i8',
      needValue: 'i16', // invitations needed
      state: 'i8', // 0 not reached, 1 claimable, 2 claimed
      rewards: 'ItemData[]',
    },
    SharePlatformBoardReward: { minRank: 'i32', maxRank: 'i32', rewards: 'ItemData[]' },
    SharePlatformBoardNet: { rank: 'i32', roleBase: 'RoleBase', value: 'i32' },

    // Other hosts and publishers
    AddDesktopNet: { state: 'i32', items: 'ItemData[]' }, // state: 0 no shortcut yet, 1 claimable, 2 claimed
    Tencent_lvup_reward_msg: { reward: 'ItemData[]', isGet: 'i8', lv: 'i32', id: 'i8' },
  },
  client: {
    // Sharing
    CG_DAILYSHARE_QUERY: [2207, {}],
    CG_DAILYSHARE_SET: [125, { taskID: 'i32', pf: 'string', appid: 'string', shareType: 'i32' }],
    CG_ABS_SHARE_PLATFORM_BOARD_REWARD: [2120, {}],
    CG_ABS_SHARE_PLATFORM_GROUP_GET: [2121, { id: 'i32' }],
    CG_SHARE_PLATFORM_REWARDS_GET: [448, { id: 'i8' }],
    CG_SHARE_PLATFORM_GROUP_GET: [546, {}],
    CG_SHARE_PLATFORM_FIRST_INVATE: [2353, {}],
    CG_SHARE_PLATFORM_GROUP_SHAREOK: [2354, {}],

    // Phone binding
    CG_BIND_PHONE_GET: [1542, {}],
    CG_BIND_PHONE_QUERY: [1552, {}],
    CG_CASSOVINE_BIND_PHONE_GET: [2175, {}],
    CG_CASSOVINE_BIND_PHONE_QUERY: [2176, {}],

    // Following the publisher's account, customer service
    CG_CASSOVINE_GUUANZHU_GET: [1291, {}],
    CG_CASSOVINE_GUUANZHU_QUERY: [1294, {}],
    CG_CASSOVINE_VIPQQ_QUERY: [1295, {}],
    CG_DNH_GONGZHONGHAO_QUERY: [1231, {}],
    CG_SUPER_VIP: [1486, {}],

    // Other hosts and publishers
    CG_CDK: [2185, { code: 'string' }], // a gift code
    CG_ADD_DESKTOP_CANGET: [1717, { absActID: 'i32' }],
    CG_METASTASIS_PF_CLIENT_GET: [1745, { absActID: 'i32' }],
    CG_WEIDUAN_DOWNLOAD_REWARD_GET: [1371, {}],
    CG_WEIDUAN_DOWNLOAD_REWARD_QUERY: [1372, {}],
    CG_DOUYIN_SDK_OK: [2209, {}],
    CG_ZV_TOKEN: [290, { type: 'i8', actType: 'i8' }],
    CG_ABS_TRANSFER_QUERY: [2122, {}], // moving from a mini-game host to the web build
    CG_ABS_TRANSFER_GET: [1704, { day: 'i8' }],
    CG_QQ_TEQUAN_VIP_DAILY_GET: [388, { type: 'i8', platformType: 'i8', rType: 'i8' }],
    CG_QQ_TEQUAN_VIP_DAILY_QUERY: [389, { type: 'i8', platformType: 'i8' }],
    CG_QQ_TEQUAN_VIP_LVUP_GET: [390, { id: 'i8', type: 'i8', platformType: 'i8' }],
    CG_QQ_TEQUAN_VIP_LVUP_QUERY: [391, { type: 'i8', platformType: 'i8' }],
    CG_QQ_TEQUAN_VIP_XINSHOU_GET: [392, { type: 'i8', platformType: 'i8' }],
    CG_QQ_TEQUAN_VIP_XINSHOU_QUERY: [393, { type: 'i8', platformType: 'i8' }],
  },
  server: {
    GC_DAILYSHARE_QUERY: [2001, 'PresentHandler', { data: 'DailyShareData' }],
    GC_SHARE_PLATFORM_BOARD_QUERY: [
      2002,
      'ChannelHandler',
      { leftTime: 'i32', list: 'SharePlatformBoardNet[]', myData: 'SharePlatformBoardNet' },
    ],
    GC_SHARE_PLATFORM_BOARD_REWARD: [2003, 'ChannelHandler', { list: 'SharePlatformBoardReward[]' }],
    // nowValue: invitations made
    GC_SHARE_PLATFORM_REWARDS_QUERY: [2004, 'ChannelHandler', { nowValue: 'i32', list: 'SharePlatformRewardNet[]' }],
    GC_SHARE_PLATFORM_GROUP_QUERY: [
      2005,
      'ChannelHandler',
      { rewards: 'ItemData[]', maxCnt: 'i32', nowCnt: 'i32', leftTime: 'i32', state: 'i32' },
    ],
    GC_SHARE_PLATFORM_FIRST_QUERY: [2006, 'ChannelHandler', { state: 'i32', rewards: 'ItemData[]' }],
    GC_SHARE_PLATFORM_FIRST_TIP: [2007, 'ChannelHandler', { rewards: 'ItemData[]' }],
    GC_ABS_SHARE_PLATFORM_BOARD_QUERY: [
      2008,
      'AbsActHandler',
      { leftTime: 'i32', list: 'SharePlatformBoardNet[]', myData: 'SharePlatformBoardNet' },
    ],
    GC_ABS_SHARE_PLATFORM_BOARD_REWARD: [2009, 'AbsActHandler', { list: 'SharePlatformBoardReward[]' }],
    GC_ABS_SHARE_PLATFORM_REWARDS_QUERY: [2010, 'AbsActHandler', { nowValue: 'i32', list: 'SharePlatformRewardNet[]' }],
    GC_ABS_SHARE_PLATFORM_GROUP_QUERY: [
      2011,
      'AbsActHandler',
      { rewards: 'ItemData[]', maxCnt: 'i32', nowCnt: 'i32', leftTime: 'i32', state: 'i32' },
    ],
    GC_ABS_SHARE_PLATFORM_FIRST_TIP: [2012, 'AbsActHandler', { rewards: 'ItemData[]' }],
    GC_BIND_PHONE_QUERY: [2013, 'PresentHandler', { isGet: 'i32', items: 'ItemData[]' }],
    GC_CASSOVINE_BIND_PHONE_QUERY: [2014, 'PresentHandler', { isGet: 'i32', items: 'ItemData[]' }],
    GC_CASSOVINE_GUUANZHU_QUERY: [2015, 'PresentHandler', { isGet: 'i32', items: 'ItemData[]' }],
    GC_CASSOVINE_VIPQQ_QUERY: [2016, 'PresentHandler', { needCharge: 'i32', nowCharge: 'i32' }],
    // ewmIcon: code to scan
    GC_DNH_GONGZHONGHAO_QUERY: [
      2017,
      'PresentHandler',
      { items: 'ItemData[]', tip1: 'string', link1: 'string', tip2: 'string', link2: 'string', qq: 'string', ewmIcon: 'string' },
    ],
    GC_ZV_GONGZHONGHAO_QUERY: [2018, 'PresentHandler', { items: 'ItemData[]', status: 'i32' }],
    GC_ZV_VIPQQ_QUERY: [2019, 'PresentHandler', { needCharge: 'i32', nowCharge: 'i32', iconPath: 'string', weixin: 'string' }],
    GC_SUPER_VIP: [2020, 'PresentHandler', { code: 'string' }],
    GC_CDK: [2021, 'PresentHandler', {}],
    GC_ADD_DESKTOP_QUERY: [2022, 'AbsActHandler', { absActID: 'i32', data: 'AddDesktopNet' }],
    GC_METASTASIS_PF_QUERY: [2023, 'AbsActHandler', { absActID: 'i32', ad: 'i32', panelID: 'i32', reward: 'ItemData[]' }],
    GC_WEIDUAN_DOWNLOAD_REWARD_QUERY: [2024, 'PresentHandler', { reward: 'ItemData[]' }],
    GC_WEIDUAN_DOWNLOAD_REWARD_GET: [2025, 'PresentHandler', { ret: 'i32' }],
    GC_WEIDUAN_DOWNLOAD_REWARD_LOGIN: [2026, 'PresentHandler', { ret: 'i32' }],
    // status: 0 a tip, 1 claimable, 2 claimed
    GC_ABS_TRANSFER_QUERY: [
      2027,
      'AbsActHandler',
      { list: [{ status: 'i32', items: 'ItemData[]' }], charge: 'ItemData[]', desc: 'string', weixin: 'string' },
    ],
  },
});
