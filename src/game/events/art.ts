import { box, C, cloudScroll, fade, picture, rule } from '#art';

/** Silk behind the tabs of a group. */
const banners: Record<string, readonly [light: string, deep: string]> = {
  cm_tubiaodi: ['#8c3324', '#4f1712'],
  huodong_longlingbg: ['#7a3fa0', '#3a1a52'],
  huodong_shangbg: ['#b0702a', '#5c3210'],
  huodong_guigubg: ['#2f7a5c', '#143c2c'],
  huodong_shangbg3: ['#a8432f', '#5c1a2c'],
};
for (const [name, colours] of Object.entries(banners))
  rule(`com/welfare/${name}.png`, () =>
    picture(
      720,
      92,
      () =>
        box(0, 0, 720, 92, 0, fade(...colours)) +
        [60, 260, 460, 660].map((x, i) => `<g opacity=".3">${cloudScroll(x, 44, i % 2 ? -1 : 1)}</g>`).join('') +
        box(0, 0, 720, 3, 0, C.gold2),
    ),
  );
