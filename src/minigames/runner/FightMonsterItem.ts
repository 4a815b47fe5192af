import {
  Body,
  Component,
  clock,
  Event,
  type FrameAnimation,
  type Label,
  type Picture,
  registerComponent,
  type Sprite,
} from '../../engine';
import { playSound } from '../playSound';
import { FightManager } from './FightManager';
import { kindOf, leave } from './items';

/** Stands in the way, with more hit points the stronger the hero is. */
export class FightMonsterItem extends Component {
  image: Picture | null = null;
  txtHp: Label | null = null;
  /** Plays when it falls. */
  puff: FrameAnimation | null = null;
  pictures: string[] = [];
  private hp = 0;

  override onAwake(): void {
    this.owner.on(Event.TOUCH, this, this.onTouch);
    this.puff!.on(Event.ENDED, this, () => leave(this.owner));
  }

  override onEnable(): void {
    const { curBulletAttack, curBulletWidth } = FightManager;
    this.hp = Math.floor(5 + Math.random() * 10 * curBulletAttack * curBulletWidth);
    this.txtHp!.text = `${this.hp}`;
    this.image!.skin = this.pictures[Math.floor(Math.random() * this.pictures.length)];
    this.stand(true);
  }

  /** Sways, and swells again after each hit. */
  override onUpdate(): void {
    const image = this.image!;
    image.rotation = 4 * Math.sin(clock.now / 130);
    image.scaleX = image.scaleY += (1 - image.scaleY) * 0.25;
  }

  private onTouch(other: Sprite): void {
    if (kindOf(other) !== 'bullet') return;
    this.hp = Math.max(this.hp - FightManager.curBulletAttack, 0);
    this.txtHp!.text = `${this.hp}`;
    this.image!.scaleX = this.image!.scaleY = 0.86;
    if (this.hp > 0) return;
    this.stand(false);
    playSound('attack2');
    this.puff!.play(false);
  }

  /** What has fallen stops neither bolts nor the hero. */
  private stand(stands: boolean): void {
    // It may have left in the middle of its last fall.
    this.puff!.stop();
    this.owner.getComponent(Body)!.kind = stands ? 'monster' : '';
    this.image!.visible = this.txtHp!.visible = stands;
    this.puff!.visible = !stands;
  }
}

registerComponent('FightMonsterItem', FightMonsterItem);

declare global {
  interface SceneComponents {
    FightMonsterItem: FightMonsterItem;
  }
}
