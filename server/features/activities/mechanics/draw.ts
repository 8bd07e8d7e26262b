import type { ActReward } from "client/Scripts/Service/ActReward";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import type { Entrant } from "../entrant";

export interface Prize {
  reward: ActReward;
  weight?: number;
  /** How often one player can win it. */
  limit?: number;
}

/** A lottery. Its price is the caller's to take, from a `Score` or the purse. */
export class Draw<Row extends Prize = Prize> {
  /** The oldest first. */
  readonly won: Row[] = [];

  constructor(
    private readonly entrant: Entrant,
    readonly prizes: readonly Row[],
  ) {}

  get left(): Row[] {
    return this.prizes.filter(
      (prize) => this.won.filter((one) => one === prize).length < (prize.limit ?? Infinity),
    );
  }

  /** Grants one prize. `pay` is called once it is sure that there is one, and may refuse. */
  draw(pay?: () => void): Row {
    const { world, uid } = this.entrant;
    const { left } = this;
    if (!left.length) throw new Refusal(500, "奖品已抽完");
    pay?.();
    const prize = world.chance.weighted(left, ({ weight = 1 }) => weight);
    this.won.push(prize);
    grant(world, uid, prize.reward);
    return prize;
  }
}
