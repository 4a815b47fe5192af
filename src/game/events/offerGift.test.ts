import { expect, test } from 'vitest';
import { isSeen, open, pass, tap } from '../../../test/harness';
import { features } from '../features';
import { InspectionPanel } from '../patrol/InspectionPanel';
import type { GiftPanel } from './pushedGifts/GiftPanel';

test('a pack stands on its screen as long as it is on offer', async () => {
  const opened: string[] = [];
  // Each reading takes one off: opening the screen reads 3, and the ticks within four seconds
  // bring it to 0 and below.
  let left = 3;
  features.GiftPanel = {
    isOpen: kind => kind === 'onPatrol',
    getTime: () => left--,
    openByType: kind => void opened.push(kind),
  } as Partial<GiftPanel> as GiftPanel;
  await open(InspectionPanel.instance);
  const { btnGift, txtGift } = InspectionPanel.instance.ui;
  expect([isSeen(btnGift), txtGift.text]).toEqual([true, '00:00:03']);
  tap(btnGift);
  pass(4000);
  expect([opened, isSeen(btnGift)]).toEqual([['onPatrol'], false]);
  features.GiftPanel = undefined;
});
