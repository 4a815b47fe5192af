import { schema } from './format';

export default schema({
  records: {
    // A visitor on the city map
    PatrolNet: {
      id: 'i16', // also its place
      body: 'string',
      name: 'string',
      type: 'i8',
      leftTime: 'i32',
      desc: 'string',
      content: 'string', // lines joined by "@"
      status: 'i8', // 0 talks, 1 task runs, 2 reward ready
      patrolCnt: 'i8',
      param: 'string', // JSON with the times of a running task
    },
    PatrolEvent: {
      id: 'i16', // place on the map
      body: 'string',
      type: 'i8',
      content: 'string',
      desc: 'string',
      item: 'ItemData[]',
    },
    // A confidant met on the way
    PatrolLove: {
      body: 'string',
      content: 'string', // lines joined by "@"
      icon: 'string',
      favor: 'i32', // intimacy gained
      name: 'string',
    },
  },
  client: {
    CG_BUSINESS_PATROL_QUERY: [2154, {}],
    CG_BUSINESS_PATROL_DO: [1913, { cnt: 'i8' }],
    CG_BUSINESS_PATROL_OP: [2153, { id: 'i32', op: 'i32', param: 'string' }], // op: 0 ends the talk, 1 acts, 2 collects
    CG_BUSINESS_PATROL_BILLBOARD_REWARD: [2152, {}],
  },
  server: {
    // tiLi: stamina
    GC_BUSINESS_PATROL_QUERY: [3001, 'BusinessHandler', { tiLi: 'i32', itemID: 'ItemData', refreshTiliTime: 'i32' }],
    GC_BUSINESS_PATROL_DO: [3002, 'BusinessHandler', { event: 'PatrolEvent', loveEvent: 'PatrolLove[]' }],
    GC_BUSINESS_PATROL_REFRESH: [3003, 'BusinessHandler', { isEnd: 'i32', list: 'PatrolNet[]' }],
    GC_BUSINESS_PATROL_UPDATE: [3004, 'BusinessHandler', { data: 'PatrolNet' }],
    // gdItem: sure rewards; hpRate: health left in ten-thousandths
    GC_BUSINESS_PATROL_FIGHT: [
      3005,
      'BusinessHandler',
      {
        id: 'i32',
        name: 'string',
        desc: 'string',
        gdItem: 'ItemData[]',
        list: [{ monster: 'MonsterSimpleData', hpRate: 'i32' }],
      },
    ],
    GC_BUSINESS_PATROL_SHOP: [3006, 'BusinessHandler', { id: 'i32', name: 'string', desc: 'string', gdItem: 'ItemData[]' }],
    GC_BUSINESS_PATROL_GAME: [3007, 'BusinessHandler', { id: 'i32', name: 'string', desc: 'string', type: 'i32' }],
    // A task for heroes of the named camps
    GC_BUSINESS_PATROL_TASK: [3008, 'BusinessHandler', { data: 'BarTaskData', camp: 'i32[]', heroIndex: 'i32[]' }],
    // A reward for each range of ranks
    GC_BUSINESS_PATROL_BILLBOARD_REWARD: [
      3009,
      'BusinessHandler',
      { list: [{ lvStart: 'i32', lvEnd: 'i32', item: 'ItemData[]' }] },
    ],
  },
});
