import { moments } from "testing/moments";

export default moments({
  Confirm: (game) => game.open("Confirm", { title: "提示", desc: "确定要离开队伍吗？", showCancel: true }),
});
