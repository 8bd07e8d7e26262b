import { createHash } from "node:crypto";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("../..", import.meta.url));
export const cacheFolder = join(root, ".cache");

export function hashOf(parts: unknown): string {
  return createHash("sha1").update(JSON.stringify(parts)).digest("hex").slice(0, 16);
}

/** The bytes made before from the same parts, or newly made ones. */
export async function cached(
  kind: string,
  parts: unknown,
  make: () => Promise<Uint8Array> | Uint8Array,
): Promise<Uint8Array> {
  const path = join(cacheFolder, kind, hashOf(parts));
  try {
    return await readFile(path);
  } catch {
    const bytes = await make();
    await store(path, bytes);
    return bytes;
  }
}

/** Writes a file that appears whole or not at all, since several processes share the cache. */
export async function store(path: string, bytes: Uint8Array | string): Promise<void> {
  await mkdir(dirname(path), { recursive: true });
  const draft = `${path}.${process.pid}.${Math.random().toString(36).slice(2)}`;
  await writeFile(draft, bytes);
  await rename(draft, path);
}
