import { type Magic, Utils } from '../../core';
import { Ease, Point, type Press, Sprite, stage, Tween } from '../../engine';
import { RapidScrollView, ScaleButton } from '../../ui';

const HAND = 10492;
/** Around a control, in design px. */
const MARGIN = 40;
const BECKONING = 350;
/** So little, in design px, nobody sees. */
const STILL = 1;
const sides = ['left', 'right', 'top', 'bottom', 'centerX', 'centerY'] as const;
const place = ['x', 'y', 'scaleX', 'scaleY'] as const;

/** Takes one control after another out of its screen, to show it above a cover at the very place where it stood. */
export class Spotlight {
  node: Sprite | null = null;
  /** Where it is at home. */
  home: Sprite | null = null;
  private index = 0;
  /** Where its home stood when it was lifted. */
  private homeCorner = new Point();
  private own: Partial<Sprite> = {};
  /** What a list draws over it, in a layer that lies as the list's own do: the list may place its rows anew meanwhile. */
  private readonly cover = new Sprite();
  private covering: { part: Sprite; layer: Sprite; index: number }[] = [];
  private hand: Magic | null = null;
  private arrived = () => {};

  constructor(private readonly box: Sprite) {
    this.cover.mouseEnabled = false;
  }

  lift(node: Sprite): void {
    this.putBack();
    node.getComponent(ScaleButton)?.reset();
    const parts = partsOver(node);
    this.home = node.parent!;
    this.index = this.home.indexOf(node);
    this.homeCorner = this.home.toNode(new Point(), this.box);
    this.own = Object.fromEntries([...place, ...sides].map(name => [name, node[name]]));
    const { width, height, left, right, top, bottom } = node;
    const corner = node.toNode(new Point(), this.box);
    const unit = node.toNode(new Point(1, 1), this.box);
    for (const side of sides) node[side] = undefined;
    // What was held at both sides had its size from them.
    if (left !== undefined && right !== undefined) {
      node.width = width;
      this.own.width = undefined;
    }
    if (top !== undefined && bottom !== undefined) {
      node.height = height;
      this.own.height = undefined;
    }
    node.scaleX = unit.x - corner.x;
    node.scaleY = unit.y - corner.y;
    node.x = corner.x + node.originX * node.scaleX;
    node.y = corner.y + node.originY * node.scaleY;
    this.node = this.box.addChild(node);
    this.liftCover(parts);
  }

  private liftCover(parts: readonly Sprite[]): void {
    if (parts.length === 0) return;
    const { box, cover } = this;
    this.covering = parts.map(part => ({ part, layer: part.parent!, index: part.parent!.indexOf(part) }));
    const [{ layer }] = this.covering;
    const corner = layer.toNode(new Point(), box);
    const unit = layer.toNode(new Point(1, 1), box);
    cover.x = corner.x;
    cover.y = corner.y;
    cover.scaleX = unit.x - corner.x;
    cover.scaleY = unit.y - corner.y;
    for (const part of parts) cover.addChild(part);
    box.addChild(cover);
  }

  private putCoverBack(): void {
    // The list may have taken some of it for other rows.
    for (const { part, layer, index } of this.covering) if (part.parent === this.cover) layer.addChildAt(part, index);
    this.covering = [];
    this.cover.removeSelf();
  }

  putBack(): void {
    const { node, home, box } = this;
    this.node = this.home = null;
    this.putCoverBack();
    // Its own screen may have taken it meanwhile.
    if (!node || node.parent !== box) return;
    node.getComponent(ScaleButton)?.reset();
    home!.addChildAt(node, this.index);
    Object.assign(node, this.own);
  }

  isBeside(press: Press): boolean {
    return this.node !== null && !this.node.contains(press.target);
  }

  /** Fingers are broad: a press just beside the control may well be meant for it. */
  isNear({ stageX, stageY }: Press): boolean {
    const { x, y, width, height } = this.node!.boundsIn(stage);
    const [across, down] = [stageX - x, stageY - stage.y - y];
    return across > -MARGIN && across < width + MARGIN && down > -MARGIN && down < height + MARGIN;
  }

  /** The hand goes from where the player has tapped to where he should. */
  beckon(press: Press): void {
    if (!this.hand) return;
    const { x, y } = press.placeOn(this.box);
    Tween.clearAll(this.hand);
    this.hand.x = x;
    this.hand.y = y;
    Tween.to(this.hand, { x: this.middle.x, y: this.middle.y }, BECKONING, Ease.quadInOut);
  }

  /** Where the hand is to point: the middle of what is lifted. */
  get middle(): Point {
    const { node, box } = this;
    return node!.toNode(new Point(node!.width / 2, node!.height / 2), box);
  }

  /** The hand goes there, and calls when it has arrived. */
  point({ x, y }: Point, ms: number, arrived: () => void = () => {}): void {
    this.arrived = arrived;
    if (this.hand) {
      Tween.clearAll(this.hand);
      this.hand.visible = true;
      Tween.to(this.hand, { x, y }, ms, null, arrived);
      return;
    }
    this.hand = Utils.playMagic(this.box, x, y, HAND, undefined, true);
    this.hand.zOrder = 999;
    arrived();
  }

  hideHand(): void {
    if (!this.hand) return;
    Tween.clearAll(this.hand);
    this.hand.visible = false;
  }

  end(): void {
    this.putBack();
    this.hand?.dispose();
    this.hand = null;
  }

  /** Rows and sheets may still be sliding in: what is lifted stays with them, and so does the hand. */
  follow(): void {
    const { node, home, box, homeCorner } = this;
    if (!node || !home?.onStage) return;
    const corner = home.toNode(new Point(), box);
    const [across, down] = [corner.x - homeCorner.x, corner.y - homeCorner.y];
    if (Math.abs(across) + Math.abs(down) < STILL) return;
    this.homeCorner = corner;
    node.x += across;
    node.y += down;
    this.cover.x += across;
    this.cover.y += down;
    this.point(this.middle, 0, this.arrived);
  }

  /** The stage has another size. */
  renew(): void {
    const { node } = this;
    if (!node) return;
    this.putBack();
    this.lift(node);
    // The hand may still have been moving.
    this.point(this.middle, 0, this.arrived);
  }
}

function partsOver(node: Sprite): readonly Sprite[] {
  for (let at = node.parent; at; at = at.parent) {
    const list = at.getComponent(RapidScrollView);
    if (list) return list.getItemsOver(node);
  }
  return [];
}
