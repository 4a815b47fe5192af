import { emblem, picture, rule, wanted } from '#art';

// Whether a line of a gem soul is kept.
rule('com/common/btn_{state:lock|unlock}.png', ({ state }) =>
  picture(64, 64, () => (state === 'lock' ? emblem(64, 'padlock', '#a8362b') : emblem(64, 'padlock-open', '#6b4128'))),
);

// Skills of gem souls.
wanted('com/skill/{icon:501-506}.png');
