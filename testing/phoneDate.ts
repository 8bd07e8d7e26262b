/** How a phone's clock differs from the server's. */
export interface PhoneClock {
  /** Milliseconds by which it is ahead. */
  ahead?: number;
  /** Hours by which its zone is ahead of the server's: a player travels. */
  zone?: number;
}

const HOUR_MS = 3_600_000;
const FIELDS = ["FullYear", "Month", "Date", "Day", "Hours", "Minutes", "Seconds", "Milliseconds"] as const;
const NAMES_ZONE = /(Z|[+-]\d\d:?\d\d|^\d{4}(-\d\d){0,2})$/;

/** The `Date` that the client gets on such a phone; the server keeps its own. */
export function phoneDate({ ahead = 0, zone = 0 }: PhoneClock): DateConstructor {
  const ServerDate = globalThis.Date;
  const shift = -new ServerDate().getTimezoneOffset() * 60_000 + zone * HOUR_MS;

  class PhoneDate extends ServerDate {
    constructor(...args: [] | [Date | number | string] | [number, number, ...number[]]) {
      const [first, ...parts] = args;
      if (first === undefined) super(PhoneDate.now());
      else if (parts.length) super(ServerDate.UTC(first as number, ...(parts as [number])) - shift);
      else if (typeof first !== "string" || NAMES_ZONE.test(first)) super(first);
      else super(ServerDate.parse(`${first}Z`) - shift);
    }

    static override now(): number {
      return ServerDate.now() + ahead;
    }

    override getTimezoneOffset(): number {
      return -shift / 60_000;
    }

    override toDateString(): string {
      return new ServerDate(this.getTime() + shift).toUTCString().slice(0, 16);
    }
  }

  for (const field of FIELDS) {
    const proto = PhoneDate.prototype as unknown as Record<string, unknown>;
    proto[`get${field}`] = function (this: Date) {
      return new ServerDate(this.getTime() + shift)[`getUTC${field}`]();
    };
    if (field === "Day") continue;
    proto[`set${field}`] = function (this: Date, ...values: [number]) {
      const local = new ServerDate(this.getTime() + shift);
      return this.setTime(local[`setUTC${field}`](...values) - shift);
    };
  }
  return PhoneDate as DateConstructor;
}
