/*
 * Takes indexes 3, 7, 11 and so on; part 4 is the last, since remainders end at 3.
 */
import { openScreens } from './screens';

openScreens(4);
