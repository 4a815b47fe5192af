/*
 * Turns a drawing command into areas of one colour, the fill first and the line after it, each a
 * list of quads. The command becomes an outline of straight pieces, pixi cuts fill and line into
 * triangles, and strips that fade out are laid along soft edges. Outlines are flat lists of x and
 * y, and closed ones do not repeat their first point.
 */
import { buildLine, triangulateWithHoles } from 'pixi.js';
import type { DrawCommand } from '../drawing';
import { colourOf } from './colour';
import { clearTexel, lastSolidTexel, solidTexel } from './glyphPage';

type ShapeCommand = Exclude<DrawCommand, { kind: 'picture' | 'part' }>;

/** An area of one colour, as quads for the batch. */
export interface Shape {
  colour: number;
  corners: Float32Array;
}

/** Px between the true curve and the straight pieces it is drawn with. */
const roughness = 0.1;

/** Px over which an edge fades, so that the canvas needs no antialiasing. Upright rectangles are sharp without it. */
const fade = 1;

export function shapesOf(command: ShapeCommand): Shape[] {
  const shapes: Shape[] = [];
  const outline = outlineOf(command);
  if (outline.length < 4) return shapes;
  const isOpen = command.kind === 'polyline';
  const soft = isOpen || (command.kind === 'rect' && command.radius <= 0) ? 0 : fade / 2;
  if (!isOpen && command.fill !== null) {
    const vertices: number[] = [];
    const indices: number[] = [];
    // With a soft edge, the solid part stops half a px inside the outline, and the strip fades
    // from there to half a px outside.
    triangulateWithHoles(moved(outline, -soft), [], vertices, 2, 0, indices, 0);
    const corners = cornersOf(vertices, indices);
    if (soft > 0) addEdge(corners, outline, -soft, soft);
    shapes.push({ colour: colourOf(command.fill), corners: new Float32Array(corners) });
  }
  if (command.line !== null && command.lineWidth > 0) {
    const vertices: number[] = [];
    const indices: number[] = [];
    const half = command.lineWidth / 2;
    const solid = Math.max(half - soft, 0);
    const style = { width: solid * 2, alignment: 0.5, cap: 'butt', join: 'miter', miterLimit: 10 } as const;
    if (solid > 0) buildLine(outline, style, false, !isOpen, vertices, indices);
    const corners = cornersOf(vertices, indices);
    if (soft > 0) for (const side of [-1, 1]) addEdge(corners, outline, side * solid, side * (half + soft));
    shapes.push({ colour: colourOf(command.line), corners: new Float32Array(corners) });
  }
  return shapes;
}

function cornersOf(vertices: number[], indices: number[]): number[] {
  const corners: number[] = [];
  // The third corner comes twice, so the second triangle of the quad has no area and triangles can
  // be drawn as quads.
  for (let i = 0; i < indices.length; i += 3)
    for (const vertex of [indices[i], indices[i + 1], indices[i + 2], indices[i + 2]])
      corners.push(vertices[vertex * 2], vertices[vertex * 2 + 1], solidTexel, solidTexel);
  return corners;
}

/** A strip along the outline, solid at one distance from it and clear at the other. */
function addEdge(corners: number[], outline: number[], solid: number, clear: number): void {
  const from = moved(outline, solid);
  const to = moved(outline, clear);
  for (let i = 0, last = outline.length - 2; i < outline.length; last = i, i += 2) {
    corners.push(from[last], from[last + 1], lastSolidTexel, solidTexel, from[i], from[i + 1], lastSolidTexel, solidTexel);
    corners.push(to[i], to[i + 1], clearTexel, solidTexel, to[last], to[last + 1], clearTexel, solidTexel);
  }
}

