/*
 * Checks the conversions and address rules of `portable` against what Node itself gives for the
 * same input.
 */
import { afterEach, expect, test, vi } from "vitest";
import { bytesOf, fromBase64, resolveUrl, textOf, toBase64 } from "./portable";

afterEach(() => void vi.unstubAllGlobals());

test.each(["", "a", "ab", "abc", "100% 好牌\n🃏"])("%j travels as it would in a browser", (text) => {
  const bytes = new TextEncoder().encode(text);
  // Without these two the hand-written UTF-8 paths run; `bytes` was encoded before, as the
  // measure.
  vi.stubGlobal("TextEncoder", undefined).stubGlobal("TextDecoder", undefined);
  expect(bytesOf(text)).toEqual(bytes);
  expect(textOf(bytes)).toBe(text);
  expect(toBase64(bytes)).toBe(Buffer.from(bytes).toString("base64"));
  expect(fromBase64(toBase64(bytes))).toEqual(bytes);
});

test.each(["a.png", "./b/a.png?v=2", "../../../a.png", "/a.png", "//other.test/a.png", "data:,a"])(
  "%s counts from a file's address as it would in a browser",
  (url) => {
    // The slash in the query must not count as a folder.
    const base = "https://cdn.test:81/skins/7/list.json?from=a/b";
    expect(resolveUrl(url, base)).toBe(new URL(url, base).href);
  },
);
