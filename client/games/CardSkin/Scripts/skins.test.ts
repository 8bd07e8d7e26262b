/*
 * Plays whole games and store visits to check that skins load, show on the right cards and are let
 * go again. Most checks read the address of a picture, whose bundle tells a skin from the plain
 * card. Others look at the loaded assets after a game, where anything left over means that a
 * retain had no release. The worlds are prepared on the server's side, before the client asks who
 * wears what.
 */
import { expect, test, vi } from "vitest";
import { atTable, cardNode, handOf, playCard, tapSeat } from "client/games/Game/Scripts/testing";
import { RewardType } from "client/Scripts/Service/ActReward";
import { BetLevel, CardType, TaskState } from "client/Scripts/Service/Constant";
import { Wardrobes } from "server/economy";
import { moveFor } from "server/features/classic/testing";
import { play, type Game } from "testing";
import { designs } from "./designs";
import { dressBots, wearSkins } from "./testing";

const { Perspect, Skip, Exchange, Transfer, TransferDouble, Shuffle, Diru } = CardType;

/**
 * The part before the bar is the bundle: `Common` for a plain card, `CardSkin_` and an id for a
 * skin.
 */
const faceOf = (game: Game, type: CardType) => cardNode(game, type).first(game.engine.Sprite)!.frame!.address;
/**
 * What is still loaded of the skins, in their bundles or under an address with “card-skin” in it.
 */
const skinAssets = (game: Game) =>
  [...game.engine.loaded.keys()].filter((address) => /^CardSkin_|card-skin/.test(address));

/**
 * It waits until the next screen has arrived, so that what the game held can be checked after it.
 */
async function leave(game: Game): Promise<void> {
  await game.tap("NotRid");
  await game.tap("quit_confirm");
  await game.arrive();
}

test("every skin loads whole, and its effects play", async () => {
  const game = await play();
  const { CardSkinLoader } = await import("./CardSkinLoader");
  for (const { id, type } of designs) {
    const loader = new CardSkinLoader(type);
    // Both calls find the map empty and start to load. The one that comes back second has to
    // notice the first, or the assets would be retained twice and released once, and the last
    // check would find them.
    await game.finish(Promise.all([loader.preload(id), loader.preload(id)]));
    // False takes the first effect and true the last. A card with one effect plays the same one
    // twice.
    for (const isForTarget of [false, true]) {
      const effect = loader.getAnimPrefab(id, isForTarget)!.create();
      game.find("Canvas").append(effect);
      effect.get(game.engine.ClipPlayer)!.play();
      await game.advance(300);
      effect.destroy();
    }
    loader.clear();
  }
  expect(skinAssets(game)).toEqual([]);
});

test("the player's skins dress the hand and the plays, for one game at a time", async () => {
  // 14001 and 14010 both dress Exchange. The one put on last is expected to show.
  const game = await play({ prepare: (world, { uid }) => wearSkins(world, uid, 14001, 14010, 14007, 14011) });
  const hands = [[Perspect, Exchange, TransferDouble, Skip], [Transfer]];
  // Skip has no skin here and keeps its plain face, while TransferDouble takes its face from the
  // skin of Transfer, 14011.
  const table = await atTable(game, { hands, pile: [Skip, Diru, Diru, Diru, Diru] });
  expect([Exchange, TransferDouble, Skip].map((type) => faceOf(game, type))).toEqual([
    "CardSkin_14010|cardTexture/exchange",
    "CardSkin_14011|cardTexture/doubleflge",
    "Common|Texture/Card/skip",
  ]);
  await playCard(game, Perspect);
  await game.advance(1000);
  const peeked = game.findAll("persp/spr_card").map((card) => card.get(game.engine.Sprite)!.frame!.address);
  // Only the end of the address counts here, so the check is about which cards lie on top and not
  // about skins. Diru has the picture `zado`.
  expect(peeked.map((address) => address.split("/").at(-1))).toEqual(["skip", "zado", "zado"]);
  await game.tap("知道了");
  await playCard(game, Exchange);
  await tapSeat(game, table, 1, false);
  await game.until("GameUIManager/exchange");
  await game.advance(2500);
  // The Transfer came from the other seat, but shows the skin of the player who holds it now.
  expect([handOf(game), faceOf(game, Transfer)]).toEqual([[Transfer], "CardSkin_14011|cardTexture/flge"]);

  await leave(game);
  expect(skinAssets(game)).toEqual([]);
  // Taken off between two games. The second table has to ask again, and must not go on with what
  // the first one knew.
  game.world.part(Wardrobes).of(game.uid).takeOff(14010);
  await atTable(game, { hands });
  expect([faceOf(game, Exchange), faceOf(game, Perspect)]).toEqual([
    "Common|Texture/Card/exchange",
    "CardSkin_14007|cardTexture/persp",
  ]);
});

