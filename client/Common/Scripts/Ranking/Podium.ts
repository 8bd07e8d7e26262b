/*
 * Fills the steps of a podium from the top of a ranking and shows a vacancy where the ranking is
 * too short. All lists share one index, with 0 for the first place.
 */
import { component, Component, type Label, type Node } from "engine";
import type { Standing, StandingRow } from "./StandingRow";

export const PODIUM_PLACES = 3;

/** The first three of a ranking. Its lists go by place. */
@component("Podium")
export class Podium extends Component {
  places: StandingRow[] = [];
  vacancies: Node[] = [];
  rewardLabels: Label[] = [];

  /** `rewards` are diamonds. */
  show(standings: readonly Standing[], rewards: readonly (number | undefined)[] = []): void {
    for (const [index, place] of this.places.entries()) {
      const [standing, reward, label] = [standings[index], rewards[index], this.rewardLabels[index]!];
      place.node.active = !!standing;
      this.vacancies[index]!.active = !standing;
      if (standing) place.show(standing);
      // Only a missing reward hides the plate; a reward of 0 is shown as 0.
      label.node.parent!.active = reward !== undefined;
      label.text = `奖励${reward ?? 0}`;
    }
  }
}
