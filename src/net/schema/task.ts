import { schema } from './format';

export default schema({
  records: {
    MainTaskNet: {
      taskId: 'i32',
      type: 'i32',
      need: 'i32', // how often a repeated step runs in all
      desc: 'string',
      nowCnt: 'i32',
      maxCnt: 'i32',
      state: 'i8', // 1 done
      isConstrain: 'i8', // 1 a forced tutorial
      cusor: 'i32', // 1 begins by pointing at the task
      guideList: 'TaskGuide[]',
      item: 'ItemData',
      skip: 'i8', // 1 ends with its tutorial
    },
    // A tutorial step
    TaskGuide: {
      id: 'i32',
      behavior: 'string', // JSON
      conditions: 'string', // JSON
      content: 'string', // what is said
      sound: 'i32', // voice
      role: 'i32', // speaker
      dialog: 'i32', // side of the bubble
      item: 'ItemData[]',
    },
    // The tutorial of a feature; the smallest time comes first
    GuideTask: { id: 'i32', time: 'i32', guideList: 'TaskGuide[]' },
    GuideStepNet: {
      id: 'i32',
      conditions: 'string',
      behavior: 'string',
      sound: 'i32',
      dialog: 'i8',
      content: 'string',
      handid: 'i32',
      cmd: 'string',
    },

    // Daily and weekly tasks, achievements (CHENGJIU)
    DailyTaskData: {
      sortID: 'i16',
      taskID: 'i32',
      desc: 'string',
      finishCnt: 'i16',
      maxCnt: 'i16',
      itemData: 'ItemData[]',
      isGet: 'i8',
      jump: 'i32', // panel of the go button
    },
    DailyTaskHuoYueBox: { boxID: 'i16', needHuoYue: 'i16', items: 'ItemData[]', isGet: 'i8' }, // needHuoYue: activity points
    ChengjiuNet: {
      groupID: 'i32',
      desc: 'string',
      curCnt: 'i32',
      maxCnt: 'i32',
      canGet: 'i8', // 0 not reached, 1 claimable, 2 claimed
      order: 'i16',
      items: 'ItemData[]',
      link: 'i16', // panel of the go button
    },

    // The bounty board (BARTASK)
    BarTaskData: {
      taskID: 'i16',
      name: 'string',
      star: 'i8',
      leftTime: 'i32', // equal to needTime before the start, 0 once finished
      needTime: 'i32',
      item: 'ItemData[]',
    },
  },
  client: {
    CG_MAINTASK_QUERY: [2326, {}],
    CG_MAINTASK_GET: [2325, {}],
    CG_MAINTASK_FINISH: [2324, {}],
    CG_GUIDETASK_FINISH: [2272, { id: 'i32' }],

    // Daily and weekly tasks, achievements (CHENGJIU)
    CG_DAILYTASK_QUERY: [127, { type: 'i8' }], // type: 1 daily, 2 weekly
    CG_DAILYTASK_GET_REWARD: [126, { type: 'i8', taskID: 'i32' }],
    CG_DAILYTASK_GET_HUOYUEBOX: [855, { type: 'i8', boxID: 'i16' }],
    CG_CHENGJIU_GET: [2194, { groupID: 'i32' }],

    // Rewards for staying online
    CG_ONLINE_REWARD_QUERY: [2328, {}],
    CG_ONLINE_GET_REWARD: [2327, { ID: 'i32' }],

    // The bounty board (BARTASK)
    CG_BARTASK_GET_QUERY: [2126, { taskID: 'i32' }],
    CG_BARTASK_FINISH_TASK: [2125, { taskID: 'i32' }],
    CG_BARTASK_QUERY: [2480, {}],
    CG_BARTASK_START: [2481, { taskID: 'i32', heroIndex: 'i32[]' }],
    CG_BARTASK_REFRESH: [2482, {}],
    CG_BARTASK_SPEED_UP: [2483, { taskID: 'i32' }],
  },
  server: {
    GC_MAINTASK_QUERY: [5401, 'TaskHandler', { task: 'MainTaskNet' }],
    GC_GUIDETASK_LIST: [5420, 'TaskHandler', { list: 'GuideTask[]' }],
    GC_MAINTASK_GO: [5415, 'TaskHandler', { panelID: 'i32' }], // where it is done
    GC_DAILYTASK_QUERY: [
      5402,
      'TaskHandler',
      { type: 'i32', nextRefreshTime: 'i32', list: 'DailyTaskData[]', huoYueBox: 'DailyTaskHuoYueBox[]', nowHuoYue: 'i32' },
    ],
    GC_DAILYTASK_GET_HUOYUEBOX: [5403, 'TaskHandler', { type: 'i32', boxID: 'i32' }],
    GC_CHENGJIU_QUERY: [5404, 'TaskHandler', { list: 'ChengjiuNet[]' }],
    GC_CHENGJIU_UPDATE: [5405, 'TaskHandler', { info: 'ChengjiuNet' }],
    // status: 0 claimed, 1 claimable, 2 locked
    GC_ONLINE_REWARD_DATA: [
      5406,
      'TaskHandler',
      {
        id: 'i32',
        item: 'ItemData',
        allItem: [{ ID: 'i32', item: 'ItemData', status: 'i32' }],
        leftTime: 'i32',
        isAllGet: 'i32',
      },
    ],
    GC_ONLINE_GET_REWARD: [5407, 'TaskHandler', { isAllGet: 'i32' }],
    // nowQingBao: intelligence points; tequan: privilege
    GC_BARTASK_QUERY_BASE: [
      5408,
      'TaskHandler',
      {
        refreshTime: 'i32',
        refresItem: 'ItemData',
        refreshNeed: 'i32',
        qingbaoNeed: 'i32',
        nowQingBao: 'i32',
        qingBaoMax: 'i32',
        freeCnt: 'i32',
        tequan: 'i32',
        tequanSuper: 'i32',
      },
    ],
    GC_BARTASK_QUERY_LIST: [5409, 'TaskHandler', { list: 'BarTaskData[]' }],
    // Heroes that the task asks for
    GC_BARTASK_GET_QUERY: [5410, 'TaskHandler', { star: 'i32', starCnt: 'i32', camp: 'i32[]', job: 'i32[]' }],
    GC_BARTASK_ADD: [5411, 'TaskHandler', { op: 'i32', task: 'BarTaskData' }],
    GC_BARTASK_DEL: [5412, 'TaskHandler', { op: 'i32', taskID: 'i32' }],
    GC_BARTASK_UPDATE: [5413, 'TaskHandler', { op: 'i32', task: 'BarTaskData', nowQingBao: 'i32' }],
    GC_BARTASK_SPEED_UP: [5416, 'TaskHandler', { taskID: 'i32' }],
    GC_BARTASK_LOCK_TASK: [5414, 'TaskHandler', { type: 'i32', taskID: 'i32' }],
  },
});
