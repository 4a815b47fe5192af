const patience = 10000;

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
