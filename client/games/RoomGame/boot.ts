import { reaction } from "mobx";
import { tellLostResult } from "client/Scripts/BundleScripts/RoomGame/lostResult";
import { unseenResult } from "client/Scripts/BundleScripts/RoomGame/unseenResult";
import type { MessageName } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { around } from "client/Scripts/Utils/util/numbers";
import { sleep } from "client/Scripts/Utils/util/time";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";

// A game can end while its player sits on the home page, where the room is only a bubble.

/** Where the results are read. */
const boards = [UI.RodUroGameOverPopup, UI.VEzevGameOverPopup];

/** Milliseconds after a game's end in which mostly a push has the room fetched. */
const PAUSE = 300;

/** A result comes without the game, but a change of the game's state comes right before it. */
let info: object | null = null;

/** The room's game is over too, and no other push need tell so. */
async function end(name: MessageName, push: { rankArray: readonly { uid: number }[] }): Promise<void> {
  if (push.rankArray.some(({ uid }) => Account.isSelf(uid))) unseenResult.hear({ name, push, info });
  await sleep(around(PAUSE));
  if (PartyStore.roomInfo.isGaming) await PartyStore.syncRoomInfo();
}

/** Sooner than the room's state says so, and before the table shows its opening. */
function begin({ body }: { body: { gameInfo?: { rid: number } | null } }): void {
  if (body.gameInfo?.rid === PartyStore.rid) PartyStore.setPartialRoomInfo({ isGaming: true });
}

listenToPushes({
  "tmproom.PushBCGameStart": begin,
  "tmproom.PushLCGameStart": begin,
  "tmproom.PushBCStateChange": ({ body }) => (info = body.gameInfo),
  "tmproom.PushLCStateChange": ({ body }) => (info = body.gameInfo),
  "tmproom.PushBCGameOver": ({ body }) => end("tmproom.PushBCGameOver", body),
  "tmproom.PushLCGameOver": ({ body }) => end("tmproom.PushLCGameOver", body),
});
reaction(
  () => PartyStore.rid,
  () => {
    tellLostResult();
    unseenResult.forget();
  },
);
reaction(
  () => PartyStore.roomInfo.isGaming,
  (isGaming) => {
    if (!isGaming) return;
    // The others have begun the next game before the player has seen how the last one ended. He may be reading it.
    if (!boards.some((name) => uiManager.getUI(name))) tellLostResult();
    unseenResult.forget();
  },
);
