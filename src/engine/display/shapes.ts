import { buildLine, triangulateWithHoles } from 'pixi.js';
import type { DrawCommand } from '../drawing';
import { colourOf } from './colour';
import { solidTexel } from './glyphPage';

export type ShapeCommand = Exclude<DrawCommand, { kind: 'picture' | 'part' }>;

/** An area of one colour, as quads for the batch. */
export interface Shape {
  colour: number;
  corners: Float32Array;
}

/** Px between the true curve and the straight pieces it is drawn with. */
const roughness = 0.1;

export function shapesOf(command: ShapeCommand): Shape[] {
  const shapes: Shape[] = [];
  const outline = outlineOf(command);
  if (outline.length < 4) return shapes;
  if (command.kind !== 'polyline' && command.fill !== null) {
    const vertices: number[] = [];
    const indices: number[] = [];
    triangulateWithHoles(outline, [], vertices, 2, 0, indices, 0);
    shapes.push({ colour: colourOf(command.fill), corners: cornersOf(vertices, indices) });
  }
  if (command.line !== null && command.lineWidth > 0) {
    const vertices: number[] = [];
    const indices: number[] = [];
    const style = { width: command.lineWidth, alignment: 0.5, cap: 'butt', join: 'miter', miterLimit: 10 } as const;
    buildLine(outline, style, false, command.kind !== 'polyline', vertices, indices);
    shapes.push({ colour: colourOf(command.line), corners: cornersOf(vertices, indices) });
  }
  return shapes;
}

function cornersOf(vertices: number[], indices: number[]): Float32Array {
  const corners: number[] = [];
  for (let i = 0; i < indices.length; i += 3)
    for (const vertex of [indices[i], indices[i + 1], indices[i + 2], indices[i + 2]])
      corners.push(vertices[vertex * 2], vertices[vertex * 2 + 1], solidTexel, solidTexel);
  return new Float32Array(corners);
}

function outlineOf(command: ShapeCommand): number[] {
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
      return points.slice(2);
    case 'pie': {
      const { r, startAngle } = command;
      const sweep = command.endAngle - startAngle;
      if (Math.abs(sweep) >= 360) {
        addArc(points, x, y, r, 0, 360);
        return points.slice(2);
      }
      if (sweep === 0) return [];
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
  const pieces = Math.max(2, Math.ceil(sweep / (2 * Math.acos(1 - Math.min(roughness / radius, 1)))));
  for (let i = 0; i <= pieces; i++) {
    const angle = start + (sweep * i) / pieces;
    points.push(x + radius * Math.cos(angle), y + radius * Math.sin(angle));
  }
}
