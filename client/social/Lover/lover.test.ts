/*
 * Plays the life of a nest and compares what the screen shows with what the server holds:
 * proposals, waiting, single nests, rings, blessings, parting and answers by mail. The cases with
 * an interface start through `play`, tap by visible text and read the server's side from
 * `game.world`. Delayed requests with double taps check that something is sent or paid once. The
 * last two cases tap nothing and drive `Courtship` directly.
 */
import { expect, test } from "vitest";
import type { List } from "client/Scripts/Component/List/List";
import { LoverStage } from "client/Scripts/Service/Interface";
import type { DivorceRecord, ProposalRecord } from "client/Scripts/Service/routes/lover";
import { BOTS } from "server/bots";
import { Backpacks, goods, grant } from "server/economy";
import { Bonds } from "server/features/couples/bonds";
import { Courtship } from "server/features/couples/courtship";
import { Nests, SEEDED_COUPLE } from "server/features/couples/nests";
import { Friends } from "server/features/friends/friends";
import { sendGift } from "server/features/gifts/sending";
import { Mailboxes } from "server/features/mail/mailboxes";
import { mailText } from "server/features/mail/testing";
import { World } from "server/world";
import { LOOKED_AGAIN_MS, play, type TestGame } from "testing";

const [WIFE, HUSBAND] = SEEDED_COUPLE;
const FRIEND = BOTS[2]!;
/**
 * Not a bot, so a proposal to this player stays open until the test answers it.
 */
const PERSON = 10_000_009;
/**
 * Looks like rich text. As a nickname and as a letter it has to appear on the screen literally.
 */
const MARKUP = "<color=#f00><b>x";

/**
 * Undefined once the player has no nest, which the tests on parting rely on.
 */
const nestOf = (game: TestGame, uid = game.uid) => game.world.part(Nests).of(uid);
const ringsOf = (game: TestGame) => game.world.part(Backpacks).of(game.uid).rings;
/**
 * Relies on the newest mail standing first.
 */
const lastMail = (game: TestGame, uid = game.uid) => game.world.part(Mailboxes).of(uid).mails[0]!;

async function visit(game: TestGame, uid = game.uid): Promise<void> {
  await game.open("Profile", uid);
  // Profiles can lie on top of each other, so the last one found is used.
  await game.tap(game.findAll("Profile").at(-1)!.first("ProfileLover")!.node);
  await game.settle();
}

/**
 * Dialogs that follow the option are left to the caller.
 */
async function choose(game: TestGame, option: string): Promise<void> {
  await game.tap("LoverManage/settings");
  await game.tap(option);
}

test("from the profile card to a proposal, and to the nest once it is accepted", async () => {
  const game = await play({ prepare: (world) => world.players.set(FRIEND, { nickname: MARKUP }) });
  await visit(game);
  await game.tap("携手同行");
  // This entry belongs to somebody who is already in a couple, so a toast is all that happens. The
  // plain tap further down reaches FRIEND.
  await game.tap("邀请", { nth: 2 });
  expect(game.toasts).toContain("对方是情侣状态不能求婚");
  await game.tap("邀请");
  await game.tap("使用");
  expect(game.toasts).toContain("请选择要使用的戒指");
  await game.tap("初见");
  await game.tap("使用");
  // Spaces and a line break alone must count as no letter.
  await game.type("LoverLetter/editor", " \n ");
  await game.tap("预览邀请内容");
  expect(game.toasts).toContain("你还没有输入信件哦~");
  // The outer spaces have to go: the preview is expected to hold exactly the markup.
  await game.type("LoverLetter/editor", ` ${MARKUP} `);
  await game.tap("预览邀请内容");
  await game.until("发出邀请");
  expect(game.texts()).toEqual(expect.arrayContaining([MARKUP, `${MARKUP}:`]));

  // The delay keeps the first request under way while the second tap lands. One request and no
  // ring left show that the second tap did nothing.
  game.faults.plan("/marry_api/propose", { delay: 800 });
  await game.tap("发出邀请", { times: 2 });
  await game.until(`你正在使用初见\n向${MARKUP}求婚\n请等待回复`);
  expect([game.asked("/marry_api/propose"), ringsOf(game)[1]]).toEqual([1, 0]);
  // The page is left before the bot answers, so the good news has to be found by mail.
  await game.tap("LoverTypeChoose/back");
  await game.advance(6000);
  await game.open("Notice");
  await game.until("求婚成功");
  await game.tap("查看详情 >");
  await game.until("我们在一起");
  expect(nestOf(game)).toMatchObject({ mate: FRIEND, mainRing: 1 });
});

