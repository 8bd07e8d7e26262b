import { component, type Label, type ProgressBar } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { fetchScoredTeam } from "../partner";
import { DAILY_GAME_POINTS } from "../rules";

interface Params {
  todayScore?: number;
  totalTurn?: number;
}

/** How to earn points, and how many today's games have given. */
@component("PairScoreRule")
export class PairScoreRule extends UIView<Params> {
  todayScore!: Label;
  progress!: ProgressBar;
  /** The laps of a dice board, where those earn points too. */
  totalTurn: Label | null = null;
  caption = "";

  /** The opener brings today's. A new day begins with none. */
  private readonly team = new Need(
    this,
    fetchScoredTeam,
    ({ today_game_score: todayScore, lottery_round: totalTurn }) => this.init({ todayScore, totalTurn }),
    { known: true },
  );

  override init({ todayScore = 0, totalTurn = 0 }: Params = {}): void {
    this.todayScore.text = `${this.caption}${todayScore}/${DAILY_GAME_POINTS}`;
    this.progress.progress = todayScore / DAILY_GAME_POINTS;
    if (this.totalTurn) this.totalTurn.text = `已完成：${totalTurn}圈`;
  }
}
