/*
 * Checks uploading against a running game server and the choice of an avatar's source. The setup
 * signs in and points the upload domain at that server, which both the upload and the later fetch
 * use.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Node, Sprite } from "engine";
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uploadFile } from "client/Scripts/MiniPlatform/web/upload";
import { standIn } from "client/standIn";
import { signInAtServer } from "client/testing";
import type { GameServer } from "server/index";
import { ImageUtil } from "./ImageUtil";

let server: GameServer;
beforeAll(async () => {
  server = await signInAtServer();
  // Needs the sign-in above to have finished, and comes before the first upload, which reads the
  // domain when called.
  Enviroment.uploadDomain = `${Enviroment.apiDomainList[0]}/upload`;
  standIn(platform, {
    platform_name: "preview",
    appId: "preview",
    uploadFile,
  });
});
afterAll(() => server.close());

// Fetching the answered address proves that the bytes arrived, not just that the address was put
// together well.
test("an uploaded picture is found under the address that the upload answers", async () => {
  const filePath = new TextEncoder().encode("picture");
  const [error, url] = await ImageUtil.uploadFile({ filePath, dir: "cover", fileName: "a.png" });
  expect([error, url]).toEqual([null, `${Enviroment.uploadDomain}/cover/a.png`]);
  expect(await (await fetch(url!)).text()).toBe("picture");
});

// The text "undefined" takes the fallback, while a path from the root is kept although a fallback
// is given.
test.each([
  ["undefined", "https://x/default.png"],
  ["/files/avatar/fox.png", "/files/avatar/fox.png"],
  ["", undefined],
])("an avatar %j", async (url, shown) => {
  const sprite = new Node().add(Sprite);
  await ImageUtil.loadAvatar(sprite, url, { fallback: "https://x/default.png" });
  expect(sprite.frame?.address).toBe(shown);
});
