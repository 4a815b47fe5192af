export type { Handlers } from '../generated/net/messages';
export * from '../generated/net/records';
export { Msg } from './Msg';
export { handlers, MsgHandler } from './MsgHandler';
export { upper } from './upper';
