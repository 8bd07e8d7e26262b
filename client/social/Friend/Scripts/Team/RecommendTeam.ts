/*
 * Offers clans to join in batches of ten, with ways to search for one or found one. `onChange`
 * moves the offset and asks again; `fetch` reads the batch at that offset, and `show` sets the row
 * count, after which the list draws its rows from the stored answer. The offset is shared by
 * `onChange` and `fetch`, which may both set it back to 0.
 */
import { component, Component, type Label, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { SearchAlertType } from "client/Scripts/Service/Constant";
import type { Result } from "client/Scripts/Service/http";
import type { RecommendedClan } from "client/Scripts/Service/routes/clan";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";
import type { TeamPowerLevel } from "./power";

const BATCH = 10;

/** Clans to join, batch by batch, and the ways to search or found one. */
@component("RecommendTeam")
export class RecommendTeam extends UIView {
  list!: List;
  emptyTip!: Node;
  private offset = 0;
  private readonly clans = new Need(this, () => this.fetch(), this.show, { spins: true });

  /** After a batch that is not full, the list starts again with the first batch. */
  @noRepeat()
  async onChange(): Promise<void> {
    const { length } = this.clans.answer ?? [];
    // After 10 clans at offset 0 the next request starts at 10. If that one brings 4, the
    // following request starts at 0 again. A missing answer counts as an empty batch.
    this.offset = length < BATCH ? 0 : this.offset + BATCH;
    // Scrolling waits for the new batch, so the old rows don't jump to the top first.
    await this.clans.ask();
    this.list.scrollView?.scrollToTop();
  }

  onRenderList(row: Node, index: number): void {
    row.need(RecommendTeamListItem).init(this.clans.answer![index]!);
  }

  onSearch(): void {
    uiManager.open(UI.SearchAlert, { type: SearchAlertType.Team });
  }

  onCreate(): void {
    uiManager.open(UI.CreateTeamAlert, { type: "create" });
  }

  private async fetch(): Promise<Result<RecommendedClan[]>> {
    const [error, clans] = await Api.getRecommendList(this.offset, BATCH);
    if (error) return [error, null];
    // An empty batch is accepted only at offset 0, where it means that there is nothing to
    // recommend.
    if (!this.offset || clans?.length) return [null, clans ?? []];
    // When the total is an exact multiple of ten, a full last batch is followed by an empty one.
    // The first batch is then fetched instead; with the offset at 0 the second call cannot repeat
    // itself.
    this.offset = 0;
    return await this.fetch();
  }

  private show({ length }: readonly RecommendedClan[]): void {
    this.emptyTip.active = !length;
    this.list.numItems = length;
  }
}

@component("RecommendTeamListItem")
export class RecommendTeamListItem extends Component {
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  members!: Label;
  notice!: Label;
  torch!: TeamPowerLevel;

  init(clan: RecommendedClan): void {
    this.emblem.init(clan);
    this.nameLabel.text = clan.name;
    this.members.text = `${clan.member_num}/${clan.max_member}`;
    // Line breaks become blanks before the cut to 15, so the notice stays on one line of text. On
    // ByteDance it is left out.
    this.notice.text = platform.isByteDance ? "" : Util.strClamp(clan.notice.replaceAll("\n", " "), 15);
    this.torch.setLevelByPower(clan.last_week_power);
  }

  onClickTeamInfo(): void {
    this.emblem.onClickTeamInfo();
  }
}
