/*
 * Declares the messages of the pet system: owning and activating pets, choosing one for a battle,
 * raising levels and stars, catching, the picture book, souls, transformations and swallowing. An
 * upgrade usually takes two steps: a query brings curAttrs, nextAttrs and the cost, then a second
 * request performs it. The battle choice is keyed by combatType and index together, and its
 * answers carry both back so that a reply can be matched to its slot. PET_BASE_INFO is shared by
 * the pet list, battle choice, preview, catching, book details and swallowing, so a new field
 * there changes all those answers.
 */
import { schema } from './format';

/**
 * redPointFlag is a set of bits, so test each bit and not the whole number: 10 is 8 + 2 and means
 * that both a level and a star can be gained. beSkillsFlag runs in step with beSkills, entry 0 for
 * skill 0, so the two lists must keep the same order and length. PetInfo has the first nine fields
 * of PET_BASE_INFO, without skills, power or attributes. PetTujianAttr wraps one list of
 * attributes, which makes petAttr a list of lists, one for each set level. In CG_PET_STAR_UP a
 * petID of 0 is not a missing pet but a request for all that can rise.
 */
export default schema({
  records: {
    PET_BASE_INFO: {
      petID: 'i32',
      order: 'i16',
      status: 'i8', // 1 active
      name: 'string',
      lv: 'i16',
      star: 'i16',
      body: 'i32',
      head: 'i32',
      rare: 'i8',
      skill: 'SkillNet',
      beSkills: 'SkillNet[]', // passive skills
      beSkillsFlag: 'i8[]', // of each passive skill
      zhandouli: 'i32', // power
      attrs: 'Attr[]',
      activeItem: 'ItemData', // item that activates it
      redPointFlag: 'i32', // bits 2 can level up, 8 can gain a star
      endTime: 'i32',
    },
    // A set of the picture book
    PetTujian: {
      id: 'i8',
      petList: 'PetInfo[]',
      petAttr: 'PetTujianAttr[]', // bonus of each set level
      desc: 'string',
      name: 'string',
    },
    PetInfo: {
      petID: 'i32',
      order: 'i16',
      status: 'i8', // 1 owned
      name: 'string',
      lv: 'i16',
      star: 'i16',
      body: 'i32',
      head: 'i32',
      rare: 'i8',
    },
    PetTujianAttr: { attrs: 'Attr[]' },
    // A transformation
    MoshouPifu: {
      id: 'i32',
      state: 'i8',
      body: 'i32',
      order: 'i32',
      kapai: 'string', // card picture
      attrs: 'Attr[]',
      skill: 'SkillNet',
    },
  },
  client: {
    CG_PET_QUERY: [2337, {}],
    CG_PET_ACTIVE: [2333, { petID: 'i32' }],
    CG_PET_COMBAT_QUERY: [348, { combatType: 'i8', index: 'i8' }],
    CG_PET_COMBAT_SET: [349, { combatType: 'i8', index: 'i8', petID: 'i32' }],
    CG_PET_LV_UP_QUERY: [873, { petID: 'i32' }],
    CG_PET_LV_UP: [2336, { petID: 'i32' }],
    CG_PET_JUEXING_UP: [871, { petID: 'i32' }], // awakens
    CG_PET_STAR_UP_QUERY: [876, { petID: 'i32' }],
    CG_PET_STAR_UP: [2340, { petID: 'i32' }], // petID: 0 every pet that can
    CG_PET_MAX_PREVIEW: [346, { petID: 'i32' }],
    CG_MOSHOU_NEW_MAX_QUERY: [367, { id: 'i32' }],

    // Catching pets
    CG_PET_DROP_QUERY: [2335, { op: 'i32' }],
    CG_PET_DROP: [2334, { op: 'i32' }], // op: 1 once, 2 ten times, 3 free after an advertisement

    // Picture book, souls, transformations
    CG_PET_TUJIAN_QUERY: [2342, {}],
    CG_PET_TUJIAN_INFO: [2341, { id: 'i32' }],
    CG_PET_SOUL_QUERY: [2338, {}],
    CG_PET_SOUL_USE: [2339, {}],
    CG_PET_HUANHUA_ACTIVE: [1000, { huanhuaID: 'i32' }], // huanhuaID: pet transformation
    CG_PET_HUANHUA_SET: [1013, { huanhuaID: 'i32' }],
    CG_PET_SWALLOW_QUERY: [1755, { petID: 'i32' }],
    CG_PET_SWALLOW_ITEM_SELECT: [1754, { petID: 'i32' }],
    CG_PET_SWALLOW_DO: [1753, { petID: 'i32', costItemID: 'string', costItemCnt: 'string' }],
  },
  server: {
    GC_PET_QUERY: [
      9601,
      'PetHandler',
      { list: 'PET_BASE_INFO[]', totalAttrs: 'Attr[]', huanhuaID: 'i32', huanhuaRed: 'i32', soulRed: 'i32', toalCnt: 'i32' },
    ],
    GC_PET_ACTIVE: [9602, 'PetHandler', { petID: 'i32' }],
    GC_PET_COMBAT_QUERY: [
      9603,
      'PetHandler',
      { combatType: 'i32', index: 'i32', nowFightPetID: 'i32', nowHuanhuaID: 'i32', list: 'PET_BASE_INFO[]' },
    ],
    GC_PET_COMBAT_SET: [9604, 'PetHandler', { combatType: 'i32', index: 'i32', petID: 'i32' }],
    GC_PET_LV_UP_QUERY: [
      9605,
      'PetHandler',
      {
        petID: 'i32',
        lv: 'i32',
        status: 'i32',
        curAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        skills: 'SkillNet[]',
        upNeedItems: 'ItemData[]',
      },
    ],
    GC_PET_STAR_UP_QUERY: [
      9606,
      'PetHandler',
      { petID: 'i32', star: 'i32', status: 'i32', curAttrs: 'Attr[]', nextAttrs: 'Attr[]', upNeedItems: 'ItemData[]' },
    ],
    GC_PET_MAX_PREVIEW: [9607, 'PetHandler', { pet: 'PET_BASE_INFO' }],
    // pro: chance
    GC_PET_DROP_QUERY: [
      9608,
      'PetHandler',
      { item: 'ItemData', list: [{ rare: 'i32', pro: 'i32', pet: 'PET_BASE_INFO' }], adCnt: 'i32', adMaxCnt: 'i32' },
    ],
    GC_PET_DROP: [9609, 'PetHandler', { list: 'ItemData[]', petList: 'PET_BASE_INFO[]' }],
    GC_PET_TUJIAN_QUERY: [9610, 'PetHandler', { list: 'PetTujian[]' }],
    GC_PET_TUJIAN_INFO: [9611, 'PetHandler', { pet: 'PET_BASE_INFO[]' }],
    GC_PET_SOUL_QUERY: [
      9612,
      'PetHandler',
      { cur: 'i32', max: 'i32', curAttrs: 'Attr[]', nextAttrs: 'Attr[]', costItem: 'ItemData' },
    ],
    GC_PET_SOUL_USE: [9613, 'PetHandler', {}],
    GC_PET_HUANHUA_QUERY: [9614, 'PetHandler', { list: 'MoshouPifu[]', nowHuanhuaID: 'i32' }],
    GC_PET_HUANHUA_ACTIVE: [9615, 'PetHandler', { actInfo: 'MoshouPifu' }],
    GC_PET_HUANHUA_SET: [9616, 'PetHandler', { nowHuanhuaID: 'i32' }],
    GC_PET_SWALLOW_QUERY: [
      9617,
      'PetHandler',
      {
        petID: 'i32',
        curAttrs: 'Attr[]',
        nextAttrs: 'Attr[]',
        costItem: 'ItemData',
        costRare: 'i32',
        costCnt: 'i32',
        costIcon: 'i32',
        costRed: 'i32',
        nowMaxLv: 'i32',
        nextMaxLv: 'i32',
      },
    ],
    GC_PET_SWALLOW_ITEM_SELECT: [9618, 'PetHandler', { petID: 'i32', petData: 'PET_BASE_INFO[]' }],
  },
});
