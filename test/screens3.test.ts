/*
 * Takes indexes 2, 6, 10 and so on, as parts count from 1 but indexes from 0.
 */
import { openScreens } from './screens';

openScreens(3);
