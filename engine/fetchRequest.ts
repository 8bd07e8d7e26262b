/*
 * Sends one request with `fetch` and reads the whole answer as text, under a single optional
 * deadline.
 */
import { RequestTimeout, type HostRequest, type HostResponse } from "./host";

/** `Host.request` for the hosts that have `fetch`. */
export async function fetchRequest(url: string, request: HostRequest = {}): Promise<HostResponse> {
  const { timeoutMs, ...init } = request;
  const deadline = new AbortController();
  const timer = timeoutMs === undefined ? undefined : setTimeout(() => deadline.abort(), timeoutMs);
  try {
    const response = await fetch(url, { ...init, signal: deadline.signal });
    // Awaited inside the `try`, so that the timer still runs while the body comes in.
    return { status: response.status, text: await response.text() };
  } catch (error) {
    throw deadline.signal.aborted ? new RequestTimeout(url) : error;
  } finally {
    clearTimeout(timer);
  }
}
