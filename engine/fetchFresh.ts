import { RequestTimeout } from "./host";
import { inTime } from "./inTime";

/** A file as it is now, past every cache. Rejects when no data comes for so long, however large the file is. */
export async function fetchFresh(url: string, patienceMs: number): Promise<Uint8Array<ArrayBuffer>> {
  const stalled = new AbortController();
  const soon = <T>(work: Promise<T>) => inTime(work, patienceMs, () => new RequestTimeout(url));
  try {
    const response = await soon(fetch(url, { cache: "reload", signal: stalled.signal }));
    if (!response.ok) throw new Error(`${url} answers ${response.status}`);
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = response.body!.getReader();
    for (let part = await soon(reader.read()); !part.done; part = await soon(reader.read()))
      parts.push(part.value);
    return new Uint8Array(await new Blob(parts).arrayBuffer());
  } catch (error) {
    stalled.abort();
    throw error;
  }
}
