/**
 * Turns a list of points into a soft curve that passes through them. smooth() writes it as a path,
 * along() returns points on the same curve, and band() joins two smoothed sides into a closed
 * shape. smooth() and along() compute the same control points separately, so a change to one must
 * be made in the other.
 */
type Points = readonly (readonly number[])[];

/** A soft curve through all points, as a path. */
export function smooth(points: Points): string {
  return points
    .map(([x, y], i) => {
      if (i === 0) return `M${x} ${y}`;
      const before = points[i - 2] ?? points[i - 1];
      const from = points[i - 1];
      const next = points[i + 1] ?? points[i];
      // Each control point lies a sixth of the distance between the neighbours away. For (0, 0),
      // (60, 0), (120, 60) the first piece gets (10, 0) and (40, -10).
      const ax = from[0] + (x - before[0]) / 6;
      const ay = from[1] + (y - before[1]) / 6;
      const bx = x - (next[0] - from[0]) / 6;
      const by = y - (next[1] - from[1]) / 6;
      return `C${[ax, ay, bx, by, x, y].map(Math.round).join(' ')}`;
    })
    .join('');
}

/** Points along the curve, some 24 apart. */
export function along(points: Points): [x: number, y: number][] {
  return points.slice(1).flatMap(([x, y], i) => {
    const before = points[i - 1] ?? points[i];
    const from = points[i];
    const next = points[i + 2] ?? points[i + 1];
    const steps = Math.ceil(Math.hypot(x - from[0], y - from[1]) / 24);
    // The end of a piece is left to the next one, so no point comes twice and the very last is not
    // returned.
    return Array.from({ length: steps }, (_, step): [number, number] => {
      const t = step / steps;
      const u = 1 - t;
      const at = (k: 0 | 1, end: number) =>
        u ** 3 * from[k] +
        3 * u * u * t * (from[k] + (end - before[k]) / 6) +
        3 * u * t * t * (end - (next[k] - from[k]) / 6) +
        t ** 3 * end;
      return [at(0, x), at(1, y)];
    });
  });
}

/** A band around a line, `width` wide at each of its points. */
export function band(points: readonly (readonly [x: number, y: number, width: number])[]): string {
  const side = (sign: 1 | -1) => points.map(([x, y, width]) => [x + (sign * width) / 2, y]);
  // The right side runs backwards and loses its leading M, which makes both sides one outline.
  return `${smooth(side(-1))}L${smooth(side(1).reverse()).slice(1)}Z`;
}
