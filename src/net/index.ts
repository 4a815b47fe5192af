export type { ServerFields } from '../generated/net/fields';
export type { Handlers } from '../generated/net/messages';
export * from '../generated/net/records';
export { askOnce, awaited, DOUBLE_TAP, isAsked } from './askOnce';
export { type HttpRequestInfo, HttpRequestManager, toQuery, withQuery } from './HttpRequestManager';
export { intercept, Msg, type Request } from './Msg';
export { handle, handlers, hear, listen, MsgHandler } from './MsgHandler';
export { Pages } from './Pages';
export { whenLoggedIn } from './whenLoggedIn';
