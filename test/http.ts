import { vi } from 'vitest';

/** A text, or the number of an error; null when nobody is there. */
export type Reply = string | number | null;

/** Answers what the client asks over HTTP from now on, and keeps the addresses in the list that it returns. */
export function answerHttp(reply: (url: URL, body: string, language?: string) => Reply): URL[] {
  const asked: URL[] = [];
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      onload!: () => void;
      onerror!: () => void;
      private language?: string;

      open(_method: string, url: string): void {
        asked.push(new URL(url, 'http://play.example'));
      }

      setRequestHeader(name: string, value: string): void {
        if (name === 'Accept-Language') this.language = value;
      }

      send(body: string | null = ''): void {
        const response = reply(asked.at(-1)!, body ?? '', this.language);
        Object.assign(this, { status: typeof response === 'number' ? response : 200, response });
        queueMicrotask(() => (response === null ? this.onerror() : this.onload()));
      }
    },
  );
  return asked;
}
