import { clock, type SoundChannel, sound } from '../../engine';
import { features } from '../features';
import { GameEvent } from '../GameEvent';
import { GameEventManager } from '../GameEventManager';
import { Global } from '../Global';
import { LangManager } from '../LangManager';
import type { DownloadedFile, HostPlayer, SoundHost } from './host';

/** What several call for at once is heard once. */
const repeatGuard = 50;
const fastest = 2;
/** In ms: somebody may begin to speak so long after he was asked to. */
const voiceDelay = 5000;

let musicOff = false;
let soundOff = false;
/** The track asked for last, even while music is off. */
let targetMusic = '';
let channel: SoundChannel | null = null;
let roleCv: SoundChannel | undefined;
/** When each sound began last. */
const dictSound = new Map<string, number>();
/** Those of the host that are silent. */
const soundPool: HostPlayer[] = [];
/** On a test server one host plays the same track all the time. It has begun. */
let isHasBgMusic = false;

/** Music, sounds and voices, and their two switches. */
export class MySoundManager {
  static readonly soundFormat = '.mp3';
  static readonly soundVolume = 0.7;

  /** A short game has music of its own: what is asked for meanwhile begins when the game is over. */
  static isWaiting = false;

  static init(): void {
    GameEventManager.on(GameEvent.CLOSE_WINDOW, MySoundManager, MySoundManager.onClosePanel);
  }

  static onClosePanel(): void {
    MySoundManager.playUISound('back');
  }

  /** Without a track the music stops. */
  static playMusic(track = '', volume = 0.4): void {
    targetMusic = track;
    if (MySoundManager.isWaiting) return;
    sound.musicVolume = volume;
    if (playOnHost(track, volume)) return;
    const address = `res/sound/${track}.mp3`;
    if (!track || musicOff) sound.stopMusic();
    else if (!channel?.playing || channel.address !== address) channel = sound.playMusic(address);
  }

  /** Switched on again, the track that was asked for last begins. */
  static stopMusic(off: boolean): void {
    if (off === musicOff) return;
    musicOff = off;
    if (targetMusic) MySoundManager.playMusic(targetMusic, sound.musicVolume);
  }

  static getStopMusic(): boolean {
    return musicOff;
  }

  static stopSound(off: boolean): void {
    soundOff = off;
  }

  /** Silent until the player's settings arrive anew. Nothing calls it: music outlasts a short loss of the connection. */
  static onDisconnect(): void {
    MySoundManager.stopMusic(true);
  }

  /** Gives nothing back when the host plays it. */
  static playSound(name: string, volume = MySoundManager.soundVolume, rate = 1, late?: number): SoundChannel | undefined {
    if (soundOff || !name || hasJustBegun(name)) return;
    dictSound.set(name, clock.now);
    const address = `res/sound/${name}${MySoundManager.soundFormat}`;
    const host = features.PlatformManager?.soundHost();
    if (!host) {
      sound.volume = volume;
      sound.rate = Math.min(rate, fastest);
      return sound.play(address, null, late);
    }
    host.downloadFile({
      url: Global.GLOBAL_RESOURCE_HOST + address,
      success: file => {
        if (file.statusCode === 200) MySoundManager.playPlatformSound(file, host);
      },
    });
  }

  static playPlatformSound(file: DownloadedFile, host: SoundHost): void {
    const player = soundPool.pop() ?? newPlayer(host);
    player.src = file.tempFilePath;
    player.loop = false;
    player.volume = MySoundManager.soundVolume;
    player.play();
  }

  static playUISound(name: string, volume?: number, rate?: number): void {
    MySoundManager.playSound(`ui/${name}`, volume, rate);
  }

  static playOnClickSound(): void {
    MySoundManager.playUISound('click');
  }

  static playSkillSound(id: number | string, volume = 0.7, rate = 1): void {
    MySoundManager.playSound(`skill/${id}`, volume, rate);
  }

  /** 0 is no voice. */
  static playGuideSound(id: number | string, volume = 0.7, rate = 1): void {
    if (id) MySoundManager.playSound(`guide/${id}`, volume, rate);
  }

  /** Plays a hero's voice and stops the one before. With `wait` it plays only if no other voice does. */
  static playCvSound(body: number | string, volume = 0.8, rate = 1, wait = false): void {
    const name = `${LangManager.getSoundCvUrl()}cv/${body}/1`;
    // Two of a kind may strike at the same moment: stopped for the second, the first would not be heard either.
    if ((wait && roleCv?.playing) || hasJustBegun(name)) return;
    MySoundManager.stopCvSound();
    roleCv = MySoundManager.playSound(name, volume, rate, voiceDelay);
  }

  static stopCvSound(): void {
    roleCv?.stop();
  }

  static playCityMusic(): void {
    MySoundManager.playMusic('bgm/main', 0.3);
  }

  static playBattleMusic(): void {
    MySoundManager.playMusic('bgm/battle');
  }

  static playBattleLevelMusic(): void {
    MySoundManager.playMusic('bgm/1001', 0.15);
  }

  static playLoginMusic(): void {
    MySoundManager.playMusic('bgm/login');
  }
}

function hasJustBegun(name: string): boolean {
  return clock.now - (dictSound.get(name) ?? -repeatGuard) < repeatGuard;
}

function playOnHost(track: string, volume: number): boolean {
  const host = features.PlatformManager;
  if (!host?.isQQgame() || Global.isTest !== 1) return host?.playMusic(track, volume, musicOff) ?? false;
  if (!isHasBgMusic) host.playMusic('bgm/main', volume, false);
  isHasBgMusic = true;
  return true;
}

function newPlayer(host: SoundHost): HostPlayer {
  const player = host.createInnerAudioContext();
  player.onEnded(() => player.stop());
  player.onStop(() => soundPool.push(player));
  return player;
}
