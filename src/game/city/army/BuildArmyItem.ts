import { GameEvent, GameEventManager, Utils } from '../../../core';
import { registerNode, timer, view } from '../../../engine';
import type { ArmyPop } from '../../../net';
import { Widget } from '../../../ui';

const RAISED = 10160;
const FIGURES = [1, 2, 3] as const;
/** They turn to stone in the middle of a breath, not before it. */
const FIRST_FRAMES = 10;

/** Odd levels stand on the left, even ones on the right, so that the ladder winds upwards. */
const sides = [
  { tag: 262, arrow: 300, ground: 650, facing: -1, plate: 415, detail: 300, soldiers: 346 },
  { tag: 300, arrow: 400, ground: 42, facing: 1, plate: 133, detail: 40, soldiers: 46 },
];

/** A step of the ladder of soldiers. */
export class BuildArmyItem extends view('build/BuildArmyItem', Widget) {
  constructor() {
    super();
    GameEventManager.on(GameEvent.BUILD_ARMY_UP, this, this.celebrate);
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    GameEventManager.off(GameEvent.BUILD_ARMY_UP, this, this.celebrate);
  }

  setData({ lv, name, icon }: ArmyPop, armyLv: number, topLv: number, canUp: boolean): void {
    const isNext = lv === armyLv + 1;
    const side = sides[lv % 2];
    this.txtLv.text = lv;
    this.txtName.text = name;
    this.imgNext.visible = isNext;
    this.redNext.visible = isNext && canUp;
    this.imgNext.x = side.tag;
    this.imgArrow.x = side.arrow;
    this.imgGround.x = side.ground;
    this.imgArrow.scaleX = this.imgGround.scaleX = side.facing;
    this.imgPlate.x = side.plate;
    this.txtName.x = side.plate + 18;
    this.boxDetail.x = side.detail;
    this.boxSoldiers.x = side.soldiers;
    this.imgLv.x = side.plate - 30;
    this.imgArrow.visible = lv < topLv;
    this.imgPlate.skin = `res/image/com/army/bing_nameBg${Math.ceil(lv / 3)}.png`;
    this.showSoldiers(icon, lv > armyLv);
  }

  private showSoldiers(body: string, isAhead: boolean): void {
    timer.clear(this, this.freeze);
    this.boxSoldiers.gray = isAhead;
    for (const i of FIGURES) {
      const figure = this[`figure${i}`];
      // Set anew, because a figure may still be frozen from the last showing.
      figure.body = '';
      figure.body = body;
    }
    if (isAhead) timer.frameOnce(FIRST_FRAMES, this, this.freeze);
  }

  private freeze(): void {
    for (const i of FIGURES) this[`figure${i}`].role?.skeleton?.pause();
  }

  private celebrate(): void {
    if (this.imgNext.visible && this.onStage) Utils.playMagicOnce(this.boxSoldiers, 150, 130, RAISED, undefined, false, 0.5);
  }
}

registerNode('build/BuildArmyItem', BuildArmyItem);

declare global {
  interface SceneClasses {
    'build/BuildArmyItem': BuildArmyItem;
  }
}
