import { LangManager, type Magic, Utils } from '../../../core';
import { Event, Rect, view } from '../../../engine';
import type { WorldWarBuildNet } from '../../../net';
import { Widget } from '../../../ui';
import { TownState } from '../buildTypes';
import { LAIR_PICTURE, LORD_PICTURE } from './plan';

const { CLOSED, OPEN, READY, TAKEN, NEWS } = TownState;
const folder = 'res/image/com/worldwar/';

const FIGHT = 10051;
const GLORY = 2003;
const LORDS_GLORY = 2004;
/** That effect is drawn higher by this many px. */
const LORDS_RISE = 20;

const marks: Record<number, readonly [icon: string, text: string]> = {
  [READY]: ['icon_jiang', '奖'],
  [TAKEN]: ['icon_zhan', '占'],
  [NEWS]: ['icon_gantanhao', '  ！'],
};

/** The drawn part of a town's picture. Beside it the map is dragged. */
const drawn = new Rect(20, 70, 240, 160);

/** One town on the map: its picture, its name, and how far it is. It stands on the town's middle. */
export class WorldTown extends view('worldwar/WorldTown', Widget) {
  private magic: Magic | null = null;
  private fightEff: Magic | null = null;

  /** To be called once, before `updateData`. */
  place(data: WorldWarBuildNet, tap: (id: number) => void): this {
    this.x = data.x;
    this.y = data.y;
    this.spBuild.hitArea = drawn;
    for (const part of [this.spBuild, this.spName]) part.on(Event.CLICK, null, tap, [data.id]);
    return this;
  }

  updateData({ source, name, state }: WorldWarBuildNet): void {
    const { spBuild, spName, txtName, spTip, txtTip } = this;
    const [icon, text] = marks[state] ?? ['', ''];
    // What cannot be reached yet lies in the mist.
    spBuild.gray = state === CLOSED;
    Utils.loadImage(spBuild, `${folder}${source}.png`);
    spTip.visible = icon !== '';
    spTip.skin = icon && `${folder}${icon}.png`;
    txtTip.text = state === NEWS ? text : LangManager.getLang(text);
    txtName.text = name;
    spName.width = txtName.width + 36;
    spName.x = -spName.width / 2;
    txtName.x = -txtName.width / 2;
    this.endEffects();
    if (state === READY || state === TAKEN) this.glorify(source === LORD_PICTURE);
    if (state === OPEN || (source === LAIR_PICTURE && state !== CLOSED))
      this.fightEff = Utils.playMagic(this.boxFight, 0, 0, FIGHT, undefined, true);
  }

  /** Nobody sees them when the town is out of view. */
  endEffects(): void {
    this.magic?.dispose();
    this.fightEff?.dispose();
    this.magic = this.fightEff = null;
    this.spMagic.visible = false;
  }

  private glorify(isLord: boolean): void {
    this.spMagic.visible = true;
    this.magic = Utils.playMagic(this.spMagic, 0, isLord ? -LORDS_RISE : 0, isLord ? LORDS_GLORY : GLORY, undefined, true);
  }
}
