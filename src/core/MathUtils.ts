/** Numbers of a battle. */
export class MathUtils {
  /** `end` itself never comes. */
  static getRamdomFloat(start: number, end: number): number {
    return start + Math.random() * (end - start);
  }

  /** Whole, both ends included. */
  static getRamdomInt(start: number, end: number): number {
    return Math.floor(MathUtils.getRamdomFloat(start, end + 1));
  }

  static getLineDistance(startX: number, startY: number, endX: number, endY: number): number {
    return Math.hypot(endX - startX, endY - startY);
  }

  static getSymbol(value: number): -1 | 0 | 1 {
    return value === 0 ? 0 : value > 0 ? 1 : -1;
  }
}
