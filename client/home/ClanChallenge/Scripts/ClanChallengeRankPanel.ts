import { component, Component, type Label, type Node } from "engine";
import { ApiClanChallenge, type IClan3v3RankList } from "client/Scripts/Service/ApiClanChallenge";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Util } from "client/Scripts/Utils/Util";

/** This week's first three clans, in the contest's lobby. Without an answer it stays hidden. */
@component("ClanChallengeRankPanel")
export class ClanChallengeRankPanel extends Component {
  /** By place; each one's parent is its row. */
  names: Label[] = [];
  emptyNode!: Node;

  private rankList!: IClan3v3RankList;

  async init(): Promise<void> {
    this.node.active = false;
    const [error, rankList] = await ApiClanChallenge.getClan3v3RankList({ is_last_week: false });
    if (error || !this.valid) return;
    this.rankList = rankList;
    for (const [index, label] of this.names.entries()) {
      const clan = rankList.rank_array[index];
      label.node.parent!.active = !!clan;
      label.text = Util.strClamp(clan?.clan_name, 4);
    }
    this.emptyNode.active = !rankList.rank_array.length;
    this.node.active = true;
  }

  onOpenRanks(): void {
    uiManager.open(UI.ClanChallengeRankView, { rankList: this.rankList });
  }
}
