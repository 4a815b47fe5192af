export { CenterBroadcast } from './CenterBroadcast';
export { ValueBroadcast } from './ValueBroadcast';
