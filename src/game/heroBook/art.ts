import { C, emblem, icon, picture, rule, shadow } from '#art';

/** Where collecting leads. */
rule('com/heroBook/resonance.png', () => picture(108, 108, () => emblem(108, 'star-swirl', '#7d4aa0')));

// Those who stand in for a hero of their camp, and have no figure.
const cloth = ['#43934f', '#b5302a', '#2f6ea6', '#8a5a12', '#7d4aa0', '#2f7a5c'];
rule('com/heroSystem/img_kuilei{camp:1-6}.png', ({ camp }) =>
  picture(
    260,
    300,
    () =>
      shadow(130, 282, 70, 12, 0.35) +
      icon('scarecrow', 4, 24, 252, C.ink) +
      icon('scarecrow', 10, 30, 240, cloth[Number(camp) - 1]),
  ),
);
