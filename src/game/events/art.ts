import { at, bands, box, C, cloudScroll, fade, picture, rule, shadow, sweep, view } from '#art';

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

/** A landscape that is darker at the left, where words stand on it. */
export const scenery = (width: number, height: number, name: string, options: Parameters<typeof view>[3]) =>
  view(width, height, name, options) + box(0, 0, 520, height, 0, sweep(`${C.ink}c8`, `${C.ink}a0`, `${C.ink}00`));

/** The picture of a `Banner`: a landscape with up to three things at the right. */
export const banner = (name: string, options: Parameters<typeof view>[3], ...things: (() => string)[]) =>
  rule(`com/events/${name}.jpg`, () =>
    picture(672, 190, () => {
      const [main, left, right] = things.map(draw => draw());
      return (
        scenery(672, 190, name, options) +
        shadow(540, 164, 120, 12) +
        (left ? at(416, 92, left, 0.72) : '') +
        (right ? at(590, 92, right, 0.72) : '') +
        at(484, 40, main, 1.18)
      );
    }),
  );

/** The picture behind a play: a landscape that is darker where the buttons and the time stand. */
export const backdrop = (
  address: string,
  options: Parameters<typeof view>[3],
  { shade = '#140a18', draw = () => '' }: { shade?: string; draw?: () => string } = {},
) =>
  rule(address, () =>
    picture(
      720,
      1200,
      () =>
        view(720, 1200, address, { open: true, ...options }) +
        draw() +
        box(0, 0, 720, 1200, 0, bands([0, shade, 0.4], [0.2, shade, 0.05], [0.7, shade, 0.1], [1, shade, 0.75])),
    ),
  );
