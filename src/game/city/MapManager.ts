import { Global, type Load, MassLoader, Utils } from '../../core';
import { Ease, type EaseFn, Handler, Rect, Sprite, stage, timer } from '../../engine';
import { features } from '../features';
import type { Camera } from './Camera';
import { BuildMapPanel } from './map/BuildMapPanel';

/** Height for which the battlefields are painted. */
const BATTLE_HEIGHT = 1660;

/** What lies below the screens: the city, or a battlefield with its camera. Times are in ms. */
export class MapManager {
  static isInCity = false;
  /** What the city still loads; none before the first entry. */
  static cityRes: Load[] | undefined;

  static readonly battleLayer = new Sprite();
  /** One picture three times: the outer ones are mirrored, so that a wide move of the camera finds no edge. */
  static readonly battleBgImg = ['bg', 'bg', 'bg'];
  static readonly battleBg: Sprite[] = [];
  static battleTex: string[] = [];
  static mapID = 0;

  /** None before the first battle. */
  static mapView: Camera | null = null;
  /** The camera moves. */
  static isCamera = false;
  static isQuake = false;
  /** The camera goes home after a battle, and takes no orders meanwhile. */
  static noTimeScaleModel = false;
  /** The zoom that was asked for last. */
  static camScale = 1;
  private static isResizeDue = false;

  static showMapLayer(value: boolean): void {
    if (!MapManager.isInCity) return;
    if (value) MapManager.enterCity();
    else show(false);
  }

  static enterCity(): void {
    show(true);
    MapManager.checkInit();
  }

  /** Puts the city in the place of a battlefield. */
  static checkInit(): void {
    MapManager.battleLayer.removeSelf();
    MapManager.initCity();
    for (const bar of [features.MenuPanel, features.HeroHeadPanel]) if (bar?.inStage()) bar.ui.visible = true;
  }

  /** The city's map lies on a layer of its own, and stays there. */
  static initCity(): void {
    BuildMapPanel.instance.show();
  }

  static initBattle(): void {
    for (const [i] of MapManager.battleBgImg.entries()) {
      const tile = MapManager.battleLayer.addChild(new Sprite());
      if (i > 0) tile.scaleX = -1;
      MapManager.battleBg.push(tile);
    }
  }

  /** Its pictures can go: they would be kept as long as they are shown. */
  static leaveBattle(): void {
    MapManager.battleLayer.removeSelf();
    for (const tile of MapManager.battleBg) tile.drawing.clear();
  }

  /** Shows a battlefield. One that is still on its way appears when it comes. */
  static enterBattle(mapId: number): void {
    const { battleBg, battleLayer, battleBgImg } = MapManager;
    show(true);
    if (battleBg.length === 0) MapManager.initBattle();
    MapManager.mapID = mapId;
    Global.mapLayer.addChild(battleLayer);
    const paths = battleBgImg.map(name => `res/map/${mapId}/${name}${Utils.getMapBg(mapId)}`);
    MapManager.battleTex = paths;
    drawField();
    if (paths.every(path => MassLoader.getRes(path)?.loaded)) return;
    const late = () => {
      if (MapManager.battleTex === paths && battleLayer.parent) drawField();
    };
    MassLoader.load(paths, Handler.create(null, late));
  }

  static onResize(): void {
    // The camera has the layers in its hands; they follow when it lets go.
    MapManager.isResizeDue = MapManager.isCamera;
    if (MapManager.isCamera) return;
    const { mapLayer, unitLayer, unitMiddleLayer, SIGHT_HEIGHT, STAGE_MAX_HEIGHT } = Global;
    for (const layer of [mapLayer, unitLayer, unitMiddleLayer]) layer.y = SIGHT_HEIGHT - STAGE_MAX_HEIGHT;
    mapLayer.hitArea = new Rect(0, 0, stage.width, stage.height - mapLayer.y);
  }

  // The camera follows the pace of the battle, unless told otherwise.

  static initCamera(): void {
    if (!MapManager.mapView && features.MapView) MapManager.mapView = Global.shakeLayer.addComponent(features.MapView);
    MapManager.mapView?.initLayer();
  }

