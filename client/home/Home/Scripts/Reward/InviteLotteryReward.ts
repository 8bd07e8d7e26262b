/*
 * Lists lottery prizes in a popup, one item for each reward. The view hands its rewards and the
 * prefab to `layOutRewards`, whose callback fills each node through the item component.
 */
import { component, Component, type Label, type Node, type Prefab, type ScrollView } from "engine";
import { RewardType } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";
import { layOutRewards } from "./rewardList";

interface LotteryReward {
  name: string;
  name_zh: string;
  type: RewardType;
}

@component("InviteLotteryRewardItem")
export class InviteLotteryRewardItem extends Component {
  nameLabel!: Label;
  /** Each node is named after its `RewardType`. */
  pictures: Node[] = [];
  other!: Node;

  init({ name, name_zh, type }: LotteryReward): void {
    this.nameLabel.text = name_zh || name;
    // The enum's reverse lookup turns the number into the member's name, which is compared with
    // the node's name. A type without a picture of its own falls back to `other`.
    for (const picture of this.pictures) picture.active = picture.name === RewardType[type];
    this.other.active = !this.pictures.some((picture) => picture.active);
  }
}

/** What the player has won for inviting friends. */
@component("InviteLotteryReward")
export class InviteLotteryReward extends UIView<LotteryReward[]> {
  itemPrefab!: Prefab;
  alone!: Node;
  list!: ScrollView;

  override init(rewards: LotteryReward[] = []): void {
    layOutRewards(rewards, this.itemPrefab, this, (node, reward) =>
      node.need(InviteLotteryRewardItem).init(reward),
    );
  }
}
