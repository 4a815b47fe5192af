import { ColourFilter, Label, Point, RichText, type SceneNode, type Sprite, type View } from '../../engine';
import { Global } from '../Global';
import { MassLoader } from '../MassLoader';
import { TTFUtils } from '../TTFUtils';

/** The scene file of a view class; none for one that has no scene. */
export function getClassJson(type: new () => View): string {
  const path: string | undefined = type.prototype.__path;
  return path ? `${path}.json` : '';
}

/** What lies in the first node of this name, as data to build rows from. */
export function getItemJson(nodes: SceneNode[], name: string): SceneNode[] | null {
  for (const { props, child = [] } of nodes) {
    const found = props.name === name ? child : getItemJson(child, name);
    if (found) return found;
  }
  return null;
}

/** The same in the scene of a view. */
export function getItemJsonByName(view: View, name: string): SceneNode[] | null {
  const scene = MassLoader.getRes(`${view.__path}.json`);
  return scene ? getItemJson(scene.child, name) : [];
}

export function getChildByName(root: Sprite | null, name: string): Sprite | null {
  return root?.find(name) ?? null;
}

export function removeAllChildByName(parent: Sprite, name: string): void {
  for (const child of [...parent.children]) if (child.name === name) parent.removeChild(child);
}

export function getChildPos(node: Sprite, ancestor: Sprite): Point {
  return node.toNode(new Point(), ancestor);
}

export function ToGlobal(node: Sprite): Point {
  return node.toStage();
}

/** What tall screens have more than a scene's own height. */
export function getDY(): number {
  return Math.max(Global.SIGHT_HEIGHT - Global.STAGE_HEIGHT, 0);
}

export function getNewText(fontKind?: number): Label {
  return getNewLabel('', fontKind);
}

export function getNewLabel(text: string | number = '', fontKind?: number): Label {
  const label = new Label(text);
  if (fontKind)
    TTFUtils.getInstance().setCustomTTF(fontKind, font => {
      if (font) label.font = font;
    });
  return label;
}

export function getNewHtml(): RichText {
  return new RichText();
}

export const grayFilter = ColourFilter.grey;
export const grayFilterArray = [grayFilter];

export function setGray(node: Sprite, on: boolean): void {
  node.gray = on;
}

export function setRed(redDot: Sprite, on: boolean): void {
  redDot.visible = on;
}

/** Darkens what is locked or already taken. */
export function setMask(node: Sprite, on: boolean): void {
  const others = (node.filters ?? []).filter(filter => filter !== ColourFilter.dim);
  node.filters = on ? [...others, ColourFilter.dim] : others;
}
