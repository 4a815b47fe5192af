import { requests } from '../generated/net/requests';
import { connection } from './connection';
import { upper } from './upper';

/** The connection's state and one function for each message that the client sends. */
export const Msg = Object.assign(connection, requests);

upper.Msg = Msg;
