/*
 * Shows a player's strength and sells packs of it for diamonds. Both requests let the refills
 * catch up first, because the stock in the backpack does not grow by itself between calls.
 */
import { CurrencyType } from "client/Scripts/Service/Enums";
import { STRENGTH } from "client/Scripts/Service/strength";
import { goods, grant, pay } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { Refills } from "./stock";

export const routes: Routes = {
  "/user/strength_supply_depot": ({ world, uid }) => {
    const refills = world.part(Refills);
    // This has to run before the time is read below, because it moves that time forward.
    const strength = refills.catchUp(uid);
    return { strength_info: { strength, last_get_time: refills.of(uid).seconds }, video_count: 0 };
  },
  "/user/buy_strength": ({ world, uid }) => {
    // What does not fit would be lost.
    if (world.part(Refills).catchUp(uid) + STRENGTH.pack > STRENGTH.most)
      throw new Refusal(500, "体力还很充足，用掉一些再来吧");
    // Payment comes before the grant, so a payment that throws gives no strength.
    pay(world, uid, goods.diamonds(STRENGTH.packDiamonds));
    grant(world, uid, goods.strength(STRENGTH.pack));
    return { balance: { currency_type: CurrencyType.Diamond, amount: world.players.get(uid).diamond } };
  },
};
