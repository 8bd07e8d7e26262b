/*
 * Unpacks a zip archive held in memory, starting from the directory at its end. readZip walks that
 * directory, and contentOf follows each entry to its data, inflates it if needed and checks its
 * CRC-32. One bad entry throws, so the caller never gets a partial map.
 */
import { inflateSync, strFromU8 } from "fflate";

type Content = Uint8Array<ArrayBuffer>;

const END = 0x06054b50;
const END_SIZE = 22;
const ENTRY = 0x02014b50;
const STORED = 0;
const DEFLATED = 8;

/** The entries of an archive by their path, folders with a "/" at the end. Throws when anything is wrong with it. */
export function readZip(archive: Content): Map<string, Content> {
  const view = new DataView(archive.buffer, archive.byteOffset, archive.byteLength);
  const entries = new Map<string, Content>();
  let end = archive.length - END_SIZE;
  // A comment may follow the end record, so the search runs backwards: for 100 bytes with a 5-byte
  // comment, from 78 to 73. Without a record the offset drops below 0 and getUint32 throws.
  while (view.getUint32(end, true) !== END) end--;
  let at = view.getUint32(end + 16, true);
  for (let left = view.getUint16(end + 10, true); left > 0; left--) {
    if (view.getUint32(at, true) !== ENTRY) throw new Error("The archive's list of entries is damaged");
    const nameEnd = at + 46 + view.getUint16(at + 28, true);
    const path = strFromU8(archive.subarray(at + 46, nameEnd));
    if (path.startsWith("/") || path.split(/[/\\]/).includes(".."))
      throw new Error(`${path} lies outside the archive`);
    entries.set(path, contentOf(archive, view, at, path));
    at = nameEnd + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return entries;
}

function contentOf(archive: Content, view: DataView, at: number, path: string): Content {
  const method = view.getUint16(at + 10, true);
  const packedSize = view.getUint32(at + 20, true);
  const size = view.getUint32(at + 24, true);
  const header = view.getUint32(at + 42, true);
  // Both lengths come from the local header, whose extra field may differ from the directory's.
  const start = header + 30 + view.getUint16(header + 26, true) + view.getUint16(header + 28, true);
  const packed = archive.slice(start, start + packedSize);
  if (method !== STORED && method !== DEFLATED) throw new Error(`${path} is packed in an unknown way`);
  const content =
    method === STORED ? packed : (inflateSync(packed, { out: new Uint8Array(size) }) as Content);
  if (crc32(content) !== view.getUint32(at + 16, true)) throw new Error(`${path} is damaged`);
  return content;
}

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ 0xedb88320 : crc >>> 1;
  return crc;
});

function crc32(bytes: Uint8Array): number {
  let crc = ~0;
  for (let at = 0; at < bytes.length; at++) crc = (crc >>> 8) ^ crcTable[(crc ^ bytes[at]!) & 0xff]!;
  // The shift makes the sum unsigned, as getUint32 returns it; otherwise sums from 0x80000000 up
  // would be negative and never match.
  return ~crc >>> 0;
}
