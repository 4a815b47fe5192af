import { C, picture, rule } from '#art';

/** The qualities that a hero has reached, and those still before him. */
const grade = (fill: string) => () =>
  `<path d="M12 2L22 12L12 22L2 12Z" fill="${fill}" stroke="${C.ink}" stroke-width="2.5" stroke-linejoin="round"/>`;

rule('com/heroSystem/frame_jinjie.png', () => picture(24, 24, grade(C.gold)));
rule('com/heroSystem/frame_jinjiedi.png', () => picture(24, 24, grade('#c9b48f')));
