import { schema } from './format';

export default schema({
  records: {
    HeroSimple: {
      uuid: 'string',
      id: 'i32',
      fatherID: 'i32', // shared by every copy and form of one general
      index: 'i16', // number in the owner's hero bag
      icon: 'i32',
      lv: 'i16',
      rating: 'i8', // grade
      camp: 'i8',
      job: 'i8',
      isPhy: 'i8', // 0 magic, else physical attack
      zhandouli: 'f64', // power
      star: 'i8',
      quality: 'i8',
      isget: 'i8', // 1 owned (handbook)
      isLock: 'i8',
      hp: 'i32', // where health lasts between fights
      hpMax: 'i32',
      up: 'i8',
      gl: 'i8',
      body: 'string',
      voice: 'i32',
      cnt: 'i32',
      weightLv: 'i8', // tier mark
      name: 'string',
      rank: 'i8',
      isGongMing: 'i8', // 1 a resonance copy
      maxQuality: 'i8',
      bigPic: 'i8', // 1 has a full-length picture
      isPuppet: 'i8', // 1 left out of line-ups
      buildID: 'i32', // building the hero works in
      buildName: 'string',
      product: 'BusinessAttr[]', // production bonuses
      isHot: 'i8',
    },
    // The fixed traits of a hero
    HeroStatic: {
      id: 'i32',
      name: 'string',
      body: 'string',
      job: 'i8', // profession
      isPhy: 'i8', // 0 magic, else physical attack
      maxQuality: 'i8',
      normalAtkID: 'i32',
      army: 'i8', // troop type
      weightLv: 'i8', // tier mark, 0 follows the stars
      skin: 'i8', // not 0 has skins
      isPuppet: 'i8',
    },
    // What changes as the hero grows
    HeroDynamic: {
      id: 'i32',
      lv: 'i16',
      head: 'i32',
      maxLv: 'i16', // level cap of the grade
      zhandouli: 'f64',
      quality: 'i8',
      upLv: 'i16', // levels of one step
      upLvJinbi: 'f64', // its cost in gold
      upLvE: 'i16', // levels of the ten-level step
      upLvEJinbi: 'f64', // its cost in gold
      lianbaoLv: 'i8', // refining level
      soulAttr: 'SoulAttrNet[]', // soul bonus of the artifact
      attrs: 'Attr[]',
      wsAttrs: 'Attr[]', // second list of the attribute dialog
      skin: 'HeroSkin[]',
      rank: 'i8', // place on the server
      isGongMing: 'i8',
      skillID: 'SkillNet', // main skill
      beSkill: 'SkillNet[]', // passive skills
      poliSkill: 'SkillNet[]', // internal-affairs skills
      zhuHunRed: 'i8', // red dot of soul forging
    },
    SkillNet: {
      id: 'i32',
      icon: 'string', // a number as text
      name: 'string',
      type: 'i8',
      desc: 'string',
      need: 'i8', // quality that unlocks it
      needStar: 'i8', // stars that activate it
      lv: 'i32',
    },
    HeroSkin: {
      name: 'string',
      body: 'i32',
      normalAtkID: 'i32',
      skillID: 'SkillNet',
      beSkill: 'SkillNet[]', // passive skills
    },
    SoulAttrNet: {
      attr: 'Attr[]', // bonus of tier 1
      skill: 'SkillNet', // skill of tier 2
      isActvie1: 'i8', // tier 1 works
      isActvie2: 'i8', // tier 2 works
      actNeed1: 'string', // triangle, square and circle gems, one digit each
      actNeed2: 'string', // the same for tier 2
    },
    // Heroes to give for a star
    UpStarCond: {
      type: 'i8',
      id: 'i32', // 0 any hero
      name: 'string',
      icon: 'i32',
      camp: 'i8', // 0 any
      star: 'i8',
      cnt: 'i8',
    },
    UpStarStatu: { id: 'i32', status: 'i32' },
    // A hero as others see it
    HeroShareData: {
      heroSimple: 'HeroSimple',
      heroStatic: 'HeroStatic',
      heroDynamic: 'HeroDynamic',
      equips: 'ItemData[]',
      fuWens: 'FuwenMsg[]', // runes
      skill: 'SkillNet[]',
      strengthenLvs: 'i16[]', // of the equipment in the same place
      zhanfas: 'ZhanfaGridNet[]', // tactics
    },
    FuwenMsg: { pos: 'i8', fuwen: 'ItemData' }, // A rune in its slot
    MonsterSimpleData: { id: 'i32', icon: 'i32', lv: 'i16', camp: 'i8', star: 'i8' },
    HeroInfo: { id: 'i32', icon: 'i32', lv: 'i32', camp: 'i8', star: 'i8' },
    // A hero and its owner
    HeroManito: { heroInfo: 'HeroInfo', player: 'RoleBase', heroIndex: 'i32', svrName: 'string', zhandouli: 'i32' },
    // The next quality step
    HeroUpgadeData: {
      id: 'i32',
      maxLv: 'i16',
      zhandouli: 'f64',
      attr: 'Attr[]',
      needJinbi: 'f64', // gold needed
      needItemCnt: 'i32', // of the upgrade item
    },

    // Making a hero from others (HECHENG), retiring (FENJIE), rebirth and reset
    HECHENG_DATA: {
      heroSimple: 'HeroSimple',
      conditionList: [{ id: 'i32', name: 'string', icon: 'i32', camp: 'i32', star: 'i32', cnt: 'i32' }],
    },

    // Skins
    SkinNet: {
      id: 'i32',
      heroName: 'string',
      name: 'string',
      desc: 'string',
      head: 'i32',
      body: 'i32',
      icon: 'i32',
      camp: 'i32',
      order: 'i32',
      type: 'i8',
      upID: 'i32', // skin after the upgrade
      attrs: 'Attr[]',
      fenjie: 'ItemData[]', // what breaking it down gives
      upAddExp: 'i32',
      upNeedExp: 'i32',
      ronghe: 'i8', // can be fused
      quality: 'i8',
    },
    SkinBagNet: { data: 'SkinNet', ind: 'i32', isOn: 'i32' }, // ind: number in the skin bag
  },
  client: {
    CG_HERO_BAG_STATIC: [2285, { id: 'i32' }],
    CG_HERO_BAG_DYNAMIC: [224, { id: 'i32', index: 'i16' }],
    CG_HERO_BAG_LOCK: [225, { type: 'i8', heroID: 'i32', heroIndex: 'i32' }],
    CG_HERO_BAG_DOTS: [2284, {}],
    CG_HERO_LEVEL_UP: [241, { id: 'i32', index: 'i16', op: 'i8' }], // op: 1 one level, 2 ten
    CG_HERO_UPGRADE_QUERY: [247, { id: 'i32', index: 'i16' }],
    CG_HERO_UPGRADE_DO: [246, { id: 'i32', index: 'i16' }],
    CG_HERO_SKILL_DETAIL: [1896, { id: 'i32', petID: 'i32' }],
    CG_HERO_SHARE_DATA: [244, { type: 'i8', uuid: 'string', heroIndex: 'i32' }], // type: combat type
    CG_HERO_DETAIL_MSG_QUERY: [232, { heroID: 'i32', heroIndex: 'i32', uuid: 'string', type: 'i8' }],
    CG_HERO_STRATEGY_QUERY: [245, { heroID: 'i32' }],

    // Stars (JUEXING)
    CG_HERO_JUEXING_QUERY: [240, { id: 'i32', index: 'i16' }],
    // The lists name the heroes given
    CG_HERO_JUEXING_DO: [239, { id: 'i32', index: 'i16', inputIDList: 'i32[]', inputIndexList: 'i16[]' }],
    CG_HERO_JUEXING_ONEKEY: [1479, {}],
    CG_HERO_JUEXING_ONEKEY_QUERY: [1480, {}],

    // Making a hero from others (HECHENG), retiring (FENJIE), rebirth and reset
    CG_HECHENG_QUERY: [2279, { camp: 'i32' }],
    CG_FENJIE: [158, { type: 'i8', heroIDList: 'i32[]', heroIndexList: 'i32[]' }], // type: 1 previews, 2 retires
    CG_HERO_REBORN_QUERY: [231, { heroID: 'i32', heroIndex: 'i32' }],
    CG_HERO_REBORN: [230, { heroID: 'i32', heroIndex: 'i32' }],
    CG_HERO_RESET_QUERY: [2290, { heroID: 'i32', heroIndex: 'i32' }],
    CG_HERO_RESET: [637, { heroID: 'i32', heroIndex: 'i32' }],

    // Skins
    CG_SKIN_BAG: [2361, {}],
    CG_SKIN_BOOK: [2362, {}],
    CG_SKIN_HERO: [2363, { heroID: 'i32' }],
    CG_SKIN_ON: [428, { skinInd: 'i32', heroInd: 'i32' }], // skinInd: 0 takes the skin off
    CG_SKIN_UP: [433, { ind: 'i32', list: 'i32[]' }],
    CG_SKIN_RONGHE: [429, { list: 'i32[]' }],
    CG_SKIN_SUIPIAN: [431, { id: 'i32', cnt: 'i32' }],
    CG_SKIN_SUIPIAN_PREVIEW: [432, { id: 'i32' }],
  },
  server: {
    GC_HERO_BAG_LIST: [4001, 'HeroHandler', { list: 'HeroSimple[]', isFirst: 'i32' }], // isFirst: 1 starts the whole bag anew
    GC_HERO_BAG_ADD: [4002, 'HeroHandler', { data: 'HeroSimple' }],
    GC_HERO_BAG_DELETE: [4003, 'HeroHandler', { index: 'i32' }],
    GC_HERO_BAG_DOTS: [4004, 'HeroHandler', { list: [{ bagIndex: 'i32', isDot: 'i32' }] }],
    GC_HERO_BAG_LOCK: [4005, 'HeroHandler', { type: 'i32', heroID: 'i32', heroIndex: 'i32' }],
    GC_HERO_BAG_STATIC: [4006, 'HeroHandler', { data: 'HeroStatic', dynamicData: 'HeroDynamic' }],
    GC_HERO_BAG_DYNAMIC: [4007, 'HeroHandler', { index: 'i32', data: 'HeroDynamic' }],
    GC_HERO_BAG_DYNAMIC_CHANGE: [4008, 'HeroHandler', {}],
    GC_HERO_LEVEL_UP: [4009, 'HeroHandler', { id: 'i32', index: 'i32' }],
    GC_HERO_UPGRADE_QUERY: [4010, 'HeroHandler', { id: 'i32', index: 'i32', data: 'HeroUpgadeData' }],
    GC_HERO_UPGRADE_DO: [4011, 'HeroHandler', { id: 'i32', index: 'i32' }],
    GC_HERO_SKILL_DETAIL: [4012, 'HeroHandler', { isEnd: 'i32', list: 'SkillNet[]' }],
    GC_HERO_SHARE_DATA: [
      4013,
      'HeroHandler',
      {
        heroSimple: 'HeroSimple',
        heroStatic: 'HeroStatic',
        heroDynamic: 'HeroDynamic',
        skillData: 'SkillNet[]',
        equipData: 'ItemData[]',
        strengthenLvs: 'i16[]',
        fuWens: 'FuwenMsg[]',
      },
    ],
    GC_HERO_JUEXING_QUERY: [
      4014,
      'HeroHandler',
      {
        id: 'i32',
        index: 'i16',
        nextStar: 'i8',
        maxLv: 'i16',
        skill: 'SkillNet[]',
        skillStatus: 'UpStarStatu[]',
        list: 'UpStarCond[]',
        canUp: 'i8',
        itemList: 'ItemData[]',
        oldHpRate: 'i32',
        oldAtkRate: 'i32',
        newHpRate: 'i32',
        newAtkRate: 'i32',
        oldHpValue: 'i32',
        oldAtkValue: 'i32',
        newHpValue: 'i32',
        newAtkValue: 'i32',
      },
    ],
    GC_HERO_JUEXING_QUERY_MAX: [4015, 'HeroHandler', { id: 'i32', index: 'i32', skill: 'SkillNet[]' }],
    GC_HERO_JUEXING_DO: [
      4016,
      'HeroHandler',
      {
        id: 'i32',
        index: 'i32',
        dataOld: 'HeroDynamic',
        dataNew: 'HeroDynamic',
        oldSimple: 'HeroSimple',
        newSimple: 'HeroSimple',
        skill: 'SkillNet[]',
        itemList: 'ItemData[]',
      },
    ],
    GC_HERO_JUEXING_ONEKEY: [4017, 'HeroHandler', { isEnd: 'i32', heroList: 'HeroSimple[]', itemList: 'ItemData[]' }],
    // Heroes of 4 stars can rise: the player is to say whether they shall
    GC_HERO_JUEXING_ONEKEY_QUERY: [4038, 'HeroHandler', {}],
    GC_HECHENG_QUERY: [4018, 'HechengHandler', { camp: 'i32', list: 'HECHENG_DATA[]' }],
    GC_HECHENG_REDS: [4019, 'HechengHandler', { reds: 'i32[]', redOnekey: 'i32' }],
    GC_HECHENG_DO: [
      4020,
      'HeroHandler',
      {
        oldHeroSimple: 'HeroSimple',
        newHeroSimple: 'HeroSimple',
        oldHeroDynamic: 'HeroDynamic',
        newHeroDynamic: 'HeroDynamic',
        itemList: 'ItemData[]',
      },
    ],
    GC_FENJIE: [4021, 'HechengHandler', { type: 'i32', itemList: 'ItemData[]' }],
    GC_HERO_REBORN_QUERY: [
      4022,
      'HeroHandler',
      {
        heroID: 'i32',
        heroIndex: 'i32',
        oldSimple: 'HeroSimple',
        newSimple: 'HeroSimple',
        needItem: 'ItemData',
        returnItems: 'ItemData[]',
        returnHeros: 'HeroSimple[]',
      },
    ],
    GC_HERO_REBORN: [
      4023,
      'HeroHandler',
      { heroID: 'i32', heroIndex: 'i32', newSimple: 'HeroSimple', returnItems: 'ItemData[]', returnHeros: 'HeroSimple[]' },
    ],
    // needZuanshi: diamonds needed
    GC_HERO_RESET_QUERY: [
      4024,
      'HeroHandler',
      {
        needZuanshi: 'i32',
        maxCnt: 'i32',
        leftCnt: 'i32',
        leftFreeCnt: 'i32',
        items: 'ItemData[]',
        inOpenSvr: 'i32',
        tips: 'string',
      },
    ],
    GC_HERO_RESET: [4025, 'HeroHandler', { heroID: 'i32', heroIndex: 'i32', items: 'ItemData[]' }],
    GC_SKIN_BAG: [4026, 'SkinHandler', { isEnd: 'i32', list: 'SkinBagNet[]' }],
    GC_SKIN_BOOK: [4027, 'SkinHandler', { isEnd: 'i32', list: 'SkinBagNet[]' }],
    GC_SKIN_HERO: [4028, 'SkinHandler', { list: 'SkinBagNet[]' }],
    GC_SKIN_ON: [4029, 'SkinHandler', { heroInd: 'i32', skinInd: 'i32' }],
    GC_SKIN_UPDATE: [4030, 'SkinHandler', { list: 'SkinBagNet[]' }],
    GC_SKIN_UP_QUERY: [4031, 'SkinHandler', { ind: 'i32', nowData: 'SkinNet', upData: 'SkinNet', nowExp: 'f64', maxExp: 'f64' }],
    GC_SKIN_UP: [4032, 'SkinHandler', { ind: 'i32', nowData: 'SkinNet', upData: 'SkinNet', nowExp: 'f64', maxExp: 'f64' }],
    GC_SKIN_RONGHE: [4033, 'SkinHandler', { out: 'SkinNet' }],
    GC_SKIN_RONGHE_PREVIEW: [4034, 'SkinHandler', { list: 'SkinNet[]' }],
    GC_SKIN_SUIPIAN: [4035, 'SkinHandler', { id: 'i32', out: 'SkinNet' }],
    GC_SKIN_SUIPIAN_PREVIEW: [4036, 'SkinHandler', { id: 'i32', list: 'SkinNet[]' }],
    GC_SKIN_FENJIE: [4037, 'SkinHandler', { ind: 'i32' }],
  },
});
