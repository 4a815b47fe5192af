import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { AtlasFrame } from '../../src/engine/texture';

export interface Pixels {
  width: number;
  height: number;
  /** Premultiplied RGBA. */
  data: Buffer;
}

export interface Piece extends Pixels {
  name: string;
  /** Natural size in design units. */
  natural: { width: number; height: number };
}

/** Lays pictures onto as few pages as they need. Frames are in design units, and nothing is trimmed. */
export function pack(pieces: Piece[], scale: number): { frames: Record<string, AtlasFrame>; pages: Pixels[] } {
  // Each picture has its edge pixels repeated once around it, so that sampling takes nothing from its neighbours.
  const packer = new MaxRectsPacker(2046, 2046, 0, { smart: true, pot: false, square: false, allowRotation: false });
  const size = ({ width, height }: Pixels) => Math.max(width, height) * 4096 + Math.min(width, height);
  for (const piece of pieces.toSorted((a, b) => size(b) - size(a))) packer.add(piece.width + 2, piece.height + 2, piece);
  const frames: Record<string, AtlasFrame> = {};
  const pages = packer.bins.map((bin, page) => {
    // Sides that the scale divides evenly.
    const [width, height] = [bin.width, bin.height].map(side => Math.ceil(side / 3) * 3);
    const sheet = { width, height, data: Buffer.alloc(width * height * 4) };
    for (const { x, y, data } of bin.rects) {
      const { name, natural }: Piece = data;
      lay(data, sheet, x + 1, y + 1);
      frames[name] = {
        page,
        x: (x + 1) / scale,
        y: (y + 1) / scale,
        w: natural.width,
        h: natural.height,
        ox: 0,
        oy: 0,
        sw: natural.width,
        sh: natural.height,
      };
    }
    return sheet;
  });
  return { frames, pages };
}

function lay(piece: Pixels, sheet: Pixels, left: number, top: number) {
  const length = piece.width * 4;
  for (let y = -1; y <= piece.height; y++) {
    const from = Math.min(Math.max(y, 0), piece.height - 1) * length;
    const to = ((top + y) * sheet.width + left) * 4;
    piece.data.copy(sheet.data, to, from, from + length);
    piece.data.copy(sheet.data, to - 4, from, from + 4);
    piece.data.copy(sheet.data, to + length, from + length - 4, from + length);
  }
}
