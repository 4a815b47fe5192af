/*
 * Draws the pictures of the egg event in code, each under the path by which the scene or
 * QMHappyEggItem asks for it. A picture gets its width, its height and a function that joins
 * shapes into one string; what comes later in the string lies on top. Sizes matter, as the scene
 * places the pictures at fixed points.
 */
import { at, box, C, fade, glow, light, line, picture, rule, shadow, shape, things } from '#art';
import { backdrop } from '../art';

backdrop('com/quanmin/BG_zajindan.jpg', { mood: 'dawn', place: 'temple', horizon: 0.22 }, { shade: '#4a1c10' });

// 672 wide, like the page: the scene shifts it by -10 so that it reaches past both sides of the
// 652 wide box.
rule('com/quanmin/shelf.png', () =>
  picture(
    672,
    78,
    () =>
      box(4, 12, 664, 62, 10, '#000', '', 0, 'opacity=".3"') +
      box(2, 2, 668, 62, 10, fade('#a9774f', '#7a4e30', '#51301d'), C.ink, 4) +
      line('M14 12H658', '#d8a878', 3, 0.7) +
      line('M40 34H250M300 46H520M560 30H640', '#3f2416', 3, 0.5),
  ),
);

/** Each egg stands on a cushion. */
rule('com/quanmin/stand.png', () =>
  picture(
    150,
    60,
    () =>
      shadow(75, 50, 68, 8, 0.3) +
      shape('M14 18Q75 6 136 18L142 40Q75 54 8 40Z', fade('#d8503c', '#a82a20', '#7a1812'), 4) +
      line('M16 38Q75 50 134 38', C.gold, 3) +
      `<ellipse cx="75" cy="19" rx="50" ry="9" fill="#5a120e" fill-opacity=".5"/>`,
  ),
);

/**
 * Keeps 4 to 6 clear at the edges of the 112 by 138 picture, which leaves room for the outline.
 */
const EGG = 'M56 4C86 4 106 52 106 84C106 116 84 132 56 132C28 132 6 116 6 84C6 52 26 4 56 4Z';
rule('com/quanmin/egg.png', () =>
  picture(
    112,
    138,
    () =>
      shape(EGG, glow('#fff6c0', '#e09a24', 0.75, 0.3), 5) +
      line('M12 70Q34 58 56 70Q78 82 100 68M10 92Q34 80 56 92Q78 104 102 90', '#b5661a', 4, 0.75) +
      at(36, 66, things.painted('round-star', things.tones.red), 0.36) +
      light('M34 26Q46 10 56 12Q40 28 34 58Q26 44 34 26Z', 0.85),
  ),
);
rule('com/quanmin/broken.png', () =>
  picture(
    140,
    70,
    () =>
      shape(
        'M14 24L28 34L40 18L56 36L70 20L86 36L100 18L112 34L126 24Q124 66 70 66Q16 66 14 24Z',
        fade('#ffe9a0', '#e0a030', '#a8641a'),
        4.5,
      ) + line('M24 44Q48 56 70 48Q94 42 116 48', '#b5661a', 3, 0.7),
  ),
);

// In another event there are jars in their place.

const jar = (draw: () => string) => picture(112, 138, draw);
// As large as egg.png, since both are skins of the same node. The drawing is the same for each
// language listed.
rule(
  '{language}/kingwarAct/image_guanzi.png',
  () =>
    jar(
      () =>
        shape('M30 10H82V26Q108 44 106 84Q104 126 80 132H32Q8 126 6 84Q4 44 30 26Z', fade('#6fa8c8', '#3f7899', '#234a66'), 5) +
        box(24, 4, 64, 16, 6, fade('#c23a2e', '#84201a'), C.ink, 4) +
        line('M12 74Q34 62 56 74Q78 86 100 74M14 92Q34 82 56 92Q78 102 98 92', '#dff0f8', 4, 0.8) +
        light('M26 40Q38 30 42 32Q28 52 28 84Q16 60 26 40Z', 0.5),
    ),
  () => ['cn', 'tw', 'us', 'en', 'vi', 'kr', 'ru'],
);
// As large as broken.png, whose place it takes.
rule(
  '{language}/kingwarAct/image_suipian.png',
  () =>
    picture(140, 70, () =>
      shape('M18 30L36 16L52 36L74 18L92 38L112 20L124 36Q120 66 70 66Q20 66 18 30Z', fade('#6fa8c8', '#3f7899', '#234a66'), 4.5),
    ),
  () => ['cn', 'tw', 'us', 'en', 'vi', 'kr', 'ru'],
);

rule('com/quanmin/box.png', () => picture(84, 72, () => at(4, 0, things.chest(things.tones.gold, things.tones.red), 0.68)));
