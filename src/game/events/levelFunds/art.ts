import { things } from '#art';
import { banner } from '../art';

const { tones, banner: flag, chest, crystal, ingot, lotus, scroll } = things;

// By the numbers of their pages: what grows is the lord's treasure, his generals, or the great among them.
banner('fund8066', { mood: 'day', place: 'city' }, () => chest(tones.gold, tones.wood, true), ingot, ingot);
banner('fund8067', { mood: 'autumn', place: 'camp' }, () => flag(tones.red, 'crossed-swords'), scroll);
banner('fund171', { mood: 'night', place: 'peaks' }, () => crystal(tones.gold), lotus, lotus);
