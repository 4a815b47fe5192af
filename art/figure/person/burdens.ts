import { C, disc, fade, light, line, rod, shape } from '../../kit';
import type { Burden } from './look';

const wicker = () => fade('#e3bd7c', '#a9773c');
const weave = (x: number, y: number) => line(`M${x - 15} ${y + 9}H${x + 15}M${x - 13} ${y + 18}H${x + 13}`, '#8a5c2c', 2);

const hanging = (x: number, load: string) =>
  line(`M${x} -64L${x - 14} -20M${x} -64L${x + 14} -20`, '#7a5a34', 2.6) +
  load +
  shape(`M${x - 19} -22H${x + 19}L${x + 14} 4Q${x} 8 ${x - 14} 4Z`, wicker(), 3.4) +
  weave(x, -20);

const heap = (x: number, colour: string, y = -25) =>
  [-10, 0, 10].map((dx, i) => disc(x + dx, y - (i === 1 ? 5 : 0), 7.5, colour, 2.8)).join('');

/** Drawn at the hips like the body, and behind it. */
export const burdens: Record<Burden, () => string> = {
  basket: () =>
    heap(-46, '#7fae4a', -68) +
    heap(-28, '#e0705a', -66) +
    shape('M-68-64H-10L-16-12Q-38-4-60-12Z', wicker(), 3.6) +
    line('M-66-48H-12M-64-34H-14M-62-21H-16', '#8a5c2c', 2.4) +
    light('M-66-62H-52L-50-12Q-58-10-60-12Z', 0.25, '#5a3a18'),
  bundle: () =>
    shape('M-48-62Q-26-78-6-62Q4-44-8-28Q-28-20-46-30Q-58-46-48-62Z', fade('#f0e2c4', '#c3a578'), 3.6) +
    line('M-50-52Q-28-40-6-54M-28-72Q-24-48-30-24', '#9c7c50', 3) +
    disc(-28, -48, 4.5, C.red, 2.6),
  pole: () => hanging(-66, heap(-66, '#e88a3c')) + hanging(66, heap(66, '#7fae4a')) + rod('M-78-62Q0-74 78-62', '#a1703f', 6, 4),
};
