import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { getGameReportName, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import type { Doing } from "client/Scripts/Service/ApiFriend";
import { tmproom } from "client/Scripts/Service/protobuf";
import { GameStore } from "client/Scripts/Store/GameStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { ZozStaticData } from "client/Scripts/ZozAdaptor/ZozStaticData";

const roomReportNames: Readonly<Record<number, string>> = {
  ...tmproomTypeName,
  [tmproom.RoomType.DiziVive]: ReportNames.DiziVive,
  [tmproom.RoomType.RodUro]: ReportNames.RodUro,
};

/** Joins the friend's party room, or watches the friend's table. False when neither is possible. */
export function follow({ uid, rid, game_type }: Doing): boolean {
  if (rid <= 0) return false;
  switch (game_type) {
    case GamePlayType.Party:
      uiManager.open(UI.Party, { rid, source: "跟房进房" });
      return true;
    case GamePlayType.Diru:
      GameStore.setWatcher(uid);
      GameStore.setRid(rid);
      zozSocket.rid = rid;
      AssetUtil.switchScene("Game");
      return true;
    case GamePlayType.Angry:
      Object.assign(ZozStaticData, { isWatcher: true, watchId: uid, rid });
      AssetUtil.switchScene("Zoz");
      return true;
    default:
      return false;
  }
}

export function trackFollow(screen: string, { game_type, room_type = 0 }: Doing, more: object = {}): void {
  thinkingDataUtil.track(TDEvent.AppClick, {
    screen_name: screen,
    btn_name: "跟房",
    game_name: getGameReportName(game_type) ?? "语音房",
    ...(game_type === GamePlayType.Party && { label_type: roomReportNames[room_type] ?? "" }),
    ...more,
  });
}
