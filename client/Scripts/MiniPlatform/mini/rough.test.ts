/*
 * Plays the client under bad conditions: hosts whose functions give trouble, a changing network,
 * full storage and a button that could cover other pages. `playOn` builds the host and starts the
 * game, `sitDown` deals a table with one card in the player's hand, and `playCard` plays it
 * through the interface. An empty hand in the server's table state is the proof that the card
 * arrived. Each test gets its own host and game.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CardType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { play, type TestGame } from "testing";
import { SimulatedHost, type Manner, type Trouble } from "testing/hosts/SimulatedHost";
import { MINI_HOSTS, type MiniHost } from "tools/packages/deployment";

const { Skip, Reverse, Diru } = CardType;
const TROUBLES: Trouble[] = ["lacks", "fails", "waits"];

afterEach(() => void vi.unstubAllGlobals());

async function playOn(kind: MiniHost, manner?: Manner, prepare?: (host: SimulatedHost) => void) {
  // `prepare` runs before the client starts, so that its answers also serve calls made during the
  // start.
  const host = new SimulatedHost(kind, undefined, manner);
  prepare?.(host);
  for (const [name, api] of Object.entries(host.globals)) vi.stubGlobal(name, api);
  vi.doMock("../adapter", () => import("../adapter.mini"));
  vi.spyOn(console, "warn").mockReturnValue();
  const game = await play({ uid: 20_000_001 });
  // These hosts download nothing, so the usual table serves.
  game.allowError("下载场景失败");
  return { host, game };
}

/** Answers the player's hand, of one card. */
async function sitDown(game: TestGame) {
  // With a single card in hand, one successful play empties it, and the tests need to look only at
  // the length.
  const staging = { hands: [[Skip]], pile: [Reverse, Diru, Diru, Diru, Diru], first: 0, puppets: true };
  const table = stageClassic(game.world, [game.uid], staging);
  await game.until("GiveCard");
  // A function rather than the hand itself, so that each look reads the table's present state,
  // even if the array has been replaced.
  return () => table.state.seats[0]!.hand;
}

async function playCard(game: TestGame) {
  await game.tap("HandCardArea/CardPrefab");
  await game.tap("GiveCard");
}

// Pairs each host with each trouble: "wechat", for one, gives three tests, with "lacks", "fails"
// and "waits".
test.each(MINI_HOSTS.flatMap((kind) => TROUBLES.map((trouble) => ({ kind, trouble }))))(
  "a $kind that $trouble in all but the sign-in is played on all the same",
  async ({ kind, trouble }) => {
    // The function is asked by name, and undefined means no trouble. Only `login` is spared.
    const { host, game } = await playOn(kind, (name) => (name === "login" ? undefined : trouble));
    const hand = await sitDown(game);
    await playCard(game);
    await game.until(() => !hand().length);
    expect(host.faults).toEqual([]);
  },
);

test("a card that is lost as the phone changes from Wi-Fi to the mobile network is played again in time", async () => {
  const { host, game } = await playOn("wechat");
  const hand = await sitDown(game);
  game.device.network.change();
  await playCard(game);
  // The report comes after the card was played. Two seconds later the client has to be online
  // again with the card still in hand, so it can be played once more.
  host.emit("NetworkStatusChange", { isConnected: true, networkType: "4g" });
  await game.advance(2000);
  expect([game.online, hand().length]).toEqual([true, 1]);
  await playCard(game);
  await game.until(() => !hand().length, { within: 2000 });

  const binds = () => game.asked("connector.BindUserRsp");
  const before = binds();
  // Nothing changes in these ten reports, a second apart, so none may make the client bind its
  // user anew.
  for (let seconds = 0; seconds < 10; seconds++) {
    host.emit("NetworkStatusChange", { isConnected: true, networkType: "4g" });
    await game.advance(1000);
  }
  expect(binds(), "the same report again").toBe(before);
});

test("the messages of a player whose files are full are kept, and downloaded skins give way", async () => {
  const { host, game } = await playOn("wechat");
  const { writeList, readList } = await import("client/Scripts/Utils/listFiles");
  const { platform } = game.services;
  const skin = `${platform.getUserDataPath()}/game_scene`;
  platform.makeDir(skin);
  host.disk.write(`${skin}/bg.png`, new Uint8Array(2000));
  // The skin alone takes up the 2000 bytes. As JSON the 50 rows are 491 characters, so they fit
  // once the skin is gone.
  host.disk.room = 2000;
  const rows = Array.from({ length: 50 }, (_, id) => ({ id }));
  expect([writeList("/chat/7/1.json", rows), readList("/chat/7/1.json")]).toEqual([true, rows]);
  // The skin is looked for before the second write, so it was the first that removed it. A
  // thousand times the rows cannot fit even then, and the write has to answer false rather than
  // throw.
  expect([platform.access(skin), writeList("/chat/7/1.json", Array(1000).fill(rows))]).toEqual([
    false,
    false,
  ]);
});

test("the invisible button for the profile leaves with the page that it lies over", async () => {
  const { host, game } = await playOn("wechat", undefined, (one) =>
    one.script("getSetting", ...Array.from({ length: 50 }, () => () => ({ authSetting: {} }))),
  );
  // Those created less those destroyed, which is the number still on the screen.
  const buttons = () =>
    host.asked("createUserInfoButton").length - host.asked("userInfoButton.destroy").length;
  expect(buttons()).toBe(1);
  await game.open("Store");
  expect(buttons()).toBe(0);
  await game.tap("Store/back");
  await sitDown(game);
  expect(buttons()).toBe(0);
});
