/*
 * Sizes a list to the members of a bond and draws each of them, held or missing. The list shrinks
 * to its columns so that centerX in parts.tsx can keep it in the middle.
 */
import type { Label, List, Picture, Sprite } from '../../engine';
import { staffOf } from './looks';

const WIDTH = 128;
const GAP = 12;
const IN_A_ROW = 4;

interface Cell extends Sprite {
  imgBg: Picture;
  imgHead: Picture;
  txtMissing: Label;
  imgNew: Picture;
  txtName: Label;
}

export interface Member {
  id: number;
  isHeld: boolean;
  isNew?: boolean;
}

/** The members of a bond, in rows of four about the middle. */
export function showMembers(list: List, members: readonly Member[]): void {
  list.repeatX = Math.min(members.length, IN_A_ROW);
  // No gap follows the last column: four members take 4 * 140 - 12 = 548, two take 268.
  list.width = list.repeatX * (WIDTH + GAP) - GAP;
  list.array = [...members];
}

export function drawMember(cell: Cell, { id, isHeld, isNew = false }: Member): void {
  const { name, head, quality, colour } = staffOf(id);
  cell.imgBg.skin = `res/image/com/consultant/gw_bg${isHeld ? quality : 0}.png`;
  cell.imgHead.skin = isHeld ? `res/image/com/consultant/head/${head}.png` : '';
  cell.txtMissing.visible = !isHeld;
  cell.imgNew.visible = isNew;
  cell.txtName.text = isHeld ? name : '';
  cell.txtName.color = colour;
}
