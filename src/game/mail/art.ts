/*
 * Registers the mailbox's pictures by path: two row cards, each from its own three paper tones,
 * and two icons, which share one helper and the same 80 by 80 frame.
 */
import { at, picture, rowCard, rule, things } from '#art';

const { tones } = things;

// Rows of the mailbox: read ones have lost their shine.
const papers = { weidu: ['#fffaf0', '#fdf4e0', '#f6e7c6'], yidu: ['#efe2c6', '#e9dabb', '#e0cda6'] } as const;
for (const [name, paper] of Object.entries(papers)) rule(`com/mail/img_${name}.png`, () => picture(80, 80, () => rowCard(paper)));

const thing = (name: string, draw: () => string) =>
  rule(`com/mail/${name}.png`, () => picture(80, 80, () => at(0, 0, draw(), 0.8)));
thing('img_xitong', () => things.envelope(tones.red));
thing('gift', () => things.gift());
