import { schema } from './format';

export default schema({
  records: {
    LevelUpData: {
      oldLv: 'i32',
      newLv: 'i32',
      dialog: 'i16',
      dialogName: 'string',
      content: 'string',
      noticeLv: 'i16',
      towerLv: 'i32',
      buildAttr: 'i32', // gathering efficiency before
      attr: 'Attr[]', // attributes before
      nbuildAttr: 'i32', // gathering efficiency after
      nattr: 'Attr[]', // attributes after, in the order of attr
    },

    // Open features

    // A feature's open state
    RoleSystemNet: {
      id: 'i16',
      isOpen: 'i8',
      lv: 'i32', // player level that opens it
      dot: 'i8', // red dot
      openSvrDay: 'i8', // days since the server opened
    },
    // A row of the growth menu
    sysOderList: {
      id: 'i32',
      panelID: 'i16',
      roleSystemID: 'i32', // feature
      titleID: 'i8',
      bg: 'i8',
      desc: 'string',
      lv: 'i16',
      openDay: 'i8',
      isRed: 'i8',
      isOpen: 'i8',
    },
  },
  client: {
    // Login and keep-alive

    // pf: JSON of the host platform
    CG_ASK_LOGIN: [
      2123,
      { account: 'string', timestamp: 'string', authkey: 'string', lang: 'string', region: 'string', ip: 'string', pf: 'string' },
    ],
    CG_HEART_BEAT: [2277, {}],
    CG_HEART_BEAT_M: [2278, {}], // the second connection's only message
    CG_ENTER_CITY_OK: [2220, {}],
    CG_MIDDLE_LOGIN: [342, { account: 'string' }],
    CG_MIDDLE_PLAYING_STATUS: [344, { middleFlag: 'i8' }],
    CG_FMC_STATE: [2222, { state: 'i32' }], // the real-name state that the host page reports
    CG_CLOSE_PAGE: [2196, {}],
    CG_JUMP_ICON: [1490, { panelID: 'i32' }],
    CG_CREATE_LOST_OSS: [122, { step: 'i8' }],

    // Error reports
    CG_CLIENT_ERROR: [2195, { err: 'string' }], // at most 400 characters
    CG_CLIENT_LOAD_ERROR: [154, { err: 'string' }],

    // Open features
    CG_ROLESYSTEM_IS_OPEN: [2345, { id: 'i32' }],
    CG_SYSORDER_LIST_QUERY: [1916, { id: 'i32' }],
    CG_YUNYING_OPEN_LV: [1664, { panelID: 'i16' }],
    CG_WANFA_TUIJIAN_QUERY: [1270, { roleSystemID: 'i32' }],
  },
  server: {
    // The player's own record after the login; identity: short player id; noCharge: not 0 hides purchases; showPriceType: 0
    // money, 1 VIP experience
    GC_ZZ_HUMAN_INFO: [
      1001,
      'SceneHandler',
      {
        roleBase: 'RoleBase',
        identity: 'string',
        bannerID: 'i32',
        unionName: 'string',
        unionIdentity: 'string',
        unionFrame: 'i32',
        vipLv: 'i32',
        debug: 'i32',
        noCharge: 'i32',
        towerLv: 'i32',
        dayNight: 'i32',
        createTimeTS: 'i32',
        projectName: 'string',
        showPriceType: 'i32',
        isNew: 'i32',
        serverOpenTime: 'i32',
        serverOpenDay: 'i32',
      },
    ],
    GC_ENTER_CITY: [1002, 'SceneHandler', {}],
    GC_FIRST_ENTER: [1003, 'SceneHandler', {}],
    GC_LEVEL_UP: [1004, 'SceneHandler', { data: 'LevelUpData' }],
    GC_UPDATE_ENTER: [1005, 'SceneHandler', { monthCard: 'i32', finalCard: 'i32', firstCharge: 'i32' }], // 1: owned
    GC_DISCONNECT: [1006, 'SceneHandler', { code: 'i32', msg: 'string' }],
    GC_HEART_BEAT: [1007, 'SceneHandler', { timeStamp: 'i32' }],
    GC_NOTICE_DADIAN: [1008, 'SceneHandler', { type: 'i32', param: 'i32', param2: 'i32' }],
    // unlock: 1 a feature has just opened
    GC_ROLESYSTEM_QUERY: [
      1009,
      'RoleSystemHandler',
      { list: 'RoleSystemNet[]', role: 'RoleBase[]', unlock: 'i32', openDay: 'i32' },
    ],
    GC_ROLESYSTEM_IS_OPEN: [1010, 'RoleSystemHandler', { id: 'i32', isOpen: 'i32' }],
    GC_ROLEFUNC_QUERY: [1011, 'RoleSystemHandler', { lists: 'i32[]' }], // ids of the closed functions
    GC_SYSORDER_LIST_QUERY: [1012, 'RoleSystemHandler', { list: 'sysOderList[]' }],
    GC_WANFA_TUIJIAN_QUERY: [1013, 'RoleHandler', { list: 'i32[]', lv: 'i32', openday: 'i32' }],
    GC_YUNYING_OPEN_LV: [1014, 'YunyingHandler', { panelID: 'i32', openLv: 'i32' }],
    GC_JUMP_ICON: [1015, 'PresentHandler', { mainPanelID: 'i32', subPanelID: 'i32' }],
    // The guild's red dots
    GC_CLOSE_PAGE: [
      1016,
      'UnionHandler',
      {
        unionWarDot: 'i32',
        ectypeDot: 'i32',
        taskDot: 'i32',
        lingDiDot: 'i32',
        redBagDot: 'i32',
        buildDot: 'i32',
        buildingDot: 'i32',
        helpDot: 'i32',
        groupBuyDot: 'i32',
      },
    ],
  },
});
