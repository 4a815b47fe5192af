import { figure, type Look, parts } from '../figure/parts';
import { at, C, clipped, darker, fade, lighter, picture, random } from '../kit';
import { rule } from '../rules';
import { camps } from './camps';

const skins = ['#f3c9a0', '#f0bf96', '#e8b48a', '#d9956c'];
const hairs = ['#2b1c16', '#1f1a20', '#4a3020', '#8f8a84'];
const weapons = ['spear', 'blade', 'fan', 'bow'] as const;
const headgears = ['crest', 'cap', 'bun'] as const;

/** The same number is always the same person, in the colours of the camp that its first digit names. */
export function lookOf(id: string): Look {
  const next = random(`person ${id}`);
  const choose = <T>(list: readonly T[]) => list[Math.floor(next() * list.length)];
  const cloth = camps[id[0]]?.[1] ?? choose(Object.values(camps))[1];
  const female = next() < 0.3;
  return {
    cloth,
    cloth2: darker(cloth, 0.4),
    skin: choose(skins),
    hair: choose(hairs),
    plume: choose([C.red, C.gold, '#4a7fb0', '#b073dc']),
    plate: choose(['#8d97a3', '#c9a45c', '#dfe6ec', '#5a616e']),
    female,
    beard: !female && next() < 0.55 ? 22 + next() * 24 : 0,
    headgear: female ? 'bun' : choose(headgears),
    weapon: choose(weapons),
  };
}

function bust(id: string, size: number): string {
  const { torso, head } = parts(lookOf(id));
  const k = size / 100;
  return clipped(
    `<path d="M0 0H${size}V${size - 8 * k}Q${size} ${size} ${size - 8 * k} ${size}H${8 * k}Q0 ${size} 0 ${size - 8 * k}Z"/>`,
    at(46 * k, 76 * k, at(0, 74, torso) + head, 0.66 * k),
  );
}

rule('com/head/{id}.png', ({ id }) => picture(96, 96, () => bust(id, 96)));
for (const folder of ['god/head', 'consultant/head', 'confidant/heroHead', 'streetmarket/streetHeroIcon'])
  rule(`com/${folder}/{id}.png`, ({ id }) => picture(96, 96, () => bust(id, 96)));

const portrait = (id: string, width: number, height: number) =>
  picture(width, height, () =>
    clipped(
      `<rect x="8" y="8" width="${width - 16}" height="${height - 16}" rx="8"/>`,
      at(width / 2 - 6, height * 1.06, figure(lookOf(id)), height / 235),
    ),
  );
rule('com/heroImg/{body}.png', ({ body }) => portrait(body, 160, 200));
rule('com/confidant/heroImg/{body}.png', ({ body }) => portrait(body, 160, 200));
rule('com/battleSkillHero/{body}.png', ({ body }) => picture(480, 480, () => at(230, 560, figure(lookOf(body)), 2.6)));
rule('com/confidant/heroLH/{body}.png', ({ body }) => picture(480, 720, () => at(240, 680, figure(lookOf(body)), 2.9)));

/** An avatar's frame: a ring of one metal with a mark of its own. */
rule('com/headBg/{id}.png', ({ id }) =>
  picture(112, 112, () => {
    const next = random(`frame ${id}`);
    const tone = ['#e6bd68', '#c9d2da', '#5fb98a', '#5d9fe0', '#b073dc', '#e8574a'][Math.floor(next() * 6)];
    const count = 4 + Math.floor(next() * 3) * 2;
    const studs = Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2 - Math.PI / 2;
      return `<circle cx="${56 + Math.cos(angle) * 50}" cy="${56 + Math.sin(angle) * 50}" r="5" fill="${lighter(tone, 0.4)}" stroke="${C.ink}" stroke-width="2.5"/>`;
    });
    return (
      `<circle cx="56" cy="56" r="49" fill="none" stroke="${C.ink}" stroke-width="11"/><circle cx="56" cy="56" r="49" fill="none" stroke="${fade(lighter(tone, 0.45), tone, darker(tone, 0.35))}" stroke-width="6.5"/><circle cx="56" cy="56" r="45.2" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/>` +
      studs.join('')
    );
  }),
);
