/*
 * Takes the player to where a friend is, and reports the tap on the button that does so. `follow`
 * and `trackFollow` do not call each other, so a caller that needs both must call both.
 */
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { getGameReportName, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { ReportNames } from "client/Scripts/Service/DisplayNames";
import type { Doing } from "client/Scripts/Service/ApiFriend";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { watchTable } from "client/Scripts/Whereabouts/table";

/**
 * The two entries after the spread win over any that `tmproomTypeName` has for the same types.
 */
const roomReportNames: Readonly<Record<number, string>> = {
  ...tmproomTypeName,
  [tmproom.RoomType.DiziVive]: ReportNames.DiziVive,
  [tmproom.RoomType.RodUro]: ReportNames.RodUro,
};

/** Joins the friend's party room, or watches the friend's table. False when neither is possible. */
export function follow({ uid, rid, game_type }: Doing): boolean {
  // Without a positive room id nothing is opened.
  if (rid <= 0) return false;
  if (game_type !== GamePlayType.Party) return watchTable({ gameType: game_type, rid }, uid);
  uiManager.open(UI.Party, { rid, source: "跟房进房" });
  return true;
}

/**
 * `label_type` is sent for party rooms only, as an empty text if the type has no name. `more`
 * comes last, so its keys replace those above.
 */
export function trackFollow(screen: string, { game_type, room_type = 0 }: Doing, more: object = {}): void {
  thinkingDataUtil.track(TDEvent.AppClick, {
    screen_name: screen,
    btn_name: "跟房",
    game_name: getGameReportName(game_type) ?? "语音房",
    ...(game_type === GamePlayType.Party && { label_type: roomReportNames[room_type] ?? "" }),
    ...more,
  });
}
