/*
 * Declares the records and messages for confidants, their gifts and their tasks, and passes them
 * to schema as one object. The records nest: a LoveTaskNet holds a LoveLy, which in turn holds a
 * list of LoveIcon.
 */
import { schema } from './format';

/**
 * LoveLy and LoveIcon are also named by messages of other schemas, such as GC_CHAT_PLAYER_INFO,
 * GC_BATTLE_QUERY and GC_DRILL_SEC, so changing their fields alters those messages as well. The
 * replies name BusinessHandler, the handler the city messages use.
 */
export default schema({
  records: {
    // A confidant
    LoveLy: {
      id: 'i32',
      name: 'string',
      icon: 'string',
      desc: 'string',
      army: 'i8', // troop kind 1 to 4
      rating: 'i8', // rarity
      status: 'i8', // 1 owned
      lv: 'i16',
      body: 'string',
      loveIcon: 'LoveIcon[]', // tasks
    },
    LoveIcon: { id: 'i32', item: 'ItemData', cur: 'i32', max: 'i32', lv: 'i16' }, // A confidant's task; item: the token shown
    LoveGiftNet: { id: 'i32', item: 'ItemData' },
    LoveTaskNet: { id: 'i32', love: 'LoveLy', desc: 'string', panelID: 'i32' },
  },
  client: {
    CG_BUSINESS_LOVELY_QUERY: [2150, {}],
    CG_BUSINESS_LOVELY_INFO: [1898, { cnt: 'i32', id: 'i32' }],
    CG_BUSINESS_LOVELY_LVUP: [1900, { id: 'i32', itemIndex: 'i8', cnt: 'i32' }], // itemIndex: gift
    CG_BUSINESS_LOVELY_GIVE: [302, {}],
    CG_BUSINESS_LOVELY_GET: [291, { id: 'i32' }], // id: task
  },
  server: {
    GC_BUSINESS_LOVELY_QUERY: [2801, 'BusinessHandler', { list: 'LoveLy[]' }],
    GC_BUSINESS_LOVELY_INFO: [
      2802,
      'BusinessHandler',
      {
        exp: 'f64',
        expMax: 'f64',
        lv: 'i32',
        list: 'LoveGiftNet[]',
        role: 'ItemData',
        desc: 'string',
        getWay: 'string',
        lvMax: 'i32',
      },
    ],
    GC_BUSINESS_LOVELY_GIVE: [2803, 'BusinessHandler', { list: 'LoveTaskNet[]' }],
  },
});
