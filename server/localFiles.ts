/*
 * Runs `sendRemoteFile` on a response that collects its bytes in memory, so that a file can be
 * read without a connection. The promise settles when `end` is called, or with an empty 404 when
 * `sendRemoteFile` answers false.
 */
import { IncomingMessage, ServerResponse } from "node:http";
import { Socket } from "node:net";
import { sendRemoteFile } from "./content/remoteFiles";
import type { World } from "./world";

export interface LocalFile {
  status: number;
  content: Buffer;
}

/** What the server sends for the path of a picture, sound, archive or text, without a port. */
export function readLocalFile(world: World, path: string): Promise<LocalFile> {
  return new Promise((resolve) => {
    if (!sendRemoteFile(world, path, new KeptResponse(resolve)))
      resolve({ status: 404, content: Buffer.of() });
  });
}

class KeptResponse extends ServerResponse {
  private readonly chunks: Buffer[] = [];

  constructor(private readonly done: (file: LocalFile) => void) {
    // `ServerResponse` cannot be built without a request, so it gets one on an unconnected socket.
    super(new IncomingMessage(new Socket()));
  }

  override write(chunk: unknown): boolean {
    // `end` also passes on a missing chunk, which adds nothing here.
    if (typeof chunk === "string" || chunk instanceof Uint8Array) this.chunks.push(Buffer.from(chunk));
    // True tells a piping stream to go on without waiting for a drain.
    return true;
  }

  override end(chunk?: unknown): this {
    this.write(chunk);
    this.done({ status: this.statusCode, content: Buffer.concat(this.chunks) });
    return this;
  }
}
