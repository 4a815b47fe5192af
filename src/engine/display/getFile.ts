/** So long a file may bring nothing, in ms. The browser would wait for ever, and with it the player who has opened a screen. */
const SILENCE = 30_000;

interface Kinds {
  arraybuffer: ArrayBuffer;
  blob: Blob;
}

/** A slow file takes its time. One that no longer comes in fails, so that it can be asked for again. */
export function getFile<Kind extends keyof Kinds>(address: string, kind: Kind): Promise<Kinds[Kind]> {
  return new Promise((done, fail) => {
    // Unlike `fetch` it tells what arrives without giving each piece to us.
    const request = new XMLHttpRequest();
    const begun = performance.now();
    request.onloadstart = request.onprogress = () => {
      request.timeout = performance.now() - begun + SILENCE;
    };
    request.onloadend = () => {
      if (request.status >= 200 && request.status < 300) done(request.response);
      else fail(new Error(`${request.status} ${address}`));
    };
    // Some file names hold a plain per cent sign.
    request.open('GET', address.replace(/%(?![\da-f]{2})/gi, '%25'));
    request.responseType = kind;
    request.send();
  });
}
