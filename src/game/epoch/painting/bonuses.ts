/*
 * Turns a painting's bonuses into texts and puts them into the layout made for that many, and
 * builds the path of its picture. Both dialogs that show a painting in full share it.
 */
import { LangManager, RoleAttr, Utils } from '../../../core';
import type { Box, Label } from '../../../engine';
import type { WallPaintNet } from '../../../net';

/** Writes what a painting brings: first for the heroes, then for the city. */
export function showBonuses(boxes: readonly Box[], { attr, busiAttr }: WallPaintNet): void {
  const texts = [
    ...attr.map(one => `${RoleAttr.getAttrName(one)}+${RoleAttr.getAttrValue(one)}`),
    ...busiAttr.map(one => {
      const name = LangManager.getLang(Utils.getBuildAttr(one.key)?.[3].name ?? '');
      return name + LangManager.gap + Utils.getSpeedValue(one);
    }),
  ].slice(0, boxes.length);
  boxes.forEach((box, i) => {
    // One hero bonus and two for the city make three texts, so boxes[2] shows and its txtAttr1 to
    // txtAttr3 are filled. With no bonuses all boxes are hidden.
    box.visible = i === texts.length - 1;
  });
  texts.forEach((text, i) => {
    (boxes[texts.length - 1].childNamed(`txtAttr${i + 1}`) as Label).text = text;
  });
}

export const pictureOf = ({ icon }: WallPaintNet) => `res/image/com/painting/icon/${icon}.jpg`;
