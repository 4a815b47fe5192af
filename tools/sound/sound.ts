export const rate = 32000;

/** Two channels into which instruments play. */
export class Sound {
  readonly left: Float32Array;
  readonly right: Float32Array;

  constructor(readonly seconds: number) {
    this.left = new Float32Array(Math.ceil(seconds * rate));
    this.right = new Float32Array(this.left.length);
  }

  /**
   * Adds a voice: `value` is asked sample by sample. `side` is -1 left, 1 right. It dies away within its length; what passes
   * the end of the sound is cut, or begins anew.
   */
  add(
    start: number,
    length: number,
    value: (t: number, i: number) => number,
    { volume = 1, side = 0, round = false } = {},
  ): this {
    const from = Math.round(start * rate);
    const count = Math.round(length * rate);
    const left = volume * Math.min(1, 1 - side);
    const right = volume * Math.min(1, 1 + side);
    const dying = Math.min(0.04 * rate, count / 4);
    for (let i = 0; i < count; i++) {
      let at = from + i;
      if (at >= this.left.length) {
        if (!round) break;
        at %= this.left.length;
      }
      const sample = value(i / rate, i) * Math.min(1, (count - i) / dying);
      this.left[at] += sample * left;
      this.right[at] += sample * right;
    }
    return this;
  }

  /** A room around it. A loop hears the end of its last turn. */
  echo(share: number, size = 1, round = false): this {
    for (const [channel, shift] of [
      [this.left, 0],
      [this.right, 23],
    ] as const) {
      const wet = new Float32Array(channel.length);
      for (const length of [1116, 1277, 1422, 1617]) {
        const line = new Float32Array(Math.round((length + shift) * size));
        let damp = 0;
        for (let turn = round ? 0 : 1; turn < 2; turn++)
          for (let i = 0, at = 0; i < channel.length; i++, at = (at + 1) % line.length) {
            const out = line[at];
            damp = out * 0.72 + damp * 0.28;
            line[at] = channel[i] + damp * 0.8;
            if (turn === 1) wet[i] += out * 0.25;
          }
      }
      for (const length of [225, 556]) {
        const line = new Float32Array(length + shift);
        for (let i = 0, at = 0; i < wet.length; i++, at = (at + 1) % line.length) {
          const out = line[at] - wet[i] * 0.5;
          line[at] = wet[i] + line[at] * 0.5;
          wet[i] = out;
        }
      }
      for (let i = 0; i < channel.length; i++) channel[i] += wet[i] * share;
    }
    return this;
  }

  /**
   * Makes its loudest moments, or all of a loop, as loud as those of other sounds. What would clip is rounded off.
   */
  level(loudness: number, round = false): this {
    const channels = [this.left, this.right];
    const span = round ? this.left.length : Math.round(0.05 * rate);
    let power = 0;
    let most = 0;
    for (let i = 0; i < this.left.length; i++) {
      for (const channel of channels) power += channel[i] ** 2 - (i < span ? 0 : channel[i - span] ** 2);
      most = Math.max(most, power);
    }
    const gain = loudness / Math.sqrt(most / span / 2 || 1);
    const out = round ? 0 : 0.02 * rate;
    for (const channel of channels)
      for (let i = 0; i < channel.length; i++) channel[i] = rounded(channel[i] * gain) * Math.min(1, (channel.length - i) / out);
    return this;
  }
}

/** Straight up to a half, and never more than 0.9. */
function rounded(value: number): number {
  const over = Math.abs(value) - 0.5;
  return over <= 0 ? value : Math.sign(value) * (0.5 + 0.4 * Math.tanh(over / 0.4));
}