/** From the list of candidates. */
async function propose(game: TestGame): Promise<void> {
  for (const text of ["邀请", "初见", "使用"]) await game.tap(text);
  await game.type("LoverLetter/editor", "嫁给我吧");
  await game.tap("预览邀请内容");
  await game.tap("发出邀请");
}

// Unlike in the test before, the page stays open, and the waiting stage itself must notice that
// the bot has accepted.
test("whoever waits for the answer to his proposal goes on with it", async () => {
  const game = await play();
  await visit(game);
  await game.tap("携手同行");
  await propose(game);
  await game.until("我们在一起");
  expect(nestOf(game)).toMatchObject({ mate: FRIEND });
});

test.each([
  { accept: true, kind: "我们在一起" },
  { accept: false, kind: "我已单身" },
])("who has a single nest and proposes waits there too, and then reads $kind", async ({ accept, kind }) => {
  const game = await play({
    season: "lunarYear",
    latency: 100,
    prepare(world, { uid }) {
      // The owner is his own mate, which is what makes the nest a single one.
      world.part(Nests).open(uid, uid, 101);
      // A bot would answer at once. The dearest friend comes first.
      world.part(Friends).join(uid, PERSON);
      world.part(Bonds).add(uid, PERSON, 1_000_000);
    },
  });
  await game.open("LoverHome", { uid: game.uid, stage: LoverStage.ChooseCandidate });
  await propose(game);
  // The single nest still has its ring, which alone would read as married. After another look at
  // the server the open proposal must still win, as `goOn` demands.
  await game.advance(LOOKED_AGAIN_MS);
  expect(game.shows(/请等待回复/)).toBe(true);
  await game.tap("LoverHome/back");
  // Coming back through the profile must lead to the waiting again, not to the single nest.
  await visit(game);
  await game.until(/请等待回复/);
  const courtship = game.world.part(Courtship);
  courtship.answerProposal(PERSON, courtship.proposalOf(game.uid)!.record.propose_id, accept);
  // No push brings the answer, so the page is given time to ask again. After a refusal it finds
  // the single nest still standing.
  await game.until(kind, { within: 31_000 });
});

test("a single ring opens a nest at once, and taking it off closes the page", async () => {
  // Two copies, so that the one left at the end shows that the cancelled try used none and the
  // confirmed one a single ring.
  const game = await play({ prepare: (world, { uid }) => grant(world, uid, goods.ring(101, 2)) });
  await game.open("LoverTypeChoose");
  await game.tap("独自精彩");
  await game.tap("自在");
  expect(game.shows("初见"), "wedding rings are not offered").toBe(false);
  await game.tap("使用");
  await game.tap("取消");
  await game.tap("使用");
  await game.tap("确定");
  await game.until("我已单身");
  expect([ringsOf(game)[101], game.shows("恩爱指数")]).toEqual([1, false]);
  await choose(game, "更换主戒");
  // The sheet is still on top after the toast, so the next option is tapped without opening it
  // again.
  expect([game.toasts.at(-1), game.top]).toEqual(["没有可更换的戒指", "ActionSheet"]);
  await game.tap("摘掉戒指");
  await game.tap("确定");
  // The end of the nest closes its page and the sheet above it, down to the root.
  await game.until(() => game.top === "TabRoot");
  expect(nestOf(game)).toBeUndefined();
});

