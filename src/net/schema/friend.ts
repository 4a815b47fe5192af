/*
 * Defines the messages for friends: the list and its requests, the hearts friends send each other,
 * the boss they find and the blessings they give. Requests mostly name a player by uuid or carry
 * nothing, and all replies go to FriendHandler. Full lists come from replies such as
 * GC_FRIEND_LIST, and smaller messages then change single entries, so the uuid is what ties an
 * update to an entry already held.
 */
import { schema } from './format';

/**
 * FriendNet is part of seven replies, from GC_FRIEND_LIST to GC_FRIEND_UPDATE, so a change to its
 * fields moves the layout of all seven. The field that holds it differs: friends, recommendList,
 * friendList or friend. Messages that remove an entry, such as GC_FRIEND_DEL_NOTIFY, carry the
 * uuid alone. The two heart flags are independent: getStatus 1 with giveStatus 0 is a friend whose
 * heart waits while none was sent back. Damage is an f64 because a hit of 3,000,000,000 would
 * overflow an i32. In wishList each entry is a small record with a uuid, not a bare string.
 */
export default schema({
  records: {
    FriendNet: {
      roleBase: 'RoleBase',
      online: 'i8',
      logoutSecond: 'i32',
      getStatus: 'i8', // 1 a heart waits
      giveStatus: 'i8', // 1 a heart was sent
      isHaveBoss: 'i8',
      request: 'i8', // 1 already asked
    },

    BossHurtNet: { roleBase: 'RoleBase', hurt: 'f64' },
  },
  client: {
    CG_FRIEND_LIST: [2234, {}],
    CG_FRIEND_REQUEST_LIST: [2237, {}],
    CG_FRIEND_RECOMMEND_REFRESH: [2235, {}],
    CG_FRIEND_FIND: [2232, { name: 'string' }],
    CG_FRIEND_ADD: [2223, { uuid: 'string' }],
    CG_FRIEND_REQUEST_ALL: [2236, {}],
    CG_FRIEND_AGREE: [2224, { uuid: 'string' }],
    CG_FRIEND_AGREE_ALL: [2225, {}],
    CG_FRIEND_REFUSE: [176, { uuid: 'string' }],
    CG_FRIEND_REFUSE_ALL: [177, { uuid: 'string' }],
    CG_FRIEND_DEL: [2231, { uuid: 'string' }],
    CG_FRIEND_SENDHEART: [179, { uuid: 'string' }],
    CG_FRIEND_GETHEART: [172, { uuid: 'string' }],
    CG_FRIEND_HEARTONETOUCH: [2233, {}],

    // The boss that friends find
    CG_FRIEND_BOSS_QUERY: [2227, {}],
    CG_FRIEND_BOSS_SEARCH: [2229, {}],
    CG_FRIEND_BOSS_STATUS: [2230, { uuid: 'string' }],
    CG_FRIEND_BOSS_BOARD: [2226, { uuid: 'string' }],
    CG_FRIEND_BOSS_REWARD_QUERY: [2228, {}],

    // Blessings (WISH)
    CG_FRIEND_WISH_QUERY: [2238, {}],
    CG_FRIEND_WISH_DO: [1947, { uuid: 'string', fd: 'i8' }], // fd: 1 an own blessing after an advertisement
  },
  server: {
    GC_FRIEND_LIST: [10401, 'FriendHandler', { friends: 'FriendNet[]' }],
    GC_FRIEND_REQUEST_LIST: [10402, 'FriendHandler', { friends: 'FriendNet[]' }],
    GC_FRIEND_REQUEST_DEL: [10403, 'FriendHandler', { uuid: 'string' }],
    GC_FRIEND_RECOMMEND_LIST: [10404, 'FriendHandler', { recommendList: 'FriendNet[]' }],
    GC_FRIEND_FIND: [10405, 'FriendHandler', { friendList: 'FriendNet[]' }],
    GC_FRIEND_ADD: [10406, 'FriendHandler', { friend: 'FriendNet' }],
    GC_FRIEND_ADD_NOTIFY: [10407, 'FriendHandler', { friend: 'FriendNet' }],
    GC_FRIEND_ADD_OK: [10408, 'FriendHandler', { uuid: 'string' }],
    GC_FRIEND_UPDATE: [10409, 'FriendHandler', { friend: 'FriendNet' }],
    GC_FRIEND_DEL_NOTIFY: [10410, 'FriendHandler', { uuid: 'string' }],
    GC_FRIEND_GET_ALL_HEART: [10411, 'FriendHandler', { num: 'i32' }],
    GC_FRIEND_BOSS_QUERY: [10412, 'FriendHandler', { tili: 'i32', refreshTiliTime: 'i32', searchTime: 'i32' }], // tili: stamina
    GC_FRIEND_SEARCHR_ITEM: [10413, 'FriendHandler', { item: 'ItemData' }],
    GC_FRIEND_BOSS_STATUS: [
      10414,
      'FriendHandler',
      { ownUuid: 'string', reward: 'ItemData[]', bossStaus: 'HeroSimple[]', fightLv: 'i32' },
    ],
    GC_FRIEND_BOSS_BOARD: [10415, 'FriendHandler', { ownUuid: 'string', list: 'BossHurtNet[]' }],
    GC_FRIEND_BOSS_REWARD_QUERY: [
      10416,
      'FriendHandler',
      { giveTime: 'i32', lists: [{ lvMin: 'i32', lvMax: 'i32', itemList: 'ItemData[]' }] },
    ],
    // jifen: points
    GC_FRIEND_BOSS_SWEEP_RES: [10417, 'FriendHandler', { items: 'ItemData[]', tili: 'i32', hurt: 'f64', jifen: 'i32' }],
    GC_FRIEND_WISH_QUERY: [10418, 'FriendHandler', { isEnd: 'i32', list: [{ role: 'RoleBase', ts: 'i32' }] }],
    // wishToCnt: blessings left to give
    GC_FRIEND_WISH_REFRESH: [
      10419,
      'FriendHandler',
      {
        lv: 'i32',
        exp: 'f64',
        expMax: 'f64',
        wish: 'i32',
        wishMax: 'i32',
        wishFdCnt: 'i32',
        wishFdMax: 'i32',
        wishToCnt: 'i32',
        attr: 'BusinessAttr[]',
        wishList: [{ uuid: 'string' }],
        wishAdd: 'i32',
        wishNext: 'i32',
        wishFactor: 'i32',
      },
    ],
  },
});
