import type { ServerFields } from '../src/generated/net/fields';
import type { Partly } from './session';
import { buffs, type Skill } from './world';

type Look = Partly<ServerFields['GC_COMBAT_BEGIN']['skillList'][number]>;

export const PET_SKILL = 90;
/** Divine weapons tell their skill under this number and their own. */
export const WEAPON_SKILL = 5000;

export interface DivineWeapon {
  id: number;
  /** What is told when its bearer uses his skill. */
  skill: string;
  name: string;
  body: number;
  head: number;
  rare: number;
}

/** Ways to reach the enemy: by foot, with what flies, or from where one stands. */
const STAND = 12;
const RUN = 1;
const MIDDLE = 6;
const OVER = 7;
const ARROWS = 4;
const ARROW = 8;
const PHANTOM = 10;
const VANISH = 11;
const BEAM = 13;
const BACK_AND_FORTH = 15;
const DART = 17;

/** Sounds. */
const CUT = 1;
const BLOW = 2;
const BOW = 3;
const FLAMES = 4;
const FROST = 5;
const STORM = 6;
const BLESSING = 7;
const LANDSLIDE = 8;
const ROAR = 9;

/** The camera waits until the hero has been shown, comes near, and is back before he is. */
const closeUp = '0,1,1300;2,1.3,1000,250;1,1,300,300';
/** Both the archer and his targets stay in view. */
const onEnemies = '0,1,1200;-45,1.12,1200,300,-80;1,1,300,300';

/** The plain strikes of the troop types. */
const strikes: Look[] = [
  { fireType: ARROW, flyEffect: 'gong_fly', hitEffect: 'jian_hit', fireSound: BOW, hitSound: [BLOW] },
  { fireType: RUN, hitEffect: 'qiang_hit', quake: '7,0,160', hitSound: [CUT], hitBack: 1 },
  { fireType: RUN, hitEffect: 'dao_hit', quake: '6,4,160', hitSound: [CUT], hitBack: 1 },
  { fireType: RUN, hitEffect: 'dun_hit', quake: '0,9,200', hitSound: [BLOW], hitBack: 1 },
].map((look, i) => ({ skillID: i + 1, attackAction: 'attack1', ...look }));

/** How skills look, by their number. */
const looks: Record<number, Look> = {
  101: { fireType: MIDDLE, attackEffect: 'hengsao', hitEffect: 'dao_hit', quake: '10,4,300', hitSound: [CUT, CUT], hitBack: 1 },
  102: {
    fireType: RUN,
    attackEffect: 'tuzhen',
    hitEffect: 'qiang_hit;baozha_hit',
    screenCam: closeUp,
    hitSound: [CUT, BLOW],
    hitBack: 1,
  },
  103: { fireType: STAND, hitEffect: 'zhiliao', unifyCast: 1, fireSound: BLESSING },
  104: {
    fireType: STAND,
    hitEffect: 'jian_hit',
    largeEffect: 'jianyu_large,3',
    screenCam: onEnemies,
    fireSound: BOW,
    hitSound: [BOW, BOW, BOW],
  },
  105: { fireType: STAND, hitEffect: 'huo_hit', largeEffect: 'huo_large,3', quake: '8,4,500', fireSound: FLAMES },
  106: { fireType: ARROW, flyEffect: 'bing_fly', hitEffect: 'bing_hit', screenCam: closeUp, hitSound: [FROST] },
  107: { fireType: DART, flyEffect: 'chuanyun_fly', hitEffect: 'jian_hit', fireSound: BOW, hitSound: [BLOW], hitBack: 1 },
  108: {
    fireType: OVER,
    attackAction: 'skill2',
    screenMask: '0,70,1500',
    hitEffect: 'dun_hit;baozha_hit',
    largeEffect: 'liedi_large,3',
    quake: '0,16,500',
    fireSound: LANDSLIDE,
  },
  109: { fireType: STAND, hitEffect: 'duwu', unifyCast: 1, fireSound: STORM },
  110: {
    fireType: RUN,
    attackEffect: 'pishan',
    hitEffect: 'dao_hit;baozha_hit',
    screenCam: closeUp,
    // After the first blow has been sent off: what begins in slow motion ends late.
    bullet: '480,120,0.4',
    quake: '0,14,300',
    hitSound: [BLOW, LANDSLIDE],
  },
  111: {
    fireType: ARROWS,
    flyEffect: 'lianzhu_fly',
    hitEffect: 'jian_hit',
    screenCam: closeUp,
    fireSound: BOW,
    hitSound: [BLOW, BLOW, BLOW],
  },
  112: { fireType: BEAM, flyEffect: 'guang_fly', hitEffect: 'baozha_hit', splashScreen: '150,250', hitSound: [STORM] },
  113: { fireType: STAND, hitEffect: 'luohua', largeEffect: 'hua_large,3', unifyCast: 1, fireSound: BLESSING, hitSound: [CUT] },
  114: { fireType: PHANTOM, hitEffect: 'huanying_hit', hitSound: [CUT, CUT] },
  115: {
    fireType: STAND,
    attackPart: '500,800',
    hitEffect: 'baozha_hit;lei_hit',
    largeEffect: 'long_large,3',
    quake: '12,6,400',
    fireSound: ROAR,
  },
  116: { fireType: BACK_AND_FORTH, flyEffect: 'huo_fly', hitEffect: 'huo_hit', hitSound: [FLAMES] },
  117: { fireType: VANISH, hitEffect: 'lei_hit', largeEffect: 'lei_large,3', quake: '8,8,600', fireSound: STORM },
  118: { fireType: MIDDLE, hitEffect: 'lieshi_hit', quake: '0,12,400', hitSound: [LANDSLIDE] },
  119: { fireType: ARROW, flyEffect: 'ling_fly', hitEffect: 'bagua_hit', screenCam: closeUp, unifyCast: 1, hitSound: [STORM] },
  120: { fireType: STAND, hitEffect: 'zhiliao', largeEffect: 'yuehua_large,4', fireSound: BLESSING },
};

const pet: Look = {
  skillID: PET_SKILL,
  fireType: STAND,
  attackAction: 'attack1',
  attackTime: 3200,
  screenMask: '0,70,3000',
  attackEffect: 'shenshou_lei,shenshou_po,shenshou_zhen',
  hitEffect: 'baozha_hit',
  quake: '10,10,500',
  fireSound: ROAR,
  hitSound: [LANDSLIDE],
};

/** How everything looks that happens in a battle with these skills and divine weapons. */
export const skillConfs = (skills: readonly Skill[], weapons: readonly DivineWeapon[]): Look[] => [
  ...strikes,
  ...[...new Set(skills)].map(({ id, name }) => ({ skillID: id, name, attackAction: 'skill1', ...looks[id] })),
  ...weapons.map(({ id, skill }) => ({ skillID: WEAPON_SKILL + id, contentType: 3, content: skill })),
  pet,
];

export const bufferConfs = buffs.map(({ id, effect }) => ({
  bufferID: id,
  icon: String(id),
  keepEffect: effect === 'revive' ? 'fuhuo' : effect,
  ...(effect === 'revive' && { cmd: effect, dieEffect: 'zhiliao' }),
}));
