/*
 * Plays single skills and buffs on a small field of four fighters and checks what remains once
 * simulated time has run. BattleManager.start is replaced by a mock, so a finished skill is seen
 * as one counted call and no further step of a battle follows. Builders make the configuration and
 * the server's data with only the fields that matter to a test. The field is set up before each
 * test and taken down after it, because the managers, the layers and the timer are shared by all
 * of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pass, settle } from '../../../test/harness';
import { Action, Global, Magic, RoleAttr } from '../../core';
import { timer } from '../../engine';
import { CombatBufferConf, CombatBufferNet, CombatHeroNet, CombatHitNet, CombatSkillConf, CombatSkillData } from '../../net';
import { DamageNum, Role } from '../../ui';
import { MapManager } from '../city/MapManager';
import './Attack';
import { BattleManager } from './BattleManager';
import './buffs';
import type { MapView } from './field/MapView';
import './field/MapView';
import { GameUnitManager } from './GameUnitManager';

const BODY = '203012';
const steps = vi.fn();
// Replaced for the whole file and never restored. The tests count its calls to see that a skill
// hands the battle on exactly once.
BattleManager.start = steps;

/**
 * Reads its place from rolePosDicNow, so fitPositions has to run first. Positions up to 6 are on
 * side 1; higher ones are on side -1 and are mirrored through scaleX. A fighter starts with 100 hp
 * of 100 and no mp.
 */
function fighter(id: number, body = BODY): Role {
  const role = Role.getRole(body);
  const side = id <= 6 ? 1 : -1;
  const { x, y } = BattleManager.rolePosDicNow[id];
  Object.assign(role, { data: Object.assign(new CombatHeroNet(), { pos: id }), id, side, scaleX: side, width: 90, height: 170 });
  Object.assign(role, { body, hpMax: 100, mpMax: 100, hp: 100, mp: 0, x, y, initX: x, initY: y });
  role.setScale(0.5);
  GameUnitManager.addUnit(role);
  return role;
}

const change = (key: number, value: number) => ({ key, value });
/**
 * The change is derived from the full 100 that a fighter starts with: hit(7, 60) carries a loss of
 * 60 - 100 = -40. On a fighter already hurt, the two numbers would no longer agree.
 */
const hit = (pos: number, hpNow: number, flag = 0) =>
  Object.assign(new CombatHitNet(), { pos, hpNow, flag, attrs: [change(RoleAttr.HP_COMBAT, hpNow - 100)] });
const skill = (look: Partial<CombatSkillConf>) =>
  Object.assign(new CombatSkillConf(), { attackAction: Action.ATTACT1, hitEffect: 'dao_hit', ...look });
const use = (...hitList: CombatHitNet[]) => Object.assign(new CombatSkillData(), { hitList, extraList: [], mpNow: 50 });

// The places are fitted before the fighters are made, since fighter looks them up. The mock is
// cleared last, so that calls made during the setup don't count.
beforeEach(async () => {
  BattleManager.fitPositions();
  MapManager.initCamera();
  for (const id of [1, 7, 8, 9]) fighter(id);
  BattleManager.roleNumber = 4;
  await settle();
  pass(50);
  steps.mockClear();
});

// The timers go first, so that nothing still waiting acts on a field being taken down. The speed
// is set back as well, because a test may end in slow motion.
afterEach(() => {
  timer.clearAll(BattleManager);
  BattleManager.disposeAllMagicsInUI();
  BattleManager.stopMovieEffect(BattleManager.UIRole);
  BattleManager.removeMask();
  BattleManager.setSpeedRatio(1);
  GameUnitManager.dispose();
  DamageNum.dispose();
});

test.each([0, 1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 13, 15, 16, 17, 18, 20, 21, 51])(
  'a skill of type %i strikes everybody, takes its user home, and asks for one step',
  async fireType => {
    const attacker = GameUnitManager.find(1) as Role;
    // Three outcomes in one blow: 7 keeps 60, 8 falls to 0 and dies, 9 keeps 20.
    BattleManager.attactStart(attacker, skill({ fireType, flyEffect: 'gong_fly' }), use(hit(7, 60), hit(8, 0, 2), hit(9, 20)));
    pass(25_000);
    // Effects that came late have been seen by now.
    await settle();
    pass(1000);
    const [first, second, third] = [7, 8, 9].map(id => GameUnitManager.find(id) as Role);
    expect([first.hp, second.hp, third.hp]).toEqual([60, 0, 20]);
    expect([first.isDead, second.isDead, second.action]).toEqual([false, true, Action.DEAD]);
    expect(attacker).toMatchObject({ x: attacker.initX, y: attacker.initY, alpha: 1, scaleX: 1, mp: 50 });
    expect(steps).toHaveBeenCalledTimes(1);
    // The dead fighter still counts as a unit, so four remain, while the effects must all be gone.
    expect([BattleManager.magicsInUI.length, GameUnitManager.unitList.size]).toEqual([0, 4]);
  },
);

