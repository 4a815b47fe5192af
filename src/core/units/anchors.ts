import { Vector2D } from './Vector2D';

/** Where on a unit an effect hangs. */
export const TFRoleMagicPos = { middle: 0, top: 1, top_di: 2, chetop: 3, bottom: 4 } as const;
export type Anchor = (typeof TFRoleMagicPos)[keyof typeof TFRoleMagicPos];

/** Moves a point at the feet of a unit up to where an effect of this word belongs. */
export function getEffectPos(kind: string, point: Vector2D, height: number, offy = 0): Vector2D {
  if (kind === 'bottom' || kind === 'bottom2') point.y += offy;
  else if (kind === 'top') point.y -= height - 20 + offy;
  else point.y -= height * 0.45 + offy;
  return point;
}

export function getEffectOffset(kind: Anchor, height: number, offy = 0): Vector2D {
  switch (kind) {
    case TFRoleMagicPos.middle:
      return new Vector2D(0, -height * 0.45 + offy);
    case TFRoleMagicPos.top:
    case TFRoleMagicPos.top_di:
      return new Vector2D(0, -height - 5 + offy);
    case TFRoleMagicPos.chetop:
      return new Vector2D(50, -60);
    default:
      return new Vector2D();
  }
}

/** In degrees. */
export function getEffectRotation(kind: Anchor): number {
  return kind === TFRoleMagicPos.chetop ? -45 : 0;
}

const words: Record<string, Anchor | undefined> = {
  bottom: TFRoleMagicPos.bottom,
  bottom2: TFRoleMagicPos.bottom,
  top: TFRoleMagicPos.top,
  chetop: TFRoleMagicPos.chetop,
};

/** The effect and the anchor in a text like "fire,top". */
export function getEffectPosCfg(config: string, byDefault: Anchor): [effect: string, anchor: Anchor] {
  const [effect, word] = config.split(',');
  return [effect, words[word] ?? byDefault];
}
