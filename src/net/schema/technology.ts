import { schema } from './format';

export default schema({
  records: {
    BusinessTech: {
      id: 'i32',
      needEpoch: 'i8',
      prefixID: 'i32[]', // technologies that must come first
      leftTime: 'i32', // above 0 in research, 0 done, below 0 not started
      needTime: 'i32',
      needProduct: 'ItemData[]',
      isHelp: 'i8', // 1 the guild was asked
      isUnLock: 'i8', // 1 newly unlocked
    },
  },
  client: {
    CG_BUSINESS_TECH_QUERY: [2157, {}],
    CG_BUSINESS_TECH_INFO: [1927, { id: 'i32' }],
    CG_BUSINESS_TECH_UNLOCK: [1929, { id: 'i32' }],
    CG_BUSINESS_TECH_HELP: [483, { id: 'i32' }],
    CG_BUSINESS_TECH_LOWER: [1867, { id: 'i32', num: 'i32' }], // num: speed-up cards
    CG_BUSINESS_TECH_QUICKEN: [1881, { id: 'i32', isFree: 'i8' }],
    CG_BUSINESS_TECH_GET_LOWER_ITEM: [2156, {}],
  },
  server: {
    // lowerNum: speed-up cards to collect; leftTime: until the free cut works again
    GC_BUSINESS_TECH_QUERY: [
      2401,
      'BusinessHandler',
      {
        techList: 'BusinessTech[]',
        epoch: 'i32',
        group: 'i32',
        lowerNum: 'ItemData',
        lowerTime: 'i32',
        isEnd: 'i32',
        leftTime: 'i32',
      },
    ],
    GC_BUSINESS_TECH_INFO: [2402, 'BusinessHandler', { id: 'i32', needProduct: 'ItemData[]' }],
    GC_BUSINESS_TECH_UNLOCK: [2403, 'BusinessHandler', {}],
  },
});
