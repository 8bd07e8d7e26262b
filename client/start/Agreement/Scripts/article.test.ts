/*
 * Checks how articles are cut into label texts, how they are fetched, and that a reader can retry
 * after a lost connection.
 */
import { expect, test } from "vitest";
import { LOCAL_ORIGIN } from "server/localNetwork";
import { play } from "testing";
import { labelTexts } from "./article";

test("an article is cut between its lines, and none is lost", () => {
  const lines = [..."abcdef"].map((letter) => letter.repeat(400));
  const html = `${lines.map((line) => `<p class="x">${line}</p>`).join("")}<b>${"g".repeat(100)}</b>`;
  const texts = labelTexts(html);
  // Each line counts its length plus one. Two lines of 400 make 802 and a third would make 1203,
  // above 1000, so a cut falls there. The last pair still has room for the 100 letters: 802 + 101
  // = 903.
  expect(texts.map((text) => text.split("\n").length)).toEqual([2, 2, 3]);
  expect(texts.join("\n")).toBe([...lines, "g".repeat(100)].join("\n"));
  // A single line above the limit stays whole, since cuts fall between lines.
  expect(labelTexts(`<p>${"x".repeat(1500)}</p><p>y</p>`).map((text) => text.length)).toEqual([1500, 1]);
});

test("a document comes as text, whatever is no document as an error", async () => {
  const game = await play();
  const { fetchArticleHtml } = await import("./article");
  const fetched = (path: string) => game.finish(fetchArticleHtml(LOCAL_ORIGIN + path));
  const [error, html] = await fetched("/page-center/release/user-agreement.json");
  expect([error, labelTexts(html)[0]!.split("\n").length > 10]).toEqual([null, true]);
  // One path has no document, the other answers with a picture that does not parse as JSON.
  for (const wrong of ["/page-center/none.json", "/files/avatar/fox.png"])
    expect(await fetched(wrong)).toEqual(["请求失败", ""]);
});

test("a document that does not come is offered again", async () => {
  const game = await play();
  await game.open("Setting");
  game.cut();
  await game.tap("隐私政策");
  await game.tap("重试");
  // One toast from opening the document, one from the first retry.
  await game.until(() => game.toasts.length === 2);
  expect(game.toasts).toEqual(Array(2).fill("隐私政策获取失败"));
  await game.mend();
  await game.tap("重试");
  await game.until(/四、我们不做什么/);
  expect(game.shows("重试")).toBe(false);
});
