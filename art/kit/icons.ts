import { createRequire } from 'node:module';
import { C } from './colours';

let icons: Record<string, { body: string }> | null = null;

/** They take a moment to read, and who only asks for sizes needs none. */
const allIcons = () => (icons ??= createRequire(import.meta.url)('@iconify-json/game-icons/icons.json').icons as typeof icons)!;

/** The plain silhouette of an icon of the Game Icons set, `size` units wide and high. */
export function icon(name: string, x: number, y: number, size: number, fill: string, extra = ''): string {
  const found = allIcons()[name];
  if (!found) throw new Error(`no icon named ${name}`);
  const body = found.body.replaceAll(' fill="currentColor"', '');
  return `<g transform="translate(${x} ${y}) scale(${size / 512})" fill="${fill}"${extra && ` ${extra}`}>${body}</g>`;
}

/** An icon as a small painted thing: ink outline, soft shadow below. */
export function thing(name: string, x: number, y: number, size: number, fill: string, line = 26): string {
  const outline = `stroke="${C.ink}" stroke-width="${line}" stroke-linejoin="round"`;
  return (
    icon(name, x, y + size * 0.035, size, '#000', `${outline.replace(C.ink, '#000')} opacity=".3"`) +
    icon(name, x, y, size, C.ink, outline) +
    icon(name, x, y, size, fill)
  );
}
