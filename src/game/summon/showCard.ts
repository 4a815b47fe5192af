import { type Magic, Utils } from '../../core';
import type { Label, Picture, Sprite } from '../../engine';
import type { HeroNiceNet } from '../../net';

const RARE = 4;
const WHOLE = 50;

/** By rating. */
const grades = ['', 'C', 'B', 'A', 'S'];

type Effect = readonly [body: string, action?: string];

/** What shines behind a card and over it, from this rating on. */
export type Glow = readonly [rating: number, behind: Effect, over: Effect];

export const usualGlow: readonly Glow[] = [[2, ['drawCard/zhaomukapai', 'faguang'], ['drawCard/effect/zhaomukapai', 'xingxing']]];

/** A view with some `<Card>`. */
type Cards = { [name in `img${'Bg' | 'Hero' | 'Grade' | 'Job' | 'Rare'}${number}`]: Picture } & {
  [name in `txt${'Grade' | 'Name' | 'Count'}${number}`]: Label;
} & { [name in `${'boxFragments' | 'glow' | 'stars'}${number}`]: Sprite };

/** Shows on a card what was drawn. Whoever is good, and came whole, shines: the effects are the caller's to end. */
export function showCard(ui: Cards, index: number, drawn: HeroNiceNet, glows = usualGlow): Magic[] {
  const {
    heroSimple: [hero],
    itemData: [fragments],
    body,
  } = drawn;
  const { rating } = hero;
  Utils.loadImage(ui[`imgBg${index}`], `res/image/com/grid/image_heroKuang_${rating}.png`);
  Utils.loadImage(ui[`imgHero${index}`], `res/image/com/heroImg/${body}.png`);
  Utils.loadImage(ui[`imgGrade${index}`], `res/image/com/heroSystem/zm_pz_${rating}.png`);
  Utils.loadImage(ui[`imgJob${index}`], `res/image/com/grid/icon_job${hero.job}.png`);
  ui[`txtGrade${index}`].text = grades[rating];
  ui[`txtName${index}`].text = hero.name;
  ui[`imgRare${index}`].visible = rating >= RARE;
  ui[`boxFragments${index}`].visible = fragments !== undefined;
  ui[`txtCount${index}`].text = fragments ? `X${fragments.cnt}` : '';
  const glow = glows.find(([from]) => rating >= from);
  if (!glow || (fragments && fragments.cnt < WHOLE)) return [];
  const [, [behind, action], [over, overAction]] = glow;
  return [
    Utils.playMagic(ui[`glow${index}`], 0, 0, behind, action, true),
    Utils.playMagic(ui[`stars${index}`], 0, 0, over, overAction, true),
  ];
}
