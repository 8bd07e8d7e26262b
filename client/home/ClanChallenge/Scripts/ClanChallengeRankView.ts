/*
 * Fetches one week's rankings of the clans and of the members of the player's clan, and shows them
 * on two boards. Each Need hands its answer to a show method, which turns the server's entries
 * into standings and passes them to a board; the board splits them between podium and list. The
 * toggle only changes which board is active, so it asks the server for nothing. Last week's
 * ranking is this same view opened again with `isLastWeek`.
 */
import { component, Component, type Label, type Node, type Widget } from "engine";
import { PODIUM_PLACES, type Podium } from "client/Common/Scripts/Ranking/Podium";
import { StandingRow, type Standing } from "client/Common/Scripts/Ranking/StandingRow";
import type { List } from "client/Scripts/Component/List/List";
import {
  ApiClanChallenge,
  type IClan3v3RankData,
  type IClan3v3RankList,
  type IClanMember3v3RankData,
  type IClanMember3v3RankList,
} from "client/Scripts/Service/ApiClanChallenge";
import type { Result } from "client/Scripts/Service/http";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";

/** What the player's own line takes below a list. */
export const OWN_ROOM = 180;

/** `rankList` is a ranking of the clans that the opener has at hand. */
type Params = { isLastWeek?: boolean; rankList?: IClan3v3RankList } | undefined;

/** A week of the clans' contest: all clans, or the members of the player's own. */
@component("ClanChallengeRankView")
export class ClanChallengeRankView extends UIView<Params> {
  labTitle!: Label;
  btnLastWeek!: Node;
  toggleNode!: Node;
  toggleLabel!: Label;
  clanRank!: ClanChallengeBoard;
  clanMemberRank!: ClanChallengeBoard;

  private readonly clans = new Need(this, () => this.fetchClans(), this.showClans);
  private readonly members = new Need(this, () => this.fetchMembers(), this.showMembers);

  /**
   * Both rankings are asked for at the same time, and one missing answer is enough to refuse
   * entry.
   */
  override async beforeEnter(): Promise<boolean> {
    await Promise.all([this.clans.ask(), this.members.ask()]);
    return !!this.clans.answer && !!this.members.answer;
  }

  override init({ isLastWeek = false }: Params = {}): void {
    this.labTitle.text = isLastWeek ? "上周排行" : "战队积分排行榜";
    // Last week's page hides the button that leads to it, so it can't be opened on top of itself.
    this.btnLastWeek.active = !isLastWeek;
  }

  onTouchToggle(): void {
    const toMembers = this.clanRank.node.active;
    // Turned down before anything changes, so that knob, text and boards stay in step. The way
    // back to all clans is open to everyone.
    if (toMembers && !this.isJoinClan) return uiManager.toast("暂未加入任何战队");
    this.toggleLabel.text = toMembers ? "我的战队" : "全部战队";
    this.toggleNode.x *= -1;
    this.clanRank.node.active = !toMembers;
    this.clanMemberRank.node.active = toMembers;
  }

  onTouchPreviewReward(): void {
    uiManager.open(UI.ClanChallengeRewardView);
  }

  onTouchPreviewLastWeekRank(): void {
    uiManager.open(UI.ClanChallengeRankView, { isLastWeek: true });
  }

  private get isJoinClan(): boolean {
    return !!this.clans.answer?.self_clan_rank?.clan_id;
  }

  /**
   * The opener's ranking serves just as the first answer, in the form of a result without an
   * error. Once there is an answer, asking again goes to the server, so the page doesn't stay with
   * old numbers. An opener has to hand over a ranking of the week that it asks for.
   */
  private async fetchClans(): Promise<Result<IClan3v3RankList>> {
    const { isLastWeek = false, rankList } = this.route.params ?? {};
    return rankList && !this.clans.answer
      ? [null, rankList]
      : await ApiClanChallenge.getClan3v3RankList({ is_last_week: isLastWeek });
  }

  private fetchMembers(): Promise<Result<IClanMember3v3RankList>> {
    const { isLastWeek = false } = this.route.params ?? {};
    return ApiClanChallenge.getClanMemberRankList({ is_last_week: isLastWeek });
  }

  private showClans({ rank_array = [], self_clan_rank }: IClan3v3RankList): void {
    // An own entry without a clan id counts as no clan, and the board then shows no line for it.
    const own = self_clan_rank?.clan_id ? clanStanding(self_clan_rank) : undefined;
    this.clanRank.render(rank_array.map(clanStanding), own);
  }

  private showMembers({ rank_array = [], self_rank }: IClanMember3v3RankList): void {
    // Members are given by uid alone, while a clan's standing carries its name, icon and level.
    const standingOf = ({ uid, rank, score }: IClanMember3v3RankData): Standing => ({
      rank,
      score: pointsText(score),
      user: { uid },
    });
    this.clanMemberRank.render(rank_array.map(standingOf), self_rank && standingOf(self_rank));
  }
}

/** A podium, the rows behind it, and the player's own line below where there is one. */
@component("ClanChallengeBoard")
export class ClanChallengeBoard extends Component {
  podium!: Podium;
  list!: List;
  /** Of the room for the sheet that holds the list. */
  room!: Widget;
  selfPlate!: Node;
  selfRow!: StandingRow;

  private rows: Standing[] = [];

  render(standings: Standing[], own: Standing | undefined): void {
    this.podium.show(standings);
    // The podium takes the first places from the full list, and the rows start right behind them.
    // They have to be set before the list's count, since onListRender looks them up by index.
    this.rows = standings.slice(PODIUM_PLACES);
    this.list.numItems = this.rows.length;
    this.selfPlate.active = !!own;
    // Without an own line the sheet reaches down to 12 from the bottom instead of 180; arrange()
    // applies the new distance.
    this.room.bottom = own ? OWN_ROOM : 12;
    this.room.arrange();
    if (own) this.selfRow.show(own);
  }

  onListRender(row: Node, index: number): void {
    row.need(StandingRow).show(this.rows[index]!);
  }
}

function clanStanding({
  clan_id,
  clan_name,
  clan_icon,
  clan_level,
  rank,
  score,
}: IClan3v3RankData): Standing {
  return {
    rank,
    score: pointsText(score),
    clan: { tid: clan_id, name: clan_name, icon: clan_icon, level: clan_level },
  };
}

/**
 * 12 becomes "12分", while a score of 0 becomes a dash.
 */
function pointsText(score: number): string {
  return score ? `${score}分` : "-";
}
