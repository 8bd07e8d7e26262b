/*
 * Plays the lobby's prop cards through a simulated game with its server: the tests tap by node
 * name or text, then read the screen, the opened pages and the server's own records. `enterLobby`
 * prepares the backpack and walks into a 2v2 lobby, `share` acts out a share, and `slots` and
 * `offers` sum up what is on show.
 */
import { expect, test } from "vitest";
import { Backpacks } from "server/economy";
import { Choices, DOUBLE_XP, Earnings } from "server/features/matchProps/routes";
import { play, type Game, type TestGame } from "testing";
import { scriptedAds } from "testing/ads";

/**
 * The recorder that is earned at the default stake of `enterLobby`.
 */
const RECORDER = 1205;

async function enterLobby(game: Game, propCards: Record<number, number> = {}, stake = 2): Promise<void> {
  // Filled before the taps, so that the lobby finds these cards when it first asks for the props.
  game.world.part(Backpacks).of(game.uid).propCards = propCards;
  await game.tap("ModeZado");
  await game.tap(`mode2v2/stake${stake}`);
}

/**
 * Leaves the game for 3.5 s after the tap and comes back, as a player does who shares something.
 */
async function share(game: TestGame): Promise<void> {
  await game.tap("分享得记牌器");
  await game.hide();
  await game.advance(3500);
  await game.show();
  await game.settle();
}

const slots = (game: Game) => game.findAll("slots/prop").length;
const offers = (game: Game) => ["props/share", "props/video"].filter((offer) => game.shows(offer));

test("chosen props go into the match, and the device's choice wins over the server's", async () => {
  const game = await play();
  // The server's live set, not a copy: clearing it below makes the server forget the choice, and
  // later reads see what the client sends.
  const { chosen } = game.world.part(Choices).of(game.uid);
  await enterLobby(game, { [DOUBLE_XP]: 2, [RECORDER]: 5 });
  // Both cards show their counts because neither is chosen yet. A recorder is already owned, so
  // none is offered.
  expect([game.texts("slots"), offers(game)]).toEqual([["2", "5"], []]);
  await game.tap("slots/prop", { nth: 1 });
  chosen.clear();
  await game.tap("slots/add");
  expect(game.opened.at(-1)).toEqual(["Store", { tab: "Prop" }]);
  await game.tap("Store/back");
  // The server had lost the choice; coming back from the store restored it from the device.
  expect([...chosen]).toEqual([RECORDER]);

  await game.tap("operation/start");
  await game.tap("slots/prop");
  // While matching, the tap on the remaining card does not put it away.
  expect([slots(game), game.shows("slots/add"), [...chosen]]).toEqual([1, false, [RECORDER]]);
  await game.until("CardRecordIcon");
  // One chosen recorder is spent, 5 to 4, while the unchosen cards stay at 2.
  expect(game.world.part(Backpacks).of(game.uid).propCards).toEqual({ [DOUBLE_XP]: 2, [RECORDER]: 4 });
});

test("a share earns a recorder, even one that the device had put away before", async () => {
  const game = await play();
  game.device.storage.set(`prop_use_status_${RECORDER}`, "0");
  await enterLobby(game);
  // Both refusals fall to the first share, since the second one is granted. The refused share
  // leaves the day's count at 0.
  game.faults.plan("/share_api/recv_share_prop", { refuse: { code: 500, msg: "请稍后再试" }, times: 2 });
  await share(game);
  await game.advance(3000);
  expect([game.toasts.at(-1), game.shows("每日0/3次")]).toEqual(["请稍后再试", true]);
  await share(game);
  expect([slots(game), offers(game), [...game.world.part(Choices).of(game.uid).chosen]]).toEqual([
    1,
    [],
    [RECORDER],
  ]);
});

test("after three shares a whole video earns it, and starts the matching", async () => {
  const ads = scriptedAds();
  const game = await play({
    host: ads.host,
    // Three shares reach the daily limit, so the video takes the place of the share button.
    prepare: (world, { uid }) => (world.part(Earnings).of(uid).share_prop_count = 3),
  });
  await enterLobby(game);
  expect(offers(game)).toEqual(["props/video"]);
  for (const outcome of ["skipped", "watched"] as const) {
    ads.outcome = outcome;
    await game.tap("记牌开始");
    await game.advance(2100);
  }
  // The single toast belongs to the skipped video; the watched one brings the card and starts the
  // matching.
  expect([game.toasts, game.shows("matching"), slots(game)]).toEqual([
    ["必须看完视频才能领取记牌器~"],
    true,
    1,
  ]);
  await game.until("CardRecordIcon");
});

test("where nothing can be shared, the video is offered at once", async () => {
  const game = await play({ host: { canShare: false } });
  await enterLobby(game);
  expect(offers(game)).toEqual(["props/video"]);
});

test("higher stakes have no recorder to offer; a seat's name leads to its player or to the invitations", async () => {
  const game = await play();
  await enterLobby(game, {}, 3);
  expect(offers(game)).toEqual([]);
  // Seat 1 is empty and opens the invitations, while seat 0 holds the player and opens the
  // profile.
  await game.tap("group/seat1/plate");
  await game.tap("InviteAlert/close");
  await game.tap("group/seat0/plate");
  expect(game.opened.at(-1)).toEqual(["Profile", game.uid]);
});
