/*
 * Sells props from the catalogue for coins or diamonds. The client names a prop and an amount; the
 * price and the currency come from the catalogue, and the answer is the buyer's new balance in the
 * currency that was used.
 */
import { PropAccess } from "client/Scripts/Service/Constant";
import { CurrencyType } from "client/Scripts/Service/Enums";
import { goods, grant, pay } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { catalogue } from "server/features/config/catalogue";

export const routes: Routes = {
  "/prop/buy_prop": ({ world, uid, fields }) => {
    const [id, amount] = [fields.whole("prop_id"), fields.whole("amount")];
    // Without this check a negative amount would make the price negative too.
    if (amount < 1) throw new Refusal(400, "参数错误: amount");
    const { access, price } = catalogue.prop_card[id] ?? {};
    const isForCoins = access === PropAccess.Coin;
    // An unknown id, a missing or zero price and an access other than coins or diamonds end in the
    // same refusal.
    if (!price || (!isForCoins && access !== PropAccess.Diamond)) throw new Refusal(500, "该商品暂不出售");
    pay(world, uid, (isForCoins ? goods.coins : goods.diamonds)(price * amount));
    grant(world, uid, goods.propCard(id, amount));
    const { coin, diamond } = world.players.get(uid);
    return isForCoins
      ? { currency_type: CurrencyType.Coin, amount: coin }
      : { currency_type: CurrencyType.Diamond, amount: diamond };
  },
};
