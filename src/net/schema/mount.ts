import { schema } from './format';

export default schema({
  records: {
    MountNet: {
      id: 'i16',
      name: 'string',
      body: 'string',
      icon: 'string',
      rare: 'i8',
      attr: 'Attr[]',
      needStar: 'i8', // shared rank that it takes
      status: 'i8', // 1 owned
      item: 'ItemData[]',
    },
    MountInfo: {
      id: 'i16',
      name: 'string',
      body: 'string',
      icon: 'string',
      rare: 'i8',
      star: 'i16', // rank
      lv: 'i16',
      curAttr: 'Attr[]',
      netxAttr: 'Attr[]', // attributes at the next level
      baseAttr: 'Attr[]',
    },
  },
  client: {
    CG_BUSINESS_MOUNT_QUERY: [2151, {}],
    CG_BUSINESS_MOUNT_UP: [1920, { id: 'i16' }],
    CG_BUSINESS_MOUNT_SET: [1924, { id: 'i16' }], // makes the mount
    CG_BUSINESS_MOUNT_ACTIVE: [1923, { id: 'i16' }], // rides the mount
  },
  server: {
    // star: shared rank; upGradeLv: level that allows the next rank
    GC_BUSINESS_MOUNT_QUERY: [
      3401,
      'BusinessHandler',
      {
        star: 'i32',
        lv: 'i32',
        upGradeLv: 'i32',
        curAttr: 'Attr[]',
        netxAttr: 'Attr[]',
        baseAttr: 'Attr[]',
        upNeed: 'ItemData[]',
        upGradeNeed: 'ItemData[]',
        activeId: 'i32',
        list: 'MountNet[]',
      },
    ],
  },
});
