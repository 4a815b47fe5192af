/*
 * Checks that joining schema files refuses clashing claims, unknown records and ids out of range,
 * and accepts files that fit.
 */
import { expect, test } from 'vitest';
import type { Schema } from '../../src/net/schema/format';
import { joinSchemas } from './schema';

const first: Schema = {
  records: { Seat: { id: 'i32' } },
  client: { CG_SIT: [7, { seats: 'Seat[]' }] },
  server: { GC_SIT: [3001, 'SeatHandler', { seat: 'Seat' }] },
};

// Each text need only be part of the error, so a row may cause further faults: id 3001 taken twice
// also clashes over its block. Id 3199 falls into the block from 3000, as 3199 / 200 rounds down
// to 15.
test.each<[string, Schema]>([
  ['Record Seat belongs to first and to second', { records: { Seat: {} } }],
  ['Message CG_SIT belongs to first and to second', { client: { CG_SIT: [8, {}] } }],
  ['Client id 7 belongs to CG_SIT and to CG_STAND', { client: { CG_STAND: [7, {}] } }],
  ['Server id 3001 belongs to GC_SIT and to GC_STAND', { server: { GC_STAND: [3001, 'SeatHandler', {}] } }],
  ['The block of server ids from 3000 belongs to first and to second', { server: { GC_STAND: [3199, 'SeatHandler', {}] } }],
  ['CG_STAND holds a Chair, which is no record', { client: { CG_STAND: [8, { on: [{ chair: 'Chair[]' }] }] } }],
  ['CG_STAND has the id 32768', { client: { CG_STAND: [32768, {}] } }],
])('refused: %s', (fault, second) => {
  expect(() =>
    joinSchemas([
      ['first', first],
      ['second', second],
    ]),
  ).toThrow(fault);
});

// Id 3200 opens the next block, and `Seat` may come from the other file.
test('files that fit together become one schema', () => {
  const whole = joinSchemas([
    ['first', first],
    ['second', { server: { GC_STAND: [3200, 'SeatHandler', { seat: 'Seat' }] } }],
  ]);
  expect([...whole.server.keys()]).toEqual(['GC_SIT', 'GC_STAND']);
});
