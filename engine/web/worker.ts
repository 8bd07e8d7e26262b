/**
 * The calls that a worker makes for the page. Each takes the calling thread up to a millisecond, and a view that
 * opens makes dozens of them at once. Their text is the worker's script: they can use nothing of this module.
 */
const jobs = {
  /** An SVG file stays a file: browsers make a bitmap only of its painted image, and paint none in a worker. */
  fetchPicture: async (url: string): Promise<ImageBitmap | Blob> => {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`${url} answers ${response.status}`);
    const file = await response.blob();
    return file.type.startsWith("image/svg") ? file : createImageBitmap(file);
  },

  fetchBytes: async (url: string): Promise<ArrayBuffer> => {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`${url} answers ${response.status}`);
    return response.arrayBuffer();
  },

  objectUrl: async (content: Uint8Array<ArrayBuffer>, type: string): Promise<string> =>
    URL.createObjectURL(new Blob([content], { type })),
};

type Jobs = typeof jobs;
type AnyJobs = Record<keyof Jobs, (...args: unknown[]) => Promise<unknown>>;
type Order = { id: number; job: keyof Jobs; args: unknown[] };
type Answer = { id: number; result?: unknown; failure?: string };

const waiting = new Map<number, { order: Order; resolve(result: unknown): void }>();
/** Orders that are given together travel in one message. */
const unsent: Order[] = [];
let lastId = 0;
/** Null where the page may have none: the jobs then run on the page's own thread. */
let worker = start();

/** Addresses must be absolute: the worker's own is not the page's. */
export function inWorker<Job extends keyof Jobs>(job: Job, ...args: Parameters<Jobs[Job]>) {
  const order = { id: ++lastId, job, args };
  return new Promise<unknown>((resolve) => {
    if (!worker) return resolve(runHere(order));
    if (unsent.push(order) === 1) queueMicrotask(() => worker?.postMessage(unsent.splice(0), []));
    waiting.set(order.id, { order, resolve });
  }) as ReturnType<Jobs[Job]>;
}

/** The script is made here, so that the first job does not wait for one more file. */
function start(): Worker | null {
  const table = Object.entries(jobs).map(([name, job]) => `${name}: ${job}`);
  const script = new Blob([`(${serve})({ ${table.join(", ")} })`], { type: "text/javascript" });
  try {
    const started = new Worker(URL.createObjectURL(script));
    started.addEventListener("message", onAnswer);
    started.addEventListener("error", giveUp);
    return started;
  } catch (error) {
    console.warn("The worker does not start:", error);
    return null;
  }
}

/** Runs in the worker. */
function serve(table: AnyJobs): void {
  const work = async ({ id, job, args }: Order) => {
    try {
      const result = await table[job](...args);
      const isMoved = result instanceof ImageBitmap || result instanceof ArrayBuffer;
      postMessage({ id, result }, { transfer: isMoved ? [result] : [] });
    } catch (error) {
      postMessage({ id, failure: (error as Error).message }, {});
    }
  };
  addEventListener("message", ({ data }: MessageEvent<Order[]>) => data.forEach(work));
}

function onAnswer({ data: { id, result, failure } }: MessageEvent<Answer>): void {
  waiting.get(id)?.resolve(failure === undefined ? result : Promise.reject(new Error(failure)));
  waiting.delete(id);
}

function giveUp(cause: unknown): void {
  console.warn("The worker does not start:", cause);
  worker = null;
  for (const { order, resolve } of waiting.values()) resolve(runHere(order));
  waiting.clear();
}

function runHere({ job, args }: Order): Promise<unknown> {
  return (jobs as AnyJobs)[job](...args);
}