test('a great skill: the hero is shown, the field darkens but for those it is about, time slows, and all is as before', async () => {
  const attacker = GameUnitManager.find(1) as Role;
  // The parts of these strings show up below: the 60 of screenMask as an alpha of 0.6, and the 0.5
  // of bullet as the play speed.
  const look = { fireType: 1, attackAction: Action.SKILL1, name: '青龙斩', screenMask: '0,60,700', bullet: '0,300,0.5' };
  BattleManager.attactStart(attacker, skill({ ...look, splashScreen: '100,300', screenCam: '3,1.2,800' }), use(hit(7, 50)));
  pass(900);
  expect(BattleManager.skillEffectSp!.parent).toBe(Global.uiLayer);
  const mask = GameUnitManager.blackMask!;
  expect([mask.parent, mask.alpha]).toEqual([Global.unitLayer, 0.6]);
  // The layers of the user, his target and a bystander. During the skill they are 4, 3 and 0,
  // which lifts the first two out of the darkness; afterwards all three must be 0 again.
  const bands = () => [1, 7, 8].map(id => GameUnitManager.findUnit(id)!.layer);
  expect(bands()).toEqual([4, 3, 0]);
  pass(700);
  expect([BattleManager.skillEffectSp!.parent, Global.playSpeed]).toEqual([null, 0.5]);
  await settle();
  pass(4000);
  expect([Global.playSpeed, mask.parent, bands()]).toEqual([1, null, [0, 0, 0]]);
  expect([BattleManager.isMovieMode, attacker.parent]).toEqual([false, Global.unitLayer]);
  expect(steps).toHaveBeenCalledTimes(1);
});

test.each([1, 2, 4])('at speed %i the camera has come near when a great skill strikes', speed => {
  BattleManager.speed = speed;
  const target = GameUnitManager.find(7) as Role;
  const look = { fireType: 1, attackAction: Action.SKILL1, screenCam: '0,1,1300;2,1.3,1000,250;1,1,300,300' };
  BattleManager.attactStart(GameUnitManager.find(1) as Role, skill(look), use(hit(7, 50)));
  // Goes in steps of 10 ms and stops at the first loss of hp, so the zoom is read at the moment of
  // the strike. The limit of 400 steps keeps a skill that never strikes from looping for ever.
  for (let step = 0; step < 400 && target.hp === 100; step++) pass(10);
  expect([target.hp < 100, Global.shakeLayer.scaleX]).toEqual([true, 1.3]);
  BattleManager.speed = 1;
});

test('a camera that has more in store than the skill lasts stays at rest afterwards', () => {
  const look = { fireType: 3, screenCam: '0,1,2500;5,1.4,800' };
  BattleManager.attactStart(GameUnitManager.find(1) as Role, skill(look), use(hit(7, 50)));
  pass(4000);
  const { viewX, zoom } = MapManager.mapView as MapView;
  expect([viewX, zoom]).toEqual([0, 1]);
});

// The first row loses exactly what the target has, 100 - 69 = 31. The second claims 6900 against
// 100 hp, and still the target must end at the 31 of hpNow, with the twelve shown numbers adding
// up to -6900.
test.each([
  [-69, '100,300,500', 3],
  [-6900, Array.from({ length: 12 }, (_, i) => 100 + i * 100).join(), 12],
])('a damage of %i over several blows adds up to what the server says, and never heals', (damage, attackPart, count) => {
  const attacker = GameUnitManager.find(1) as Role;
  const target = GameUnitManager.find(7) as Role;
  const shown = vi.spyOn(DamageNum.prototype, 'setValue');
  // Fixes chance near its upper end, where an uneven split of the damage would be most likely to
  // overshoot and leave a positive number for the last blow.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const blow = Object.assign(hit(7, 31, 4), { attrs: [change(RoleAttr.HP_COMBAT, damage)] });
  BattleManager.attactStart(attacker, skill({ fireType: 51, attackPart }), use(blow));
  pass(350);
  expect(target.hp).toBeLessThan(100);
  expect(target.hp).toBeGreaterThanOrEqual(31);
  pass(3000);
  const values = shown.mock.calls.map(([value]) => value);
  expect([values.length, values.reduce((sum, value) => sum + value, 0), target.hp]).toEqual([count, damage, 31]);
  expect(Math.max(...values)).toBeLessThanOrEqual(0);
  shown.mockRestore();
  luck.mockRestore();
});

test('a white field that comes late brings the one before to an end: both users stand on the ground again', () => {
  const users = [1, 8].map(id => GameUnitManager.find(id) as Role);
  BattleManager.attactStart(users[0], skill({ fireType: 3, splashScreen: '1500,300' }), use(hit(7, 50)));
  BattleManager.attactStart(users[1], skill({ fireType: 3, splashScreen: '1000,2000' }), use(hit(9, 50)));
  pass(8000);
  expect(users.map(({ parent }) => parent)).toEqual([Global.unitLayer, Global.unitLayer]);
});

test('who is killed without a number falls as well', () => {
  // No attribute change comes with this blow, so hpNow of 0 is all that tells of the death.
  const blow = Object.assign(hit(7, 0), { attrs: [] });
  BattleManager.attactStart(GameUnitManager.find(1) as Role, skill({ fireType: 1 }), use(blow));
  pass(4000);
  expect(GameUnitManager.find(7)).toMatchObject({ hp: 0, isDead: true });
});

