/*
 * Brings up the mailbox before and after deletion, the friends' status list, and the report dialog
 * over an open profile.
 */
import { moments } from "testing/moments";

export default moments({
  async Notice(game, picture) {
    await game.open("Notice");
    await picture("mails");
    await game.tap("Notice/delete");
    await game.tap("确定");
    await picture("empty");
  },
  FriendStatusList: (game) => game.open("FriendStatusList"),
  async ReportOrDelete(game) {
    await game.open("Profile", 40_000_004);
    await game.open("ReportOrDelete", 40_000_004);
  },
});
