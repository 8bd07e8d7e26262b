/*
 * Fills the lobby's panel with the leading clans of the current week. The panel is made
 * transparent on load and appears once the Need has handed its answer to the show method. A click
 * passes that same answer on to the ranking page, which can then show the clans without asking for
 * them again.
 */
import { component, Component, type Label, type Node } from "engine";
import { ApiClanChallenge, type IClan3v3RankList } from "client/Scripts/Service/ApiClanChallenge";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";

/** This week's first three clans, in the contest's lobby. Without an answer it stays hidden. */
@component("ClanChallengeRankPanel")
export class ClanChallengeRankPanel extends Component {
  /** By place; each one's parent is its row. */
  names: Label[] = [];
  emptyNode!: Node;

  private readonly ranks = new Need(
    this,
    () => ApiClanChallenge.getClan3v3RankList({ is_last_week: false }),
    this.show,
  );

  override onLoad(): void {
    this.node.opacity = 0;
  }

  private show(rankList: IClan3v3RankList): void {
    for (const [index, label] of this.names.entries()) {
      const clan = rankList.rank_array[index];
      // With two clans in the answer, the third label finds none and its row is hidden.
      label.node.parent!.active = !!clan;
      label.text = Util.strClamp(clan?.clan_name, 4);
    }
    this.emptyNode.active = !rankList.rank_array.length;
    this.node.opacity = 255;
  }

  onOpenRanks(): void {
    // Until an answer has come, a click does nothing.
    if (this.ranks.answer) uiManager.open(UI.ClanChallengeRankView, { rankList: this.ranks.answer });
  }
}
