/*
 * Lists the screens of the home bundle and the steps that bring a game to each of them. A key is a
 * page's name, with a word added where one page has several states. An entry is either the steps
 * alone or an object that also sets the start.
 */
import { GamePlayType } from "client/Scripts/Service/Constant";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { moments } from "testing/moments";

export default moments({
  TabRoot: { run() {}, toEnd: true },
  /** Tasks, the first pack and the season share two places. */
  "TabRoot newcomer": {
    ...welcomedNewcomer,
    season: "halloween",
    // Closing the pack without buying it brings its entry into the column, beside the tasks and
    // the season.
    async run(game) {
      await game.open("FirstChargePack");
      await game.tap("FirstChargePack/close");
    },
  },
  "TabRoot friends": (game) => game.tap("TabBar/friend"),
  "TabRoot find": (game) => game.tap("TabBar/find"),
  SearchAlert: (game) => game.open("SearchAlert", { type: 1 }),
  FriendApplyAlert: (game) => game.open("FriendApplyAlert"),
  Mode: (game) => game.open("Mode", { type: GamePlayType.Diru }),
  ModeNew: (game) => game.open("ModeNew"),
  VEzevMatch: (game) => game.open("VEzevMatch"),
});
