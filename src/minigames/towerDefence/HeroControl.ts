import { Component, clock, Event, type Label, registerComponent, Skeleton, type Sprite } from '../../engine';
import { DogfaceControl } from './DogfaceControl';
import { SoundManager } from './SoundManager';
import { Tools_UI } from './Tools_UI';
import { type HeroRow, qualityColours } from './tables';

const SpineRootUrl = 'res/spine/hero/';
const SCALE = 0.6;

/** Around his belt he sees soldiers, around his feet he strikes them. */
const SIGHT = { x: 50, y: 65, radius: 150 };
const BLOW = { x: 50, y: 130, radius: 200 };

/** Somebody who strikes all soldiers around him, once he stands beside the road. */
export class HeroControl extends Component {
  static readonly MAX_LEVEL = 5;

  box_spine: Sprite | null = null;
  text_name: Label | null = null;
  text_level: Label | null = null;
  /** How far he sees, shown while he is carried. */
  range: Sprite | null = null;

  configData!: HeroRow;
  /** He stands beside the road. */
  isRun = false;
  attackObjList: DogfaceControl[] = [];
  /** Where he goes back to. */
  startPos = { x: 0, y: 0 };
  skeleton!: Skeleton;
  curLevel = 1;
  /** In seconds, towards the next blow. */
  attack_interval_timed = 0;

  override onAwake(): void {
    const { name, quality, spineName } = this.configData;
    this.skeleton = this.box_spine!.addChild(new Skeleton(`${SpineRootUrl}${spineName}.sk`));
    this.skeleton.scaleX = this.skeleton.scaleY = SCALE;
    this.skeleton.on(Event.LABEL, this, this.Attack);
    this.skeleton.on(Event.STOPPED, this, this.rest);
    this.rest();
    this.text_name!.text = name;
    this.text_name!.color = qualityColours[quality];
    this.range!.drawing.circle(SIGHT.x, SIGHT.y, SIGHT.radius, '#ffe27a38', '#fff4d8', 3);
    this.showLevel();
  }

  private rest(): void {
    this.skeleton.play('idle');
  }

  /** Somebody like him was recruited. */
  levelUp(): void {
    this.curLevel++;
    Tools_UI.pop(this.text_level!, 2.5);
  }

  private showLevel(): void {
    this.text_level!.text = `LV ${this.curLevel}`;
  }

  override onUpdate(): void {
    this.showLevel();
    this.owner.zOrder = this.owner.y;
    if (!this.isRun) return;
    if (this.attack_interval_timed < this.configData.attackSpeed[this.curLevel - 1]) {
      this.attack_interval_timed += clock.delta / 1000;
      return;
    }
    if (!this.skeleton.template?.loaded) return;
    // The fallen still lie there for a moment.
    this.attackObjList = this.soldiersWithin(SIGHT).filter(({ isRun }) => isRun);
    if (this.attackObjList.length === 0) return;
    this.attack_interval_timed = 0;
    this.skeleton.play('attack1', false);
  }

  Attack(): void {
    SoundManager.play(SoundManager.SoundConfig.attack2);
    for (const soldier of this.soldiersWithin(BLOW)) {
      soldier.hp -= this.configData.attackValue[this.curLevel - 1];
      soldier.Hit();
    }
  }

  private soldiersWithin({ x, y, radius }: typeof SIGHT): DogfaceControl[] {
    const { owner } = this;
    const found: DogfaceControl[] = [];
    for (const node of owner.parent!.children) {
      const soldier = node.getComponent(DogfaceControl);
      if (soldier && Math.hypot(node.x - owner.x - x, node.y - owner.y - y) < radius) found.push(soldier);
    }
    return found;
  }
}

registerComponent('HeroControl', HeroControl);

declare global {
  interface SceneComponents {
    HeroControl: HeroControl;
  }
}
