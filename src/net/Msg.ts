import { features } from '../core';
import { requests } from '../generated/net/requests';
import { connection } from './connection';

/** The connection's state and one function for each message that the client sends. */
export const Msg = Object.assign(connection, requests);

declare global {
  interface Features {
    Msg: typeof Msg;
  }
}

features.Msg = Msg;
