import type { Label, Picture, Sprite } from '../../../engine';
import type { HeroSimple, WishHeroNet } from '../../../net';
import { Grid, GridsManager } from '../../../ui';

const folder = 'res/image/com/heroSystem';
/** The grade of the places that are marked as excellent, and that of the rare ones. */
const EXCELLENT = 3;
const RARE = 5;

interface WishPlaceView {
  bg: Picture;
  hero: Sprite;
  lock: Picture;
  rare: Picture;
  grade: Picture;
  name: Label;
  chosen: Picture;
}

type Part = `imgWish${'Bg' | 'Lock' | 'Rare' | 'Grade' | 'Chosen'}${number}`;

/** The parts of a place, by its number in the scene. */
export const wishPlace = (
  ui: Record<Part, Picture> & Record<`boxWishHero${number}`, Sprite> & Record<`txtWishGrade${number}`, Label>,
  index: number,
): WishPlaceView => ({
  bg: ui[`imgWishBg${index}`],
  hero: ui[`boxWishHero${index}`],
  lock: ui[`imgWishLock${index}`],
  rare: ui[`imgWishRare${index}`],
  grade: ui[`imgWishGrade${index}`],
  name: ui[`txtWishGrade${index}`],
  chosen: ui[`imgWishChosen${index}`],
});

/** The hero alone, as large as the box. */
export function showHero(box: Sprite, hero: HeroSimple | undefined): void {
  GridsManager.recycleAllItemModule(box);
  if (hero) GridsManager.addCell(box, hero, Grid.GRID_TYPE0, { scale: box.width / 110 });
}

export function drawWishPlace(place: WishPlaceView, { weightLv, isLock, hero }: Omit<WishHeroNet, 'idx'>, isBare: boolean): void {
  const isExcellent = weightLv === EXCELLENT;
  place.lock.visible = isLock === 0;
  place.rare.visible = weightLv === RARE;
  place.grade.skin = `${folder}/${isExcellent ? 'zuoyues' : 'chuanqis'}.png`;
  place.name.text = isExcellent ? 'A' : 'S';
  place.bg.skin = `${folder}/${isBare ? 'xiyou_bg' : isExcellent ? 'zuoyue_bg' : 'chuanqi_bg'}.png`;
  showHero(place.hero, isBare ? undefined : hero[0]);
}
