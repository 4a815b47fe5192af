import { Utils } from '../../../core';
import type { Picture } from '../../../engine';
import { Building } from '../estate';

const stages = [1, 2, 3, 4];
const kinds = Object.values(Building);

/** The number of a building's picture, by what the server calls its body. */
export const buildImgMap: Readonly<Record<number, number>> = Object.fromEntries(
  stages.flatMap(stage => kinds.map(kind => [stage * 100 + kind, 1000 + stage * 100 + kind])),
);

/** On its plot: the anchor's x, the middle's y, width and height, and the part of the picture that can be tapped. */
type Place = readonly [x: number, y: number, width: number, height: number, hit: readonly [number, number, number, number]];

const hall: Place = [40, 6, 360, 270, [60, 50, 240, 210]];
const others: Place = [40, 52, 190, 176, [20, 40, 150, 130]];

export const buildPosMap: Readonly<Record<number, Place>> = Object.fromEntries(
  Object.values(buildImgMap).map(number => [number, number % 100 === Building.GARDEN_CITY ? hall : others]),
);

export const pictureOf = (body: number): string => `res/image/com/fief/building/${buildImgMap[body] ?? 1101}.png`;

/** Shows a building as large as the box around the picture lets it be, on the ground. */
export function showIn(picture: Picture, body: number): void {
  const { width = 0, height = 0 } = picture.parent!;
  const [, , ownWidth, ownHeight] = buildPosMap[buildImgMap[body]] ?? others;
  const scale = Math.min(width / ownWidth, height / ownHeight);
  picture.width = ownWidth * scale;
  picture.height = ownHeight * scale;
  picture.centerX = 0;
  picture.bottom = 0;
  Utils.loadImage(picture, pictureOf(body));
}
