/**
 * Forwards log calls to whichever logger is set at that moment. What a logger may lack is
 * optional: a missing `tag` falls back to the console, and common info is dropped. Timing stands
 * apart, pairing `time` with `timeEnd` by tag and writing to the console.
 */
export interface TaggedLogger {
  log(...args: unknown[]): void;
  info(...args: unknown[]): void;
  warn(...args: unknown[]): void;
  error(...args: unknown[]): void;
}

/** The host's real-time log, where it has one. */
export interface RealtimeLogger extends TaggedLogger {
  tag?(name: string): TaggedLogger;
  setCommonInfo?(info: object): void;
}

/**
 * Start times in milliseconds; starting a tag again overwrites its earlier time.
 */
const started = new Map<string, number>();

export class Log {
  /** Replaced by the platform adapter when it loads. */
  static logger: RealtimeLogger = console;

  static log(...args: unknown[]): void {
    this.logger.log(...args);
  }

  static warn(...args: unknown[]): void {
    this.logger.warn(...args);
  }

  static error(...args: unknown[]): void {
    this.logger.error(...args);
  }

  static tag(name: string): TaggedLogger {
    return this.logger.tag?.(name) ?? console;
  }

  static setCommonInfo(info: object): void {
    this.logger.setCommonInfo?.(info);
  }

  static infoWithTag(..._args: unknown[]): void {}

  static time(tag: string): void {
    started.set(tag, Date.now());
  }

  static timeEnd(tag: string): void {
    const from = started.get(tag);
    if (from === undefined) return console.warn(`No such tag: ${tag}`);
    // Each start is measured once, so a second `timeEnd` for the tag only warns.
    started.delete(tag);
    console.log(`${tag}: ${Date.now() - from}ms`);
  }
}
