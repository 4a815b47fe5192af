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
const [STAND, RUN, MIDDLE, OVER, ARROWS, ARROW, PHANTOM, VANISH, BEAM, BACK_AND_FORTH, DART] = [
  12, 1, 6, 7, 4, 8, 10, 11, 13, 15, 17,
];

/** The plain strikes of the troop types. */
const strikes: Look[] = [
  { fireType: ARROW, flyEffect: 'gong_fly', hitEffect: 'jian_hit' },
  { fireType: RUN, hitEffect: 'qiang_hit' },
  { fireType: RUN, hitEffect: 'dao_hit' },
  { fireType: RUN, hitEffect: 'dun_hit' },
].map((look, i) => ({ skillID: i + 1, attackAction: 'attack1', ...look }));

/** How skills look, by their number. */
const looks: Record<number, Look> = {
  101: { fireType: MIDDLE, hitEffect: 'dao_hit', quake: '10,4,300' },
  102: { fireType: RUN, hitEffect: 'qiang_hit;;baozha_hit', screenCam: '3,1.15,900,300', hitBack: 1 },
  103: { fireType: STAND, hitEffect: 'zhiliao' },
  104: { fireType: ARROWS, flyEffect: 'gong_fly', hitEffect: 'jian_hit' },
  105: { fireType: STAND, hitEffect: 'huo_hit', largeEffect: 'huo_large,3', quake: '8,4,500' },
  106: { fireType: ARROW, flyEffect: 'bing_fly', hitEffect: 'bing_hit' },
  107: { fireType: DART, flyEffect: 'gong_fly', hitEffect: 'jian_hit' },
  108: { fireType: OVER, hitEffect: 'baozha_hit', attackAction: 'skill2', quake: '0,16,500' },
  109: { fireType: STAND, hitEffect: 'duwu', unifyCast: 1 },
  110: { fireType: RUN, hitEffect: 'dao_hit', screenCam: '2,1.25,1200,300', bullet: '200,300,0.4', quake: '0,14,300' },
  111: { fireType: ARROWS, flyEffect: 'gong_fly', hitEffect: 'jian_hit' },
  112: { fireType: BEAM, flyEffect: 'guang_fly', hitEffect: 'jian_hit', splashScreen: '100,600' },
  113: { fireType: STAND, hitEffect: 'luohua', unifyCast: 1 },
  114: { fireType: PHANTOM, hitEffect: 'dao_hit' },
  115: { fireType: OVER, hitEffect: 'lei_hit', quake: '12,6,400' },
  116: { fireType: BACK_AND_FORTH, flyEffect: 'huo_fly', hitEffect: 'huo_hit' },
  117: { fireType: VANISH, hitEffect: 'lei_hit', largeEffect: 'lei_large,3', quake: '8,8,600' },
  118: { fireType: MIDDLE, hitEffect: 'baozha_hit', quake: '0,12,400' },
  119: { fireType: ARROW, flyEffect: 'guang_fly', hitEffect: 'lei_hit', unifyCast: 1 },
  120: { fireType: STAND, hitEffect: 'zhiliao', largeEffect: 'yuehua_large,4' },
};

const pet: Look = {
  ...{ skillID: PET_SKILL, fireType: STAND, attackAction: 'attack1', attackTime: 3200 },
  ...{ attackEffect: 'lei_large,baozha_large,fazhen', hitEffect: 'baozha_hit', quake: '10,10,500' },
};

/** How everything looks that happens in a battle with these skills and divine weapons. */
export const skillConfs = (skills: readonly Skill[], weapons: readonly DivineWeapon[]): Look[] => [
  ...strikes,
  ...[...new Set(skills)].map(({ id, name }) => ({ skillID: id, name, attackAction: 'skill1', ...looks[id] })),
  ...weapons.map(({ id, skill }) => ({ skillID: WEAPON_SKILL + id, contentType: 3, content: skill })),
  pet,
];

export const bufferConfs = buffs.map(({ id, effect }) => ({
  ...{ bufferID: id, icon: String(id), keepEffect: effect === 'revive' ? 'fuhuo' : effect },
  ...(effect === 'revive' && { cmd: effect, dieEffect: 'zhiliao' }),
}));
