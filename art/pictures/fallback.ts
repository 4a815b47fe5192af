import { at, box, C, cell, glow, icon, pick, picture, rarity } from '../kit';
import { rule } from '../rules';

const emblems = [
  'pagoda',
  'dragon-head',
  'yin-yang',
  'cloud-ring',
  'lotus-flower',
  'crossed-swords',
  'tiger-head',
  'bonsai-tree',
];

// What no other rule knows still shows something sound: an emblem on a coloured plate, always the same for its address.
rule('**/{name}.png', ({ name }) =>
  picture(96, 96, () => cell(96, pick(rarity, name)) + icon(pick(emblems, name), 20, 20, 56, C.cream)),
);
rule('**/{name}.jpg', ({ name }) =>
  picture(720, 1280, () => {
    const [, deep] = pick(rarity, name);
    return (
      box(0, 0, 720, 1280, 0, glow(deep, C.ink)) + at(180, 460, icon(pick(emblems, name), 0, 0, 360, C.gold, 'opacity=".16"'))
    );
  }),
);
