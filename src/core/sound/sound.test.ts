/*
 * Checks how MySoundManager starts, replaces, drops and resumes sounds, using ports that play
 * nothing and note each start in `heard`. The fake fetch gives every file its own name as content,
 * so a test can read which file was played. Loading runs through promises, so a test awaits
 * `arrive` before it looks for a new voice. The manager is shared, so a test that switches
 * something sets it back.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, setPorts, step } from '../../engine';
import { features, Global, MySoundManager, type SoundHost } from '..';

interface Heard {
  file: string;
  volume: number;
  rate: number;
  playing: boolean;
}

let heard: Heard[];
/**
 * Resolves after the promise callbacks that are queued, and those they queue in turn, so the fake
 * fetch and decode are done by then.
 */
const arrive = () => new Promise(setImmediate);
const playing = () => heard.filter(each => each.playing).map(({ file, volume }) => [file, volume]);

beforeEach(() => {
  // Moves on from the last test, so that its sounds do not count as just played.
  clock.advance(1000);
  heard = [];
  setPorts({
    fetch: async address => new TextEncoder().encode(address.replace('res/sound/', '')).buffer as ArrayBuffer,
    sound: {
      awake: true,
      decode: async file => new TextDecoder().decode(file),
      play(file, { volume, rate }) {
        // Stopping only clears the flag. The entry stays, so `heard` counts every start and
        // `playing()` shows what still sounds.
        const voice = { file: file as string, volume, rate, playing: true, stop: () => void (voice.playing = false) };
        heard.push(voice);
        return voice;
      },
    },
  });
});

test('a track goes on when it is asked for again; one asked for while the music is off begins when it is on again', async () => {
  MySoundManager.playCityMusic();
  await arrive();
  MySoundManager.playCityMusic();
  await arrive();
  expect(heard).toHaveLength(1);
  MySoundManager.stopMusic(true);
  MySoundManager.playBattleLevelMusic();
  await arrive();
  expect(playing()).toEqual([]);
  MySoundManager.stopMusic(false);
  await arrive();
  expect(playing()).toEqual([['bgm/1001.mp3', 0.15]]);
  // Without a track this leaves nothing to come back to, so off and on again stays silent.
  MySoundManager.playMusic();
  MySoundManager.stopMusic(true);
  MySoundManager.stopMusic(false);
  await arrive();
  expect(playing()).toEqual([]);
});

test('a sound that many call for is heard once, and never faster than twice', async () => {
  MySoundManager.playSkillSound(7, 0.5, 3);
  clock.advance(30);
  // Dropped, 30 ms after the first call. The next one is heard, 60 ms after the first though only
  // 30 ms after this, so a dropped call does not lengthen the wait.
  MySoundManager.playSkillSound(7);
  MySoundManager.playGuideSound(0);
  clock.advance(30);
  MySoundManager.playSkillSound(7);
  await arrive();
  expect(heard.map(({ file, volume, rate }) => [file, volume, rate])).toEqual([
    ['skill/7.mp3', 0.5, 2],
    ['skill/7.mp3', 0.7, 1],
  ]);
});

test('one hero speaks at a time', async () => {
  Global.GLOBAL_LANG = 'kr';
  MySoundManager.playCvSound(1);
  await arrive();
  // With `true` at the end the call leaves hero 1 speaking; hero 3, asked for without it, takes
  // over.
  MySoundManager.playCvSound(2, 0.8, 1, true);
  expect(playing()).toEqual([['kr_cv/1/1.mp3', 0.8]]);
  MySoundManager.playCvSound(3);
  MySoundManager.playCvSound(3);
  await arrive();
  expect(playing()).toEqual([['kr_cv/3/1.mp3', 0.8]]);
  MySoundManager.stopSound(true);
  MySoundManager.playCvSound(4);
  await arrive();
  expect(playing()).toEqual([]);
  MySoundManager.stopSound(false);
  Global.GLOBAL_LANG = 'cn';
});

test('a host plays what it wants to play itself, with players that are used again', () => {
  const music: unknown[][] = [];
  const players: { src: string; end: () => void; stopped: () => void }[] = [];
  const host: SoundHost = {
    downloadFile: ({ url, success }) => success({ statusCode: url.includes('none') ? 404 : 200, tempFilePath: `tmp/${url}` }),
    createInnerAudioContext() {
      const player = {
        src: '',
        loop: true,
        volume: 0,
        end: () => {},
        stopped: () => {},
        play() {},
        stop: () => player.stopped(),
        onEnded: (listener: () => void) => void (player.end = listener),
        onStop: (listener: () => void) => void (player.stopped = listener),
      };
      players.push(player);
      return player;
    },
  };
  features.PlatformManager = {
    isQQgame: () => false,
    // `push` returns the new length, so the answer is true: the host has taken the music.
    playMusic: (...how: unknown[]) => music.push(how) > 0,
    soundHost: () => host,
  } as any;
  MySoundManager.playLoginMusic();
  MySoundManager.stopMusic(true);
  MySoundManager.stopMusic(false);
  expect(music).toEqual([false, true, false].map(off => ['bgm/login', 0.4, off]));

  for (const name of ['a', 'b', 'none']) MySoundManager.playUISound(name);
  // 'a' and 'b' hold a player each, while 'none' ends in a 404. The end of 'a' frees the first
  // player for 'c', so there are still two.
  players[0].end();
  MySoundManager.playUISound('c');
  expect(players.map(({ src }) => src)).toEqual(['tmp/res/sound/ui/c.mp3', 'tmp/res/sound/ui/b.mp3']);
  step();
  expect(heard).toEqual([]);
  features.PlatformManager = undefined;
});

test('while a short game has the music, what is asked for waits until the game is over', async () => {
  MySoundManager.isWaiting = true;
  MySoundManager.playBattleLevelMusic();
  await arrive();
  const before = heard.length;
  MySoundManager.isWaiting = false;
  MySoundManager.playCityMusic();
  await arrive();
  expect([before, heard.length]).toEqual([0, 1]);
  MySoundManager.playMusic();
});
