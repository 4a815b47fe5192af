/*
 * Checks on the server's side that requests for gear cannot put on an item that is no gear or take
 * off the crystal. After each group of requests the hero's gear must equal what it was at the
 * start.
 */
import { expect, test } from 'vitest';
import { countOf } from '../../../../server/bag';
import { Roster } from '../../../../server/roster';
import { enter } from '../../../../test/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';

const { ITEM_GOLD: SILVER, EQUIP_SUBTYPE_SHUIJIN: CRYSTAL } = ItemDefine;

test('a hero wears nothing but gear, and the crystal stays on him', async () => {
  const { session, ask } = await enter('armourer');
  const gear = () => session.state(Roster).get(1)!.gear;
  const before = gear();
  const silver = countOf(session, SILVER);
  await ask('CG_HERO_EQUIP_PUTON', { heroIndex: 1, equipID: SILVER });
  await ask('CG_HERO_EQUIP_PUTON_QUICK', { heroIndex: 1, equipID1: SILVER });
  await ask('CG_HERO_EQUIP_PUTOFF', { heroIndex: 1, pos: CRYSTAL });
  expect([gear(), countOf(session, SILVER)]).toEqual([before, silver]);
  // An ordinary piece does come off, and its id from `before` puts it back on, which proves that
  // the refusals above are not general.
  await ask('CG_HERO_EQUIP_PUTOFF', { heroIndex: 1, pos: 1 });
  await ask('CG_HERO_EQUIP_PUTON', { heroIndex: 1, equipID: before[1] });
  expect(gear()).toEqual(before);
});
