import { Hero, type Magic, Utils } from '../../core';
import { pool, view } from '../../engine';
import type { LongxueCityOnceNet } from '../../net';
import { Widget } from '../../ui';
import { flagOf } from '../guild/flagOf';
import { DragonLairData } from './DragonLairData';
import { Tier } from './plan';

const SIGN = 'DragonLairItem';
/** Distance between the foot of a mine and the number below it. */
const RISE = 2;
/** Towns whose picture is turned round, so that not all look alike. */
const mirrored = [1, 3];
/** Positions of the number and of the name, by tier: their pictures differ in height. */
const heights: Readonly<Record<number, readonly [count: number, name: number]>> = {
  1: [120, -30],
  2: [130, -35],
  3: [135, -30],
  4: [160, -5],
  5: [135, -30],
};

/** A town or a mine on the map. */
export class DragonLairItem extends view('dragonlair/DragonLairItem', Widget) {
  private magic: Magic | null = null;

  static getInstance(): DragonLairItem {
    return pool.take(SIGN, () => new DragonLairItem());
  }

  setData({ id, type, name, maxCnt }: LongxueCityOnceNet, index: number): void {
    const isTown = type === Tier.TOWN;
    const { unionUuid, uuid, bannerID, colors } = DragonLairData;
    const present = DragonLairData.getLongXueCityUuidList(index, id)?.uuidList ?? [];
    this.iconCity.visible = isTown;
    this.iconCity.scaleX = mirrored.includes(id) ? -1 : 1;
    this.magic?.dispose();
    this.magic = isTown ? null : Utils.playMagic(this.sp, 0, 0, `kuangchang_${type - 1}`, undefined, true);
    const [countY, nameY] = heights[type] ?? heights[Tier.TOWN];
    this.sp.y = countY - RISE;
    this.boxCnt.y = countY;
    this.boxTop.y = nameY;
    this.boxCnt.visible = !isTown;
    this.txtTitle.text = name;
    this.txtTitle.color = colors[type] ?? colors[Tier.TOWN];
    this.txtCnt.text = `${present.length}/${maxCnt}`;
    this.boxHead.visible =
      unionUuid !== '' && present.some(other => other.unionUuid === unionUuid && other.uuid !== (uuid || Hero.uuid));
    if (bannerID > 0) this.head.skin = flagOf(bannerID);
  }

  dispose(): void {
    this.magic?.dispose();
    this.magic = null;
    this.offAll();
    pool.give(SIGN, this);
  }
}
