/*
 * Records shapes, lines and pictures as plain command objects and answers geometric questions
 * about them. The drawing methods end in `add`, which appends the command and then calls
 * `changed`; `clear` calls it too once the list is emptied. `hit` and `bounds` work from the list
 * anew at each call, so no cached result has to be kept in step. Sizes and points are relative to
 * the command's own `x` and `y`, which `hit` subtracts and `bounds` adds.
 */
import { Rect } from './geometry';
import { loader } from './loader';
import type { Texture } from './texture';

interface Paint {
  fill: string | null;
  line: string | null;
  lineWidth: number;
}

export type DrawCommand = { x: number; y: number } & (
  | ({ kind: 'rect'; w: number; h: number; radius: number } & Paint)
  | ({ kind: 'circle'; r: number } & Paint)
  | ({ kind: 'polygon'; points: readonly number[] } & Paint)
  | ({ kind: 'pie'; r: number; startAngle: number; endAngle: number } & Paint)
  | { kind: 'polyline'; points: readonly number[]; line: string; lineWidth: number }
  | { kind: 'picture'; texture: Texture; w: number | undefined; h: number | undefined }
  | { kind: 'part'; texture: Texture; sx: number; sy: number; sw: number; sh: number; w: number; h: number }
);

/** A node's own drawing: a list of commands that the display reads. */
export class Drawing {
  readonly commands: readonly DrawCommand[] = [];

  constructor(private readonly changed: () => void = () => {}) {}

  clear(): this {
    // An empty drawing stays silent, so clearing it repeatedly causes no redraw call.
    if (this.commands.length === 0) return this;
    (this.commands as DrawCommand[]).length = 0;
    this.changed();
    return this;
  }

  rect(
    x: number,
    y: number,
    w: number,
    h: number,
    fill: string | null,
    line: string | null = null,
    lineWidth = 1,
    radius = 0,
  ): this {
    return this.add({ kind: 'rect', x, y, w, h, radius, fill, line, lineWidth });
  }

  circle(x: number, y: number, r: number, fill: string | null, line: string | null = null, lineWidth = 1): this {
    return this.add({ kind: 'circle', x, y, r, fill, line, lineWidth });
  }

  /**
   * The array is stored as it is, not copied. Changing it later would alter `hit` and `bounds`
   * without a call of `changed`.
   */
  polygon(x: number, y: number, points: number[], fill: string | null, line: string | null = null, lineWidth = 1): this {
    return this.add({ kind: 'polygon', x, y, points, fill, line, lineWidth });
  }

  /** Degrees clockwise, 270 is up. A start above the end goes on through 360. */
  pie(
    x: number,
    y: number,
    r: number,
    startAngle: number,
    endAngle: number,
    fill: string | null,
    line: string | null = null,
    lineWidth = 1,
  ): this {
    return this.add({ kind: 'pie', x, y, r, startAngle, endAngle, fill, line, lineWidth });
  }

  line(x1: number, y1: number, x2: number, y2: number, line: string, lineWidth = 1): this {
    return this.polyline(0, 0, [x1, y1, x2, y2], line, lineWidth);
  }

  polyline(x: number, y: number, points: number[], line: string, lineWidth = 1): this {
    return this.add({ kind: 'polyline', x, y, points, line, lineWidth });
  }

  /** Without a size the picture has its own. */
  picture(texture: Texture | string, x = 0, y = 0, w?: number, h?: number): this {
    return this.add({ kind: 'picture', texture: textureOf(texture), x, y, w, h });
  }

  /** A part of a picture, stretched over a rectangle. */
  part(
    texture: Texture | string,
    sx: number,
    sy: number,
    sw: number,
    sh: number,
    x: number,
    y: number,
    w: number,
    h: number,
  ): this {
    return this.add({ kind: 'part', texture: textureOf(texture), sx, sy, sw, sh, x, y, w, h });
  }

  /** Whether a shape or picture of the drawing covers the point; lines cover nothing. */
  hit(x: number, y: number): boolean {
    return this.commands.some(command => covers(command, x - command.x, y - command.y));
  }

