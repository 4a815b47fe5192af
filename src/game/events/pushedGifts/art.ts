/*
 * Draws the pictures that the two gift dialogs name as their sources, each under a rule for its
 * path. The sizes repeat those in `gifts.scene.tsx`, so a change there needs the same change here.
 * The nine backgrounds share one composition and take only scenery and two things from the table
 * of moments.
 */
import { at, box, C, fade, picture, rule, shadow, things, view } from '#art';
import { scenery } from '../art';

const { tones } = things;

/** What the player lacks at each moment, in the order of `moments.ts`. */
const moments: readonly (readonly [options: Parameters<typeof view>[3], beside: () => string, before: () => string])[] = [
  [{ mood: 'spring', place: 'garden' }, () => things.peach(), () => things.gift(tones.pink)],
  [{ mood: 'day', place: 'temple' }, () => things.book(), () => things.scroll(tones.blue)],
  [{ mood: 'day', place: 'village' }, things.people, () => things.sack()],
  [{ mood: 'war', place: 'camp' }, () => things.tally(), () => things.tablet(tones.red, 'samurai-helmet')],
  [{ mood: 'autumn', place: 'camp' }, () => things.hammer(), () => things.ore()],
  [{ mood: 'dawn', place: 'city' }, things.logs, () => things.stones()],
  [{ mood: 'night', place: 'peaks' }, () => things.lotus(), () => things.pearl()],
  [{ mood: 'day', place: 'plain' }, () => things.painted('horseshoe', tones.bronze), () => things.sack()],
  [{ mood: 'dusk', place: 'village' }, () => things.lantern(), () => things.pouch()],
];
// The number in the path is the row of the table, so bg3.jpg is the war camp with the tally at the
// left and the tablet at the right of the chest. A tenth moment needs both a new row and a wider
// range.
rule('com/gift/bg{moment:0-8}.jpg', ({ moment }) => {
  const [options, beside, before] = moments[Number(moment)];
  return picture(
    616,
    280,
    () =>
      view(616, 280, `gift ${moment}`, options) +
      shadow(300, 240, 190, 14) +
      at(230, 70, things.chest(tones.gold, tones.red, true), 1.5) +
      at(110, 140, beside()) +
      at(390, 140, before()),
  );
});

rule('com/gift/value.png', () =>
  picture(
    170,
    84,
    () => box(3, 3, 164, 78, 14, fade('#d8442f', '#8c1c14'), C.ink, 4) + box(10, 10, 150, 64, 9, 'none', C.gold2, 2),
  ),
);
rule('com/gift/dot.png', () => picture(18, 18, () => box(2, 2, 14, 14, 7, C.gold2, C.ink, 3)));

/** Goods from all over the country. */
rule('com/sevengift/offer.jpg', () =>
  picture(
    616,
    240,
    () =>
      scenery(616, 240, 'pushed offer', { mood: 'dusk', place: 'river' }) +
      shadow(490, 214, 90, 9) +
      at(430, 108, things.chest(tones.gold, tones.purple, true)),
  ),
);
// Two states of 32 by 32 stand one above the other, as `states={2}` in the scene expects: a small
// dark dot, then a larger gold one. Both are centred in their half, so the dot doesn't shift when
// selected.
rule('com/sevengift/btnTab.png', () =>
  picture(32, 64, () => box(6, 6, 20, 20, 10, '#6f4c30', C.ink, 3) + box(3, 35, 26, 26, 13, C.gold2, C.ink, 3)),
);
