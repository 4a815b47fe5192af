export { BloodBar } from './BloodBar';
export { DamageNum } from './DamageNum';
export { Figure } from './Figure';
export { Role } from './Role';