  static resetCamera(isStop = false): void {
    MapManager.noTimeScaleModel = false;
    MapManager.mapView?.resetCamera(isStop);
  }

  static moveCamera(
    offX: number,
    _isOff = true,
    duration = 300,
    delay = 0,
    offY: number | null = null,
    ease: EaseFn = Ease.quadOut,
    _over = true,
  ): void {
    if (!MapManager.noTimeScaleModel) move(offX, offY, duration / Global.playSpeed, ease, delay / Global.playSpeed);
  }

  /** Whatever the pace, and also while it takes no orders. */
  static moveCameraTo(offX: number, duration = 300, delay = 0, offY: number | null = null): void {
    move(offX, offY, duration, Ease.linear, delay);
  }

  static scaleCamera(value: number, duration: number, delay = 0, isState = false): void {
    MapManager.camScale = value;
    if (!MapManager.noTimeScaleModel) zoom(value, duration, delay, isState, Ease.quadOut);
  }

  /** From here on only orders of this kind count, until the camera is reset. */
  static scaleCameraNoTimeScale(value: number, duration: number, delay = 0, isState = false): void {
    MapManager.noTimeScaleModel = true;
    zoom(value, duration, delay, isState, Ease.sineOut);
  }

  static moveCameraNoTimeScale(
    offX: number,
    _isOff = true,
    duration = 300,
    delay = 0,
    offY: number | null = null,
    isState = false,
  ): void {
    MapManager.noTimeScaleModel = true;
    if (isState) MapManager.changeCameraState(true, (duration + delay) / Global.playSpeed);
    move(offX, offY, duration / Global.playSpeed, Ease.sineOut, delay / Global.playSpeed);
  }

  /** A busy camera is free again after the duration; the last word counts. */
  static changeCameraState(state: boolean, duration = 0): void {
    timer.clear(MapManager, MapManager.changeCameraState);
    MapManager.isCamera = state;
    if (state) timer.once(duration, MapManager, MapManager.changeCameraState, [false]);
    else if (MapManager.isResizeDue) MapManager.onResize();
  }

  /** `a` is the number of swings, `b` the share of them that is left at the end. */
  static quake(offX: number, offY = 1, time = 100, type = 1, index = 0, a = 0, b = 0): void {
    MapManager.mapView?.quake(offX, offY, time, type, index, a, b);
    MapManager.changeQuakeState(true, time);
  }

  static changeQuakeState(state: boolean, duration = 0): void {
    timer.clear(MapManager, MapManager.changeQuakeState);
    MapManager.isQuake = state;
    if (state) timer.once(duration, MapManager, MapManager.changeQuakeState, [false]);
  }

  static stopQuake(): void {
    features.Shake?.stop();
  }
}

function show(value: boolean): void {
  Global.mapLayer.visible = Global.mapLayer.active = value;
}

function move(viewX: number, offY: number | null, duration: number, ease: EaseFn, delay: number): void {
  MapManager.mapView?.moveTo({ viewX, ...(offY !== null && { y: offY }) }, duration, ease, null, delay);
}

function zoom(value: number, duration: number, delay: number, isState: boolean, ease: EaseFn): void {
  const { playSpeed } = Global;
  if (isState) MapManager.changeCameraState(true, (duration + delay) / playSpeed);
  MapManager.mapView?.zoomTo(value, duration / playSpeed, ease, null, delay / playSpeed);
}

function drawField(): void {
  const { mapLayer, STAGE_WIGTH, SIGHT_HEIGHT } = Global;
  MapManager.battleTex.forEach((path, i) => {
    const picture = MassLoader.getRes(path);
    if (!picture?.loaded) return;
    const tile = MapManager.battleBg[i];
    tile.drawing.clear().picture(picture);
    tile.x = (STAGE_WIGTH - picture.width) / 2 + (i === 2 ? 2 * picture.width : 0);
    tile.y = (SIGHT_HEIGHT - BATTLE_HEIGHT) / 2 - mapLayer.y;
  });
}

declare global {
  interface Features {
    MapManager: typeof MapManager;
  }
}

features.MapManager = MapManager;
