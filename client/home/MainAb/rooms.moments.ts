/*
 * Opens the pages around rooms and invitations, some directly by name and some by the taps that
 * lead there.
 */
import { moments } from "testing/moments";

export default moments({
  FriendGame: (game) => game.open("FriendGame"),
  FriendGameTips: (game) => game.open("FriendGameTips"),
  async FriendGameModeSelect(game) {
    await game.open("FriendGame");
    await game.tap("ways/create");
  },
  // Taps its way to an empty seat in a 2v2 lobby.
  async InviteAlert(game) {
    await game.tap("ModeZado");
    await game.tap("mode2v2/Content/stake2");
    await game.tap("group/seat1/empty");
  },
  async "InviteAlert on WeChat"(game) {
    await game.tap("ModeZado");
    await game.tap("mode2v2/Content/stake2");
    // Set before the seat is tapped, so the alert already finds it when it opens. `defineProperty`
    // also works on a property that refuses plain assignment, as long as it is configurable.
    Object.defineProperty(game.services.platform, "isWeChat", { value: true });
    await game.tap("group/seat1/empty");
    await game.tap("tabs/WeChat");
  },
  CityPicker: (game) => game.open("CityPicker", { province: "浙江", city: "杭州", onConfirm() {} }),
});
