import { schema } from './format';

export default schema({
  records: {
    // Entries of the main screen and of the event containers
    YunYingIconNet: {
      id: 'i16',
      icon: 'i32',
      red: 'i8',
      leftTime: 'i32', // 0 or less no countdown
      sortID: 'i16', // higher first
      panelID: 'i16',
      pos: 'i8', // 3 not shown
      name: 'string',
      args: 'i32[]',
    },
    // An event of a group, one tab
    YunYingFuncNet: {
      id: 'i32',
      icon: 'i32', // picture
      red: 'i8',
      panelID: 'i16',
      effect: 'i32', // looping effect
      leftTime: 'i32',
      endTime: 'i32',
      startTime: 'i32',
      param: 'i32',
      name: 'string',
      groupId: 'i32',
      isBuy: 'i8', // above 0 shows a bought mark
    },
    AbsActMsg: {
      id: 'i32',
      actType: 'i16',
      actLeftTime: 'i32',
      actName: 'string',
      order: 'i16',
      absType: 'i8',
      panelID: 'i16',
      ad: 'i32', // picture
      effect: 'i32',
      isRed: 'i8',
    },
  },
  client: {
    // Entries of the main screen and of the event containers
    CG_YUNYING_GROUP_LIST: [2445, { panelID: 'i32' }],
    CG_YUNYING_UPDATE: [2446, { id: 'i32' }],
    CG_ABS_ACT_DETAIL_QUERY: [2107, { absActID: 'i32' }],
    CG_ABS_ACT_GET: [159, { id: 'i32', index: 'i32', subIndex: 'i32', cnt: 'i32' }], // claims or buys in nearly every event
  },
  server: {
    GC_YUNYING_LIST: [10801, 'YunyingHandler', { list: 'YunYingIconNet[]' }],
    GC_YUNYING_UPDATE: [10802, 'YunyingHandler', { data: 'YunYingIconNet' }],
    GC_YUNYING_DEL: [10803, 'YunyingHandler', { id: 'i32' }],
    GC_YUNYING_GROUP_LIST: [10804, 'YunyingHandler', { yyID: 'i32', panelID: 'i32', list: 'YunYingFuncNet[]' }],
    GC_YUNYING_GROUP_UPDATE: [10805, 'YunyingHandler', { panelID: 'i32', data: 'YunYingFuncNet' }],
    GC_ABS_ACT_QUERY: [10806, 'AbsActHandler', { panelID: 'i32', absActMsg: 'AbsActMsg[]' }],
    GC_ABS_ACT_GET: [10807, 'AbsActHandler', { item: 'ItemData[]', id: 'i32', index: 'i32', cnt: 'i32' }], // id: event
  },
});
