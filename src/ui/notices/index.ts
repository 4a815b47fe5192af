export { CenterBroadcast } from './CenterBroadcast';
export { offerRetry } from './retry';
export { ValueBroadcast } from './ValueBroadcast';
