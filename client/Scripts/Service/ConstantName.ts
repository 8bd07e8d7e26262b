/*
 * Turns the numbers of games, matches, stakes and party rooms into texts. Two sets of names feed
 * it: DisplayNames for what players read, and ReportNames for what statistics get. The functions
 * and tables only look things up, and a number they do not know yields undefined.
 */
import { BetLevel, GamePlayType, MatchType } from "./Constant";
import { DisplayNames, ReportNames } from "./DisplayNames";
import { tmproom } from "./protobuf";

export function getGameTypeName(type: GamePlayType): string | undefined {
  if (type === GamePlayType.Diru) return DisplayNames.Diru;
  // DEFAULT and Party have no name, so a caller must be ready for undefined.
  return type === GamePlayType.Angry ? DisplayNames.Angry : undefined;
}

/** For statistics, which must not follow a change of the name that players read. */
export function getGameReportName(type: GamePlayType): string | undefined {
  if (type === GamePlayType.Diru) return ReportNames.Diru;
  // Angry is reported as "zud", while players read "气鼓鼓喵". Both names of Diru are equal at
  // present, so a mix-up of the two functions shows only with Angry.
  return type === GamePlayType.Angry ? ReportNames.Angry : undefined;
}

/**
 * Champion has no entry. The index type is a plain number, so the compiler promises a string even
 * where the lookup gives undefined.
 */
export const matchTypeName: Readonly<Record<number, string>> = {
  [MatchType.Single]: "个人",
  [MatchType.Team]: "组队",
  [MatchType.Team3v3]: "3v3",
  [MatchType.SingleRoom]: "个人",
  [MatchType.TeamRoom]: "组队",
  [MatchType.SingleChallenge]: "个人挑战",
  [MatchType.Team3v3Challenge]: "三人挑战",
  [MatchType.Clan3v3]: "战队三人挑战",
};

export const BetLevelName: Readonly<Record<number, string>> = {
  [BetLevel.Level1]: "新手场",
  [BetLevel.Level2]: "初级场",
  [BetLevel.Level3]: "中级场",
  [BetLevel.Level4]: "高级场",
};

export const tmproomTypeName: Readonly<Record<number, string>> = {
  [tmproom.RoomType.FindMate]: "找队友",
  [tmproom.RoomType.Chat]: "连麦聊",
  [tmproom.RoomType.DiziVive]: DisplayNames.DiziVive,
  [tmproom.RoomType.RodUro]: DisplayNames.RodUro,
};

/** The step of a find-mate room. */
export const FindMateStateText: Readonly<Record<number, string>> = {
  [tmproom.FindMateState.FMS_Undefined]: "等待嘉宾上麦",
  [tmproom.FindMateState.FillCondition]: "等待嘉宾填写要求",
  [tmproom.FindMateState.WatcherSelect]: "等待观众选择",
  [tmproom.FindMateState.GuestSelect]: "等待嘉宾反选",
};

/** How a player came to the party room of a casual mode. */
export const roomSource: Readonly<Record<number, string>> = {
  [tmproom.RoomType.DiziVive]: `${ReportNames.DiziVive}休闲模式`,
  [tmproom.RoomType.RodUro]: `${ReportNames.RodUro}休闲模式`,
};
