import { schema } from './format';

export default schema({
  records: {
    // An advisor in a seat or a candidate
    AdvisorNet: {
      id: 'i16',
      body: 'string',
      name: 'string',
      place: 'i8', // seat 1 to 12
      type: 'i8', // 1 economy, else military
      quality: 'i8',
      lv: 'i16',
      suLv: 'i16', // class
      index: 'i8', // position among the candidates
      list: 'AdvisorAttrNet[]',
      zhandouli: 'i32', // change of prestige if seated
      speed: 'f64', // change of output or strength if seated
    },
    AdvisorAttrNet: { attr: 'Attr', item: 'ItemData[]', hero: 'HeroSimple[]', outputId: 'i32' },
    AdvisorDetailNet: {
      getRes: 'f64', // talent gathered
      expMax: 'f64',
      exp: 'f64',
      lv: 'i16',
      sulv: 'i16', // learning level
      canUp: 'i8',
      juxAdd: 'i32', // talent bonus on items
      juxCalcAdd: 'i32', // technology bonus on items
      noSend: 'i8', // 1 shows a new bond at once
      bihuaAdd: 'i32', // painting bonus on items
    },
    AdvisorListNet: { isFirst: 'i32', list: 'AdvisorNet[]', isEnd: 'i32' },
    AdvisorBondNet: { id: 'i32', idList: 'AdvisorBondMemberNet[]' },
    AdvisorBondMemberNet: { id: 'i32', isNew: 'i32', index: 'i32' },
    AdvisorBondStateNet: { id: 'i32', cnt: 'i32' }, // cnt: members held
  },
  client: {
    CG_BUSINESS_ADVISOR_QUERY: [2137, {}],
    CG_BUSINESS_ADVISOR_DO: [1975, { op: 'i8' }], // op: draw tier
    // op: 1 dismiss, 2 appoint and dismiss by itself, 3 appoint
    CG_BUSINESS_ADVISOR_COVER: [1978, { index: 'i16[]', op: 'i8[]' }],
    CG_BUSINESS_ADVISOR_AUTO_QUERY: [2135, {}],
    CG_BUSINESS_ADVISOR_GETRES: [2136, {}],
    CG_BUSINESS_ADVISOR_SU_QUERY: [2139, {}],
    CG_BUSINESS_ADVISOR_SU_LVUP: [2138, {}],
    CG_BUSINESS_ADVISOR_BONDS: [1980, { grade: 'i8' }],
    CG_BUSINESS_ADVISOR_BONDS_DETAIL: [1981, { id: 'i8' }],
    CG_BUSINESS_ADVISOR_BONDS_ACTIVE: [1991, { id: 'i8' }],
  },
  server: {
    // list: the seated; tempList: a part of the candidates
    GC_BUSINESS_ADVISOR_QUERY: [
      2601,
      'BusinessHandler',
      { list: 'AdvisorNet[]', tempList: 'AdvisorListNet', detail: 'AdvisorDetailNet' },
    ],
    GC_BUSINESS_ADVISOR_QUERY_TEMP_LIST: [2602, 'BusinessHandler', { tempList: 'AdvisorNet[]', isStart: 'i32', isEnd: 'i32' }],
    GC_BUSINESS_ADVISOR_COVER: [2603, 'BusinessHandler', { item: 'ItemData' }],
    GC_BUSINESS_ADVISOR_DO_LVUP: [2604, 'BusinessHandler', {}],
    GC_BUSINESS_ADVISOR_AUTO_QUERY: [2605, 'BusinessHandler', { list: [{ id: 'i32' }] }],
    // list: chance of each class now; nextList: at the next level
    GC_BUSINESS_ADVISOR_SU_QUERY: [
      2606,
      'BusinessHandler',
      {
        list: [{ id: 'i32', value: 'i32' }],
        nextList: [{ id: 'i32', value: 'i32' }],
        techNum: 'i32',
        techMaxNum: 'i32',
        suLv: 'i32',
        needItem: 'ItemData',
      },
    ],
    GC_BUSINESS_ADVISOR_SU_LVUP: [2607, 'BusinessHandler', { suLv: 'i32', nextLv: 'i32' }],
    GC_BUSINESS_ADVISOR_BONDS: [
      2608,
      'BusinessHandler',
      { list: 'AdvisorBondStateNet[]', attr: 'Attr[]', gradeList: 'i32[]', buildAttrs: 'Attr[]' },
    ],
    GC_BUSINESS_ADVISOR_BONDS_DETAIL: [2609, 'BusinessHandler', { list: 'i32[]' }],
    GC_BUSINESS_ADVISOR_BONDS_ACTIVE: [2610, 'BusinessHandler', { isEnd: 'i32', bondList: 'AdvisorBondNet[]' }],
  },
});
