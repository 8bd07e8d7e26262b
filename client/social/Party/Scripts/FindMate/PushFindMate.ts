import type { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { isInFront } from "client/Scripts/Utils/inFront";
import { listenToPushes } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { FindMateStore } from "./FindMateStore";

// From its first import on, this keeps the store in step with the room, also while its page is closed.

const adopt = ({ body }: { body: tmproom.PushFmStateChange }) => FindMateStore.setFindMateInfo(body.gameInfo);

listenToPushes({
  "tmproom.PushFmGameStart": (push) => {
    PartyStore.syncRoomInfo();
    adopt(push);
  },
  "tmproom.PushFmStateChange": adopt,
  "tmproom.PushFmWatcherSelect": adopt,
  "tmproom.PushFmBidSuccess": adopt,
  "tmproom.PushFmGameOver": ({ body }) => {
    PartyStore.setPartialRoomInfo({ isGaming: false });
    if (body.isSuccess && isInFront()) uiManager.openWhenFree(UI.FindMateSuccess, body);
  },
});
