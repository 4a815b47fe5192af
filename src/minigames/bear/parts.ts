import { Global, Utils } from '../../core';
import { FrameAnimation, type Label, Picture, type Sprite, stage } from '../../engine';

const pictures = 'res/image/com/MiniGame/BearGame';
const animations = 'res/image/com/config/MiniGame/BearGame';

export const animationAt = (name: string) => `${animations}/${name}.ani`;

/** Loaded before the start page: nothing may appear late in a game that goes by steps. */
export const files = [
  ...['bear_jump', 'bear_jump3', 'start_bear', 'tips_bear', 'tips_tipbox', 'winner_bear', 'winner_yanhua'].map(
    name => `${pictures}/${name}.atlas`,
  ),
  ...['Start_bear', 'Tips_bear', 'Tips_sea', 'Tips_tipbox', 'bear_jump', 'bear_jump3', 'winner_bear', 'winner_yanhua'].map(
    animationAt,
  ),
];

/** Something that the bear may meet on his way up. */
export class Bin extends Picture {
  /** The floe that he leaps from decides how high he gets. */
  binType: 'default' | 'super_1' | 'super_2' | undefined;
  myName: 'end' | 'tree' | undefined;
}

type Look = Partial<Pick<Bin, 'x' | 'y' | 'width' | 'height' | 'alpha' | 'zOrder' | 'binType' | 'myName'>>;

export function addPicture(box: Sprite, file: string, look: Look): Bin {
  return box.addChild(Object.assign(new Bin(`${pictures}/${file}`), look));
}

/** Covers the whole canvas, also what a tall phone leaves free above and below. */
export const addGround = (box: Sprite, file: string, look: Look = {}) =>
  addPicture(box, file, { y: -stage.y, width: Global.STAGE_WIGTH, height: stage.height, ...look });

/** Words across a picture or the stage. */
export function addWords(on: Sprite, text: string, width: number, y: number, fontSize: number): Label {
  const label = Utils.getNewLabel(text);
  label.y = y;
  label.width = width;
  label.align = 'center';
  label.fontSize = fontSize;
  label.bold = true;
  label.color = '#ffffff';
  label.stroke = 5;
  label.strokeColor = '#1f4b74';
  return on.addChild(label);
}

export function addAnimation(box: Sprite, name: string, x: number, y: number, scale: number, zOrder = 0): FrameAnimation {
  const animation = new FrameAnimation(animationAt(name));
  animation.x = x;
  animation.y = y;
  animation.scaleX = scale;
  animation.scaleY = scale;
  animation.zOrder = zOrder;
  return box.addChild(animation).play();
}
