/*
 * Checks that what players have survives on disk, in a temporary folder of real files. Some tests
 * log in through a whole game, where a second `loadGame` on the same folder plays the restarted
 * server; the others use `Accounts` directly and open the same name again to read back what was
 * saved.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { City } from '../src/game/city/server';
import { enter } from '../test/world';
import { Accounts } from './accounts';
import { Bag } from './bag';
import { loadGame } from './game';

let folder: string;
// Each test starts with an empty folder, which those that list its files rely on.
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'accounts-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * A state with a plain number, a map with nested data, and a private count that neither
 * `Object.entries` nor JSON sees and that therefore is not saved.
 */
class Garden {
  static readonly kept = 'garden';
  size = 1;
  beds = new Map([[1, { flower: 'rose', since: [0] }]]);
  #visitors = 0;

  visit(): number {
    return ++this.#visitors;
  }
}

test('what a player has built and won outlives the server', async () => {
  const first = await enter('1-new lord', loadGame({ accounts: folder }));
  await first.ask('CG_BUSINESS_OP', { id: 4, op: 1 });
  first.session.state(Bag).change(first.session, 318, 5);
  first.session.end();
  const { session, names } = await enter('2-new lord', loadGame({ accounts: folder }));
  expect([session.state(City).levels.get(4), session.state(Bag).count(318)]).toEqual([1, 5]);
  expect(names[0]).toBe('GC_ZZ_HUMAN_INFO');
  expect(names.indexOf('GC_ENTER_CITY')).toBeGreaterThan(names.indexOf('GC_BUSINESS_QUERY'));
});

test('a second login takes over from the first, with all that he had', async () => {
  const game = loadGame({ accounts: folder });
  const first = await enter('someone', game);
  first.session.state(Bag).change(first.session, 318, 5);
  // Read back rather than taken to be 5, since `fill` may already have put pieces of this item in
  // the bag.
  const count = first.session.state(Bag).count(318);
  const second = await enter('someone', game);
  expect([first.names.at(-1), first.isClosed, second.session.state(Bag).count(318)]).toEqual(['GC_DISCONNECT', true, count]);
  await second.ask('CG_ITEM_USE', { id: 318, cnt: count });
  // The first connection still speaks and ends after the second has used everything up. Its older
  // bag must not be written over the newer one.
  await first.ask('CG_HEART_BEAT');
  first.session.end();
  expect((await enter('someone', game)).session.state(Bag).count(318)).toBe(0);
});

test('what fails to begin begins once it is mended', async () => {
  let isMended = false;
  class Orchard {
    static readonly kept = 'orchard';
    trees = 0;

    begin(): void {
      this.trees = 3;
      if (!isMended) throw new Error('No ground');
    }
  }
  const first = await enter('gardener', loadGame({ accounts: folder }));
  expect(() => first.session.state(Orchard)).toThrow('No ground');
  first.session.end();
  isMended = true;
  const { session } = await enter('gardener', loadGame({ accounts: folder }));
  expect(session.state(Orchard).trees).toBe(3);
});

test('a field of another kind starts anew, and what no class asks for stays', () => {
  const accounts = new Accounts(folder);
  // None of these characters is left in the readable part of the file name, so the digest alone
  // tells the player's file, and the slashes cannot lead out of the folder.
  const account = accounts.open('甲/../乙');
  const { state, isNew } = account.take(Garden, 'garden');
  // `size` is now a string where the class starts with a number, so `take` will drop it and keep
  // the 1.
  Object.assign(state, { size: 'large' }).beds.set(2, { flower: 'lily', since: [7] });
  state.visit();
  account.save();
  expect(isNew).toBe(true);

  // Saves without taking the garden: its text must pass through unchanged.
  accounts.open('甲/../乙').save();
  const again = accounts.open('甲/../乙').take(Garden, 'garden');
  expect([again.isNew, again.state.size, again.state.beds.get(2), again.state.visit()]).toEqual([
    false,
    1,
    { flower: 'lily', since: [7] },
    1,
  ]);
});

// Cut-off text fails to parse; `null` and the lone garden parse but do not carry the player's
// name. Both ways end in `putAside`.
test.each(['', '{"account":', 'null', '{"garden":{}}'])('a broken file is put aside: %s', broken => {
  const accounts = new Accounts(folder);
  accounts.open('someone').save();
  const [file] = readdirSync(folder);
  writeFileSync(join(folder, file), broken);
  const told = vi.spyOn(console, 'error').mockReturnValue();
  accounts.open('someone').save();
  expect(told).toHaveBeenCalled();
  told.mockRestore();
  const aside = readdirSync(folder).filter(name => name !== file);
  expect(aside.map(name => readFileSync(join(folder, name), 'utf8'))).toEqual([broken]);
});

test('what would come back as something else stays as it last was, and keeps nothing else from being saved', () => {
  const accounts = new Accounts(folder);
  const account = accounts.open('someone');
  const { state } = account.take(Garden, 'garden');
  const { state: bag } = account.take(Bag, 'bag');
  // Leaves a good text of the garden to fall back on when the next save refuses the date.
  account.save();
  Object.assign(state, { size: new Date() });
  bag.counts.set(318, 5);
  const told = vi.spyOn(console, 'error').mockReturnValue();
  account.save();
  expect(String(told.mock.lastCall)).toContain('size');
  told.mockRestore();
  const again = accounts.open('someone');
  expect([again.take(Garden, 'garden').state.size, again.take(Bag, 'bag').state.count(318)]).toEqual([1, 5]);
});
