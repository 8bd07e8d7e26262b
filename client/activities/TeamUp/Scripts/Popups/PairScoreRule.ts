import { component, type Label, type ProgressBar } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { DAILY_GAME_POINTS } from "../rules";

/** How to earn points, and how many today's games have given. */
@component("PairScoreRule")
export class PairScoreRule extends UIView<{ todayScore?: number }> {
  todayScore!: Label;
  progress!: ProgressBar;
  caption = "";

  override init({ todayScore = 0 }: { todayScore?: number } = {}): void {
    this.todayScore.text = `${this.caption}${todayScore}/${DAILY_GAME_POINTS}`;
    this.progress.progress = todayScore / DAILY_GAME_POINTS;
  }
}
