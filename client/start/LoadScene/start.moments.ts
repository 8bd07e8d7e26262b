/*
 * Plays the start of the game under different conditions: slow answers, a refused sign-in, a late
 * server and a ban, and last two hints at once. Faults are planned in prepare, ahead of run, which
 * then waits for texts or nodes before it taps or takes a picture.
 */
import { connector } from "client/Scripts/Service/protobuf";
import { moments } from "testing/moments";

const closed = { code: 500, msg: "服务器正在维护，预计今晚20:00开放，请稍后再试" };

export default moments({
  "start loading": {
    upTo: "first",
    latency: 400,
    async run(game) {
      await game.until(() => game.scene === "Loading");
      await game.advance(900);
    },
  },
  "start refused": {
    upTo: "first",
    // The message of the refusal is also what run waits for first, so both use the same constant.
    prepare: (_, { faults }) => faults.plan("/user_api/test_generate_sid", { refuse: closed }),
    async run(game, picture) {
      await game.until(closed.msg);
      await picture("reason");
      await game.tap("Confirm/confirm");
      await game.until(/确定修复吗/);
      await picture("repair");
      await game.tap("CustomPopup/cancel");
      await game.until("重试");
      await picture("again");
    },
  },
  "start slow": {
    upTo: "first",
    // The answer is held back for long enough that the notice of a lost connection comes first.
    prepare: (_, { faults }) => faults.plan("connector.BindUserRsp", { delay: 8000 }),
    async run(game) {
      await game.until(/网络连接已断开/);
      await game.advance(500);
    },
  },
  async "start banned"(game, picture) {
    const msg =
      "您的账号涉嫌使用外挂程序，现予以封禁7天处理，解封时间为2026年3月11日15:00。如有疑问请联系客服申诉，感谢您的理解与配合。";
    // The push carries its details as JSON text inside the message, not as an object.
    const pushData = JSON.stringify({ msg });
    game.world.push(game.uid, "connector.PushCommCmd", { cmdType: connector.CmdType.CT_Forbidden, pushData });
    await game.until("封禁提示");
    await picture("notice");
    await game.tap("确定");
  },
  async "toast and hint"(game) {
    game.services.uiUtil.showNoNetworkHint();
    game.services.uiUtil.toast("对方已设置不接受陌生人的好友申请，请通过战队或房间认识后再试");
    await game.advance(400);
  },
});
