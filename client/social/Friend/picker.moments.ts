/*
 * Turns a wheel of four options to its end and confirms the choice.
 */
import { moments } from "testing/moments";
import type { SinglePicker } from "./Scripts/SinglePicker";

export default moments({
  async "wheel picker"(game, picture) {
    const { showPrefab } = await import("client/Scripts/Utils/overlay/prefabs");
    await game.finish(showPrefab("Friend", "Prefab/SinglePicker"));
    game.component<SinglePicker>("SinglePicker").init({
      options: ["队长", "副队长", "精英", "成员"],
      callback: (index, text) => game.services.uiManager.toast(`${index} ${text}`),
    });
    await game.drag("SinglePicker/wheel", { by: { y: 400 } });
    // Gives the wheel time to come to rest. Indices start at 0, so the fourth option is reported
    // as 3.
    await game.advance(2000);
    await picture("last row");
    await game.tap("确定");
    await game.until("3 成员");
  },
});
