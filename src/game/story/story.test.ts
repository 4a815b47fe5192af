/*
 * Plays the screens of the story through the harness, moving time on with pass and reading the
 * messages to the server with sent. The tests check that the story goes on exactly as often as it
 * should when a screen is put away, tapped through, not loaded or shown twice.
 */
import { expect, test, vi } from 'vitest';
import { open, pass, press, sent, tap, wait } from '../../../test/harness';
import { Hero } from '../../core';
import { view } from '../../engine';
import { features } from '../features';
import { GamePlayListPanel } from '../playList/GamePlayListPanel';
import { ArguePanel } from './ArguePanel';
import { FirePanel } from './FirePanel';
import { VidePanel } from './VidePanel';

test('a debate that another screen puts away is won, and does not come back', async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4, body: '800001' };
  const debate = ArguePanel.instance;
  await open(debate, () => debate.show());
  tap('boxBegin');
  // Reading the messages also empties them, so the next reading starts with what putting the
  // debate away has sent.
  sent();
  const plays = GamePlayListPanel.instance;
  await open(plays);
  expect([sent()[0], debate.inStage()]).toEqual([['CG_MAINTASK_FINISH', {}], false]);
  plays.close();
  pass(3000);
  expect([sent(), debate.inStage()]).toEqual([[], false]);
});

test('a tap shows the next picture of the film, but not before this one could be seen; after the last the story goes on', async () => {
  const film = VidePanel.instance;
  const done = vi.fn();
  await open(film, () => film.show('1', done));
  const pictures = [film.ui.imgShot.skin];
  // The first tap comes 100 ms after the picture, below the 500 of FADE, and is ignored. The next
  // two come 600 ms after it and each bring a new picture: four entries, three different ones.
  for (const wait of [100, 500, 600]) {
    pass(wait);
    press(360, 600);
    pictures.push(film.ui.imgShot.skin);
  }
  expect([new Set(pictures).size, pictures[0] === pictures[1], done.mock.calls.length]).toEqual([3, true, 0]);
  pass(600);
  press(360, 600);
  expect([film.inStage(), done.mock.calls.length]).toEqual([false, 1]);
});

test('the story goes on without a film that could not be loaded', async () => {
  // A separate instance, so that the broken path does not touch the shared one.
  const film = Object.assign(new VidePanel(), { uiClass: view('video/nowhere' as keyof ScenePaths) });
  const done = vi.fn();
  film.show('1', done);
  await wait(() => done.mock.calls.length > 0);
  expect(done).toHaveBeenCalledTimes(1);
});

test('the words over the burning city lead on, whether they come before its fire or after it', async () => {
  const next = vi.fn();
  features.GuidePanel = { next } as never;
  const fire = FirePanel.instance;
  // The main task lights the fire while the screen is still on its way.
  await open(fire, () => {
    fire.show();
    fire.show(true);
  });
  pass(3100);
  fire.show();
  pass(3100);
  // Each call of show without an argument leads on once, and the fire itself goes on burning.
  expect([next.mock.calls.length, fire.inStage()]).toEqual([2, true]);
  fire.close();
  features.GuidePanel = undefined;
});
