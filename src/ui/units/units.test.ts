/*
 * Tests figures, their bars and numbers, and the places that hold them, on a real stage with time
 * moved on by `pass`. `fighter` makes a figure that is ready to fight, and `beforeEach` resets the
 * speed, the numbers and the battle manager, which the tests change. Parked figures outlive a
 * test, so some give theirs back with `dispose(false)` to leave none waiting.
 */
import { beforeEach, expect, test } from 'vitest';
import { pass, settle } from '../../../test/harness';
import { Action, features, GameUnit, Global, ResManager } from '../../core';
import { type Picture, Point, Sprite, stage } from '../../engine';
import { CombatBufferConf, CombatBufferNet, CombatHeroNet } from '../../net';
import { DamageNum, Figure, Role } from '.';

const BODY = '203012';

/**
 * `id` is also the position in the record, so 13 makes a pet. The skeleton has to be there before
 * a test plays an action, hence the wait after `show`.
 */
async function fighter(id = 1, isBattle = true): Promise<Role> {
  const role = Role.getRole(BODY, true, isBattle);
  const data = Object.assign(new CombatHeroNet(), { pos: id, hpMax: 100 });
  Object.assign(role, { data, id, side: 1, lv: 12, camp: 2, width: 90, height: 170, hpMax: 100, mpMax: 100, body: BODY });
  Object.assign(role, { hp: 50, mp: 0, x: 200, y: 600 });
  stage.addChild(role).show();
  await settle();
  pass(50);
  return role;
}

beforeEach(() => {
  Global.playSpeed = 1;
  DamageNum.dispose();
  // Only `nowFrameIndex` matters to the numbers: they add up while it stays the same.
  features.BattleManager = { state: 0, STATE_STOP: 0, nowFrameIndex: 1, shenbingList: [], onResize() {} } as never;
});

test('two figures of a body wait with their skeletons, more without; each comes back as new', async () => {
  const first = await fighter();
  const second = await fighter();
  const third = await fighter();
  first.scaleX = -1;
  first.addMagic('xuanyun', true);
  first.dead();
  for (const role of [first, second, third]) role.dispose();
  // A second call for a figure already parked must change nothing.
  first.dispose();
  expect([first, second, third].map(role => [role.cacheState, role.skeleton !== null])).toEqual([
    [1, true],
    [1, true],
    [2, false],
  ]);
  // The one parked last comes back first, so `second` is ahead of `first`; `third` comes from the
  // pool without a skeleton.
  const again = [1, 2, 3].map(() => Role.getRole(BODY));
  expect(again).toEqual([second, first, third]);
  expect(first).toMatchObject({ isDead: false, scaleX: 1, data: null, magicList: [], action: Action.STAND, visible: true });
  expect(first.bloodBar!.visible).toBe(false);
  // With `false` none of them is parked, so nothing is left to find for this body.
  for (const role of again) role.dispose(false);
  expect(ResManager.getCacheRole(BODY)).toBeNull();
});

test('the large picture of a hero never waits in place of his figure', () => {
  // Goes to the common pool though it has a body and the parking places are free, because of its
  // type.
  Object.assign(Role.getRole(), { type: GameUnit.TYPE_PANEL, body: BODY }).dispose();
  const role = Object.assign(Role.getRole(BODY), { body: BODY });
  expect(role.res!.path).toBe(`res/spine/hero/${BODY}.sk`);
  role.dispose(false);
});

test.each([
  ['a fighter without life falls at the end of the blow', 1, true, true],
  ['a pet never does', 13, true, false],
  ['nor does anybody outside a battle', 1, false, false],
])('%s', async (_, id, isBattle, dies) => {
  const role = await fighter(id, isBattle);
  role.addMagic('buff_tuteng', true);
  role.addMagic('xuanyun', true);
  // The same name again adds nothing, which leaves two effects.
  role.addMagic('xuanyun', true);
  expect(role.magicList).toHaveLength(2);
  role.hp = 0;
  role.play(Action.HIT, false);
  // Long enough for the blow to end and, for the fighter, for the fall to follow.
  pass(2000);
  expect([role.isDead, role.action]).toEqual(dies ? [true, Action.DEAD] : [false, Action.STAND]);
  // Only the totem stays with the dead; those who live keep both effects.
  expect(role.magicList.map(({ body }) => body)).toEqual(dies ? ['buff_tuteng'] : ['buff_tuteng', 'xuanyun']);
  role.revive();
  expect(role).toMatchObject({ isDead: false, magicList: [], alpha: 0 });
  // The figure fades in over 1000 ms, so after 1100 it is fully there.
  pass(1100);
  expect(role.alpha).toBe(1);
  role.dispose();
});

