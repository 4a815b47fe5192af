/*
 * Registers how the pictures of the server screens are drawn: the status icons, the signs on the
 * buttons and a group of three heroes. A rule ties a path to the function that makes the picture.
 */
import { at, emblem, picture, portrait, rule } from '#art';

// How it goes on a server: new, busy, any other way.
const states = [
  ['sprout', '#3d8a5f'],
  ['flame', '#c23a2e'],
  ['peace-dove', '#3a6c9b'],
];
// The status in the path counts from 1 and the array from 0, so icon1.png gets the sprout.
rule('com/server/icon{status:1-3}.png', ({ status }) => {
  const [mark, colour] = states[Number(status) - 1];
  return picture(36, 36, () => emblem(36, mark, colour));
});

const signs = {
  btn_gonggao: ['scroll-unfurled', '#a8362b'],
  btn_zhanghao: ['player-next', '#3b6c94'],
  btn_tuichu: ['exit-door', '#5a3a28'],
  btn_shiling: ['ages', '#3f7d5a'],
};
for (const [name, [mark, colour]] of Object.entries(signs))
  rule(`com/server/${name}.png`, () => picture(64, 64, () => emblem(64, mark, colour)));

rule('com/server/heroes.png', () =>
  picture(720, 460, () => {
    const hero = (id: string, x: number, y: number, k: number) => at(x, y, portrait(id), k);
    return hero('105032', 130, 405, 0.98) + hero('405002', 590, 407, 0.94) + hero('305001', 350, 435, 1.12);
  }),
);
