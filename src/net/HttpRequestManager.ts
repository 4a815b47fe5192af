import { Global } from '../core';

const patience = 10000;

/** Our names of languages that have other ones on the web. */
const languages: Record<string, string> = { cn: 'zh-CN', tw: 'zh-TW', hk: 'zh-HK', us: 'en-US', kr: 'ko' };

/** A request, as its callbacks are given it. */
export interface HttpRequestInfo {
  readonly http: XMLHttpRequest;
  readonly url: string;
  readonly data?: string | null;
}

type Callback<Data> = (request: HttpRequestInfo, data: Data) => void;

/** The one way in which the client asks anybody over HTTP. */
export class HttpRequestManager {
  static send(
    url: string,
    complete?: Callback<any> | null,
    data?: string | null,
    error?: Callback<ProgressEvent> | null,
    progress?: Callback<ProgressEvent> | null,
    method = 'post',
    responseType: XMLHttpRequestResponseType = 'text',
    /** What `data` is; else the server is told that it is plain text. */
    dataType?: string,
  ): void {
    const http = new XMLHttpRequest();
    const request = { http, url, data };
    const fail = (event: ProgressEvent) => error?.(request, event);
    http.onload = event => {
      if (http.status >= 200 && http.status < 300) complete?.(request, http.response);
      else fail(event);
    };
    http.onerror = http.ontimeout = fail;
    http.onprogress = event => progress?.(request, event);
    http.open(method, url);
    // The browser's own may be another one than the player has chosen for the game.
    http.setRequestHeader('Accept-Language', languages[Global.GLOBAL_LANG] ?? Global.GLOBAL_LANG);
    if (dataType) http.setRequestHeader('Content-Type', dataType);
    http.timeout = patience;
    http.responseType = responseType;
    http.send(data);
  }
}

/** Pairs of names and values. Nothing that a value holds can change what is asked. */
export function toQuery(values: Record<string, string | number | undefined>): string {
  return Object.entries(values)
    .map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`)
    .join('&');
}

export function withQuery(address: string, values: Record<string, string | number | undefined>): string {
  return `${address}?${toQuery(values)}`;
}
