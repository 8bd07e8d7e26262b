/*
 * Decodes Base64, then unpacks gzip or zlib; a failure is logged and thrown anew with its cause.
 */
import { fromBase64 } from "engine";
import { gunzipSync, strFromU8, unzlibSync } from "fflate";

/** The text inside a compressed text that travels as Base64. */
export function decodeCompressedString(text: string): string {
  try {
    const bytes = fromBase64(text);
    // Gzip data starts with these two bytes; everything else is read as zlib.
    const isGzip = bytes[0] === 0x1f && bytes[1] === 0x8b;
    return strFromU8(isGzip ? gunzipSync(bytes) : unzlibSync(bytes));
  } catch (error) {
    console.error("解码压缩字符串失败:", error);
    throw new Error(`解码失败: ${error instanceof Error ? error.message : String(error)}`, { cause: error });
  }
}
