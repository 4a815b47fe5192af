import { Global } from '../core';
import { HttpRequestManager, toQuery } from '../net';

type Values = Record<string, string | number | undefined>;

interface Question {
  values?: Values;
  /** Sent as JSON. */
  body?: object;
  /** Sent as a form. */
  form?: Values;
  method?: 'get' | 'post';
}

type Answer = (reply: any) => void;

/** Asks for JSON. Without a sound reply nothing follows. */
export function askJson(address: string, { values, body, form, method = 'get' }: Question, answer?: Answer): void {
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
    form ? toQuery(form) : body && JSON.stringify(body),
    null,
    null,
    method,
    'text',
    form && 'application/x-www-form-urlencoded',
  );
}

/** The server through which players have come in. Builds of our own have none. */
export function askEntry(path: string, question: Question, answer?: Answer): void {
  const { GLOBAL_ENTRY_DOMAIN } = Global;
  if (GLOBAL_ENTRY_DOMAIN) askJson(`${GLOBAL_ENTRY_DOMAIN.replace(/\/$/, '')}/${path}`, question, answer);
}