  /** The rectangle around all that is drawn. */
  bounds(): Rect {
    // Inverted infinities let the first command set all four sides. With no command `left` stays
    // above `right`, which selects the default `Rect` at the end.
    let left = Infinity;
    let top = Infinity;
    let right = -Infinity;
    let bottom = -Infinity;
    for (const command of this.commands) {
      const [x1, y1, x2, y2] = extent(command);
      left = Math.min(left, command.x + x1);
      top = Math.min(top, command.y + y1);
      right = Math.max(right, command.x + x2);
      bottom = Math.max(bottom, command.y + y2);
    }
    return left > right ? new Rect() : new Rect(left, top, right - left, bottom - top);
  }

  private add(command: DrawCommand): this {
    (this.commands as DrawCommand[]).push(command);
    this.changed();
    return this;
  }
}

/** Left, top, right and bottom around the command's own place. */
function extent(command: DrawCommand): [number, number, number, number] {
  switch (command.kind) {
    case 'rect':
    case 'part':
      return [0, 0, command.w, command.h];
    case 'picture':
      // Asked of the texture at each call, not when the command was added, so the answer follows
      // its present size. A given size of 0 is kept, as `??` replaces only a missing one.
      return [0, 0, command.w ?? command.texture.width, command.h ?? command.texture.height];
    case 'circle':
    case 'pie':
      // A pie gets the box of its whole circle, whatever its angles.
      return [-command.r, -command.r, command.r, command.r];
    case 'polygon':
    case 'polyline': {
      // Points are flat pairs, x at even and y at odd places. An empty list gives Infinity and
      // -Infinity, which leave the bounds of the other commands as they are.
      const across = command.points.filter((_, i) => i % 2 === 0);
      const down = command.points.filter((_, i) => i % 2 === 1);
      return [Math.min(...across), Math.min(...down), Math.max(...across), Math.max(...down)];
    }
  }
}

/** The point is relative to the command's own place. */
function covers(command: DrawCommand, x: number, y: number): boolean {
  switch (command.kind) {
    case 'rect':
    case 'part':
    case 'picture': {
      const [, , width, height] = extent(command);
      // Right and bottom edges are left out, so two rectangles side by side do not both claim the
      // edge they share.
      return x >= 0 && y >= 0 && x < width && y < height;
    }
    case 'circle':
      return x * x + y * y <= command.r * command.r;
    case 'pie':
      return x * x + y * y <= command.r * command.r && inSector(x, y, command.startAngle, command.endAngle);
    case 'polygon':
      return inPolygon(x, y, command.points);
    case 'polyline':
      return false;
  }
}

function inSector(x: number, y: number, start: number, end: number): boolean {
  const sweep = end - start;
  // Must come before `turn`, which would make a sweep of 360 into 0 and leave a single ray of the
  // full circle.
  if (Math.abs(sweep) >= 360) return true;
  const angle = (Math.atan2(y, x) * 180) / Math.PI;
  // Both sides are measured from the start, so passing through 360 needs no special case. From 300
  // to 60 the sweep is turn(-240) = 120; a point at 30 gives turn(-270) = 90 and is inside, one at
  // 90 gives 150 and is not.
  return turn(angle - start) <= turn(sweep);
}

/** An angle within 0 to 360. */
function turn(degrees: number): number {
  // The remainder keeps the sign of a negative angle, hence the second step: -90 becomes 270, and
  // 450 becomes 90.
  return ((degrees % 360) + 360) % 360;
}

/**
 * Follows a ray from the point to the right and flips at each edge it crosses; an odd number means
 * inside. `j` starts at the last point, so the closing edge counts without the first point being
 * repeated.
 */
function inPolygon(x: number, y: number, points: readonly number[]): boolean {
  let inside = false;
  for (let i = 0, j = points.length - 2; i < points.length; j = i, i += 2) {
    const x1 = points[i];
    const y1 = points[i + 1];
    const x2 = points[j];
    const y2 = points[j + 1];
    // The first comparison also keeps level edges away from the division by zero. In a square from
    // 0 to 10, the point 5, 5 crosses the edge at x = 10 but not the one at x = 0: one flip,
    // inside.
    if (y1 > y !== y2 > y && x < ((x2 - x1) * (y - y1)) / (y2 - y1) + x1) inside = !inside;
  }
  return inside;
}

function textureOf(picture: Texture | string): Texture {
  return typeof picture === 'string' ? loader.texture(picture) : picture;
}
