import { at, bands, box, C, clipped, emblem, picture, rule, things, view } from '#art';

const { painted, tones } = things;

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/happyFish/${name}`, () => picture(width, height, draw));

piece(
  'river.jpg',
  720,
  1600,
  () =>
    view(720, 1600, 'fishing river', { mood: 'spring', place: 'river', horizon: 0.2, open: true }) +
    `<rect width="720" height="1600" fill="${bands([0, '#0e1c22', 0.05], [0.5, '#0e1c22', 0.1], [1, '#0e1c22', 0.45])}"/>`,
);
piece('btn_privilege.png', 92, 92, () => emblem(92, 'fishing-pole', '#b8862a'));
piece('btn_record.png', 92, 92, () => emblem(92, 'archive-register', '#6b4a8a'));
piece('invitation.png', 580, 240, () =>
  clipped(
    '<rect width="580" height="240" rx="14"/>',
    view(580, 240, 'invitation', { mood: 'spring', place: 'river', horizon: 0.45, open: true }) +
      at(120, 76, painted('fishing-pole', tones.wood), 1.4) +
      at(320, 110, painted('salmon', tones.jade), 1.1) +
      at(430, 90, painted('double-fish', tones.orange), 1.1) +
      box(2.5, 2.5, 575, 235, 12, 'none', C.gold2, 5),
  ),
);
