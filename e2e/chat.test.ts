/*
 * Lets two players talk in two browser windows that share one game server, first in private and
 * then in their clan. Conversations are opened by a script in the page, while the lines go through
 * the real input field, once sent by key and once by button. What arrives is read from the labels
 * of the scene, and the last part shows that a line is also kept by the browser itself.
 */
import { test } from "vitest";
import { ClanChats } from "server/features/chat/clanChats";
import type { GamePage } from "./gamePage";
import { game, openPage } from "./harness";

const [ANN, BOB, CLAN] = [10_000_001, 10_000_002, 1002];
const CHAT = "Canvas/BaseLayer/IMConversation";

async function openChat(page: GamePage, chatId: number): Promise<void> {
  await page.appears("Canvas/BaseLayer/TabRoot");
  await page.disappears("Transition");
  // The script below is source text, so its arguments are written into it as JSON. For Bob this
  // gives `{"chatId":10000002,"isGroup":false}`; only 1002 counts as a group.
  const params = JSON.stringify({ chatId, isGroup: chatId === CLAN });
  // `evaluate` waits for the promise, and `Boolean` reduces its result to something that can be
  // passed from the page to the test.
  await page.page.evaluate(`client.services.uiManager.open("IMConversation", ${params}).then(Boolean)`);
}

async function say(page: GamePage, text: string, by: "key" | "button"): Promise<void> {
  // `insertText` writes into whatever has the focus, so the tap on the field must come first.
  await page.tap(`${CHAT}/footer/bar/ground/input`);
  await page.page.keyboard.insertText(text);
  await (by === "key" ? page.page.keyboard.press("Enter") : page.tap(`${CHAT}/footer/bar/send`));
}

/**
 * Asks again until one label's whole text equals the line; a label that merely contains it does
 * not count.
 */
function reads(page: GamePage, text: string): Promise<boolean> {
  const texts = () =>
    page.page.evaluate<string[]>(`client.find("${CHAT}").all("Label").map((label) => label.text)`);
  return page.until(async () => (await texts()).includes(text), `the line "${text}"`);
}

/** Runs in the page: whether one of the browser's own files holds that text. */
async function isInFiles(text: string): Promise<boolean> {
  // The list grows while it is walked: `for...of` also visits the folders pushed below, so nested
  // ones are searched without recursion.
  const folders = [await navigator.storage.getDirectory()];
  for (const folder of folders) {
    for await (const entry of folder.values()) {
      if (entry.kind === "directory") folders.push(entry);
      // A file that is being written cannot be read, and a draft of the browser's does not count.
      else if (!entry.name.endsWith(".crswap")) {
        // An unreadable file counts as empty for this pass. The caller polls, so it gets another
        // chance.
        const content = await entry
          .getFile()
          .then((file) => file.text())
          .catch(() => "");
        if (content.includes(text)) return true;
      }
    }
  }
  return false;
}

test("two windows chat in private and in their clan, and the history outlives a reload", async () => {
  const start = (uid: number) => openPage({ query: { uid } });
  const [ann, bob] = await Promise.all([start(ANN), start(BOB)]);
  await Promise.all([openChat(ann, BOB), openChat(bob, ANN)]);
  await say(ann, "来一局吗？", "key");
  await reads(bob, "来一局吗？");
  await say(bob, "好呀", "button");
  await reads(ann, "好呀");

  // Both private chats are closed before the clan's is opened, since `CHAT` is the path of either.
  await Promise.all([ann, bob].map((page) => page.tap(`${CHAT}/header/back`)));
  await Promise.all([openChat(ann, CLAN), openChat(bob, CLAN)]);
  await say(bob, "大家晚上好", "key");
  await Promise.all([reads(ann, "大家晚上好"), reads(bob, "大家晚上好")]);
  await ann.tap(`${CHAT}/header/back`);
  await ann.disappears(CHAT);

  // From now on the line can only come from the browser's own files.
  game.world.part(ClanChats).after = () => [];
  // The function is sent to the page as source, so it may use nothing of this module but its
  // argument.
  await ann.until(() => ann.page.evaluate(isInFiles, "大家晚上好"), "the history to be saved");
  await ann.page.reload();
  await openChat(ann, CLAN);
  await reads(ann, "大家晚上好");
});
