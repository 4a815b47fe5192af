import { at, box, C, fade, line, mix, picture, rule, things } from '#art';
import { rarities } from './rarities';

// The name of a bounty stands on a strip of paper in the colour of its rarity.
rule('com/rewardNotices/nameDi{star:1-7}.png', ({ star }) =>
  picture(330, 46, () => {
    const [, colour] = rarities[Number(star) - 1];
    return (
      box(1, 1, 328, 44, 7, fade(mix('#fffaf0', colour, 0.04), mix('#fdf1da', colour, 0.16)), mix(C.paper3, colour, 0.5), 2) +
      box(4, 6, 5, 34, 2, colour) +
      line('M18 41H312', colour, 1.2, 0.5)
    );
  }),
);
rule('com/rewardNotices/hourglass.png', () => picture(40, 40, () => at(0, 0, things.hourglass(), 0.4)));