test("the owners add a ring, change the main one and the background", async () => {
  const game = await play({ uid: WIFE, prepare: (world) => grant(world, WIFE, goods.ring(6)) });
  // Taken before the ring is given, so that the 999 is the partner's gain, whatever charm he had
  // at the start.
  const charm = game.world.players.get(HUSBAND).charm;
  await visit(game, HUSBAND);
  await choose(game, "使用新戒指");
  await game.tap("摘星");
  await game.tap("使用");
  await game.until("戒指盒内没有此戒指，将拓展戒指盒");
  await game.tap("确定");
  await game.until("Forever with you");
  expect(game.world.players.get(HUSBAND).charm - charm).toBe(999);

  await choose(game, "更换主戒");
  await game.tap("更换");
  expect(game.asked("/marry_api/replace_ring"), "the main ring is no change").toBe(0);
  await game.tap("LoverRingManage/LoverRing", { nth: 3 });
  await game.tap("更换");
  await game.until("You are my star");

  // The device hands out this file when the album is asked for a picture.
  game.device.chosenFiles = [new File(["picture"], "us.png", { type: "image/png" })];
  await choose(game, "更换背景图");
  await game.tap("完成");
  await game.until(() => game.toasts.includes("背景图更换成功"));
  expect(nestOf(game)!.background).toContain("/upload/");
});

test("a visitor blesses the nest that is on the screen, and sees nothing of the owners'", async () => {
  const game = await play();
  const [first, second] = [nestOf(game, WIFE)!, nestOf(game, BOTS[0]!)!];
  // Copied as numbers, because both nests go on changing in place.
  const counts = [first.blessCount, second.blessCount];
  await visit(game, WIFE);
  await game.tap("LoverManage/blessings");
  expect([game.top, game.shows("LoverManage/settings")]).toEqual(["LoverHome", false]);
  // A second nest is opened on top and left again. If the blessing followed the nest opened last,
  // it would go to the wrong couple, which the two counts would reveal.
  await game.open("LoverHome", { uid: BOTS[0]! });
  game.services.uiManager.back();
  await game.settle();
  await game.tap("点击祝福");
  await game.until(`祝福指数: ${counts[0]! + 1}`);
  expect([first.blessings[0]!.uid, second.blessCount]).toEqual([game.uid, counts[1]]);
});

test("parting: a tap beside the dialog does nothing, a request waits, and force costs 100 diamonds once", async () => {
  const game = await play({ uid: WIFE });
  // The balance before parting, against which the cost of force is measured.
  const { diamond } = game.me;
  await game.open("LoverHome", { uid: WIFE });
  await choose(game, "解除关系");
  await game.until("强制解除");
  // A point outside the dialog. The answer is then null, at which `part` stops: nothing is sent
  // and the sheet stays open.
  await game.tapAt({ x: 375, y: 1200 });
  await game.settle();
  expect([game.top, game.asked("/marry_api/divorce")]).toEqual(["ActionSheet", 0]);

  // The sheet is still there from before, so its option can be tapped at once.
  for (const text of ["解除关系", "申请解除", "确定"]) await game.tap(text);
  await game.until("申请解除关系中，请等待对方回复");
  const { divorce_id } = lastMail(game, HUSBAND).extra as DivorceRecord;
  // The husband refuses from a session of his own, which must leave the nest standing.
  await (await game.other(HUSBAND)).post("/marry_api/deal_divorce", { divorce_id, accept: false });
  expect([lastMail(game).title, !!nestOf(game)]).toEqual(["申请被拒绝", true]);

  // With the answer held back for 800 ms the second tap falls into the running request. The
  // server's and the client's balance must both drop by 100, not by 200.
  game.faults.plan("/marry_api/divorce", { delay: 800 });
  await choose(game, "解除关系");
  await game.tap("强制解除");
  await game.tap("确定", { times: 2 });
  await game.until("独自精彩");
  await game.settle();
  const { Account } = await import("client/Scripts/Store/Account");
  expect([game.me.diamond, Account.getDiamond()]).toEqual([diamond - 100, diamond - 100]);
  expect([nestOf(game, HUSBAND), game.services.uiManager.getUI("LoverHome")]).toEqual([undefined, undefined]);
});

