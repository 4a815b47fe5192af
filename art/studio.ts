// What a feature's own picture rules are written with: `import { rule, things, view } from '#art'`.
export { building } from './city/buildings';
export { bust, portrait } from './figure';
export { divineArms } from './figure/battle';
export { gear } from './items/gear';
export { itemIcon } from './items/icon';
export * as things from './items/objects';
export { subject } from './items/subjects';
export * from './kit';
export { camps } from './pictures/camps';
export { hall, redDot, tab } from './pictures/house';
export { landscape } from './pictures/kinds';
export { ribbon, seal, stamp, triumph } from './pictures/words';
export { namedInFull, rule, upTo, wanted } from './rules';
export * as structures from './scenery/buildings';
export * as land from './scenery/land';
export { type MoodName, moods, type Place, view } from './scenery/view';
