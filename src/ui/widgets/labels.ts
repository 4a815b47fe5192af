import { Utils } from '../../core';
import type { Label, Sprite } from '../../engine';

export type LabelLook = Partial<
  Pick<
    Label,
    | 'name'
    | 'x'
    | 'y'
    | 'centerX'
    | 'centerY'
    | 'width'
    | 'height'
    | 'zOrder'
    | 'fontSize'
    | 'color'
    | 'bold'
    | 'align'
    | 'valign'
    | 'stroke'
    | 'strokeColor'
    | 'overflow'
  >
>;

/** A text that a widget has only when it needs one. `fontKind` is one of `TTF_TYPE`. */
export function addLabel(parent: Sprite, look: LabelLook, fontKind?: number): Label {
  return parent.addChild(Object.assign(Utils.getNewLabel('', fontKind), look));
}
