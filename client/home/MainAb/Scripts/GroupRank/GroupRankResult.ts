/*
 * Presents the player's result for a finished week, taken entirely from the route's parameters
 * without a request. The zone chooses the opening clip, the pictures, the medal's change and
 * whether the cheers show. A rise or a fall goes over into a holding clip after its opening.
 * Closing the page replaces it with the reward if there is one.
 */
import { component, type ClipPlayer, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import { PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { LastWeekSource, Zone } from "client/Scripts/Service/groupRules";
import type { WeekResult } from "client/Scripts/Service/routes/group";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";
import { changeOf, type RankMedal } from "./RankMedal";

const openings = {
  [Zone.Keep]: "GroupRankResultOpen",
  [Zone.Up]: "GroupRankUp",
  [Zone.Down]: "GroupRankDown",
};

/** Shows whether the player's tier rose, held or fell last week. Closing it opens the reward. */
@component("GroupRankResult")
export class GroupRankResult extends UIView<WeekResult> {
  clips!: ClipPlayer;
  medal!: RankMedal;
  titleSprite!: Sprite;
  bottomSprite!: Sprite;
  /** By zone. */
  titleFrames: SpriteFrame[] = [];
  bottomFrames: SpriteFrame[] = [];
  tierLabel!: Label;
  rankLabel!: Label;
  /** Nodes that show only after a promotion. */
  cheers: Node[] = [];

  override init({ mmr_status, latest_mmr, history_rank }: WeekResult): void {
    this.clips.play(openings[mmr_status]);
    // The parameters hold only the tier after the week. `changeOf` lets the medal work back to the
    // one before: a rise to tier 4 first shows tier 3 and then turns.
    this.medal.setup(latest_mmr.mmr, latest_mmr.star_num, changeOf(mmr_status, latest_mmr));
    // The zone's number serves as the index, so both lists of frames have to follow the numbering
    // of `Zone`.
    this.titleSprite.frame = this.titleFrames[mmr_status]!;
    this.bottomSprite.frame = this.bottomFrames[mmr_status]!;
    this.rankLabel.text = `第${history_rank}名`;
    this.tierLabel.text = Util.MMR.getMedalLabel(latest_mmr.mmr) ?? "";
    for (const node of this.cheers) node.active = mmr_status === Zone.Up;
  }

  /**
   * `init` starts only the opening. The hold is a clip of its own that takes over from here.
   */
  onUpOpenAniEnd(): void {
    this.clips.play("GroupRankUpHold");
  }

  onDownOpenAniEnd(): void {
    this.clips.play("GroupRankDownHold");
  }

  openLastWeekRank(): void {
    const { week, group_id } = this.route.params;
    // With this source the list simply closes and uncovers this page again. As a push it would
    // open a second result on closing.
    uiManager.open(UI.GroupRankLastWeekAlert, { week, group_id, showTip: LastWeekSource.Result });
  }

  closeView(): void {
    // Only the first reward is shown. If the list is missing or empty, the page just closes.
    const [reward] = this.route.params.rewards ?? [];
    if (!reward) return this.close();
    this.replaceBy(UI.RewardAlert, {
      isShowCurrency: true,
      type: PRIZE_TYPE.DIAMOND,
      count: reward.measure,
    });
  }
}
