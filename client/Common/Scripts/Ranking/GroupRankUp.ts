import { component, type ClipPlayer } from "engine";
import { hooks, runHooks } from "client/Scripts/hooks";
import { noteShown } from "client/Scripts/Service/news";
import type { GroupRise, RankInfo } from "client/Scripts/Service/routes/group";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { StandingRow } from "./StandingRow";

/** With `fromUI` the game has added the popup to its own scene, without the view manager. */
type Params = GroupRise & { fromUI?: "Game" };

/** The player has passed somebody in the weekly group. */
@component("GroupRankUp")
export class GroupRankUp extends UIView<Params> {
  clips!: ClipPlayer;
  mine!: StandingRow;
  passed!: StandingRow;

  private isInGame = false;

  override init(params: Params): void {
    const { my_rank_info, over_rank_info, fromUI } = params;
    noteShown(params);
    this.isInGame = fromUI === "Game";
    fill(this.mine, my_rank_info);
    fill(this.passed, over_rank_info);
  }

  override onOpenAnimationEnd(): void {
    if (!Account.isFirstChargePackBought()) hooks.showBanner?.();
  }

  override onDestroy(): void {
    runHooks("hideBanners");
  }

  onOpenAniEnd(): void {
    this.clips.playAlong("GroupRankUpOpen");
    this.clips.playAlong("LightLoop");
  }

  /** Resolves when the popup is destroyed, with or without a tap. */
  getDonePromise(): Promise<void> {
    return new Promise((resolve) => this.node.whenGone(resolve));
  }

  leave(): void {
    if (this.isInGame) this.node.destroy();
    else this.close();
  }
}

function fill(row: StandingRow, { uid, latest_rank: rank, latest_score }: RankInfo): void {
  row.show({ rank, user: { uid }, score: String(latest_score), isOwn: Account.isSelf(uid) });
}
