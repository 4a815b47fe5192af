/*
 * Registers the small signs for attributes, skills, talents and buffs. A sign comes from a fixed
 * table where one exists, otherwise `pick` takes one from a list by a string made of the id. A
 * prefix such as `light` or `tone` in that string keeps the choice of colour apart from the choice
 * of icon.
 */
import { buffs as worldBuffs, skills as worldSkills } from '../../server/world';
import { attributes } from '../../src/core/ids/attributes';
import { painted, type Tone, tones } from '../items/objects';
import { box, C, emblem, fade, glow, icon, lighter, mix, pick, picture } from '../kit';
import { namedInFull, rule } from '../rules';

// Attributes: attack, defence, life and speed stand on every screen, as numbers and as rates. Those that a hero's page lists
// beside them have signs of their own, too; the rest share a set.
const attack = ['broadsword', tones.red] as const;
const defence = ['checked-shield', tones.blue] as const;
const life = ['hearts', tones.red] as const;
const speed = ['wingfoot', tones.jade] as const;
/**
 * Looked up by the `{key}` text of the address. Numbers that share a constant look the same: 101
 * and 121 are both the red broadsword, while 102, 105 and 122 are all the blue shield.
 */
const known: Record<string, readonly [icon: string, tone: Tone]> = {
  // Power, as the main screen shows it.
  4: ['crossed-swords', tones.silver],
  101: attack,
  102: defence,
  103: life,
  104: speed,
  105: defence,
  121: attack,
  122: defence,
  123: life,
  124: speed,
  110: ['flame', tones.orange],
  111: ['bullseye', tones.red],
  112: ['shield-reflect', tones.blue],
  113: ['punch-blast', tones.gold],
  114: ['sword-clash', tones.orange],
  115: ['cracked-shield', tones.orange],
  116: ['aura', tones.jade],
  117: ['shield-impact', tones.jade],
};
/**
 * Some of these, such as `flame` and `aura`, also stand in `known`, so an attribute from this set
 * can share its icon with a known one and differ by tone alone.
 */
const others = [
  'sword-slice',
  'shield-reflect',
  'bullseye',
  'broad-dagger',
  'armor-upgrade',
  'heart-plus',
  'lightning-trio',
  'sharp-halberd',
  'shield-impact',
  'flame',
  'eye-target',
  'fast-arrow',
  'fist',
  'healing',
  'aura',
  'crystal-shine',
];
const toneList = [tones.red, tones.orange, tones.gold, tones.jade, tones.blue, tones.purple];
rule(
  'com/ui/attrs/{key}.png',
  ({ key }) =>
    picture(40, 40, () => {
      // Key 110 is in the table and gets the orange flame. A key that is not there gets an icon by
      // its own text and a colour by `tone` and that text.
      const [name, tone] = known[key] ?? [pick(others, key), pick(toneList, `tone ${key}`)];
      return `<g transform="scale(.4)">${painted(name, tone)}</g>`;
    }),
  () => Object.values(attributes).map(([key]) => key),
);

// Skills: an icon in the light of one colour, on a dark tile.
const skills = [
  'sword-slice',
  'flame-spin',
  'charging-bull',
  'shield-echoes',
  'lightning-storm',
  'arrow-cluster',
  'spinning-blades',
  'dragon-breath',
  'burning-meteor',
  'wind-slap',
  'ice-spear',
  'healing',
  'heart-wings',
  'sun-spear',
  'saber-slash',
  'thrown-spear',
  'fire-wave',
  'aura',
  'crossed-slashes',
  'tornado-discs',
  'sonic-shout',
  'poison-cloud',
  'wolf-howl',
  'sunbeams',
  'evil-hand',
  'shield-bash',
  'quake-stomp',
  'sword-spin',
  'fire-ring',
  'striking-arrows',
  'war-axe',
  'time-trap',
  'fast-arrow',
  'mighty-force',
  'rally-the-troops',
  'tiger-head',
  'energy-shield',
  'lotus',
  'whirlwind',
  'splashy-stream',
  'beams-aura',
  'dragon-spiral',
  'moon-claws',
  'ember-shot',
];
/**
 * Shared by the skill tiles and the buffs.
 */
const lights = ['#e8574a', '#f0a23c', '#ffd75e', '#5fb98a', '#5d9fe0', '#b073dc', '#ec7f9f'];
/**
 * Layers run from back to front: dark rim, gold edge, lit ground, icon, gloss. The icon is drawn
 * twice, first dark and 0.03 of the size lower, which at 88 is a shadow 2.64 below the bright one.
 * Margins of 0.16 on both sides of a width of 0.68 centre it.
 */
const tile = (size: number, id: string, list: readonly string[]) =>
  picture(size, size, () => {
    const colour = pick(lights, `light ${id}`);
    return (
      box(0, 0, size, size, size * 0.13, C.ink) +
      box(2, 2, size - 4, size - 4, size * 0.115, fade('#ffeab8', C.gold, C.gold2)) +
      box(4.5, 4.5, size - 9, size - 9, size * 0.09, glow(lighter(colour, 0.1), mix(colour, '#2a1230', 0.72), 0.78, 0.42)) +
      icon(pick(list, id), size * 0.16, size * 0.175, size * 0.68, C.ink, 'fill-opacity=".5"') +
      icon(pick(list, id), size * 0.16, size * 0.145, size * 0.68, fade('#ffffff', '#fff1cc', lighter(colour, 0.45))) +
      `<path d="M5 ${size * 0.13}Q5 5 ${size * 0.13} 5H${size * 0.87}Q${size - 5} 5 ${size - 5} ${size * 0.13}V${size * 0.3}Q${size / 2} ${size * 0.42} 5 ${size * 0.3}Z" fill="#fff" fill-opacity=".12"/>`
    );
  });
rule(
  'com/skill/{icon}.png',
  ({ icon: id }) => tile(88, id, skills),
  () => worldSkills.map(({ id }) => id),
);
// The prefix goes into the icon's string and the light's, so a talent and a skill with the same id
// are chosen separately.
rule('com/ui/talent/{icon}.png', ({ icon: id }) => tile(88, `talent ${id}`, skills), namedInFull);
const buffs = [
  'broadsword',
  'checked-shield',
  'hearts',
  'wingfoot',
  'flame',
  'ice-cube',
  'lightning-trio',
  'poison-bottle',
  'knocked-out-stars',
  'silenced',
  'armor-downgrade',
  'armor-upgrade',
  'healing',
  'bleeding-wound',
  'sleepy',
  'shield-reflect',
  'eye-target',
  'muscle-up',
  'chained-heart',
  'aura',
];
// The icon goes by the bare id, the colour by `buff` and the id.
rule(
  'com/buff/{id}.png',
  ({ id }) => picture(36, 36, () => emblem(36, pick(buffs, id), pick(lights, `buff ${id}`))),
  () => worldBuffs.map(({ id }) => id),
);
