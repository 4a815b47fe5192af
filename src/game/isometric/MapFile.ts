import { ByteArray } from './ByteArray';

/** A kind of object, and where its picture is placed in a cell. */
export interface MapObject {
  id: number;
  /** The picture's top left corner: for flat objects from that of the cell's tile, for others from the middle of the cell. */
  x: number;
  y: number;
  /** Flat objects, such as flowers, are part of the ground. Figures can stand behind all others. */
  isFlat: boolean;
  /** Objects on lower layers are drawn first. */
  layer: number;
}

interface MapCell {
  isWalkable: boolean;
  /** Picture of the ground; 0 if the cell is empty. */
  tile: number;
  /** Id of the object on it, or 0. */
  object: number;
}

/** The content of a map file. */
export interface MapFile {
  cols: number;
  rows: number;
  objects: MapObject[];
  /** All rows of the first column, then those of the second, and so on. */
  cells: MapCell[];
}

/** The file gives positions in units of 0.7 px. */
const UNIT = 0.7;
/** The origin of these positions. */
const FLAT_ORIGIN = { x: 0, y: 0 };
const STANDING_ORIGIN = { x: -71.1, y: -35.05 };

const originOf = (isFlat: boolean) => (isFlat ? FLAT_ORIGIN : STANDING_ORIGIN);

export function readMap(file: ArrayBuffer): MapFile {
  const bytes = new ByteArray(file);
  const cols = bytes.readShort();
  const rows = bytes.readShort();
  const walkable = Array.from({ length: cols * rows }, () => bytes.readShort() === 1);
  const objects = Array.from({ length: bytes.readShort() }, () => {
    const id = bytes.readInt();
    // Type, group, resource and skeleton, which the client doesn't use.
    for (let i = 0; i < 4; i++) bytes.readInt();
    const x = bytes.readInt();
    const y = bytes.readInt();
    const isFlat = bytes.readInt() === 0;
    const layer = bytes.readInt();
    const origin = originOf(isFlat);
    return { id, x: x * UNIT + origin.x, y: y * UNIT + origin.y, isFlat, layer };
  });
  const cells = walkable.map(isWalkable => {
    const tile = bytes.readInt();
    const object = bytes.readInt();
    if (object !== 0) bytes.readByte();
    return { isWalkable, tile, object };
  });
  return { cols, rows, objects, cells };
}

/** The opposite of `readMap`, for the build. */
export function writeMap({ cols, rows, objects, cells }: MapFile): Uint8Array {
  const bytes: number[] = [];
  const writeShort = (value: number) => bytes.push((value >> 8) & 255, value & 255);
  const writeInt = (value: number) => bytes.push((value >> 24) & 255, (value >> 16) & 255, (value >> 8) & 255, value & 255);

  writeShort(cols);
  writeShort(rows);
  for (const { isWalkable } of cells) writeShort(isWalkable ? 1 : 0);
  writeShort(objects.length);
  for (const { id, x, y, isFlat, layer } of objects) {
    const origin = originOf(isFlat);
    writeInt(id);
    for (let i = 0; i < 4; i++) writeInt(0);
    writeInt(Math.round((x - origin.x) / UNIT));
    writeInt(Math.round((y - origin.y) / UNIT));
    writeInt(isFlat ? 0 : 1);
    writeInt(layer);
  }
  for (const { tile, object } of cells) {
    writeInt(tile);
    writeInt(object);
    if (object !== 0) bytes.push(0);
  }
  return Uint8Array.from(bytes);
}
