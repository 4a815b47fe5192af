import { Action, Utils } from '../../core';
import { Rect, Sprite } from '../../engine';
import { Figure } from '../../ui';

/** Somebody on a floor, feet at his place, with his power below them. */
export class Climber extends Sprite {
  private readonly figure = this.addChild(new Figure());
  private readonly txtPower = this.addChild(Utils.getNewLabel());
  private _power = 0;

  /** Who is mirrored looks to the left: he is an enemy. */
  constructor(
    body: string | number,
    power: number,
    private readonly mirrored = false,
  ) {
    super();
    this.figure.size = 0.4;
    this.figure.mirrored = mirrored;
    this.figure.action = Action.STAND;
    this.figure.body = body;
    const { txtPower } = this;
    txtPower.x = -80;
    txtPower.y = 18;
    txtPower.width = 160;
    txtPower.align = 'center';
    txtPower.fontSize = 34;
    txtPower.bold = true;
    txtPower.color = mirrored ? '#ffd9c4' : '#c9f7b0';
    txtPower.stroke = 6;
    txtPower.strokeColor = '#24150e';
    this.power = power;
    this.hitArea = new Rect(-50, -130, 100, 190);
  }

  get power(): number {
    return this._power;
  }

  set power(value: number) {
    this._power = value;
    this.txtPower.text = value;
  }

  /** His blow, and how it lands on the one before him. */
  attack(): void {
    this.figure.role?.play(Action.ATTACT1, false);
    this.play(810801, 100, 100, 0.4);
  }

  play(effect: number, x: number, y: number, scale: number): void {
    const played = Utils.playMagic(this, this.mirrored ? -x : x, y, effect, undefined, false, scale);
    if (this.mirrored) played.scaleX = -1;
  }
}
