import { Global } from '../../../core';
import { HttpRequestManager, withQuery } from '../../../net';

/** As the service tells them: numbers may come as text. */
export interface Comment {
  id: number | string;
  role_name: string;
  content: string;
  content_like: number | string;
  hero_like: number | string;
}

export type Reply = Record<string, unknown>;

/** The player, for a service that knows all servers. */
const account_name = () => `${Global.GLOBAL_SERVER_ID || ''}-${Global.GLOBAL_ACCOUNT ?? ''}`;

/** When no reply comes. */
const PATIENCE = 5000;

/** The last request of each kind, until its reply is there: those to earlier ones come too late. */
let latest: Record<string, { time: number }> = {};

/** Replies that are still to come are no longer wanted. */
export function forget(): void {
  latest = {};
}

function ask(kind: string, url: string, done: (reply: Reply) => void, data: string | null, method: string): void {
  const { GLOBAL_HERO_COMMENT } = Global;
  if (!GLOBAL_HERO_COMMENT) return;
  const request = { time: Global.now };
  latest[kind] = request;
  const receive = (_: unknown, text: string) => {
    if (latest[kind] !== request) return;
    delete latest[kind];
    const reply = parse(text);
    if (reply) done(reply);
  };
  HttpRequestManager.send(GLOBAL_HERO_COMMENT + url, receive, data, null, null, method);
}

function parse(text: string): Reply | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export function askComments(hero_id: number, done: (reply: Reply) => void): void {
  const json = JSON.stringify({ hero_id, account_name: account_name() });
  ask('list', withQuery('get_heroComment.php', { json }), done, null, 'get');
}

/**
 * What the player does: `sendType` 1 writes a comment, 2 likes one, 3 likes the hero. The service confirms it with the
 * same number, and refuses it a second time: so another tap tells nothing while the first is under way.
 */
export function tellService(sendType: 1 | 2 | 3, fields: Record<string, unknown>, done: (isDone: boolean) => void): boolean {
  const kind = `${sendType} ${fields.content_id ?? ''}`;
  if (latest[kind] && Global.now - latest[kind].time < PATIENCE) return false;
  const data = JSON.stringify({ sendType, account_name: account_name(), ...fields });
  ask(kind, 'set_heroComment.php', ({ success }) => done(Number(success) === sendType), data, 'post');
  return true;
}
