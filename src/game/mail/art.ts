import { at, bands, box, C, corners, line, picture, rule, things } from '#art';

const { tones } = things;

// Rows of the mailbox: read ones have lost their shine.
const papers = { weidu: ['#fffaf0', '#fdf4e0', '#f6e7c6'], yidu: ['#efe2c6', '#e9dabb', '#e0cda6'] };
for (const [name, [high, base, deep]] of Object.entries(papers))
  rule(`com/mail/img_${name}.png`, () =>
    picture(80, 80, () => {
      return (
        box(2, 5, 76, 74, 12, '#6b4a28', '', 0, 'opacity=".28"') +
        box(1, 1, 78, 75, 12, bands([0, high], [0.4, base], [1, deep]), C.paper3, 1.8) +
        corners(5, 5, 70, 67, line('M1 11V5Q1 1 5 1H11', C.gold2, 1.6, 0.7))
      );
    }),
  );

const thing = (name: string, draw: () => string) =>
  rule(`com/mail/${name}.png`, () => picture(80, 80, () => at(0, 0, draw(), 0.8)));
thing('img_xitong', () => things.envelope(tones.red));
thing('gift', () => things.gift());
