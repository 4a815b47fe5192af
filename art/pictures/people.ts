/*
 * Registers how people look at each size: heads, cards, large figures, and the frames around
 * avatars. Nothing is drawn on import. `rule` keeps a draw function, which `find` runs for one
 * address, and an ids function, which `numberedAddresses` runs to list the numbers to build.
 */
import { confidants, frames, heroes, monsters } from '../../server/world';
import { bust, portrait, worldBodies } from '../figure';
import { at, C, clipped, darker, fade, lighter, picture, random } from '../kit';
import { rule, upTo } from '../rules';

/**
 * The clip keeps square upper corners and rounds the lower two by 8.
 */
export const headOf = (id: string) =>
  picture(96, 96, () => clipped('<path d="M0 0H96V88Q96 96 88 96H8Q0 96 0 88Z"/>', at(47, 74, bust(id), 0.66)));
for (const folder of ['head', 'god/head', 'consultant/head', 'confidant/heroHead', 'streetmarket/streetHeroIcon'])
  rule(
    `com/${folder}/{id}.png`,
    ({ id }) => headOf(id),
    () => [...worldBodies(), ...upTo(confidants.length)],
  );

/**
 * The figure's origin at y = 232 lies below the 200 high picture, and the clip leaves a clear
 * border of 8 on each side.
 */
const card = (id: string) =>
  picture(160, 200, () => clipped('<rect x="8" y="8" width="144" height="184" rx="8"/>', at(70, 232, portrait(id), 0.68)));
rule('com/heroImg/{body}.png', ({ body }) => card(body), worldBodies);
const ladies = () => upTo(confidants.length);
rule('com/confidant/heroImg/{body}.png', ({ body }) => card(body), ladies);
rule(
  'com/battleSkillHero/{body}.png',
  ({ body }) => picture(480, 480, () => at(210, 560, portrait(body, 'show', 60), 1.6)),
  () => [...heroes, ...monsters].map(({ body }) => body),
);
rule('com/confidant/heroLH/{body}.png', ({ body }) => picture(480, 720, () => at(205, 680, portrait(body), 1.9)), ladies);

/** An avatar's frame: a ring of one metal with a mark of its own. */
rule(
  'com/headBg/{id}.png',
  ({ id }) =>
    picture(112, 112, () => {
      // The order of calls matters: the first number picks the metal, the second the studs.
      // Swapping them would change existing frames.
      const next = random(`frame ${id}`);
      const tone = ['#e6bd68', '#c9d2da', '#5fb98a', '#5d9fe0', '#b073dc', '#e8574a'][Math.floor(next() * 6)];
      // Gives 4, 6 or 8 studs: 0.5 makes 4 + 1 * 2 = 6.
      const count = 4 + Math.floor(next() * 3) * 2;
      const studs = Array.from({ length: count }, (_, i) => {
        // The quarter turn back puts stud 0 at the top, at (56, 6).
        const angle = (i / count) * Math.PI * 2 - Math.PI / 2;
        return `<circle cx="${56 + Math.cos(angle) * 50}" cy="${56 + Math.sin(angle) * 50}" r="5" fill="${lighter(tone, 0.4)}" stroke="${C.ink}" stroke-width="2.5"/>`;
      });
      return (
        `<circle cx="56" cy="56" r="49" fill="none" stroke="${C.ink}" stroke-width="11"/><circle cx="56" cy="56" r="49" fill="none" stroke="${fade(lighter(tone, 0.45), tone, darker(tone, 0.35))}" stroke-width="6.5"/><circle cx="56" cy="56" r="45.2" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/>` +
        studs.join('')
      );
    }),
  () => upTo(frames.length),
);
