/*
 * Without SCREENS_OF, registers tests for the screens at indexes 0, 4, 8 and so on.
 */
import { openScreens } from './screens';

openScreens(1);
