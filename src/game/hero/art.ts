import { C, line, picture, rule } from '#art';

/** Opens what lies below it. */
rule('com/heroSystem/down.png', () => picture(24, 24, () => line('M4 8L12 16L20 8', C.cream, 4)));
