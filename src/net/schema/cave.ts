/*
 * Declares the messages of the cave maps: listing and entering a copy, walking its map, and the
 * scripted steps met there. The default export hands one object to schema, with reusable records,
 * client messages as a number and fields, and server messages as a number, a handler name and
 * fields. Server messages embed the records by quoted name, with [] marking a list. Many exchanges
 * are tied together by an id: a server message brings a step with its id, and the client message
 * that finishes or answers that step carries the same field back. Messages about the map itself
 * carry mapID instead.
 */
import { schema } from './format';

/**
 * Record names are plain strings, so renaming CaveObjNet here means changing GC_CAVE_DATAS and
 * GC_CAVE_OBJ_ADD too. Integer widths belong to each message: copyID is i8 in CaveCopyNet and in
 * the requests but i32 in GC_CAVE_COPY_DETAIL, so do not copy a type across. Keep id apart from
 * objID: a GC_CAVE_OBJ_MOVE with id 5 and objID 12 moves object 12, while CG_CAVE_OBJ_MOVE_OK has
 * room only for the id, 5. Choices add a second key, as GC_CAVE_DATI_QUERY lists answers by aid
 * and CG_CAVE_DATI returns id with the chosen aid. Server numbers run from 7601 to 7629 without a
 * gap.
 */
