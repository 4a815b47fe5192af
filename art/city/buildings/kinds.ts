/*
 * Describes each kind of city building as a function from its stage to a Site, which life.ts can
 * turn into a moving puppet or a still. What stands firm is joined into one string inside solid(),
 * where later pieces cover earlier ones. Smoke, flickering light and lamps are shows of their own,
 * because each has its own movement. A flag is divided: its pole goes into the solid drawing and
 * its cloth into the second list of site(), where it gets joints that sway. The table is read by
 * position, so its order is part of the meaning of a body number.
 */
import { beast } from '../../figure/beast/beast';
import { beastLook } from '../../figure/beast/look';
import { still } from '../../figure/posing';
import { gourd, logs, ore, painted, sack, stones, tones } from '../../items/objects';
import { at, C, disc, letters, light, shadow, shape } from '../../kit';
import { gate, house, pagoda, pavilion, type Style, stall, tent } from '../../scenery/buildings';
import { bamboo, blossom, pine, stone, tree } from '../../scenery/land';
import { type Cloth, flag, flicker, lamp, type Site, site, smoke, solid } from './life';
import {
  archway,
  cart,
  censer,
  crane,
  fence,
  furnace,
  hall,
  hut,
  jars,
  lion,
  palisade,
  rack,
  silo,
  target,
  thatch,
} from './parts';

/** A thing of the items' kit, `size` wide, standing on (x, y). */
const thing = (x: number, y: number, size: number, art: string) => at(x - size / 2, y - size, art, size / 100);

const wood = '#7a4a28';
const mud = '#e2c48e';

/** Height of a hall's ridge at each stage. */
const ridge = [0, 92, 124, 186, 196];

/** A barracks: tents behind stakes at first, a hall with its drill ground later. */
function barracks(stage: number, colour: string, yard: () => string): Site {
  // The pole is finished markup, while the cloth is only data for site(). With its foot at y -8
  // and a height of 88, the cloth is fastened at (-94, -93), just right of the pole and 3 below
  // its top.
  const left = flag(-96, -8, colour, 88);
  // This flag is used from stage 2 on. Its pole and its cloth are added under the same condition
  // in two places, which must stay alike, or a cloth would fly without a pole.
  const right = flag(96, -8, colour, 88);
  // Stage 1 is caught here, so hall() is called with 2 or more and its own beginning, the hut,
  // does not appear in a barracks. The arm's colour goes to the flags and to the second tent or
  // the roof.
  const main = () =>
    stage === 1
      ? at(-40, -14, tent('#d8bd8c'), 0.86) + at(36, -20, tent('#c9a878', colour), 0.98)
      : at(0, -12, hall(stage, { tile: colour, wall: '#d8c5a0', pillar: '#5a3622' }));
  // The poles come first so that the tents or the hall can cover them. The stakes and the yard
  // come last because they stand in front.
  return site(
    [
      solid(
        () => left.pole + (stage > 1 ? right.pole : '') + main() + at(-78, 6, palisade(66)) + at(78, 6, palisade(66)) + yard(),
      ),
    ],
    stage > 1 ? [left.cloth, right.cloth] : [left.cloth],
  );
}

/**
 * A still picture of a standing animal, so it can be put inside a solid drawing like any other
 * piece, but it does not move there. The cavalry yard shows it at 0.42 and the post station at
 * 0.44 of its size.
 */
const horse = () => still(beast(beastLook('stable', { species: 'horse', gear: 'saddle', accent: '#3b7fb4' })), 'stand');

/**
 * The stage must be a whole number from 1 to 4, which siteOf() ensures. It serves as an index, as
 * in ridge[stage], and stage - 1 serves as a number of floors. At stage 3 the ridge is 186 high,
 * so the smoke of the weapon smithy starts at y -174; a stage outside the table would give NaN
 * there.
 */
type Draw = (stage: number) => Site;

