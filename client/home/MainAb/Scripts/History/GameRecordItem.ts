/*
 * Fills one row of a history and opens the game's detail on request. `init` must come first,
 * because it keeps the record and the owner's uid that `onDetail` later sends to the server. The
 * answer supplies the players, and the row's own record supplies the rest of the detail view's
 * parameters, including the `rid` and start time that a replay needs.
 */
import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { MatchType } from "client/Scripts/Service/Constant";
import { DisplayNames, ReportNames } from "client/Scripts/Service/DisplayNames";
import { matchTypeNamed, type HistoryEntry } from "client/Scripts/Service/gameHistory";
import { Account } from "client/Scripts/Store/Account";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Util } from "client/Scripts/Utils/Util";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

/** Where the amount begins: behind the coin, or in its place. */
const AMOUNT_X = { coins: 8, points: -48 };

/** One game of a player's history. */
@component("GameRecordItem")
export class GameRecordItem extends Component {
  gamePlayLabel!: Label;
  gameTypeLabel!: Label;
  betLevelLabel!: Label;
  rankLabel!: Label;
  firstPlaceNode!: Node;
  timeLabel!: Label;
  coinLabel!: Label;
  coinNode!: Node;
  xpLabel!: Label;
  spriteRecord!: Sprite;
  sprFrameRecord!: SpriteFrame;
  sprFrameCheck!: SpriteFrame;
  private gameRecord!: HistoryEntry;
  private targetUid = 0;

  /** `uid` is whose history it is. */
  init(record: HistoryEntry, uid: number): void {
    this.gameRecord = record;
    this.targetUid = uid;
    const { game_name, match_type, bet_level, rank, game_date, coin_change, xp_change } = record;
    const matchType = matchTypeNamed(match_type);
    // A challenge is recognised by its text, so Clan3v3, named 战队三人挑战赛, is both a challenge and a
    // game for points.
    const [isChallenge, isPoints] = [match_type.includes("挑战赛"), matchType === MatchType.Clan3v3];
    this.gamePlayLabel.text = game_name === ReportNames.Angry ? DisplayNames.Angry : game_name;
    this.gameTypeLabel.text = match_type;
    this.gameTypeLabel.node.active = !!match_type;
    this.betLevelLabel.text = bet_level;
    // Switched at the parent, so that whatever surrounds the label goes with it. A challenge shows
    // no stake even if the record has one.
    this.betLevelLabel.node.parent!.active = !!bet_level && !isChallenge;
    this.rankLabel.text = `第${rank}名`;
    // Set in both directions, like the other switches here, so that a second `init` on the same
    // row leaves nothing of the earlier record.
    this.firstPlaceNode.active = rank === 1;
    this.timeLabel.text = game_date;
    // Other games, such as those in a personal room, show experience but no amount.
    this.coinLabel.node.parent!.active = isChallenge || TeamHelper.isMatch(matchType);
    // A change of 12 reads 积分+12 in Clan3v3 and +12 elsewhere.
    this.coinLabel.text = `${isPoints ? "积分" : ""}${Util.signedNumber(coin_change)}`;
    this.coinLabel.node.x = isPoints ? AMOUNT_X.points : AMOUNT_X.coins;
    // Points come without the coin and without experience, so both go together. The freed place is
    // why the label moves from 8 to -48.
    this.coinNode.active = this.xpLabel.node.parent!.active = !isPoints;
    this.xpLabel.text = Util.signedNumber(xp_change);
    // The picture follows the same rule as the replay button of the detail view: one's own history
    // has its own frame.
    this.spriteRecord.frame = Account.isSelf(uid) ? this.sprFrameRecord : this.sprFrameCheck;
  }

  @noRepeat()
  async onDetail(): Promise<void> {
    // Read before the request, so that the detail still belongs to the tapped game if the row is
    // given another record meanwhile.
    const { gameRecord, targetUid } = this;
    const { game_id, match_type, bet_level, rid, start_time, game_name } = gameRecord;
    const detail = await granted(
      withSpinner(Api.getGameDetail_v2({ target_uid: targetUid, game_id, uid: Account.getUid() })),
    );
    // A refused request opens nothing, and neither does an answer that comes after the row has
    // gone.
    if (!detail || !this.valid) return;
    // The detail view expects the first place first. `toSorted` makes a copy and leaves the
    // answer's own array in its order.
    await uiManager.open(UI.GameRecordDetail, {
      data: detail.record_array.toSorted((a, b) => a.rank - b.rank),
      matchType: matchTypeNamed(match_type),
      targetUid,
      gameTimes: bet_level,
      rid,
      startTime: start_time,
      gameName: game_name,
    });
  }
}