test("a bot proposes after a great gift and wants to part after an insult; the answers count once", async () => {
  const game = await play({
    prepare: (world, { uid }) => world.players.set(uid, { diamond: 99_999, coin: 999_999 }),
  });
  const give = async (giftId: number, num: number) => {
    sendGift(game.world, game.uid, { to: FRIEND, giftId, num });
    // Gives the bot time to react to the gift, so that its request is the newest mail.
    await game.advance(8100);
    return lastMail(game).extra;
  };
  await game.open("LoverProposeMarriage", (await give(2001, 999)) as ProposalRecord);
  // A proposal lasts 72 hours; the pattern leaves room for the few seconds that have passed since
  // it was sent.
  await game.until(/^71:59:5\d后自动拒绝$/);
  game.faults.plan("/marry_api/deal_propose", { delay: 800 });
  await game.tap("答应TA", { times: 2 });
  await game.until(() => game.top === "TabRoot");
  expect([game.asked("/marry_api/deal_propose"), game.world.part(Nests).partnerOf(game.uid)]).toEqual([
    1,
    FRIEND,
  ]);

  // Needs the nest from the first half of the test, since there must be a couple before the bot
  // can ask to part.
  await game.open("LoverProposeDivorce", (await give(2008, 1)) as DivorceRecord);
  await game.tap("同意");
  await game.until(() => !nestOf(game));
});

test("accepting gives up a single nest, of which it warns; the answer to a mail can wait when the others are deleted", async () => {
  const game = await play({ prepare: (world, { uid }) => grant(world, uid, goods.ring(101)) });
  const courtship = game.world.part(Courtship);
  // Opens the single nest directly on the server, so that there is something to lose by accepting.
  courtship.useRing(game.uid, 101);
  grant(game.world, FRIEND, goods.ring(2));
  courtship.propose(FRIEND, game.uid, 2, "好吗");
  await game.open("Notice");
  await game.tap("Notice/delete");
  await game.tap("确定");
  // The proposal is still unanswered, so its mail must survive the deletion.
  expect(game.component<List>("List", "Notice").numItems).toBe(1);
  await game.tap("查看详情 >");
  await game.tap("答应TA");
  await game.until(/所有已佩戴的戒指将消失/);
  await game.tap("取消");
  // Cancelling the warning must leave the single nest as it was, ring included.
  expect(nestOf(game)!.rings).toEqual(new Set([101]));
  await game.tap("答应TA");
  await game.tap("确定");
  expect(game.world.part(Nests).partnerOf(game.uid)).toBe(FRIEND);
});

// Works on a bare world without a game, as it concerns the server's bookkeeping alone.
test("of two who propose to each other, the one who accepts gets his ring back and reads of no failure", () => {
  const world = new World();
  const [uid, courtship] = [10_000_001, world.part(Courtship)];
  // One ring each, and both are tied up by the proposals that follow.
  for (const one of [uid, FRIEND]) grant(world, one, goods.ring(2));
  courtship.propose(FRIEND, uid, 2, "好吗");
  courtship.propose(uid, FRIEND, 2, "好吗");
  // Accepting the friend's proposal also ends the player's own, whose ring has to come back: the
  // expected count is 1 again.
  courtship.answerProposal(uid, courtship.proposalOf(FRIEND)!.record.propose_id, true);
  expect([world.part(Backpacks).of(uid).rings[2], mailText(world, uid)]).toEqual([
    1,
    expect.not.stringContaining("无法接受"),
  ]);
});

test("a proposal that is overtaken or runs out gives its ring back", async () => {
  const { world, uid } = await play();
  const courtship = world.part(Courtship);
  const suitors = [FRIEND, BOTS[3]!, BOTS[5]!];
  const propose = (bot: number) => {
    // Exactly one ring, so that a later count of 1 means it was returned and 0 that it was spent.
    world.part(Backpacks).of(bot).rings = { 2: 1 };
    courtship.propose(bot, uid, 2, "好吗");
    return courtship.proposalOf(bot)!.record.propose_id;
  };
  const late = propose(suitors[0]!);
  // Four days outlast the three that a proposal is open, so accepting it must fail.
  for (let day = 0; day < 4; day++) world.calendar.endDay();
  expect(() => courtship.answerProposal(uid, late, true)).toThrow("求婚已失效");
  // Both proposals are open at the same time; the first id is dropped, as that suitor is the one
  // to be overtaken.
  const [, chosen] = suitors.slice(1).map(propose);
  expect(() => courtship.answerProposal(WIFE, chosen!, true), "only its receiver answers").toThrow(
    "求婚已失效",
  );
  courtship.answerProposal(uid, chosen!, true);
  // In order: the proposal that ran out, the one overtaken and the one accepted, whose ring stays
  // spent.
  expect(suitors.map((bot) => world.part(Backpacks).of(bot).rings[2])).toEqual([1, 1, 0]);
});
