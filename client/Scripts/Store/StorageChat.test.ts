/*
 * Drives the chat store against a Map in place of the device's files, through a failed save, a
 * second save and a reload.
 */
import "engine/testing";
import { expect, test, vi } from "vitest";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { StorageChat } from "./StorageChat";

test("conversations come back from their files, the newest first; a failed write is made up for", () => {
  const files = new Map<string, string>();
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(platform, "readUserFile").mockImplementation((path) => files.get(path) ?? "");
  vi.spyOn(platform, "writeUserFile")
    .mockImplementation((path, text) => !!files.set(path, text))
    .mockReturnValueOnce(false);
  StorageChat.addMessage({ sendUid: 20, recvUid: 100, msgTimeMs: 1 });
  StorageChat.addMessage({ sendUid: 20, recvUid: 7, msgTimeMs: 2 });
  StorageChat.addMessage({ sendUid: 100, recvUid: 20, msgTimeMs: 3 });
  // The first write is refused, so the store stays dirty and the second call writes everything;
  // one call would leave nothing to load.
  StorageChat.persistToStorage();
  StorageChat.persistToStorage();
  StorageChat.loadFromStorage();

  expect(StorageChat.getConversationList().map(({ id }) => id)).toEqual(["100_20", "20_7"]);
  const conversation = StorageChat.getConversation("100_20")!;
  // Offset 1 skips the newest message, at 3.
  expect(conversation.getMessages(1)).toMatchObject([{ msgTimeMs: 1 }]);
  expect(JSON.parse(String(conversation))).toMatchObject({ userUids: [20, 100], updatedAt: 3 });
});
