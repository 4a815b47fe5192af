/*
 * Registers the drawing rules for the trial's backdrop and its upward arrow, and for four army
 * icons chosen by the number in their path.
 */
import { C, camps, emblem, picture, rule, view } from '#art';

rule('com/trail/bg.jpg', () => picture(720, 1560, () => view(720, 1560, 'trial', { mood: 'war', place: 'peaks' })));
rule('com/trail/up.png', () =>
  picture(
    28,
    34,
    () => `<path d="M14 3L25 16H18V31H10V16H3Z" fill="#6fd99b" stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"/>`,
  ),
);

rule('com/common/icon_army{army:1-4}.png', ({ army }) => picture(64, 64, () => emblem(64, ...camps[army])));
