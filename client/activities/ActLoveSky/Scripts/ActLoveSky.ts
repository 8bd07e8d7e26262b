/*
 * Runs the main view of the activity. Each record passes through `draw`, which sets the period,
 * places the own star and the brightest others in the sky, and converts the same standing into
 * rows for the rank board. The button handlers read that standing again when they are tapped, to
 * choose a popup or to pass the stars on to the wide sky.
 */
import { component, systemEvents, type Label, type Node } from "engine";
import { ActView, periodText } from "client/activities/Activity/Scripts/ActView";
import { EventType } from "client/activities/Activity/Scripts/events";
import type { PairRank, Standings } from "client/activities/TeamUp/Scripts/PairRank";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import {
  ActLoveSkyStarSkin as Skin,
  ActLoveSkyStarState as State,
  LOVE_ACTION,
} from "client/Scripts/Service/ActRecords";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { ActLoveSkyStar } from "./ActLoveSkyStar";
import { rankedStars, starsOf, type SkyRecord, type SkyStanding, type StarRecord } from "./records";
import { trackTap } from "./trackTap";

/** The sky in which couples name a star, and everybody picks diamonds from the stars that shine. */
@component("ActLoveSky")
export class ActLoveSky extends ActView<SkyRecord> {
  labTime!: Label;
  skySelfStar!: ActLoveSkyStar;
  skyStarList: ActLoveSkyStar[] = [];
  btnShineStar!: Node;
  btnNameStar!: Node;
  rank!: PairRank;

  protected draw(record: SkyRecord): void {
    this.labTime.text = periodText(record);
    this.drawSky();
    this.rank.show(standingsOf(this.standing));
  }

  override anchorTo({ anchor }: { anchor: string }): void {
    if (anchor === "星星命名确认") this.onNameStar();
  }

  /**
   * In the default state the player gets the explanation of what is needed first. Once the name is
   * set nothing opens, and any state between leads to the naming popup.
   */
  onNameStar(): void {
    const { star_state } = this.standing;
    if (star_state === State.DEFAULT) uiManager.open(UI.ActLoveSkyNameStarTip);
    else if (star_state !== State.SET_SUCCESS) uiManager.open(UI.ActLoveSkyNameStar);
  }

  onShineStar(): void {
    trackTap("增加星光");
    uiManager.open(UI.ActLoveSkyShineStarTip);
  }

  onOpenSky(): void {
    trackTap("查看星空");
    uiManager.open(UI.ActLoveSkyWide, { stars: starsOf(this.standing) });
  }

  onFindLover(): void {
    trackTap("寻找缘分");
    systemEvents.emit(EventType.AnchorToTab, { actId: LOVE_ACTION, anchor: "行动2" });
  }

  onOpenRewardRecords(): void {
    uiManager.open(UI.ActLoveSkyRewardRecords, { act_id: this.actData.act_id });
  }

  /**
   * Read from `actData` at each use, so handlers see the current record and no second copy has to
   * be kept in step.
   */
  private get standing(): SkyStanding {
    return this.actData.special_act!;
  }

  private drawSky(): void {
    const { self_star: own, star_state } = this.standing;
    const isNamed = star_state === State.SET_SUCCESS;
    // The own star is left out because it has its own place. The rest go by remaining light, then
    // by level: stars with light 5, 0, 5 and levels 1, 4, 3 come out as 5/3, 5/1, 0/4.
    const others = rankedStars(this.standing)
      .filter(({ uid, cp_uid }) => uid !== own.uid || cp_uid !== own.cp_uid)
      .toSorted((a, b) => b.remain_diamond - a.remain_diamond || b.level - a.level);
    this.btnShineStar.active = isNamed && own.level > 0;
    this.btnNameStar.active = !isNamed;
    // Until the name is set, both ids are overwritten with 0, which makes `setData` hide the
    // couple and the name. The override has to come last in the spread.
    this.skySelfStar.setData({ ...own, skin: Skin.ORANGE, ...(!isNamed && { uid: 0, cp_uid: 0 }) });
    for (const [index, slot] of this.skyStarList.entries()) {
      const star = others[index];
      slot.node.active = !!star;
      if (star) slot.setData({ ...star, skin: Skin.BLUE });
    }
    // Slots without a star are cut off, since they may never have received `data`, which the
    // search below reads. The own star comes last, so the tooltip prefers somebody else's.
    const shown = [...this.skyStarList.slice(0, others.length), this.skySelfStar];
    const isFirstVisit = !StorageUtil.getItem(StorageType.ActLoveSkyStarTipShowed);
    const pointedAt = isFirstVisit && shown.find(({ data }) => data.remain_diamond > 0);
    // `pointedAt` is false after the first tap on a star and undefined if none has light. Neither
    // equals a slot, so the loop then hides the tooltips.
    for (const slot of shown) slot.toggleToolTip(slot === pointedAt);
  }
}

/** Only stars with some value have a place. */
function standingsOf(standing: SkyStanding): Standings {
  const { uid, cp_uid, self_star } = standing;
  // A star with a score of 0 gets rank 0 as well, whatever rank the record holds.
  const row = (star: StarRecord) => ({
    ...star,
    rank: star.total_score && star.rank,
    value: star.total_score,
  });
  // A `cp_uid` equal to the player's own `uid` is turned into 0, so the same player is not listed
  // twice in the own row.
  return {
    rank_array: rankedStars(standing).map(row),
    self_rank: { ...row(self_star), uid, cp_uid: cp_uid === uid ? 0 : cp_uid },
  };
}
