/*
 * Shows the confirmation dialog with a short text, a long one and an empty title, then a toast
 * together with the loading spinner.
 */
import { moments } from "testing/moments";

export default moments({
  async Confirm(game, picture) {
    // The result is dropped, so that the run goes on while the question is still unanswered.
    void game.services.uiManager.confirm({ desc: "确定要离开队伍吗？" });
    await game.until("Confirm");
    await picture("short");
    const desc =
      "对方同意后，你们的关系将解除，所有已佩戴的戒指将消失。强制解除需要花费100钻石，且三天内不能再次结为伴侣";
    void game.services.uiManager.confirm({
      title: "确定发起解除关系的申请吗？",
      desc,
      cancelSubText: "100钻石",
    });
    await picture("long");
    void game.services.uiManager.confirm({ title: "", desc: "房间已解散", showCancel: false });
    await picture("without a title");
  },
  "toast above the spinner"({ services }) {
    services.uiUtil.showLoading();
    services.uiUtil.toast("钻石不足");
  },
});
