import { Global, type SoundHost } from '../../core';

/** What plays sounds in an app. */
export interface Player extends ReturnType<SoundHost['createInnerAudioContext']> {
  destroy(): void;
}

interface App {
  createInnerAudioContext?(): Player;
  downloadFile?(request: { url: string; success(file: { statusCode: number; tempFilePath: string }): void }): void;
}

interface Manner {
  app(): App | undefined;
  /** The track that is already playing plays on; else it begins anew. */
  playsOn?: boolean;
  /** The app plays only what it has downloaded. */
  downloads?: boolean;
  /** One player serves for the whole run; else it goes when the music stops. */
  keepsPlayer?: boolean;
  /** Each track needs a player of its own. */
  needsNew?(): boolean;
}

export interface Music {
  /** False without the app: the page itself can play. */
  play(track: string, volume: number, off: boolean): boolean;
  pause(): void;
  /** The app has silenced the game in the background. */
  resume(): void;
  /** What plays it, made when it is first needed. */
  getAudioContext(): Player | undefined;
}

/** The background music, played by the app. */
export function musicOf({ app, playsOn, downloads, keepsPlayer, needsNew = () => false }: Manner): Music {
  let player: Player | undefined;
  /** Empty while there is to be none. */
  let latest = '';

  function drop(): void {
    player?.stop();
    player?.destroy();
    player = undefined;
  }

  function getAudioContext(): Player | undefined {
    player ??= app()?.createInnerAudioContext?.();
    return player;
  }

  function start(src: string, volume: number): void {
    if (needsNew()) drop();
    player?.stop();
    const context = getAudioContext();
    if (!context) return;
    context.src = src;
    context.volume = volume;
    context.loop = true;
    context.play();
  }

  /** Meanwhile the player may have come to another place, or switched the music off. */
  function download(address: string, volume: number): void {
    app()?.downloadFile?.({
      url: address,
      success: ({ statusCode, tempFilePath }) => {
        if (statusCode === 200 && latest === address) start(tempFilePath, volume);
      },
    });
  }

  return {
    play(track, volume, off) {
      if (!app()) return false;
      const before = latest;
      latest = track && !off ? `${Global.GLOBAL_RESOURCE_HOST}res/sound/${track}.mp3` : '';
      if (!latest && keepsPlayer) player?.stop();
      else if (!latest) drop();
      else if (playsOn && latest === before) return true;
      else if (downloads) download(latest, volume);
      else start(latest, volume);
      return true;
    },
    pause: () => player?.stop(),
    resume() {
      if (latest) player?.play();
    },
    getAudioContext,
  };
}
