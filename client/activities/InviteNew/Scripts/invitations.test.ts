/*
 * Plays the invitation feature from the player's side, against a game world with its own server
 * and calendar. The tests cover who counts as invited, when bags and boxes open, how milestones
 * and the rank pay, and how the page recovers from a busy server. They tap by name or text and
 * then check toasts, popups, the number of requests and the state of the world.
 */
import { expect, test } from "vitest";
import { Backpacks } from "server/economy";
import { Mailboxes } from "server/features/mail/mailboxes";
import { Referrals } from "server/features/referrals/referrals";
import { bringNewcomers, FIRST_INVITEE } from "server/features/referrals/testing";
import { play } from "testing";

const INVITER = 10_000_002;

// Each row gives the case, the player who follows the link, and whom the inviter should have
// afterwards.
test.each([
  ["a newcomer is invited once", 30_000_001, [30_000_001]],
  ["a regular is not invited", 10_000_001, []],
])("by a shared link %s", async (_, uid, invited) => {
  const game = await play({
    uid,
    query: { inviter: INVITER },
    // Both cases set the same flag, so only the uid differs between them.
    prepare: (world) => world.players.set(uid, { is_tyro: false }),
  });
  // A second start must not add the newcomer again.
  await game.reload();
  expect(
    game.world
      .part(Referrals)
      .invitedBy(INVITER)
      .map((one) => one.uid),
  ).toEqual(invited);
});

test("shares open the lucky bags, the big one only at the weekend", async () => {
  const game = await play();
  await game.tap("TabBar/find");
  await game.tap("邀请有奖");
  await game.tap("prize1");
  expect(game.toasts.at(-1)).toBe("请先分享");
  // Taps the share button, leaves the game for four seconds and comes back, as a player does who
  // picks a chat to share to.
  const share = async () => {
    await game.tap("立即分享");
    await game.hide();
    await game.advance(4000);
    await game.show();
    await game.settle();
  };
  for (let count = 0; count < 5; count++) await share();
  // Five shares fill the bar, but the tip shows that the big bag still waits for the weekend.
  expect(game.texts()).toEqual(expect.arrayContaining(["开启大福袋进度：5/5", "周六0点～周日24点之间开启"]));
  await game.tap("prize2");
  await game.tap("prize1", { times: 2 });
  // One request in all: the tap on the waiting big bag sends none, and the double tap on the small
  // one claims once.
  expect([game.top, game.asked("/act_api/recv_cm_invite_reward")]).toEqual(["InviteRewardPreview", 1]);
  // The small bag gives coins or diamonds by chance, so the balance tells which text to expect.
  expect(game.shows(game.me.coin > 20_000 ? "200金币" : "2钻石")).toBe(true);
  await game.closePopups();

  for (let day = 0; day < 3; day++) game.world.calendar.endDay();
  // The share also makes the page fetch its tasks again, and with them the new state of the big
  // bag.
  await share();
  await game.tap("prize2");
  expect(game.top).toBe("InviteRewardPreview");
});

test("invitations fill boxes, milestones and the rank, which pays at the week's end", async () => {
  const game = await play({ prepare: (world, { uid }) => bringNewcomers(world, uid, 2) });
  const { world, uid } = game;
  await game.open("InviteNew");
  // Only the first claim is refused, which must leave both boxes in place.
  game.faults.plan("/act_api/recv_cm_invite_reward", { refuse: { code: 500, msg: "太挤了" }, times: 1 });
  await game.tap("prize3");
  expect([game.toasts.at(-1), game.shows("获得宝箱数量：2")]).toEqual(["太挤了", true]);
  // One tap more than there are boxes: the third finds the box locked.
  for (let box = 0; box < 3; box++) {
    await game.tap("prize3");
    await game.closePopups();
  }
  // Three requests are the refused one and two granted ones; the tap on the locked box asks
  // nothing.
  expect([game.toasts.at(-1), game.asked("/act_api/recv_cm_invite_reward")]).toEqual(["邀请好友后可开启", 3]);

  await game.tap("InviteNew/invitees");
  await game.tap("invitee/action");
  await game.tap("invitee/action");
  await game.tap("invitee/action", { nth: 1 });
  expect(game.toasts.slice(-2)).toEqual(["已提醒", "好友申请已发送"]);
  expect(world.part(Mailboxes).of(FIRST_INVITEE).mails[0]?.title).toBe("好友喊你来玩");
  await game.tap("InviteeList/close");

  await game.tap("tabbar/tab1");
  await game.tap("milestone3");
  // Two newcomers reach the second milestone but not the third, so one tap gives the hint and the
  // other the reward.
  await game.tap("milestone2");
  expect([game.toasts.at(-1), game.shows("冰淇淋礼物*3", { in: "InviteRewardPreview" })]).toEqual([
    "未达到领取条件",
    true,
  ]);
  // The week has to end before the backpack is read, as the rank pays only then.
  world.calendar.endWeek();
  expect(world.part(Backpacks).of(uid).giftCards).toMatchObject({ 2011: 3, 2006: 1 });
});

test("a busy server leaves the invitations' page empty only until it is asked again", async () => {
  // Two refusals: one for opening the page and one for the next attempt.
  const busy = { refuse: { code: 500, msg: "忙" }, times: 2 };
  const game = await play({ prepare: (_, { faults }) => faults.plan("/act_api/get_invite_act_info", busy) });
  await game.open("InviteNew");
  await game.tap("prize1");
  // The tap on the bag adds no toast, because `onOpen` does nothing without an answer.
  expect(game.toasts).toEqual(["忙"]);
  // No further tap is made, so the page has to ask again by itself.
  await game.until("开启大福袋进度：0/5", { within: 20_000 });
});
