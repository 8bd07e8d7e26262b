/**
 * The game shows and loads nothing without these, so what they answer is the host's own, and a failure is thrown. It
 * keeps by itself what the last one does not take.
 */
const NEEDED = [
  "createCanvas",
  "createImage",
  "createVideoDecoder",
  "getFileSystemManager",
  "connectSocket",
  "setStorageSync",
] as const;
/** Their callers wait for a promise, which then rejects. */
const AWAITED = ["load", "show"];

type Needed = (typeof NEEDED)[number];
type Work = (...args: unknown[]) => unknown;

/** A host whose operations may all be called, and may all answer nothing. What it has is told by `in`. */
export type Lenient<Api> = {
  [Name in keyof Api]-?: Name extends Needed
    ? NonNullable<Api[Name]>
    : NonNullable<Api[Name]> extends (...args: infer Args) => infer Answer
      ? (...args: Args) => Answer | undefined
      : NonNullable<Api[Name]>;
};

const known = new WeakMap<object, object>();

/**
 * The one way to a host: what it lacks or fails at does nothing, and answers undefined. An operation that answers by
 * `success` and `fail` fails. The same holds for the objects that the host hands out.
 */
export function lenient<Api extends object>(api: Api): Lenient<Api> {
  if (!known.has(api)) known.set(api, over(api as Record<string, unknown>));
  return known.get(api) as Lenient<Api>;
}

/** Over an empty object, since a proxy may not change what a frozen one has. */
function over(api: Record<string, unknown>): object {
  return new Proxy(
    {},
    {
      get(_, name) {
        // Promises look for a `then` on all that they are resolved with.
        if (typeof name === "symbol" || name === "then") return undefined;
        const member = read(api, name);
        const isOperation = member === undefined || member === null || typeof member === "function";
        return isOperation ? (...args: unknown[]) => call(api, name, args) : member;
      },
      set(_, name, value) {
        try {
          api[name as string] = value;
        } catch (failure) {
          console.warn(`The host's ${String(name)}:`, failure);
        }
        return true;
      },
      has: (_, name) => typeof read(api, name as string) === "function",
    },
  );
}

function read(api: Record<string, unknown>, name: string): unknown {
  try {
    return api[name];
  } catch {
    return undefined;
  }
}

function call(api: Record<string, unknown>, name: string, args: unknown[]): unknown {
  const isNeeded = (NEEDED as readonly string[]).includes(name);
  try {
    if (typeof read(api, name) !== "function") throw new Error(`${name} is not supported`);
    const answer = (api[name] as Work)(...args);
    if (isNeeded || !answer || typeof answer !== "object") return answer;
    if (!isPromise(answer)) return hasOperations(answer) ? lenient(answer) : answer;
    // Not everybody waits for it.
    answer.then(undefined, () => {});
    return answer;
  } catch (failure) {
    if (isNeeded) throw failure;
    return failed(name, args, failure);
  }
}

function failed(name: string, [options]: unknown[], failure: unknown): unknown {
  const fail = (options as { fail?: unknown } | undefined)?.fail;
  if (typeof fail === "function") {
    fail(failure);
    return undefined;
  }
  console.warn(`The host's ${name}:`, failure);
  if (!AWAITED.includes(name)) return undefined;
  const rejected = Promise.reject(failure);
  rejected.catch(() => {});
  return rejected;
}

function isPromise(answer: object): answer is Promise<unknown> {
  return typeof (answer as { then?: unknown }).then === "function";
}

/** Records and lists are handed on as they are. */
function hasOperations(answer: object): boolean {
  const kind = Object.getPrototypeOf(answer) as object | null;
  const isRecord = !kind || !Object.getPrototypeOf(kind);
  return (
    !Array.isArray(answer) && (!isRecord || Object.values(answer).some((one) => typeof one === "function"))
  );
}
