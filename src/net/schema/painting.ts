/*
 * Declares the wall painting messages: the paintings of one group, the costs and reward of a
 * single painting, and the tasks with their progress. Listing goes by group, the later steps by
 * id, and the answers go to BusinessHandler.
 */
import { schema } from './format';

/**
 * An entry of statusList has no group number, so only its place in the list tells its group.
 * Painting ids are i16 in the records but i32 in the DETAIL request; keep each width as declared.
 */
export default schema({
  records: {
    WallPaintNet: {
      id: 'i16',
      name: 'string',
      desc: 'string',
      lv: 'i16', // position in its group
      group: 'i8',
      status: 'i8', // 1 can be painted
      icon: 'string',
      attr: 'Attr[]',
      busiAttr: 'BusinessAttr[]', // bonuses of the economy
    },
    WallPaintTask: {
      id: 'i16',
      cur: 'f64',
      max: 'f64',
      name: 'string',
      desc: 'string',
      status: 'i8', // not 0 claimable
      lv: 'i16',
      panelID: 'i32',
      item: 'ItemData[]',
    },
  },
  client: {
    CG_BUSINESS_WALLPAINT_QUERY: [618, { group: 'i8' }],
    CG_BUSINESS_WALLPAINT_UP: [624, { id: 'i16' }],
    CG_BUSINESS_WALLPAINT_DETAIL: [2158, { id: 'i32' }],
    CG_BUSINESS_WALLPAINT_TASK_QUERY: [2159, {}],
    CG_BUSINESS_WALLPAINT_TASK_GET: [1919, { id: 'i16' }],
  },
  server: {
    // statusList: state of each group
    GC_BUSINESS_WALLPAINT_QUERY: [
      3601,
      'BusinessHandler',
      { statusList: [{ status: 'i32', lv: 'i32' }], list: 'WallPaintNet[]', taskRed: 'i32' },
    ],
    GC_BUSINESS_WALLPAINT_DETAIL: [3602, 'BusinessHandler', { needItem: 'ItemData[]', reward: 'ItemData[]', needEpoch: 'i32' }],
    GC_BUSINESS_WALLPAINT_TASK_QUERY: [3603, 'BusinessHandler', { isEnd: 'i32', list: 'WallPaintTask[]' }],
  },
});
