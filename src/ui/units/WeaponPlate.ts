import { Global, Utils } from '../../core';
import { type Label, Picture, Tween } from '../../engine';
import type { Role } from './Role';

/** The name of a divine weapon's skill, which slides past its bearer. */
export class WeaponPlate extends Picture {
  private readonly label: Label = this.addChild(
    Object.assign(Utils.getNewLabel(), {
      width: 188,
      height: 22,
      y: 12,
      align: 'center',
      color: '#ffe117',
      fontSize: 22,
    }),
  );

  constructor() {
    super('res/image/com/common/frame_shenbingjinengdi.png');
    this.width = 188;
    this.height = 42;
  }

  show(text: string, role: Role): void {
    Tween.clearAll(this);
    this.label.text = text;
    // Its letters read from left to right, whichever way the bearer looks.
    const mirrored = role.scaleX < 0;
    this.label.scaleX = mirrored ? -1 : 1;
    this.label.x = mirrored ? 188 : 0;
    this.x = -250;
    this.y = -role.height - 52;
    this.alpha = 0;
    role.addChild(this);
    const step = 150 / Global.playSpeed;
    const stay = 500 / Global.playSpeed;
    Tween.to(this, { x: -100, alpha: 1 }, step, null, () =>
      Tween.to(this, { x: 150, alpha: 0 }, step, null, () => this.removeSelf(), stay),
    );
  }

  hide(): void {
    Tween.clearAll(this);
    this.removeSelf();
  }
}
