import { component, systemEvents, type Label, type Node, type ScrollView, type Toggle } from "engine";
import { ActView, periodText } from "client/activities/Activity/Scripts/ActView";
import { EventType } from "client/activities/Activity/Scripts/events";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { ActLoveSkyStarSkin as Skin, ActLoveSkyStarState as State } from "client/Scripts/Service/ActRecords";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { fetchCouples } from "./ActLoveSkyPartner";
import type { ActLoveSkyRank } from "./ActLoveSkyRank";
import type { ActLoveSkyStar } from "./ActLoveSkyStar";
import type { SkyRecord, SkyStanding } from "./records";
import { trackTap } from "./trackTap";

const LOVE_ACTION = 26;

/** The sky in which couples name a star, and everybody picks diamonds from the stars that shine. */
@component("ActLoveSky")
export class ActLoveSky extends ActView<SkyRecord> {
  labTime!: Label;
  scrollView!: ScrollView;
  /** What shows only with the one tab or the other. */
  skyParts: Node[] = [];
  rankParts: Node[] = [];
  skySelfStar!: ActLoveSkyStar;
  skyStarList: ActLoveSkyStar[] = [];
  btnShineStar!: Node;
  btnNameStar!: Node;
  rank!: ActLoveSkyRank;

  override onLoad(): void {
    this.listen(this.node, "RewardClick", ({ data }) =>
      uiManager.open(UI.ActLoveSkyRewardPreview, { rewardArray: [data], taskState: TaskState.UNFINISHED }),
    );
  }

  protected async draw(record: SkyRecord): Promise<void> {
    this.labTime.text = periodText(record);
    await fetchCouples(this.standing.star_array);
    if (!this.valid) return;
    this.drawSky();
    this.rank.build(this.standing);
  }

  override anchorTo({ anchor }: { anchor: string }): void {
    if (anchor === "星星命名确认") this.onNameStar();
  }

  onTabClick(toggle: Toggle): void {
    const isRank = toggle.node.name === "toggle2";
    for (const part of this.skyParts) part.active = !isRank;
    for (const part of this.rankParts) part.active = isRank;
    this.rank.setShown(isRank);
    this.scrollView.scrollToTop();
  }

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
    const { self_star: own, star_array } = this.standing;
    const others = star_array.filter(({ uid, cp_uid }) => uid !== own.uid && cp_uid !== own.cp_uid);
    const stars = [{ ...own, skin: Skin.ORANGE }, ...others.map((star) => ({ ...star, skin: Skin.BLUE }))];
    uiManager.open(UI.ActLoveSkyWide, { stars });
  }

  onFindLover(): void {
    trackTap("寻找缘分");
    systemEvents.emit(EventType.AnchorToTab, { actId: LOVE_ACTION, anchor: "行动2" });
  }

  onOpenRewardRecords(): void {
    uiManager.open(UI.ActLoveSkyRewardRecords, { act_id: this.actData.act_id });
  }

  private get standing(): SkyStanding {
    return this.actData.special_act!;
  }

  private drawSky(): void {
    const { self_star: own, star_array, star_state } = this.standing;
    const isNamed = star_state === State.SET_SUCCESS;
    const others = star_array
      .filter(({ uid, cp_uid }) => uid !== own.uid || cp_uid !== own.cp_uid)
      .toSorted((a, b) => b.remain_diamond - a.remain_diamond || b.level - a.level);
    this.btnShineStar.active = isNamed && own.level > 0;
    this.btnNameStar.active = !isNamed;
    this.skySelfStar.setData({ ...own, skin: Skin.ORANGE, ...(!isNamed && { uid: 0, cp_uid: 0 }) });
    for (const [index, slot] of this.skyStarList.entries()) {
      const star = others[index];
      slot.node.active = !!star;
      if (star) slot.setData({ ...star, skin: Skin.BLUE });
    }
    const shown = [...this.skyStarList.slice(0, others.length), this.skySelfStar];
    const isFirstVisit = !StorageUtil.getItem(StorageType.ActLoveSkyStarTipShowed);
    const pointedAt = isFirstVisit && shown.find(({ data }) => data.remain_diamond > 0);
    for (const slot of shown) slot.toggleToolTip(slot === pointedAt);
  }
}
