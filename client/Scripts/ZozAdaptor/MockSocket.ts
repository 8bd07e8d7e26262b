/** What the scripted tutorial game puts in the place of a connection. */
export interface MockSocket {
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onerror: ((error: unknown) => void) | null;
  onclose: ((event: { code: number; reason: string }) => void) | null;
  send(frame: Uint8Array): void;
  close(code: number, reason: string): void;
  nextMessage(): void;
}
