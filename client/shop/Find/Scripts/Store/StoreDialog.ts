/*
 * Offers one pack of coins for diamonds and makes the exchange. The route's params name the pack;
 * the cost is looked up from its id, so the price shown and the payment checked cannot differ.
 * After a successful exchange the reward alert takes this dialog's place.
 */
import { component, type Label, type Sprite } from "engine";
import type { Price } from "client/Common/Scripts/Price";
import { Api } from "client/Scripts/Service/Api";
import { Diamond2CoinMap, PRIZE_TYPE, PropAccess, type CoinGoodsId } from "client/Scripts/Service/Constant";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { carriedOut, hasPaid } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";

interface CoinPack {
  coinId: CoinGoodsId;
  coinNum: number;
}

/** Exchanges diamonds for a pack of coins. */
@component("StoreDialog")
export class StoreDialog extends UIView<CoinPack> {
  title!: Label;
  picture!: Sprite;
  price!: Price;

  private get cost(): number {
    return Diamond2CoinMap[this.route.params.coinId] ?? 0;
  }

  override init({ coinNum }: CoinPack): void {
    this.title.text = `${coinNum}金币`;
    this.price.show({ access: PropAccess.Diamond, price: this.cost });
    // The picture is found by the amount: a pack of 100 loads `coin_100`, so a new pack size needs
    // a texture of that name.
    AssetUtil.setSpriteFrame(this.picture, `Texture/Store/coin_${coinNum}`, "Find");
  }

  @noRepeat()
  async onGetCoin(): Promise<void> {
    const { coinId, coinNum } = this.route.params;
    // Built before the request goes out, and handed over to tell whether the exchange was carried
    // out.
    const isDone = hasPaid("diamond", this.cost);
    if (await carriedOut(Api.exchangeCoin(coinId), { isDone }))
      await this.replaceBy(UI.RewardAlert, { count: coinNum, type: PRIZE_TYPE.COIN });
  }
}
