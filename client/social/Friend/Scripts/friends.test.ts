/*
 * Plays the mailbox, the links inside mails and the following of friends through the client,
 * against the test's own server. Slow and refused answers are planned with `game.faults`, whole
 * answers are replaced by `faults.answer`, and the checks read rows, toasts and the page on top.
 */
import { expect, test } from "vitest";
import type { List } from "client/Scripts/Component/List/List";
import { MailExtraType, type MailJump } from "client/Scripts/Service/mail";
import { ClassicTables } from "server/features/classic/table";
import { sendMail } from "server/features/mail/mailboxes";
import { play, type TestGame } from "testing";

const LIST = "/mail/get_mail_list";
const mails = (game: TestGame) => game.component<List>("List", "Notice").numItems;

test("the mailbox pages once for each pull, is read by opening, and is emptied only when the server agrees", async () => {
  const game = await play();
  for (let number = 1; number <= 8; number++)
    sendMail(game.world, game.uid, { title: `第${number}封`, content: "你好" });
  const row = () => game.texts(game.find("系统消息").parent!);
  await game.tap("TabBar/friend");
  expect(row()).toEqual(["9", "系统消息", "第8封", "刚刚"]);
  await game.tap("系统消息");
  const asked = game.asked(LIST);
  // Keeps the next page under way during both pulls, so that a second request would be noticed.
  game.faults.plan(LIST, { delay: 3000, times: 1 });
  game.component<List>("List", "Notice").scrollView!.scrollToBottom();
  for (let pull = 0; pull < 2; pull++) await game.drag("Notice/rows", { by: { y: 300 } });
  await game.advance(3000);
  // The eight mails sent here and five that were there before, after a single further request.
  expect([mails(game), game.asked(LIST) - asked]).toEqual([13, 1]);
  await game.tap("Notice/back");
  // Opening the mailbox has cleared the badge, which was the first of the row's texts.
  expect(row()).toEqual(["系统消息", "第8封", "刚刚"]);

  await game.tap("系统消息");
  game.faults.plan("/mail/delete_mails", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  // The reopened mailbox holds its first 10 mails. The refused deletion leaves them all, the
  // second one none.
  for (const left of [10, 0]) {
    await game.tap("Notice/delete");
    await game.tap("确定");
    expect(mails(game)).toBe(left);
  }
  expect([game.toasts, game.shows("Notice/delete")]).toEqual([["稍后再试", "已删除所有邮件"], false]);
});

test("a mail leads where its record says, and a broken record harms no other mail", async () => {
  const game = await play();
  const { MARRIAGE_PROPOSE, MARRIAGE_BREAK, VIP_REBATE } = MailExtraType;
  const mail = (extra: MailJump | string) => ({
    ...{ id: 1, title: "信", content: "你好", create_time: 1 },
    extra: typeof extra === "string" ? extra : JSON.stringify(extra),
  });
  const jump = async (extra: MailJump) => {
    game.services.uiManager.close("Notice");
    // The first mail's record is not valid JSON; the link of the mail after it must work all the
    // same.
    game.faults.answer(LIST, { mail_list: [mail("{"), mail(extra)] });
    await game.open("Notice");
    await game.tap("查看详情 >", { times: 2 });
    // Gives the page that the link opened or, if the mailbox is still on top, the last message.
    // With neither it is undefined, as for an unknown type.
    return game.top === "Notice" ? game.toasts.at(-1) : game.top;
  };
  expect(await jump({ extra_type: "unknown" })).toBeUndefined();
  // Both proposals are long past their time, yet only the open one counts as expired: an answer
  // already given comes first.
  expect(await jump({ extra_type: MARRIAGE_PROPOSE, state: 1, expire_time: 1 })).toBe("已过期");
  expect(await jump({ extra_type: MARRIAGE_PROPOSE, state: 2, expire_time: 1 })).toBe("已接受");
  expect(await jump({ extra_type: MARRIAGE_BREAK, state: 3 })).toBe("已拒绝");
  expect(await jump({ extra_type: VIP_REBATE })).toBe("Vip");
});

test("a friend is followed to the table and back to the list, and from the conversations into a room", async () => {
  const game = await play();
  await game.tap("menu/FriendStatus");
  await game.tap("跟随", { in: game.find("闪电狐个人赛").parent! });
  await game.until(() => game.scene === "Game");
  await game.advance(12_000);
  const { GameStore } = await import("client/Scripts/Store/GameStore");
  const { Emitter } = await import("client/Scripts/Utils/Emitter");
  const { CustomMessage } = await import("client/Scripts/Service/CustomMessage");
  // Asks the server's table, which proves that the player arrived as a watcher and not just that
  // the scene changed.
  expect([...game.world.part(ClassicTables).get(GameStore.rid).watchers]).toEqual([game.uid]);
  expect(game.shows(/爱吃鱼/)).toBe(true);
  Emitter.fire(CustomMessage.ExitGame);
  // Leaving the game has to lead back to the list from which the friend was followed.
  await game.until(() => game.top === "FriendStatusList");
  await game.settle();

  await game.tap("FriendStatusList/back");
  await game.closePopups();
  await game.tap("TabBar/friend");
  await game.tap("正在玩连麦聊", { nth: 0 });
  expect(game.opened.at(-1)).toEqual(["Party", { rid: expect.any(Number), source: "跟房进房" }]);
});
