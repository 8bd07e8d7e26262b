/*
 * Fills in standard members that a host's JavaScript engine lacks, and leaves alone what is there.
 * It all happens while the module loads, through one helper that defines a member only where
 * reading it gives undefined. Order counts at the end: the global objects are supplied first, then
 * the members that those objects may lack.
 */
import { decodeUtf8, encodeUtf8 } from "../portable";

// Runs before everything else: libraries look for some of these while they load.

function supply(owner: object, members: Record<string, unknown>): void {
  // Inherited members count as present. New ones are not enumerable, so a for-in loop over a list
  // does not meet them.
  for (const [name, value] of Object.entries(members)) {
    // Without a complaint where the owner is frozen.
    if (Reflect.get(owner, name) === undefined)
      Reflect.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

type Test = (item: unknown, index: number, list: unknown[]) => unknown;

function at(this: ArrayLike<unknown>, index: number) {
  return this[index < 0 ? this.length + index : index];
}

function findLastIndex(this: unknown[], test: Test) {
  let index = this.length - 1;
  while (index >= 0 && !test(this[index], index, this)) index--;
  return index;
}

/** A method that changes a list, as one that answers a changed copy. */
function onCopy<Args extends unknown[]>(change: (this: unknown[], ...args: Args) => unknown) {
  // What the change itself returns is dropped, so toSpliced answers the changed list and not the
  // removed items.
  return function (this: unknown[], ...args: Args) {
    const copy = [...this];
    change.apply(copy, args);
    return copy;
  };
}

supply(Array.prototype, {
  at,
  flat(this: unknown[], depth = 1): unknown[] {
    // concat opens one level of lists, hence the wrapping. At depth 1, [1, [2, [3]]] maps to [1]
    // and [2, [3]], which join to [1, 2, [3]].
    const inner = (item: unknown) => (Array.isArray(item) && depth > 0 ? item.flat(depth - 1) : [item]);
    return ([] as unknown[]).concat(...this.map(inner));
  },
  flatMap(this: unknown[], change: Test) {
    return this.map(change).flat();
  },
  findLastIndex,
  findLast(this: unknown[], test: Test) {
    return this[findLastIndex.call(this, test)];
  },
  toSorted: onCopy(Array.prototype.sort),
  toReversed: onCopy(Array.prototype.reverse),
  toSpliced: onCopy(Array.prototype.splice),
  with: onCopy(function (index: number, item: unknown) {
    this.splice(index, 1, item);
  }),
});
supply(Object.getPrototypeOf(Uint8Array.prototype) as object, { at });
supply(Promise, {
  // Each outcome becomes a plain record, so a rejected promise does not end Promise.all early. The
  // records keep the order of the promises.
  allSettled: (promises: Iterable<unknown>) =>
    Promise.all(
      [...promises].map((promise) =>
        Promise.resolve(promise).then(
          (value) => ({ status: "fulfilled", value }),
          (reason: unknown) => ({ status: "rejected", reason }),
        ),
      ),
    ),
});
supply(String.prototype, {
  at,
  *matchAll(this: string, pattern: RegExp) {
    // A copy: the search moves `lastIndex`.
    const search = new RegExp(pattern.source, pattern.flags);
    for (let match = search.exec(this); match; match = search.exec(this)) {
      if (!match[0]) search.lastIndex++;
      yield match;
    }
  },
  replaceAll(this: string, sought: string | RegExp, replacement: string) {
    // A text is escaped, so that "1.5" does not also find "1x5". A pattern is used as it comes,
    // with its own flags.
    const all =
      typeof sought === "string" ? new RegExp(sought.replace(/[$()*+.?[\\\]^{|}]/g, "\\$&"), "g") : sought;
    return this.replace(all, replacement);
  },
});
supply(Object, {
  hasOwn: (owner: object, name: PropertyKey) => Object.prototype.hasOwnProperty.call(owner, name),
  fromEntries(entries: Iterable<[PropertyKey, unknown]>) {
    const record: Record<PropertyKey, unknown> = {};
    for (const [name, value] of entries) record[name] = value;
    return record;
  },
});

supply(Promise.prototype, {
  finally<T>(this: Promise<T>, work: () => unknown): Promise<T> {
    return this.then(
      async (value) => (await work(), value),
      async (error: unknown) => {
        // If the work fails, its error takes the place of this one.
        await work();
        throw error;
      },
    );
  },
});
const print = (...parts: unknown[]) => console.log(...parts);
supply(console, { debug: print, info: print, warn: print, error: print });

/** Milliseconds. When the device's clock has moved further between two looks, it was set, or the device has slept. */
const LONGEST_STEP = 60_000;
let [lastLook, elapsed] = [Date.now(), 0];
function now(): number {
  const look = Date.now();
  // A clock set back two hours adds 0 here, and one set ahead two hours adds 60,000. Either way
  // lastLook follows it, so the next step is measured from the new time.
  elapsed += Math.min(Math.max(look - lastLook, 0), LONGEST_STEP);
  lastLook = look;
  return elapsed;
}

supply(globalThis, {
  navigator: {},
  performance: {},
  TextDecoder: class {
    decode = (bytes: Uint8Array = new Uint8Array()) => decodeUtf8(bytes);
  },
  TextEncoder: class {
    encode = (text = "") => encodeUtf8(text);
  },
});
// Some hosts have these two in name only.
supply(globalThis.navigator, { userAgent: "" });
supply(globalThis.performance, { now });
