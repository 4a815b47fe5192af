import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Part, Puppet } from '../../art/figure/puppet';
import { at, picture } from '../../art/kit';
import type { Display, SlotSetup } from '../../src/engine/skeleton/file';
import type { Pixels } from '../resources/atlas';
import { draw } from '../resources/draw';

/** Half the side of the field in which parts are looked for, and px for a unit there: first all over it, then where they are. */
const field = 720;
const rough = 1 / 4;
const fine = 0.5;

/** Light has no edges: more px than this across are wasted on it. */
const softest = 200;

/** In units of the drawing. */
type Box = [left: number, top: number, right: number, bottom: number];

interface Piece {
  draw: () => string;
  /** Clear margin included. */
  box: Box;
  scale: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** How a part looks: each of its drawings, and under which key its piece is found. */
type Drawings = { content: () => string; scale: number; most: number; key: string }[];
type Pieces = Map<string, Piece | null>;

/** Draws all parts of a puppet onto one page, and tells where they are. */
export async function drawPage(puppet: Puppet): Promise<{ page: Pixels; slots: SlotSetup[] }> {
  const drawings = puppet.parts.map((part): Drawings => {
    const scale = puppet.density * scaleOf(puppet, part.joint);
    const most = part.glow ? softest : Infinity;
    return part.draw.map(content => ({ content, scale, most, key: `${scale} ${most} ${picture(1, 1, content).svg()}` }));
  });
  const pieces: Pieces = new Map();
  await Promise.all(
    drawings.flat().map(async ({ content, scale, most, key }) => {
      if (pieces.has(key)) return;
      pieces.set(key, null);
      pieces.set(key, await measure(content, scale, most));
    }),
  );
  const seen = [...pieces.values()].filter(piece => piece !== null);
  const size = arrange(seen);
  const whole = picture(size.width, size.height, () =>
    seen.map(({ draw, box, scale, x, y }) => at(x - box[0] * scale, y - box[1] * scale, draw(), scale)).join(''),
  );
  return {
    page: await draw(whole.svg()),
    slots: puppet.parts.map((part, i) => slotOf(puppet, part, drawings[i], pieces, size)),
  };
}

interface Size {
  width: number;
  height: number;
}

/** Gives each piece its place, and returns how large the page is. */
function arrange(pieces: Piece[]): Size {
  const packer = new MaxRectsPacker(2048, 2048, 2, { smart: true, pot: false, square: false, border: 1 });
  packer.addArray(pieces as never[]);
  if (packer.bins.length > 1) throw new Error('The parts of a skeleton do not fit on one page');
  const { width = 4, height = 4 } = packer.bins[0] ?? {};
  return { width, height };
}

function slotOf(puppet: Puppet, part: Part, drawings: Drawings, pieces: Pieces, { width, height }: Size): SlotSetup {
  const index = (name: string) => puppet.joints.findIndex(joint => joint.name === name);
  const displays = drawings.map(({ key }): Display => {
    const piece = pieces.get(key);
    // Nothing is drawn: an empty field in the corner.
    if (!piece) return { place: [0, 0, 0, 0], page: [0, 0, 0, 0] };
    const { box, x, y, width: w, height: h } = piece;
    return {
      place: box.map(value => round(value, 100)),
      page: [x / width, y / height, (x + w) / width, (y + h) / height].map(value => round(value, 100_000)),
      lines: linesOf(part, puppet, box[1], box[3])?.map(([y, first, second, share]) => [
        round(y, 100),
        index(first),
        index(second),
        share,
      ]),
    };
  });
  return {
    bone: index(part.joint),
    displays,
    ...(part.shown && { shown: part.shown }),
    ...(part.alpha !== undefined && { alpha: part.alpha }),
    ...(part.tint && { tint: [1, 3, 5].map(at => Number.parseInt(part.tint!.slice(at, at + 2), 16)) }),
    ...(part.glow && { glow: true }),
  };
}

const round = (value: number, parts: number) => Math.round(value * parts) / parts;

function scaleOf({ joints }: Puppet, name: string | null): number {
  const joint = joints.find(each => each.name === name);
  return joint ? (joint.scale ?? 1) * scaleOf({ joints } as Puppet, joint.parent) : 1;
}

/** What a drawing covers of an area, to the px. */
async function covered(content: () => string, [left, top, right, bottom]: Box, density: number): Promise<Box | null> {
  const area = picture(right - left, bottom - top, () => at(-left, -top, content()));
  const { data, width, height } = await draw(area.svg(density));
  const words = new Uint32Array(data.buffer, data.byteOffset, width * height);
  let x0 = width;
  let y0 = height;
  let x1 = -1;
  let y1 = -1;
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++)
      if (words[i] !== 0) {
        if (x < x0) x0 = x;
        if (x > x1) x1 = x;
        if (y < y0) y0 = y;
        y1 = y;
      }
  return x1 < 0 ? null : [left + x0 / density, top + y0 / density, left + (x1 + 1) / density, top + (y1 + 1) / density];
}

async function measure(content: () => string, wanted: number, most: number): Promise<Piece | null> {
  const near = await covered(content, [-field, -field, field, field], rough);
  if (!near) return null;
  // Thin points and faint edges were not seen there.
  const around = near.map((edge, i) => Math.max(-field, Math.min(field, edge + (i < 2 ? -8 : 8) / rough))) as Box;
  const exact = await covered(content, around, fine);
  if (!exact) return null;
  const [left, top, right, bottom] = exact;
  const scale = Math.min(wanted, most / Math.max(right - left - 1 / fine, bottom - top - 1 / fine));
  // A px on the page around it, so that its edge is soft.
  const margin = 1 / scale;
  const box: Box = [left - margin, top - margin, right + margin, bottom + margin];
  const w = Math.ceil((box[2] - box[0]) * scale);
  const h = Math.ceil((box[3] - box[1]) * scale);
  return { draw: content, box: [box[0], box[1], box[0] + w / scale, box[1] + h / scale], scale, x: 0, y: 0, width: w, height: h };
}

type Line = [y: number, first: string, second: string, share: number];

/** A piece turns stiffly in the middle of each link and bends at the joints. */
function linesOf({ joint, bend, carried }: Part, { joints }: Puppet, top: number, bottom: number): Line[] | undefined {
  if (carried) return carried.map(([y, carrier]) => [y, carrier, carrier, 0]);
  if (!bend) return undefined;
  const lines: Line[] = [[top, joint, joint, 0]];
  let y = 0;
  let before = joint;
  for (const link of bend) {
    const next = y + joints.find(each => each.name === link)!.y;
    const soft = (next - y) * 0.3;
    lines.push([next - soft, before, link, 0.08], [next, before, link, 0.5], [next + soft, before, link, 0.92]);
    y = next;
    before = link;
  }
  lines.push([bottom, before, before, 0]);
  return lines.filter(([height], i) => i === 0 || i === lines.length - 1 || (height > top && height < bottom));
}
