import { gunzipSync, strFromU8, unzlibSync } from "fflate";

/** The text inside a compressed text that travels as Base64. */
export function decodeCompressedString(text: string): string {
  try {
    const packed = atob(text.replace(/[^A-Za-z0-9+/]/g, ""));
    const bytes = Uint8Array.from(packed, (character) => character.charCodeAt(0));
    const isGzip = bytes[0] === 0x1f && bytes[1] === 0x8b;
    return strFromU8(isGzip ? gunzipSync(bytes) : unzlibSync(bytes));
  } catch (error) {
    console.error("解码压缩字符串失败:", error);
    throw new Error(`解码失败: ${error instanceof Error ? error.message : String(error)}`, { cause: error });
  }
}
