/*
 * Sets up the clan pages for pictures, each entry opening its page in a fresh state. Entries with
 * a `uid` play as someone without a clan, which the pages for joining and founding need. Only the
 * first entry takes several pictures on its way.
 */
import { Clans } from "server/features/clans/clans";
import { moments } from "testing/moments";

const HOME_CLAN = { tid: 1002 };
const WITHOUT_CLAN = 10_000_004;

export default moments({
  async "Team own"(game, picture) {
    await game.open("Team", HOME_CLAN);
    await picture("top");
    await game.tap("editNotice");
    await picture("editing");
    await game.type("noticeBox", "今晚八点集合！");
    await game.tap("manage", { nth: 0 });
    await picture("member menu");
  },
  "Team other": { uid: WITHOUT_CLAN, run: (game) => game.open("Team", { tid: 1001 }) },
  TeamApplyAlert: (game) => game.open("TeamApplyAlert"),
  "TeamApplyAlert answered": (game) => {
    // Cleared on the server before the dialog opens, so that it appears with nobody left to
    // answer.
    game.world.part(Clans).get(HOME_CLAN.tid).applicants.clear();
    return game.open("TeamApplyAlert");
  },
  TeamUserPowerAlert: (game) => game.open("TeamUserPowerAlert"),
  TeamPowerLevelDesc: (game) => game.open("TeamPowerLevelDesc", 5230),
  "TeamDescAlert level": (game) => game.open("TeamDescAlert", { type: "level" }),
  "TeamDescAlert reward": (game) => game.open("TeamDescAlert", { type: "reward" }),
  RecommendTeam: { uid: WITHOUT_CLAN, run: (game) => game.open("RecommendTeam") },
  CreateTeamAlert: { uid: WITHOUT_CLAN, run: (game) => game.open("CreateTeamAlert", { type: "create" }) },
  ChooseTeamIconAlert: (game) => game.open("ChooseTeamIconAlert", {}),
});
