import { beforeAll, expect, test } from 'vitest';
import { logIn, settle } from '../../../test/harness';
import { Msg } from '../../net';
import { BagData, FuwenData } from '../../ui';

beforeAll(() => logIn());

test('a login brings bag and runes, in as many messages as it takes', () => {
  const tabs = [0, 1, 2, 3, 10].map(tab => BagData.getDatasByBagMainIndex(tab).length);
  expect(Math.min(...tabs)).toBeGreaterThan(5);
  expect(FuwenData.getDatasByType()).toHaveLength(24);
});

test('what is sold leaves the bag, and nobody sells more than he has', async () => {
  const [{ id }] = BagData.getDatasByBagMainIndex(0);
  const after = async (count: number) => {
    Msg.CG_BAG_ITEM_SELL(id, count);
    await settle();
    return BagData.getCountByID(id);
  };
  expect([await after(2), await after(1)]).toEqual([1, 0]);
});
