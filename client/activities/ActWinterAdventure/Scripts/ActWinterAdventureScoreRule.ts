import { component, type Label } from "engine";
import { PairScoreRule } from "client/activities/TeamUp/Scripts/Popups/PairScoreRule";

/** Laps earn adventure value too, so it counts them. */
@component("ActWinterAdventureScoreRule")
export class ActWinterAdventureScoreRule extends PairScoreRule {
  totalTurn!: Label;

  override init(params: { todayScore?: number; totalTurn?: number } = {}): void {
    super.init(params);
    this.totalTurn.text = `已完成：${params.totalTurn ?? 0}圈`;
  }
}
