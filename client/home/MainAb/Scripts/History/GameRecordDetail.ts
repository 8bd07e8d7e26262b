/*
 * Shows the placing of one past game and can start its replay. `init` turns the player records
 * into result items, from which the title, the clip and the list's win flag are worked out. The
 * replay is a separate path that begins at the route's parameters: it fetches the recording,
 * decodes it and hands it to the record manager. A failure on the way to that hand-over leaves the
 * player on this view.
 */
import { component, tween, type ClipPlayer, type Label, type Node } from "engine";
import type { RankList } from "client/Common/Scripts/Results/RankList";
import { playVerdict, verdictOf } from "client/Common/Scripts/Results/verdict";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { Api } from "client/Scripts/Service/Api";
import type { RecordedAction, ResultItem } from "client/Scripts/Service/classicWire";
import type { MatchType } from "client/Scripts/Service/Constant";
import { DisplayNames, ReportNames } from "client/Scripts/Service/DisplayNames";
import type { PlayerRecord } from "client/Scripts/Service/gameHistory";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { decodeCompressedString } from "client/Scripts/Utils/CompressUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

interface PastGame {
  /** First place first. */
  data: PlayerRecord[];
  matchType: MatchType | null;
  /** Whose history it is in. */
  targetUid: number;
  /** The stake's name. */
  gameTimes: string;
  rid: number;
  startTime: number;
  gameName: string;
}

/** The placing of a past game, and the way to its replay. */
@component("GameRecordDetail")
export class GameRecordDetail extends UIView<PastGame> {
  rankList!: RankList;
  titleLabel!: Label;
  clips!: ClipPlayer;
  replayButton!: Node;

  override init({ data, matchType, targetUid }: PastGame): void {
    // The replay is offered only in the viewer's own history, and not from inside the game scene.
    this.replayButton.active = Account.isSelf(targetUid) && !AppContext.isGameScene;
    const viewer = Account.getUid();
    const entries = data.map((player) => ({
      player,
      rankInfo: resultOf(player),
      matchType,
      isGameRecord: true,
      targetUid: TeamHelper.is2v2(matchType) ? viewer : targetUid,
    }));
    const verdict = (uid: number) => verdictOf(data.map(resultOf), uid, matchType);
    this.titleLabel.text = verdict(targetUid).title;
    playVerdict(this.clips, verdict(targetUid));
    // In 3v3 the win flag is worked out for the viewer, while the title and the clip speak for the
    // history's owner. In one's own history the two are the same.
    this.rankList.show(entries, matchType, verdict(TeamHelper.is3v3(matchType) ? viewer : targetUid).isWin);
  }

  @noRepeat()
  async showRecord(): Promise<void> {
    // `init` stores none of the parameters, so they are read from the route again.
    const { targetUid, rid, startTime, gameName } = this.route.params;
    // Records carry the report name, so that is compared, while the toast shows the display name.
    // No request has been sent yet.
    if (gameName === ReportNames.Angry) return uiManager.toast(`暂不支持查看${DisplayNames.Angry}对局回放`);
    const playback = await granted(Api.getPlaybackInfo(targetUid, rid, startTime));
    // The view may have gone while the request ran, and a late answer must not pull the player
    // into a replay.
    if (!playback || !this.valid) return;
    // Tracked before the decoding, so a recording that turns out to be unreadable counts as a
    // click too.
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "个人主页", btn_name: "查看回放" });
    const action_array = actionsIn(playback.game_data);
    if (!action_array) return uiManager.toast("解析错误");
    zozSocket.rid = rid;
    const playbackInfo = { action_array, skin_array: playback.skin_array ?? [] };
    QuarrowRecordMgr.ins.goToRecord({ rid, targetUid, playbackInfo });
  }

  hide(): void {
    // Closing waits for the end of the 0.1 s tween, or the shrinking would not be seen.
    tween(this.node)
      .to(0.1, { scale: 0, opacity: 0 })
      .call(() => this.close())
      .start();
  }
}

/**
 * Renames the fields of a history record to those of a result item. The defaults cover absent
 * fields only; a null would pass through as it is.
 */
function resultOf({
  uid,
  coin_change,
  xp_change,
  is_leave = false,
  power_torch_level = 0,
}: PlayerRecord): ResultItem {
  return { uid, win_coin: coin_change, xp: xp_change, is_leave, power_torch_level };
}

/** Nothing for a record that cannot be read. */
function actionsIn(gameData: string): RecordedAction[] | null {
  // The decoding stands inside the `try` as well, so a throw there ends in null just like bad
  // JSON.
  try {
    const actions: unknown = JSON.parse(decodeCompressedString(gameData));
    // Valid JSON of another shape, such as `{}`, counts as unreadable too.
    return Array.isArray(actions) ? actions : null;
  } catch {
    return null;
  }
}
