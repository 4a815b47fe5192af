import { connection } from './connection';

/**
 * Joins an answer that comes in parts. Parts of another question or connection are forgotten.
 *
 *     const list = this.pages.add(part, isEnd);
 *     if (list) this.show(list);
 */
export class Pages<Entry> {
  private parts: Entry[] = [];
  private source: unknown = null;
  private key: unknown = null;

  /** The whole list when its last part has come. `key`: what was asked, where one message answers several questions. */
  add(part: readonly Entry[], isEnd: number | boolean, key: unknown = null): Entry[] | null {
    if (this.source !== connection.websocket || this.key !== key) this.clear();
    this.source = connection.websocket;
    this.key = key;
    this.parts.push(...part);
    if (!isEnd) return null;
    const list = this.parts;
    this.clear();
    return list;
  }

  /** For what is shown before the last part has come. */
  get soFar(): Entry[] {
    return this.parts;
  }

  /** To be called with each question. */
  clear(): void {
    this.parts = [];
  }
}
