/** Time passed, start value, change of value, duration. */
export type EaseFn = (t: number, b: number, c: number, d: number) => number;

/** A course from 0 to 1. */
type Curve = (p: number) => number;

const power =
  (n: number): Curve =>
  p =>
    p ** n;
const sine: Curve = p => 1 - Math.cos((p * Math.PI) / 2);
/**
 * The formula gives 2 ** -10 at 0, so the start is set apart to avoid a small jump.
 */
const expo: Curve = p => (p === 0 ? 0 : 2 ** (10 * (p - 1)));
const circ: Curve = p => 1 - Math.sqrt(1 - p * p);
/**
 * Dips below 0 before it rises: with 1.70158, p = 0.5 gives about -0.088.
 */
const back =
  (overshoot: number): Curve =>
  p =>
    p * p * ((overshoot + 1) * p - overshoot);
const elastic =
  (period: number): Curve =>
  p =>
    p === 0 || p === 1 ? p : -(2 ** (10 * (p - 1))) * Math.sin(((p - 1 - period / 4) * 2 * Math.PI) / period);

/**
 * Four parabolas that reach 1 where they meet, with low points at 0, 0.75, 0.9375 and 0.984375.
 */
const bounceOut: Curve = p => {
  if (p < 1 / 2.75) return 7.5625 * p * p;
  if (p < 2 / 2.75) return 7.5625 * (p - 1.5 / 2.75) ** 2 + 0.75;
  if (p < 2.5 / 2.75) return 7.5625 * (p - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (p - 2.625 / 2.75) ** 2 + 0.984375;
};
const bounce: Curve = p => 1 - bounceOut(1 - p);

/**
 * `d` must not be 0. Nothing limits `t`, so a time beyond `d` is fed to the curve as more than 1.
 */
const ease =
  (curve: Curve): EaseFn =>
  (t, b, c, d) =>
    b + c * curve(t / d);
/**
 * The curve turned half round, so it starts fast and settles: `quadOut` at 0.25 is 1 - 0.75 ** 2 =
 * 0.4375.
 */
const out = (curve: Curve): EaseFn => ease(p => 1 - curve(1 - p));
/**
 * Two half-sized copies that meet at 0.5: `quadInOut` gives 0.125 at 0.25 and 0.875 at 0.75.
 */
const inOut = (curve: Curve): EaseFn => ease(p => (p < 0.5 ? curve(2 * p) / 2 : 1 - curve(2 - 2 * p) / 2));

export const Ease = {
  linear: ease(p => p),
  quadIn: ease(power(2)),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: ease(power(3)),
  cubicOut: out(power(3)),
  cubicInOut: inOut(power(3)),
  quartIn: ease(power(4)),
  quartOut: out(power(4)),
  quartInOut: inOut(power(4)),
  quintIn: ease(power(5)),
  quintOut: out(power(5)),
  quintInOut: inOut(power(5)),
  strongIn: ease(power(5)),
  strongOut: out(power(5)),
  strongInOut: inOut(power(5)),
  sineIn: ease(sine),
  sineOut: out(sine),
  sineInOut: inOut(sine),
  expoIn: ease(expo),
  expoOut: out(expo),
  expoInOut: inOut(expo),
  circIn: ease(circ),
  circOut: out(circ),
  circInOut: inOut(circ),
  backIn: ease(back(1.70158)),
  backOut: out(back(1.70158)),
  backInOut: inOut(back(2.59491)),
  elasticIn: ease(elastic(0.3)),
  elasticOut: out(elastic(0.3)),
  elasticInOut: inOut(elastic(0.45)),
  bounceIn: ease(bounce),
  bounceOut: out(bounce),
  bounceInOut: inOut(bounce),
} satisfies Record<string, EaseFn>;

export type EaseName = keyof typeof Ease;

/** By name, as `quadOut`; nothing for an unknown one. */
export function easeNamed(name: string): EaseFn | undefined {
  // Own keys only, or a name such as `toString` would return an inherited function.
  return Object.hasOwn(Ease, name) ? Ease[name as EaseName] : undefined;
}
