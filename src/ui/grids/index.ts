export { GridMarks } from './GridMarks';
export * from './GridType';
export { autos, needText, updateNeeds } from './needCounts';