test.each([
  ["an open table shows", BetLevel.Level2, true],
  ["an anonymous table hides", BetLevel.Level4, false],
])("%s the skins of the others", async (_, betLevel, isShown) => {
  // Seat 1 moves first and holds the Shuffle, so the effect looked for comes from another player's
  // skin.
  const game = await play({ prepare: (world) => dressBots(world, 14019) });
  const table = await atTable(game, { betLevel, hands: [[], [Shuffle]], first: 1 });
  moveFor(table, 1, { play: Shuffle });
  // The effect lasts 1.2 seconds, so it is still on the screen at this moment if it was shown at
  // all.
  await game.advance(600);
  expect(game.shows("GameUIManager/shuffle")).toBe(isShown);
});

test("a skin that does not load ends the walk, and the game goes on with those before it", async () => {
  const game = await play({ prepare: (world, { uid }) => wearSkins(world, uid, 14001, 14002, 14007) });
  const { ConfigStore } = await import("client/Scripts/Store/ConfigStore");
  // Without a sound address the loader throws for 14002. Skins load one after another, so 14001 is
  // already held and 14007 is not reached.
  ConfigStore.getGameCardInfo(14002)!.extra = {};
  await atTable(game, { hands: [[Exchange, Skip, Perspect]] });
  const bundles = [Exchange, Skip, Perspect].map((type) => faceOf(game, type).split("|")[0]);
  expect(bundles).toEqual(["CardSkin_14001", "Common", "Common"]);
  const { CardSkinMgr } = await import("./CardSkinMgr");
  expect([Exchange, Skip].map((type) => CardSkinMgr.hasCardSkin(game.uid, type))).toEqual([true, false]);
});

test("a skin is previewed, bought and put on in the store, and shown as a reward", async () => {
  const game = await play();
  await game.open("DressDialog", { id: 14010 });
  // Two taps ask for the preview twice. One tap on its shade must still be enough to get back to
  // the price.
  await game.tap("预览动效", { times: 2 });
  await game.tap("CardSkinMp4Popup/shade");
  await game.tap("288");
  // The player starts with 600 diamonds, and the price is the text on the button.
  expect([game.top, game.me.diamond]).toEqual(["TabRoot", 600 - 288]);
  // Reckoned from the world's own clock, which leaves the skin a minute to run and makes the
  // dialog show its end.
  await game.open("DressDialog", { id: 14010, expire: game.world.calendar.seconds + 60 });
  expect(game.texts("desc")[0]).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d到期$/);
  await game.tap("使用");
  expect(game.world.part(Wardrobes).of(game.uid).worn(RewardType.GameCard)).toEqual([14010]);

  const rewardArray = [{ type: RewardType.GameCard, id: 14021, days: 7 }];
  await game.open("ActRewardPreviewer", { rewardArray, taskState: TaskState.FINISHED });
  await game.tap("开心收下");
  expect(game.top).toBe("TabRoot");
});

test("a host's own video player goes with the preview, however that is closed", async () => {
  const video = { play: vi.fn(), destroy: vi.fn() };
  const createVideo = vi.fn(() => video);
  const game = await play({ host: { isWeChat: true, createVideo } });
  await game.open("CardSkinMp4Popup", { mp4Url: "skin.mp4" });
  expect(createVideo).toHaveBeenCalledWith(
    expect.objectContaining({ src: "skin.mp4", x: 39, width: 297, loop: true }),
  );
  // Going to a table takes the popup away without a tap on it. The host's player must still be
  // destroyed, and only once.
  await atTable(game);
  expect(video.destroy).toHaveBeenCalledOnce();
});
