import { weapons } from '../../../server/world';
import type { Look } from '../person/look';
import { weapon } from '../person/weapons';

const kinds = ['sword', 'glaive', 'halberd', 'spear', 'axe', 'sabre'] as const;
const glows = ['#ffb02e', '#7cc8ff', '#c99aff', '#ff8a6a', '#8ae0a0'];

/** A divine weapon by the number of its body, upright with its grip at (0, 0), and the colour in which it shines. */
export function divineArms(body: string): { glow: string; drawing: string } {
  const number = Number(body);
  const known = weapons.find(each => each.body === number);
  const glow = known?.glow ?? glows[number % glows.length];
  const kind = known?.kind ?? kinds[number % kinds.length];
  return { glow, drawing: weapon({ weapon: kind, trim: '#e6bd68', accent: glow, plate: '#e6edf4' } as Look) };
}
