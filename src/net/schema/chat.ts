import { schema } from './format';

export default schema({
  records: {
    CHAT_ITEM: {
      msg_type: 'i8', // channel
      vipLv: 'i8',
      msg: 'string',
      sendTime: 'i32',
      isJson: 'i8', // above 0 msg is JSON of that kind
      unionFrame: 'i32',
      label: 'i32',
      roleBase: 'RoleBase',
    },
    // A notice
    PAOMA_ITEM: {
      msg_type: 'i8', // 2 and 4 also scroll by
      msg: 'string',
      isJson: 'i8', // above 0 msg is JSON
      name: 'string',
    },
    ChatPlayInfo: {
      uuid: 'string',
      name: 'string',
      identity: 'string', // short player id
      unionName: 'string',
      bannerID: 'i32',
      zhandouli: 'i32', // power
      defenceList: 'HeroSimple[]',
      moshouBody: 'i32', // pet's figure
      techCnt: 'i16',
      pop: 'i32', // population
      eco: 'f64', // economy
      terr: 'f64', // territory
      battle: 'i32', // campaign stage
      mapName: 'string',
      svrName: 'string',
      isNpc: 'i8', // 0 a real player
    },
  },
  client: {
    CG_CHAT: [2186, { type: 'i32', content: 'string' }],
    CG_CHAT_HERO_SHARE: [97, { msg_type: 'i8', bagIndex: 'i32' }],
    CG_CHAT_COMBAT_SHARE: [2188, { type: 'i32', videoType: 'i32', videoIndex: 'i32' }],
    CG_CHAT_REPORT: [2190, { content: 'string' }], // a comment on a hero
    CG_CHAT_UNION_RECORD_QUEST: [2191, {}],

    // Other players
    CG_CHAT_PLAYER_INFO: [98, { uuid: 'string' }],
    CG_CHAT_MID_PLAYER_INFO: [1495, { type: 'i8', uuid: 'string', svrIndex: 'i32' }], // type: page of the card
    CG_CHAT_BAN: [2187, { uuid: 'string', isBan: 'i32' }],
    CG_CHAT_COMPLAIN_PLAYER: [2189, { uuid: 'string' }],
  },
  server: {
    GC_CHAT: [10001, 'ChatHandler', { item: 'CHAT_ITEM' }],
    GC_CHAT_LIST: [10002, 'ChatHandler', { chatList: 'CHAT_ITEM[]' }],
    GC_CHAT_PAOMA: [10003, 'ChatHandler', { item: 'PAOMA_ITEM' }],
    GC_CHAT_TIPS: [10004, 'ChatHandler', { items: 'PAOMA_ITEM[]' }],
    GC_CHAT_BAN_LIST: [10005, 'ChatHandler', { banList: [{ uuid: 'string' }] }],
    // type: which list is filled
    GC_CHAT_PLAYER_INFO: [
      10006,
      'ChatHandler',
      {
        isEnd: 'i32',
        type: 'i32',
        data: 'ChatPlayInfo[]',
        heroList: 'HeroSimple[]',
        loveList: 'LoveLy[]',
        petList: 'PET_BASE_INFO[]',
        mountList: 'MountInfo[]',
        graden: 'GardenInfo[]',
        isLocal: 'i32',
        adVisor: 'AdvisorNet[]',
      },
    ],
  },
});
