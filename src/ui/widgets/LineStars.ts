import { Utils } from '../../core';
import { Picture, registerNode, Sprite } from '../../engine';
import { addStar, removeStars } from './starPictures';

const GREY = 'res/image/com/grid/image_xingxing0.png';
const GOLD = 'res/image/com/grid/image_xingxing.png';

/** A row or column of stars, or of any picture. With a greatest count it stands over as many empty places. */
export class LineStars extends Sprite {
  static readonly HORIZONTAL = 1;
  static readonly VERTICAL = 2;
  /** Leaves the row where it is. */
  static readonly DEFALUT_CENTER_X = -9999;

  private space = 3;
  private _dir: number = LineStars.HORIZONTAL;
  private _isLeft = false;
  private _isMiddle = false;
  private _centerx: number = LineStars.DEFALUT_CENTER_X;
  private _starSkin = GOLD;
  private _starBgSkin = GOLD;
  private _maxCount = 0;
  private _count = 0;
  private readonly starBgs: Picture[] = [];
  private readonly nowStars: Picture[] = [];

  /** Between two stars. */
  setSpace(space: number): void {
    this.space = space;
  }

  setDirection(direction: number): void {
    this._dir = direction;
  }

  /** Whether the row keeps its place in spite of a centre. */
  setLeft(value: boolean): void {
    this._isLeft = value;
  }

  /** Whether the middle of the empty places stands on x. */
  setMiddle(value: boolean): void {
    this._isMiddle = value;
  }

  /** The x of the parent on which the middle of the row is to stand. */
  setCenterX(x: number): void {
    this._centerx = x;
  }

  /** The empty places that there are already keep theirs. */
  setSkins(star: string, place: string): void {
    this._starSkin = star;
    this._starBgSkin = place;
  }

  setMaxCount(count: number): void {
    if (count === this._maxCount) return;
    this._maxCount = count;
    while (this.starBgs.length < count) this.starBgs.push(this.addChildAt(new Picture(this._starBgSkin), this.starBgs.length));
    const across = this._dir === LineStars.HORIZONTAL;
    const { width = 0, height = 0 } = this.starBgs[0] ?? {};
    const step = (across ? width : height) + this.space;
    const start = across && this._isMiddle ? (-(count - 1) * step) / 2 - width / 2 : 0;
    this.starBgs.forEach((place, i) => {
      place.visible = i < count;
      place[across ? 'x' : 'y'] = start + i * step;
    });
  }

  /** With `tiers`, as heroes count them: from 6 and from 10 on in other colours. */
  setCount(count: number, tiers = false): void {
    if (this._maxCount > 0 && count > this._maxCount) return;
    this._count = count;
    if (tiers) this.setDefaultSkin();
    this.updatStar();
  }

  setDefaultSkin(): void {
    const count = this._count;
    this.setSkins(...twice(Utils.getHeroStarSkin(count)));
    this._count = count < 6 ? count : count < 10 ? count - 5 : 1;
    this._centerx = count < 10 ? 0 : 10;
  }

  setGrayStar(grey: boolean): void {
    this.setSkins(...twice(grey ? GREY : GOLD));
    this.updatStar();
  }

  updatStar(): void {
    this.clear();
    const { starBgs, nowStars, _starSkin: skin } = this;
    if (this._maxCount > 0) {
      for (const { x, y } of starBgs.slice(0, this._count)) nowStars.push(addStar(this, skin, x, y));
      return;
    }
    const across = this._dir === LineStars.HORIZONTAL;
    for (let i = 0; i < this._count; i++) {
      const at = i * ((nowStars[0]?.width ?? 0) + this.space) - 1;
      nowStars.push(across ? addStar(this, skin, at, -1) : addStar(this, skin, -1, at));
    }
    const last = nowStars.at(-1);
    if (last && across && !this._isLeft && this._centerx !== LineStars.DEFALUT_CENTER_X)
      this.x = this._centerx - (last.x + last.width) / 2;
  }

  clear(): void {
    removeStars(this.nowStars);
  }
}

const twice = (skin: string): [string, string] => [skin, skin];

registerNode('LineStars', LineStars);

declare global {
  interface SceneClasses {
    LineStars: LineStars;
  }
}
