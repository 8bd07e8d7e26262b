/*
 * Checks the address and kind returned for an empty address, file endings, query fields, a
 * malformed percent escape and WebP on both sides of iOS 14.
 */
import { expect, test } from "vitest";
import { processAvatarUrl } from "./avatarUrl";

const resize = (mode: string) => `x-oss-process=image/resize,${mode},h_100,w_100`;

test.each([
  ["", 15, "", ""],
  ["/a.JPG", 15, `/a.JPG?${resize("m_fixed")}`, "jpg"],
  ["/a?w=200&h=100&is_gif=1", 15, `/a?w=200&h=100&is_gif=1&${resize("m_fill")}`, "gif"],
  ["/a?%E0%A4%A", 15, `/a?%E0%A4%A&${resize("m_fixed")}`, "png"],
  ["/a.webp", 14, `/a.webp?${resize("m_fixed")}`, "webp"],
  ["/a.webp", 13, `/a.webp?${resize("m_fixed")}/format,png`, "png"],
])("%s on system %i", (url, version, ...expected) => {
  // `expected` gathers the last two columns into the pair that the function returns.
  expect(processAvatarUrl(url, `(iPhone; CPU iPhone OS ${version}_2)`)).toEqual(expected);
});
