import { schema } from './format';

export default schema({
  records: {
    // The tower of figures (SHENMOHUANJING)
    TowerGridNet: { gidID: 'i32', body: 'i32', zhandouli: 'f64' }, // gidID: cell; zhandouli: power
    TowerColumnNet: { side: 'i32', nowGridList: 'TowerGridNet[]' },
  },
  client: {
    // The arrow game
    CG_MINI_ARROW_CJ: [1602, { score: 'i32', useTime: 'i32', cishu: 'i8' }], // reports a result; cishu: how many times
    CG_MINI_ARROW_BOX_GET: [1605, { order: 'i8' }],

    // The tower of figures (SHENMOHUANJING)
    CG_SHENMOHUANJING_MAIN: [1545, {}],
    CG_SHENMOHUANJING_QUERY: [1547, { mapID: 'i8' }],
    CG_SHENMOHUANJING_COPY_DO: [1543, { mapID: 'i32' }],
    CG_SHENMOHUANJING_COPY_FIGHT: [1544, { side: 'i32', gidID: 'i32' }],
  },
  server: {
    GC_SHENMOHUANJING_MAIN: [12201, 'BattleHandler', { list: [{ mapID: 'i32' }] }],
    GC_SHENMOHUANJING_QUERY: [12202, 'BattleHandler', { mapID: 'i32', back: 'i32', maxCopy: 'i32', nowCopy: 'i32' }],
    // startZhanLi: the player's power at the start
    GC_SHENMOHUANJING_COPY_DO: [
      12203,
      'BattleHandler',
      { mapID: 'i32', nowCopy: 'i32', layerList: 'TowerColumnNet[]', startZhanLi: 'f64' },
    ],
    GC_SHENMOHUANJING_COPY_FIGHT: [12204, 'BattleHandler', { side: 'i32', gidID: 'i32' }],
    GC_SHENMOHUANJING_COPY_GRID_SHOW: [12205, 'BattleHandler', { side: 'i32', showGrid: 'TowerGridNet' }],
    GC_SHENMOHUANJING_COPY_ISWIN: [12206, 'BattleHandler', { reward: 'ItemData[]' }],
  },
});
