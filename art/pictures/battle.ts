import { at, box, C, clipped, emblem, fade, picture } from '../kit';
import { rule } from '../rules';
import { type MoodName, type Place, view } from '../scenery/view';

// Battlefields by map number: open ground in front, the land behind.
const fields: [mood: MoodName, place: Place][] = [
  ['day', 'city'],
  ['dusk', 'camp'],
  ['snow', 'peaks'],
  ['autumn', 'village'],
  ['desert', 'camp'],
  ['war', 'city'],
  ['spring', 'temple'],
  ['night', 'camp'],
  ['spirit', 'peaks'],
];
rule('res/map/{id}/{piece}.jpg', ({ id }) =>
  picture(720, 1600, () => {
    const [mood, place] = fields[(Number(id) + fields.length - 1) % fields.length];
    return view(720, 1600, `field ${id}`, { mood, place, horizon: 0.3, open: true });
  }),
);

const bar = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/battle/firstBattle/${name}.png`, () => picture(width, height, draw));
bar('bloodDi', 92, 14, () => box(0, 0, 92, 14, 7, '#000') + box(1.5, 1.5, 89, 11, 5.5, fade('#2a160d', '#4a2f20')));
bar('bloodG', 88, 10, () => box(0, 0, 88, 10, 5, fade('#b8f2a0', '#63c455', '#347a2c')));
bar('bloodR', 88, 10, () => box(0, 0, 88, 10, 5, fade('#ffb09a', '#ea4f3c', '#97241b')));
bar('mpBar', 88, 5, () => box(0, 0, 88, 5, 2.5, fade('#b4e2ff', '#3f9be0')));
bar('shenxian_buffbg', 44, 44, () => emblem(44, 'aura', '#5a3a28', '#cdb692'));
bar('shenxian_buff', 44, 44, () => emblem(44, 'aura', '#c08a22'));

rule('com/battle/Bg_{end:shengli|shibai}.jpg', ({ end }) =>
  picture(720, 1280, () =>
    view(720, 1280, end, { mood: end === 'shengli' ? 'dawn' : 'war', place: 'city', horizon: 0.34, open: true }),
  ),
);

// Campaign backgrounds stand side by side in a row.
rule('com/tfcombat/map/{bg}.jpg', ({ bg }) =>
  picture(720, 1280, () => {
    const [mood, place] = fields[[...bg].reduce((sum, char) => sum + char.charCodeAt(0), 0) % fields.length];
    return clipped(
      '<rect width="720" height="1280"/>',
      view(720, 1280, `campaign ${bg}`, { mood, place, horizon: 0.3, joins: true }),
    );
  }),
);

/** A scroll painting in its frame. */
rule('com/painting/icon/{icon}.jpg', ({ icon }) =>
  picture(280, 400, () => {
    const [mood, place] = fields[(Number(icon) || 0) % fields.length];
    return (
      box(0, 0, 280, 400, 0, fade('#8a5a34', '#5a3622')) +
      box(12, 12, 256, 376, 0, '#f4e6c8', C.gold2, 3) +
      at(26, 34, clipped('<rect width="228" height="332"/>', view(228, 332, `painting ${icon}`, { mood, place })))
    );
  }),
);
