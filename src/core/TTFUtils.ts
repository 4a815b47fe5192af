/**
 * Keeps one queue of callbacks for each font type until its file is loaded. A request is answered
 * at once from `customLabel` or joins the queue, and the first one with a known address starts the
 * load. `initLoadFunc` has to come before that request.
 */
export const TTF_TYPE = { NONE: 0, TEXT: 1, TEXT1: 2 } as const;

type Callback = (font: string) => void;
type LoadFont = (url: string, complete: (result: unknown) => void) => void;

/** Loads the file of each custom font once, however many texts ask for it. */
export class TTFUtils {
  private static instance: TTFUtils | undefined;

  readonly customLabelUrl: Record<number, string> = {};
  readonly customLabel: Record<number, string> = {};
  readonly isLoading: Record<number, boolean> = {};
  readonly labelList: Record<number, Callback[]> = {};
  private _loadFontFunc: LoadFont | undefined;

  static getInstance(): TTFUtils {
    TTFUtils.instance ??= new TTFUtils();
    return TTFUtils.instance;
  }

  initLoadFunc(loadFontFunc: LoadFont): void {
    this._loadFontFunc = loadFontFunc;
  }

  init(type: number, url: string): void {
    this.customLabelUrl[type] = url;
  }

  setCustomTTF(type: number, callback: Callback): void {
    const family = this.customLabel[type];
    if (family) {
      callback(family);
      return;
    }
    // Without an address the callback just waits: `init` starts nothing, the next request does.
    this.labelList[type] ??= [];
    this.labelList[type].push(callback);
    const name = this.customLabelUrl[type];
    if (this.isLoading[type] || !name) return;
    // Set before the call, since a loader that completes at once clears it again.
    this.isLoading[type] = true;
    this._loadFontFunc?.(`${name}.ttf`, result => this.loaded(type, result));
  }

  private loaded(type: number, result: unknown): void {
    this.isLoading[type] = false;
    // A host hands back the family it registered; the client's own loader a font that bears its name.
    const family = typeof result === 'string' ? result : result ? this.customLabelUrl[type] : '';
    const waiting = this.labelList[type] ?? [];
    // Emptied before the callbacks run, so that one asking again joins a new queue.
    this.labelList[type] = [];
    if (family) this.customLabel[type] = family;
    // The last to ask is answered first; after a failure each gets an empty string.
    for (const callback of waiting.reverse()) callback(family);
  }
}
