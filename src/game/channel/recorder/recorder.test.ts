/*
 * Takes the record button through ready, recording and recorded with an app that never answers by
 * itself. Each request is put in asked with its callback, and answer() runs the latest one, so the
 * panel can be looked at between a request and its answer.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { open, pass, tap, texts } from '../../../../test/harness';
import { features, Hero } from '../../../core';
import { pointer, stage } from '../../../engine';
import { build, publishers } from '../../../platform';
import { GameMaskPanel } from './GameMaskPanel';

const { instance: panel } = GameMaskPanel;
/** What the app was asked for, each with its answer. */
let asked: [string, () => void][];
let heard: string[];

beforeEach(async () => {
  asked = [];
  heard = [];
  features.toast = text => heard.push(text);
  publishers.KWLogic = {
    startVideo: done => asked.push(['start', done]),
    stopVideo: done => asked.push(['stop', done]),
    shareVideo: done => asked.push(['share', done]),
  };
  // Must precede open(), which does nothing outside this app. Level 7 is one short of the 8
  // needed, so the button starts hidden.
  build.traits = ['isDYXYX'];
  Object.assign(Hero, { roleBase: { lv: 7 } });
  await open(panel);
});
afterEach(() => void (build.traits = []));

const answer = () => asked.at(-1)![1]();
const names = () => asked.map(([name]) => name);
const shown = () => texts(panel.ui.btnVideo);

test('from level 8 on a recording of 5 to 20 seconds can be made and shared', () => {
  expect(panel.ui.btnVideo.visible).toBe(false);
  Hero.roleBase.lv = 8;
  panel.showBtnVideo();
  tap('btnVideo');
  // The app has not answered yet, so the panel still counts as ready.
  expect(shown()).toEqual(['00:00', '录制精彩']);
  answer();
  // 3.5 seconds count as 3 whole ones, fewer than 5, so the tap brings the toast and no request to
  // stop.
  pass(3500);
  tap('btnVideo');
  expect([shown(), names(), heard]).toEqual([['00:03', '正在录制'], ['start'], ['超过5秒的视频才能分享']]);
  // From second 20 on, each tick asks for the stop again until the app answers, so only the first
  // two requests are compared.
  pass(20_000);
  expect(names().slice(0, 2)).toEqual(['start', 'stop']);
  answer();
  // The answer must have cleared the timer: five more seconds add no request. The clock stays at
  // 00:20, its cap, though 23 seconds had passed.
  const count = asked.length;
  pass(5000);
  expect([shown(), asked.length]).toEqual([['00:20', '点击分享'], count]);
  tap('btnVideo');
  expect([shown(), names().at(-1)]).toEqual([['00:00', '录制精彩'], 'share']);
  expect(pointer.isEcho(stage.pointerX, stage.pointerY), 'a double tap begins no new recording').toBe(true);
});
