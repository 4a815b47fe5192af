/*
 * Lays out one row of the detail page from the description that showEntry returns for its
 * category. Hero, picture, items and mark are put down from the outer edge inwards, and the texts
 * get the room that remains. filled holds the next free position, so the order of the calls in
 * setData is the order on screen. Positions are reckoned as for the left side, and place mirrors
 * them for the right one. Call setData once per row, since filled is not set back and boxCells is
 * not emptied.
 */
import { Event, type Label, Picture, registerNode, type Sprite, view } from '../../../../engine';
import { type HeroSimple, Msg } from '../../../../net';
import { Grid, GridType, Widget } from '../../../../ui';
import { IDTYPE } from './categories';
import { showEntry } from './entries';

const EDGE = 10;
const GAP = 6;
const RIGHT = 2;
const SHORT_NAME = 76;
const LONG_NAME = 130;

/** Something that one of two players has. */
export class ComparisonZlItem extends view('comparison/ComparisonZlItem', Widget) {
  /** How far it is filled, from the outer edge. */
  private filled = EDGE;
  private isRight = false;

  /** `side`: 1 is the player himself, on the left, 2 the other one. */
  setData(idType: number, uuid: string, side: number, data: object): void {
    this.isRight = side === RIGHT;
    const {
      hero,
      frame,
      picture,
      items = [],
      scale = 1,
      name = '',
      level = '',
      mark,
      power,
    } = showEntry[idType](data, this.isRight);
    // A power that is given but empty still means the small layout, just without the power box.
    const isSmall = power !== undefined;
    // The owner is passed for the hero category alone, and with it the cell can be tapped.
    if (hero) this.addHero(hero, isSmall ? 0.5 : 0.8, idType === IDTYPE.WUJIANG ? uuid : null);
    if (picture) this.addPicture(picture, frame);
    this.addItems(items, scale, isSmall);
    this.txtHero.visible = isSmall;
    this.txtHero.text = hero?.name ?? '';
    // The power makes room for a long name.
    this.txtHero.width = LONG_NAME;
    // A name 60 px wide keeps 76, one of 100 gets 100. Both places below need this width, so it is
    // settled before them.
    this.txtHero.width = Math.max(SHORT_NAME, this.txtHero.textWidth);
    this.boxPower.visible = !!power;
    this.txtPower.text = power ?? '';
    if (isSmall) this.place(this.txtHero, EDGE - GAP, this.txtHero.width);
    if (isSmall) this.place(this.boxPower, this.txtHero.width + EDGE, this.boxPower.width);
    if (mark) this.put(Object.assign(new Picture(`res/image/com/${mark}.png`), { width: 30, height: 30 }), 30, 36);
    // What is strengthened reads the same on both sides.
    const align = this.isRight && idType !== IDTYPE.QIANGHUA ? 'right' : 'left';
    this.write(this.txtName, name, align);
    this.write(this.txtLevel, level, align);
  }

  private addHero(hero: HeroSimple, scale: number, owner: string | null): void {
    const cell = new Grid();
    cell.setType(owner === null ? GridType.HERO2 - Grid.GRID_TYPE3 : GridType.HERO2);
    cell.setItemData(hero);
    if (owner !== null) cell.on(Event.CLICK, this, () => Msg.CG_HERO_SHARE_DATA(0, owner, hero.index));
    // A small cell sits at the top, as the hero's name and the power stand beneath it; a large one
    // is centred.
    this.put(cell, Grid.WIDTH * scale, scale < 0.8 ? 10 : undefined, scale);
  }

  private addPicture(picture: string, frame?: string): void {
    const size = 88;
    const ground = frame ? new Picture(`res/image/com/${frame}.png`) : new Picture();
    ground.width = size;
    ground.height = size;
    // 76 px inside 88 leaves a rim of 6 px on each side.
    const inner = Object.assign(new Picture(`res/image/com/${picture}.png`), { width: 76, height: 76, x: 6, y: 6 });
    ground.addChild(inner);
    this.put(ground, size);
  }

  private addItems(items: readonly object[], scale: number, isSmall: boolean): void {
    // Shared out before the first cell is put down, so the cells come out equal. With 100 px
    // filled, four items get (322 - 100 - 10) / 4 = 53 px each, so a cell is at most 47 wide.
    // Math.max avoids dividing by zero when there are no items.
    const room = (this.width - this.filled - EDGE) / Math.max(items.length, 1);
    const size = Math.min(Grid.WIDTH * scale, room - GAP);
    for (const item of items) {
      const cell = new Grid();
      cell.setType(GridType.ITEM1);
      cell.setItemData(item);
      this.put(cell, size, isSmall ? 10 : undefined, size / Grid.WIDTH);
    }
  }

  /**
   * `size` is the width after scaling; without a y of its own the node is centred, so 88 px in a
   * row of 104 start at 8.
   */
  private put(node: Sprite, size: number, y = (this.height - size) / 2, scale = 1): void {
    node.scaleX = node.scaleY = scale;
    node.y = y;
    this.boxCells.addChild(node);
    this.place(node, this.filled, size);
    this.filled += size + GAP;
  }

  private place(node: Sprite, at: number, width: number): void {
    // On the right, 88 px at 10 become x 322 - 10 - 88 = 224.
    node.x = this.isRight ? this.width - at - width : at;
  }

  private write(label: Label, text: string, align: Label['align']): void {
    // After one picture filled is 10 + 88 + 6 = 104, which leaves 208 px for the text.
    const width = this.width - this.filled - EDGE;
    label.text = text;
    label.align = align;
    label.width = width;
    this.place(label, this.filled, width);
  }
}

registerNode('comparison/ComparisonZlItem', ComparisonZlItem);

declare global {
  interface SceneClasses {
    'comparison/ComparisonZlItem': ComparisonZlItem;
  }
}