/** A closed outline with all its sides moved outwards. */
function moved(outline: number[], distance: number): number[] {
  // Hands back the very same array, so callers must not write to the result.
  if (distance === 0) return outline;
  const { length } = outline;
  const sides: [x: number, y: number][] = [];
  let area = 0;
  for (let i = 0; i < length; i += 2) {
    const next = (i + 2) % length;
    const across = outline[next] - outline[i];
    const down = outline[next + 1] - outline[i + 1];
    const size = Math.hypot(across, down);
    // A side without length would divide by zero here; outlineOf has dropped those.
    sides.push([down / size, -across / size]);
    // Twice the area, with a sign that tells which way round the outline runs: with it, a positive
    // distance goes outwards either way.
    area += outline[i] * outline[next + 1] - outline[next] * outline[i + 1];
  }
  return sides.flatMap(([x, y], i) => {
    // Each point moves along the sum of the normals of its two sides. For the square from 0,0 to
    // 10,10 moved by 1, the corner 10,0 has normals 1,0 and 0,-1 and goes to 11,-1.
    const [beforeX, beforeY] = sides.at(i - 1)!;
    // Sharp corners would reach too far.
    const by = (distance * Math.sign(area)) / Math.max(1 + x * beforeX + y * beforeY, 0.1);
    return [outline[i * 2] + (x + beforeX) * by, outline[i * 2 + 1] + (y + beforeY) * by];
  });
}

function outlineOf(command: ShapeCommand): number[] {
  const points = pointsOf(command);
  if (command.kind === 'polyline') return points;
  // No side of a closed outline may be without length.
  return points.filter((_, i) => {
    const x = i & ~1;
    // The first point is compared with the final one: a full circle ends where it began, and loses
    // its first point here.
    const last = (x || points.length) - 2;
    return Math.hypot(points[x] - points[last], points[x + 1] - points[last + 1]) > 1e-3;
  });
}

function pointsOf(command: ShapeCommand): number[] {
  const { x, y } = command;
  const points: number[] = [];
  switch (command.kind) {
    case 'rect': {
      const { w, h } = command;
      const radius = Math.min(command.radius, w / 2, h / 2);
      if (radius <= 0) return w > 0 && h > 0 ? [x, y, x + w, y, x + w, y + h, x, y + h] : [];
      addArc(points, x + w - radius, y + radius, radius, -90, 0);
      addArc(points, x + w - radius, y + h - radius, radius, 0, 90);
      addArc(points, x + radius, y + h - radius, radius, 90, 180);
      addArc(points, x + radius, y + radius, radius, 180, 270);
      return points;
    }
    case 'circle':
      addArc(points, x, y, command.r, 0, 360);
      return points;
    case 'pie': {
      const { r, startAngle } = command;
      const sweep = command.endAngle - startAngle;
      if (Math.abs(sweep) >= 360) {
        addArc(points, x, y, r, 0, 360);
        return points;
      }
      if (sweep === 0) return [];
      // From 300 to 30 degrees the sweep is -270, so 360 is added and the arc runs to 390.
      addArc(points, x, y, r, startAngle, startAngle + (sweep < 0 ? sweep + 360 : sweep));
      return [x, y, ...points];
    }
    case 'polygon':
    case 'polyline':
      return command.points.map((value, i) => value + (i & 1 ? y : x));
  }
}

/** Degrees clockwise. */
function addArc(points: number[], x: number, y: number, radius: number, from: number, to: number): void {
  if (radius <= 0) return;
  const start = (from * Math.PI) / 180;
  const sweep = ((to - from) * Math.PI) / 180;
  // A piece over the angle 2 * acos(1 - roughness / radius) strays from the curve by just the
  // roughness. A full circle of radius 20 gets 32 pieces.
  const pieces = Math.max(2, Math.ceil(sweep / (2 * Math.acos(1 - Math.min(roughness / radius, 1)))));
  for (let i = 0; i <= pieces; i++) {
    const angle = start + (sweep * i) / pieces;
    points.push(x + radius * Math.cos(angle), y + radius * Math.sin(angle));
  }
}
