/*
 * Shows the name, picture and description of one prop and, where it costs coins or diamonds, lets
 * the player buy one. The prop is looked up when the dialog opens and kept for the button. A
 * purchase that goes through refreshes the balances and the backpack, and the reward alert then
 * takes the dialog's place.
 */
import { component, type Label, type Sprite } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { Api } from "client/Scripts/Service/Api";
import { PRIZE_TYPE, PropAccess, PropType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore, type PropConfig } from "client/Scripts/Store/ConfigStore";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { carriedOut, hasPaidFor } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

export interface PropDialogParams {
  propId?: number;
  isShowButton?: boolean;
}

/** Design units by which the description moves down when the button is hidden. */
const DROP = 40;

/** Describes a prop card, and sells one where it has a price. */
@component("PropDialog")
export class PropDialog extends UIView<PropDialogParams | undefined> {
  titleLabel!: Label;
  dialogImage!: Sprite;
  descLabel!: Label;
  price!: Price;

  /** Null for a prop that is not sold. */
  private sold: PropConfig | null = null;

  override init({ propId = 0, isShowButton = true }: PropDialogParams = {}): void {
    const prop = ConfigStore.getPropInfo(propId);
    // With an id that the configuration does not know, the labels stay as they were and nothing is
    // for sale, so a tap on the button ends at once.
    if (!prop) return;
    this.sold = prop.access === PropAccess.Coin || prop.access === PropAccess.Diamond ? prop : null;
    this.titleLabel.text = prop.name_zh || prop.name;
    AssetUtil.setRemoteSpriteFrame(this.dialogImage, prop.pic);
    this.descLabel.text = prop.desc ?? "";
    if (isShowButton) this.price.show(prop);
    // Asks the price node itself and not isShowButton, so this has to come after the price has
    // been shown.
    if (!this.price.node.active) this.descLabel.node.y -= DROP;
  }

  @noRepeat()
  async onGetProp(): Promise<void> {
    if (!this.sold) return;
    const { id: propId } = this.sold;
    const isDone = hasPaidFor(this.sold);
    if (!(await carriedOut(Api.buyProp(PropType.PropCard, propId, 1), { isDone }))) return;
    // Both are awaited together, so the reward alert opens only when the new balances and backpack
    // are in.
    await withSpinner(Promise.all([Account.refreshBalances(), Account.refreshBackpack()]));
    await this.replaceBy(UI.RewardAlert, { type: PRIZE_TYPE.PROP, propId });
  }
}
