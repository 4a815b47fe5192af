/*
 * Draws one banner for each period; the number in its name is the type by which LimitMonthPanel
 * picks it.
 */
import { things } from '#art';
import { banner } from '../art';

const { tones, gift, chest, ingot, coin, scroll, gem, hourglass } = things;

banner('packs1', { mood: 'dawn', place: 'city' }, () => gift(), ingot, coin);
banner('packs2', { mood: 'day', place: 'garden' }, () => gift(tones.blue), scroll, hourglass);
banner('packs3', { mood: 'dusk', place: 'temple' }, () => chest(tones.gold, tones.red, true), ingot, gem);
