import { report } from "engine";
import { reaction } from "mobx";
import { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { late } from "client/Scripts/Utils/late";

// Music and find-mate go on while the room is only a bubble, also after a reload that never opens its page.
loadWhen(
  () => PartyStore.roomInfo.isMusicWidgetOpen,
  late(() => import("./Scripts/Music/PushPartyMusic")),
);
loadWhen(
  () => PartyStore.roomInfo.roomType === tmproom.RoomType.FindMate,
  late(() => import("./Scripts/FindMate/PushFindMate")),
);

function loadWhen(isNeeded: () => boolean, load: () => Promise<unknown>): void {
  reaction(isNeeded, (needed) => needed && load().catch((error: unknown) => report(error, "party room")));
}
