/*
 * Without SCREENS_OF, tests the screens whose index leaves 1 when divided by 4: 1, 5, 9.
 */
import { openScreens } from './screens';

openScreens(2);
