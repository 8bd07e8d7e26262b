/*
 * Fills one reward cell with its picture, its name and either an amount, a duration or a fragment
 * count. The reward's type and its fragment flag decide which of these apply. Only fragments go on
 * to the progress bar, which sets the number owned in Account against the number needed in
 * ConfigStore, so the backpack has to be up to date before a cell is filled.
 */
import { component, Component, type Label, type Node, type ProgressBar, type Sprite } from "engine";
import { RewardType } from "client/Scripts/Service/Enums";
import type { TreasureReward } from "client/Scripts/Service/routes/treasure";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { Util } from "client/Scripts/Utils/Util";

const FRAGMENT_OPACITY = 180;
const NAME_LENGTH = 6;

@component("TreasureResultItem")
export class TreasureResultItem extends Component {
  picture!: Sprite;
  fragmentFlag!: Node;
  info!: Label;
  nameLabel!: Label;
  bar!: ProgressBar;
  barLabel!: Label;

  setWorldItemMessage(item: TreasureReward | undefined, isClamped = true): void {
    if (!item) return;
    const { type, name, image, num } = item;
    AssetUtil.setRemoteSpriteFrame(this.picture, image);
    this.nameLabel.text = isClamped ? Util.strClamp(name, NAME_LENGTH) : name;
    const isDress = type === RewardType.Head || type === RewardType.Scene;
    // The fragment flag counts for heads and scenes only.
    const isFragment = isDress && !!item.is_fragment;
    this.fragmentFlag.active = this.bar.node.active = isFragment;
    this.picture.node.opacity = isFragment ? FRAGMENT_OPACITY : 255;
    // Has to follow the line that turns the bar on, because showProgress may hide it again.
    if (isFragment) this.showProgress(item);
    // Fragments and ordinary items show an amount, such as x3. A whole head or scene shows days: 7
    // gives 7天, and a negative number means it is kept for good.
    if (!isDress || isFragment) this.info.text = `x${num}`;
    else this.info.text = num < 0 ? "永久" : `${num}天`;
  }

  private showProgress({ type, id }: TreasureReward): void {
    const isFrame = type === RewardType.Head;
    const dress = isFrame ? Account.findUserTargetAvatarBox(id) : Account.findUserTargetScene(id);
    const config = isFrame ? ConfigStore.getAvatarBoxInfo(id) : ConfigStore.getSceneInfo(id);
    // A dress of which the player has nothing yet counts as 0 owned. With 12 owned and 30 needed
    // the bar stands at 0.4 and reads 12/30.
    const [owned, needed] = [dress?.fragment_num ?? 0, config?.fragment ?? 0];
    // Not every frame can be made of fragments.
    this.bar.node.active = needed > 0;
    this.bar.progress = owned / needed;
    this.barLabel.text = `${owned}/${needed}`;
  }
}
