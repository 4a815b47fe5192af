/*
 * Draws a bar that fills with energy, with the strip and its hidden level text hung in one box.
 * `init` gives the strip its picture and empties it, so `setBar` has to come after it.
 */
import { Utils } from '../../core';
import { Picture, Sprite } from '../../engine';

const folder = 'res/image/com/battle/firstBattle/';
const LENGTH = 167;

/** The energy of the player's own pet. */
export class PetEnergyBar extends Sprite {
  private readonly box = this.addChild(new Sprite());
  private readonly bloodDi = this.box.addChild(Object.assign(new Picture(`${folder}shenxian_buffbg.png`), { x: 14 }));
  private readonly bloodBar = this.bloodDi.addChild(Object.assign(new Picture(), { x: 8, y: 5.5, sizeGrid: '0,0,0,88' }));
  private readonly textLevel = this.box.addChild(
    Object.assign(Utils.getNewText(), { x: 83, y: 5, fontSize: 20, color: '#ffffff', stroke: 2, strokeColor: '#503f5e' }),
  );

  init(_type: number, _lv: number, _camp: number): void {
    this.bloodBar.skin = `${folder}shenxian_buff.png`;
    this.textLevel.text = '0';
    this.textLevel.visible = false;
    this.setBar(0);
  }

  /** From 0 to 100. */
  setBar(energy: number): void {
    // More than 100 counts as 100: 50 gives 83.5 px, 130 gives the full 167.
    this.bloodBar.width = (LENGTH * Math.min(energy, 100)) / 100;
  }
}
