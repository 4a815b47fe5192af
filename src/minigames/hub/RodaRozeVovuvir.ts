import { Global, Hero } from '../../core';
import { Handler, sound, storage } from '../../engine';
import { features } from '../../game/features';
import { Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { LoadingPanel } from '../../ui';
import { folders, type Game } from './games';

/** Each is loaded when it opens. */
const games = import.meta.glob<{ default: Game }>('../*/game.ts');

/** The screens of the towers, which enter themselves in `features`. */
const towers = import.meta.glob('../tower/game.ts');

const TOWER_LEVEL = 8;

/** The game that is being played. */
let played: Game | null = null;

/** The hub of the mini games. A build carries one at most: before the login, or, where it is a tower, in the city. */
export class RodaRozeVovuvir {
  static readonly ZAVO_GAME_1 = 1;
  static readonly ZAVO_GAME_2 = 2;
  static readonly PLANE_WAR_GAME = 3;
  static readonly ARROW_GAME = 4;
  static readonly HRD_GAME = 5;
  static readonly SGTF_GAME = 6;
  static readonly PTYX_GAME = 7;
  static readonly CONNECT_GAME = 8;
  static readonly HANGUP_GAME = 9;
  static readonly PARKOUR_GAME = 10;
  static readonly PARKOUR_GAME2 = 11;
  static readonly PTYX_GAME2 = 12;
  static readonly BEAR_GAME = 13;
  static readonly THREE_GAME = 14;

  /** Opens the build's own game, unless it was shown before; that game connects when it is left. */
  static getStandAloneGames(): boolean {
    const id = Global.SMALL_GAME_ID;
    const load = games[`../${folders[id]}/game.ts`];
    if (!load || wasShown()) return false;
    // Who has just chosen a server sees nothing else by now.
    if (!LoadingPanel.instance.inStage()) LoadingPanel.instance.open('', '', false, true);
    load().then(
      ({ default: game }) => {
        played = game;
        game.begin?.(id);
        const [first] = game.screens;
        // Without it there is no way on: if its files don't come, the player may try again.
        first.essential = true;
        first.pushShowedCallback(Handler.create(LoadingPanel.instance, LoadingPanel.instance.close));
        first.show();
        RodaRozeVovuvir.recordEnterGame();
      },
      error => {
        // Who cannot play still comes into the city.
        console.warn(error);
        LoadingPanel.instance.close();
        features.GameWorld?.connect();
      },
    );
    return true;
  }

  /** Whether results lead on to the city: once the player has been here for a while. */
  static leadsOn(): boolean {
    return Date.now() - Global.XYX_STARTTIME > Global.XYX_DELAYTIME * 1000;
  }

  /** Leaves for the game server; without `bSkip` only if results lead on, which the answer tells. */
  static enterFromXYX(bSkip = false): boolean | undefined {
    if (!bSkip && !RodaRozeVovuvir.leadsOn()) return false;
    features.GameWorld?.connect();
    endGame();
    return bSkip ? undefined : true;
  }

  static recordEnterGame(): void {
    if (PlatformManager.isGQ() && Global.isTest !== 1) storage.set(recordKey(), '1');
  }

  /** Offers the tower of the build, once for each server. */
  static openZavoGame(): void {
    if (!PlatformManager.isGQ() || Global.isTest === 1 || !towerName() || Hero.roleBase.lv < TOWER_LEVEL || wasShown()) return;
    Promise.all(Object.values(towers).map(load => load())).then(() => Msg.CG_SHENMOHUANJING_MAIN(), console.warn);
  }

  static getEnterPanel() {
    return screenOfTower('Panel');
  }

  static getBattlePanel() {
    return screenOfTower('BattlePanel');
  }

  static getEndPanel() {
    return screenOfTower('End');
  }
}

/** Nothing of a game comes back in the city. */
function endGame(): void {
  const game = played;
  played = null;
  if (!game) return;
  game.end?.();
  for (const screen of game.screens) screen.dispose();
  sound.stopAll();
}

const recordKey = () => `${Global.SMALL_GAME_ID}_${Global.GLOBAL_SERVER_ID}`;
const wasShown = () => Number.parseInt(storage.get(recordKey()) ?? '', 10) === 1;

/** What the names of the tower's screens begin with. */
const towerName = () =>
  (({ [RodaRozeVovuvir.ZAVO_GAME_1]: 'Shenmo', [RodaRozeVovuvir.ZAVO_GAME_2]: 'GG' }) as const)[Global.SMALL_GAME_ID];

function screenOfTower<Kind extends 'Panel' | 'BattlePanel' | 'End'>(kind: Kind) {
  const name = towerName();
  return (name && features[`${name}${kind}`]) ?? null;
}

declare global {
  interface Features {
    RodaRozeVovuvir: typeof RodaRozeVovuvir;
  }
}

features.RodaRozeVovuvir = RodaRozeVovuvir;
