/*
 * Draws the camp picture and the stamp for beaten stages.
 */
import { picture, rule, stamp, view } from '#art';

rule('com/kaifu/bg_11609.jpg', () => picture(672, 470, () => view(672, 470, 'generals', { mood: 'war', place: 'camp' })));
rule('cn/kaifu/done.png', () => stamp('已通关'));
