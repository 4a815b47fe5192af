export { BloodBar } from './BloodBar';
export { DamageNum } from './DamageNum';
export { Figure } from './Figure';
export { figureFiles } from './figureFiles';
export { Role } from './Role';
export { STATURE } from './stature';