test('a move takes its time by distance and pace', async () => {
  const role = await fighter();
  const arrived: unknown[] = [];
  Global.playSpeed = 2;
  role.moveTo(2, role.x + 360, role.y, (...args) => arrived.push(...args), ['there']);
  // 360 px at 720 a second are 500 ms, at double speed 250: not there after 220, but there after
  // 260.
  pass(220);
  expect([arrived, role.action]).toEqual([[], Action.RUN]);
  pass(40);
  expect(arrived).toEqual(['there']);
  role.dispose();
});

test('bars: fills, and a row of five buffs that counts', async () => {
  const { bloodBar, ...role } = await fighter();
  const bar = bloodBar!;
  const fill = (name: 'bloodBar' | 'mpBar') => (bar as unknown as Record<string, Picture>)[name].width;
  expect(fill('bloodBar')).toBe(56);
  bar.setHp(1.3);
  bar.setMp(1);
  // A share of 1.3 is cut to a full bar, as wide as that of 1.
  expect([fill('bloodBar'), fill('mpBar')]).toEqual([94, 94]);
  const conf = (icon: string) => Object.assign(new CombatBufferConf(), { icon });
  const one = Object.assign(new CombatBufferNet(), { cnt: 1 });
  const row = () => bar.buffList.map(({ id, cnt, x, visible }) => [id, cnt, x, visible]);
  bar.addBuff(one, conf('12|15|'));
  // Now 12 is there twice and 15, 1, 2, 3, 4 once. That makes six icons, so the last, at 5 * 19 =
  // 95, is hidden.
  bar.addBuff(one, conf('12|1|2|3|4'));
  expect(row()[0]).toEqual(['12', 2, 0, true]);
  expect(row()[5]).toEqual(['4', 1, 95, false]);
  // 12 falls to one, 15 goes and the unknown 77 does nothing; 4 moves up to 76 and is seen.
  bar.delBuff(one, conf('15|12|77'));
  expect(row()).toEqual([['12', 1, 0, true], ...['1', '2', '3', '4'].map((id, i) => [id, 1, 19 * (i + 1), true])]);
  bar.clearBuff();
  expect(row()).toEqual([]);
  (role as unknown as Role).bloodBar = null;
});

test('numbers add up within a step of the battle, turn with the sign, and fade after the last', async () => {
  const role = await fighter();
  const hurt = role.getDamageNumber();
  const show = (...value: Parameters<DamageNum['setValue']>) => {
    const number = role.getDamageNumber(value[0] > 0);
    role.addToDamageBox(number);
    number.setValue(...value);
    return [number.type, number.currentValue];
  };
  expect(show(-120)).toEqual(['n1_', '-120']);
  pass(1100);
  // Still the same step of the battle, so 80 joins the 120 before it, even after 1100 ms.
  expect(show(-80, true, false, false, true)).toEqual(['n2_', '-g200']);
  expect(hurt.parent).toBe(Global.unitTopLayer);
  expect(hurt.toNode(new Point(), stage).x).toBeLessThan(role.x);
  pass(1240);
  expect(hurt.alpha).toBe(1);
  // A new step: the next loss starts again at 40 instead of going on to 240.
  (features.BattleManager as { nowFrameIndex: number }).nowFrameIndex++;
  expect(show(-40, false, true)).toEqual(['n4_', '-40']);
  expect(show(45)).toEqual(['n3_', '+45']);
  pass(1600);
  // Faded numbers leave the layer but stay in the list, one for losses and one for gains, until
  // the figure is given back.
  expect([hurt.parent, hurt.imgList.length, DamageNum.list.length]).toEqual([null, 0, 2]);
  role.dispose();
  expect(DamageNum.list).toEqual([]);
});

test('a place for a figure holds one at a time, and none off the stage', async () => {
  const screen = stage.addChild(new Sprite());
  const place = screen.addChild(Object.assign(new Figure(), { body: BODY, width: 100, height: 200, mirrored: true }));
  const first = place.role!;
  // The figure stands at the middle of the width and at the foot of the place: 100 / 2 and 200.
  expect(first.toStage()).toMatchObject({ x: 50, y: 200 });
  place.body = 'mount/baima';
  expect([first.cacheState, place.role!.res!.path]).toEqual([1, 'res/spine/mount/baima.sk']);
  screen.removeSelf();
  expect(place.role).toBeNull();
  stage.addChild(screen);
  const last = place.role!;
  screen.destroy();
  // Destroying the screen must not destroy the figure with it: it is parked first and can be used
  // again.
  expect([last.destroyed, last.cacheState]).toEqual([false, 1]);
});
