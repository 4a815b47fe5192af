import { at, box, C, hall, line, picture, rule, tick } from '#art';

// The hall behind full screens, so that one that opens seems to be there before its parts.
rule('com/loading/load.jpg', () => picture(720, 1680, () => box(0, 0, 720, 1680, 0, '#24140c') + at(0, 40, hall())));

/** Dots in a ring, the last one the largest: turning, they seem to run. */
rule('com/common/image_diandiandian.png', () =>
  picture(112, 112, () =>
    Array.from({ length: 9 }, (_, i) => {
      const angle = (i / 9) * 2 * Math.PI;
      const place = `cx="${56 + 42 * Math.cos(angle)}" cy="${56 + 42 * Math.sin(angle)}"`;
      return `<circle ${place} r="${4 + i * 0.75}" fill="${C.gold}" stroke="${C.ink}" stroke-width="4" opacity="${0.2 + i * 0.1}"/>`;
    }).join(''),
  ),
);

/** From what is to what will be. */
rule('com/ui/toward.png', () =>
  picture(30, 22, () => line('M4 11H24M16 4L25 11L16 18', '#0e3a24', 8) + line('M4 11H24M16 4L25 11L16 18', '#6fd39b', 4)),
);
rule('com/ui/met.png', () => picture(36, 36, () => tick(4, 10, 28)));
rule('com/ui/unmet.png', () =>
  picture(36, 36, () => line('M8 8L28 28M28 8L8 28', '#4d100b', 10) + line('M8 8L28 28M28 8L8 28', '#e8705c', 5.5)),
);
rule('com/ui/down.png', () => picture(26, 18, () => line('M4 4L13 13L22 4', C.ink, 9) + line('M4 4L13 13L22 4', C.gold, 5)));
