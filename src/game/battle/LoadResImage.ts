import { MassLoader } from '../../core';
import { Component, timer } from '../../engine';

const KEPT = 10000;

/** Remembers what its owner has shown, and releases it some time after he has left the stage. */
export class LoadResImage extends Component {
  /** The owner changes his picture: all of them count. */
  isChangeEvent = false;
  readonly skins: string[] = [];

  override onEnable(): void {
    timer.clear(this, this.release);
    this.record();
  }

  override onUpdate(): void {
    if (this.isChangeEvent) this.record();
  }

  override onDisable(): void {
    timer.once(KEPT, this, this.release);
  }

  private record(): void {
    const { texture } = this.owner;
    const address = typeof texture === 'string' ? texture : (texture?.address ?? '');
    if (address && !this.skins.includes(address)) this.skins.push(address);
  }

  private release(): void {
    this.record();
    for (let i = this.skins.length - 1; i >= 0; i--) {
      if (!MassLoader.getRes(this.skins[i])) continue;
      MassLoader.clearTextureRes(this.skins[i]);
      this.skins.splice(i, 1);
    }
  }
}