export default schema({
  records: {
    CaveCopyNet: {
      copyID: 'i8',
      name: 'string',
      bg: 'i8',
      state: 'i8', // 0 locked, 1 open, 2 passed, 3 coming
      copyRate: 'i8',
      desc: 'string',
    },
    CaveObjNet: {
      id: 'i32',
      body: 'i32',
      bodyType: 'i8', // 1 picture, 0 figure
      action: 'string',
      col: 'i16',
      row: 'i16',
      way: 'i8', // facing
      objType: 'i8', // 0 blocks its cell
      jiaoBiao: 'i32', // 1 question mark, 2 exclamation mark
    },
    CaveTalkNet: {
      name: 'string',
      bodyType: 'i8', // 1 picture, else figure
      body: 'i32',
      position: 'i8', // 1 left
      content: 'string',
    },
    CaveBufferNet: {
      bufferID: 'i16',
      name: 'string',
      desc: 'string',
      icon: 'i32',
      color: 'i8',
      buffTypeIcon: 'i32', // camp, job or head that condition means
      condition: 'i32', // 1 a camp, 2 a job, 3 one hero, else all
      argName: 'string',
    },
    CaveBoxNet: { nowCnt: 'i32', maxCnt: 'i32' },
  },
  client: {
    CG_CAVE_COPY_LIST: [2178, {}],
    CG_CAVE_COPY_DETAIL: [1007, { copyID: 'i8' }],
    CG_CAVE_COPY_BOX_SHOW: [966, { copyID: 'i8', boxType: 'i8' }],
    CG_CAVE_COPY_ENTER: [1083, { copyID: 'i8' }],
    CG_CAVE_COPY_RESET: [2179, {}],
    CG_CAVE_DATAS: [2180, { mapID: 'i32' }],
    CG_CAVE_ENTER_OK: [2182, { mapID: 'i32' }],
    CG_CAVE_REENTER: [1284, { mapID: 'i32' }],
    CG_CAVE_LEAVE: [1282, { mapID: 'i32' }],
    CG_CAVE_OBJ_TOUCH: [2184, { id: 'i32', col: 'i32', row: 'i32', way: 'i32' }],

    // What the client has finished playing
    CG_CAVE_CAMERA_SET_OK: [2177, { id: 'i32' }],
    CG_CAVE_OBJ_MOVE_OK: [1283, { id: 'i32' }],
    CG_CAVE_EFFECT_PLAY_OK: [1164, { id: 'i32' }],
    CG_CVAE_ACTICON_PLAY_OK: [1288, { id: 'i32' }],
    CG_CAVE_TALK_FINISH: [1287, { id: 'i32' }],

    // Heroes, buffs and choices
    CG_CAVE_HERO_LIST: [1267, { mapID: 'i32' }],
    CG_CAVE_HELP_HERO_CHECK: [1260, { id: 'i32' }],
    CG_CAVE_HELP_HERO_DO: [1266, { id: 'i32', index: 'i16' }],
    CG_CAVE_BATTLE_QUICK: [961, { id: 'i32', isQuick: 'i8' }],
    CG_CAVE_BUFFER_LIST: [962, { mapID: 'i32' }],
    CG_CAVE_BUFFER_SELECT: [964, { id: 'i32', bufferID: 'i16' }],
    CG_CAVE_ITEM_LIST: [1281, { mapID: 'i32' }],
    CG_CAVE_FIND_ITEM_GET: [2183, { id: 'i32' }],
    CG_CAVE_DATI: [2181, { id: 'i32', aid: 'i32' }], // answers a question
    CG_CAVE_SURE_SET: [1286, { id: 'i32', isSure: 'i8' }],
  },
  server: {
    GC_CAVE_COPY_LIST: [7601, 'CaveHandler', { list: 'CaveCopyNet[]', playCopy: 'i32' }],
    GC_CAVE_COPY_DETAIL: [
      7602,
      'CaveHandler',
      { copyID: 'i32', name: 'string', bg: 'i32', copyRate: 'i32', desc: 'string', list: 'CaveBoxNet[]' },
    ],
    GC_CAVE_COPY_INFO: [7603, 'CaveHandler', { copyID: 'i32', mapName: 'string', list: 'CaveBoxNet[]' }],
    GC_CAVE_COPY_BOX_SHOW: [7604, 'CaveHandler', { list: [{ item: 'ItemData', isGet: 'i32' }] }],
    GC_CAVE_COPY_RESET_TIP: [7605, 'CaveHandler', { tip: 'string' }],
    GC_CAVE_ENTER: [7606, 'CaveHandler', { mapID: 'i32' }],
    GC_CAVE_LEAVE: [7607, 'CaveHandler', { mapID: 'i32', panelID: 'i32' }],
    GC_CAVE_FINISH: [7608, 'CaveHandler', {}],
    GC_CAVE_DATAS: [
      7609,
      'CaveHandler',
      {
        mapID: 'i32',
        mapBinID: 'i32',
        mapCol: 'i32',
        mapRow: 'i32',
        bornCol: 'i32',
        bornRow: 'i32',
        bornWay: 'i32',
        objList: 'CaveObjNet[]',
        isFirst: 'i32',
        isLast: 'i32',
      },
    ],
    GC_CAVE_OBJ_ADD: [7610, 'CaveHandler', { data: 'CaveObjNet' }],
    GC_CAVE_OBJ_DEL: [7611, 'CaveHandler', { id: 'i32' }],
    GC_CAVE_OBJ_MOVE: [7612, 'CaveHandler', { id: 'i32', objID: 'i32', moveType: 'i32', col: 'i32', row: 'i32', speed: 'i32' }],
    GC_CAVE_CAMERA_SET: [
      7613,
      'CaveHandler',
      { id: 'i32', type: 'i32', startCol: 'i32', startRow: 'i32', endCol: 'i32', endRow: 'i32', speed: 'i32' },
    ],
    GC_CAVE_ROLE_LOCK: [7614, 'CaveHandler', { isLock: 'i32' }],
    GC_CAVE_EFFECT_PLAY: [
      7615,
      'CaveHandler',
      { id: 'i32', effectID: 'i32', effectType: 'i32', startCol: 'i32', startRow: 'i32', endCol: 'i32', endRow: 'i32' },
    ],
    GC_CVAE_ACTICON_PLAY: [7616, 'CaveHandler', { id: 'i32', objID: 'i32', action: 'string', way: 'i32' }],
    GC_CAVE_TALK_LIST: [7617, 'CaveHandler', { id: 'i32', talkType: 'i32', displayTime: 'i32', list: 'CaveTalkNet[]' }],
    // zhandouli: power; toPos: the line-up must be set first
    GC_CAVE_MONSTER_LIST: [
      7618,
      'CaveHandler',
      {
        id: 'i32',
        list: 'HeroSimple[]',
        zhandouli: 'f64',
        monsterType: 'i32',
        desc: 'string',
        canQuick: 'i32',
        posTip: 'i32',
        toPos: 'i32',
      },
    ],
    GC_CAVE_HERO_LIST: [7619, 'CaveHandler', { heros: 'HeroSimple[]', isFirst: 'i32', isLast: 'i32', helpHeros: 'HeroSimple[]' }],
    GC_CAVE_HELP_HERO_QUERY: [7620, 'CaveHandler', { id: 'i32', heros: 'HeroSimple[]', listID: 'i32[]' }],
    GC_CAVE_HELP_HERO_CHECK: [7621, 'CaveHandler', { data: 'HeroDynamic', staticData: 'HeroStatic' }],
    GC_CAVE_ITEM_GET_LIST: [7622, 'CaveHandler', { list: 'ItemData[]' }],
    GC_CAVE_ITEM_LIST: [7623, 'CaveHandler', { list: 'ItemData[]' }],
    GC_CAVE_BUFFER_LIST: [7624, 'CaveHandler', { list: 'CaveBufferNet[]' }],
    GC_CAVE_BUFFER_SELECT_LIST: [7625, 'CaveHandler', { id: 'i32', list: 'CaveBufferNet[]' }],
    GC_CAVE_BUFFER_SELECT: [7626, 'CaveHandler', { id: 'i32', buffer: 'CaveBufferNet' }],
    GC_CAVE_DATI_QUERY: [
      7627,
      'CaveHandler',
      { id: 'i32', question: 'string', body: 'i32', answers: [{ aid: 'i32', answer: 'string' }] },
    ],
    GC_CAVE_FIND_ITEM_QUERY: [
      7628,
      'CaveHandler',
      { id: 'i32', body: 'i32', content: 'string', need: 'ItemData[]', nowCnt: 'i32[]' },
    ],
    GC_CAVE_SURE_TIP: [7629, 'CaveHandler', { id: 'i32', content: 'string', type: 'i32' }],
  },
});
