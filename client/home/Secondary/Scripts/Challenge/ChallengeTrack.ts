import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { drawPlayer } from "client/Scripts/Component/drawPlayer";
import { ROUND_POINTS, ROUNDS } from "client/Scripts/Service/contestRules";
import { Account } from "client/Scripts/Store/Account";
import { Drawing } from "client/Scripts/Utils/drawing";
import type { ContestState } from "./contestState";

export const NUMERALS = "一二三四五六";

/** The six levels of a contest: where the player stands, and what each round has brought. Its lists go by level. */
@component("ChallengeTrack")
export class ChallengeTrack extends Component {
  markers: AvatarComp[] = [];
  scores: Score[] = [];
  private readonly player = new Drawing(this);

  /** A `round` of -1 hides the marker. */
  placeMarker(round: number): void {
    for (const [level, { node }] of this.markers.entries()) node.active = level === round;
    const marker = this.markers[round];
    if (marker) this.player.show(() => drawPlayer(Account.getUid(), marker));
  }

  showCoins({ round, history_round_reward, user_total_reward, max_reward }: ContestState): void {
    for (const [level, score] of this.scores.entries()) {
      const won = history_round_reward[level];
      if (level === ROUNDS - 1)
        score.setup(String(round === ROUNDS ? user_total_reward : max_reward), { hasTooltip: true });
      else score.setup(won && `第${NUMERALS[won.rank]}名+${won.reward}`);
    }
  }

  showPoints(round: number): void {
    for (const [level, score] of this.scores.entries())
      score.setup(level < round ? `积分+${ROUND_POINTS[level]}` : "", { hasCoin: false });
  }
}

/** The badge of a level. */
@component("Score")
export class Score extends Component {
  numLabel!: Label;
  coinNode!: Node;
  tooltipNode!: Node;

  /** The badge is hidden when it has no text. */
  setup(text: string | undefined, { hasCoin = true, hasTooltip = false } = {}): void {
    this.node.active = !!text;
    this.numLabel.text = text ?? "";
    this.coinNode.active = hasCoin;
    this.tooltipNode.active = hasTooltip;
  }
}
