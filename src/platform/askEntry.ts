import { Global } from '../core';
import { HttpRequestManager, toQuery } from '../net';

interface Question {
  values?: Record<string, string | number | undefined>;
  /** Sent as JSON. */
  body?: object;
  method?: 'get' | 'post';
}

type Answer = (reply: any) => void;

/** Asks for JSON. Without a sound reply nothing follows. */
export function askJson(address: string, { values, body, method = 'get' }: Question, answer?: Answer): void {
  const read = (_: unknown, text: string) => {
    let reply: unknown;
    try {
      reply = JSON.parse(text);
    } catch {
      return;
    }
    if (reply) answer?.(reply);
  };
  HttpRequestManager.send(
    values ? `${address}?${toQuery(values)}` : address,
    read,
    body && JSON.stringify(body),
    null,
    null,
    method,
  );
}

/** The server through which players have come in. Builds of our own have none. */
export function askEntry(path: string, question: Question, answer?: Answer): void {
  const { GLOBAL_ENTRY_DOMAIN } = Global;
  if (GLOBAL_ENTRY_DOMAIN) askJson(`${GLOBAL_ENTRY_DOMAIN.replace(/\/$/, '')}/${path}`, question, answer);
}
