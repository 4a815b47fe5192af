/*
 * Moves the view by changing the node it sits on and that node's layers. Height and zoom are set
 * on the node itself, while a sideways pan goes to the MapLayer of each child, so that layers can
 * move at different speeds. Pans and zooms are tweens on this object and work through its setters;
 * quakes are left to the AniEffect of the node. initLayer has to run first, since without those
 * components pans and quakes do nothing.
 */
import { features, Global } from '../../../core';
import { Component, Ease, type EaseFn, type Sprite, Tween } from '../../../engine';
import type { Camera } from '../../city/Camera';
import { AniEffect } from './AniEffect';
import { MapLayer } from './MapLayer';

/** The camera of battles: pans, zooms and shakes the layer that holds the ground and all who stand on it. */
export class MapView extends Component implements Camera {
  private _map: Sprite | null = null;
  private _viewX = 0;
  private _zoom = 0;
  private _initX = 0;
  private _initY = 0;

  override onAwake(): void {
    this._map = this.owner;
    this.setInitPos(this.owner.x, this.owner.y);
  }

  initLayer(): void {
    // Adds only what is lacking, so a repeated call does not double the components.
    for (const layer of Global.shakeLayer.children) if (!layer.getComponent(MapLayer)) layer.addComponent(MapLayer);
    if (!Global.shakeLayer.getComponent(AniEffect)) Global.shakeLayer.addComponent(AniEffect);
    this.setPosition(0, 0);
    this.viewX = 0;
    this.zoom = 1;
  }

  resetCamera(isStop = false): void {
    // Comes first, or a pan still running or delayed would overwrite the values set below.
    Tween.clearAll(this);
    this.viewX = this._initX;
    this.y = this._initY;
    this.zoom = 1;
    this._map?.getComponent(AniEffect)?.resetInitPosition(0, this._initY, isStop);
  }

  moveTo(
    param: { viewX?: number; y?: number },
    duration: number,
    ease: EaseFn | null = Ease.quadOut,
    complete: (() => void) | null = null,
    delay = 0,
  ): void {
    // A height counts from the resting one: with _initY 40, a y of 30 leads to 70, and 0 leads
    // back to rest. The caller's object stays unchanged.
    const end = param.y === undefined ? param : { ...param, y: param.y + this._initY };
    Tween.to(this, end as Record<string, number>, duration, ease, complete, delay);
  }

  zoomTo(
    zoom: number,
    duration: number,
    ease: EaseFn | null = Ease.quadOut,
    complete: (() => void) | null = null,
    delay = 0,
  ): void {
    Tween.to(this, { zoom }, duration, ease, complete, delay);
  }

  /** Type 1 swings to the other side for each odd index, type 2 to any side. */
  quake(xoff: number, yoff: number, time: number, type: number, index: number, a = 0, b = 0): void {
    const isTurned = (type === 1 && index % 2 !== 0) || (type === 2 && Math.random() < 0.5);
    this._map?.getComponent(AniEffect)?.doShake(isTurned ? -xoff : xoff, yoff, time, a, b);
  }

  get zoom(): number {
    return this._zoom;
  }

  set zoom(value: number) {
    this._zoom = value;
    if (this._map) this._map.scaleX = this._map.scaleY = value;
  }

  get viewX(): number {
    return this._viewX;
  }

  set viewX(value: number) {
    if (value === this._viewX || !this._map) return;
    // The layers go against the camera: at speed 1 and from 0, a viewX of 200 puts a layer at
    // -200.
    for (const layer of this._map.children) layer.getComponent(MapLayer)?.setView(-value);
    this._viewX = value;
  }

  get y(): number {
    return this._map?.y ?? 0;
  }

  set y(value: number) {
    if (this._map) this._map.y = value;
  }

  setPosition(x = 0, y = 0): void {
    if (this._map) {
      this._map.x = x;
      this._map.y = y;
    }
  }

  /**
   * The height applies at once, x only with the next resetCamera.
   */
  setInitPos(x = 0, y = 0): void {
    this._initX = x;
    this._initY = y;
    this.y = y;
  }

  getInitY(): number {
    return this._initY;
  }
}

declare global {
  interface Features {
    MapView: typeof MapView;
  }
}

features.MapView = MapView;
