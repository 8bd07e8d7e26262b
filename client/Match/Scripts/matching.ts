import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { Util } from "client/Scripts/Utils/Util";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { showRefusal } from "./Lobby";

/** The lobby's start button and the last page of the rules both begin here; a second tap within two seconds is dropped. */
export function startMatching(): void {
  Util.preventMoreTap(request, "start_match");
}

async function request(): Promise<void> {
  try {
    const { body } = await zozSocket.startMatch(TeamStore.teamInfo.tid);
    TeamStore.setExpectMatchSec(body.expectTimeSec);
    // A game that was found at once has already begun.
    if (!TeamStore.isGaming) TeamStore.update({ teamState: kmatch.TeamState.Matching });
    if (TeamStore.teamInfo.gameType === GamePlayType.Angry) StorageUtil.setItem(StorageType.zozPlayed, true);
  } catch (refusal) {
    showRefusal(refusal);
  }
}
