import type { ScriptName } from "client/games/Game/Scripts/Guide/install";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { leaveTeam } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { late } from "client/Scripts/Utils/late";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

const scripts = late(() => import("client/games/Game/Scripts/Guide/install"));

/**
 * Into a scripted classic game: "Example" is the first game, "Example2" the advanced practice. Nothing of a team reaches the
 * player there, so he leaves it, and its next match does not wait for him. A running party game would go on without him.
 */
export async function startTutorial(name: ScriptName): Promise<void> {
  if (PartyStore.isPlaying) return uiManager.toast("你还有一局游戏没有结束");
  if (TeamStore.teamInfo.tid) await leaveTeam();
  await connectTutorial(name);
  await AssetUtil.switchScene("Game");
}

/** The script takes the server's place until the next `connect`. */
export async function connectTutorial(name: ScriptName): Promise<void> {
  (await scripts()).install(name);
  await zozSocket.connect(true, Account.getUid());
}
