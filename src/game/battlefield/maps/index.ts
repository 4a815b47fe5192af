import { capital } from './capital';
import { frontier } from './frontier';
import { snowfield } from './snowfield';
import { wetlands } from './wetlands';

/** The lands of the chapters, in their order. The first has the number `FIRST_MAP`. */
export const battlefields = [frontier, wetlands, snowfield, capital];

export const FIRST_MAP = 10001;
/** Enemies on each map, in the order in which they have to be beaten. */
export const enemies = [...'123456789abcdef'];
/** The wall behind each of them. The last one needs none. */
export const walls = [...'ghjklmnpqstuvw'];
/** Where the player sets out. */
export const START = '0';
