/*
 * Draws the pictures of the god of wealth's pages: two backdrops, the altar table, plates, a flag
 * and dots, and the moving figure himself. Each rule ties a path to a function that builds the
 * picture, and the panels load them by those paths, so a path must change on both sides. Pieces
 * are joined as text and the later ones lie over the earlier, which makes the order of the parts
 * matter.
 */
import { Actor, at, box, C, disc, fade, glow, light, line, picture, rule, shadow, shape, skeleton, things, wave } from '#art';
import { backdrop } from '../art';

backdrop('com/caishen/temple.jpg', { mood: 'dusk', place: 'temple', horizon: 0.34 }, { shade: '#3a0e0e' });
backdrop('com/caishen/court.jpg', { mood: 'autumn', place: 'garden', horizon: 0.24 }, { shade: '#3a1408' });

/** An altar table with a red cloth. */
rule('com/caishen/table.png', () =>
  picture(
    480,
    150,
    () =>
      shadow(240, 134, 230, 14, 0.35) +
      box(14, 36, 452, 92, 8, fade('#7a4e30', '#51301d'), C.ink, 4.5) +
      shape('M6 12H474L466 40H14Z', fade('#a9774f', '#7a4e30'), 4.5) +
      shape('M96 38H384L372 104Q306 118 240 104Q174 118 108 104Z', fade('#d8442f', '#9a2018'), 4) +
      line('M112 90Q176 104 240 90Q304 104 368 90', C.gold, 4) +
      at(206, 42, things.coin(), 0.6) +
      at(36, -6, things.painted('incense', things.tones.orange), 0.5) +
      at(390, -6, things.painted('incense', things.tones.orange), 0.5),
  ),
);

const frame = (width: number, height: number, colours: readonly string[]) =>
  box(2, 6, width - 4, height - 8, 16, '#000', '', 0, 'opacity=".3"') +
  box(2, 2, width - 4, height - 8, 15, fade(...colours), C.ink, 4) +
  box(8, 8, width - 16, height - 20, 11, 'none', C.gold, 2.5);
rule('com/caishen/plate.png', () => picture(180, 180, () => frame(180, 180, ['#fff4dc', '#f0d8a8'])));
rule('com/caishen/grand.png', () =>
  picture(
    230,
    250,
    () =>
      frame(230, 250, ['#e8603c', '#b02a1e', '#6e1612']) +
      `<circle cx="115" cy="100" r="92" fill="${glow('#ffe27a', '#ffe27a00', 0.5, 0.5)}"/>`,
  ),
);
rule('com/caishen/flag.png', () =>
  picture(
    64,
    74,
    () =>
      shape('M6 4H58V62L32 50L6 62Z', fade('#ffe9a8', C.gold, C.gold2), 4) +
      at(14, 10, things.painted('round-star', things.tones.red), 0.34),
  ),
);
// One rule for two pictures: dot1 is the bright one, for the group that is shown, and dot0 the
// brown one for the rest.
rule('com/caishen/dot{state:0-1}.png', ({ state }) =>
  picture(24, 24, () => disc(12, 12, 9, state === '1' ? '#ffe27a' : '#6f4c30', 3)),
);

/** The god of wealth: a red robe, a black beard, and an ingot in his hands. His feet are at 0, 190. */
const robe = () =>
  shape('M-70 -40Q-150 20 -160 160Q-80 196 0 192Q80 196 160 160Q150 20 70 -40Z', fade('#ee5a3c', '#c22c20', '#7a1612'), 6) +
  shape('M-30 -40L0 190L30 -40Z', fade('#ffe2a0', '#e0a030'), 4) +
  line('M-154 140Q-80 172 0 168Q80 172 154 140', C.gold, 8) +
  shape('M-110 60Q-60 40 -44 84Q-70 120 -122 108Z', fade('#f8784c', '#b02a1e'), 5) +
  shape('M110 60Q60 40 44 84Q70 120 122 108Z', fade('#f8784c', '#b02a1e'), 5) +
  box(-64, 112, 128, 18, 9, fade('#8fdcb0', C.jade, C.jade2), C.ink, 4) +
  at(-62, 36, things.ingot(), 1.12);
/**
 * Drawn about its own origin, so that it can nod apart from the robe. It is set at y -66: the
 * chin, at 28 here, then comes to -38 and meets the top of the robe at -40, while the beard hangs
 * over it.
 */
const head = () =>
  shape('M-104 -62L-62 -74V-52L-104 -44ZM104 -62L62 -74V-52L104 -44Z', fade('#3a2a24', '#1c120e'), 4) +
  disc(0, -30, 58, fade('#ffe0c0', '#f0b890'), 6) +
  shape('M-62 -46Q-66 -106 -34 -112Q0 -130 34 -112Q66 -106 62 -46Q0 -66 -62 -46Z', fade('#4a342a', '#1c120e'), 5) +
  at(-20, -112, things.gem(things.tones.red), 0.38) +
  line('M-60 -50Q0 -70 60 -50', C.gold, 6) +
  line('M-34 -36Q-22 -46 -10 -36M10 -36Q22 -46 34 -36', C.ink, 5.5) +
  disc(-38, -16, 10, '#f49a86', 0.1) +
  disc(38, -16, 10, '#f49a86', 0.1) +
  shape('M-52 -8Q-30 -2 0 -10Q30 -2 52 -8Q48 52 0 78Q-48 52 -52 -8Z', fade('#3a2a24', '#1c120e'), 5) +
  line('M-16 4Q0 16 16 4', '#e87060', 6) +
  light('M-40 -96Q-10 -116 20 -110Q-20 -104 -36 -80Z', 0.25);

// The path must match the name that CaishenMainPanel plays, and it plays the action called
// animation. The waves are all given the same 150 as the action, so that the movements close
// together when it repeats; change them as one.
skeleton('spine/activity/tangyuan.sk', () =>
  new Actor()
    .action(['animation', 'idle', 'stand'], 150, [
      {
        // The second colour is fully transparent, so the halo fades out towards its rim with no
        // hard edge.
        draw: () => `<circle r="270" fill="${glow('#ffd36a', '#ffd36a00', 0.5, 0.5)}"/>`,
        solid: true,
        y: 10,
        moves: { scale: wave(150, 0.06, 0, 1, 1) },
      },
      { draw: robe, solid: true, moves: { scaleY: wave(150, 0.01, 0, 1, 1) } },
      { draw: head, solid: true, y: -66, moves: { turn: wave(150, 2), y: wave(150, 3, 0.2) } },
      ...Array.from({ length: 6 }, (_, i) => ({
        // Six coins stand 60 degrees apart on an ellipse 210 wide and 120 high to each side of its
        // middle at y -40: the first at 210, -40, the second at about 105, 64. Each wave is
        // shifted by a sixth, so the coins do not bob in step.
        draw: () => at(-27, -27, things.coin(), 0.5),
        solid: true,
        x: Math.cos((i * Math.PI) / 3) * 210,
        y: Math.sin((i * Math.PI) / 3) * 120 - 40,
        moves: { y: wave(150, 14, i / 6), turn: wave(150, 12, i / 6 + 0.2) },
      })),
    ])
    .done(),
);
