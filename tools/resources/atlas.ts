import { createRequire } from 'node:module';

const { MaxRectsPacker } = createRequire(import.meta.url)('maxrects-packer') as typeof import('maxrects-packer');

export interface Pixels {
  width: number;
  height: number;
  /** Premultiplied RGBA. */
  data: Buffer;
}

export interface Piece extends Pixels {
  name: string;
  /** Natural size in design units. */
  natural: [width: number, height: number];
}

export interface Frame {
  page: number;
  x: number;
  y: number;
  w: number;
  h: number;
  sw: number;
  sh: number;
}

/** Lays pictures onto as few pages as they need. */
export function pack(pieces: Piece[]): { frames: Record<string, Frame>; pages: Pixels[] } {
  // Each frame has its edge pixels repeated once around it, so that sampling takes nothing from its neighbours.
  const packer = new MaxRectsPacker(2048, 2048, 0, { smart: true, pot: false, square: false, allowRotation: false });
  packer.addArray(
    pieces.map(piece => Object.assign({ x: 0, y: 0, width: piece.width + 2, height: piece.height + 2 }, { piece })) as any[],
  );
  const frames: Record<string, Frame> = {};
  const pages = packer.bins.map((bin, page) => {
    const sheet = { width: bin.width, height: bin.height, data: Buffer.alloc(bin.width * bin.height * 4) };
    for (const rect of bin.rects as unknown as { x: number; y: number; piece: Piece }[]) {
      const { piece } = rect;
      lay(piece, sheet, rect.x + 1, rect.y + 1);
      const [sw, sh] = piece.natural;
      frames[piece.name] = { page, x: rect.x + 1, y: rect.y + 1, w: piece.width, h: piece.height, sw, sh };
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
