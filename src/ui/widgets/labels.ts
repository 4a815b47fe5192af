import { LangManager, Utils } from '../../core';
import type { Label, Sprite } from '../../engine';
import { BROWN, CREAM, INK, signals } from '../grids/inks';

export type LabelLook = Partial<
  Pick<
    Label,
    | 'name'
    | 'x'
    | 'y'
    | 'centerX'
    | 'centerY'
    | 'anchorX'
    | 'anchorY'
    | 'leading'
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

/** Whether somebody is there, or how long ago he left. */
export function writeOnline(label: Label, isOnline: boolean, secondsAgo: number): void {
  label.text = isOnline ? LangManager.getLang('在线') : Utils.toClockHMSBefore(secondsAgo);
  label.color = isOnline ? signals().good : signals().open;
}

/** The colours of texts: on paper, or `outlined` on wood, pictures and buttons. */
export const textLook = (outlined: boolean): LabelLook =>
  outlined ? { color: CREAM, stroke: 3, strokeColor: INK } : { color: BROWN };

/** "3/10", jade once it is reached. `words` stand around it, as in "（{1}）". */
export function writeProgress(label: Label, now: number, need: number, words = '{1}'): void {
  label.text = LangManager.getLangArg(words, [`${now}/${need}`]);
  label.color = now >= need ? signals().good : signals().open;
}
