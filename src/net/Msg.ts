import { features } from '../core';
import { requests } from '../generated/net/requests';
import { connection } from './connection';

/** The connection's state and one function for each message that the client sends. */
export const Msg = Object.assign(connection, requests);

export type Request = keyof typeof requests;

/** Hands every request of this name to `take`, which is to send it. */
export function intercept(name: Request, take: (send: () => void) => void): void {
  const send: (...fields: never[]) => void = Msg[name];
  Object.assign(Msg, { [name]: (...fields: never[]) => take(() => send(...fields)) });
}

declare global {
  interface Features {
    Msg: typeof Msg;
  }
}

features.Msg = Msg;
