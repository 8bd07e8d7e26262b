import { component, Component, type Label, type Node, type NodeEvent } from "engine";
import { RewardType, type ShownReward } from "client/Scripts/Service/ActReward";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Mode, rewardIcon, rewardName } from "./rewardIcon";

/** Draws one reward: its icon and, where the prefab has labels for them, its count and name. */
@component("ActRewardItem")
export class ActRewardItem extends Component {
  /** A copy of a drawn cell must know the copied icon, to remove it at its first render. */
  static override readonly copied = ["rewardNode"];
  static readonly Mode = Mode;

  /** Takes the icon, which is scaled to its width. */
  rewardShower: Node | null = null;
  rewardNum: Label | null = null;
  rewardName: Label | null = null;
  rewardLinkNumAndName: Label | null = null;
  /** Shown for a reward with a count or days. */
  numBackground: Node | null = null;
  /** Shown for a permanent reward. */
  iconPermanent: Node | null = null;
  newIcon: Node | null = null;

  rewardData: ShownReward | null = null;
  rewardNode: Node | null = null;
  mode = Mode.BRIEF;
  private readonly icon = new Latest(this);

  /** The same reward again keeps its icon, so lists may draw their rows as often as they like. */
  async render(reward: ShownReward, mode = Mode.BRIEF): Promise<void> {
    const before = this.rewardData;
    this.rewardData = reward;
    this.mode = mode;
    if (!before) this.listen(this.node, "touch-end", () => this.onRewardClick());
    this.writeTexts(reward);
    if (!this.rewardShower || (before && isSame(before, reward))) return;
    const drawn = await this.icon.of(this.renderReward(reward));
    if (drawn === GONE) return;
    this.rewardNode?.destroy();
    this.rewardNode = drawn.rewardNode ?? null;
    if (this.rewardNode) this.rewardShower.append(this.rewardNode);
    if (this.newIcon) this.newIcon.active = !!this.rewardNode && !!reward.new;
  }

  /** An icon and a name as this cell would show them, for the caller to place. */
  async renderReward(reward: ShownReward): Promise<{ rewardNode: Node | undefined; rewardName: string }> {
    const rewardNode = await rewardIcon(reward, this.mode, this.rewardShower?.width ?? this.node.width);
    return { rewardNode, rewardName: rewardName(reward) };
  }

  formatRewardNum({ num, days }: ShownReward): string {
    if (num) return `x${num}`;
    if (days === -1) return "永久";
    return days ? `x${days}天` : "";
  }

  onRewardClick(): void {
    if (this.rewardData) this.node.dispatch("RewardClick", this.rewardData);
  }

  private writeTexts(reward: ShownReward): void {
    const [name, count] = [rewardName(reward), this.formatRewardNum(reward)];
    const isMoney = reward.type === RewardType.Coin || reward.type === RewardType.Diamond;
    const isPermanent = !reward.num && (!reward.days || reward.days === -1);
    if (this.rewardName) this.rewardName.text = name;
    if (this.numBackground) this.numBackground.active = !isPermanent;
    if (this.iconPermanent) this.iconPermanent.active = isPermanent;
    write(this.rewardNum, count, !isPermanent || !this.iconPermanent);
    write(this.rewardLinkNumAndName, isMoney ? `${reward.num ?? 0}${name}` : name + count, !isPermanent);
  }
}

function write(label: Label | null, text: string, isShown: boolean): void {
  if (!label) return;
  label.text = text;
  label.node.active = isShown;
}

/** Rewards outside the catalogues share their ids, so their pictures tell them apart. */
function isSame(a: ShownReward, b: ShownReward): boolean {
  if (a.type === undefined && b.type === undefined) return a.img === b.img;
  return a.type === b.type && a.id === b.id;
}

declare module "engine" {
  interface NodeEvents {
    RewardClick: [NodeEvent<ShownReward>];
  }
}
