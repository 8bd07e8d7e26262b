/** Milliseconds by which the server's clock is ahead of the device's. */
let ahead = 0;

/** Milliseconds since the epoch by the server's clock. Phones are minutes off, so its times are compared with this. */
export function serverNow(): number {
  return Date.now() + ahead;
}

/** Each heartbeat tells the server's time. */
export function setServerTime(ms: number): void {
  ahead = ms - Date.now();
}