test('a user who is gone when his skill begins does not hold the battle up', () => {
  const attacker = GameUnitManager.find(1) as Role;
  BattleManager.attactStart(attacker, skill({ fireType: 1, attackAction: Action.SKILL1, name: '斩' }), use(hit(7, 50)));
  // The skill has been announced by now but has not struck. Removing its user here must still lead
  // to the one call that moves the battle on.
  pass(700);
  GameUnitManager.delUnit(attacker);
  pass(2000);
  expect(steps).toHaveBeenCalledTimes(1);
});

test('two skills announced at once both strike', () => {
  const look = { fireType: 3, attackAction: Action.SKILL1, name: '斩' };
  for (const [user, target] of [
    [1, 7],
    [8, 9],
  ])
    BattleManager.attactStart(GameUnitManager.find(user) as Role, skill(look), use(hit(target, 50)));
  pass(8000);
  expect([7, 9].map(id => (GameUnitManager.find(id) as Role).hp)).toEqual([50, 50]);
});

/**
 * The icon equals the effect unless a test overrides it; the test with two burns does so to get
 * two buffs that share one effect.
 */
const buff = (keepEffect: string, cmd = '') => Object.assign(new CombatBufferConf(), { icon: keepEffect, keepEffect, cmd });
/**
 * In these tests op 1 begins a buff and op 3 ends it.
 */
const event = (op: number, hpNow = 100) => Object.assign(new CombatBufferNet(), { op, cnt: 1, hpNow, mpNow: 10, attrs: [] });

test('a stunned and frozen fighter is stunned on when the ice melts; then he stands', () => {
  const unit = GameUnitManager.find(7) as Role;
  const stun = buff('xuanyun');
  const ice = buff('bingdong');
  const stone = buff('shihua');
  BattleManager.buffStart(unit, stun, event(1));
  BattleManager.buffStart(unit, ice, event(1));
  // Ice outranks the stun while both last, though the stun is not forgotten: it takes over again
  // as soon as the ice ends.
  expect(unit.state).toBe(Role.STATE_BINGDONG);
  BattleManager.buffStart(unit, ice, event(3));
  expect([unit.state, unit.action]).toEqual([Role.STATE_XUANYUN, Action.STUN]);
  BattleManager.buffStart(unit, stun, event(3));
  expect([unit.state, unit.action, unit.magicList]).toEqual([Role.STATE_NORMAL, Action.STAND, []]);
  BattleManager.buffStart(unit, stone, event(1));
  expect(unit.skeleton!.filters).toHaveLength(1);
  BattleManager.buffStart(unit, stun, event(1));
  BattleManager.buffStart(unit, stone, event(3));
  // The stun began while the stone lasted. When the stone ends, its filter has to go and the state
  // falls to the stun, not to normal.
  expect([unit.state, unit.skeleton!.filters]).toEqual([Role.STATE_XUANYUN, null]);
  BattleManager.buffStart(unit, stun, event(3));
  expect(unit.state).toBe(Role.STATE_NORMAL);
});

test('an effect stays until the last of those who bring it ends', () => {
  const unit = GameUnitManager.find(7) as Role;
  const burns = ['fire', 'oil'].map(icon => Object.assign(buff('zhuoshao'), { icon }));
  for (const burn of burns) BattleManager.buffStart(unit, burn, event(1));
  // Ends the burns one by one and notes the effects left after each: one while the second burn
  // goes on, then none.
  const left = burns.map(burn => {
    BattleManager.buffStart(unit, burn, event(3));
    return unit.magicList.length;
  });
  expect(left).toEqual([1, 0]);
});

test('who is stunned and thrown up is still stunned when he lands', () => {
  const unit = GameUnitManager.find(7) as Role;
  BattleManager.buffStart(unit, buff('xuanyun'), event(1));
  const look = { fireType: 1, attackAction: Action.SKILL2 };
  BattleManager.attactStart(GameUnitManager.find(1) as Role, skill(look), use(hit(7, 50)));
  pass(5000);
  expect([unit.hp, unit.action]).toEqual([50, Action.STUN]);
});

test('who comes back to life lies under a light until then', () => {
  const unit = GameUnitManager.find(7) as Role;
  const revival = { ...buff('fuhuo', 'revive'), dieEffect: 'zhiliao' } as CombatBufferConf;
  // Beginning with an hpNow of 0 lays the fighter down dead under the light. The end of the buff
  // brings the 30 hp and the 10 mp of its own event.
  BattleManager.buffStart(unit, revival, event(1, 0));
  expect([unit.isDead, unit.reviveMagic!.parent]).toEqual([true, Global.unitLayer]);
  BattleManager.buffStart(unit, revival, event(3, 30));
  pass(1200);
  expect(unit).toMatchObject({ isDead: false, hp: 30, mp: 10, alpha: 1, reviveMagic: null, isRevive: 0 });
});

// Stands last but runs after each test in the file, those above included.
afterEach(() => Magic.dispose());
