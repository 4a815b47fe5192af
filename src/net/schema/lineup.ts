import { schema } from './format';

export default schema({
  records: {
    // A saved line-up
    CombatPosQueryData: {
      op: 'i8', // 1 opens the editor
      combatType: 'i8',
      teamType: 'i8',
      list: 'CombatPosNetList[]',
      moshouBody: 'i32', // pet's figure
      huanhuaID: 'i32', // pet transformation
      isQuick: 'i8', // -1 hides the switch
      isAttack: 'i8', // 0 saves only
      combatName: 'string',
      combatDesc: 'string',
      teamLimit: 'i32[]', // kind of limit, then its values
    },
    CombatPosNetList: { netList: 'CombatPosNet[]' },
    CombatPosNet: {
      pos: 'i8',
      bagIndex: 'i32', // own hero, 0 none
      helpIndex: 'i32', // borrowed hero, 0 none
      zhandouli: 'i32', // power
    },
    CombatPosDefend: { heros: 'CombatPosDefendHero[]', zhandouli: 'f64', moshouBody: 'i32' },
    CombatPosDefendHero: { pos: 'i8', body: 'string', camp: 'i8' },
    FormationBonus: { num: 'i32', attrs: 'Attr[]' }, // num: heroes of one camp
    CampBonus: { camp: 'i32', attrs: 'Attr[]' },
  },
  client: {
    CG_COMBAT_POS_QUERY: [2201, { param: 'string', combatType: 'i32' }],
    // bagIndex: places joined by "|", teams by commas; helpIndex: the same for borrowed heroes
    CG_COMBAT_POS_UPDATE: [113, { combatType: 'i8', bagIndex: 'string', isQuick: 'i8', helpIndex: 'string' }],
    CG_COMBAT_POS_QUERY_INDEX: [1868, { combatType: 'i8' }],
    CG_COMBAT_POS_ATTR_QUERY: [2200, {}],
  },
  server: {
    GC_COMBAT_POS_QUERY: [5801, 'CombatHandler', { data: 'CombatPosQueryData' }],
    GC_COMBAT_POS_DEFEND_QUERY: [5802, 'CombatHandler', { targetInfo: 'CombatPosDefend[]' }],
    GC_COMBAT_POS_DEFEND_2_QUERY: [5803, 'CombatHandler', { list: 'CombatPosDefend[]' }],
    GC_COMBAT_POS_TARGET_QUERY: [5804, 'CombatHandler', { targetInfo: 'CombatPosDefend[]' }],
    GC_COMBAT_POS_QUERY_INDEX: [5805, 'CombatHandler', { bagIndex: 'i32[]', dot: 'i32' }],
    GC_COMBAT_POS_ATTR_QUERY: [
      5806,
      'CombatHandler',
      { basicsAttr: 'FormationBonus[]', expandAttr: 'CampBonus[]', chaosAttr: 'CampBonus[]' },
    ],
    GC_COMBAT_POS_HELP_LIST: [5807, 'CombatHandler', { combatType: 'i32', heros: 'HeroSimple[]', isFirst: 'i32' }],
  },
});