/** By kind, from 1. They grow from stage 1 to 4. */
export const kinds: readonly Draw[] = [
  // 官署
  stage => {
    // Shared by the main house and its wings, so that a change of colour reaches both.
    const style: Style = { tile: '#d89c35', wall: '#f4e2bd', pillar: '#b5362a' };
    // Puts the same art at x and -x and tells it which side it is on. The lion uses this to turn
    // around, while the wing ignores it.
    const pair = (x: number, y: number, size: number, art: (side: -1 | 1) => string) =>
      at(-x, y, art(-1), size) + at(x, y, art(1), size);
    // The wings appear from stage 3 and get their second floor at stage 4.
    const wing = () => house({ ...style, width: 100, terrace: 8, floors: stage === 4 ? 2 : 1 });
    // Called from stage 2 on, since stage - 1 would leave no floors at stage 1. Stage 3 gives a
    // width of 172, two floors and a terrace of 27. The wings are written first and so stand
    // behind the main house, the lions last and so in front.
    const palace = () =>
      (stage > 2 ? pair(92, -14, 0.78, wing) : '') +
      house({ ...style, width: 142 + stage * 10, floors: stage - 1, terrace: 12 + stage * 5 }) +
      pair(54, 8, 0.9, lion);
    // A wing is 100 wide, scaled by 0.78 around x = 92, and so reaches to about 131. At stage 4
    // the banners move out from 104 to 138, which is beyond that.
    const banners = [-1, 1].map(side => flag(side * (stage === 4 ? 138 : 104), 0, C.red, 96));
    // smoke() returns three puffs and lamp() a single show, so both cases are made into a list and
    // spread. The lamps get the phases 0 and 0.3 so that they do not swing in step.
    return site(
      [
        solid(() => banners.map(({ pole }) => pole).join('') + (stage === 1 ? at(0, -4, hut(150)) : palace())),
        ...(stage === 1 ? smoke(26, -70, 0.6) : [lamp(-40, -62, 0), lamp(40, -62, 0.3)]),
      ],
      banners.map(({ cloth }) => cloth),
    );
  },
  // 民居
  stage => {
    // At stage 1 the tile and the floors have no effect, because a hut takes neither.
    const home = (x: number, y: number, size: number, tile: string, floors = 1) =>
      at(x, y, stage === 1 ? hut(110) : house({ width: 108, tile, floors, terrace: 6 }), size);
    // Each stage adds a house: one at first, then one behind on the left, one behind on the right,
    // and at stage 4 one in front that takes the place of the jars. Houses farther back have a
    // smaller y and must be written earlier. The smoke rises from -138 instead of -84 once the
    // main house has its second floor at stage 3.
    return site([
      solid(
        () =>
          (stage > 2 ? home(66, -42, 0.66, '#8f7a68') : '') +
          (stage > 1 ? home(-58, -34, 0.74, '#7d97a3') : '') +
          home(stage === 1 ? 0 : 30, -4, 0.94, '#5f8399', stage > 2 ? 2 : 1) +
          (stage > 3 ? home(-66, 8, 0.7, '#a8705a') : at(-70, 8, jars(2))) +
          at(96, 8, fence(48), 0.8),
      ),
      ...smoke(46, stage > 2 ? -138 : -84, 0.7),
    ]);
  },
  // 粮仓
  stage =>
    site([
      solid(
        () =>
          (stage === 1 ? at(12, -4, thatch(96, 62)) + at(-58, 6, hut(92), 0.82) : '') +
          (stage > 2 ? at(-4, -26, silo(82, '#c8913a')) : '') +
          (stage > 1 ? at(-58, 0, silo(60 + stage * 4, '#d9a545')) + at(54, 0, silo(60 + stage * 4, '#d9a545')) : '') +
          (stage > 3 ? at(0, 4, house({ width: 96, tile: '#b5762f', wall: mud, pillar: wood, terrace: 8 }), 0.8) : '') +
          thing(stage > 3 ? -96 : -14, 12, 38, sack()) +
          thing(stage > 3 ? 98 : 16, 14, 34, sack()),
      ),
    ]),
  // 伐木场
  stage =>
    site([
      solid(
        () =>
          at(92, -30, pine(), 0.8) +
          at(-100, -26, tree('#5c9a4a'), 0.9) +
          at(-8, -8, hall(stage, { floors: Math.min(stage - 1, 2), tile: '#8a6238', wall: '#c99a62', pillar: '#6b4128' })) +
          thing(-76, 14, 58, logs()) +
          (stage > 1 ? thing(78, 14, 62, logs()) : '') +
          (stage > 3 ? thing(-108, 16, 50, logs()) + thing(110, 18, 54, logs()) : ''),
      ),
    ]),
  // 采石场
  stage =>
    site([
      solid(
        () =>
          at(-84, -14, stone('#a9a294'), 2.6) +
          (stage > 1 ? at(84, -2, crane()) : '') +
          at(
            -4,
            -6,
            hall(stage, { floors: Math.min(stage - 1, 2), tile: '#8f897c', wall: '#d2c8b4', pillar: '#6b5a48' }),
            stage > 1 ? 0.9 : 0.8,
          ) +
          thing(-84, 14, 64, stones()) +
          (stage > 2 ? thing(62, 16, 56, stones()) : '') +
          (stage > 3 ? thing(-112, 18, 50, stones()) + thing(98, 18, 60, stones()) : ''),
      ),
    ]),
  // 冶铁坊
  stage =>
    site([
      solid(
        () =>
          (stage > 2 ? at(-90, -18, furnace(74), 0.9) : '') +
          at(
            14,
            -8,
            hall(stage, { floors: Math.min(stage - 1, 2), tile: '#666c78', wall: '#bfae96', pillar: '#5a3622', lit: true }),
            0.94,
          ) +
          at(-66, 4, furnace(58 + stage * 12)) +
          (stage > 3 ? at(-104, 8, furnace(76), 0.86) : '') +
          thing(74, 12, 54, ore()),
      ),
      flicker(-66, -12, 34),
      ...smoke(-66, -62 - stage * 12, 1.1, '#cfc8bd'),
      ...(stage > 2 ? smoke(-90, -90, 0.8, '#cfc8bd') : []),
    ]),
  // 织造坊
  stage => {
    // There is one cloth more than the stage: two at stage 1 and all five colours at stage 4.
    const cloths: Cloth[] = ['#f28aa8', '#7fb4e8', '#ffd76a', '#8fd39a', '#c79be8'].slice(0, stage + 1).map((colour, i) => {
      // Cloths 18 wide at steps of 21 leave gaps of 3. Each hangs around its x, from just below
      // the bar at y -59.
      return { x: -96 + i * 21, y: -58, length: 46, width: 18, colour, hangs: true };
    });
    // The right post of the drying rack uses the same step of 21. At stage 4 the last cloth ends
    // at x -3 and the post stands at -2, so the two formulas must change together. The rack is
    // stroked twice, 8 wide in ink and then 4 wide in brown, which leaves an outline of 2 on both
    // sides.
    return site(
      [
        solid(
          () =>
            at(22, -8, hall(stage, { tile: '#c0708f', wall: '#f7ead2' }), 0.92) +
            `<path d="M-110 4V-62M${-86 + stage * 21} 4V-62M-114 -59H${-82 + stage * 21}" stroke="${C.ink}" stroke-width="8" stroke-linecap="round"/><path d="M-110 4V-62M${-86 + stage * 21} 4V-62M-114 -59H${-82 + stage * 21}" stroke="#a1703f" stroke-width="4" stroke-linecap="round"/>`,
        ),
      ],
      cloths,
    );
  },
  // 集市
  stage =>
    site([
      solid(
        () =>
          (stage > 1 ? at(0, -30, archway(150, '#c8793a'), 0.9 + stage * 0.04) : '') +
          at(-66, -6, stall(), 0.84) +
          (stage > 2 ? at(0, -12, stall('#5fa05a'), 0.78) : '') +
          at(66, -4, stall('#3b7cb0'), 0.86) +
          (stage > 3 ? at(-16, 12, stall('#e0a030'), 0.8) : at(0, 12, jars(3))) +
          thing(104, 14, 34, sack()),
      ),
      ...(stage > 1 ? [lamp(-44, -86, 0.1, 0.26), lamp(44, -86, 0.5, 0.26)] : []),
    ]),
  // 书院
  stage =>
    site([
      solid(
        () =>
          at(-98, -8, bamboo('#5f9a48'), 0.92) +
          at(100, -6, bamboo('#72ad52'), 0.8) +
          at(0, -6, hall(stage, { tile: '#4d6f9f', wall: '#fbf4e4', pillar: '#6b4a34' })) +
          thing(62, 12, 34, painted('scroll-quill', tones.paper)),
      ),
    ]),
  // 医馆
  stage =>
    site([
      solid(
        () =>
          at(0, -6, hall(stage, { tile: '#4fa27f', wall: '#f8f0dc', pillar: '#7a4a30' })) +
          at(84, 6, jars(2)) +
          `<path d="M-78 6V-66H-58" fill="none" stroke="${C.ink}" stroke-width="8"/><path d="M-78 6V-66H-58" fill="none" stroke="#a1703f" stroke-width="4"/>`,
      ),
      { ...solid(() => at(-17, 0, gourd(), 0.34), -58, -64), moves: { turn: tick => 8 * Math.sin((tick / 480) * Math.PI * 8) } },
    ]),
  // 兵器坊
  stage =>
    site([
      solid(
        () =>
          at(-8, -6, hall(stage, { tile: '#9a4a38', wall: '#d9bf98', pillar: '#5a3622', lit: true }), 0.96) +
          at(82, 8, rack()) +
          thing(-80, 12, 48, painted('anvil', tones.iron)),
      ),
      ...smoke(-28, -ridge[stage] + 12, 0.9, '#d6cfc2'),
      flicker(-78, -20, 30),
    ]),
  // 酒馆
  stage => {
    // Shifted by one because stages count from 1. The first number keeps the place of stage 1,
    // where body() draws a hut.
    const floors = [1, 1, 2, 3][stage - 1];
    // Calls house() directly instead of hall(), so no wings appear at stages 3 and 4. The width
    // grows from 150 at stage 2 to 162 at stage 4.
    const body = () =>
      stage === 1
        ? hut(130)
        : house({ width: 138 + stage * 6, floors, tile: '#c04c38', wall: '#f7dfb2', pillar: '#8a2c22', lit: true, terrace: 8 });
    // The arm of the signpost ends at x -64 and y -112, and the banner is fastened below it at
    // (-70, -110). If one moves, the other must follow. The lamps begin 0.23 apart in phase, so
    // the row does not swing as one.
    return site(
      [
        solid(
          () =>
            `<path d="M-92 4V-112H-64" fill="none" stroke="${C.ink}" stroke-width="9"/><path d="M-92 4V-112H-64" fill="none" stroke="#a1703f" stroke-width="4.6"/>` +
            at(8, -4, body()) +
            at(84, 8, jars(3)),
        ),
        ...(stage > 1 ? [-52, -18, 34, 68].map((x, i) => lamp(x, -58, i * 0.23, 0.24)) : []),
      ],
      [
        {
          x: -70,
          y: -110,
          length: 58,
          width: 30,
          colour: '#2f6f8f',
          hangs: true,
          // Drawn in the cloth's own coordinates, where (0, 0) is the middle of the upper edge. It
          // belongs to the same part as the cloth and so bends with it.
          mark: () => letters('酒', 0, 34, 22, '#fff4d8'),
        },
      ],
    );
  },
  // 招贤馆
  stage => {
    // Here the flag flies at every stage, so pole and cloth are added without a condition.
    const green = flag(-104, 0, '#3f9a63', 86);
    // From stage 2 the hall is set back to y -22 and the archway stands before it at y 10, scaled
    // to a width of 108. The lamps are shows after the solid drawing and therefore hang in front
    // of both. At stage 1 they give way to smoke above the hut.
    return site(
      [
        solid(
          () =>
            green.pole +
            (stage === 1
              ? at(34, -10, tent('#e0c79a'), 0.96) + at(-40, -2, hut(104), 0.94)
              : at(0, -22, hall(stage, { tile: '#43936a', wall: '#f7e8c8' }), 0.9) + at(0, 10, archway(150, '#43936a'), 0.72)),
        ),
        ...(stage > 1 ? [lamp(-32, -52, 0.2, 0.22), lamp(32, -52, 0.6, 0.22)] : smoke(-26, -64, 0.6)),
      ],
      [green.cloth],
    );
  },
  // 枪兵营, 弓兵营, 盾兵营, 骑兵营
  stage => barracks(stage, '#4a9a52', () => at(84, 14, rack(), 0.94)),
  stage => barracks(stage, '#c4553c', () => at(-84, 14, target()) + at(-50, 16, target(), 0.8)),
  stage =>
    barracks(stage, '#3c86a0', () =>
      [-92, -66, 70, 94].map(x => thing(x, 16, 36, painted('checked-shield', tones.bronze))).join(''),
    ),
  stage => barracks(stage, '#4a7cc4', () => at(70, 16, horse(), 0.42) + at(84, 14, fence(70))),
  // 烽火台
  () =>
    site([
      solid(
        () =>
          shadow(0, 4, 66, 13, 0.3) +
          shape('M-56 0L-42 -132H42L56 0Z', '#bfa37a') +
          Array.from({ length: 8 }, (_, i) =>
            light(`M${-52 + i * 1.6} ${-14 - i * 15}H${52 - i * 1.6}v3H${-52 + i * 1.6}Z`, 0.22, '#5a3a20'),
          ).join('') +
          shape('M-50 -132V-152H-36V-142H-22V-152H-7V-142H7V-152H22V-142H36V-152H50V-132Z', '#d2b98f') +
          shape('M-15 0V-30Q0 -46 15 -30V0Z', '#3a2115') +
          shape('M-20 -150Q-24 -168 0 -168Q24 -168 20 -150Z', '#7a5a48'),
      ),
      flicker(0, -182, 46),
      ...smoke(0, -178, 1.5, '#e8e2d6'),
    ]),
  // 宗庙
  () =>
    site([
      solid(
        () =>
          at(-108, -8, pine(), 1) +
          at(110, -8, pine(), 1) +
          house({ width: 190, floors: 2, tile: '#9a4038', wall: '#f7e2b8', terrace: 40 }) +
          at(0, 18, censer()),
      ),
      ...smoke(0, -14, 0.7),
    ]),
  // 驿站
  stage =>
    site([
      solid(
        () =>
          at(-14, -10, hall(stage, { tile: '#a07a4a', wall: '#ecd7ae', pillar: wood }), 0.92) +
          at(76, 12, horse(), 0.44) +
          at(-78, 12, cart(), 0.9),
      ),
    ]),
  // 宝塔
  () => site([solid(() => pagoda(7))]),
  // 园林
  stage =>
    site([
      solid(
        () =>
          at(-84, -16, blossom(), 1.1) +
          at(92, -12, stage > 1 ? blossom() : tree('#6cb04f'), 1) +
          shape('M-112 -4Q-120 -26 -70 -28Q0 -34 70 -28Q122 -26 112 -2Q96 18 0 18Q-96 18 -112 -4Z', '#67bcd0') +
          light('M-96 -8Q-80 -20 -40 -20Q-60 -12 -90 -4Z', 0.5) +
          at(0, -12, pavilion(stage > 2 ? '#d08a35' : '#4a9a74'), 0.9 + stage * 0.06) +
          at(-70, 12, stone('#b3a992'), 1) +
          [-44, 52, 70]
            .map((x, i) => disc(x, 4 + (i % 2) * 5, 8, '#5fa05a', 2.4) + disc(x, 0 + (i % 2) * 5, 4.4, '#f5a6c0', 2))
            .join(''),
      ),
    ]),
  // 城门
  () => site([solid(() => at(0, 0, gate(240, '#c8453a'), 1.06))]),
];
