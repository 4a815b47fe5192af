/*
 * Registers how three pictures of the friend screens are drawn: two scenes in a rounded frame and
 * a magnifying glass.
 */
import { at, box, C, clipped, picture, rule, things, view } from '#art';

/**
 * The outline is added after the clipped scene, so its stroke, 3 wide, covers the cut edge.
 */
const framed = (width: number, height: number, scene: string) =>
  clipped(box(2, 2, width - 4, height - 4, 16, '#fff'), scene) + box(2, 2, width - 4, height - 4, 16, 'none', C.ink, 3);

rule('com/friend/wilds.png', () =>
  picture(606, 500, () => framed(606, 500, view(606, 500, 'wilds', { mood: 'dusk', place: 'peaks', horizon: 0.42, open: true }))),
);
rule('com/friend/lair.png', () =>
  picture(576, 420, () => framed(576, 420, view(576, 420, 'lair', { mood: 'night', place: 'peaks', horizon: 0.45, open: true }))),
);
rule('com/friend/glass.png', () => picture(120, 120, () => at(0, 0, things.painted('magnifying-glass', things.tones.gold), 1.2)));
