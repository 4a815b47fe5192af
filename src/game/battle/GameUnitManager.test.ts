/*
 * Checks the unit manager against a real layer: the drawing order, the rule of one unit per
 * number, and units removed without its knowledge. The tests add units, let time pass so that the
 * order is brought up to date, and then compare the layer's children with the lists.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pass } from '../../../test/harness';
import { Debug, GameUnit, Global } from '../../core';
import { GameUnitManager } from './GameUnitManager';

const unit = (id: number, layer: number, y: number) => Object.assign(new GameUnit(), { id, layer, y });
const order = () => Global.unitLayer.children.map(child => (child as GameUnit).id);

// The lists are static, so units left over would spill into the next test.
afterEach(() => GameUnitManager.dispose());

test('units are drawn by band, then by their y, then by number; the mask lies between the bands', () => {
  // Added out of order on purpose. Band 0 gives 4 by its y of 90, then 1 and 3, which share 500
  // and fall back on their numbers. In band 1 the mask comes before 5, whose y is 800.
  for (const each of [unit(3, 0, 500), unit(2, 2, 0), unit(1, 0, 500), unit(4, 0, 90), unit(5, 1, 800)])
    GameUnitManager.addUnit(each);
  GameUnitManager.addScreenMask(1, 0.6);
  pass(20);
  expect(order()).toEqual([4, 1, 3, 10000000, 5, 2]);
  GameUnitManager.removeMask();
  expect(order()).toEqual([4, 1, 3, 5, 2]);
});

test('a number is taken once; a lifted unit is found among the lifted', () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const pet = unit(13, 0, 0);
  const other = unit(13, 0, 0);
  GameUnitManager.addUnit(pet);
  GameUnitManager.addUnit(other);
  expect([warned.mock.calls.length, other.parent]).toEqual([1, null]);
  // Hiding comes first, so the number is gone from the field and only the lifted list can answer.
  GameUnitManager.hideUnit(pet);
  GameUnitManager.addMovie(pet);
  expect([GameUnitManager.find(13), GameUnitManager.findUnit(13), pet.parent]).toEqual([undefined, pet, Global.unitMiddleLayer]);
  // The clean-up after each test covers only units on the field, so this one is cleared by hand.
  GameUnitManager.deleteMovieUnit();
  pet.dispose();
});

test('who was taken off the field by others is reported once, can still be found, and is released in the end', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const sent = vi.spyOn(Debug, 'sendError').mockImplementation(() => {});
  const lost = unit(7, 0, 0);
  for (const each of [unit(1, 0, 0), lost]) GameUnitManager.addUnit(each);
  // Goes around the manager: the layer loses a child while both lists still hold the unit.
  lost.removeSelf();
  pass(50);
  // Time for several updates passes, yet there is one report, because the first drops the unit
  // from the order.
  expect(sent.mock.calls).toEqual([[expect.stringContaining('id:7 type:10 name: body: 不在unitLayaer中')]]);
  expect(GameUnitManager.find(7)).toBe(lost);
  const dispose = vi.spyOn(lost, 'dispose');
  GameUnitManager.dispose();
  expect([dispose.mock.calls.length, GameUnitManager.sortList.length]).toEqual([1, 0]);
});
