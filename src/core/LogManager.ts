const silent = () => {};

/** Switches the console's log and warning output; errors always come through. */
export class LogManager {
  static logFn: typeof console.log | undefined;
  static warnFn: typeof console.warn | undefined;
  static readonly tmplogFn = silent;
  static readonly tmpwarnFn = silent;

  static openLog(value: boolean): void {
    LogManager.logFn ??= console.log;
    LogManager.warnFn ??= console.warn;
    console.log = value ? LogManager.logFn : LogManager.tmplogFn;
    console.warn = value ? LogManager.warnFn : LogManager.tmpwarnFn;
  }
}
