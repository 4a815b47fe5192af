import { expect, test } from 'vitest';
import { open, pass, sent, tap } from '../../../test/harness';
import { Hero } from '../../core';
import { GamePlayListPanel } from '../playList/GamePlayListPanel';
import { ArguePanel } from './ArguePanel';

test('a debate that another screen puts away is won, and does not come back', async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, body: '800001' };
  const debate = ArguePanel.instance;
  await open(debate, () => debate.show());
  tap('boxBegin');
  sent();
  const plays = GamePlayListPanel.instance;
  await open(plays);
  expect([sent()[0], debate.inStage()]).toEqual([['CG_MAINTASK_FINISH', {}], false]);
  plays.close();
  pass(3000);
  expect([sent(), debate.inStage()]).toEqual([[], false]);
});
