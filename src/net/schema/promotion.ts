import { schema } from './format';

export default schema({
  records: {
    EpochBillBoard: {
      id: 'i32',
      billType: 'i8',
      name: 'string',
      grade: 'string',
      time: 'i32',
      roleBase: 'RoleBase[]', // the first player to arrive, if any
      reward: 'ItemData[]',
      cpReward: 'ItemData[]', // further reward
      status: 'i8', // 0 not reached, 1 claimable, 2 claimed
      leftCnt: 'i8',
    },
    // A requirement of the promotion
    EpochNeedNet: {
      cur: 'f64',
      item: 'ItemData[]',
      status: 'i32', // 0 not met, 1 reward claimable, 2 claimed
    },
  },
  client: {
    CG_BUSINESS_EPOCH_QUERY: [2147, {}],
    CG_BUSINESS_EPOCH_UP: [2149, {}],
    CG_BUSINESS_EPOCH_GET: [1874, { id: 'i8' }], // id: kind of condition
    CG_BUSINESS_EPOCH_SHARE_GET: [2148, {}],
    CG_BUSINESS_EPOCH_GET_DAYREWARD: [2146, {}],
    CG_BUSINESS_EPOCH_BILLBOARD: [2145, {}],
    CG_BUSINESS_EPOCH_BILLBOARD_GET: [1911, { id: 'i8' }],
  },
  server: {
    // From ech to mili: technology, economy, population, territory, army; zone: open width of the city map in thousandths;
    // status: 1 daily reward claimable
    GC_BUSINESS_EPOCH_QUERY: [
      3201,
      'BusinessHandler',
      {
        curEpoch: 'i32',
        curProgress: 'i32',
        ech: 'EpochNeedNet[]',
        eco: 'EpochNeedNet[]',
        pop: 'EpochNeedNet[]',
        terr: 'EpochNeedNet[]',
        mili: 'EpochNeedNet[]',
        zone: 'i32',
        status: 'i32',
        dayReward: 'ItemData[]',
        isDot: 'i32',
        billboardDot: 'i32',
        curGroup: 'i32',
        isCanUpEpoch: 'i32',
      },
    ],
    GC_BUSINESS_EPOCH_BILLBOARD: [3202, 'BusinessHandler', { list: 'EpochBillBoard[]' }],
    GC_BUSINESS_EPOCH_UP: [3203, 'BusinessHandler', { epoch: 'i32', shareReward: 'ItemData[]', reward: 'ItemData[]' }],
  },
});
