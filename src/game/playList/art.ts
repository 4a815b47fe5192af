/*
 * Defines the pictures of the list: a wide view for each way to play, the veil over a closed one
 * and the emblem of the ranking button. The keys of the table become file names such as
 * play_duel.png, which the panel builds from the picture field of each way, so the two must agree.
 */
import { at, box, C, clipped, emblem, type MoodName, type Place, picture, rule, sweep, things, view } from '#art';

const { painted, tones } = things;
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/GamePlayList/${name}.png`, () => picture(width, height, draw));

// A wide view for each way to play, dark where the words stand.
const plays: Record<string, [mood: MoodName, place: Place, thing: () => string]> = {
  duel: ['day', 'city', () => painted('crossed-swords', tones.silver)],
  throne: ['dusk', 'temple', () => painted('imperial-crown', tones.gold)],
  tower: ['dawn', 'peaks', () => painted('pagoda', tones.red)],
  copies: ['day', 'temple', () => things.chest()],
  ships: ['spring', 'village', () => things.sack()],
  generals: ['autumn', 'camp', () => painted('samurai-helmet', tones.gold)],
  fishing: ['day', 'village', () => painted('fishing-pole', tones.blue)],
  rider: ['desert', 'camp', () => painted('horse-head', tones.wood)],
  passes: ['war', 'city', () => things.banner(tones.red, 'castle')],
  drill: ['snow', 'camp', () => painted('archery-target', tones.orange)],
  door: ['dawn', 'city', () => painted('laurels-trophy', tones.gold)],
  field: ['war', 'camp', () => things.banner(tones.blue, 'crossed-swords')],
  demons: ['night', 'peaks', () => painted('horned-skull', tones.purple)],
};
for (const [name, [mood, place, thing]] of Object.entries(plays))
  piece(`play_${name}`, 696, 204, () => {
    // The order of the layers matters: land, then shade, then light, then the thing, all clipped
    // to rounded corners, with the two frames drawn last and unclipped.
    const land = view(696, 204, `play ${name}`, { mood, place, horizon: 0.5 });
    // The last two digits are opacity, falling from about 90 percent through 60 to none.
    const shade = `<rect width="696" height="204" fill="${sweep('#140a06e6', '#140a0699', '#140a0600')}"/>`;
    const light = '<circle cx="566" cy="100" r="84" fill="#fff6d0" opacity=".3"/>';
    return (
      clipped('<rect x="3" y="3" width="690" height="198" rx="18"/>', land + shade + light + at(496, 30, thing(), 1.4)) +
      box(3, 3, 690, 198, 18, 'none', C.ink, 6) +
      box(6, 6, 684, 192, 15, 'none', C.gold2, 2.5)
    );
  });
// Has the same box as the inner gold frame, and is partly transparent so that the view beneath
// still shows.
piece('closed', 696, 204, () => box(6, 6, 684, 192, 15, '#140a06', '', 0, 'fill-opacity=".55"'));
piece('rank', 64, 64, () => emblem(64, 'podium', '#b98a2c'));
