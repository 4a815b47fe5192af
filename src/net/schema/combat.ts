import { schema } from './format';

export default schema({
  records: {
    CombatHeroNet: {
      pos: 'i8', // 1 to 6 attack, 7 to 12 defend
      heroID: 'i32',
      icon: 'i32',
      width: 'i16',
      height: 'i16',
      star: 'i16',
      lv: 'i16',
      camp: 'i8',
      job: 'i8',
      name: 'string',
      body: 'string', // figure, and a colour matrix after "|"
      hpMax: 'f64',
      hpNow: 'f64',
      mpNow: 'i32', // energy
      mpMax: 'i32',
      size: 'i32', // in ten-thousandths
      posX: 'i16',
      posY: 'i16',
      isBoss: 'i8',
      shenBing: 'CombatShenBingNet[]',
    },
    CombatPetBeginNet: {
      pos: 'i8', // 13 attacks, 14 defends
      camp: 'i8',
      body: 'i32',
      head: 'i32',
      size: 'i32', // in ten-thousandths
      huanhuaID: 'i32', // pet transformation
      posX: 'i16',
      posY: 'i16',
    },
    // How a skill looks
    CombatSkillConf: {
      skillID: 'i32',
      fireType: 'i16', // how the attacker moves
      readyAction: 'string',
      attackPart: 'string', // hit times in ms
      attackAction: 'string', // figure's action
      readyEffect: 'string',
      attackEffect: 'string', // effect above, effect on the ground
      hitEffect: 'string',
      flyEffect: 'string', // projectile
      flyCoords: 'string',
      quake: 'string', // screen shake
      hitBack: 'i8', // knocks the targets back
      effectTime: 'i16',
      contentType: 'i8', // 3 shows content as a banner
      content: 'string',
      fireVoice: 'i32',
      fireSound: 'i32',
      movieEffect: 'i8',
      flySound: 'i32',
      hitSound: 'i32[]',
      screenMask: 'string', // delay, alpha, duration
      unifyCast: 'i8', // 1 the common casting effect
      largeEffect: 'string',
      splashScreen: 'string', // delay, duration
      screenCam: 'string', // camera steps
      attackTime: 'i32', // ms
      bullet: 'string', // slow motion
      attackActionBJ: 'string', // BJ fields replace theirs on a critical hit
      attackEffectBJ: 'string',
      flyEffectBJ: 'string',
      hitEffectBJ: 'string',
      readyEffectBJ: 'string',
      fireEffect: 'string',
      name: 'string',
      nameAcg: 'i8', // 1 keeps the name hidden
    },
    // A skill of a transformed pet
    CombatSkillSkinConf: {
      skillID: 'i32',
      fireType: 'i16',
      readyAction: 'string',
      attackPart: 'string',
      attackAction: 'string',
      readyEffect: 'string',
      attackEffect: 'string',
      hitEffect: 'string',
      flyEffect: 'string',
      flyCoords: 'string',
      quake: 'string',
      hitBack: 'i8',
      effectTime: 'i16',
      contentType: 'i8',
      content: 'string',
      fireVoice: 'i32',
      fireSound: 'i32',
      movieEffect: 'i8',
      flySound: 'i32',
      hitSound: 'i32[]',
      screenMask: 'string',
      unifyCast: 'i8',
      largeEffect: 'string',
      splashScreen: 'string',
      screenCam: 'string',
      attackTime: 'i32',
      bullet: 'string',
      attackActionBJ: 'string',
      attackEffectBJ: 'string',
      flyEffectBJ: 'string',
      hitEffectBJ: 'string',
      readyEffectBJ: 'string',
      fireEffect: 'string',
      name: 'string',
      nameAcg: 'i8',
      petbody: 'i32', // the pet's figure
    },
    CombatCmdConf: { cmd: 'i8', content: 'string' },
    // How a buff looks
    CombatBufferConf: {
      bufferID: 'i32',
      icon: 'string', // joined by "|"
      keepEffect: 'string',
      hitEffect: 'string',
      validateEffect: 'string',
      dieEffect: 'string',
      cmd: 'string', // special behaviour
      hitSound: 'i32',
      holdOnDie: 'i8',
      effectOffset: 'string',
    },
    CombatShenBingConf: { shenBingID: 'i32', name: 'string', body: 'i32', head: 'i32', rare: 'i16' },
    CombatShenBingNet: { shenBingID: 'i32' },
    CombatFrameNet: { round: 'i8', skillList: 'CombatSkillData[]', bufferList: 'CombatBufferData[]', sayList: 'CombatSayData[]' },
    CombatSkillData: {
      attackPos: 'i8',
      skillID: 'i32',
      mpNow: 'i32',
      hitList: 'CombatHitNet[]',
      extraList: 'CombatHitNet[]',
      petList: 'CombatPetNet[]',
    },
    CombatHitNet: {
      pos: 'i8',
      flag: 'i8', // bits 2 critical, 4 blocked, 8 not shown, 16 and 32 second kinds of both
      cmd: 'i8',
      hpNow: 'f64',
      mpNow: 'i32',
      attrs: 'Attr[]',
    },
    CombatBufferData: { pos: 'i8', list: 'CombatBufferNet[]' },
    CombatBufferNet: {
      op: 'i8', // 1 applied, 2 works, 3 removed
      bufferID: 'i32',
      cnt: 'i16',
      round: 'i16',
      hpNow: 'f64',
      mpNow: 'i32',
      attrs: 'Attr[]',
    },
    CombatSayData: { pos: 'i8', skillID: 'i32' },
    CombatPetNet: { pos: 'i8', mpNow: 'i32' },
    CombatFinishData: {
      ret: 'i8', // 1 won
      type: 'i8',
      self: 'RoleBase',
      target: 'RoleBase',
      items: 'ItemData[]',
      result: 'CombatResultNet[]',
      param: 'string', // depends on the combat type
      isVideo: 'i8', // 1 a replay
      lookType: 'i8', // 0 back to panelIDs, 1 to the chat, 2 to the records
      panelIDs: 'i16[]',
      tip: 'string',
      guidance: 'GuidanceNet[]', // ways to grow stronger
    },
    // What one unit did
    CombatResultNet: {
      pos: 'i8',
      hurt: 'f64',
      hp: 'f64',
      beHurt: 'f64',
      bout: 'i32', // rounds
      isDie: 'i8',
      heroID: 'i32',
      body: 'string',
      name: 'string',
      head: 'i32',
      lv: 'i16',
      camp: 'i8',
      star: 'i8',
    },
    GuidanceNet: { panelID: 'i32', name: 'string', icon: 'string' },
    CombatVideoData: {
      videoUuid: 'string',
      combatTime: 'i32',
      isWin: 'i32',
      type: 'i32',
      atkRoleBase: 'RoleBase',
      defRoleBase: 'RoleBase',
    },
  },
  client: {
    CG_COMBAT_BEGIN: [2197, { param: 'string', combatType: 'i32' }],
    CG_COMBAT_REPEAT: [115, { type: 'i8', param: 'string' }],
    CG_COMBAT_SPEED: [2204, { speed: 'i32' }],
    CG_COMBAT_SET_QUICK: [2203, { combatType: 'i32', isQuick: 'i32' }],

    // Replays
    CG_COMBAT_SAVE_VIDEO: [2202, {}],
    CG_COMBAT_VIDEO_QUERY: [2205, {}],
    CG_COMBAT_LOOK_VIDEO: [2199, { videoUuid: 'string', type: 'i32' }], // type: screen to return to
    CG_COMBAT_DEL_VIDEO: [2198, { videoUuid: 'string' }],
  },
  server: {
    // attrsAtk and attrsDef: line-up bonus of either side
    GC_COMBAT_BEGIN: [
      5601,
      'CombatHandler',
      {
        heros: 'CombatHeroNet[]',
        pets: 'CombatPetBeginNet[]',
        mapID: 'i32',
        skillList: 'CombatSkillConf[]',
        cmdList: 'CombatCmdConf[]',
        bufferList: 'CombatBufferConf[]',
        skinList: 'CombatSkillSkinConf[]',
        speed: 'i8',
        attrsAtk: 'Attr[]',
        attrsDef: 'Attr[]',
        shenBing: 'CombatShenBingConf[]',
      },
    ],
    GC_COMBAT_FRAME: [5602, 'CombatHandler', { isEnd: 'i32', list: 'CombatFrameNet[]' }],
    GC_COMBAT_FINISH: [5603, 'CombatHandler', { data: 'CombatFinishData' }],
    GC_COMBAT_VIDEO_QUERY: [5604, 'CombatHandler', { list: 'CombatVideoData[]' }],
  },
});
